import { clockIn, momentIn, type When } from '../figures/dates'
import { taskKinds, type AnyTaskType } from './kinds'

export { zoneOf } from '../settings/preferences'

/** Noon is far enough from both midnights to be the same day for a colleague in another zone. */
const noon = '12:00'

/** "YYYY-MM-DD" */
export const dayIn = (zone: string, when: When) => clockIn(zone, when).format('YYYY-MM-DD')

/** Both "YYYY-MM-DD". */
export const dayAfter = (day: string, days: number) =>
  clockIn('UTC', day).add(days, 'day').format('YYYY-MM-DD')

/** The first and the last moment of a run of days, as a selector's condition. */
export function daysIn(zone: string, first: When, last: When = first): { $gte: Date; $lt: Date } {
  return {
    $gte: momentIn(zone, clockIn(zone, first).startOf('day')),
    $lt: momentIn(zone, clockIn(zone, last).startOf('day').add(1, 'day')),
  }
}

/** The date of a task that is placed on a day. The `hour`, "HH:mm", is for the kinds that have their own. */
export function taskDate(zone: string, type: AnyTaskType, day: When, hour = noon): Date {
  const time = taskKinds[type].time === 'own' ? hour : noon
  return momentIn(zone, clockIn(zone, `${dayIn(zone, day)}T${time}`))
}

/** The date of a task that is moved or copied to another day. */
export function movedDate(zone: string, task: { type: AnyTaskType; date: Date }, day: When): Date {
  return taskDate(zone, task.type, day, clockIn(zone, task.date).format('HH:mm'))
}

/**
 * Whether the day of a task for a whole day is over for the person who planned it. Its date is that day's noon there, so
 * this needs no time zone.
 */
export const isDayOver = (date: Date, now: Date) => now.getTime() >= date.getTime() + 12 * 3_600_000

/**
 * Why a message or questionnaire can't be moved to that date: its day is over or, for a task with an hour of its own,
 * that hour.
 */
export function whyTooLate(type: AnyTaskType, date: Date, now: Date) {
  const { late, time } = taskKinds[type]
  return (time === 'own' ? date < now : isDayOver(date, now)) ? late : undefined
}

/**
 * The day on which something was done, "YYYY-MM-DD". A workout keeps it as midnight UTC and a video as its noon, which in
 * New Zealand's summer is still the day before in UTC.
 */
export function executionDay(zone: string, date: Date): string {
  return dayIn(date.toISOString().endsWith('T00:00:00.000Z') ? 'UTC' : zone, date)
}
