import { clockAt } from '@/shell/words/dates'
import { isAllDay, type CalendarItem } from './items'
import { dayOf } from './periods'

/** What a day has no room for. */
export interface Rest {
  day: string
  count: number
}

const firstDay = ({ start }: CalendarItem) => (typeof start === 'string' ? start : dayOf(clockAt(start)))

/**
 * Leaves each day `limit` lines, the last of which may have to tell of the rest. The library could do that, but only by
 * drawing and measuring all that it hides. What spans days or shades them is always shown, and so is whatever stands at
 * its hour in a view that has hours.
 */
export function withinLimit(
  items: readonly CalendarItem[],
  limit: number,
  hasHours: boolean,
): { shown: CalendarItem[]; rests: Rest[] } {
  const shown: CalendarItem[] = []
  const days = new Map<string, CalendarItem[]>()
  for (const item of items) {
    const takesLine = isAllDay(item) ? !item.end : !hasHours
    if (item.background || !takesLine) shown.push(item)
    else days.set(firstDay(item), [...(days.get(firstDay(item)) ?? []), item])
  }

  const rests: Rest[] = []
  for (const [day, all] of days) {
    const room = all.length > limit ? limit - 1 : limit
    shown.push(...all.sort(inOrder).slice(0, room))
    if (all.length > room) rests.push({ day, count: all.length - room })
  }
  return { shown, rests }
}

const inOrder = (a: CalendarItem, b: CalendarItem) =>
  (a.order ?? 0) - (b.order ?? 0) || clockAt(a.start).diff(clockAt(b.start))
