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

/** Whether his group may still be shown what a client does of its task: he may have left it since. */
export function sharesWithGroup({ store }: ReadContext, task: CalendarEvent): boolean {
  const group = store.CommunityGroups.get(task.calEventCommunityGroup ?? '')
  return !!group?.permissions.clientPublications && isMember(store, group, store.Clients.get(task.clientId)!)
}

/** What a client has on his calendar of a publication. */
export const taskOfPublication = (
  { store }: ReadContext,
  clientId: string,
  calEventCommunityOrigin: string,
) => store.CalEvents.findOne({ calEventCommunityOrigin, clientId, removed: false })

/** What a client's own program asks for on the day on which his group publishes it. He may do it on another one. */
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

/** For whoever wasn't in the group when it was published, which may have left that program since. */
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
 * A client begins a published workout. He has one task of it however often he asks; one that was planned beyond the days
 * that he is shown comes forward.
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
