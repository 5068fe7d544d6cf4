import { bookingOf } from '../agenda/bookings'
import type { ClientSubscriptionData } from '../people'
import { taskKinds } from './kinds'
import { dayAfter, dayIn, daysIn } from './taskDates'
import type { AnyTask, CalendarEvent } from './tasks'
import { firstMeant, withDaysAround } from './wholeDays'

/**
 * How many days up to today each figure covers. They don't follow the calendar, so no figure starts from nothing on a
 * Monday or on the first of a month.
 */
const periods = { week: 7, month: 30 }

interface DayStart {
  /** For tasks of a whole day. */
  noon: Date
  /** For tasks with an hour of their own. */
  own: Date
}

/**
 * Many clients' figures are often worked out at once, for the same days. Only those of the `now` that was last asked for
 * are kept, since a cache for every `now` would grow without end.
 */
const cache = { now: 0, starts: new Map<string, DayStart>() }

/** When the day begins that lies so many days before today. */
function daysAgo(zone: string, now: Date, days: number): DayStart {
  if (cache.now !== now.getTime()) {
    cache.now = now.getTime()
    cache.starts.clear()
  }
  const key = `${days} ${zone}`
  let start = cache.starts.get(key)
  if (!start) {
    const day = dayAfter(dayIn(zone, now), -days)
    cache.starts.set(key, (start = { noon: firstMeant(zone, day), own: daysIn(zone, day).$gte }))
  }
  return start
}

/** The dates of the tasks from which compliance is worked out. */
export const complianceDates = (zone: string, now: Date) =>
  withDaysAround({ $gte: daysAgo(zone, now, periods.month).own, $lt: daysAgo(zone, now, -1).own })

/** A client who was marked as present has done the session, also without handing in a result. */
export const isTaskDone = (task: AnyTask) =>
  task.completed || (task.type === 'liveSession' && !!bookingOf(task.payload, task.clientId)?.assistance)

/** Whether the client was in the archive at that time. */
const wasArchived = ({ archived, archivedAt, absences = [] }: ClientSubscriptionData, date: Date) =>
  Boolean(archived && archivedAt && date >= archivedAt) ||
  absences.some(({ from, until }) => date >= from && date < until)

/** Tasks from the client's time in the archive count only if the client has done them. */
export const wasAsked = (plan: ClientSubscriptionData, task: AnyTask) =>
  !wasArchived(plan, task.date) || isTaskDone(task)

/** Tells of a task whether it counts already. What is still open today doesn't count as missed yet. */
export function dueBy(zone: string, now: Date): (task: AnyTask) => boolean {
  const today = daysAgo(zone, now, 0)
  return (task) => isTaskDone(task) || task.date < today[taskKinds[task.type].time]
}

/** How much of what the client was asked to do is done, in percent; `undefined` where nothing was asked. */
export function complianceOf(
  zone: string,
  now: Date,
  tasks: CalendarEvent[],
): { week?: number; month?: number } {
  const isDue = dueBy(zone, now)
  const tomorrow = daysAgo(zone, now, -1)
  const due = tasks.filter((task) => {
    const { asked, time } = taskKinds[task.type]
    return asked && !task.removed && isDue(task) && task.date < tomorrow[time]
  })
  const share = (days: number) => {
    const since = daysAgo(zone, now, days)
    const asked = due.filter(({ type, date }) => date >= since[taskKinds[type].time])
    const done = asked.filter(isTaskDone)
    return asked.length > 0 ? Math.round((100 * done.length) / asked.length) : undefined
  }
  return { week: share(periods.week), month: share(periods.month) }
}
