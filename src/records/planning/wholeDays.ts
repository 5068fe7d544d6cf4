import { clockIn, momentIn, type When } from '../figures/dates'
import type { Professional } from '../people'
import { preferencesOf } from '../settings/preferences'
import { taskKinds, type AnyTaskType } from './kinds'
import { dayAfter, dayIn, taskDate, zoneOf } from './taskDates'

/**
 * The day for which something was planned, for a reader in a zone. Its date is that day's noon in the zone of the
 * person who planned it. From Hawaii to New Zealand in summer that noon lies between 23:00 UTC of the day before and
 * 23:00 UTC, so that every reader can tell which day was meant. A date that is noon by the reader's own clock means
 * that very day.
 */
export function dayMeant(zone: string, date: Date): string {
  const isOwnNoon = clockIn(zone, date).format('HH:mm') === '12:00'
  return isOwnNoon ? dayIn(zone, date) : dayIn('UTC', date.getTime() + 3_600_000)
}

/** The earliest date for which `dayMeant` answers that day or a later one. */
export function firstMeant(zone: string, day: string): Date {
  const noonOf = (day: string) => taskDate(zone, 'workout', day).getTime()
  const everywhere = clockIn('UTC', day).valueOf() - 3_600_000
  return new Date(Math.min(Math.max(everywhere, noonOf(dayAfter(day, -1)) + 1), noonOf(day)))
}

/** The date from which a professional hides planned tasks from clients, if clients see only some days ahead. */
export function hiddenFrom(leader: Professional | undefined, now: When): Date | undefined {
  const { visibleDays } = preferencesOf(leader).program
  const zone = zoneOf(leader)
  return visibleDays > 0 ? firstMeant(zone, dayAfter(dayIn(zone, now), visibleDays + 1)) : undefined
}

/** The day that was meant by its midnight, such as the day on which a plan begins. */
export const dayBegunAt = (zone: string, midnight: Date) =>
  dayMeant(zone, new Date(midnight.getTime() + 12 * 3_600_000))

/** A task, or a reminder. */
interface Planned {
  date: Date
  type?: string
  allDay?: boolean
}

const isForTheDay = ({ type, allDay }: Planned) => allDay || taskKinds[type as AnyTaskType]?.time === 'noon'

interface Span {
  $gte?: Date
  $lt?: Date
}

export const daysOn = (date: Date, days: number) => new Date(date.getTime() + days * 86_400_000)

/** The span with one more day at both ends: in another time zone, a day may be over before it begins here. */
export function withDaysAround<Asked extends Span>({ $gte, $lt }: Asked): Asked {
  return { ...($gte && { $gte: daysOn($gte, -1) }), ...($lt && { $lt: daysOn($lt, 1) }) } as Asked
}

/**
 * What a reader's calendar shows in a span. A task for a whole day is shown on the day for which it was planned, in
 * every time zone.
 */
export function plannedIn<Item extends Planned>(
  zone: string,
  span: Span,
  find: (date: Span) => Item[],
): Item[] {
  return find(withDaysAround(span))
    .map((item) => readIn(zone, item))
    .filter(({ date }) => (!span.$gte || date >= span.$gte) && (!span.$lt || date < span.$lt))
}

/** The item with the date at which a reader in that zone sees it. */
export function readIn<Item extends Planned>(zone: string, item: Item): Item {
  const day = dayMeant(zone, item.date)
  if (!isForTheDay(item) || dayIn(zone, item.date) === day) return item
  return { ...item, date: momentIn(zone, clockIn(zone, `${day}T12:00`)) }
}
