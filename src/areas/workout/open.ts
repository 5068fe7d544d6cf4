import type { TaskOf } from '@/records/planning'
import { openDialog } from '@/shell/kit'
import { startWorkout } from './startWorkout'

export interface CompletedView {
  /** The client's own lists let him correct his result. */
  editable?: boolean
  /** His place among the results of a group, from 1. */
  rank?: number
  /** The address of the result's photo, where the opener has asked for it. */
  photo?: string
}

export async function openCompletedWorkout(taskId: string, view: CompletedView = {}): Promise<void> {
  const toEdit = await openDialog(() => import('./completed/workoutViewForClientsModal.vue'), {
    taskId,
    ...view,
  })
  if (toEdit) await startWorkout(toEdit)
}

/** `clientId` may be left out where a client looks at his own. */
export const openExerciseHistory = (exercise: { libraryId: string; name: string }, clientId?: string) =>
  openDialog(() => import('./history/exerciseHistoryModal.vue'), {
    exerciseId: exercise.libraryId,
    name: exercise.name,
    clientId,
  })

export const openCardioHistory = (task: Pick<TaskOf<'cardio'>, 'cardioLibraryId' | 'title' | 'clientId'>) =>
  openDialog(() => import('./history/cardioHistoryModal.vue'), {
    cardioId: task.cardioLibraryId,
    name: task.title,
    clientId: task.clientId,
  })
