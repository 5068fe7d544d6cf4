import { clockIn, momentIn, type When } from '../figures/dates'
import type { Professional } from '../people'
import { preferencesOf } from '../settings/preferences'
import { taskKinds, type AnyTaskType } from './kinds'
import { dayAfter, dayIn, taskDate, zoneOf } from './taskDates'

/**
 * The day for which something was planned, as somebody in a zone reads it. It is kept at its noon, by the clocks of whoever
 * has planned it. From Hawaii to New Zealand in summer that noon lies between 23 and 23 o'clock UTC, so that everybody can
 * tell which day was meant; and by the same clocks it is noon.
 */
export function dayMeant(zone: string, date: Date): string {
  const isOwnNoon = clockIn(zone, date).format('HH:mm') === '12:00'
  return isOwnNoon ? dayIn(zone, date) : dayIn('UTC', date.getTime() + 3_600_000)
}

/** From when on `dayMeant` answers that day, or a later one. */
export function firstMeant(zone: string, day: string): Date {
  const noonOf = (day: string) => taskDate(zone, 'workout', day).getTime()
  const everywhere = clockIn('UTC', day).valueOf() - 3_600_000
  return new Date(Math.min(Math.max(everywhere, noonOf(dayAfter(day, -1)) + 1), noonOf(day)))
}

/** From when on a professional doesn't show his clients what he has planned, if he shows them some days only. */
export function hiddenFrom(leader: Professional | undefined, now: When): Date | undefined {
  const { visibleDays } = preferencesOf(leader).program
  const zone = zoneOf(leader)
  return visibleDays > 0 ? firstMeant(zone, dayAfter(dayIn(zone, now), visibleDays + 1)) : undefined
}

/** The day that was meant by its midnight, such as that on which a plan begins. */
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

/** A span and a day more at both ends: somebody's day may be over before it begins elsewhere. */
export function withDaysAround<Asked extends Span>({ $gte, $lt }: Asked): Asked {
  return { ...($gte && { $gte: daysOn($gte, -1) }), ...($lt && { $lt: daysOn($lt, 1) }) } as Asked
}

/** What somebody's calendar holds in a span: a day is the same day for him as for whoever has planned it. */
export function plannedIn<Item extends Planned>(
  zone: string,
  span: Span,
  find: (date: Span) => Item[],
): Item[] {
  return find(withDaysAround(span))
    .map((item) => readIn(zone, item))
    .filter(({ date }) => (!span.$gte || date >= span.$gte) && (!span.$lt || date < span.$lt))
}

/** With the date at which it stands for a reader in that zone. */
export function readIn<Item extends Planned>(zone: string, item: Item): Item {
  const day = dayMeant(zone, item.date)
  if (!isForTheDay(item) || dayIn(zone, item.date) === day) return item
  return { ...item, date: momentIn(zone, clockIn(zone, `${day}T12:00`)) }
}
