import { addToLibrary, openWorkoutEditor, type WorkoutDestination } from '@/areas/training'
import type { TaskDraft } from '@/records/programs'
import { workoutTask } from './taskDrafts'

/** A new workout goes into the library too. A changed one is the task's alone, unless its writer says otherwise. */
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
