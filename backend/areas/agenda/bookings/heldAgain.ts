import { fullName, type Client } from '@/records'
import { freePlaces, type LiveSession } from '@/records/agenda'
import { overlap, spanOf } from '@/records/booking'
import { dayIn, dayMeant, type TaskOf } from '@/records/planning'
import { wordsIn } from '@/texts'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { rebookProgramSessions } from '@backend/areas/planning/returning'
import { changeTask } from '@backend/areas/planning/writing'
import { job, type Context, type ReadContext } from '@backend/engine'
import { takenTimes } from '../calendar/taken'
import { changeSession } from '../news/changing'
import { book } from './booking'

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
  const isFree = (session: LiveSession) => {
    // An appointment was deleted because its only client left, so it can come back. Any other deleted
    // session was called off.
    if (!session.removed) return freePlaces(session) > 0
    return session.fromAppointment && !isTakenSince(context, _id, session, archivedAt)
  }
  return { free: sessions.filter(isFree), taken: sessions.filter((session) => !isFree(session)) }
}

/**
 * True if something else was planned for that time `since` then. What overlapped
 * with the session before doesn't count.
 */
function isTakenSince(
  context: ReadContext,
  clientId: string,
  session: LiveSession,
  since: Date | undefined,
): boolean {
  const span = spanOf(session.date, session.duration)
  const zone = zoneOfClient(context.store, clientId)
  const others = takenTimes(context, session, zone, span, since && { createdAt: { $gte: since } })
  return others.some((other) => overlap(span, other))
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
    const zone = zoneOfClient(store, clientId)
    const archivedAt = client.subscriptionData.absences!.at(-1)!.from

    for (const session of placesLeft(context, client, archivedAt).free) {
      if (session.removed) changeSession(context, session._id, { removed: false })
      book(context, [session], [clientId])
    }
    store.Clients.update(clientId, { 'subscriptionData.leftBehind': undefined })

    for (const task of hoursLost(context, clientId, archivedAt)) {
      const session = store.LiveSessions.get(task.payload._id)!
      const isAskedFor = client.programs?.some(
        ({ idClientProgram, removed, endDate }) =>
          idClientProgram === task.idClientProgram &&
          !removed &&
          dayIn(zone, task.date) < dayMeant(zone, endDate),
      )
      if (!isAskedFor) continue
      if (session.removed && isTakenSince(context, clientId, session, archivedAt))
        remind(context, client, session)
      else {
        changeSession(context, session._id, { removed: false })
        changeTask(context, task, { removed: false })
        book(context, [session], [clientId])
      }
    }
  },
})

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
