/*
 * Answers two read-only questions of the agenda for the staff: what fills one person's day, and
 * who stands behind a list of ids. Both look into the store of the caller's context and turn
 * records into small answers, so what the caller may not see is dropped before anything is sent.
 * The day is gathered over every kind of item, while people are looked up among clients and
 * professionals alike.
 */
import { isInTeam, mayUseClient } from '@/records'
import {
  agendaKindNames,
  agendaKinds,
  calendarsOf,
  dayOfItem,
  endOf,
  isAllDay,
  isBirthday,
  showsAsBusy,
  type AgendaItem,
} from '@/records/agenda'
import { daysIn } from '@/records/planning'
import { staff } from '@backend/access'
import { zoneOnScreen } from '@backend/areas/accounts/whereabouts'
import { dayMs, is, query } from '@backend/engine'
import { calendarsFor } from '../access'
import { field } from './shapes'

export const questions = {
  /** What stands on somebody's calendar on a day of the caller's clock, all-day items first. */
  getEventsConcreteDay: query({
    who: staff,
    args: [is.object({ date: is.day, ownerEvents: is.id })],
    // An empty list from `calendarsFor` ends the question early; an undefined one does not. The
    // search takes a day more on either side, because `dayOfItem` and not this range decides on
    // which day an item stands.
    run(context, { date: day, ownerEvents: owner }) {
      const { store, team } = context
      if (calendarsFor(context, [owner])?.length === 0) return []
      const zone = zoneOnScreen(context)
      const { $gte, $lt } = daysIn(zone, day)
      const around = { $gte: new Date($gte.getTime() - dayMs), $lt: new Date($lt.getTime() + dayMs) }
      const items = agendaKindNames.flatMap((type) =>
        (store[agendaKinds[type].collection].find({ team, date: around, removed: false }) as AgendaItem[])
          .filter((item) => dayOfItem(zone, item) === day && calendarsOf(type, item).includes(owner))
          .map((item) => ({
            _id: item._id,
            type,
            title: showsAsBusy(context, item) ? undefined : item.title,
            startDate: item.date,
            endDate: endOf(item),
            allDay: isAllDay(item),
            birthday: isBirthday(item),
            categorySession: 'categorySession' in item ? item.categorySession : undefined,
          })),
      )
      // The items arrive grouped by kind, so they need one order: an all-day `b` against a timed
      // `a` gives 1 - 0, which puts `b` first, and equal flags fall through to the start.
      return items.sort(
        (a, b) => Number(b.allDay) - Number(a.allDay) || a.startDate.getTime() - b.startDate.getTime(),
      )
    },
  }),

  /**
   * Names and faces of clients or members of the team, in the order of the ids, and which clients haven't opened the
   * application yet. People whom the caller may not know are left out.
   */
  getParticipantsSession: query({
    who: staff,
    args: [field.people],
    // Whoever is unknown or not allowed yields an empty list, which `flatMap` swallows. The answer
    // can therefore be shorter than `ids` and has to be matched by `_id`, not by position.
    run(context, ids = []) {
      const { store, team } = context
      return ids.flatMap((_id) => {
        const [client, member] = [store.Clients.get(_id), store.Professionals.get(_id)]
        const colleague = isInTeam(store.Professionals, team, _id) ? member : undefined
        const person = mayUseClient(context, client) ? client : colleague
        if (!person) return []
        const { name, surname } = person.personalData
        const imgId = client ? client.imgId : member?.personalData.images?.profileId
        const { pendingInvitation, archived } = client?.subscriptionData ?? {}
        return { _id, personalData: { name, surname }, ...(imgId && { imgId }), pendingInvitation, archived }
      })
    },
  }),
}
