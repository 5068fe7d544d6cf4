/*
 * Applies workout edits to the records held in the browser, with the library's helpers doing the
 * actual change. Each method first looks its record up and does nothing if it isn't there. Sent
 * content passes through `planOf`, which picks out the fields of the plan and makes the rounds of
 * supersets whole.
 */
import { addItem, changeEntry, changeItem, removeItem, sendBackToQueue } from '../library'
import { copyName } from '../library/copyName'
import type { MethodContext } from '../method'
import { sanitizeRoundsNumber, WORKOUT_LIMITS, type Workout, type WorkoutContent } from './workouts'

export function addCopy(context: MethodContext, workout: Workout): Workout {
  // The limit is handed over because the name of a copy has to fit the same length as any workout
  // name.
  const name = copyName(workout.name, context.user?.profile.language, WORKOUT_LIMITS.name)
  return addItem(context, 'Workouts', { ...workout, name })
}

/** Whose a workout is can't be changed by sending it. */
const planOf = ({ name, description, mode, exercises }: WorkoutContent): WorkoutContent => ({
  name,
  description,
  ...(mode && { mode }),
  exercises: sanitizeRoundsNumber({ exercises }),
})

/** What the browser shows before the backend has answered, of the records that it holds. */
export const workoutMethods = {
  duplicateWorkout(context: MethodContext, id: string) {
    const workout = context.store.Workouts.get(id)
    if (workout) addCopy(context, workout)
  },
  removeWorkout(context: MethodContext, id: string) {
    if (context.store.Workouts.get(id)) removeItem(context, 'Workouts', id)
  },
  updateWorkout(context: MethodContext, sent: unknown, id: string) {
    // Rounds are corrected in the sent items themselves, so '3.5' becomes 3 there too. Without a
    // mode, the change has no such field at all.
    if (context.store.Workouts.get(id)) changeItem(context, 'Workouts', id, planOf(sent as WorkoutContent))
  },
  updateWorkoutReturnValidation(context: MethodContext, sent: unknown, id: string) {
    if (context.store.Workouts.get(id))
      sendBackToQueue(context, 'Workouts', id, planOf(sent as WorkoutContent))
  },
  updateWorkoutToValidate(context: MethodContext, sent: unknown, id: string) {
    // The id is looked up among the entries waiting for validation, not among the workouts.
    if (context.store.ItemsToValidate.get(id)) changeEntry(context, id, planOf(sent as WorkoutContent))
  },
}
