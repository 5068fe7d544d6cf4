import { dayOfItem, endOf, isAllDay, placesOf, type AgendaItem, type KindAndItem } from '@/records/agenda'
import { colabAccessSessions } from '@/shell/account/roles'
import type { IconName } from '@/shell/kit'
import type { CalendarItem } from '@/shell/kit/calendar'
import { getTimeZone } from '@/shell/words/dates'
import { iconOfItem, kindColours, titleOfItem } from '../looks'
import { sessionTypeColor } from '../types/look'

export interface AgendaElement extends CalendarItem {
  of: KindAndItem
  icon: IconName
  colour: string
  /** Of a session: how many are booked, and how many may be (0 for any number). */
  participants?: number
  limit?: number
}

function colourOf({ kind, item }: KindAndItem): string {
  if (kind === 'liveSession') return sessionTypeColor(item.categorySession)
  return kindColours[kind === 'calEventProf' && isAllDay(item) ? 'allDayMeeting' : kind]
}

/**
 * An item without a duration gets one second. Without an end the grid would draw an hour, which late in the evening
 * reaches into the next day.
 */
const drawnEnd = (item: AgendaItem) =>
  item.duration > 0 ? endOf(item) : new Date(item.date.getTime() + 1000)

export function generateEventElementBySession(of: KindAndItem): AgendaElement {
  const { kind, item } = of
  return {
    of,
    id: item._id,
    title: titleOfItem(item),
    icon: iconOfItem(kind, item),
    colour: colourOf(of),
    ...(isAllDay(item)
      ? { allDay: true, start: dayOfItem(getTimeZone(), item) }
      : { allDay: false, start: item.date, end: drawnEnd(item) }),
    ...(kind === 'liveSession' && {
      participants: item.participants?.length ?? 0,
      limit: placesOf(item),
      fixed: !colabAccessSessions(),
    }),
  }
}
