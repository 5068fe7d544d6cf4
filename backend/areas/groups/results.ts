/*
 * Answers what came of a workout or cardio post in a group's feed, and where a result photo can be
 * fetched. The results are the calendar tasks that name the post as their origin. Those hidden
 * from the reader drop out first, and both the ranking and the average are built from what is
 * left.
 */
import { fileAddress, fullName, maySeeFile, type Client } from '@/records'
import { averageOf, ranked, seesGroupResult, type GroupResult } from '@/records/groups'
import type { CalendarEvent } from '@/records/planning'
import { ownPublication } from '@backend/access'
import { is, query } from '@backend/engine'
import { groupMember } from './access'
import { aliasOf } from './feed/posting'

/**
 * Checked while the arguments are read, so `run` gets only a result photo that this reader may
 * see.
 */
const resultPhoto = is.record(
  'Images',
  (context, file) =>
    file.meta.type === 'resultWorkoutPhoto' && maySeeFile(context, 'Images', file, context.store),
)

export const results = {
  /**
   * For a client the averages only include shared results. Otherwise he could work out the hidden results in a small
   * group.
   */
  getResultsCommunityGroupEvent: query({
    who: groupMember,
    args: [is.object({ calEventsCommunityId: ownPublication, type: is.oneOf(['workout', 'cardio']) })],
    run(context, { calEventsCommunityId: post, type }) {
      const { store } = context
      const seen = store.CalEvents.find({ calEventCommunityOrigin: post._id, type }).flatMap((task) => {
        const client = store.Clients.get(task.clientId)
        // A task whose client no longer exists is skipped. Clients see each other under an alias,
        // and only the team gets full names.
        return client && seesGroupResult(context, task, store)
          ? [resultOf(task, client, context.client ? aliasOf(client) : fullName(client))]
          : []
      })
      return { allCalEvents: ranked(seen), average: averageOf(seen) }
    },
  }),

  getWorkoutResultImage: query({
    who: groupMember,
    args: [is.object({ imgId: resultPhoto })],
    run: (_, { imgId: photo }) => fileAddress('Images', photo._id, 'bigSize'),
  }),
}

function resultOf(task: CalendarEvent, client: Client, nickName: string): GroupResult {
  const whose = {
    _id: task._id,
    clientId: client._id,
    type: task.type,
    shareWithGroup: task.shareWithGroup === true,
    nickName,
    clientImg: client.imgId ? fileAddress('Images', client.imgId, 'thumbnail') : '',
  }
  if (task.type === 'workout') {
    // `images` may be one value or a list: `'a'` becomes `['a']`, and a list stays as it is.
    const { images = [], resultGeneral: { compliance, time, rpe } = {} } = task.workout
    return { ...whose, workout: { images: [images].flat(), resultGeneral: { compliance, time, rpe } } }
  }
  // Without a cardio result, the time and `rpe` are undefined.
  const { target, rpe } = ('resultCardio' in task && task.resultCardio) || {}
  return { ...whose, resultCardio: { target: { time: target?.time }, rpe } }
}
