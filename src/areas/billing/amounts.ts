import { currencySymbol, formatCurrency, fromProvider } from '@/records'
import { isLargeScreen } from '@/shell/device/screen'

/** "12.5€", "£12.5"; without a sign in a currency that is not in our list. */
export function moneyText(money: number | string, currency: string): string {
  return formatCurrency(money, currencySymbol(currency) ?? '')
}

/** The same of an amount as the payment provider counts it. */
export function amountText(amount: number, currency: string): string {
  return moneyText(fromProvider(amount, currency), currency)
}

/** "12.5 £": documents and cards put every sign behind its figure. */
export function signedText(money: number | string, currency: string): string {
  return `${money} ${currencySymbol(currency) ?? ''}`
}

/** The overview's tables show bare figures, and its cards a sign behind each. */
export function figureText(money: number, currency: string): string {
  return isLargeScreen() ? String(money) : signedText(money, currency)
}
