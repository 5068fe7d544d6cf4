import type { LiveSession } from '@/records/agenda'
import type { KnownSession } from '@backend/engine/hidden'
import type { News } from './clientMails'

/** A session as those whom it concerns know it, and as it is. */
export interface Change {
  known: KnownSession
  session: LiveSession
}

/**
 * Whoever waits is called to a free place once he `mayBook` it: his tags may have changed, or the time be up. It may also have
 * been free before, when it was too late for him, or the session closed.
 */
export function newsOfClients(
  changes: Change[],
  now: Date,
  mayBook: (clientId: string, session: LiveSession, at: Date) => boolean,
): News[] {
  const news = changes.flatMap(({ known, session }) => {
    // One that is put off when it should have begun has kept its people, too.
    const lastly = known.date > session.date ? known.date : session.date
    const [before, after] = [peopleIn({ ...known, date: lastly }, now), peopleIn(session, now)]
    const isMoved = known.date.getTime() !== session.date.getTime()
    const changed: News['about'][] = [
      ...(isMoved ? (['moved'] as const) : []),
      ...(known.duration !== session.duration ? (['newEnd'] as const) : []),
      ...newVenue(known, session),
      // A new one has had nobody before.
      ...(known.owner && known.owner !== session.owner ? (['newTrainer'] as const) : []),
    ]
    const isNewFor = (clientId: string) => known.wasFull || !mayBook(clientId, known, known.since)
    return [...new Set([...before.keys(), ...after.keys()])].flatMap((clientId): News | News[] => {
      const [had, has] = [before.get(clientId), after.get(clientId)]
      if (has === 'place' && had !== 'place') return { clientId, about: 'booked', session }
      if (has === 'place') return changed.map((about) => ({ clientId, about, session }))
      if (has && mayBook(clientId, session, now) && isNewFor(clientId))
        return { clientId, about: 'freePlace', session }
      if (has) return had && isMoved ? { clientId, about: 'movedInQueue', session } : []
      if (!takesPlace(session, now)) return { clientId, about: 'calledOff', session: known }
      return had === 'place' ? { clientId, about: 'takenOff', session: known } : []
    })
  })
  return withoutReplaced(news)
}

/** What is over, or was moved to a day that is, needs no word of its own. */
const takesPlace = ({ removed, date }: LiveSession, now: Date) => !removed && date > now

/** What he has to know to get there. A place or link that is only taken away leaves nothing to say. */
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

/** A program that is placed anew takes its sessions away and brings them again. */
function withoutReplaced(news: News[]): News[] {
  const keyOf = ({ clientId, session }: News) => `${clientId} ${session.date.getTime()} ${session.title}`
  const keysOf = (...about: News['about'][]) =>
    new Set(news.filter((one) => about.includes(one.about)).map(keyOf))
  const [lost, won] = [keysOf('calledOff', 'takenOff'), keysOf('booked')]
  return news.filter((one) => !lost.has(keyOf(one)) || !won.has(keyOf(one)))
}
