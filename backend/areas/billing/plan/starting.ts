import { refuse, type Client } from '@/records'
import { isYetToBegin } from '@/records/clients/planEnd'
import { fromProvider } from '@/records/figures/money'
import { fromSeconds, toSeconds } from '@/records/sales/provider'
import { ownClient, signedIn, teamLeader } from '@backend/access'
import { cancelBookings } from '@backend/areas/agenda/bookings/booking'
import { startPlanAt } from '@backend/areas/sales/automations/planStart'
import { paidByPlan, unpaidUntilStart } from '@backend/areas/vouchers/bookings'
import { movePlanVouchers } from '@backend/areas/vouchers/giving'
import { is, method, query, type Context } from '@backend/engine'
import { accountFor, archivedFrom, chargeUntil, writePlan } from '../subscriptions/customers'
import { followSubscription } from '../subscriptions/subscriptions'

/** A client has one scheduled start at most, so it goes by his id. */
const scheduledStart = ownClient

/** When the service begins that a client pays for. */
export const starting = {
  getAutomationStartDate: query({
    who: signedIn,
    args: [is.object({ clientId: ownClient })],
    run(_, { clientId: { _id, subscriptionData } }) {
      const { planStartsAt: date, professionalId: owner, stripeCustomer } = subscriptionData
      const payload = { clientId: _id, stripe_user_id: stripeCustomer }
      return date && { _id, type: 'initiateService', date, owner, status: 'pending', payload }
    },
  }),

  /**
   * What the client would pay if the plan started at that moment, or now. The screen asks before anybody decides it.
   */
  getPlanStartTerms: method({
    who: teamLeader,
    args: [is.object({ clientId: ownClient, newStartDate: is.optional(is.date) })],
    run(context, { clientId: client, newStartDate: start = context.now }) {
      checkCanBegin(client)
      const {
        stripeSubscription: id,
        planStartsAt = context.now,
        plan_currency: currency = 'eur',
        cancel_at_period_end,
      } = client.subscriptionData
      if (!id) return { charged: 0, currency, lostPlaces: 0 }
      const { subscriptions } = accountFor(context, client)
      const { charged, next } = subscriptions.paymentsOfStart(id, start, chargeUntil(context, client))
      const goesOn = !cancel_at_period_end && next < (archivedFrom(client) ?? Infinity)
      return {
        charged: fromProvider(charged, currency),
        currency,
        nextPayment: goesOn ? fromSeconds(next) : undefined,
        /** Sessions before that start which the client has booked with vouchers of the plan. */
        lostPlaces: paidByPlan(context, client._id, { $gte: planStartsAt, $lt: start }).length,
      }
    },
  }),

  /**
   * Starts a plan that has not begun. A running one keeps its date, and one that has ended has to be bought again.
   */
  stripeInitiateService: method({
    who: teamLeader,
    args: [
      is.object({ clientId: ownClient, initServiceFromPt: is.ignored<boolean>() }),
      is.ignored<boolean>(),
    ],
    run(context, { clientId: client }) {
      checkCanBegin(client)
      if (!client.subscriptionData.planActive) startOn(context, client, context.now)
    },
  }),

  insertStartPlanSchedule: method({
    who: teamLeader,
    args: [is.object({ clientInfo: is.object({ _id: ownClient }), newStartDate: is.date })],
    run: (context, { clientInfo, newStartDate }) => scheduleStart(context, clientInfo._id, newStartDate),
  }),

  updateStartPlanSchedule: method({
    who: teamLeader,
    args: [is.object({ scheduleId: scheduledStart, newStartDate: is.date })],
    run: (context, { scheduleId: client, newStartDate }) => scheduleStart(context, client, newStartDate),
  }),

  /** Removes the day on which the plan was to start. It then waits until somebody starts it. */
  removeScheduledTask: method({
    who: teamLeader,
    args: [is.object({ scheduleTaskId: scheduledStart, type: is.exactly('initiateService') })],
    run(context, { scheduleTaskId: { _id, subscriptionData } }) {
      // The provider would charge the client on that day, but the plan would never begin.
      if (subscriptionData.planStartsAt && subscriptionData.status === 'trialing') refuse('not-allowed')
      writePlan(context, _id, { planStartsAt: undefined })
    },
  }),
}

/**
 * Refuses a plan that was cancelled before its first day, since it would end on that day, and one whose first payment
 * is open, since the client would lose the days until he pays.
 */
function checkCanBegin({ subscriptionData: plan }: Client): void {
  if (plan.status === 'incomplete') refuse('begins-when-paid')
  if (plan.ended_at || (plan.cancel_at_period_end && isYetToBegin(plan))) refuse('subscription-ended')
}

function scheduleStart(context: Context, client: Client, date: Date): void {
  const { subscriptionData } = client
  if (!subscriptionData.stripeSubscription) refuse('no-subscription')
  checkCanBegin(client)
  if (subscriptionData.planActive) refuse('plan-already-started')
  if (date <= context.now) refuse('start-not-ahead')
  if (toSeconds(date) >= chargeUntil(context, client)) refuse('start-after-end')
  startOn(context, client, date)
}

/** If the client has not paid yet, his payments begin on that date, too. */
function startOn(context: Context, client: Client, date: Date): void {
  startPlanAt(context, client._id, date)
  const id = client.subscriptionData.stripeSubscription
  if (!id) return
  const { subscriptions } = accountFor(context, client)
  const before = subscriptions.get(id)!.billing_cycle_anchor
  const moved = subscriptions.startOn(id, date, chargeUntil(context, client))
  const after = moved.billing_cycle_anchor
  if (after !== before)
    movePlanVouchers(context, client, date, { before: fromSeconds(before), after: fromSeconds(after) })
  const unpaid = unpaidUntilStart(context, client._id, client.subscriptionData.planStartsAt)
  cancelBookings(context, unpaid, [client._id])
  followSubscription(context, moved)
}
