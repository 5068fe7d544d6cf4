import { refuse } from '@/records'
import { dayIn, takesResult, taskDate } from '@/records/planning'
import { RESULT_LIMITS as most, sharingOf } from '@/records/workout'
import { theClient } from '@backend/access'
import { zoneOnScreen } from '@backend/areas/accounts/whereabouts'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { sharesWithGroup } from '@backend/areas/planning/takingUp'
import { mayRecordTask } from '@backend/areas/planning/visible'
import { completeTask } from '@backend/areas/planning/writing'
import { written } from '@backend/areas/training/workouts/shape'
import { is, method } from '@backend/engine'

const ratedTask = is.transformed(is.record('CalEvents', mayRecordTask), (task) =>
  takesResult(task) ? task : refuse('invalid-argument'),
)

const whole = written(/^\d*$/, 6)

const result = is.partial({
  target: is.partial({
    distance: written(/^(\d+([.,]\d+)?)?$/, 10),
    calories: whole,
    time: is.object({ hours: whole, minutes: whole, seconds: whole }),
  }),
  comments: is.text(most.comment),
  rpe: written(/^([1-9]|10)$/, 2),
  rate: is.whole(1, most.stars),
})

export const results = {
  /**
   * Stores the result of a cardio activity, a video or a live session. Parts that the form doesn't ask for, such as
   * photos, stay as they are.
   */
  setResults: method({
    who: theClient,
    args: [ratedTask, result, is.optional(is.boolean)],
    run(context, task, said, share) {
      if (!task.removed) context.refuseIfChangedSince(task)
      const before = task.resultCardio
      // A live session is completed on its own day. Other tasks may be done on another day than planned.
      const today = dayIn(zoneOnScreen(context), context.now)
      const dateCompleted = taskDate(zoneOfClient(context.store, task.clientId), task.type, today)
      const done = task.type !== 'liveSession' && !task.completed && { dateCompleted }
      completeTask(context, task, {
        resultCardio: { ...before, ...said, target: { ...before?.target, ...said.target, ...done } },
        shareWithGroup: sharingOf(task, share && sharesWithGroup(context, task)),
      })
    },
  }),
}
