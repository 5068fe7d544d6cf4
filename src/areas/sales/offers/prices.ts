/*
 * Formats the prices of offers: priceText joins an amount to its currency's symbol, and
 * planPriceText uses it for the regular price and again for a differing first payment.
 */
import { formatCurrency, getCurrencySymbol } from '@/records'
import type { SubscriptionPlan } from '@/records/sales'
import { t } from '@/shell/language'

export function priceText(amount: number | string, currency: string): string {
  return formatCurrency(amount, getCurrencySymbol(currency))
}

/** "49.99€", or "49.99€ (20€ first month) - 7 days free to try". */
export function planPriceText({ price, currency, firstMonthExtra, trialPeriod }: SubscriptionPlan): string {
  // With no first payment, or one of 0, the regular price is the whole text.
  if (!firstMonthExtra) return priceText(price, currency)
  const first = `${priceText(firstMonthExtra, currency)} ${t('modals.newaddon.FIRSTMONTHSHORT')}`
  // A trial of 0 days or none stays falsy, so the dash and the trial are left out below.
  const trial = trialPeriod && t('dashboard.topnavbar.DAYSOFPROOFSIMPLE', { count: trialPeriod })
  return `${priceText(price, currency)} (${first})${trial ? ` - ${trial}` : ''}`
}
