import { mayAccessPayments, mayEditClientInfo, refuse, type Client, type Professional } from '@/records'
import { hasRunningPlan, isYetToBegin, withinLastDay } from '@/records/clients/planEnd'
import { isOwed, isPaidUp } from '@/records/sales/provider'
import type { LiveSession } from '@/records/agenda'
import { GENERATEDBY, isUsable, vouchersOf } from '@/records/vouchers'
import { inRounds } from '@backend/access'
import { cancelBookings } from '@backend/areas/agenda/bookings/booking'
import { sessionsInARound, tasksOfSession } from '@backend/areas/agenda/bookings/tasks'
import { invoicesOf } from '@backend/areas/billing/subscriptions/customers'
import { stopRenewals } from '@backend/areas/billing/subscriptions/subscriptions'
import { archiveClientOnDate, archiveOn } from '@backend/areas/planning/archiving'
import { keepBirthdays } from '@backend/areas/planning/birthdays'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { bringBack } from '@backend/areas/planning/returning'
import { seriesOf } from '@backend/areas/vouchers/giving'
import { atStart, dayMs, job, minuteMs, type Context, type ReadContext } from '@backend/engine'
import { boughtPrograms } from './purchases'

export type Endings = ReturnType<typeof endingsOf>

/**
 * What a client has paid for, owes or has booked, and would lose in the archive. The question
 * before archiving lists all of this, it decides which rights the caller needs, and an automation
 * doesn't archive a client who has any of it.
 */
export function endingsOf(context: Context, client: Client) {
  const { store, now } = context
  const { nextPlan, archived } = client.subscriptionData
  const zone = zoneOfClient(store, client._id)
  const vouchers = [
    ...vouchersOf(client).filter((voucher) => isUsable(voucher, zone, now)),
    // Renewals that belong to a plan end with the plan, which is listed itself.
    ...seriesOf(context, client._id).flatMap(({ voucher }) =>
      voucher.generatedBy === GENERATEDBY.SUBPLAN ? [] : voucher,
    ),
  ]
  return {
    // An archived client has lost the plan already.
    plan: archived ? undefined : planThatEnds(client, now),
    nextPlan: nextPlan?.name,
    owed: owedBy(context, client).map(({ total, currency }) => ({ total, currency })),
    vouchers: [...new Set(vouchers.map(({ name }) => name))],
    programs: boughtPrograms(context, client).map(({ name, endDate }) => ({ name, endDate })),
    bookings: comingSessions(context, client._id).map(({ title, date }) => ({ title, date })),
  }
}

/**
 * The plan that archiving would end, with the last paid day if there is one. `goesOn` is false for a plan that was
 * cancelled already, so that only its last days are lost.
 */
export function planThatEnds({ subscriptionData: plan }: Client, now: Date) {
  const { status, plan_name: name, stripeSubscription, ended_at, current_period_end: end } = plan
  if (!stripeSubscription || ended_at) return undefined
  const goesOn = status === 'past_due' || hasRunningPlan(plan)
  if (status === 'past_due' || isYetToBegin(plan)) return { name, goesOn }
  // A cancelled plan ends by itself on that day.
  const lasts = end && isPaidUp(status) && (goesOn || end > now)
  return lasts ? { name, goesOn, lastDay: withinLastDay(end) } : undefined
}

/** The client's unpaid invoices, without a first payment, which lapses by itself within a day. */
function owedBy(context: Context, client: Client) {
  const { status, stripeSubscription } = client.subscriptionData
  const lapses = status === 'incomplete' ? stripeSubscription : undefined
  return invoicesOf(context, client).filter(
    (invoice) => isOwed(invoice) && !(lapses && invoice.subscription === lapses),
  )
}

const comingSessions = ({ store, now }: ReadContext, clientId: string) =>
  store.LiveSessions.find(
    { participants: clientId, removed: false, date: { $gt: now } },
    { sort: { date: 1 } },
  )

const endsSomething = ({ plan, nextPlan, owed, vouchers, programs, bookings }: Endings) =>
  Boolean(plan || nextPlan || owed.length + vouchers.length + programs.length + bookings.length)

/** The rights that the caller would need to end all of this, and doesn't have. */
export function rightsMissing(context: Context, leader: Professional, { plan, nextPlan, owed }: Endings) {
  const endsPayments = Boolean(plan || nextPlan || owed.length)
  return [
    ...(mayEditClientInfo(context, leader) ? [] : (['editUserInfo'] as const)),
    ...(!endsPayments || mayAccessPayments(context, leader) ? [] : (['accessPlanAndProducts'] as const)),
  ]
}

/**
 * Ends what would go on by itself and cost the client or others something. All else
 * stays as it is until he is brought back.
 */
const settlements: ((context: Context, clientId: string) => void)[] = [
  stopRenewals,
  leaveWaitingLists,
  leaveComingSessions,
]

