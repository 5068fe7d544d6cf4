import type { ClientSubscriptionData } from '../people'

/** When a plan ends or has ended; `undefined` for a plan that renews itself, or whose payment has failed. */
export function endOfPlan(plan: ClientSubscriptionData): Date | undefined {
  const { status = '', cancel_at_period_end, ended_at, current_period_end } = plan
  if (!['active', 'trialing', 'canceled'].includes(status)) return undefined
  return ended_at ?? (cancel_at_period_end ? current_period_end : undefined)
}

/**
 * A moment of a period's last day, to be shown to people: a plan that ends at midnight can't be used on the day that
 * begins then.
 */
export const withinLastDay = (end: Date) => new Date(end.getTime() - 1)

/** The date to show for a plan's period: its last day or, if the plan goes on, the day of the next payment. */
export function lastDayOrPayment(plan: ClientSubscriptionData): Date | undefined {
  const { cancel_at_period_end, current_period_end: end } = plan
  return end && cancel_at_period_end ? withinLastDay(end) : end
}

/**
 * Whether a plan ends with the current period: it was cancelled, or the client's last day comes before the renewal.
 */
export function endsWithPeriod(plan: ClientSubscriptionData): boolean {
  const { cancel_at_period_end, current_period_end } = plan
  const lastDay = decidedLastDay(plan)
  return Boolean(cancel_at_period_end || (lastDay && current_period_end && lastDay <= current_period_end))
}

/** The client's last day, if a person has set it. A day that an automation has set ends no plan. */
export const decidedLastDay = ({ archivedAt, archivedByAutomation }: ClientSubscriptionData) =>
  archivedByAutomation ? undefined : archivedAt

/**
 * Whether a plan's first day has not come yet; it is paid from that day on. A plan that ends before it never begins.
 */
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
