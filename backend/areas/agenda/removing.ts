import { mayAccessSessions, refuse } from '@/records'
import {
  agendaKinds,
  bookingOf,
  mayChangeItem,
  seriesMarkOf,
  type AgendaItem,
  type AgendaItems,
  type AgendaKind,
  type LiveSession,
} from '@/records/agenda'
import { staff, staffWho } from '@backend/access'
import { returnForBooking } from '@backend/areas/vouchers/bookings'
import { is, method, type Context } from '@backend/engine'
import { changeableItem, itemsOf } from './access'
import { logActivity } from './activity/log'
import { followSessions } from './bookings/tasks'
import { changeSession } from './news/changing'

const seriesMark = is.optional(is.text(100))

/** The item alone or, with the mark of its series, all items of the series that the caller may delete. */
function meant<Kind extends AgendaKind>(context: Context, kind: Kind, item: AgendaItem, mark?: string) {
  if (!mark) return [item as AgendaItems[Kind]]
  if (mark !== seriesMarkOf(kind, item)) refuse('invalid-argument')
  return itemsOf(context, kind)
    .find({ [agendaKinds[kind].series]: mark, removed: false })
    .filter((member) => mayChangeItem(context, kind, member))
}

/**
 * Deletes sessions, also from the clients' calendars. What they have cost is given back to all clients
 * who haven't come, and to those who had cancelled too late, since the class doesn't take place after
 * all. The session still tells who was booked.
 */
export function removeSessions(context: Context, sessions: LiveSession[]): void {
  for (const session of sessions) {
    const { _id, participants, participantsLog, date } = session
    const hadBooked = date > context.now ? participantsLog.map(({ clientId }) => clientId) : []
    changeSession(context, _id, { removed: true })
    // A client may be marked as present before the session begins, which doesn't count yet.
    const hasCome = (clientId: string) => date <= context.now && bookingOf(session, clientId)?.assistance
    for (const clientId of new Set([...participants, ...hadBooked]))
      if (!hasCome(clientId)) returnForBooking(context, clientId, _id)
  }
  followSessions(context, sessions)
}

const deletion = (kind: Exclude<AgendaKind, 'liveSession'>) =>
  method({
    who: staff,
    args: [changeableItem(kind), seriesMark],
    run(context, item, mark) {
      const items = itemsOf(context, kind)
      for (const { _id } of meant(context, kind, item, mark)) items.update(_id, { removed: true })
    },
  })

export const removing = {
  /** Deletes a session or, with the mark, its series. The other past sessions stay, with their attendance. */
  deleteMeeting: method({
    who: staffWho(mayAccessSessions),
    args: [changeableItem('liveSession'), seriesMark],
    run(context, session, mark) {
      const going = meant(context, 'liveSession', session, mark).filter(
        ({ _id, date }) => _id === session._id || date > context.now,
      )
      removeSessions(context, going)
      logActivity(context, 'delete', session, { recurrent: !!mark })
    },
  }),

  /**
   * Does nothing. Screens call it after each deletion, but the deletion itself tells the clients, so that they hear
   * of it even if this call never arrives.
   */
  deleteMeetingEmails: method({
    who: staff,
    args: [is.record('LiveSessions', (caller, session) => mayChangeItem(caller, 'liveSession', session))],
    run() {},
  }),

  deleteMeetingMasive: method({
    who: staffWho(mayAccessSessions),
    args: [is.list(changeableItem('liveSession'), 5000)],
    run(context, named) {
      const sessions = [...new Set(named)]
      removeSessions(context, sessions)
      for (const session of sessions) logActivity(context, 'delete', session)
    },
  }),

  deleteCalEventProf: deletion('calEventProf'),
  deleteReminders: deletion('reminder'),
  deletePrivateEvent: deletion('privateEvent'),
}
