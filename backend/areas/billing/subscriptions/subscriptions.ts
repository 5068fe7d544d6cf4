import { mayUseClient, refuse, toProvider, type Client } from '@/records'
import type { LiveSession } from '@/records/agenda'
import { clockIn } from '@/records/figures/dates'
import { mayTryFree, voucherOf, type Automation, type SubscriptionPlan } from '@/records/sales'
import { fromSeconds, isPaidUp, toSeconds, type ProviderSubscription } from '@/records/sales/provider'
import { renewalFrom } from '@/records/vouchers'
import { staffWithPayments, signedIn } from '@backend/access'
import { cancelBookings } from '@backend/areas/agenda/bookings/booking'
import { makeClient } from '@backend/areas/campaigns/referrals/following'
import { pushClientNews } from '@backend/areas/outside/notices'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { bringBack } from '@backend/areas/planning/returning'
import {
  besidesStart,
  dayOfPlanStart,
  startOfPlan,
  startPlanAt,
} from '@backend/areas/sales/automations/planStart'
import { runAutomations } from '@backend/areas/sales/automations/run'
import { noteTrainers } from '@backend/areas/sales/trainers'
import { payAnew } from '@backend/areas/vouchers/bookings'
import { endPlanVouchers, giveSoldVoucher } from '@backend/areas/vouchers/giving'
import { removeVoucher } from '@backend/areas/vouchers/keeping'
import { dayMs, is, job, method, type Context } from '@backend/engine'
import { trackForTeam, TRACKING_SERVER } from '@backend/outside/tracking'
import {
  accountFor,
  announcePayments,
  archivedFrom,
  ensureCustomer,
  chargeUntil,
  noteJoined,
  startOfNextPlan,
  writePlan,
} from './customers'
import { tellOfCancelling, tellOfNextPlan, tellOfPlan } from './news'
import { followPayment } from './paid'
import {
  askToPay,
  fetchVouchers,
  followVouchers,
  isRenewed,
  mailKeptPlan,
  mailOpenInvoice,
  payWithVouchers,
  placesPaidWith,
  unpaidPlaces,
  vouchersOfPeriod,
} from './unpaid'

const subscriptionFallsDue = job({
  run(context, clientId: string): void {
    const { store, settings, now } = context
    if (!store.Clients.get(clientId)?.subscriptionData.stripeSubscription) return
    if (settings.hasPaymentService) {
      beginNextPlan(context, clientId)
      const client = store.Clients.get(clientId)!
      const account = accountFor(context, client)
      ensureCustomer(context, account, client)
      const id = client.subscriptionData.stripeSubscription!
      const subscription = account.subscriptions.catchUp(id, chargeUntil(context, client))
      followSubscription(context, subscription)
      const { current_period_end: paidUntil, plan_name } = client.subscriptionData
      const isRenewed =
        subscription.status === 'active' && fromSeconds(subscription.current_period_end) > paidUntil!
      if (isRenewed) pushClientNews(context, 'renewal', clientId, plan_name)
    } else {
      context.schedule(subscriptionFallsDue, clientId, new Date(now.getTime() + dayMs), clientId)
    }
  },
})

const nextPlanFallsDue = job({
  run(context, clientId: string): void {
    if (context.settings.hasPaymentService) beginNextPlan(context, clientId)
    else context.schedule(nextPlanFallsDue, clientId, new Date(context.now.getTime() + dayMs), clientId)
  },
})

/**
 * Begins the plan that the client had bought for later, if its day has come. If the card is declined, he keeps his
 * present plan, as when he buys one that begins at once.
 */
function beginNextPlan(context: Context, clientId: string): void {
  const client = context.store.Clients.get(clientId)
  const next = client?.subscriptionData.nextPlan
  if (!next) return
  const start = startOfNextPlan(context, client)!
  // A client whose last day comes first is archived, which cancels the plan.
  if (start > toSeconds(context.now) || start >= (archivedFrom(client) ?? Infinity)) return
  const account = accountFor(context, client)
  ensureCustomer(context, account, client)
  const subscription = account.subscriptions.catchUp(next.subscription, archivedFrom(client))
  if (isPaidUp(subscription.status) || !runningSubscription(context, client)) {
    writeNextPlan(context, clientId)
    takeUp(context, client, planAsBought(context, client, next.id), subscription, context.now)
  } else {
    dropNextPlan(context, client)
    mailKeptPlan(context, client, next)
  }
}

