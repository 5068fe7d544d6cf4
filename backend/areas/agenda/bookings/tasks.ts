import { isDeepStrictEqual } from 'node:util'
import type { LiveSession } from '@/records/agenda'
import type { CalendarEvent, NewTask, TaskOf } from '@/records/planning'
import { addTasks, changeEachTask, restateTask } from '@backend/areas/planning/writing'
import { followPlace } from '@backend/areas/vouchers/bookings'
import type { Context, ReadContext } from '@backend/engine'
import { trackAssignment } from '@backend/outside/tracking'

export const tasksOfSession = ({ store }: ReadContext, sessionId: string) =>
  store.CalEvents.find({
    'payload._id': sessionId,
    type: 'liveSession',
    removed: false,
  }) as TaskOf<'liveSession'>[]

/** A client reads his task, so it tells nothing of who else waits, has cancelled or stayed away. */
function copyFor(
  { store }: ReadContext,
  clientId: string,
  { clientsQueue: _queue, ...session }: LiveSession,
) {
  const participantsLog = session.participantsLog.filter((booking) => booking.clientId === clientId)
  const { title, date, owner, team } = session
  // Only somebody who is there can change it.
  const professionalId = store.Professionals.get(owner) ? owner : team
  return { title, date, professionalId, payload: { ...session, participantsLog } }
}

/** Brings the clients' calendars in line with the sessions as they are stored: one task for each who is booked, and no other. */
export function followSessions(context: Context, sessions: Pick<LiveSession, '_id'>[]): void {
  const added: NewTask[] = []
  const changed = new Map<CalendarEvent, Record<string, unknown>>()

  for (const { _id: id } of sessions) {
    const session = context.store.LiveSessions.get(id)!
    const { Clients } = context.store
    const withoutTask = new Set(session.removed ? [] : session.participants.filter((id) => Clients.get(id)))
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
  addTasks(context, added)
  trackAssignment(context, 'liveSession', new Set(added.map(({ clientId }) => clientId)).size)
}
