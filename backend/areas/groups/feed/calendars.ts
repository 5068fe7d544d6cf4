/*
 * Turns a publication into tasks for the members of its group, in rounds. The first round is
 * placed within the call itself, the others become jobs that run the same place function. A job
 * gets ids and reads publication and group again, so it works with what is stored when it runs.
 */
import { membersOf, type CommunityGroup, type GroupPublication } from '@/records/groups'
import type { NewTask } from '@/records/planning'
import { originOf } from '@backend/areas/planning/takingUp'
import { addTasks } from '@backend/areas/planning/writing'
import { job, type Context } from '@backend/engine'

/** The clients in one round, which takes some ten milliseconds. Other calls are answered between two rounds. */
const clientsInARound = 40

/** Puts the published library item on the calendar of every member, on the day for which it is planned. */
export function placeOnCalendars(context: Context, group: CommunityGroup, post: GroupPublication): void {
  const { store, now } = context
  const members = store.Clients.find(membersOf(store, group)).map(({ _id }) => _id)
  place(context, post._id, members.slice(0, clientsInARound))
  // With 95 members, 40 are served at once and two jobs take 40 and 15. The offset in the key, 40
  // or 80, tells the rounds of one publication apart.
  for (let done = clientsInARound; done < members.length; done += clientsInARound) {
    const round = members.slice(done, done + clientsInARound)
    context.schedule(placePublication, `${post._id} ${done}`, now, post._id, round)
  }
}

export const placePublication = job({ rightAfterCall: true, run: place })

function place(context: Context, postId: string, clientIds: string[]): void {
  const { store } = context
  const post = store.CalEventsCommunity.get(postId)
  const group = post && store.CommunityGroups.get(post.groupId)
  // Either may have been deleted before a later round runs; then there is nothing left to place.
  if (!post || !group) return
  const clients = clientIds.filter((id) => store.Clients.get(id))
  addTasks(
    context,
    clients.flatMap((clientId) => taskOf(post, group, clientId) ?? []),
  )
}

function taskOf(post: GroupPublication, group: CommunityGroup, clientId: string): NewTask | undefined {
  const common = {
    clientId,
    professionalId: post.owner,
    date: post.date ?? post.createdAt,
    ...originOf(post, group),
  }
  switch (post.type) {
    case 'workout':
      return { ...common, type: post.type, title: post.workout.name, workout: post.workout }
    case 'cardio':
      return { ...common, type: post.type, ...post.cardio }
    case 'videoSession': {
      const { _id: videoSessionId, name: title, url, description } = post.videoSession
      return { ...common, type: post.type, title, videoSessionId, url, description }
    }
    // A message, for example, has no place on a calendar; place drops the undefined.
    default:
      return undefined
  }
}
