/*
 * Turns a coupon into one translated phrase: first the discount as money or percentage, then the
 * sentence that fits its duration.
 */
import { fromProvider, moneyText } from '@/records'
import type { NewCoupon } from '@/records/sales/provider'
import { t } from '@/shell/language'

/** What it takes off, and for how long: "10€ off once". */
export function couponText(coupon: NewCoupon): string {
  const { amount_off, percent_off, currency = '', duration, duration_in_months: count } = coupon
  // An amount of 0 or none falls through to the percentage, so percent_off 10 gives "10%". The
  // currency is read just for fixed amounts, so its empty default never shows.
  const amount = amount_off ? moneyText(fromProvider(amount_off, currency), currency) : `${percent_off}%`
  if (duration === 'forever') return t('clients.managesubs.FOREVER', { amount })
  if (duration === 'once') return t('clients.managesubs.ONCE', { amount })
  // Any other duration lands here, such as "repeating": 10 percent with a count of 3 reads "10%
  // off for 3 payments".
  return t('clients.managesubs.DURING', { amount, count })
}
