import { isActiveClient, mayUseClient, refuse } from '@/records'
import { bookingOf, logWith, mayChangeItem, type LiveSession } from '@/records/agenda'
import { ownClient, staff, teamMember, type StaffContext } from '@backend/access'
import { ownTask } from '@backend/areas/planning/access'
import { recalculateCompliance } from '@backend/areas/planning/compliance'
import { is, method } from '@backend/engine'
import { changeableItem } from '../access'
import { changeSession } from '../news/changing'
import { seenSession } from '../viewing'
import { book, cancelBookings } from './booking'
import { followSessions } from './tasks'

/** A booking can be changed by those who may change the session, and by those who look after the client. */
function guardBooking(context: StaffContext, session: LiveSession, clientId: string): void {
  const looksAfterHim = mayUseClient(context, context.store.Clients.get(clientId))
  if (!looksAfterHim && !mayChangeItem(context, 'liveSession', session)) refuse('booking-of-colleague')
}

const joined = (ids: string[], id: string) => [...new Set([...ids, id])]

/** Who takes part in an item, and who has come. */
export const attending = {
  /** The team may book beyond the places, and after the deadline. */
  addLiveSessionClient: method({
    who: staff,
    args: [changeableItem('liveSession'), is.id, is.optional(is.date)],
    run(context, session, clientId, seen) {
      // The session was moved since the caller has `seen` it: the client would be booked at an hour
      // that nobody has agreed with him.
      if (seen && seen.getTime() !== session.date.getTime()) refuse('changed-meanwhile')
      const client = context.store.Clients.get(clientId)
      // A caller who can cancel a booking can also restore it, even for a colleague's client.
      const isKnown = bookingOf(session, clientId) || session.clientsQueue.includes(clientId)
      if (!client || !(isKnown || mayUseClient(context, client))) return refuse('not-allowed')
      if (!isActiveClient(client)) refuse('client-not-active')
      book(context, [session], [clientId])
    },
  }),

  cancelLiveSessionClientVoucher: method({
    who: staff,
    args: [seenSession, is.id],
    run(context, session, clientId) {
      guardBooking(context, session, clientId)
      cancelBookings(context, [session], [clientId])
    },
  }),

  /** The log that is sent may be out of date, so only this client's mark is taken from it. */
  assistanceSessionBooked: method({
    who: staff,
    args: [
      is.object({
        _sessionId: seenSession,
        participants: is.list(is.object({ clientId: is.id, assistance: is.optional(is.boolean) }), 10_000),
        dateSession: is.ignored<Date>(),
        clientId: is.optional(is.id),
        calEventId: is.optional(ownTask),
      }),
    ],
    run(context, { _sessionId: session, participants, calEventId: task, ...sent }) {
      const clientId = sent.clientId ?? task?.clientId ?? refuse('invalid-argument')
      guardBooking(context, session, clientId)
      if (!session.participants.includes(clientId)) refuse('not-booked')
      const assistance = participants.find((entry) => entry.clientId === clientId)?.assistance
      if (assistance === undefined) refuse('invalid-argument')
      const participantsLog = logWith(session, clientId, { assistance })
      changeSession(context, session._id, { participantsLog })
      followSessions(context, [session])
      recalculateCompliance(context, clientId)
    },
  }),

  addMeetingToCol: method({
    who: staff,
    args: [changeableItem('calEventProf'), is.idOf(teamMember)],
    run({ store }, { _id, participants }, memberId) {
      store.CalEventsProf.update(_id, { participants: joined(participants, memberId) })
    },
  }),

  addReminder: method({
    who: staff,
    args: [
      changeableItem('reminder'),
      is.either([ownClient, teamMember]),
      is.oneOf(['client', 'professional']),
    ],
    run({ store }, reminder, { _id }, type) {
      if (!store[type === 'client' ? 'Clients' : 'Professionals'].get(_id)) refuse('invalid-argument')
      const field = type === 'client' ? 'participants' : 'professionals'
      store.Reminders.update(reminder._id, { [field]: joined(reminder[field], _id) })
    },
  }),
}
