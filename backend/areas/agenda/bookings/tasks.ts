import { createHash } from 'node:crypto'
import { isDeepStrictEqual } from 'node:util'
import type { LiveSession } from '@/records/agenda'
import type { CalendarEvent, NewTask, TaskOf } from '@/records/planning'
import { addTasks, changeEachTask, restateTask } from '@backend/areas/planning/writing'
import { followPlace } from '@backend/areas/vouchers/bookings'
import { job, charactersOf, type Context, type ReadContext } from '@backend/engine'
import { trackAssignment } from '@backend/outside/tracking'

export const tasksOfSession = ({ store }: ReadContext, sessionId: string) =>
  store.CalEvents.find({
    'payload._id': sessionId,
    type: 'liveSession',
    removed: false,
  }) as TaskOf<'liveSession'>[]

/**
 * What a client's task copies from the session. The client can read it, so it doesn't tell who else waits, has
 * cancelled or stayed away.
 */
function copyFor(
  { store }: ReadContext,
  clientId: string,
  { clientsQueue: _queue, ...session }: LiveSession,
) {
  const participantsLog = session.participantsLog.filter((booking) => booking.clientId === clientId)
  const { title, date, owner, team } = session
  // If the session's owner was deleted, the task belongs to the team's leader, so that somebody can change it.
  const professionalId = store.Professionals.get(owner) ? owner : team
  return { title, date, professionalId, payload: { ...session, participantsLog } }
}

/** So many bookings keep the backend busy for some ten milliseconds. */
const bookingsInARound = 150

/**
 * Brings the clients' calendars in line with the stored sessions: one task for each booked client, and no other. Very
 * many bookings are handled in rounds: other calls are answered in between, and the caller after the last round.
 */
export function followSessions(context: Context, sessions: Pick<LiveSession, '_id'>[]): void {
  const current = sessions.map(({ _id }) => context.store.LiveSessions.get(_id)!)
  const rounds = roundsOf(current)
  const [only = []] = rounds
  const newcomers = rounds.length > 1 ? followLater(context, current, rounds) : follow(context, only)
  trackAssignment(context, 'liveSession', new Set(newcomers).size)
}

/** Returns the ids of the clients who will get a task. */
function followLater(context: Context, sessions: LiveSession[], rounds: string[][]): string[] {
  for (const ids of rounds) context.schedule(followRound, keyOf(ids), context.now, ids)
  return sessions.flatMap((session) => {
    const known = new Set(tasksOfSession(context, session._id).map(({ clientId }) => clientId))
    const newcomers = bookedOn(context, session).filter((id) => !known.has(id))
    if (newcomers[0])
      context.willStore(newcomers.length * charactersOf(copyFor(context, newcomers[0], session)))
    return newcomers
  })
}

/** The same sessions have the same key, so a round that one call asks for twice runs once. */
const keyOf = (ids: string[]) => createHash('sha256').update(ids.join()).digest('hex')

/** Splits the sessions into rounds of up to `bookingsInARound` bookings, cancelled ones included. */
function roundsOf(sessions: LiveSession[]): string[][] {
  const rounds: string[][] = []
  let bookings = Infinity
  for (const { _id, participantsLog } of sessions) {
    bookings += participantsLog.length + 1
    if (bookings > bookingsInARound) {
      rounds.push([])
      bookings = participantsLog.length + 1
    }
    rounds.at(-1)!.push(_id)
  }
  return rounds
}

export const followRound = job({
  rightAfterCall: true,
  beforeAnswer: true,
  run: (context, ids: string[]) => void follow(context, ids),
})

/** Returns the ids of the clients who have got a task. */
function follow(context: Context, sessionIds: string[]): string[] {
  const added: NewTask[] = []
  const changed = new Map<CalendarEvent, Record<string, unknown>>()

  for (const id of sessionIds) {
    const session = context.store.LiveSessions.get(id)!
    const withoutTask = new Set(bookedOn(context, session))
    for (const task of tasksOfSession(context, id)) {
      const copy = withoutTask.delete(task.clientId) && copyFor(context, task.clientId, session)
      if (!copy) changed.set(task, { removed: true })
      else if (!isDeepStrictEqual(copy.date, task.date)) {
        changed.set(task, copy)
        followPlace(context, task.clientId, session)
      } else if (!isDeepStrictEqual(copy.payload, task.payload)) restateTask(context, task, copy)
    }
    for (const clientId of withoutTask) {
      added.push({ type: 'liveSession', clientId, ...copyFor(context, clientId, session) })
    }
  }

  changeEachTask(context, changed)
  for (const { _id, clientId, payload } of addTasks(context, added) as TaskOf<'liveSession'>[])
    followPlace(context, clientId, payload, _id)
  return added.map(({ clientId }) => clientId)
}

const bookedOn = ({ store }: ReadContext, { removed, participants }: LiveSession) =>
  removed ? [] : participants.filter((id) => store.Clients.get(id))
