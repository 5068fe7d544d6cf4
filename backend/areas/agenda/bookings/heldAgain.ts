import { fullName, type Client } from '@/records'
import { freePlaces, type LiveSession } from '@/records/agenda'
import { overlap, spanOf, type Span } from '@/records/booking'
import { dayIn, dayMeant, daysIn, type TaskOf } from '@/records/planning'
import { wordsIn } from '@/texts'
import { inRounds } from '@backend/access'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { rebookProgramSessions } from '@backend/areas/planning/returning'
import { changeTasks } from '@backend/areas/planning/writing'
import { job, type Context, type ReadContext } from '@backend/engine'
import { takenTimes } from '../calendar/taken'
import { changeSession } from '../news/changing'
import { book } from './booking'
import { sessionsInARound } from './tasks'

/** The client's tasks for coming sessions that he lost by being archived. A deleted task still names its client. */
export function hoursLost({ store, now }: ReadContext, clientId: string, archivedAt: Date) {
  const left = {
    clientId,
    type: 'liveSession',
    removed: true,
    updatedAt: { $gte: archivedAt },
    date: { $gt: now },
  }
  const tasks = store.CalEvents.find(left) as TaskOf<'liveSession'>[]
  return tasks.filter(({ payload }) => {
    const session = store.LiveSessions.get(payload._id)
    return session && !session.participants.includes(clientId)
  })
}

/** What a client had booked before he was archived: the places that are still free, and those that he has lost. */
export function placesLeft(
  context: ReadContext,
  { _id, subscriptionData }: Client,
  archivedAt: Date | undefined,
) {
  const { leftBehind } = subscriptionData
  const sessions = context.store.LiveSessions.find(
    { _id: { $in: leftBehind?.sessions ?? [] }, date: { $gt: context.now }, participants: { $ne: _id } },
    { sort: { date: 1 } },
  )
  const isTaken = takenSince(context, _id, archivedAt)
  const isFree = (session: LiveSession) => {
    // An appointment was deleted because its only client left, so it can come back. Any other deleted
    // session was called off.
    if (!session.removed) return freePlaces(session) > 0
    return session.fromAppointment && !isTaken(session)
  }
  return { free: sessions.filter(isFree), taken: sessions.filter((session) => !isFree(session)) }
}

/**
 * Returns a function that tells whether something else was planned for a session's time `since` then. What overlapped
 * with the session before doesn't count. Each day of a calendar is looked up once, because it may hold very many of the
 * client's sessions.
 */
function takenSince(context: ReadContext, clientId: string, since: Date | undefined) {
  const zone = zoneOfClient(context.store, clientId)
  const days = new Map<string, Span[]>()
  return (session: LiveSession): boolean => {
    const { $gte: start, $lt: end } = daysIn(zone, session.date)
    const key = `${session.owner} ${start.getTime()}`
    const others =
      days.get(key) ??
      takenTimes(context, session, zone, { start, end }, since && { createdAt: { $gte: since } })
    days.set(key, others)
    const span = spanOf(session.date, session.duration)
    return others.some((other) => overlap(span, other))
  }
}

/**
 * Gives a client who is back from the archive the places that he had booked, and the hours that his
 * programs held, if nobody else has them.
 */
export const holdHoursAgain = job({
  implementsJob: rebookProgramSessions,
  rightAfterCall: true,
  run(context, clientId) {
    const { store } = context
    const client = store.Clients.get(clientId)
    if (!client || client.subscriptionData.archived) return
    const archivedAt = client.subscriptionData.absences!.at(-1)!.from

    for (const session of placesLeft(context, client, archivedAt).free) {
      if (session.removed) changeSession(context, session._id, { removed: false })
      book(context, [session], [clientId])
    }
    store.Clients.update(clientId, { 'subscriptionData.leftBehind': undefined })

    const lost = hoursLost(context, clientId, archivedAt).map(({ _id }) => _id)
    holding.run(context, lost, clientId, archivedAt)
  },
})

/** Gives the client the hours of these tasks again, or tells their trainer that somebody else has them. */
export const holding = inRounds(
  sessionsInARound,
  (context, taskIds: string[], clientId: string, archivedAt: Date) => {
    const { store } = context
    const client = store.Clients.get(clientId)
    if (!client || client.subscriptionData.archived) return
    const zone = zoneOfClient(store, clientId)
    const isTaken = takenSince(context, clientId, archivedAt)
    const again: TaskOf<'liveSession'>[] = []
    for (const id of taskIds) {
      const task = store.CalEvents.get(id) as TaskOf<'liveSession'>
      const session = store.LiveSessions.get(task.payload._id)!
      const isAskedFor = client.programs?.some(
        ({ idClientProgram, removed, endDate }) =>
          idClientProgram === task.idClientProgram &&
          !removed &&
          dayIn(zone, task.date) < dayMeant(zone, endDate),
      )
      if (!isAskedFor) continue
      if (session.removed && isTaken(session)) remind(context, client, session)
      else {
        changeSession(context, session._id, { removed: false })
        again.push(task)
      }
    }
    changeTasks(context, again, { removed: false })
    book(
      context,
      again.map(({ payload }) => payload),
      [clientId],
    )
  },
)

const needsTime = {
  en: (client: string, title: string) => `${client}: “${title}” needs another time`,
  es: (client: string, title: string) => `${client}: «${title}» necesita otra hora`,
  de: (client: string, title: string) => `${client}: „${title}“ braucht eine andere Zeit`,
}

/** Reminds the session's owner that the client needs another time, because the old one is taken. */
function remind({ store, now, newId, language }: Context, client: Client, session: LiveSession): void {
  const { owner, team, title, date, duration } = session
  const account = store.Users.get(store.Professionals.get(owner)?.userId)
  store.Reminders.insert({
    _id: newId(),
    title: wordsIn(account?.profile.language ?? language, needsTime)(fullName(client), title),
    ...{ owner, team, date, duration, professionals: [owner], participants: [] },
    ...{ allDay: false, removed: false, createdAt: now },
  })
}
