import { bookingOf } from '../agenda/bookings'
import type { ClientSubscriptionData } from '../people'
import { taskKinds } from './kinds'
import { dayAfter, dayIn, daysIn } from './taskDates'
import type { AnyTask, CalendarEvent } from './tasks'
import { firstMeant, withDaysAround } from './wholeDays'

/** Days up to today. They roll, so that no figure starts from nothing on a Monday or on the first of a month. */
const periods = { week: 7, month: 30 }

/** When so many days before today begin, for tasks that stand for whole days and for those with an hour of their own. */
function daysAgo(zone: string, now: Date, days: number) {
  const day = dayAfter(dayIn(zone, now), -days)
  return { noon: firstMeant(zone, day), own: daysIn(zone, day).$gte }
}

/** The dates of the tasks that compliance is worked out of. */
export const complianceDates = (zone: string, now: Date) =>
  withDaysAround(daysIn(zone, dayAfter(dayIn(zone, now), -periods.month), now))

/** Who was marked as present has done his session, also if he has handed in no result. */
export const isTaskDone = (task: AnyTask) =>
  task.completed || (task.type === 'liveSession' && !!bookingOf(task.payload, task.clientId)?.assistance)

/** What was planned for his time in the archive counts only if he has done it. */
export function wasAsked(
  { archived, archivedAt, absences = [] }: ClientSubscriptionData,
  task: AnyTask,
): boolean {
  const wasAway =
    (archived && archivedAt && task.date >= archivedAt) ||
    absences.some(({ from, until }) => task.date >= from && task.date < until)
  return !wasAway || isTaskDone(task)
}

/**
 * How much of what a client was asked to do he has done, in percent; nothing where nothing was asked. What is open today
 * is not missed yet.
 */
export function complianceOf(
  zone: string,
  now: Date,
  tasks: CalendarEvent[],
): { week?: number; month?: number } {
  const [today, tomorrow] = [daysAgo(zone, now, 0), daysAgo(zone, now, -1)]
  const due = tasks.filter((task) => {
    const { asked, time } = taskKinds[task.type]
    return asked && !task.removed && task.date < (isTaskDone(task) ? tomorrow : today)[time]
  })
  const share = (days: number) => {
    const since = daysAgo(zone, now, days)
    const asked = due.filter(({ type, date }) => date >= since[taskKinds[type].time])
    const done = asked.filter(isTaskDone)
    return asked.length > 0 ? Math.round((100 * done.length) / asked.length) : undefined
  }
  return { week: share(periods.week), month: share(periods.month) }
}
