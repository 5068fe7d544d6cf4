import { currencyOf, currencySymbol } from '@/records/figures/money'
import { caller } from '@/shell/live'

/** The code of the signed-in professional's currency, such as "EUR". */
export function getDataCurrency(): string {
  return currencyOf(caller().professional)
}

/** The sign of the signed-in professional's currency. */
export function getCurrency(): string {
  return currencySymbol(getDataCurrency().toLowerCase()) ?? '€'
}