/** The plan with the automations it had when the client bought it, because it may have been edited since. */
function planAsBought({ store }: Context, { nextAutomations }: Client, planId: string): SubscriptionPlan {
  const plan = store.SubscriptionPlans.get(planId)!
  return { ...plan, automations: nextAutomations ?? plan.automations }
}

export const subscriptions = {
  subscriptionFallsDue,
  nextPlanFallsDue,
  mailOpenInvoice,
  tellOfCancelling,

  /**
   * The plan runs to the end of the paid period and is not renewed; one that was bought for later does not begin. For
   * the client, and for staff who may see payments.
   */
  stripeCancelSubscription: method({
    who: (caller) => (caller.client ? signedIn(caller) : staffWithPayments(caller)),
    args: [is.object({ _subscriptionId: is.id, canceledBy: is.text(100) })],
    run(context, { _subscriptionId: id, canceledBy }) {
      const waiting = context.store.Clients.findOne({ 'subscriptionData.nextPlan.subscription': id })
      if (mayUseClient(context, waiting)) {
        dropNextPlan(context, waiting)
        return tellOfNextPlan(context, waiting)
      }
      const client = subscriberOf(context, id)
      followSubscription(context, accountFor(context, client).subscriptions.cancelAtPeriodEnd(id, true))
      context.store.Clients.update(client._id, { 'subscriptionData.canceledBy': canceledBy })
    },
  }),
}

/** The client who has that subscription: the caller himself, or one whom he looks after. */
export function subscriberOf(context: Context, subscriptionId: string): Client {
  const client = context.store.Clients.findOne({ 'subscriptionData.stripeSubscription': subscriptionId })
  return mayUseClient(context, client) ? client : refuse('not-found')
}

/**
 * Buys a plan for the client. It replaces his present one on the day on which it begins; if it
 * can't be paid, he keeps the present one.
 */
export function subscribe(
  context: Context,
  client: Client,
  plan: SubscriptionPlan,
  payment: { payment_method: string; coupon?: string },
): ProviderSubscription['status'] {
  const account = accountFor(context, client)
  const former = runningSubscription(context, client)
  if (former?.metadata.offerId === plan._id && isPaidUp(former.status)) {
    if (client.subscriptionData.archived) refuse('plan-of-archived')
    refuse(former.cancel_at_period_end ? 'plan-still-running' : 'plan-already-running')
  }
  // The unpaid subscription holds a coupon, which the client may use again with another card.
  if (former?.status === 'incomplete') writeSubscription(context, account.subscriptions.cancelNow(former.id))
  const startsAt = startOfPlan(context, plan)
  const subscription = account.subscriptions.create({
    ...payment,
    customer: ensureCustomer(context, account, client),
    price: plan.stripePlan ?? refuse('not-found'),
    tax_rate: plan.taxStripeId,
    first_amount: plan.firstMonthExtra ? toProvider(plan.firstMonthExtra, plan.currency) : undefined,
    trial_period_days: (mayTryFree(client) && plan.trialPeriod) || undefined,
    starts_at: startsAt > context.now ? toSeconds(startsAt) : undefined,
    time_zone: zoneOfClient(context.store, client._id),
    metadata: { clientId: client._id, offerId: plan._id, offerType: 'plan' },
  })
  const { id, status } = subscription
  if (former && former.status !== 'incomplete' && !isPaidUp(status)) {
    account.subscriptions.cancelNow(id)
    return status
  }
  dropNextPlan(context, client)
  if (status !== 'incomplete') keepActive(context, client._id)
  const startsOn = dayOfPlanStart(context, plan)
  if (former && former.status !== 'incomplete' && startsOn) {
    const nextPlan = { id: plan._id, name: plan.name, subscription: id, startsOn }
    writePlan(context, client._id, { offeredPlans: undefined, waitingForOfferedPlan: undefined })
    writeNextPlan(context, client._id, nextPlan, plan.automations)
    context.schedule(nextPlanFallsDue, client._id, startsAt, client._id)
  } else takeUp(context, client, plan, subscription, startsAt)
  return status
}

