import type { RecentTask } from '@/records/dashboard'
import { taskKinds, type AnyTask } from '@/records/planning'
import type { Context } from '@backend/engine'

type Activity = Pick<RecentTask, 'clientId' | 'type' | 'text' | 'calEventId' | 'source'>

/**
 * Shows the client's team that he has completed something. A task is shown once, however often the client corrects
 * it.
 */
export function insertRecentTask({ store, now, newId }: Context, activity: Activity): void {
  const { clientId, calEventId } = activity
  if (calEventId && store.recentTasks.count({ calEventId }) > 0) return
  const { professionalId } = store.Clients.get(clientId)!.subscriptionData
  store.recentTasks.insert({ ...activity, _id: newId(), professionalId, createdAt: now })
}

/** The same for a task of the client's calendar, if its type is one that clients complete themselves. */
export function reportTask(context: Context, task: AnyTask): void {
  const type = taskKinds[task.type].doneAs
  if (!type) return
  insertRecentTask(context, {
    type,
    clientId: task.clientId,
    text: task.title,
    calEventId: task._id,
    ...(task.type === 'liveSession' && {
      source: task.payload.sessionType === 'online' ? 'live' : 'session',
    }),
  })
}

/** Removes the entry of a task that was reopened or deleted. */
export function withdrawReport({ store }: Context, calEventId: string): void {
  for (const { _id } of store.recentTasks.find({ calEventId })) store.recentTasks.remove(_id)
}
