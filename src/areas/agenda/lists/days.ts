import { clockIn } from '@/records/figures/dates'
import { dayIn } from '@/records/planning'

export interface ListedDay<Item> {
  /** "YYYY-MM-DD" */
  day: string
  items: Item[]
}

/** In days. In a longer period empty days are left out, since they would fill the whole list. */
const longestWithEmptyDays = 366

/** The days from the `first` to the `last`, each with the items that fall on it, in the order given. */
export function listedDays<Item>(
  zone: string,
  { first, last }: { first: string; last: string },
  items: Item[],
  momentOf: (item: Item) => Date,
): ListedDay<Item>[] {
  const byDay = new Map<string, Item[]>()
  for (const item of items) {
    const day = dayIn(zone, momentOf(item))
    byDay.set(day, [...(byDay.get(day) ?? []), item])
  }
  const start = clockIn(zone, first)
  const length = clockIn(zone, last).diff(start, 'day') + 1
  const days =
    length > longestWithEmptyDays
      ? [...byDay.keys()].sort()
      : Array.from({ length }, (_, passed) => start.add(passed, 'day').format('YYYY-MM-DD'))
  return days.map((day) => ({ day, items: byDay.get(day) ?? [] }))
}
