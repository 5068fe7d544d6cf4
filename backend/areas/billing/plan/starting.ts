import { refuse, type Client } from '@/records'
import { ownClient, signedIn, teamLeader } from '@backend/access'
import { startPlanAt } from '@backend/areas/sales/automations/planStart'
import { is, method, query, type Context } from '@backend/engine'
import { writePlan } from '../subscriptions/customers'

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
}

function scheduleStart(context: Context, { _id, subscriptionData }: Client, date: Date): void {
  if (!subscriptionData.stripeSubscription) refuse('no-subscription')
  if (subscriptionData.ended_at) refuse('subscription-ended')
  if (subscriptionData.planActive) refuse('plan-already-started')
  if (date <= context.now) refuse('start-not-ahead')
  startPlanAt(context, _id, date)
}
