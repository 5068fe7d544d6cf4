import { CURRENCIES, currencyOf, currencySymbol, type CurrencyName } from '@/records/figures/money'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'

const names: Record<CurrencyName, string> = {
  eur: 'generalwords.EUROS',
  gbp: 'generalwords.POUNDS',
  usd: 'generalwords.DOLLARS',
  mxn: 'generalwords.MXDOLLARS',
  clp: 'generalwords.CLDOLLARS',
  aud: 'generalwords.AUDDOLLARS',
  cop: 'generalwords.COPDOLLARS',
  chf: 'generalwords.CHFDOLLARS',
}

/** The name of a currency: "US dollars" for "usd". For unsupported currencies the code: "JPY". */
export function currencyWords(currency: string): string {
  const known = CURRENCIES.find(({ name }) => name === currency)
  return known ? t(names[known.name]) : currency.toUpperCase()
}

/** The code of the signed-in professional's currency, such as "EUR". */
export function getDataCurrency(): string {
  return currencyOf(caller().professional)
}

/** The sign of the signed-in professional's currency. */
export function getCurrency(): string {
  return currencySymbol(getDataCurrency().toLowerCase()) ?? '€'
}
