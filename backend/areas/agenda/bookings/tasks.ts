import { createHash } from 'node:crypto'
import { isDeepStrictEqual } from 'node:util'
import type { LiveSession } from '@/records/agenda'
import type { CalendarEvent, NewTask, TaskOf } from '@/records/planning'
import { addTasks, changeEachTask, restateTask } from '@backend/areas/planning/writing'
import { followMove, followPlace } from '@backend/areas/vouchers/bookings'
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

/** This number of bookings keeps the backend busy for some ten milliseconds. */
const bookingsInARound = 150

/** How many sessions of a single client fit into one round. */
export const sessionsInARound = bookingsInARound / 2

/**
 * Brings the clients' calendars in line with the stored sessions: one task for each booked client, and no other. Very
 * many bookings are handled in rounds: other calls are answered in between, and the caller after the last round.
 */
export function followSessions(context: Context, sessions: Pick<LiveSession, '_id'>[]): void {
  const current = sessions.map(({ _id }) => context.store.LiveSessions.get(_id)!)
  const rounds = roundsOf(current, ({ participantsLog }) => participantsLog.length).map((round) =>
    round.map(({ _id }) => _id),
  )
  const [only = []] = rounds
  const newcomers = rounds.length > 1 ? followLater(context, current, rounds) : follow(context, only)
  trackAssignment(context, 'liveSession', new Set(newcomers).size)
}

/** Returns the ids of the clients who will get a task: those whom this call has booked. */
function followLater(context: Context, sessions: LiveSession[], rounds: string[][]): string[] {
  for (const ids of rounds) context.schedule(followRound, keyOf(ids), context.now, ids)
  return sessions.flatMap((session) => {
    const newcomers = session.participantsLog
      .filter(({ canceled, bookedDate }) => !canceled && bookedDate.getTime() === context.now.getTime())
      .map(({ clientId }) => clientId)
    context.willStore(charactersOfTasks(context, session, newcomers))
    return newcomers
  })
}

/** What it takes to store the tasks of these clients, which are much alike. */
export const charactersOfTasks = (context: Context, session: LiveSession, clientIds: string[]) =>
  clientIds[0] ? clientIds.length * charactersOf(copyFor(context, clientIds[0], session)) : 0

/** The same sessions have the same key, so a round that one call asks for twice runs once. */
const keyOf = (ids: string[]) => createHash('sha256').update(ids.join()).digest('hex')

/** Splits the items into rounds of up to `bookingsInARound` bookings, cancelled ones included. */
export function roundsOf<Item>(items: Item[], bookingsOf: (item: Item) => number): Item[][] {
  const rounds: Item[][] = []
  let bookings = Infinity
  for (const item of items) {
    bookings += bookingsOf(item) + 1
    if (bookings > bookingsInARound) {
      rounds.push([])
      bookings = bookingsOf(item) + 1
    }
    rounds.at(-1)!.push(item)
  }
  return rounds
}

export const followRound = job({
  rightAfterCall: true,
  beforeAnswer: true,
  run: (context, ids: string[]) => void follow(context, ids),
})

/** Adds, changes and removes the tasks of these sessions now. Returns the ids of the clients who have got one. */
export function follow(context: Context, sessionIds: string[]): string[] {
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
        followMove(context, task.clientId, session, task)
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