function takeUp(
  context: Context,
  client: Client,
  plan: SubscriptionPlan,
  subscription: ProviderSubscription,
  startsAt: Date,
): void {
  const before = context.store.Clients.get(client._id)!
  const former = runningSubscription(context, before)
  // A client who buys the same plan again no longer owes its declined payment, or he could be charged for both.
  const isSame = former?.metadata.offerId === plan._id
  const ended =
    former &&
    accountFor(context, client).subscriptions.cancelNow(former.id, isSame ? 'void' : ofOpenPayment(former))
  const places = ended ? unpaidPlaces(context, before, ended) : []
  if (ended) writeSubscription(context, ended)
  writePlan(context, client._id, {
    ...planFields(plan),
    stripeSubscription: subscription.id,
    planActive: false,
  })
  writeSubscription(context, subscription)
  if (subscription.status === 'incomplete') {
    // The client gets what he has read when he pays later, also if the plan is edited meanwhile.
    context.store.Clients.update(client._id, { nextAutomations: plan.automations })
    return
  }
  begin(context, client._id, plan, startsAt)
  // The card may have failed on its first day.
  followVouchers(context, client, subscription)
  payAgainOrCancel(context, client._id, places)
  payWithVouchers(context, client, subscription)
}

/**
 * Call it for sessions that were booked with unpaid vouchers of a former plan. They are paid with the vouchers that the
 * client has now, or else cancelled.
 */
function payAgainOrCancel(context: Context, clientId: string, places: LiveSession[]): void {
  const unpaid = places.filter((session) => !payAnew(context, clientId, session))
  cancelBookings(context, unpaid, [clientId])
}

/**
 * The first payment for a plan that has replaced another is due, so its voucher takes the place of the former plan's. If
 * that was renewed earlier today, nobody has paid for it.
 */
function replaceVouchers(context: Context, client: Client, subscription: ProviderSubscription): void {
  const plan = context.store.SubscriptionPlans.get(client.subscriptionData.plan_id!)!
  const unpaid = vouchersOfPeriod(context, client, subscription)
  const places = placesPaidWith(context, client._id, unpaid)
  endPlanVouchers(context, client._id)
  for (const { id } of unpaid) removeVoucher(context, client._id, id)
  const voucher = voucherOf(plan)
  if (voucher) {
    const zone = zoneOfClient(context.store, client._id)
    const renew =
      voucher.renew && renewalFrom(voucher.renew, zone, dayOfPayments(context.now, zone, subscription))
    giveSoldVoucher(context, client._id, { ...voucher, renew }, plan._id)
  }
  payAgainOrCancel(context, client._id, places)
  writePlan(context, client._id, { replacedPlan: undefined })
}

/**
 * A moment on the day of the month on which the plan is paid: today or, if this month is too short for that day, the
 * start of the payments. That start isn't always on the same day as today's payment: the professional may have moved to
 * another time zone since, or the client has bought another plan for later, from which the payments are counted already.
 */
function dayOfPayments(now: Date, zone: string, { billing_cycle_anchor }: ProviderSubscription): Date {
  const start = fromSeconds(billing_cycle_anchor)
  const today = clockIn(zone, now)
  const isCutShort = today.date() === today.daysInMonth() && today.date() < clockIn(zone, start).date()
  return isCutShort ? start : now
}

/** Cancels the plan that the client has bought for later, before he has paid for it. */
export function dropNextPlan(context: Context, client: Client): void {
  const { nextPlan } = client.subscriptionData
  if (!nextPlan) return
  accountFor(context, client).subscriptions.cancelNow(nextPlan.subscription)
  writeNextPlan(context, client._id)
  context.cancel(nextPlanFallsDue, client._id)
}

