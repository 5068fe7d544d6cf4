import { refuse, type Client } from '@/records'
import { isMember, type CommunityGroup, type GroupPublication, type PublicationOf } from '@/records/groups'
import type { Planned } from '@/records/assigning'
import { dayMeant, zoneOf, type CalendarEvent } from '@/records/planning'
import type { Selector } from '@/store'
import type { Context, ReadContext } from '@backend/engine'
import { maySeeTask } from './visible'
import { addTask, changeTask, restateTask } from './writing'

/** What ties a member's task to its publication. */
export const originOf = (post: GroupPublication, group: CommunityGroup) => ({
  communityOriginName: group.name,
  calEventCommunityOrigin: post._id,
  calEventCommunityGroup: group._id,
  clientPublications: post.clientPublications,
})

/** Whether the group may still see what the client does of this task: the client may have left the group since. */
export function sharesWithGroup({ store }: ReadContext, task: CalendarEvent): boolean {
  const group = store.CommunityGroups.get(task.calEventCommunityGroup ?? '')
  return !!group?.permissions.clientPublications && isMember(store, group, store.Clients.get(task.clientId)!)
}

/** The client's task that comes from this publication, if there is one. */
export const taskOfPublication = (
  { store }: ReadContext,
  clientId: string,
  calEventCommunityOrigin: string,
) => store.CalEvents.findOne({ calEventCommunityOrigin, clientId, removed: false })

/**
 * The task of a client's own program for the day on which the group publishes the same. The client may have it on
 * another date by now.
 */
export const taskOfProgram = (
  { store }: ReadContext,
  clientId: string,
  { date, day }: Pick<Planned, 'date' | 'day'>,
  which: Selector,
) =>
  store.CalEvents.findOne({
    ...{ clientId, removed: false, calEventCommunityOrigin: null, ...which },
    $or: [{ date }, { programDay: day }],
  })

/** The same workout from the client's own program, for a client who was not in the group when it was published. */
function sameWorkout(
  context: ReadContext,
  clientId: string,
  { date, workout }: PublicationOf<'workout'>,
  group: CommunityGroup,
) {
  if (!date) return undefined
  const day = dayMeant(zoneOf(context.store.Professionals.get(group.team)), date)
  const open = { programOrigin: { $exists: true }, completed: false, 'workout.name': workout.name }
  return taskOfProgram(context, clientId, { date, day }, open)
}

/**
 * A client begins a published workout. However often that happens, the client has one task for it. If the task was
 * planned beyond the days that the client is shown, it moves to `date`.
 */
export function takeUpWorkout(
  context: Context,
  client: Client,
  post: GroupPublication,
  date: Date,
): CalendarEvent {
  if (post.type !== 'workout') refuse('invalid-argument')
  const { store } = context
  const group = store.CommunityGroups.get(post.groupId)!
  const planned =
    taskOfPublication(context, client._id, post._id) ?? sameWorkout(context, client._id, post, group)
  if (planned) {
    const { _id } = planned
    if (!planned.calEventCommunityOrigin) restateTask(context, planned, originOf(post, group))
    if (!maySeeTask(context, store.CalEvents.get(_id))) changeTask(context, planned, { date })
    return store.CalEvents.get(_id)!
  }
  return addTask(context, {
    type: 'workout',
    clientId: client._id,
    professionalId: post.team,
    title: post.workout.name,
    workout: post.workout,
    date,
    ...originOf(post, group),
  })
}
