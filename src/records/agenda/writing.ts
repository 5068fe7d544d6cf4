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

/** One member of a series goes `from` a moment `to` another, whose hour on the wall is `time`, "HH:mm". */
interface SeriesMove {
  from: Date
  to: Date
  time: string
}

/**
 * Where another member goes: as many days on and to that hour, also beyond a change of the clocks. One that was given
 * an hour of its own keeps it.
 */
export function shiftedStart(zone: string, start: Date, { from, to, time }: SeriesMove): Date {
  const dayOf = (moment: Date) => clockIn(zone, moment).startOf('day')
  const hourOf = (moment: Date) => clockIn(zone, moment).format('HH:mm')
  const day = dayOf(start).add(dayOf(to).diff(dayOf(from), 'day'), 'day')
  const hour = hourOf(start) === hourOf(from) ? time : hourOf(start)
  return momentIn(zone, clockIn(zone, `${day.format('YYYY-MM-DD')}T${hour}`))
}
