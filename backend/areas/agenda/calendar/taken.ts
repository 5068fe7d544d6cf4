import { AGENDA_LIMITS, calendarsOf, dayOfItem, isAllDay, type AgendaItem } from '@/records/agenda'
import { spanOf, type Span } from '@/records/booking'
import { daysIn } from '@/records/planning'
import type { Selector } from '@/store'
import { dayMs, minuteMs, type ReadContext } from '@backend/engine'
import { itemsOf } from '../access'

/** The times around a span at which somebody is busy, in order, without saying why. Reminders don't count. */
export function takenTimes(
  context: ReadContext,
  { owner, team }: { owner: string; team: string },
  zone: string,
  { start, end }: Span,
  which: Selector = {},
): Span[] {
  // An appointment reaches a day further with each of its buffers, and so may the one beside it.
  const [from, to] = [new Date(start.getTime() - dayMs), new Date(end.getTime() + 3 * dayMs)]
  const date = { $gte: new Date(from.getTime() - AGENDA_LIMITS.minutes * minuteMs), $lt: to }
  const spanOfItem = (item: AgendaItem): Span => {
    if (!isAllDay(item)) return spanOf(item.date, item.duration, 'buffers' in item ? item.buffers : undefined)
    const { $gte, $lt } = daysIn(zone, dayOfItem(zone, item))
    return { start: $gte, end: $lt }
  }
  return (['liveSession', 'calEventProf', 'privateEvent'] as const)
    .flatMap((kind) =>
      itemsOf(context, kind)
        .find({ team, date, removed: false, ...which })
        .filter((item) => calendarsOf(kind, item).includes(owner)),
    )
    .map(spanOfItem)
    .filter((span) => span.end > from)
    .sort((a, b) => a.start.getTime() - b.start.getTime())
}