function settle(context: Context, clientId: string): void {
  for (const step of settlements) step(context, clientId)
}

/**
 * Every client is archived here, whether a person has decided it or an
 * automation, which only does so if nothing ends.
 */
export function archive(context: Context, clientId: string, archivedAt = context.now): void {
  const client = context.store.Clients.get(clientId)!
  context.store.Clients.update(clientId, {
    'subscriptionData.archived': true,
    'subscriptionData.archivedAt': archivedAt,
    'subscriptionData.archivedByAutomation': undefined,
    'subscriptionData.updatedAt': context.now,
    ...(!client.subscriptionData.archived && {
      'subscriptionData.leftBehind': leftBehindBy(context, client),
    }),
  })
  settle(context, clientId)
  keepBirthdays(context, clientId)
}

/**
 * Remembers what the client loses, for the day when he comes back. Sessions of his programs are left out, because
 * they come back with the program.
 */
function leftBehindBy(context: Context, client: Client) {
  const { _id, subscriptionData } = client
  const isOfProgram = (sessionId: string) =>
    tasksOfSession(context, sessionId).some((task) => task.clientId === _id && task.programOrigin)
  return {
    sessions: comingSessions(context, _id).flatMap((session) =>
      isOfProgram(session._id) ? [] : session._id,
    ),
    plan: subscriptionData.nextPlan?.name ?? planThatEnds(client, context.now)?.name,
  }
}

const leaving = inRounds(
  sessionsInARound,
  (context, sessions: Pick<LiveSession, '_id'>[], clientId: string) => {
    // The client may be back already, and have booked again.
    if (context.store.Clients.get(clientId)?.subscriptionData.archived)
      cancelBookings(context, sessions, [clientId])
  },
)

export const archiving = {
  leaveLater: leaving.later,

  /** For data of older versions, in which archived clients went on paying and kept their bookings. */
  settleArchived: atStart((context) => {
    if (!context.settings.hasPaymentService) return
    for (const { _id } of context.store.Clients.find({ 'subscriptionData.archived': true }))
      settle(context, _id)
  }),

  /**
   * For data of older versions, which doesn't say who has set a last day. A day that a person has chosen is stored as
   * its noon. A product counted from the moment of the purchase, and set no last day for a client whose plan went on.
   */
  lastDaysOfAutomations: atStart(({ store, now }) => {
    for (const { _id, subscriptionData } of store.Clients.find({
      'subscriptionData.archivedAt': { $gt: now },
    })) {
      const { archived, archivedAt, archivedByAutomation } = subscriptionData
      const isChosenDay = archivedAt!.getTime() % minuteMs === 0
      if (!archived && !archivedByAutomation && !isChosenDay && !hasRunningPlan(subscriptionData))
        store.Clients.update(_id, { 'subscriptionData.archivedByAutomation': true })
    }
  }),

  archiveClientOnDate: job({
    implementsJob: archiveClientOnDate,
    run(context, clientId) {
      const { store, now, settings } = context
      const client = store.Clients.get(clientId)
      const plan = client?.subscriptionData
      // The date may have been taken back or moved since.
      if (!plan?.archivedAt || plan.archived || plan.archivedAt > now) return
      // Without the payment provider nobody knows what the client owes, and his plan would go on.
      if (plan.stripeCustomer && !settings.hasPaymentService)
        context.schedule(archiveClientOnDate, clientId, new Date(now.getTime() + dayMs), clientId)
      else if (plan.archivedByAutomation && endsSomething(endingsOf(context, client!)))
        bringBack(context, clientId)
      else archive(context, clientId, plan.archivedAt)
    },
  }),
}

/**
 * Sets the client's last day, which may be past, for a caller who has read what ends with it. The profile shows until
 * when the client is active or, after that day, since when he isn't.
 */
export function changeLastDay(context: Context, leader: Professional, client: Client, date: Date): void {
  const { archived, archivedAt } = client.subscriptionData
  if (date.getTime() === archivedAt?.getTime()) return
  if (!archived && rightsMissing(context, leader, endingsOf(context, client)).length > 0)
    refuse('not-allowed')
  if (date <= context.now) return archive(context, client._id, date)
  if (archived) bringBack(context, client._id)
  archiveOn(context, client, date, 'person')
}

function leaveWaitingLists({ store }: Context, clientId: string): void {
  for (const { _id, clientsQueue } of store.LiveSessions.find({ clientsQueue: clientId })) {
    store.LiveSessions.update(_id, { clientsQueue: clientsQueue.filter((id) => id !== clientId) })
  }
}

function leaveComingSessions(context: Context, clientId: string): void {
  const sessions = comingSessions(context, clientId).map(({ _id }) => ({ _id }))
  leaving.run(context, sessions, clientId)
}
