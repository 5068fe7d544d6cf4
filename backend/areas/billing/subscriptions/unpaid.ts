import { businessName, formatNameMobile, fromProvider, priceText, type Client } from '@/records'
import type { LiveSession } from '@/records/agenda'
import { dayIn, daysIn } from '@/records/planning'
import { fromSeconds, type Invoice, type ProviderSubscription, toSeconds } from '@/records/sales/provider'
import { GENERATEDBY, vouchersOf, type SessionVoucher } from '@/records/vouchers'
import { mailClientAlways, senderOf } from '@backend/access'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { restPlanVouchers, suspendSoldVoucher, seriesOf } from '@backend/areas/vouchers/giving'
import { payForPlaces } from '@backend/areas/vouchers/bookings'
import { removeVoucher, saveVoucher } from '@backend/areas/vouchers/keeping'
import { hourMs, job, type Context } from '@backend/engine'
import type { PaymentAccount } from '@backend/outside/payments'
import { accountFor, openInvoices } from './customers'
import { paymentMail } from './mails'

/** Mails the client a link to the page on which he can pay, unless he has paid since. */
export const mailOpenInvoice = job({
  run(context, clientId: string): void {
    const { settings, store, now } = context
    if (!settings.hasPaymentService)
      return context.schedule(mailOpenInvoice, clientId, new Date(now.getTime() + hourMs), clientId)
    const client = store.Clients.get(clientId)
    const invoice = client && openInvoices(context, client)[0]
    if (!invoice) return
    mailAboutCard(context, client, kindOfOpenInvoice(context, client, invoice), {
      plan: invoice.description,
      link: invoice.hosted_invoice_url,
    })
  },
})

function kindOfOpenInvoice(context: Context, client: Client, invoice: Invoice) {
  const isFirst = invoice.billing_reason === 'subscription_create'
  if (isFirst && client.subscriptionData.status !== 'past_due') return 'first'
  const subscription = accountFor(context, client).subscriptions.get(invoice.subscription ?? '')
  if (isFirst && subscription?.trial_end) return 'afterTrial'
  return subscription && vouchersOfPeriod(context, client, subscription).length > 0 ? 'openSessions' : 'open'
}

/** The plan that the client had bought for today could not be charged, so he keeps his present one. */
export function mailKeptPlan(context: Context, client: Client, plan: { id: string; name: string }): void {
  const { plan_name: kept, professionalId } = client.subscriptionData
  const { subdomain } = context.store.Professionals.get(professionalId)!.personalData
  const isOnSale = !context.store.SubscriptionPlans.get(plan.id)!.removed
  const page = isOnSale ? `checkout-pay/${subdomain}?product=${plan.id}&login=true` : 'upgrade-shop'
  const link = `${context.rootUrl}/${page}`
  mailAboutCard(context, client, 'kept', { plan: plan.name, kept, link })
}

/** Tells the client of a payment, with the invoice. The page on which he has paid is soon gone. */
export function mailPayment(context: Context, invoice: Invoice): void {
  mailAboutInvoice(context, invoice, 'paid', invoice.total)
}

/** Tells the client of a refund. Nothing else would, nor why he can't book with its sessions any more. */
export function mailRefund(context: Context, invoice: Invoice, cents: number, endsSessions: boolean): void {
  mailAboutInvoice(context, invoice, endsSessions ? 'refundedSessions' : 'refunded', cents)
}

function mailAboutInvoice(
  context: Context,
  { currency, description: plan, hosted_invoice_url: link, metadata }: Invoice,
  news: 'paid' | 'refunded' | 'refundedSessions',
  cents: number,
): void {
  const client = context.store.Clients.get(metadata.clientId)
  const amount = priceText(fromProvider(cents, currency), currency)
  if (client) mailAboutCard(context, client, news, { plan, amount, link })
}

function mailAboutCard(
  context: Context,
  client: Client,
  news: Parameters<typeof paymentMail>[1],
  about: { plan: string; link?: string; kept?: string; amount?: string },
): void {
  const language = context.store.Users.get(client.userId)?.profile.language ?? context.language
  const leader = context.store.Professionals.get(client.subscriptionData.professionalId)!
  const letter = paymentMail(language, news, {
    name: formatNameMobile(client.personalData.name),
    professional: businessName(leader),
    ...about,
  })
  mailClientAlways(context, client, { ...letter, sender: senderOf(context, leader) })
}

