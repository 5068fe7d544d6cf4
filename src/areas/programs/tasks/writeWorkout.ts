import { addToLibrary, openWorkoutEditor, type WorkoutDestination } from '@/areas/training'
import type { TaskDraft } from '@/records/programs'
import { workoutTask } from './taskDrafts'

/**
 * Opens the editor on a workout for a day of a program. A new workout is also added to the library. A changed one
 * belongs to the task alone, unless the user chooses to add it.
 */
export function writeWorkout(
  place: Omit<WorkoutDestination['place'], 'to'>,
  from: TaskDraft<'workout'>['workout'] | undefined,
  take: (task: TaskDraft) => void,
  current?: WorkoutDestination['current'],
): Promise<boolean> {
  return openWorkoutEditor(
    {
      place: { to: 'program', ...place },
      offersLibrary: !!from,
      current,
      async store(content, toLibrary) {
        const _id = from && !toLibrary ? from._id : await addToLibrary(content)
        take(workoutTask({ ...content, _id }))
      },
    },
    from,
  )
}
