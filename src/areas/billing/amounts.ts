import { fromProvider, moneyText, sumsByCurrency } from '@/records'
import { teamPreferences } from '@/shell/account/preferences'
import { isLargeScreen } from '@/shell/device/screen'

/** An amount as the payment provider counts it. */
export function amountText(amount: number, currency: string): string {
  return moneyText(fromProvider(amount, currency), currency)
}

/** One sum for each currency that holds money, and for the first in any case. */
export function heldMoney(amounts: { amount: number; currency: string }[]) {
  return sumsByCurrency(amounts).filter(({ amount }, place) => place === 0 || amount !== 0)
}

/** The overview's tables show bare figures, but for money in another currency than he sells in; its cards sign each. */
export function figureText(money: number, currency: string): string {
  const isPlain = isLargeScreen() && currency === teamPreferences().payments.currency
  return isPlain ? String(money) : moneyText(money, currency, 'cards')
}
