import { fullName, type Client } from '@/records'
import type { LiveSession } from '@/records/agenda'
import { overlap, spanOf } from '@/records/booking'
import { dayIn, dayMeant, type TaskOf } from '@/records/planning'
import { wordsIn } from '@/texts'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { hoursAreHeldAgain } from '@backend/areas/planning/returning'
import { changeTask } from '@backend/areas/planning/writing'
import { job, type Context, type ReadContext } from '@backend/engine'
import { takenTimes } from '../calendar/taken'
import { changeSession } from '../news/changing'
import { book } from './booking'

/** Coming sessions that a client has left by going into the archive. One that was deleted still names him. */
export function sessionsLeft({ store, now }: ReadContext, clientId: string, archivedAt: Date) {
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

/** Who is back from the archive has the hours again that his programs held, as far as nobody else has them by now. */
export const holdHoursAgain = job({
  fills: hoursAreHeldAgain,
  prompt: true,
  run(context, clientId) {
    const { store } = context
    const client = store.Clients.get(clientId)
    if (!client || client.subscriptionData.archived) return
    const zone = zoneOfClient(store, clientId)
    const archivedAt = client.subscriptionData.absences!.at(-1)!.from

    for (const task of sessionsLeft(context, clientId, archivedAt)) {
      const session = store.LiveSessions.get(task.payload._id)!
      const isAskedFor = client.programs?.some(
        ({ idClientProgram, removed, endDate }) =>
          idClientProgram === task.idClientProgram &&
          !removed &&
          dayIn(zone, task.date) < dayMeant(zone, endDate),
      )
      if (!isAskedFor) continue
      const span = spanOf(session.date, session.duration)
      // What stood beside it before may do so again.
      const since = takenTimes(context, session, zone, span, { createdAt: { $gte: archivedAt } })
      const isTaken = since.some((other) => overlap(span, other))
      if (session.removed && isTaken) remind(context, client, session)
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

/** On the agenda of whoever held it, beside what stands there now. */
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
