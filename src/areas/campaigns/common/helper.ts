import { Session } from '@/realtime'
import { getCurrencySymbol, moneyText, type Money } from '@/records'
import { rewardText } from '@/records/campaigns'
import { teamPreferences } from '@/shell/account/preferences'
import { showDone } from '@/shell/kit'
import { router } from '@/shell/pages/router'
import { track } from '../tracking'

/** A campaign counts in the currency in which the professional sells. */
export const getCurrencyName = () => teamPreferences().payments.currency
export const getProfCurrency = () => getCurrencySymbol(getCurrencyName())

/** A reward, as the clients read it: "10€", "12.50€". */
export const addAmountString = (amount: number) => rewardText({ amount, currency: getCurrencyName() })

/** A sum, such as "10.00€" or, with amounts in former currencies, "10.00€ + 25.00£". */
export function sumText(amount: number, former: Money[] = []): string {
  const own = { amount, currency: getCurrencyName() }
  const sums = [own, ...former].filter((sum) => sum.amount > 0)
  return (sums.length > 0 ? sums : [own])
    .map((sum) => moneyText(sum.amount.toFixed(2), sum.currency, 'campaigns'))
    .join(' + ')
}

export const paymentsActive = () => Boolean(Session.get('paymentsData'))

export const routeName = () => String(router.currentRoute.value.name)

export function goToActivatePayments(origin = routeName()): void {
  track('PRO_MGMCli_activate_Stripe_CTA', { MGMCli_activate_Stripe_origin: origin })
  void router.push({ name: 'paymentsHome' })
}

/** Stays longer than other messages, since its text says what happens next. */
export function tellSuccess(title: string, text?: string): void {
  showDone(title, text, 5000)
}
