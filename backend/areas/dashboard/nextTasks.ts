/*
 * Gathers coming items of the caller's own calendar kind by kind, sorts them together by their
 * start and returns the first rows with the total. Each item travels with its kind from the store
 * until it becomes a row, because the kind gives the row its type and helps to choose its icon.
 * Today is taken from the zone on the caller's screen, whereas birthdays are searched by UTC days.
 */
import {
  agendaKinds,
  dayOfItem,
  endOf,
  eventIcon,
  isAllDay,
  isBirthday,
  onCalendars,
  placesOf,
  type AgendaItem,
  type AgendaItems,
  type AgendaKind,
  type EventIcon,
} from '@/records/agenda'
import { dayIn, daysIn } from '@/records/planning'
import type { Reader, Selector } from '@/store'
import { staff, type Staff } from '@backend/access'
import { zoneOnScreen } from '@backend/areas/accounts/whereabouts'
import { dayMs, is, query, type ReadContext } from '@backend/engine'
import { cut, limit } from './paging'

type NextTask = {
  [Kind in AgendaKind]: Omit<AgendaItems[Kind], 'type'> & {
    type: Kind
    id: string
    icon: EventIcon
    complete: boolean
  }
}[AgendaKind]

const kindsWanted = is.partial({
  calEventProf: is.boolean,
  liveSessions: is.boolean,
  reminders: is.boolean,
  privateEvents: is.boolean,
  birthdateEvents: is.boolean,
})

function ownItems({ store, team, professional }: ReadContext & Staff, kind: AgendaKind, where: Selector) {
  const items = store[agendaKinds[kind].collection] as Reader<AgendaItem>
  return items
    .find({ team, removed: false, ...onCalendars(kind, [professional._id]), ...where })
    .map((item) => ({ kind, item }))
}

function rowOf({ kind, item }: { kind: AgendaKind; item: AgendaItem }): NextTask {
  // Without places an item isn't complete: 0 participants would reach 0 places, so the places are
  // tested first.
  const complete = 'limit' in item && placesOf(item) > 0 && item.participants.length >= placesOf(item)
  return { ...item, type: kind, id: item._id, icon: eventIcon(kind, item), complete } as NextTask
}

export const nextTasks = {
  /**
   * Running and coming items of the caller's own calendar, and the next birthday of each client, the earliest first.
   */
  professionalTasks: query({
    who: staff,
    args: [kindsWanted, limit],
    run(context, wanted, limit) {
      const { now } = context
      const zone = zoneOnScreen(context)
      const today = daysIn(zone, now).$gte
      // The search begins a day before today, so an item from 23:30 yesterday to 00:30 is found
      // and stays until its end has passed. Items for whole days are compared by day instead.
      const coming = (kind: AgendaKind, where = {}) =>
        ownItems(context, kind, { date: { $gte: new Date(today.getTime() - dayMs) }, ...where }).filter(
          ({ item }) => (isAllDay(item) ? dayOfItem(zone, item) >= dayIn(zone, now) : endOf(item) >= now),
        )

      // Birthdays are stored as midnight UTC.
      const day = new Date(dayIn(zone, now))
      const birthdays = { type: 'birthday', date: { $gte: day, $lt: new Date(day.getTime() + 365 * dayMs) } }
      // Moves a birthday from UTC midnight to the zone's own. Two hours east of UTC that is two
      // hours earlier, so it sorts at the start of the local day.
      const startOf = (item: AgendaItem) =>
        item.date.getTime() + (isBirthday(item) ? today.getTime() - day.getTime() : 0)

      const found = [
        ...(wanted.calEventProf ? coming('calEventProf') : []),
        ...(wanted.liveSessions ? coming('liveSession') : []),
        ...(wanted.reminders ? coming('reminder', { type: { $ne: 'birthday' } }) : []),
        ...(wanted.privateEvents ? coming('privateEvent') : []),
        ...(wanted.birthdateEvents ? ownItems(context, 'reminder', birthdays) : []),
      ].sort((one, other) => startOf(one.item) - startOf(other.item))
      // The total is counted before the cut.
      return { events: cut(found, { limit }).map(rowOf), total: found.length }
    },
  }),
}
