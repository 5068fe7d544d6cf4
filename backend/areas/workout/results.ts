/*
 * Stores what was done in a workout, and takes it back. Entered items are merged into the stored
 * plan, the compliance is worked out from the merged list, and `completeTask` writes the whole
 * result at once. `resetWorkoutResults` clears the same fields again, so a field added to one
 * belongs in the other as well.
 */
import { isStaff, refuse } from '@/records'
import { executionDay } from '@/records/planning'
import { itemsOf, WORKOUT_LIMITS, type WorkoutItem } from '@/records/training'
import {
  reopened,
  RESULT_LIMITS as most,
  setsDone,
  sharingOf,
  withEntries,
  withoutEmptied,
  workoutCompliance,
} from '@/records/workout'
import { same } from '@/store'
import { pastDay, signedIn } from '@backend/access'
import { sharesWithGroup } from '@backend/areas/planning/takingUp'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { changeTask, completeTask } from '@backend/areas/planning/writing'
import { itemShape, written } from '@backend/areas/training/workouts/shape'
import { is, method } from '@backend/engine'
import { workoutTask } from './access'

const whole = written(/^\d*$/, 6)
/**
 * Empty strings pass, as a set may be left open. As a weight, `61.23` passes, while `-5` and
 * `61.234` don't.
 */
const set = is.object({ reps: whole, weight: written(/^(\d+(\.\d{1,2})?)?$/, 8) })
const performedItem = itemShape({
  result: is.optional(is.object({ sets: is.list(set, WORKOUT_LIMITS.count) })),
})

const general = is.object({
  comments: is.optional(is.text(most.comment), ''),
  rpe: is.optional(written(/^([1-9]|10)$/, 2)),
  rate: is.optional(is.whole(1, most.stars)),
  time: is.optional(is.object({ hours: whole, minutes: whole, seconds: whole })),
  dateCompleted: is.either([is.day, is.date]),
})

/**
 * Checks the kind of image only. Whose photo it is can be compared once the task is known, in
 * `run`.
 */
const photo = is.record('Images', (_caller, { meta }) => meta.type === 'resultWorkoutPhoto', 'file-not-found')

const doneOf = (items: WorkoutItem[]) => items.map((item) => setsDone(item).done)

export const results = {
  /**
   * From the items, only the results are taken: the plan is the coach's. Who has entered them follows from the
   * caller.
   */
  setWorkoutResults: method({
    who: signedIn,
    args: [
      workoutTask,
      is.list(is.nullable(performedItem), WORKOUT_LIMITS.items),
      general,
      is.list(photo, most.photos),
      is.nullable(is.boolean),
      is.ignored<boolean>(),
    ],
    run(context, task, entered, { dateCompleted: when, ...said }, photos, share) {
      // The first result overwrites nothing, also if the coach has changed the plan meanwhile.
      if (task.completed) context.refuseIfChangedSince(task)
      if (photos.some(({ meta }) => meta.clientId !== task.clientId)) refuse('file-not-found')
      const before = itemsOf(task.workout)
      const exercises = withoutEmptied(withEntries(task.workout, itemsOf({ exercises: entered })))
      // Merging can make the list longer than what was sent. A plan that is already above the
      // limit may keep its length, but not grow.
      if (exercises.length > Math.max(before.length, WORKOUT_LIMITS.items)) refuse('invalid-argument')
      // One more set entered makes the two lists differ, so `earlier` stays undefined and the
      // compliance is worked out anew.
      const isAsDone = same(doneOf(before), doneOf(exercises))
      // The plan may have changed since the workout was done. Correcting something else must not change its
      // compliance.
      const earlier = isAsDone && task.completed ? task.workout.resultGeneral?.compliance : undefined
      // A string is already a calendar day and is taken as it is; a moment becomes the day it
      // falls on in the client's time zone. Either is stored as midnight UTC, so `2026-03-01`
      // becomes `2026-03-01T00:00Z`.
      const day =
        typeof when === 'string' ? when : executionDay(zoneOfClient(context.store, task.clientId), when)
      completeTask(context, task, {
        'workout.exercises': exercises,
        'workout.images': photos.map(({ _id }) => _id),
        'workout.resultGeneral': {
          ...said,
          dateCompleted: pastDay(new Date(`${day}T00:00Z`), context),
          compliance: earlier ?? workoutCompliance(exercises),
        },
        shareWithGroup: sharingOf(task, share && sharesWithGroup(context, task)),
        completedByProfessional: isStaff(context.user) || undefined,
      })
    },
  }),

  resetWorkoutResults: method({
    who: signedIn,
    args: [is.object({ _id: workoutTask })],
    run(context, { _id: task }) {
      changeTask(context, task, {
        completed: false,
        'workout.exercises': withoutEmptied(reopened(itemsOf(task.workout))),
        'workout.images': undefined,
        'workout.resultGeneral': undefined,
        shareWithGroup: undefined,
        completedByProfessional: undefined,
      })
      // Read again, so that the caller gets the task as it is after the change.
      return context.store.CalEvents.get(task._id)!
    },
  }),
}
