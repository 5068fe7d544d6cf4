/*
 * Decides whether a caller may see an agenda item, and delivers it. The validators made by
 * seenItem, the publication and the query share one test, sees, so a change there affects them
 * all.
 */
import { mayUseClient, teamOf } from '@/records'
import {
  agendaKindNames,
  agendaKinds,
  maySeeItem,
  type AgendaItem,
  type AgendaKind,
  type LiveSession,
} from '@/records/agenda'
import { staff } from '@backend/access'
import { is, publication, query, type ReadContext } from '@backend/engine'
import { meetingsFor, privateEventsFor } from './access'

/** Staff can also see a session that one of their clients has booked, because it stands on the client's calendar. */
function sees(caller: ReadContext, kind: AgendaKind, item: AgendaItem | undefined): boolean {
  const { Clients, Professionals } = caller.store
  // Must come before the rule about bookings, which looks neither at the team nor at removal.
  if (!item || item.removed || item.team !== teamOf(caller)) return false
  if (maySeeItem(caller, Professionals.get(item.team), kind, item)) return true
  // Other kinds get an empty list, so for them maySeeItem alone decides.
  const bookings = kind === 'liveSession' ? (item as LiveSession).participantsLog : []
  return bookings.some(({ clientId }) => mayUseClient(caller, Clients.get(clientId)))
}

export const seenItem = <Kind extends AgendaKind>(kind: Kind) =>
  is.record(agendaKinds[kind].collection as (typeof agendaKinds)[Kind]['collection'], (caller, item) =>
    sees(caller, kind, item as AgendaItem),
  )

export const seenSession = seenItem('liveSession')

export const viewing = {
  /** The whole item. One that is deleted while somebody looks at it is simply gone. */
  viewedAgendaItem: publication({
    who: staff,
    args: [is.oneOf(agendaKindNames), is.id],
    run(caller, kind, _id) {
      const from = agendaKinds[kind].collection
      // An unknown id and an item that the caller may not see both give an empty publication, not
      // an error.
      if (!sees(caller, kind, caller.store[from].get(_id))) return []
      // Private events and meetings are published through helpers of their own, the remaining
      // kinds straight from their collection.
      if (kind === 'privateEvent') return privateEventsFor(caller, { _id })
      return kind === 'calEventProf' ? meetingsFor(caller, { _id }) : [{ from, where: { _id } }]
    },
  }),

  getLiveSession: query({
    who: staff,
    args: [is.id],
    run(caller, id) {
      const session = caller.store.LiveSessions.get(id)
      return sees(caller, 'liveSession', session) ? session : undefined
    },
  }),
}
