import { inject, provide, type InjectionKey } from 'vue'
import { exerciseIdsOf, type WorkoutItem } from '@/records/training'
import type { Exercise } from '@/records/training/exercise'
import { useSubscription } from '@/shell/live'

/** An item keeps no tags of its exercise, and one without a picture is drawn from them: the muscles that it works. */
export type TagsById = Record<string, Exercise['tags']>

const key: InjectionKey<() => TagsById | undefined> = Symbol()

export const provideTags = (tags: () => TagsById | undefined) => provide(key, tags)

export const injectTags = () => inject(key, () => undefined)

/** For the pictures of these items, anywhere inside the component. */
export function drawMusclesOf(items: () => WorkoutItem[]): void {
  const { answer } = useSubscription(() => ['tagsOfExercises', exerciseIdsOf(items())])
  provideTags(() => answer.value)
}
