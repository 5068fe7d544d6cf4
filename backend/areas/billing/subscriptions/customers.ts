import { fullName, refuse, type Client } from '@/records'
import { decidedLastDay } from '@/records/clients/planEnd'
import { toSeconds, type Invoice } from '@/records/sales/provider'
import type { Context } from '@backend/engine'
import { paymentAccountOf, type PaymentAccount } from '@backend/outside/payments'

/** What a client is at his professional's payment provider. */

/** The account on which the client pays. */
export function accountFor(context: Context, { subscriptionData }: Client): PaymentAccount {
  const seller = context.store.Professionals.get(subscriptionData.professionalId)!
  return paymentAccountOf(context, seller) ?? refuse('no-payment-account')
}

/** His id at the provider; the first purchase makes it. Ask before each charge: an invoice names him as he is called then. */
export function ensureCustomer(context: Context, account: PaymentAccount, client: Client): string {
  const { stripeCustomer: known } = client.subscriptionData
  const about = { name: fullName(client), email: client.personalData.email }
  if (known) account.customers.update(known, about)
  const stripeCustomer = known ?? account.customers.create(about)
  writePlan(context, client._id, { stripeCustomer })
  return stripeCustomer
}

/** What he still has to pay, the newest first. */
export const openInvoices = (context: Context, client: Client): Invoice[] =>
  invoicesOf(context, client).filter(({ status }) => status === 'open')

export function invoicesOf(context: Context, client: Client): Invoice[] {
  const { stripeCustomer: customer } = client.subscriptionData
  return customer ? accountFor(context, client).invoices.list({ customer }) : []
}

export function archivedFrom({ subscriptionData }: Client): number | undefined {
  const lastDay = decidedLastDay(subscriptionData)
  return lastDay && toSeconds(lastDay)
}

export const startOfNextPlan = (context: Context, client: Client) =>
  accountFor(context, client).subscriptions.get(client.subscriptionData.nextPlan?.subscription ?? '')
    ?.starts_at

/** A renewal pays no further than to where he leaves, or takes up another plan. */
export const chargeUntil = (context: Context, client: Client) =>
  Math.min(archivedFrom(client) ?? Infinity, startOfNextPlan(context, client) ?? Infinity)

/** Changes fields of his `subscriptionData`. */
export function writePlan({ store }: Context, clientId: string, fields: object): void {
  const changes = Object.entries(fields).map(([field, value]) => [`subscriptionData.${field}`, value])
  store.Clients.update(clientId, Object.fromEntries(changes))
}
