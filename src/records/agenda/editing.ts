import type { Caller } from '../people/rights'
import { dayIn } from '../planning/taskDates'
import { dayMeant, readIn } from '../planning/wholeDays'
import { isAllDay, isBirthday, type AgendaItem, type KindAndItem } from './items'
import { mayChangeItem } from './rights'

/** "YYYY-MM-DD". What is marked as a whole day, such as a birthday, is the same one everywhere. */
export const dayOfItem = (zone: string, { allDay, date }: AgendaItem) =>
  allDay ? dayMeant(zone, date) : dayIn(zone, date)

/** The item with the date at which a reader in that zone sees it. Birthdays are read in UTC everywhere. */
export const itemReadIn = <Item extends AgendaItem>(zone: string, item: Item): Item =>
  isBirthday(item) ? item : readIn(zone, item)

/** What may follow when an item is dragged elsewhere, and the last when it is stretched. */
export const moveChoices = ['moveEvent', 'updateRecurrent', 'duplicateEvent', 'changeDurationSingle'] as const

export type MoveChoice = (typeof moveChoices)[number]

/**
 * The items that are deleted with a marked span, out of those that are shown. Marked hours leave whole-day items
 * alone.
 */
export function deletableIn(
  span: { start: Date; end: Date; allDay: boolean },
  shown: KindAndItem[],
  calendars: string[],
  caller: Caller,
): KindAndItem[] {
  const ownAlone = calendars.length === 1 && calendars[0] === caller.professional?._id
  const belongs = ({ kind, item }: KindAndItem) =>
    calendars.includes(item.owner) || (kind === 'calEventProf' && (ownAlone || item.visibilityPublic))
  const isMarked = ({ item }: KindAndItem) =>
    item.date >= span.start && item.date < span.end && (span.allDay || !isAllDay(item))
  return shown.filter(
    (one) =>
      isMarked(one) && belongs(one) && !isBirthday(one.item) && mayChangeItem(caller, one.kind, one.item),
  )
}
