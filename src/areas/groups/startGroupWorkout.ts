import { openCompletedWorkout, startWorkout } from '@/areas/workout'
import type { GroupPublication } from '@/records/groups'
import { toastFailure } from '@/shell/kit'
import { qvCall } from '@/shell/live'
import { router } from '@/shell/pages/router'
import { fromHere } from '@/shell/waiting/fromHere'

/** Opens a published workout for a client: the result if done, else the client's own task, or else a preview. */
export const startGroupWorkout = (post: GroupPublication) => open(post).catch(toastFailure)

async function open({ _id, groupId }: GroupPublication): Promise<void> {
  const here = fromHere(router)
  const own = await qvCall('calEventByClientFromCommunity', { groupId, calEventOrigin: _id })
  if (!own) await here.push({ name: 'workoutView', query: { publication: _id, group: groupId } })
  else if (own.completed) await openCompletedWorkout(own._id)
  else await startWorkout(own)
}
