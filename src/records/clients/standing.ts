import type { ClientSubscriptionData } from '../people'
import { endOfPlan } from './planEnd'

export type PlanStanding = 'guest' | 'unpaid' | 'notStarted' | 'running' | 'ending' | 'ended'

/** The state of a client's plan; `undefined` for a state that screens have no word for. */
export function planStanding(plan: ClientSubscriptionData, now: Date): PlanStanding | undefined {
  const { status, planActive, cancel_at_period_end, ended_at } = plan
  if (status === 'activeGuest') return 'guest'
  if (status === 'past_due' || status === 'incomplete' || status === 'incomplete_expired') return 'unpaid'
  const runs = status === 'active' || status === 'trialing'
  const ends = cancel_at_period_end || ended_at
  if (runs && !ends) return planActive ? 'running' : 'notStarted'
  const end = endOfPlan(plan)
  if (!end) return undefined
  return end > now ? 'ending' : 'ended'
}
