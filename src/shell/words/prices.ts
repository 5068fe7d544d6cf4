import { priceText, type MoneyPlace } from '@/records/figures/money'
import { t } from '@/shell/language'

/** The price of a plan. Several kinds of records have these fields. */
export interface Terms {
  price: number | string
  currency: string
  /** Months from one payment to the next. */
  frecuency?: number | string
  /** The first payment, where it differs. */
  firstMonthExtra?: number | string
}

/** "a month", "every 3 months". */
export function periodText({ frecuency }: Pick<Terms, 'frecuency'>): string {
  const number = Number(frecuency)
  return number === 1 ? t('modals.newclient.EACHMONTHS') : t('clients.managesubs.MONTHS', { number })
}

/** The regular price: "49.90€ a month". A different first payment is left out. */
export function renewalText(terms: Terms, place?: MoneyPlace): string {
  return `${priceText(terms.price, terms.currency, place)} ${periodText(terms)}`
}

/** The first payment, and how the payments go on: "20€", "the first time, then 49.90€ a month". */
export function termsWords(terms: Terms, place?: MoneyPlace): [amount: string, words: string] {
  const { price, currency, firstMonthExtra } = terms
  if (!firstMonthExtra) return [priceText(price, currency, place), periodText(terms)]
  const then = t('clients.clientside.FIRSTMONTHAND', { price: renewalText(terms, place) })
  return [priceText(firstMonthExtra, currency, place), then]
}

export const termsText = (terms: Terms) => termsWords(terms).join(' ')

/** "7 days free to try". */
export function trialText(days: number | string): string {
  return t('dashboard.topnavbar.DAYSOFPROOFSIMPLE', { count: Number(days) })
}
