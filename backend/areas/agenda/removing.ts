import { fullName, mayAccessSessions, refuse } from '@/records'
import {
  bookingOf,
  mayChangeItem,
  seriesMarkOf,
  type AgendaItems,
  type AgendaKind,
  type LiveSession,
} from '@/records/agenda'
import { staff, staffWho } from '@backend/access'
import { hasRunOutSinceBooked, paymentFor, returnForBooking } from '@backend/areas/vouchers/bookings'
import { is, method, query, type Context, type ReadContext } from '@backend/engine'
import { changeableItem, itemsOf, laterInSeries } from './access'
import { logActivity } from './activity/log'
import { followSessions } from './bookings/tasks'
import { changeSession } from './news/changing'

const seriesMark = is.optional(is.text(100))

/** The item alone or, with the mark of its series, also the later ones that are still to come. */
function meant<Kind extends AgendaKind>(
  context: Context,
  kind: Kind,
  item: AgendaItems[Kind],
  mark?: string,
) {
  if (!mark) return [item]
  if (mark !== seriesMarkOf(kind, item)) refuse('invalid-argument')
  return [item, ...laterInSeries(context, kind, item)]
}

/** A client may be marked as present before the session begins, which doesn't count yet. */
const hasCome = ({ now }: ReadContext, session: LiveSession, clientId: string) =>
  session.date <= now && bookingOf(session, clientId)?.assistance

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
    for (const clientId of new Set([...participants, ...hadBooked]))
      if (!hasCome(context, session, clientId)) returnForBooking(context, clientId, _id)
  }
  followSessions(context, sessions)
}

const deletion = (kind: Exclude<AgendaKind, 'liveSession'>) =>
  method({
    who: staff,
    args: [changeableItem(kind), seriesMark],
    run(context, item, mark) {
      const items = itemsOf(context, kind)
      for (const { _id } of meant(context, kind, item as AgendaItems[typeof kind], mark))
        items.update(_id, { removed: true })
    },
  })

export const removing = {
  /** Deletes a session or, with the mark of its series, also the later ones that are still to come. */
  deleteMeeting: method({
    who: staffWho(mayAccessSessions),
    args: [changeableItem('liveSession'), seriesMark],
    run(context, session, mark) {
      const sessions = meant(context, 'liveSession', session, mark)
      removeSessions(context, sessions)
      logActivity(context, 'delete', session, { recurrent: sessions.length > 1 })
    },
  }),

  /**
   * For the question before sessions are deleted: how many bookings of how many clients that cancels, and the names of
   * the clients who can't be told, since they haven't opened the application yet. The review of moved sessions shows these
   * names, too. With `later`, the sessions that follow the first in its series count too. `returned` is how many
   * sessions of vouchers are given back for classes that are over.
   */
  bookingsLost: query({
    who: staff,
    args: [is.list(changeableItem('liveSession'), 5000), is.optional(is.boolean)],
    run(context, sessions, later) {
      const [first] = sessions
      const following = later && first ? laterInSeries(context, 'liveSession', first) : []
      const coming = [...new Set([...sessions, ...following])].filter(({ date }) => date > context.now)
      const booked = coming.flatMap(({ participants }) => participants)
      const past = sessions.filter(({ date }) => date <= context.now)
      const getsBack = (session: LiveSession, clientId: string) =>
        !hasCome(context, session, clientId) &&
        paymentFor(context, clientId, session._id) &&
        !hasRunOutSinceBooked(context, clientId, session._id)
      const clients = context.store.Clients.find({ _id: { $in: [...new Set(booked)] } })
      return {
        count: booked.length,
        clients: clients.length,
        untold: clients.filter(({ subscriptionData }) => subscriptionData.pendingInvitation).map(fullName),
        returned: past.flatMap((session) => session.participants.filter((id) => getsBack(session, id)))
          .length,
      }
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
