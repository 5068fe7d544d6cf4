import type { ClientSubscriptionData } from '../people'

/** When a plan ends or has ended; nothing for one that renews itself, or whose payment has failed. */
export function endOfPlan(plan: ClientSubscriptionData): Date | undefined {
  const { status = '', cancel_at_period_end, ended_at, current_period_end } = plan
  if (!['active', 'trialing', 'canceled'].includes(status)) return undefined
  return ended_at ?? (cancel_at_period_end ? current_period_end : undefined)
}

/** A moment of its last day, to be told: one that ends at midnight can't be used on the day that begins then. */
export const withinLastDay = (end: Date) => new Date(end.getTime() - 1)

/** What somebody is told of his plan's period: when it ends or, if the plan goes on, when he pays again. */
export function lastDayOrPayment(plan: ClientSubscriptionData): Date | undefined {
  const { cancel_at_period_end, current_period_end: end } = plan
  return end && cancel_at_period_end ? withinLastDay(end) : end
}

/** It was cancelled, or its client's last day comes before it would be renewed. */
export function endsWithPeriod(plan: ClientSubscriptionData): boolean {
  const { cancel_at_period_end, current_period_end } = plan
  const lastDay = decidedLastDay(plan)
  return Boolean(cancel_at_period_end || (lastDay && current_period_end && lastDay <= current_period_end))
}

/** The client's, by whoever has decided it: a day that an automation has set ends no plan. */
export const decidedLastDay = ({ archivedAt, archivedByAutomation }: ClientSubscriptionData) =>
  archivedByAutomation ? undefined : archivedAt

/** It is paid from its first day on, which has not come yet. If it ends before, it never begins. */
export function isYetToBegin({ status, planStartsAt, current_period_end }: ClientSubscriptionData): boolean {
  return status === 'trialing' && planStartsAt !== undefined && planStartsAt >= current_period_end!
}

/** A plan that goes on being paid unless somebody ends it. */
export function hasRunningPlan({
  status,
  cancel_at_period_end,
  stripeSubscription,
}: ClientSubscriptionData): boolean {
  return (
    (status === 'active' || status === 'trialing') && !cancel_at_period_end && Boolean(stripeSubscription)
  )
}
