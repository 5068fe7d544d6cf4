/*
 * Maps a kind of reviewed content to the method that approves it and to the function that opens
 * its editor. The areas are imported inside `open`, so their code loads only when an entry is
 * opened. Kinds are optional in the map, so a lookup may give undefined and its user must handle
 * that. Most editors receive the entry itself, while programs get just its id.
 */
import type { ItemOf, ReviewedKind } from '@/records/library'
import type { MethodName } from '@/records'

export interface QueueEditor<Entry> {
  /**
   * Must be a known method whose name also begins with `validate`, so a wrong name fails to
   * compile.
   */
  validate: MethodName & `validate${string}`
  /** Opens the kind's own editor, which tells an entry from an item by `isQueueEntry`. */
  open(entry: Entry): unknown
}

/** How the queue reaches each kind's area. */
// prettier-ignore
export const editors: { [K in ReviewedKind]?: QueueEditor<ItemOf<K>> } = {
  Exercises: { validate: 'validateExercise', open: async (entry) => (await import('@/areas/training')).openExercise(entry) },
  Workouts: { validate: 'validateWorkout', open: async (entry) => (await import('@/areas/training')).openLibraryWorkout(entry) },
  Food: { validate: 'validateFood', open: async (entry) => (await import('@/areas/nutrition')).openFood(entry) },
  NutritionPlans: { validate: 'validateNutritionPlan', open: async (entry) => (await import('@/areas/nutrition')).openLibraryPlan(entry) },
  Recipes: { validate: 'validateRecipe', open: async (entry) => (await import('@/areas/nutrition')).openRecipe(entry) },
  FilesForClients: { validate: 'validateDocument', open: async (entry) => (await import('@/areas/forms')).openDocumentEntry(entry) },
  Programs: { validate: 'validateProgram', open: async (entry) => (await import('@/areas/programs')).openProgramEditor({ programId: entry._id }) },
  VideoSessions: { validate: 'validateVideoSession', open: async (entry) => (await import('@/areas/training')).openVideoSession(entry) },
}
