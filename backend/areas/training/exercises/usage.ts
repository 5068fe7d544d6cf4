import { mayDeleteItem } from '@/records/library'
import { itemsOf, markRemoved, usesExercise } from '@/records/training'
import { inLibrary, leaderOfStaff, shelvesOf, staff, type StaffContext } from '@backend/access'
import { is, method, publication, query, type ReadContext } from '@backend/engine'

/** Any id will do, also that of an entry of the queue: the answer is made of the caller's own workouts. */
const seenWorkoutsWith = (context: ReadContext, id: string) =>
  context.store.Workouts.find(inLibrary(context, 'Workouts'), { sort: { name: 1 } }).filter((workout) =>
    usesExercise(itemsOf(workout), id),
  )

/** In all the team's workouts, also those that whoever deleted the exercise doesn't see, and changes that wait for review. */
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
      // One that is only away for review comes back.
      if (removed && !context.store.ItemsToValidate.get(_id)) markInWorkouts(context, _id)
    },
  }),
}
