import type { Client } from '../people'
import type { BookingPreferences } from '../settings/preferences'
import { placesOf, type Booking, type LiveSession } from './items'

/** The lists in which a session shows clients; "all" are those who may book it. */
export const clientLists = ['booked', 'queue', 'canceled', 'all'] as const

export type ClientList = (typeof clientLists)[number]

/** The part of a client's record that the agenda shows and searches. */
export interface ListedClient extends Pick<Client, '_id' | 'imgId' | 'tags'> {
  personalData: Pick<Client['personalData'], 'name' | 'surname'>
  subscriptionData: Pick<
    Client['subscriptionData'],
    'professionalId' | 'collaboratorId' | 'pendingInvitation'
  >
}

type Booked = Pick<LiveSession, 'participants' | 'participantsLog'>

export const bookingOf = ({ participantsLog }: Pick<Booked, 'participantsLog'>, clientId: string) =>
  participantsLog.find((booking) => booking.clientId === clientId)

/**
 * Whether the client may book and cancel without the coach. A client's own booking stays the client's to cancel, even
 * after the coach has reserved the choice of participants.
 */
export const isInHisHands = (
  session: Pick<LiveSession, 'public' | 'participants' | 'participantsLog'>,
  clientId: string,
) =>
  session.public ||
  (session.participants.includes(clientId) && bookingOf(session, clientId)?.bookedBy === 'client')

/** The whole log, with one client's entry changed. */
export const logWith = ({ participantsLog }: Booked, clientId: string, changes: Partial<Booking>) =>
  participantsLog.map((booking) => (booking.clientId === clientId ? { ...booking, ...changes } : booking))

/** Negative if the team has booked more clients than there are places. */
export const freePlaces = (session: Pick<LiveSession, 'limit' | 'participants'>) =>
  (placesOf(session) || Infinity) - session.participants.length

/** Counts only sessions that have begun: nobody can have attended the others. */
export const attendanceUntil = (now: Date, sessions: LiveSession[]) =>
  attendanceOf(sessions.filter(({ date }) => date <= now))

export function attendanceOf(sessions: Booked[]) {
  const log = sessions.flatMap(({ participantsLog }) => participantsLog)
  const attended = log.filter(({ canceled, assistance }) => assistance && !canceled).length
  const booked = sessions.flatMap(({ participants }) => participants).length
  return { attended, booked, percent: booked && Math.round((attended / booked) * 100) }
}

/**
 * The deadline for cancelling, once it has passed. Its minutes are the same for all, but it can be switched on for
 * clients and for the team separately.
 */
export function passedDeadline(
  preferences: BookingPreferences,
  { date }: Pick<LiveSession, 'date'>,
  now: Date,
  acting: Booking['bookedBy'] = 'professional',
): Date | undefined {
  const applies = acting === 'client' ? preferences.limitTimeToCancel : preferences.limitTimeToSchedule
  const deadline = new Date(date.getTime() - (preferences.minutesLimitCancel ?? 0) * 60_000)
  return applies && now >= deadline ? deadline : undefined
}

type Cancelled = Pick<LiveSession, 'participantsLog' | 'movedAt'>

export function wasMovedSinceBooked({ movedAt, participantsLog }: Cancelled, clientId: string): boolean {
  const bookedDate = bookingOf({ participantsLog }, clientId)?.bookedDate
  return !!movedAt && !!bookedDate && bookedDate < movedAt
}

/**
 * Whether the session was moved after its deadline: a client who had booked it before had no chance to cancel in
 * time.
 */
export const wasMovedTooLate = (session: Cancelled, clientId: string, deadline: Date) =>
  wasMovedSinceBooked(session, clientId) && session.movedAt! >= deadline

/**
 * Whether cancelling costs the client a session of the voucher. After the deadline it does if the client cancels, or
 * if the team cancels a booking that the client had made.
 */
export function losesVoucherSession(
  session: Cancelled,
  clientId: string,
  passed: Date | undefined,
  acting: Booking['bookedBy'] = 'professional',
): boolean {
  if (!passed || wasMovedTooLate(session, clientId, passed)) return false
  return acting === 'client' || bookingOf(session, clientId)?.bookedBy === 'client'
}
