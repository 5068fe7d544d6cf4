import type { TaskOf } from '@/records/planning'
import { openDialog } from '@/shell/kit'
import { startWorkout } from './startWorkout'

export interface CompletedView {
  /** Offers the client to correct the result; only set where he opens it from his own lists. */
  editable?: boolean
  /** The client's rank among the results of a group, from 1. */
  rank?: number
  /** The address of the result's photo, if the caller has already loaded it. */
  photo?: string
}

export async function openCompletedWorkout(taskId: string, view: CompletedView = {}): Promise<void> {
  const toEdit = await openDialog(() => import('./completed/workoutViewForClientsModal.vue'), {
    taskId,
    ...view,
  })
  if (toEdit) await startWorkout(toEdit)
}

/** Leave `clientId` out when a client looks at his own history. */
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
