import { refuse, type Client } from '@/records'
import { ownClient, signedIn, teamLeader } from '@backend/access'
import { writePlan } from '@backend/areas/checkout/subscriptions'
import { startPlanAt } from '@backend/areas/sales/automations/planStart'
import { is, method, query, type Context } from '@backend/engine'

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

  insertStartPlanSchedule: method({
    who: teamLeader,
    args: [is.object({ clientInfo: is.object({ _id: ownClient }), newStartDate: is.moment })],
    run: (context, { clientInfo, newStartDate }) => scheduleStart(context, clientInfo._id, newStartDate),
  }),

  updateStartPlanSchedule: method({
    who: teamLeader,
    args: [is.object({ scheduleId: scheduledStart, newStartDate: is.moment })],
    run: (context, { scheduleId: client, newStartDate }) => scheduleStart(context, client, newStartDate),
  }),

  /** The plan goes on waiting, without a day. */
  removeScheduledTask: method({
    who: teamLeader,
    args: [is.object({ scheduleTaskId: is.idOf(scheduledStart), type: is.exactly('initiateService') })],
    run: (context, { scheduleTaskId }) => writePlan(context, scheduleTaskId, { planStartsAt: undefined }),
  }),

  /** Now, in place of any day that was set. */
  stripeInitiateService: method({
    who: teamLeader,
    args: [
      is.object({ clientId: ownClient, initServiceFromPt: is.ignored<boolean>() }),
      is.ignored<boolean>(),
    ],
    run(context, { clientId: client }) {
      checkIsWaiting(client)
      startPlanAt(context, client._id, context.now)
    },
  }),
}

function scheduleStart(context: Context, client: Client, date: Date): void {
  checkIsWaiting(client)
  if (date <= context.now) refuse('start-not-ahead')
  startPlanAt(context, client._id, date)
}

function checkIsWaiting({ subscriptionData: { stripeSubscription, ended_at, planActive } }: Client): void {
  if (!stripeSubscription) refuse('no-subscription')
  if (ended_at) refuse('subscription-ended')
  if (planActive) refuse('plan-already-started')
}