/**
 * Mails the client about an open payment. After a failed first payment the mail waits an hour, because he is probably
 * still at the checkout and tries another card.
 */
export function askToPay(context: Context, clientId: string, status: ProviderSubscription['status']): void {
  if (status !== 'incomplete' && status !== 'past_due') return
  const wait = status === 'incomplete' ? hourMs : 0
  context.schedule(mailOpenInvoice, clientId, new Date(context.now.getTime() + wait), clientId)
}

/**
 * The plan's vouchers that are not paid for: those of a trial or renewal whose payment fails, or which
 * ends unpaid. Vouchers are renewed at midnight, so a plan that ends later on that day has also brought
 * vouchers of a period which it doesn't have.
 */
function unpaidVouchers(
  context: Context,
  client: Client,
  subscription: ProviderSubscription,
): SessionVoucher[] {
  const { status, ended_at, current_period_end } = subscription
  const before = client.subscriptionData
  const hasFailed = status === 'past_due' && before.status !== status
  if (!ended_at && !hasFailed) return []
  if (latestPayment(context, client, subscription) !== 'paid')
    return vouchersOfPeriod(context, client, subscription)
  return ended_at && !before.ended_at
    ? vouchersSince(context, client, midnightOf(context, client, current_period_end))
    : []
}

function latestPayment(context: Context, client: Client, { latest_invoice: id }: ProviderSubscription) {
  return id && accountFor(context, client).invoices.get(id)?.status
}

/** The vouchers that the latest payment is for. */
export function vouchersOfPeriod(
  context: Context,
  client: Client,
  subscription: ProviderSubscription,
): SessionVoucher[] {
  const { periods, current_period_start } = subscription
  // The first payment is also for the trial; a renewed voucher is there from midnight, before the card is charged.
  const since =
    periods > 1
      ? midnightOf(context, client, current_period_start)
      : firstVouchersSince(context, client, subscription)
  return vouchersSince(context, client, since)
}

/**
 * Vouchers that the client has got with a plan since this moment belong to this subscription. It is the purchase or, if
 * the client bought the plan for later while having another, the end of that other plan, which was renewed until then.
 */
export function firstVouchersSince(
  context: Context,
  client: Client,
  { id, created, starts_at, customer }: ProviderSubscription,
): Date {
  const all = starts_at ? accountFor(context, client).subscriptions.list({ customer }) : []
  const former = all.filter((other) => other.id !== id && other.created <= created)
  return fromSeconds(Math.max(created, ...former.map(({ ended_at = 0 }) => ended_at)))
}

/**
 * The midnight at which vouchers were renewed that day. Their days are those of the time zone in which they began,
 * also if the professional has moved since.
 */
function midnightOf(context: Context, { _id }: Client, seconds: number): Date {
  const zone = zoneOfClient(context.store, _id)
  const series = seriesOf(context, _id).find(({ voucher }) => voucher.generatedBy === GENERATEDBY.SUBPLAN)
  return daysIn(zone, dayIn(series?.zone ?? zone, fromSeconds(seconds))).$gte
}

const vouchersSince = ({ store }: Context, { _id }: Client, since: Date) =>
  vouchersOf(store.Clients.get(_id)).filter(
    ({ generatedBy, createdAt }) => generatedBy === GENERATEDBY.SUBPLAN && createdAt >= since,
  )

/**
 * Moves unpaid vouchers to the history while the client can still pay, where the professional can reactivate them,
 * and removes them if he can't.
 */
export function followVouchers(context: Context, client: Client, subscription: ProviderSubscription): void {
  const payment = latestPayment(context, client, subscription)
  const canBePaid = payment === 'open' || payment === 'uncollectible'
  for (const voucher of unpaidVouchers(context, client, subscription)) {
    if (canBePaid) saveVoucher(context, client._id, { ...voucher, goToHistory: true })
    else removeVoucher(context, client._id, voucher.id)
  }
  const { status } = client.subscriptionData
  if (payment === 'paid' && (status === 'past_due' || status === 'canceled'))
    fetchVouchers(context, client, subscription)
}

