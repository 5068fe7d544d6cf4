import { endOf, placesOf, type LiveSession } from '../agenda/items'
import { firstName, type Client } from '../people'
import type { BookingPreferences } from '../settings/preferences'

/**
 * What a client gets to know of a session: its link only once the client is booked, and the ids of other participants
 * only if the client may see them.
 */
export interface SessionForClient extends Pick<
  LiveSession,
  | '_id'
  | 'title'
  | 'details'
  | 'owner'
  | 'date'
  | 'duration'
  | 'sessionType'
  | 'source'
  | 'joinURL'
  | 'location'
  | 'image'
  | 'categorySession'
  | 'public'
  | 'limit'
  | 'useVoucher'
  | 'fromAppointment'
> {
  attending: number
  participants?: string[]
  isBooked: boolean
  isWaiting: boolean
  /** The session was moved so late that the client can still cancel without losing anything. */
  wasMovedLate: boolean
  /** Cancelling gives nothing back, since the voucher that has paid for the place has run out. */
  voucherRanOut: boolean
}

type Timed = Pick<LiveSession, 'date'>

export const isFull = (session: Pick<SessionForClient, 'limit' | 'attending'>) =>
  placesOf(session) > 0 && placesOf(session) <= session.attending

const ahead = ({ date }: Timed, minutes: number | null) => new Date(date.getTime() - (minutes ?? 0) * 60_000)

export const bookingDeadline = (preferences: BookingPreferences, session: Timed) =>
  preferences.limitTimeToSchedule ? ahead(session, preferences.minutesLimitSchedule) : undefined

export const cancellingDeadline = (preferences: BookingPreferences, session: Timed) =>
  preferences.limitTimeToCancel ? ahead(session, preferences.minutesLimitCancel) : undefined

export function isPossibleCancel(preferences: BookingPreferences, session: Timed, now: Date): boolean {
  const deadline = cancellingDeadline(preferences, session)
  return !deadline || now < deadline
}

export const isBookingOpen = (preferences: BookingPreferences, session: Timed, now: Date) =>
  now < (bookingDeadline(preferences, session) ?? session.date)

/**
 * Why a client can't take a place now in a session that is offered to them. If it is only full, the client can wait
 * for a place.
 */
export function whyNoPlace(
  preferences: BookingPreferences,
  session: Pick<SessionForClient, 'date' | 'limit' | 'attending'>,
  now: Date,
): 'session-begun' | 'booking-closed' | 'session-full' | undefined {
  if (session.date <= now) return 'session-begun'
  if (!isBookingOpen(preferences, session, now)) return 'booking-closed'
  return isFull(session) ? 'session-full' : undefined
}

export type SessionState = 'FUTURE' | 'ABOUTSTART' | 'CURRENTLY' | 'PAST'

export function stateOfSession(session: Pick<LiveSession, 'date' | 'duration'>, now: Date): SessionState {
  if (now > endOf(session)) return 'PAST'
  if (now >= session.date) return 'CURRENTLY'
  return now.getTime() >= session.date.getTime() - 5 * 60_000 ? 'ABOUTSTART' : 'FUTURE'
}

/** The name under which other clients see a client. */
export function attendeeName(client: Pick<Client, 'personalData'>) {
  const { nickName, surname } = client.personalData
  const name = firstName(client)
  const [initial] = surname?.trim() ?? ''
  return nickName || (initial ? `${name} ${initial.toUpperCase()}.` : name)
}
