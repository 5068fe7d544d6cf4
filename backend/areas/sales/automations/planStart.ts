import { job, type Context } from '@backend/engine'

/** The start may have been moved or taken back since. */
export const startPlanOnDate = job({
  run(context, clientId: string) {
    const startsAt = context.store.Clients.get(clientId)?.subscriptionData.planStartsAt
    if (startsAt && startsAt <= context.now) startPlanAt(context, clientId, startsAt)
  },
})

export const planStart = { startPlanOnDate }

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
