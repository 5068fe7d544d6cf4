import { formatNameMobile, isStaff, priceText, type Client } from '@/records'
import { isYetToBegin, lastDayOrPayment } from '@/records/clients/planEnd'
import { clockIn, dayText } from '@/records/figures/dates'
import { fromProvider, toProvider } from '@/records/figures/money'
import { dayBegunAt, dayIn, zoneOf } from '@/records/planning'
import { afterCoupon, isPaidUp, type Invoice } from '@/records/sales/provider'
import { dailyLimit, mailClientAlways, senderOf } from '@backend/access'
import { termsText } from '@backend/areas/sales/offers/terms'
import { job, minuteMs, type Context } from '@backend/engine'
import { accountFor, chargeUntil } from './customers'
import { planMail, planMailToLeader } from './mails'

type Plan = Client['subscriptionData']
type NewTerms = 'changed' | 'discounted' | 'undiscounted'
type News = NewTerms | 'moved' | 'cancelled' | 'resumed' | 'ended' | 'unpaid' | 'lapsed' | 'unbegun'

/**
 * The first payment can have a price of its own (`plan_extra`). It is still ahead during a trial, and before a plan
 * bought for later begins.
 */
function nextPayment({ plan_price = 0, plan_extra, plan_currency = 'eur', coupon, status }: Plan): number {
  const price = (status === 'trialing' && plan_extra) || plan_price
  return fromProvider(afterCoupon(toProvider(price, plan_currency), coupon), plan_currency)
}

/** What a client expects of a plan that goes on: the next payment, and the plan that follows, if there is one. */
const expectedOf = (plan: Plan) => `${nextPayment(plan)} ${plan.nextPlan?.subscription ?? ''}`

/** What the client pays next. The last payment may be for some days only. */
function nextTotal(context: Context, client: Client): number {
  const { stripeSubscription, plan_currency = 'eur' } = client.subscriptionData
  const { subscriptions } = accountFor(context, client)
  return fromProvider(
    subscriptions.nextTotal(stripeSubscription!, chargeUntil(context, client)),
    plan_currency,
  )
}

/**
 * What to tell about a change of a plan, if anything. Renewals, and endings that were agreed before, are no news; the
 * end of a plan whose payment has failed for the last time is.
 */
function newsOf({ user }: Context, before: Plan, after: Plan, invoice?: Invoice): News | undefined {
  const { ended_at, cancel_at_period_end: ends, archived } = after
  if (ended_at) {
    const isKnown = before.cancel_at_period_end && before.current_period_end! <= ended_at
    if (before.ended_at || isKnown) return undefined
    // A first payment that has lapsed is news. Otherwise the client has bought another plan, or was deleted.
    if (before.status === 'incomplete') return after.status === 'incomplete_expired' ? 'lapsed' : undefined
    if (isYetToBegin(before)) return 'unbegun'
    return invoice?.status === 'uncollectible' ? 'unpaid' : 'ended'
  }
  if (!user && !archived) return undefined
  if (!before.cancel_at_period_end !== !ends) return ends ? 'cancelled' : 'resumed'
  const { status } = before
  // The first payment is made on another day than the client was told.
  const isOnOtherDay = after.status !== status || +before.current_period_end! !== +after.current_period_end!
  if (status === 'trialing' && isPaidUp(after.status) && isOnOtherDay) return 'moved'
  const isOther = before.plan_id !== after.plan_id
  if (ends || (!isOther && nextPayment(before) === nextPayment({ ...after, status }))) return undefined
  if (isOther || before.coupon?.id === after.coupon?.id) return 'changed'
  return after.coupon ? 'discounted' : 'undiscounted'
}

const isNewTerms = (news: string): news is NewTerms =>
  ['changed', 'discounted', 'undiscounted'].includes(news)

/**
 * Tells the client and the professional what has changed in a plan since `before`, except the one who has changed it.
 */
