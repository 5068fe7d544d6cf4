import { fromProvider, inFull, moneyText, toProvider } from '@/records'
import { afterCoupon, type NewCoupon } from '@/records/sales/provider'
import type { Offer } from '@/records/signUp'
import { t } from '@/shell/language'
import { periodText, renewalText } from '@/shell/words/prices'

/** The price after the coupon, in units of the currency, rounded as the provider does it. */
export function priceAfter(price: number | string, currency: string, coupon: NewCoupon): number {
  return fromProvider(afterCoupon(toProvider(Number(price), currency), coupon), currency)
}

export function priceWithDecimals(price: number, currency: string): string {
  return moneyText(inFull(price, currency), currency, 'checkout')
}

export const firstPriceOf = ({ firstMonthExtra, price }: Offer) => firstMonthExtra || price

/** The text beside the full price, which is struck through because of a coupon. */
export function struckNote(plan: Offer, { duration_in_months }: NewCoupon): string {
  if (!plan.firstMonthExtra) return periodText(plan)
  if (!duration_in_months) return t('billing.FIRSTPAY')
  return t('billing.FIRSTPAY_AND', { price: renewalText(plan, 'checkout') })
}

/** "a month for 2 payments", "a month" for as long as the plan lasts. */
function periodOf(plan: Offer, payments: number): string {
  if (payments === 1) return t('billing.NEXTPAY')
  if (payments === Infinity) return periodText(plan)
  return t('billing.FOR_PAYMENTS', { period: periodText(plan), count: payments })
}

/** Three texts: the first payment, for how long that price holds, and what is paid afterwards. */
export function couponPrice(
  plan: Offer,
  coupon: NewCoupon,
): [string1: string, string2: string, string3: string] {
  const { price, currency, firstMonthExtra } = plan
  const { duration, duration_in_months = 1 } = coupon
  const payments = { once: 1, repeating: duration_in_months, forever: Infinity }[duration]
  const reduced = (full: number | string) => priceWithDecimals(priceAfter(full, currency, coupon), currency)
  const [next, later] = [
    firstMonthExtra && payments > 1 ? `${reduced(price)} ${periodOf(plan, payments - 1)}` : '',
    payments < Infinity ? renewalText(plan, 'checkout') : '',
  ].filter(Boolean)
  return [
    reduced(firstPriceOf(plan)),
    firstMonthExtra || payments === 1 ? t('billing.FIRSTPAY') : periodOf(plan, payments),
    next ? t(later ? 'billing.THEN' : 'billing.AFTER', { price: next, later }) : '',
  ]
}
