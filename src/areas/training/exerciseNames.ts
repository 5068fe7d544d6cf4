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
 * What the workout has kept of it, so that a new name in the library renames no old result; in the reader's language where
 * that is one of the library's names. One that only its client's record still holds says so.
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

/** Brings the names to a view that needs nothing else of the library. Until they are there it may speak another language. */
export function useExerciseNames(workout: () => Pick<WorkoutContent, 'exercises'> | undefined) {
  return useSubscription(() => {
    const ids = exerciseIdsOf(itemsOf(workout() ?? {}))
    return ids.length > 0 ? ['exerciseNames', ids] : undefined
  })
}
