import { refuse } from '@/records'
import {
  agendaKinds,
  mayChangeItem,
  seriesMarkOf,
  type AgendaItem,
  type AgendaItems,
  type AgendaKind,
  type LiveSession,
} from '@/records/agenda'
import { staff } from '@backend/access'
import { returnForBooking } from '@backend/areas/vouchers/bookings'
import { is, method, type Context } from '@backend/engine'
import { changeableItem, itemsOf } from './access'
import { logActivity } from './activity/log'
import { mailCalledOff } from './bookings/mails'
import { followSessions } from './bookings/tasks'

const seriesMark = is.optional(is.text(100))

/** The item alone or, with its mark, as much of its series as is the caller's to delete. */
function meant<Kind extends AgendaKind>(context: Context, kind: Kind, item: AgendaItem, mark?: string) {
  if (!mark) return [item as AgendaItems[Kind]]
  if (mark !== seriesMarkOf(kind, item)) refuse('invalid-argument')
  return itemsOf(context, kind)
    .find({ [agendaKinds[kind].series]: mark, removed: false })
    .filter((member) => mayChangeItem(context, kind, member))
}

/** They leave their clients' calendars, and what they have cost is given back. Who was booked stays on record. */
export function removeSessions(context: Context, sessions: LiveSession[], announceWith?: string): void {
  for (const { _id, participants } of sessions) {
    context.store.LiveSessions.update(_id, { removed: true, announceWith })
    for (const clientId of participants) returnForBooking(context, clientId, _id)
  }
  followSessions(
    context,
    sessions.map(({ _id }) => _id),
  )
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
  /** Of a series the past sessions stay, with their attendance. */
  deleteMeeting: method({
    who: staff,
    args: [changeableItem('liveSession'), seriesMark],
    run(context, session, mark) {
      const going = meant(context, 'liveSession', session, mark).filter(
        ({ _id, date }) => _id === session._id || date > context.now,
      )
      removeSessions(context, going, session._id)
      logActivity(context, 'delete', session, { recurrent: !!mark })
    },
  }),

  /** Tells the clients of what `deleteMeeting` has deleted, once. */
  deleteMeetingEmails: method({
    who: staff,
    args: [is.record('LiveSessions', (caller, session) => mayChangeItem(caller, 'liveSession', session))],
    run(context, { _id, repeatSession }) {
      const { LiveSessions } = context.store
      const among = repeatSession ? { repeatSession } : { _id }
      const untold = LiveSessions.find({ ...among, announceWith: _id }, { sort: { date: 1 } })
      mailCalledOff(context, untold)
      for (const session of untold) LiveSessions.update(session._id, { announceWith: undefined })
    },
  }),

  /** Their clients are told at once: no second call follows. */
  deleteMeetingMasive: method({
    who: staff,
    args: [is.list(changeableItem('liveSession'), 5000)],
    run(context, sessions) {
      removeSessions(context, sessions)
      mailCalledOff(context, sessions)
      for (const session of sessions) logActivity(context, 'delete', session)
    },
  }),

  deleteCalEventProf: deletion('calEventProf'),
  deleteReminders: deletion('reminder'),
  deletePrivateEvent: deletion('privateEvent'),
}
