import { clockAt } from '@/shell/words/dates'
import { isAllDay, type CalendarItem } from './items'
import { dayOf } from './periods'

/** The number of items that don't fit on a day. */
export interface Rest {
  day: string
  count: number
}

const firstDay = ({ start }: CalendarItem) => (typeof start === 'string' ? start : dayOf(clockAt(start)))

/**
 * Limits each day to `limit` lines. If there are more items, the last line is a link to the rest. The calendar
 * library can do that too, but it would draw and measure all hidden items. Items that span several days, or shade
 * them, are always shown; so are items with a time in views that have hours.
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
