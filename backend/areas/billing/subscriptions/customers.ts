import { fullName, refuse, type Client } from '@/records'
import { decidedLastDay } from '@/records/clients/planEnd'
import { toSeconds, type Invoice } from '@/records/sales/provider'
import { collaboratorsOf } from '@backend/access'
import { acceptInvitation } from '@backend/areas/accounts/firstVisit'
import type { Context } from '@backend/engine'
import { paymentAccountOf, type PaymentAccount } from '@backend/outside/payments'

/** What the payment provider keeps about a client, on the account of the client's professional. */

/** The account on which the client pays. */
export function accountFor(context: Context, { subscriptionData }: Client): PaymentAccount {
  const seller = context.store.Professionals.get(subscriptionData.professionalId)!
  return paymentAccountOf(context, seller) ?? refuse('no-payment-account')
}

/**
 * The client's id at the payment provider, which gets to know him at the first purchase. Call it before each charge,
 * because the invoice shows the name that the provider has.
 */
export function ensureCustomer(context: Context, account: PaymentAccount, client: Client): string {
  const { stripeCustomer: known } = client.subscriptionData
  const about = { name: fullName(client), email: client.personalData.email }
  if (known) account.customers.update(known, about)
  const stripeCustomer = known ?? account.customers.create(about)
  writePlan(context, client._id, { stripeCustomer })
  return stripeCustomer
}

/** What the client still has to pay, the newest first. */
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

/**
 * The last renewal is charged only up to this moment, in seconds: the client's
 * last day, or the start of his next plan.
 */
export const chargeUntil = (context: Context, client: Client) =>
  Math.min(archivedFrom(client) ?? Infinity, startOfNextPlan(context, client) ?? Infinity)

/** Changes fields of the client's `subscriptionData`. */
export function writePlan({ store }: Context, clientId: string, fields: object): void {
  const changes = Object.entries(fields).map(([field, value]) => [`subscriptionData.${field}`, value])
  store.Clients.update(clientId, Object.fromEntries(changes))
}

/**
 * For a client who has bought something, and never after a declined card. If he has several professionals, the
 * application shows him this one from now on. An invitation that he has not followed yet is accepted by it.
 * `productId` is left out for a plan.
 */
export function noteJoined(context: Context, clientId: string, productId?: string): void {
  acceptInvitation({ ...context, client: context.store.Clients.get(clientId) })
  writePlan(context, clientId, { joinedAt: context.now, joinedWith: productId })
}

/**
 * The payment provider's records are not sent to browsers by themselves. So when a client has paid, or is paid back, the
 * team's open lists are told to load them again.
 */
export function announcePayments({ store, now }: Context, team: string): void {
  const event = 'stripe.invoice.refresh'
  for (const { userId } of store.Professionals.find({ $or: [{ _id: team }, collaboratorsOf(team)] })) {
    for (const { _id } of store.appEvents.find({ userId, event })) store.appEvents.remove(_id)
    store.appEvents.insert({ userId, event, updatedAt: now })
  }
}
