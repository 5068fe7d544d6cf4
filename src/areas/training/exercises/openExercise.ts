import type { Exercise } from '@/records/training/exercise'
import { openDialog } from '@/shell/kit'

/** An exercise of the library or of the review queue; without one, a new one is made, which begins with `firstTags`. */
export function openExercise(exercise?: Exercise, firstTags?: string[]) {
  return openDialog(() => import('./editor/viewExerciseModal.vue'), { exercise, firstTags })
}
