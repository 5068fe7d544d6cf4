import { bookingPreferencesOf } from '@/records'
import { losesVoucherSession, passedDeadline, type Booking, type LiveSession } from '@/records/agenda'
import { redeemForBooking, returnForBooking } from '@backend/areas/vouchers/bookings'
import type { Context } from '@backend/engine'
import { logActivity } from '../activity/log'
import { changeSession, tellAtOnce } from '../news/changing'
import { followSessions, tasksOfSession } from './tasks'

/**
 * Clients are booked and bookings cancelled only here. Participants, log, waiting list, the client's task, his
 * voucher and the activity history change together, starting from the session as it is stored, so doing a thing twice
 * changes nothing. The methods have to check whether somebody may book, and whether there is room.
 */

interface Manner {
  /** No entry in the history: it is part of creating or editing the session, which has its own. */
  quiet?: boolean
  /** The booking is cancelled on the client's calendar, not in the session's list of participants. */
  onClientCalendar?: boolean
}

const actingIn = ({ client }: Context): Booking['bookedBy'] => (client ? 'client' : 'professional')

const without = (ids: string[], gone: string[]) => ids.filter((id) => !gone.includes(id))

/**
 * An appointment is deleted when its only client leaves, as is a session that a program holds
 * for him, and its time is free again. So is a coming session that clients can't book, if it is cancelled on the
 * client's calendar: in its list of participants, the team may still replace the client.
 */
function staying(
  context: Context,
  session: LiveSession,
  participants: string[],
  { onClientCalendar }: Manner = {},
): Partial<LiveSession> {
  const isForHim = () =>
    session.fromAppointment ||
    (onClientCalendar && !session.public && session.date > context.now) ||
    tasksOfSession(context, session._id).some((task) => task.programOrigin)
  const hasLeft = session.participants.length > 0 && participants.length === 0
  return { participants, ...(hasLeft && isForHim() && { removed: true }) }
}

const stored = ({ store }: Context, { _id }: Pick<LiveSession, '_id'>) => store.LiveSessions.get(_id)!

/**
 * New bookings of these clients, each once. Those who were archived since the form was opened, or since the session that
 * is copied took place, get none.
 */
export function bookingsOf(context: Context, clientIds: string[]): Booking[] {
  const entry = { canceled: false, bookedBy: actingIn(context), bookedDate: context.now }
  return [...new Set(clientIds)].flatMap((clientId) => {
    const client = context.store.Clients.get(clientId)
    return client && !client.subscriptionData.archived ? { clientId, ...entry } : []
  })
}

/** Without a `voucherId` the voucher that ends first pays, if the client has one, unless a renewal will. */
export function book(
  context: Context,
  sessions: Pick<LiveSession, '_id'>[],
  clientIds: string[],
  { quiet, voucherId }: Manner & { voucherId?: string } = {},
): void {
  const made = bookingsOf(context, clientIds)
  const bookings = sessions.map((given) => {
    const { _id, participants, participantsLog, clientsQueue } = stored(context, given)
    const added = made.filter(({ clientId }) => !participants.includes(clientId))
    const joining = added.map(({ clientId }) => clientId)
    changeSession(context, _id, {
      participants: [...participants, ...joining],
      participantsLog: [...participantsLog.filter(({ clientId }) => !joining.includes(clientId)), ...added],
      clientsQueue: without(clientsQueue, joining),
    })
    return { session: stored(context, given), joining }
  })
  followSessions(context, sessions)

  for (const { session, joining } of bookings) {
    pay(context, session, joining, voucherId)
    if (!quiet) log(context, 'book', session, joining)
  }
}

/** To be called when the clients have their tasks, which the payments name. */
export function pay(context: Context, session: LiveSession, clientIds: string[], voucherId?: string): void {
  if (!session.useVoucher) return
  const tasks = tasksOfSession(context, session._id)
  for (const clientId of clientIds) {
    // If very many clients are booked, their tasks are made later.
    const calEventId = tasks.find((task) => task.clientId === clientId)?._id
    redeemForBooking(context, clientId, session, { calEventId, voucherId })
  }
}

export function cancelBookings(
  context: Context,
  sessions: Pick<LiveSession, '_id'>[],
  clientIds: string[],
  manner: Manner = {},
): void {
  for (const given of sessions) {
    const before = stored(context, given)
    const leaving = before.participants.filter((id) => clientIds.includes(id))
    if (leaving.length === 0) continue
    changeSession(context, before._id, {
      ...staying(context, before, without(before.participants, leaving), manner),
      participantsLog: before.participantsLog.map((booking) =>
        leaving.includes(booking.clientId) ? { ...booking, canceled: true } : booking,
      ),
    })
    const session = stored(context, given)
    refund(context, session, leaving)
    if (!manner.quiet) log(context, 'cancel', session, leaving)
  }
  followSessions(context, sessions)
}

function refund(context: Context, session: LiveSession, clientIds: string[]): void {
  const preferences = bookingPreferencesOf(context.store.Professionals.get(session.team))
  const passed = passedDeadline(preferences, session, context.now, actingIn(context))
  for (const clientId of clientIds) {
    if (!losesVoucherSession(session, clientId, passed, actingIn(context)))
      returnForBooking(context, clientId, session._id)
  }
}

/**
 * Removes a client who is being deleted from all sessions. In past ones a nameless id takes his place, so that he is
 * still counted. He is told at once what he has lost, as long as he can be written to.
 */
export function leaveSessions(context: Context, clientId: string): void {
  const { Clients, LiveSessions } = context.store
  const team = Clients.get(clientId)!.subscriptionData.professionalId
  const sessions = LiveSessions.find({
    team,
    $or: [{ 'participantsLog.clientId': clientId }, { clientsQueue: clientId }],
  })
  const somebody = context.newId()
  const unnamed = (id: string) => (id === clientId ? somebody : id)
  for (const session of sessions) {
    const { _id, date, participants, participantsLog, clientsQueue } = session
    if (date > context.now)
      changeSession(context, _id, {
        ...staying(context, session, without(participants, [clientId])),
        participantsLog: participantsLog.filter((booking) => booking.clientId !== clientId),
        clientsQueue: without(clientsQueue, [clientId]),
      })
    else
      changeSession(context, _id, {
        participants: participants.map(unnamed),
        participantsLog: participantsLog.map((booking) => ({
          ...booking,
          clientId: unnamed(booking.clientId),
        })),
        clientsQueue: clientsQueue.map(unnamed),
      })
  }
  tellAtOnce(context, team, clientId)
  followSessions(context, sessions)
}

function log(context: Context, type: 'book' | 'cancel', session: LiveSession, clientIds: string[]): void {
  for (const id of clientIds) logActivity(context, type, session, { client: context.store.Clients.get(id) })
}
