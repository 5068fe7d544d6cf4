/*
 * Links kinds of reviewed library items to the method that validates them and to the function that
 * opens their editor. A kind may be absent from the map, so a lookup can give undefined and has to
 * be checked. Programs are opened by their id alone, the other listed kinds with the whole entry.
 */
import { openDocumentEntry } from '@/areas/forms'
import { openFood, openLibraryPlan, openRecipe } from '@/areas/nutrition'
import { openProgramEditor } from '@/areas/programs'
import { openExercise, openLibraryWorkout, openVideoSession } from '@/areas/training'
import type { ItemOf, ReviewedKind } from '@/records/library'
import type { MethodName } from '@/records'

export interface QueueEditor<Entry> {
  /**
   * The name has to begin with "validate" and also be a known method, so a misspelt one doesn't
   * compile.
   */
  validate: MethodName & `validate${string}`
  /** Opens the kind's own editor, which tells an entry from an item by `isQueueEntry`. */
  open(entry: Entry): unknown
}

/** How the queue reaches each kind's area. */
// prettier-ignore
export const editors: { [K in ReviewedKind]?: QueueEditor<ItemOf<K>> } = {
  Exercises: { validate: 'validateExercise', open: (entry) => openExercise(entry) },
  Workouts: { validate: 'validateWorkout', open: (entry) => openLibraryWorkout(entry) },
  Food: { validate: 'validateFood', open: (entry) => openFood(entry) },
  NutritionPlans: { validate: 'validateNutritionPlan', open: (entry) => openLibraryPlan(entry) },
  Recipes: { validate: 'validateRecipe', open: (entry) => openRecipe(entry) },
  FilesForClients: { validate: 'validateDocument', open: (entry) => openDocumentEntry(entry) },
  Programs: { validate: 'validateProgram', open: (entry) => openProgramEditor(entry._id) },
  VideoSessions: { validate: 'validateVideoSession', open: (entry) => openVideoSession(entry) },
}
