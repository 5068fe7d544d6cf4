import type { LiveSession } from '@/records/agenda'
import type { KnownSession } from '@backend/engine/backendRecords'
import type { News } from './clientMails'

/** A session as those whom it concerns know it, and as it is. */
export interface Change {
  known: KnownSession
  session: LiveSession
}

/**
 * What to tell clients about changed sessions. A client on the waiting list hears of a free place if he `mayBook` it
 * now and could not before, because the session was full or closed, or it was too late for him.
 */
export function newsOfClients(
  changes: Change[],
  now: Date,
  mayBook: (clientId: string, session: LiveSession, at: Date) => boolean,
): News[] {
  const news = changes.flatMap(({ known, session }) => {
    // A session that is postponed after its start still has its people, so the later date counts.
    const lastly = known.date > session.date ? known.date : session.date
    const [before, after] = [peopleIn({ ...known, date: lastly }, now), peopleIn(session, now)]
    const isMoved = known.date.getTime() !== session.date.getTime()
    const moved = { ...session, knownDate: known.date }
    const changed: News['about'][] = [
      ...(isMoved ? (['moved'] as const) : []),
      ...(known.duration !== session.duration ? (['newEnd'] as const) : []),
      ...newVenue(known, session),
      // A new session had no trainer before.
      ...(known.owner && known.owner !== session.owner ? (['newTrainer'] as const) : []),
    ]
    const isNewFor = (clientId: string) => known.wasFull || !mayBook(clientId, known, known.since)
    return [...new Set([...before.keys(), ...after.keys()])].flatMap((clientId): News | News[] => {
      const [had, has] = [before.get(clientId), after.get(clientId)]
      if (has === 'place' && had !== 'place') return { clientId, about: 'booked', session }
      if (has === 'place')
        return changed.map((about) => ({ clientId, about, session: about === 'moved' ? moved : session }))
      if (has && mayBook(clientId, session, now) && isNewFor(clientId))
        return { clientId, about: 'freePlace', session }
      if (has) return had && isMoved ? { clientId, about: 'movedInQueue', session: moved } : []
      if (!takesPlace(session, now)) return { clientId, about: 'calledOff', session: known }
      return had === 'place' ? { clientId, about: 'takenOff', session: known } : []
    })
  })
  return withoutReplaced(news)
}

/** A session that was moved into the past counts as called off. */
const takesPlace = ({ removed, date }: LiveSession, now: Date) => !removed && date > now

/** What a client has to know to get to the session. If a place or link was only removed, there is nothing to tell. */
function newVenue(known: LiveSession, session: LiveSession): News['about'][] {
  const isOnline = session.sessionType === 'online'
  const field = isOnline ? 'joinURL' : 'location'
  const isOther = session[field] && known[field] !== session[field]
  if (!isOther && known.sessionType === session.sessionType) return []
  return [isOnline ? 'newLink' : 'newPlace']
}

function peopleIn(session: LiveSession, now: Date): Map<string, 'place' | 'queue'> {
  if (!takesPlace(session, now)) return new Map()
  return new Map([
    ...session.clientsQueue.map((id) => [id, 'queue'] as const),
    ...session.participants.map((id) => [id, 'place'] as const),
  ])
}

/** Placing a program anew deletes its sessions and adds them again. Those that are as before are no news. */
function withoutReplaced(news: News[]): News[] {
  const keyOf = ({ clientId, session }: News) => `${clientId} ${session.date.getTime()} ${session.title}`
  const keysOf = (...about: News['about'][]) =>
    new Set(news.filter((one) => about.includes(one.about)).map(keyOf))
  const [lost, won] = [keysOf('calledOff', 'takenOff'), keysOf('booked')]
  return news.filter((one) => !lost.has(keyOf(one)) || !won.has(keyOf(one)))
}
