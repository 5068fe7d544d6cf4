import type { Dayjs } from 'dayjs'
import { clockIn, momentIn } from '@/records/figures/dates'

interface Period {
  /** Key of its text. */
  label: string
  from?(now: Dayjs): Dayjs
  /** The last day, as a number of days from today. Today if left out. */
  until?: number
}

const daysAgo = (days: number) => (now: Dayjs) => now.subtract(days, 'day')
const today = (now: Dayjs) => now.startOf('day')

/** In the order in which they are offered. */
export const periods = {
  yesterday: { label: 'payments.general.YESTERDAY', from: (now) => today(now).subtract(1, 'day'), until: -1 },
  today: { label: 'dashboard.calendar.TODAY', from: today },
  lastMonday: {
    label: 'payments.general.LASTMONDAY',
    from: (now) => today(now).subtract((now.day() + 6) % 7, 'day'),
  },
  lastFirstOfMonth: { label: 'payments.general.LASTFIRSTOFMONTH', from: (now) => now.startOf('month') },
  lastTrimester: {
    label: 'payments.general.LASTTRIMESTER',
    from: (now) => now.startOf('month').subtract(now.month() % 3, 'month'),
  },
  lastFirstOfJanuary: { label: 'payments.general.LASTFIRSTJANUARY', from: (now) => now.startOf('year') },
  lastSevenDays: { label: 'payments.general.LAST7DAYS', from: daysAgo(7) },
  lastThirtyDays: { label: 'payments.general.LAST30DAYS', from: daysAgo(30) },
  lastNinetyDays: { label: 'payments.general.LAST90DAYS', from: daysAgo(90) },
  lastYear: { label: 'payments.general.LASTYEAR', from: daysAgo(366) },
  all: { label: 'payments.general.ALL' },
  future: { label: 'payments.general.FUTURE', from: today, until: 366 },
} satisfies Record<string, Period>

export type PeriodName = keyof typeof periods

/**
 * The last day ends 59 ms into its last second, as for all other callers of these methods, so that everybody counts
 * the same payments.
 */
export function boundsOf(name: PeriodName, zone: string, now: Date): { startDate?: Date; endDate: Date } {
  const { from, until = 0 }: Period = periods[name]
  const clock = clockIn(zone, now)
  return {
    startDate: from && momentIn(zone, from(clock)),
    endDate: momentIn(zone, clock.add(until, 'day').endOf('day').millisecond(59)),
  }
}