export function tellOfPlan(context: Context, before: Client, invoice?: Invoice): void {
  const client = context.store.Clients.get(before._id)!
  const news = newsOf(context, before.subscriptionData, client.subscriptionData, invoice)
  const { archived } = client.subscriptionData
  const isOwnChange = context.user !== undefined && context.user._id === client.userId
  // The client is told a minute after the team has cancelled the plan. If it goes on by then as she knows it, she is told
  // nothing, unless she has cancelled it herself meanwhile. If she was archived, she is told in any case.
  const expected = expectedOf(client.subscriptionData)
  const isUnheard = context.isScheduled(tellOfCancelling, client._id, client._id, expected)
  if (!archived && (isOwnChange || news === 'resumed')) context.cancel(tellOfCancelling, client._id)
  if (!news) return
  if (!isOwnChange) {
    if (news === 'cancelled') {
      const inAMinute = new Date(context.now.getTime() + minuteMs)
      const known = expectedOf(before.subscriptionData)
      context.schedule(tellOfCancelling, client._id, inAMinute, client._id, known)
    } else if (news !== 'resumed' || !isUnheard) tellClient(context, news, client, invoice)
  }
  const concernsTeam = !isNewTerms(news) && news !== 'moved' && news !== 'ended' && !archived
  if (concernsTeam && !isStaff(context.user)) tellLeader(context, news, client)
}

/**
 * A plan that the client had bought for later won't begin. Tells the client if the team has
 * decided that, else the professional.
 */
export function tellOfNextPlan(context: Context, before: Client): void {
  const { nextPlan } = before.subscriptionData
  const client = { ...before, subscriptionData: { ...before.subscriptionData, plan_name: nextPlan!.name } }
  if (isStaff(context.user)) tellClient(context, 'unbegun', client)
  else tellLeader(context, 'unbegun', client)
}

/**
 * Runs a minute after a plan was cancelled. Archiving a client cancels his plan first, and by then it is known which
 * of the two to tell him.
 */
export const tellOfCancelling = job({
  /** `_expected` is what the client expected before (`expectedOf`). */
  run(context, clientId: string, _expected: string) {
    const client = context.store.Clients.get(clientId)
    if (!client?.subscriptionData.cancel_at_period_end) return
    tellClient(context, client.subscriptionData.archived ? 'archived' : 'cancelled', client)
  },
})

function tellClient(context: Context, news: News | 'archived', client: Client, invoice?: Invoice): void {
  const { store, now } = context
  const { name } = client.personalData
  const plan = client.subscriptionData
  const { plan_price: price = 0, plan_currency: currency = 'eur', plan_frecuency: frecuency = '1' } = plan
  const language = store.Users.get(client.userId)?.profile.language ?? context.language
  const leader = store.Professionals.get(plan.professionalId)
  const sender = senderOf(context, leader)
  const zone = zoneOf(leader)
  const start = plan.planStartsAt ? dayBegunAt(zone, plan.planStartsAt) : dayIn(zone, now)
  const cancelled = isYetToBegin(plan) ? 'unbegun' : plan.status === 'past_due' ? 'owing' : 'cancelled'
  const letter = planMail(language, news === 'cancelled' ? cancelled : news, {
    name: formatNameMobile(name),
    professional: sender.name,
    plan: plan.plan_name,
    day: dayText(language, clockIn(zone, lastDayOrPayment(plan) ?? now)),
    start: dayText(language, clockIn('UTC', start)),
    terms: termsText(language, { price, currency, frecuency }),
    next: isNewTerms(news) || news === 'resumed' ? priceText(nextTotal(context, client), currency) : '',
    link: invoice?.hosted_invoice_url,
  })
  mailClientAlways(context, client, { sender, ...letter })
}

/**
 * A client may cancel and resume a plan again and again, so the professional gets only some mails a day about him.
 */
const newsOfClient = dailyLimit('plan news of', 10, 'too-many-mails')

function tellLeader(
  context: Context,
  news: 'cancelled' | 'resumed' | 'unpaid' | 'lapsed' | 'unbegun',
  client: Client,
): void {
  const { store, now, rootUrl } = context
  const { subscriptionData } = client
  const { professionalId, plan_name: plan } = subscriptionData
  const leader = store.Professionals.get(professionalId)
  const account = store.Users.get(leader?.userId)
  if (!leader || !account || !newsOfClient.tryUse(context, client._id)) return
  const language = account.profile.language ?? context.language
  const isUnbegun = news === 'cancelled' && isYetToBegin(subscriptionData)
  const letter = planMailToLeader(language, isUnbegun ? 'unbegun' : news, {
    name: leader.personalData.name,
    client: formatNameMobile(client.personalData.name, client.personalData.surname),
    plan,
    day: dayText(language, clockIn(zoneOf(leader), lastDayOrPayment(subscriptionData) ?? now)),
    link: `${rootUrl}/clientes/${client._id}/informacion`,
  })
  context.mail({ to: account.emails[0]!.address, sender: senderOf(context), ...letter })
}
