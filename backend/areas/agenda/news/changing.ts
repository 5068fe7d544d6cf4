import type { Client } from '@/records'
import { freePlaces, type Booking, type LiveSession } from '@/records/agenda'
import { whyNotBookable } from '@/records/booking'
import { same } from '@/store'
import { job, minuteMs, type Context } from '@backend/engine'
import type { KnownSession } from '@backend/engine/backendRecords'
import { mailNews } from './clientMails'
import { newsOfClients, type Change } from './clients'
import { tellOwners, tellOwner } from './team'

/**
 * Every change of a stored session goes through here, so that all whom it concerns are told. A minute later the
 * session as they know it is compared with what it is then: all that has happened until then makes one mail, and what
 * was taken back makes none.
 */
export function changeSession(context: Context, id: string, fields: Partial<LiveSession>): void {
  const { LiveSessions } = context.store
  const before = LiveSessions.get(id)!
  const isMoved = fields.date && fields.date.getTime() !== before.date.getTime()
  const changed = { ...fields, ...(isMoved && { movedAt: context.now }) }
  LiveSessions.update(id, { ...changed, ...whoIsLeft(context, { ...before, ...fields }, before) })
  const session = LiveSessions.get(id)!
  remember(context, session, before)
  if (context.client) tellOwner(context, context.client, before, session)
}

/**
 * A past session keeps its trainer and its participants, even if they were deleted since. If it is moved to the
 * future, they are taken out, and nobody is marked as present.
 */
function whoIsLeft(
  { store, now }: Context,
  { owner, team, date, participants, participantsLog }: LiveSession,
  before?: LiveSession,
): Partial<LiveSession> {
  if (date <= now) return {}
  const present = participants.filter((id) => store.Clients.get(id))
  return {
    ...(!store.Professionals.get(owner) && { owner: team, ownerName: undefined }),
    ...(present.length < participants.length && { participants: present }),
    ...(before && before.date <= now && { participantsLog: participantsLog.map(unmarked) }),
  }
}

const unmarked = ({ assistance: _then, ...booking }: Booking): Booking => booking

/** Returns the session as it is stored. */
export function insertSession(context: Context, given: LiveSession): LiveSession {
  const session = { ...given, ...whoIsLeft(context, given) }
  context.store.LiveSessions.insert(session)
  remember(context, session)
  return session
}

/** Keeps the session as people know it, until they are told. Nobody knows a new one, which has no `before`. */
function remember(context: Context, session: LiveSession, before?: LiveSession): void {
  const { backendOnly: hidden, now } = context
  const { _id, team } = session
  const asKnown = before ?? { ...session, participants: [], owner: '' }
  const wasFull = freePlaces(asKnown) <= 0
  const known = hidden.KnownSessions.get(_id)
  const noted = actorKnows(context, known ?? asKnown, session, before)
  if (known) return hidden.KnownSessions.update(_id, { ...noted, ...(wasFull && { wasFull }) })
  if (!context.isScheduled(tellOfSessions, team))
    context.schedule(tellOfSessions, team, new Date(now.getTime() + minuteMs), team)
  hidden.KnownSessions.insert({ ...asKnown, participantsLog: [], since: now, wasFull, ...noted })
}

/** What the caller has done is known to him, so he is not told of it. */
function actorKnows(
  context: Context,
  known: LiveSession,
  session: LiveSession,
  before?: LiveSession,
): Partial<KnownSession> {
  const { client } = context
  const asHeKnows = (field: 'participants' | 'clientsQueue') => {
    const others = known[field].filter((id) => id !== client!._id)
    return { [field]: session[field].includes(client!._id) ? [...others, client!._id] : others }
  }
  // A client who only books a place changes neither the session's time nor its owner.
  const isHeldOtherwise = !before || !same(heldAs(session), heldAs(before))
  return {
    ...(client && { ...asHeKnows('participants'), ...asHeKnows('clientsQueue') }),
    ...(isHeldOtherwise && ownerKnows(context, session, before) && { ownerKnows: heldAs(session) }),
  }
}

const heldAs = ({ owner, date, removed }: LiveSession) => ({ owner, date, removed })

/** True if the session's owner has made the change himself, or hears of it at once because a client has made it. */
function ownerKnows(
  { client, professional }: Context,
  { owner, removed, participants }: LiveSession,
  before?: LiveSession,
): boolean {
  if (professional) return owner === professional._id
  // No person has made the change when an hour falls free by a client's last day or unpaid plan, or is his again
  // after the archive. The owner has to be told of that.
  return !!client || !(removed || before?.removed) || participants.length > 0
}

const changesIn = ({ backendOnly: hidden, store }: Context, team: string): Change[] =>
  hidden.KnownSessions.find({ team }).flatMap((known) => {
    const session = store.LiveSessions.get(known._id)
    return session ? { known, session } : []
  })

const newsOf = ({ store, now }: Context, changes: Change[]) =>
  newsOfClients(changes, now, (clientId, session, at) => {
    const client = store.Clients.get(clientId)
    return !!client && !whyNotBookable(store, client, session, at)
  })

/** Tells a waiting client of free places that he can book now, and could not have booked `before`. */
export function callToFreePlaces(context: Context, before: Client): void {
  const { store, now } = context
  const client = store.Clients.get(before._id)!
  const waited = store.LiveSessions.find({ clientsQueue: client._id, date: { $gt: now } })
  const opened = waited.filter(
    (session) => whyNotBookable(store, before, session, now) && !whyNotBookable(store, client, session, now),
  )
  mailNews(
    context,
    opened.map((session) => ({ clientId: client._id, about: 'freePlace', session })),
  )
}

/** For a client who is being deleted, and can't be told a minute later. */
export function tellAtOnce(context: Context, team: string, clientId: string): void {
  const news = newsOf(context, changesIn(context, team))
  mailNews(
    context,
    news.filter((one) => one.clientId === clientId),
  )
}

export const tellOfSessions = job({
  run(context, team: string) {
    const changes = changesIn(context, team)
    for (const { _id } of context.backendOnly.KnownSessions.find({ team }))
      context.backendOnly.KnownSessions.remove(_id)
    mailNews(context, newsOf(context, changes))
    tellOwners(context, changes)
  },
})

/** Forgets all changes so far without telling anybody, for demo and test data. */
export function tellNobody({ backendOnly: hidden, cancel }: Context): void {
  for (const { _id, team } of hidden.KnownSessions.find()) {
    hidden.KnownSessions.remove(_id)
    cancel(tellOfSessions, team)
  }
}
