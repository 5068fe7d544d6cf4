import {
  exerciseIdsOf,
  itemsOf,
  libraryIdOf,
  type SimpleItem,
  type SupersetMember,
  type WorkoutContent,
} from '@/records/training'
import { isNameOf } from '@/records/training/exercise'
import { t } from '@/shell/language'
import { replicas, useSubscription } from '@/shell/live'
import { selectByLang } from '@/shell/words/localTexts'

/**
 * The name that is stored in the workout, so that renaming an exercise in the library doesn't change old results. It
 * is translated into the reader's language if it is one of the library exercise's names. An exercise that the coach
 * has since taken out of the plan is marked as such.
 */
export function exerciseName(use: SimpleItem | SupersetMember): string {
  const [id, kept] =
    'exerciseId' in use
      ? [use.exerciseId, use.name_provisional]
      : [use.supersetExerciseId, use.supersetName_provisional]
  const known = replicas.Exercises.get(libraryIdOf(id))?.name
  const name = ((!kept || isNameOf(known, kept)) && selectByLang(known)) || kept
  return 'unplanned' in use ? `${name} (${t('recorded.UNPLANNED')})` : name
}

/**
 * Loads the names of a workout's exercises, for a view that needs nothing else of the library. Until they have
 * arrived, names may be in another language.
 */
export function useExerciseNames(workout: () => Pick<WorkoutContent, 'exercises'> | undefined) {
  return useSubscription(() => {
    const ids = exerciseIdsOf(itemsOf(workout() ?? {}))
    return ids.length > 0 ? ['exerciseNames', ids] : undefined
  })
}
