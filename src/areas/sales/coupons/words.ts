import { fromProvider, moneyText } from '@/records'
import type { NewCoupon } from '@/records/sales/provider'
import { t } from '@/shell/language'

/** What it takes off, and for how long: "10€ off once". */
export function couponText(coupon: NewCoupon): string {
  const { amount_off, percent_off, currency = '' } = coupon
  const off = amount_off ? moneyText(fromProvider(amount_off, currency), currency) : `${percent_off}% `
  // The words bring their own blank along, for an amount has none.
  return (off + durationText(coupon)).replace('  ', ' ')
}

function durationText({ duration, duration_in_months: count }: NewCoupon): string {
  if (duration === 'forever') return t('clients.managesubs.FOREVER')
  if (duration === 'once') return t('clients.managesubs.ONCE')
  return `${t('clients.managesubs.DURING')} ${count} ${t('clients.managesubs.COUTES', { count })}`
}
