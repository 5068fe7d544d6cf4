import { mayDeleteItem } from '@/records/library'
import { itemsOf, markRemoved, usesExercise, type Workout } from '@/records/training'
import type { Selector } from '@/store'
import { inLibrary, leaderOf, staff, type StaffContext } from '@backend/access'
import { is, method, publication, query, type ReadContext } from '@backend/engine'

function workoutsWith({ store }: ReadContext, id: string, among: Selector): Workout[] {
  return store.Workouts.find(among, { sort: { name: 1 } }).filter((one) => usesExercise(itemsOf(one), id))
}

/** Any id will do, also that of an entry of the queue: the answer is made of the caller's own workouts. */
const seenWorkoutsWith = (context: ReadContext, id: string) =>
  workoutsWith(context, id, inLibrary(context, 'Workouts'))

/** In all the team's workouts, also those that whoever deleted the exercise doesn't see. */
export function markInWorkouts(context: StaffContext, id: string): void {
  for (const workout of workoutsWith(context, id, { team: context.team })) {
    context.store.Workouts.update(workout._id, { exercises: markRemoved(itemsOf(workout), id) })
  }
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
      is.record('Exercises', (context, exercise) => mayDeleteItem(context, exercise, leaderOf(context))),
    ],
    run(context, { _id, removed }) {
      // One that is only away for review comes back.
      if (removed && !context.store.ItemsToValidate.get(_id)) markInWorkouts(context, _id)
    },
  }),
}