/** Whether another period of the plan has begun. */
export const isRenewed = (
  { subscriptionData: before }: Client,
  { periods, current_period_end }: ProviderSubscription,
) => periods > 1 && current_period_end > toSeconds(before.current_period_end!)

/**
 * Once a payment is made, its vouchers pay for the places that the client has. Those of a trial wait for it: if it is
 * never made, the client keeps the places that the team has given him.
 */
export function payWithVouchers(context: Context, client: Client, subscription: ProviderSubscription): void {
  const { created, periods, current_period_start } = subscription
  if (periods === 0) return
  // A plan that begins with its purchase pays for nothing before it. Others pay from the midnight of the day on which
  // their period began, or on which a voucher was renewed in it.
  const isPurchase = created === current_period_start
  for (const voucher of vouchersOfPeriod(context, client, subscription)) {
    const begunAt = Math.max(toSeconds(voucher.createdAt), current_period_start)
    const since = isPurchase ? context.now : midnightOf(context, client, begunAt)
    payForPlaces(context, client._id, voucher, since)
  }
}

/**
 * After a late payment: takes its vouchers out of the history, also if the client has another plan by then, or none.
 * Vouchers of an earlier plan, which was changed before he paid anything, stay there.
 */
export function fetchVouchers(context: Context, client: Client, subscription: ProviderSubscription): void {
  const { latest_invoice, ended_at = Infinity } = subscription
  const { created, metadata } = accountFor(context, client).invoices.get(latest_invoice!)!
  for (const voucher of vouchersOfPeriod(context, client, subscription)) {
    const givenAt = toSeconds(voucher.createdAt)
    const isPaid = voucher.sessionVoucherId === metadata.offerId || givenAt >= created
    if (isPaid && givenAt < ended_at) saveVoucher(context, client._id, { ...voucher, goToHistory: false })
  }
  payWithVouchers(context, client, subscription)
}

/**
 * After a full refund: moves the vouchers of that payment to the history, also those that are yet to come in its
 * period. Returns whether the client loses sessions that he could use.
 */
export function restRefunded(context: Context, account: PaymentAccount, invoice: Invoice): boolean {
  if (invoice.metadata.offerType === 'addon')
    return suspendSoldVoucher(context, invoice.metadata, invoice.created)
  const client = context.store.Clients.get(invoice.metadata.clientId)
  const subscription = account.subscriptions.get(invoice.subscription ?? '')
  if (!client || !subscription) return false
  const { ended_at = Infinity, current_period_end } = subscription
  const isFirst = invoice.billing_reason === 'subscription_create'
  const next = account.invoices
    .list({ from: fromSeconds(invoice.created + 1) })
    .findLast((later) => later.subscription === subscription.id)
  const since = isFirst
    ? firstVouchersSince(context, client, subscription)
    : midnightOf(context, client, invoice.created)
  const until = midnightOf(context, client, next?.created ?? current_period_end)
  return restPlanVouchers(context, client._id, since, new Date(Math.min(until.getTime(), ended_at * 1000)))
}

/** The coming sessions that the client has booked with unpaid vouchers. */
export function unpaidPlaces(
  context: Context,
  client: Client,
  subscription: ProviderSubscription,
): LiveSession[] {
  return placesPaidWith(context, client._id, unpaidVouchers(context, client, subscription))
}

/** The coming sessions that were paid with these vouchers and in which the client still has his place, the next first. */
export function placesPaidWith(
  { store, now }: Context,
  clientId: string,
  vouchers: SessionVoucher[],
): LiveSession[] {
  const redemptions = vouchers.flatMap(({ redeemDates = [] }) => redeemDates)
  const _id = { $in: redemptions.flatMap(({ liveSessionId = [] }) => liveSessionId) }
  return store.LiveSessions.find({ _id, participants: clientId, date: { $gt: now } }, { sort: { date: 1 } })
}
