import { refuse } from '@/records'
import { ownClient, teamLeader } from '@backend/access'
import { is, job, method, type Context } from '@backend/engine'

/** The start may have been moved or taken back since. */
export const startPlanOnDate = job({
  run(context, clientId: string) {
    const startsAt = context.store.Clients.get(clientId)?.subscriptionData.planStartsAt
    if (startsAt && startsAt <= context.now) startPlanAt(context, clientId, startsAt)
  },
})

export const planStart = {
  startPlanOnDate,

  /** Starts a plan that waits. One that runs keeps its date, and one that has ended has to be bought again. */
  stripeInitiateService: method({
    who: teamLeader,
    args: [
      is.object({ clientId: ownClient, initServiceFromPt: is.ignored<boolean>() }),
      is.ignored<boolean>(),
    ],
    run(context, { clientId: client }) {
      const { planActive, ended_at } = client.subscriptionData
      if (ended_at) refuse('subscription-ended')
      if (!planActive) startPlanAt(context, client._id, context.now)
    },
  }),
}

/** Until then the client has his plan, and waits for it to begin. A date that has come starts it at once. */
export function startPlanAt(context: Context, clientId: string, date: Date): void {
  const waits = date > context.now
  context.store.Clients.update(clientId, {
    'subscriptionData.planActive': !waits,
    'subscriptionData.planActiveDate': waits ? undefined : context.now,
    'subscriptionData.planStartsAt': waits ? date : undefined,
  })
  if (waits) context.schedule(startPlanOnDate, clientId, date, clientId)
}