function writeNextPlan(
  { store }: Context,
  clientId: string,
  nextPlan?: Client['subscriptionData']['nextPlan'],
  nextAutomations?: Automation[],
): void {
  store.Clients.update(clientId, { 'subscriptionData.nextPlan': nextPlan, nextAutomations })
}

/** What a client's record stores about his plan. */
export function planFields(plan: SubscriptionPlan) {
  return {
    plan_id: plan._id,
    plan_name: plan.name,
    plan_description: plan.description,
    plan_price: plan.price,
    plan_extra: plan.firstMonthExtra,
    plan_currency: plan.currency,
    plan_frecuency: plan.frecuency,
  }
}

/**
 * For a client whose purchase of a plan has gone through, and never after a declined card. Takes the client out of the
 * archive and removes his last day, so that neither ends what he has just bought. A last day that is set afterwards
 * does.
 */
function keepActive(context: Context, clientId: string): void {
  const { archived, archivedAt } = context.store.Clients.get(clientId)!.subscriptionData
  if (archived || archivedAt) bringBack(context, clientId)
  noteJoined(context, clientId)
}

/** Runs once for each plan, when the client has bought it and owes nothing. */
function begin(context: Context, clientId: string, plan: SubscriptionPlan, startsAt: Date): void {
  writePlan(context, clientId, { offeredPlans: undefined, waitingForOfferedPlan: undefined })
  makeClient(context, clientId)
  startPlanAt(context, clientId, startsAt)
  announcePayments(context, plan.team)
  trackForTeam(context, plan.team, TRACKING_SERVER.subscription.PRO_CLI_BUY_SUBS, {
    client_id: clientId,
    plan_name: plan.name,
  })
  const automations = besidesStart(plan.automations)
  runAutomations(context, context.store.Clients.get(clientId)!, { ...plan, automations })
}

/**
 * Every change of a plan goes through here. Writes what the provider says of the subscription on the client's record,
 * with the terms of another plan if the client gets one, and tells those whom it concerns.
 */
export function followSubscription(
  context: Context,
  subscription: ProviderSubscription,
  terms: Partial<ReturnType<typeof planFields>> = {},
): void {
  const { id, latest_invoice, metadata } = subscription
  const before = context.store.Clients.get(metadata.clientId)
  if (before?.subscriptionData.stripeSubscription !== id) return
  const places = unpaidPlaces(context, before, subscription)
  // A client who cancels his plan doesn't get the one either that he had bought for later.
  if (subscription.cancel_at_period_end && !before.subscriptionData.cancel_at_period_end)
    dropNextPlan(context, before)
  writePlan(context, before._id, terms)
  writeSubscription(context, subscription)
  // An archived client loses his places anyway, and his other vouchers must not pay for them.
  if (before.subscriptionData.archived) cancelBookings(context, places, [before._id])
  else payAgainOrCancel(context, before._id, places)
  tellOfPlan(
    context,
    before,
    latest_invoice ? accountFor(context, before).invoices.get(latest_invoice) : undefined,
  )
}

/**
 * Writes the subscription's state on the client's record, and looks at the provider again when the next change is
 * due.
 */
