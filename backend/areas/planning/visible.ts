import { mayUseClient, type Client } from '@/records'
import { hiddenFrom, kindsOfTheTeam, type CalendarEvent } from '@/records/planning'
import type { Selector } from '@/store'
import type { ReadContext } from '@backend/engine'

/**
 * The tasks or nutrition days that a client may see: what is planned up to the last day that the professional shows,
 * every booked session, and all that the client has completed. Everything that sends them to a client starts from
 * this; `days` narrows it to a range.
 */
export function shownToClient(
  { store, now }: ReadContext,
  client: Client,
  days: { $gte?: Date; $lt?: Date } = {},
): Selector {
  const leader = store.Professionals.get(client.subscriptionData.professionalId)
  const shown: Selector = { clientId: client._id, removed: false, type: { $nin: kindsOfTheTeam } }
  if (Object.keys(days).length > 0) shown.date = days
  const $lt = hiddenFrom(leader, now)
  if ($lt) shown.$or = [{ date: { $lt } }, { type: 'liveSession' }, { completed: true }]
  return shown
}

/** The client's nutrition days without those of a hidden plan. Days that the client has recorded stay visible. */
export const nutritionShownToClient = (...about: Parameters<typeof shownToClient>): Selector => ({
  ...shownToClient(...about),
  $and: [{ $or: [{ userVisibility: { $ne: false } }, { completed: true }] }],
})

const mayUseTask = (context: ReadContext, task: CalendarEvent | undefined): task is CalendarEvent =>
  !!task && mayUseClient(context, context.store.Clients.get(task.clientId))

/**
 * The task's own client record decides, not the caller's: the client may have joined another professional while doing
 * the task.
 */
const isShown = (context: ReadContext, { _id, clientId, removed }: CalendarEvent) =>
  context.store.CalEvents.count({
    ...shownToClient(context, context.store.Clients.get(clientId)!),
    removed,
    _id,
  }) > 0

/**
 * A professional sees every task of the clients whom he looks after, and a client those that `shownToClient` selects.
 */
export const maySeeTask = (context: ReadContext, task: CalendarEvent | undefined): task is CalendarEvent =>
  mayUseTask(context, task) && !task.removed && (!context.client || isShown(context, task))

/**
 * A client's result is still accepted if the task was deleted meanwhile, or moved beyond the days that the client is
 * shown. The result brings the task back.
 */
export function mayRecordTask(context: ReadContext, task: CalendarEvent | undefined): task is CalendarEvent {
  if (!mayUseTask(context, task)) return false
  const { removed, completed, type, createdAt, updatedAt } = task
  if (!context.client) return !removed
  // A deleted session was cancelled, and somebody who deletes a completed task means to delete its result.
  if (removed && (completed || type === 'liveSession')) return false
  const mayBeMoved = updatedAt > createdAt && !kindsOfTheTeam.some((kind) => kind === type)
  return mayBeMoved || isShown(context, task)
}
