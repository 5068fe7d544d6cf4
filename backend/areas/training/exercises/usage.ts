import { mayDeleteItem } from '@/records/library'
import { itemsOf, markRemoved, usesExercise } from '@/records/training'
import { inLibrary, leaderOfStaff, shelvesOf, staff, type StaffContext } from '@backend/access'
import { is, method, publication, query, type ReadContext } from '@backend/engine'

/**
 * The caller's workouts that contain an exercise. The id isn't checked, since only the caller's own workouts are
 * returned.
 */
const seenWorkoutsWith = (context: ReadContext, id: string) =>
  context.store.Workouts.find(inLibrary(context, 'Workouts'), { sort: { name: 1 } }).filter((workout) =>
    usesExercise(itemsOf(workout), id),
  )

/**
 * Marks a deleted exercise in all workouts of the team: also in those that the caller doesn't see, and in versions in
 * review.
 */
export function markInWorkouts({ store, team }: StaffContext, id: string): void {
  for (const shelf of shelvesOf(store, 'Workouts'))
    for (const workout of shelf.find({ team }))
      if (usesExercise(itemsOf(workout), id))
        shelf.update(workout._id, { exercises: markRemoved(itemsOf(workout), id) })
}

export const usage = {
  checklWorkoutsByExerciseId: query({
    who: staff,
    args: [is.id],
    run: (context, id) => seenWorkoutsWith(context, id).map(({ name }) => name),
  }),

  workoutsByExerciseId: publication({
    who: staff,
    args: [is.id],
    run(context, id) {
      const ids = seenWorkoutsWith(context, id).map(({ _id }) => _id)
      return [
        { from: 'Workouts', where: { _id: { $in: ids } }, sort: { name: 1 }, limit: 100, fields: ['name'] },
      ]
    },
  }),

  updateExercisesInWorkouts: method({
    who: staff,
    args: [
      is.record('Exercises', (context, exercise) => mayDeleteItem(context, exercise, leaderOfStaff(context))),
    ],
    run(context, { _id, removed }) {
      // An exercise that is only in review comes back, so it isn't marked as deleted.
      if (removed && !context.store.ItemsToValidate.get(_id)) markInWorkouts(context, _id)
    },
  }),
}
