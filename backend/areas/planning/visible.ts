import { mayUseClient, type Client } from '@/records'
import { hiddenFrom, kindsOfTheTeam, type CalendarEvent } from '@/records/planning'
import type { Selector } from '@/store'
import type { ReadContext } from '@backend/engine'

/**
 * What a client may be sent of his own tasks or nutrition days: of what is planned for him, up to the last day that his
 * professional shows, every session that is booked, and what he has done. Every entry that sends him any starts from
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

/** His nutrition days but for those of a hidden plan. What he has recorded himself stays his. */
export const nutritionShownToClient = (...about: Parameters<typeof shownToClient>): Selector => ({
  ...shownToClient(...about),
  $and: [{ $or: [{ userVisibility: { $ne: false } }, { completed: true }] }],
})

const mayUseTask = (context: ReadContext, task: CalendarEvent | undefined): task is CalendarEvent =>
  !!task && mayUseClient(context, context.store.Clients.get(task.clientId))

/** By whoever has planned it: he may have joined another professional while he was doing it. */
const isShown = (context: ReadContext, { _id, clientId, removed }: CalendarEvent) =>
  context.store.CalEvents.count({
    ...shownToClient(context, context.store.Clients.get(clientId)!),
    removed,
    _id,
  }) > 0

/** The team sees every task of the clients whom it looks after, and a client those that are shown to him. */
export const maySeeTask = (context: ReadContext, task: CalendarEvent | undefined): task is CalendarEvent =>
  mayUseTask(context, task) && !task.removed && (!context.client || isShown(context, task))

/**
 * What a client has done of a task is still taken when it was deleted meanwhile, or moved beyond the days that he is shown.
 * The result brings it back.
 */
export function mayRecordTask(context: ReadContext, task: CalendarEvent | undefined): task is CalendarEvent {
  if (!mayUseTask(context, task)) return false
  const { removed, completed, type, createdAt, updatedAt } = task
  if (!context.client) return !removed
  // The session itself is cancelled, and who deletes a result means it.
  if (removed && (completed || type === 'liveSession')) return false
  const mayBeMoved = updatedAt > createdAt && !kindsOfTheTeam.some((kind) => kind === type)
  return mayBeMoved || isShown(context, task)
}
