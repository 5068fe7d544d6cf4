import { fromProvider, moneyText, sumsByCurrency } from '@/records'
import { teamPreferences } from '@/shell/account/preferences'
import { isLargeScreen } from '@/shell/device/screen'

/** An amount as the payment provider counts it. */
export function amountText(amount: number, currency: string): string {
  return moneyText(fromProvider(amount, currency), currency)
}

/** One sum for each currency. Sums of zero are left out, except the first. */
export function heldMoney(amounts: { amount: number; currency: string }[]) {
  return sumsByCurrency(amounts).filter(({ amount }, place) => place === 0 || amount !== 0)
}

/**
 * In the overview's tables an amount has no currency sign unless it is in another currency than the team sells in. On
 * cards each amount has its sign.
 */
export function figureText(money: number, currency: string): string {
  const isPlain = isLargeScreen() && currency === teamPreferences().payments.currency
  return isPlain ? String(money) : moneyText(money, currency, 'cards')
}
