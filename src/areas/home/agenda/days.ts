import type { Reminder } from '@/records/agenda'
import { dayIn, standsOnCalendar, type AnyTask } from '@/records/planning'

export interface DayTaskGroup {
  dateGroup: Date
  eventsOfDateGroup: (AnyTask | Reminder)[]
}

export const isTask = (entry: AnyTask | Reminder): entry is AnyTask => 'clientId' in entry

/** A group for each day, the nearest first. Entries of one moment keep the order in which they are given. */
export function comingGroups(zone: string, entries: (AnyTask | Reminder)[]): DayTaskGroup[] {
  return grouped(entries, 1, (date) => dayIn(zone, date))
}

/** A group for each moment, the latest first: the tasks of a whole day share their noon. */
export function pastGroups(tasks: AnyTask[]): DayTaskGroup[] {
  const listed = tasks.filter(standsOnCalendar)
  return grouped(listed, -1, (date) => date.toISOString())
}

function grouped(entries: (AnyTask | Reminder)[], order: 1 | -1, keyOf: (date: Date) => string) {
  const groups = new Map<string, DayTaskGroup>()
  for (const entry of entries.toSorted((a, b) => order * (a.date.getTime() - b.date.getTime()))) {
    const key = keyOf(entry.date)
    if (!groups.has(key)) groups.set(key, { dateGroup: entry.date, eventsOfDateGroup: [] })
    groups.get(key)!.eventsOfDateGroup.push(entry)
  }
  return [...groups.values()]
}

/** Reminders for the whole day come first, then the others by their hour. */
export const inReadingOrder = (reminders: Reminder[]) =>
  reminders.toSorted((a, b) => Number(!!b.allDay) - Number(!!a.allDay) || a.date.getTime() - b.date.getTime())