function writeSubscription(context: Context, subscription: ProviderSubscription): void {
  const { id, status, cancel_at_period_end, canceled_at, ended_at, next_change, metadata } = subscription
  const { starts_at = 0, trial_end } = subscription
  const { clientId } = metadata
  const client = context.store.Clients.get(clientId)
  const before = client?.subscriptionData
  if (before?.stripeSubscription !== id) return
  const paidUntil = fromSeconds(subscription.current_period_end)
  const isNewPayment =
    status === 'active' && (before.status !== status || +before.current_period_end! !== +paidUntil)
  writePlan(context, clientId, {
    status,
    start_date: fromSeconds(subscription.created),
    current_period_end: paidUntil,
    cancel_at_period_end,
    canceled_at: canceled_at && fromSeconds(canceled_at),
    ended_at: ended_at && fromSeconds(ended_at),
    coupon: subscription.discount?.coupon,
    // A trial that ends before its first day can be had again.
    ...(trial_end && { hadTrial: !ended_at || ended_at > starts_at }),
    ...(status !== before.status && { updatedAt: context.now }),
    ...(!canceled_at && { canceledBy: undefined }),
    ...(ended_at && { planActive: false, planStartsAt: undefined, replacedPlan: undefined }),
  })
  if (ended_at) endPlanVouchers(context, clientId)
  if (ended_at && !before.nextPlan) context.store.Clients.update(clientId, { nextAutomations: undefined })
  if (before.replacedPlan && isRenewed(client!, subscription)) replaceVouchers(context, client!, subscription)
  followVouchers(context, client!, subscription)
  if (status !== before.status) askToPay(context, clientId, status)
  if (isNewPayment) {
    payWithVouchers(context, client!, subscription)
    followPayment(context, client!, subscription.latest_invoice!)
  }
  noteTrainers(context, clientId)
  if (next_change) context.schedule(subscriptionFallsDue, clientId, fromSeconds(next_change), clientId)
  else context.cancel(subscriptionFallsDue, clientId)
}

/** The client has paid an open invoice on the provider's own page. */
export function invoicePaid(context: Context, subscription: ProviderSubscription): void {
  const { Clients } = context.store
  const { clientId, offerId } = subscription.metadata
  const client = Clients.get(clientId)
  if (!client) return
  const { status, stripeSubscription, professionalId } = client.subscriptionData
  announcePayments(context, professionalId)
  // A plan that has ended stays as it is, so nothing below notices the payment.
  if (subscription.ended_at) followPayment(context, client, subscription.latest_invoice!)
  // The invoice may belong to an earlier plan of the client.
  if (stripeSubscription !== subscription.id) return fetchVouchers(context, client, subscription)
  followSubscription(context, subscription)
  if (status !== 'incomplete') return
  Clients.update(clientId, { nextAutomations: undefined })
  keepActive(context, clientId)
  begin(context, clientId, planAsBought(context, client, offerId), context.now)
  payWithVouchers(context, client, subscription)
}

/** Ends the client's plan at once, if he has one. Nothing more is charged. */
export function endSubscription(context: Context, clientId: string): void {
  const client = context.store.Clients.get(clientId)!
  dropNextPlan(context, client)
  const running = runningSubscription(context, client)
  if (!running) return
  const { subscriptions } = accountFor(context, client)
  followSubscription(context, subscriptions.cancelNow(running.id, ofOpenPayment(running)))
}

/** What becomes of an open payment when its plan is ended: a first one lapses, and a later one is still owed. */
const ofOpenPayment = ({ status }: ProviderSubscription) => (status === 'past_due' ? 'uncollectible' : 'void')

/**
 * For a client who can't use his plan any more. The paid period stays his until it is over, in case he comes back.
 */
export function stopRenewals(context: Context, clientId: string): void {
  const client = context.store.Clients.get(clientId)!
  const running = runningSubscription(context, client)
  if (!running) return dropNextPlan(context, client)
  const { subscriptions } = accountFor(context, client)
  // This also drops the next plan.
  if (isPaidUp(running.status) && !running.cancel_at_period_end)
    return followSubscription(context, subscriptions.cancelAtPeriodEnd(running.id, true))
  dropNextPlan(context, client)
  if (running.status === 'incomplete') followSubscription(context, subscriptions.cancelNow(running.id))
  // The payment that has failed would be tried again. It is still owed.
  else if (running.status === 'past_due')
    followSubscription(context, subscriptions.cancelNow(running.id, 'uncollectible'))
}

function runningSubscription(context: Context, client: Client): ProviderSubscription | undefined {
  const { stripeSubscription: id, ended_at } = client.subscriptionData
  return id && !ended_at ? accountFor(context, client).subscriptions.get(id) : undefined
}
