import type { Client } from '../people'
import type { BookingPreferences } from '../settings/preferences'
import { placesOf, type Booking, type LiveSession } from './items'

/** The lists in which a session shows clients; "all" is whoever may book it. */
export const clientLists = ['booked', 'queue', 'canceled', 'all'] as const

export type ClientList = (typeof clientLists)[number]

/** As much of a client as the agenda shows and asks about. */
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

/** What somebody has booked for himself stays his to cancel, also once his coach alone decides who comes. */
export const isInHisHands = (
  session: Pick<LiveSession, 'public' | 'participants' | 'participantsLog'>,
  clientId: string,
) =>
  session.public ||
  (session.participants.includes(clientId) && bookingOf(session, clientId)?.bookedBy === 'client')

/** The whole log, with one client's entry changed. */
export const logWith = ({ participantsLog }: Booked, clientId: string, changes: Partial<Booking>) =>
  participantsLog.map((booking) => (booking.clientId === clientId ? { ...booking, ...changes } : booking))

/** Below 0 where the team has booked beyond the places. */
export const freePlaces = (session: Pick<LiveSession, 'limit' | 'participants'>) =>
  (placesOf(session) || Infinity) - session.participants.length

/** Of the sessions that have begun: nobody can have come to the others. */
export const attendanceUntil = (now: Date, sessions: LiveSession[]) =>
  attendanceOf(sessions.filter(({ date }) => date <= now))

export function attendanceOf(sessions: Booked[]) {
  const log = sessions.flatMap(({ participantsLog }) => participantsLog)
  const attended = log.filter(({ canceled, assistance }) => assistance && !canceled).length
  const booked = sessions.flatMap(({ participants }) => participants).length
  return { attended, booked, percent: booked && Math.round((attended / booked) * 100) }
}

/** The session's deadline, once it has passed. The minutes are the same for all, but team and clients have each their switch. */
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

/** Whoever had booked it before had no chance to cancel in time. */
export const wasMovedTooLate = (session: Cancelled, clientId: string, deadline: Date) =>
  wasMovedSinceBooked(session, clientId) && session.movedAt! >= deadline

/** Who cancels for himself is held to the deadline. When the team does it, he pays only if he has booked for himself. */
export function losesVoucherSession(
  session: Cancelled,
  clientId: string,
  passed: Date | undefined,
  acting: Booking['bookedBy'] = 'professional',
): boolean {
  if (!passed || wasMovedTooLate(session, clientId, passed)) return false
  return acting === 'client' || bookingOf(session, clientId)?.bookedBy === 'client'
}
