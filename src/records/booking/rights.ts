import type { Audience, LiveSession } from '../agenda/items'
import type { Readers } from '../collections'
import { isActiveClient, type Client } from '../people/client'
import { offersToClients } from '../settings/footer'
import { bookingPreferencesOf } from '../settings/preferences'

/** Clients carry their tags by name, and an audience names them by id or by name. */
export function isInAudience(
  { tags = 'public', tagsLogic }: Audience,
  carried: string[],
  nameOf: (id: string) => string | undefined,
): boolean {
  if (tags === 'public') return true
  const has = (tag: string) => carried.includes(nameOf(tag) ?? tag)
  return tags.length > 0 && (tagsLogic === 'and' ? tags.every(has) : tags.some(has))
}

/** Whether a session or an offer is meant for this client to book, whatever the time and the places. */
export function isOfferedTo(
  records: Readers,
  client: Client,
  item: Audience & Pick<LiveSession, 'team' | 'removed'>,
): boolean {
  return (
    !item.removed &&
    item.team === client.subscriptionData.professionalId &&
    isActiveClient(client) &&
    offersToClients(records.Professionals.get(item.team), 'bookings') &&
    isInAudience(item, client.tags ?? [], (id) => records.Tags.get(id)?.name)
  )
}

/** Somebody else's appointment is nobody's business. */
export const isSessionOfferedTo = (records: Readers, client: Client, session: LiveSession) =>
  session.public && !session.fromAppointment && isOfferedTo(records, client, session)

export const clientSeesSession = (records: Readers, client: Client, session: LiveSession) =>
  !session.removed &&
  (session.participants.includes(client._id) || isSessionOfferedTo(records, client, session))

/** Where the professional allows it, a client sees who attends the sessions that he sees. */
export function seesAsAttendee(records: Readers, client: Client, otherId: string): boolean {
  const leader = records.Professionals.get(client.subscriptionData.professionalId)
  return (
    bookingPreferencesOf(leader).seeSessionAttendees &&
    records.LiveSessions.find({ participants: otherId }).some((session) =>
      clientSeesSession(records, client, session),
    )
  )
}
