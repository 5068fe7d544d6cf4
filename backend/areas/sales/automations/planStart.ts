import { clockIn, momentIn } from '@/records/figures/dates'
import { dayIn, zoneOf } from '@/records/planning'
import { automationOf, startDayOf, type Automation } from '@/records/sales'
import { job, type Context, type ReadContext } from '@backend/engine'
import type { AutomationSource } from './steps'

/** Starts the plan if its date has come. The date may have been moved or removed since the job was scheduled. */
export const startPlanOnDate = job({
  run(context, clientId: string) {
    const startsAt = context.store.Clients.get(clientId)?.subscriptionData.planStartsAt
    if (startsAt && startsAt <= context.now) startPlanAt(context, clientId, startsAt)
  },
})

/** The moment at which a plan begins if a client buys it now. */
export function startOfPlan(
  { store, now }: ReadContext,
  { team, automations }: Omit<AutomationSource, '_id'>,
): Date {
  const choice = automationOf(automations, 'initiatePlan')
  if (!choice) return now
  const zone = zoneOf(store.Professionals.get(team))
  const start = momentIn(zone, startDayOf(clockIn(zone, now), choice.startDate, Number(choice.dayStart ?? 1)))
  return start > now ? start : now
}

/** The day on which a plan begins if a client buys it now, as midnight UTC. Undefined if it begins at once. */
export function dayOfPlanStart(context: ReadContext, plan: Omit<AutomationSource, '_id'>): Date | undefined {
  const start = startOfPlan(context, plan)
  const zone = zoneOf(context.store.Professionals.get(plan.team))
  return start > context.now ? new Date(dayIn(zone, start)) : undefined
}

/**
 * The automations without the one that sets the plan's start, for clients whose plan has a start already or is
 * running.
 */
export const besidesStart = (automations: Automation[]) =>
  automations.filter(({ type }) => type !== 'initiatePlan')

/**
 * Sets the date on which a client's plan begins. Until then he has the plan and waits for it to begin. A date that
 * has passed starts it at once.
 */
export function startPlanAt(context: Context, clientId: string, date: Date): void {
  const waits = date > context.now
  context.store.Clients.update(clientId, {
    'subscriptionData.planActive': !waits,
    'subscriptionData.planActiveDate': waits ? undefined : context.now,
    'subscriptionData.planStartsAt': waits ? date : undefined,
  })
  if (waits) context.schedule(startPlanOnDate, clientId, date, clientId)
}
