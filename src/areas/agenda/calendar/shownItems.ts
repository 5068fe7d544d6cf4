/*
 * Supplies the agenda with items from the local replicas. `useShownItems` subscribes to the days
 * on show and computes the list through `itemsOn`, which searches one collection per kind;
 * `asRead` then passes each item through `itemReadIn` with the current time zone. `heldItem` and
 * `itemsOfDay` subscribe to nothing, so they find only what the replicas already hold.
 */
import { computed, type Ref } from 'vue'
import {
  agendaKindNames,
  agendaKinds,
  calendarsToShow,
  dayOfItem,
  everyKind,
  isAllDay,
  itemReadIn,
  onCalendars,
  type AgendaItem,
  type AgendaKind,
  type AgendaSelectors,
  type KindAndItem,
} from '@/records/agenda'
import { teamMembers } from '@/shell/account/team'
import { allOf } from '@/shell/kit'
import type { CalendarRange } from '@/shell/kit/calendar'
import { replicas, useSubscription } from '@/shell/live'
import { getTimeZone } from '@/shell/words/dates'
import type { AgendaView } from './agendaView'

/**
 * Each name gets a subscription of its own, with the same period and calendars.
 */
const publications = [
  'allLiveSessionsByMonth',
  'allCalEventsProfByMonth',
  'allRemindersProfByMonth',
  'allPrivateEventsProfByMonth',
] as const

/**
 * The cast claims that the item belongs to the kind, which the compiler can't check here, so
 * callers must take both from the same collection.
 */
const asRead = (kind: AgendaKind, item: AgendaItem) =>
  ({ kind, item: itemReadIn(getTimeZone(), item) }) as KindAndItem

export function heldItem(kind: AgendaKind, id: string): KindAndItem | undefined {
  const item = replicas[agendaKinds[kind].collection].get(id)
  return item && asRead(kind, item)
}

/** The loaded items of these calendars, kind after kind. */
export function itemsOn(calendars: string[], selectors: AgendaSelectors = everyKind): KindAndItem[] {
  const members = calendarsToShow(calendars, teamMembers())
  return agendaKindNames.flatMap((kind) => {
    // A kind without a selector adds no items and its replica isn't searched.
    const chosen = selectors[kind]
    const where = chosen && { removed: false, $and: [onCalendars(kind, members), chosen] }
    const items = where ? replicas[agendaKinds[kind].collection].find(where, { sort: { createdAt: -1 } }) : []
    return items.map((item) => asRead(kind, item))
  })
}

/** Whole days first, then by their hours. */
export function itemsOfDay(calendars: string[], day: string): KindAndItem[] {
  // Zero sorts whole days to the front. Equal starts keep the order of `itemsOn`, as the sort is
  // stable.
  const start = ({ item }: KindAndItem) => (isAllDay(item) ? 0 : item.date.getTime())
  return itemsOn(calendars)
    .filter(({ item }) => dayOfItem(getTimeZone(), item) === day)
    .sort((one, other) => start(one) - start(other))
}

/** Subscribes to the days on show. `items` are those that pass the filter. */
export function useShownItems({ calendars, filter }: AgendaView, range: Ref<CalendarRange>) {
  // Includes the last day: 1 to 7 March runs from 1 March 00:00:00 to 7 March 23:59:59, in UTC.
  const period = () =>
    [new Date(`${range.value.firstDay}T00:00:00Z`), new Date(`${range.value.lastDay}T23:59:59Z`)] as const
  // The filter is applied to the replicas only and is no argument of the subscriptions. While it
  // is undefined, the default `everyKind` takes its place.
  return {
    arrival: allOf(publications.map((name) => useSubscription(() => [name, ...period(), calendars.value]))),
    items: computed(() => itemsOn(calendars.value, filter.value)),
  }
}
