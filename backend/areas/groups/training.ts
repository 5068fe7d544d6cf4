import { refuse, type Client } from '@/records'
import type { GroupPublication } from '@/records/groups'
import type { CalendarEvent } from '@/records/planning'
import { theClient } from '@backend/access'
import { maySeeTask } from '@backend/areas/planning/visible'
import { addTask, changeTask } from '@backend/areas/planning/writing'
import { exercisesOfWorkout } from '@backend/areas/workout/opening'
import { is, publication, query, type Context, type ReadContext } from '@backend/engine'
import { ownGroup } from './access'
import { ownPublication } from './feed/access'
import { originOf } from './feed/calendars'

const ownTask = ({ store }: ReadContext, clientId: string, calEventCommunityOrigin: string) =>
  store.CalEvents.findOne({ calEventCommunityOrigin, clientId, removed: false })

export const training = {
  /** What the caller has on his calendar of a publication. */
  calEventByClientFromCommunity: query({
    who: theClient,
    args: [is.object({ groupId: ownGroup, calEventOrigin: ownPublication })],
    run(context, { calEventOrigin: post }) {
      const task = ownTask(context, context.client._id, post._id)
      return maySeeTask(context, task) ? task : null
    },
  }),

  /** A published workout, to look through before beginning it. */
  communityEventOfClient: publication({
    who: theClient,
    args: [ownPublication],
    run: (context, post) =>
      post.type === 'workout'
        ? [
            {
              from: 'CalEventsCommunity',
              where: { _id: post._id },
              fields: ['groupId', 'type', 'date', 'workout', 'clientPublications'],
            },
            { from: 'CommunityGroups', where: { _id: post.groupId }, fields: ['name'] },
            exercisesOfWorkout(context, post.workout),
          ]
        : [],
  }),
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
  const planned = ownTask(context, client._id, post._id)
  if (planned) {
    const { _id } = planned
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
    ...originOf(post, store.CommunityGroups.get(post.groupId)!),
  })
}
