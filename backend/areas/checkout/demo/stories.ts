import type { TestCard } from '@/records/sales/testCards'
import type { Demo } from '@backend/demo'
import { hourMs } from '@backend/engine'

export interface Story {
  bought: Date
  card?: TestCard
  trialDays?: number
  /** When the client cancelled the plan. */
  cancelled?: Date
  /** When the training begins, if not at once. */
  starts?: Date
}

/** The courses that a client's plan can have taken until today, over at most `months` months. */
export const stories = {
  running: ({ day }, months, place) => ({
    bought: monthsBefore(day(2 + ((15 + place * 7) % 25), 8 + (place % 12)), months),
  }),
  trial: ({ day }) => ({ bought: day(-8), trialDays: 14 }),
  notStarted: ({ day }) => ({ bought: day(-5), starts: day(9, 0) }),
  endsTomorrow: ({ day }, months) => ({ bought: monthsBefore(day(1), months), cancelled: day(-10) }),
  endedYesterday: ({ day }, months) => ({ bought: monthsBefore(day(-1), months), cancelled: day(-12) }),
  endedLongAgo: ({ day }, months) => ({ bought: monthsBefore(day(-64), months), cancelled: day(-75) }),
  paymentFailed: ({ day }) => ({ bought: day(-34), card: 'pm_test_pays_once' }),
  paymentIncomplete: ({ now }) => ({ bought: new Date(now.getTime() - hourMs), card: 'pm_test_declined' }),
  paymentExpired: ({ day }) => ({ bought: day(-9), card: 'pm_test_declined' }),
} satisfies Record<string, (demo: Demo, months: number, place: number) => Story>

export type PlanStory = keyof typeof stories

/**
 * The day so many months before `end`. A month without that day is skipped, so that a period ends exactly at `end`.
 */
function monthsBefore(end: Date, months: number): Date {
  const start = new Date(end)
  start.setUTCMonth(start.getUTCMonth() - months)
  return start.getUTCDate() === end.getUTCDate() ? start : monthsBefore(end, months + 1)
}
