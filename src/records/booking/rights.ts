import type { Audience, LiveSession } from '../agenda/items'
import type { Readers } from '../collections'
import { isActiveClient, type Client } from '../people/client'
import { meetsOthers, type Caller } from '../people/rights'
import { offersToClients } from '../settings/footer'
import { bookingPreferencesOf } from '../settings/preferences'
import { whyNoPlace } from './sessions'

/** Whether a client's tags fit an audience. Clients carry their tags by name; an audience holds ids or names. */
export function isInAudience(
  { tags = 'public', tagsLogic }: Audience,
  carried: string[],
  nameOf: (id: string) => string | undefined,
): boolean {
  if (tags === 'public') return true
  const has = (tag: string) => carried.includes(nameOf(tag) ?? tag)
  return tags.length > 0 && (tagsLogic === 'and' ? tags.every(has) : tags.some(has))
}

type Offered = Audience &
  Pick<LiveSession, 'team' | 'removed'> &
  Partial<Pick<LiveSession, 'public' | 'fromAppointment'>>

/**
 * Why a client may not book this session or offer, whatever its time and its free places; `undefined` if the client
 * may.
 */
export function whyNotOffered(records: Readers, client: Client, item: Offered): string | undefined {
  const { team, removed, fromAppointment } = item
  // An appointment is only for the client who has booked it.
  if (removed || fromAppointment || team !== client.subscriptionData.professionalId) return 'session-gone'
  if (!isActiveClient(client)) return 'subscription-needed'
  if (!offersToClients(records.Professionals.get(team), 'bookings')) return 'bookings-hidden'
  if (item.public === false) return 'session-by-invitation'
  const isMeant = isInAudience(item, client.tags ?? [], (id) => records.Tags.get(id)?.name)
  return isMeant ? undefined : 'session-for-others'
}

/** Why a client can't take a place in a session now, for whatever reason; `undefined` if the client can. */
export const whyNotBookable = (records: Readers, client: Client, session: LiveSession, now: Date) =>
  whyNotOffered(records, client, session) ??
  whyNoPlace(
    bookingPreferencesOf(records.Professionals.get(session.team)),
    { ...session, attending: session.participants.length },
    now,
  )

/**
 * Why a client doesn't see a session. A client who has a place in it always sees it, even if it could no longer be
 * booked.
 */
export const whyHidden = (records: Readers, client: Client, session: LiveSession) =>
  !session.removed && session.participants.includes(client._id)
    ? undefined
    : whyNotOffered(records, client, session)

export const clientSeesSession = (...about: Parameters<typeof whyHidden>) => !whyHidden(...about)

/**
 * Whether a client sees who attends a session: only if the professional allows it, and only for sessions that the
 * client sees.
 */
export function seesAsAttendee(records: Readers, caller: Caller, otherId: string): boolean {
  const { client } = caller
  if (!client || !meetsOthers(caller)) return false
  const leader = records.Professionals.get(client.subscriptionData.professionalId)
  return (
    bookingPreferencesOf(leader).seeSessionAttendees &&
    records.LiveSessions.find({ participants: otherId }).some((session) =>
      clientSeesSession(records, client, session),
    )
  )
}
