import { fromProvider, getCurrencySymbol, toProvider } from '@/records'
import { afterCoupon, type NewCoupon } from '@/records/sales/provider'
import type { Offer } from '@/records/signUp'
import { t } from '@/shell/language'

/** In units of the currency, reckoned as the provider will. */
export function priceAfter(price: number | string, currency: string, coupon: NewCoupon): number {
  return fromProvider(afterCoupon(toProvider(Number(price), currency), coupon), currency)
}

export function reducedText(price: number, currency: string): string {
  return price.toFixed(currency === 'clp' ? 0 : 2) + getCurrencySymbol(currency)
}

export const firstPriceOf = ({ firstMonthExtra, price }: Offer) => firstMonthExtra || price

const isMonthly = ({ frecuency }: Offer) => Number(frecuency) === 1

export function periodText(plan: Offer): string {
  return isMonthly(plan)
    ? t('modals.newclient.EACHMONTHS')
    : `${t('landingpage.EACH')} ${plan.frecuency} ${t('clients.clientside.MONTHS')}`
}

/** What stands beside the price that a coupon has struck through. */
export function struckNote(plan: Offer, { duration_in_months }: NewCoupon): string {
  if (isMonthly(plan)) return periodText(plan)
  if (!duration_in_months) return t('billing.FIRSTPAY')
  const price = plan.price + getCurrencySymbol(plan.currency)
  return `${t('billing.FIRSTPAY')} ${t('modals.filter.AND')} ${price} ${periodText(plan)}`
}

/** The first payment, for how long that holds, and what is paid afterwards. */
export function couponPrice(plan: Offer, coupon: NewCoupon) {
  const { price, currency, firstMonthExtra } = plan
  const { duration, duration_in_months: payments = 0 } = coupon
  const [period, firstPay] = [periodText(plan), t('billing.FIRSTPAY')]
  const reduced = (full: number | string) => reducedText(priceAfter(full, currency, coupon), currency)
  const after = (amount: string) => `${t('billing.AFTER')}${amount} ${period}`
  const fullPrice = after(price + getCurrencySymbol(currency))
  const during = (count: number) =>
    `${t('clients.managesubs.DURING')} ${count} ${t('clients.managesubs.COUTES', { count })}`
  const renewals = after(reduced(price))
  // A first price of its own must not pass for what every period costs.
  const [string2, string3] = (
    firstMonthExtra
      ? {
          once: [firstPay, fullPrice],
          repeating: [
            firstPay,
            payments > 1 ? `${renewals}${during(payments - 1)}. ${fullPrice}` : fullPrice,
          ],
          forever: [firstPay, renewals],
        }
      : {
          once: [payments ? `${period} ${firstPay}` : firstPay, fullPrice],
          repeating: [period + during(payments), fullPrice],
          forever: [period],
        }
  )[duration]
  return { string1: reduced(firstPriceOf(plan)), string2, string3 }
}
