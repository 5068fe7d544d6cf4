import { clockIn, momentIn } from '../figures/dates'
import { longestSeriesWeeks } from '../planning/repetition'

export const AGENDA_LIMITS = {
  title: 200,
  details: 5000,
  link: 2000,
  location: 300,
  places: 99_999,
  /** How long an item may last. */
  minutes: 31 * 24 * 60,
  /** Of one series: every day, and its start. */
  dates: 7 * longestSeriesWeeks + 1,
  /** Sessions times clients. */
  bookingsAtOnce: 20_000,
}

/**
 * Where a series that goes `from` one moment `to` another has its member of that `start`: as many days on and at the new hour,
 * also beyond a change of the clocks. A member with an hour of its own keeps it. Records hold no zone, so it is the studio's.
 */
export function shiftedStart(zone: string, start: Date, { from, to }: { from: Date; to: Date }): Date {
  const dayOf = (moment: Date) => clockIn(zone, moment).startOf('day')
  const hourOf = (moment: Date) => clockIn(zone, moment).format('HH:mm')
  const day = dayOf(start).add(dayOf(to).diff(dayOf(from), 'day'), 'day')
  const hour = hourOf(hourOf(start) === hourOf(from) ? to : start)
  return momentIn(zone, clockIn(zone, `${day.format('YYYY-MM-DD')}T${hour}`))
}
