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
 * Tells where a series that goes `from` one moment `to` another has its member of a certain start: as many days on and
 * at the new hour, also beyond a change of the clocks. A member with an hour of its own keeps it. One that would
 * begin before `earliest` stays where it is: in the past, nobody could attend it. Records hold no zone, so it is the
 * studio's.
 */
export function seriesShift(
  zone: string,
  { from, to }: { from: Date; to: Date },
  earliest: Date,
): (start: Date) => Date {
  const [old, now] = [clockIn(zone, from), clockIn(zone, to)]
  const days = now.startOf('day').diff(old.startOf('day'), 'day')
  const minuteOf = (clock: typeof now) => clock.hour() * 60 + clock.minute()
  return (start) => {
    const clock = clockIn(zone, start)
    const minute = minuteOf(minuteOf(clock) === minuteOf(old) ? now : clock)
    const moved = momentIn(zone, clock.startOf('day').add(days, 'day').add(minute, 'minute'))
    return moved > earliest ? moved : start
  }
}
