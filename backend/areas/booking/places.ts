/*
 * Lets a client take or give up a place in a session, and join or leave its waiting list. The
 * arguments turn the id that was sent into a session in the client's sight and require that the
 * client acts for himself. The methods then decide on a place by `whyNoPlaceIn`, so booking and
 * waiting judge a session alike, and leave the changes to the agenda's own functions.
 */
import { refuse } from '@/records'
import { isInHisHands, type LiveSession } from '@/records/agenda'
import { whyNotBookable } from '@/records/booking'
import { theClient } from '@backend/access'
import { logActivity } from '@backend/areas/agenda/activity/log'
import { book, cancelBookings } from '@backend/areas/agenda/bookings/booking'
import { changeSession } from '@backend/areas/agenda/news/changing'
import { paymentFor } from '@backend/areas/vouchers/bookings'
import { is, method } from '@backend/engine'
import { himself, sessionInSight, type Booking } from './access'

/**
 * Books a session for the calling client and returns the voucher that has paid for it. If it refuses, the booking is
 * undone with the rest of the call.
 */
export function takePlace(context: Booking, session: LiveSession, voucherId: string | undefined) {
  const { _id } = context.client
  // The booking has to come first, because `paymentFor` looks up what has paid for this very
  // session.
  book(context, [session], [_id], { voucherId })
  const voucher = paymentFor(context, _id, session._id)?.voucher
  if (session.useVoucher && !voucher) refuse('voucher-needed')
  return voucher
}

/**
 * Returns nothing if the client can book now.
 */
const whyNoPlaceIn = (context: Booking, session: LiveSession) =>
  whyNotBookable(context.store, context.client, session, context.now)

/**
 * Does nothing for a client without a place, so cancelling twice does no harm. Places that aren't
 * in the client's hands, or in a session that has begun, can't be given up; the exact start counts
 * as begun.
 */
function giveUpPlace(context: Booking, session: LiveSession): void {
  const { client, now } = context
  if (!session.participants.includes(client._id)) return
  if (!isInHisHands(session, client._id)) refuse('session-by-invitation')
  if (session.date <= now) refuse('session-begun')
  cancelBookings(context, [session], [client._id])
}

/**
 * Does nothing, and logs nothing, if the client already stands as wished. Who joins goes to the
 * end, so leaving and joining again costs him his position.
 */
function setWaiting(context: Booking, session: LiveSession, waits: boolean): void {
  const { client } = context
  if (session.clientsQueue.includes(client._id) === waits) return
  const others = session.clientsQueue.filter((id) => id !== client._id)
  changeSession(context, session._id, { clientsQueue: waits ? [...others, client._id] : others })
  logActivity(context, waits ? 'queue_up' : 'queue_down', session, { client })
}

/**
 * The backend itself works out whether a session is full and whether a cancellation is in time, whatever the browser
 * says.
 */
export const places = {
  addNewParticipantLiveSession: method({
    who: theClient,
    args: [
      is.object({
        liveSessionId: sessionInSight,
        clientId: himself,
        /** The start that the client has seen. If the session was moved meanwhile, the booking is refused. */
        dateForCalEvent: is.optional(is.date),
        selectedVoucher: is.optional(is.id),
      }),
    ],
    run(context, { liveSessionId: session, clientId, dateForCalEvent: seen, selectedVoucher }) {
      // Pressing again returns the voucher that paid the first time, instead of booking and
      // charging twice.
      if (session.participants.includes(clientId)) return paymentFor(context, clientId, session._id)?.voucher
      // Compares the times as numbers, since two `Date` objects are never equal by identity.
      if (seen && seen.getTime() !== session.date.getTime()) refuse('session-moved')
      const why = whyNoPlaceIn(context, session)
      const waits = session.clientsQueue.includes(clientId)
      if (why) refuse(why === 'session-full' && waits ? 'session-full-again' : why)
      return takePlace(context, session, selectedVoucher)
    },
  }),

  removeParticipantLiveSession: method({
    who: theClient,
    args: [sessionInSight, himself, is.ignored<boolean>(), is.ignored<boolean>()],
    run: (context, session) => giveUpPlace(context, session),
  }),

  removeLiveSession: method({
    who: theClient,
    args: [sessionInSight, himself, is.ignored<boolean>()],
    // Only for appointments; places in other sessions are given up by
    // `removeParticipantLiveSession`.
    run: (context, session) =>
      session.fromAppointment ? giveUpPlace(context, session) : refuse('not-allowed'),
  }),

  joinWaitingList: method({
    who: theClient,
    args: [sessionInSight],
    run(context, session) {
      if (session.participants.includes(context.client._id)) return
      // A full session is the one reason that lets a client wait. A free place is refused too,
      // since he can book it, and so is any other obstacle, which waiting wouldn't remove.
      const why = whyNoPlaceIn(context, session) ?? 'place-is-free'
      if (why !== 'session-full') refuse(why)
      setWaiting(context, session, true)
    },
  }),

  leaveWaitingList: method({
    who: theClient,
    args: [sessionInSight],
    run: (context, session) => setWaiting(context, session, false),
  }),
}
