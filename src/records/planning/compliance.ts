import { bookingOf } from '../agenda/bookings'
import { clockIn } from '../figures/dates'
import { taskKinds } from './kinds'
import { daysIn } from './taskDates'
import type { AnyTask, CalendarEvent } from './tasks'

/** Days up to today. They roll, so that no figure starts from nothing on a Monday or on the first of a month. */
const periods = { week: 7, month: 30 }

const lastDays = (zone: string, now: Date, days: number) =>
  daysIn(zone, clockIn(zone, now).subtract(days, 'day').format('YYYY-MM-DD'), now)

/** The dates of the tasks that compliance is worked out of. */
export const complianceDates = (zone: string, now: Date) => lastDays(zone, now, periods.month)

/** Who was marked as present has done his session, also if he has handed in no result. */
export const isTaskDone = (task: AnyTask) =>
  task.completed || (task.type === 'liveSession' && !!bookingOf(task.payload, task.clientId)?.assistance)

/**
 * How much of what a client was asked to do he has done, in percent; nothing where nothing was asked. What is open today
 * is not missed yet.
 */
export function complianceOf(
  zone: string,
  now: Date,
  tasks: CalendarEvent[],
): { week?: number; month?: number } {
  const today = daysIn(zone, now)
  const due = tasks.filter(
    (task) =>
      taskKinds[task.type].asked && !task.removed && task.date < (isTaskDone(task) ? today.$lt : today.$gte),
  )
  const share = (days: number) => {
    const since = lastDays(zone, now, days).$gte
    const asked = due.filter(({ date }) => date >= since)
    const done = asked.filter(isTaskDone)
    return asked.length > 0 ? Math.round((100 * done.length) / asked.length) : undefined
  }
  return { week: share(periods.week), month: share(periods.month) }
}
