import { meetsOthers } from '@/records'
import { AGENDA_LIMITS, endOf, isInHisHands, wasMovedTooLate, type LiveSession } from '@/records/agenda'
import {
  attendeeName,
  cancellingDeadline,
  clientSeesSession,
  seesAsAttendee,
  whyHidden,
  type SessionForClient,
} from '@/records/booking'
import { theClient } from '@backend/access'
import { tasksOfSession } from '@backend/areas/agenda/bookings/tasks'
import { hasRunOutSinceBooked } from '@backend/areas/vouchers/bookings'
import { is, minuteMs, query } from '@backend/engine'
import { preferencesAround, type Asking } from './access'

function forClient(context: Asking, session: LiveSession): SessionForClient {
  const { client } = context
  const deadline = cancellingDeadline(preferencesAround(context), session)
  const { _id, title, owner, date, duration, sessionType, source, location, image, limit } = session
  const { categorySession, useVoucher, fromAppointment, participants, clientsQueue } = session
  return {
    ...{ _id, title, owner, date, duration, sessionType, source, location, image, limit },
    ...{ categorySession, useVoucher, fromAppointment, public: isInHisHands(session, client._id) },
    attending: participants.length,
    isBooked: participants.includes(client._id),
    isWaiting: clientsQueue.includes(client._id),
    wasMovedLate: !!deadline && wasMovedTooLate(session, client._id, deadline),
    voucherRanOut: hasRunOutSinceBooked(context, client._id, _id),
  }
}

/**
 * Clients get sessions by queries, never as records: the records tell who else is waiting, has cancelled or did not
 * come.
 */
export const shownSessions = {
  /**
   * The first sessions that are not over: those that clients can book, or those in which the client has a place or is
   * waiting for one, also if the coach has chosen who comes.
   */
  sessionsToBook: query({
    who: theClient,
    args: [is.oneOf(['offered', 'mine']), is.whole(1, 1000)],
    run(context, list, limit) {
      const { store, client, team, now } = context
      const earliest = new Date(now.getTime() - AGENDA_LIMITS.minutes * minuteMs)
      const isListed = (session: LiveSession) =>
        list === 'mine'
          ? session.participants.includes(client._id) || session.clientsQueue.includes(client._id)
          : isInHisHands(session, client._id) && !session.fromAppointment && session.date > now
      const sessions = store.LiveSessions.find(
        { team, date: { $gte: earliest }, removed: false },
        { sort: { date: 1 } },
      ).filter((one) => endOf(one) > now && isListed(one) && clientSeesSession(store, client, one))
      return {
        sessions: sessions.slice(0, limit).map((session) => forClient(context, session)),
        total: sessions.length,
      }
    },
  }),

  /** One session, or the reason why the client can't see it. */
  sessionOfClient: query({
    who: theClient,
    args: [is.id],
    run(context, id): { session?: SessionForClient & { taskId?: string }; why?: string } {
      const { store, client } = context
      const session = store.LiveSessions.get(id)
      const why = session ? whyHidden(store, client, session) : 'session-gone'
      if (!session || why) return { why }
      const shown = forClient(context, session)
      const seesAttendees = meetsOthers(context) && preferencesAround(context).seeSessionAttendees
      return {
        session: {
          ...shown,
          details: session.details,
          joinURL: shown.isBooked ? session.joinURL : undefined,
          participants: seesAttendees ? session.participants : undefined,
          taskId: tasksOfSession(context, id).find(({ clientId }) => clientId === client._id)?._id,
        },
      }
    },
  }),

  /** The photos and names of other clients, as far as the caller may see them. */
  allClientsInList: query({
    who: theClient,
    args: [is.list(is.id, 10_000)],
    run: (context, ids) =>
      context.store.Clients.find(
        { _id: { $in: ids }, 'subscriptionData.professionalId': context.team },
        { sort: { 'personalData.name': 1 } },
      )
        .filter(({ _id }) => seesAsAttendee(context.store, context, _id))
        .map((other) => ({ _id: other._id, imgId: other.imgId, name: attendeeName(other) })),
  }),
}
