import { ownPublication, theClient } from '@backend/access'
import { taskOfPublication } from '@backend/areas/planning/takingUp'
import { maySeeTask } from '@backend/areas/planning/visible'
import { exercisesOfWorkout } from '@backend/areas/workout/opening'
import { is, publication, query } from '@backend/engine'
import { ownGroup } from './access'

export const training = {
  /** The task that the caller has made of a publication, if he may see it. */
  calEventByClientFromCommunity: query({
    who: theClient,
    args: [is.object({ groupId: ownGroup, calEventOrigin: ownPublication })],
    run(context, { calEventOrigin: post }) {
      const task = taskOfPublication(context, context.client._id, post._id)
      return maySeeTask(context, task) ? task : null
    },
  }),

  /** A published workout, which a client can look through before he begins it. */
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
