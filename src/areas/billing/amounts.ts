import { fromProvider, moneyText, signApart } from '@/records'
import { isLargeScreen } from '@/shell/device/screen'

/** An amount as the payment provider counts it. */
export function amountText(amount: number, currency: string): string {
  return moneyText(fromProvider(amount, currency), currency)
}

/** The overview's tables show bare figures, and its cards a sign behind each. */
export function figureText(money: number, currency: string): string {
  return isLargeScreen() ? String(money) : signApart(money, currency)
}
