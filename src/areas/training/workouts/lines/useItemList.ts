import { computed, reactive, ref, type Ref } from 'vue'
import { itemId, type WorkoutContent, type WorkoutItem } from '@/records/training'
import { useExerciseNames } from '../../exerciseNames'

export type ItemList = ReturnType<typeof useItemList>

/** The items of an editor's working copy, and which of their rows are ticked. */
export function useItemList(workout: Ref<WorkoutContent>) {
  const ticked = ref<string[]>([])
  const items = computed(() => workout.value.exercises)
  useExerciseNames(() => workout.value)

  const allTicked = computed({
    get: () => items.value.length > 0 && items.value.every((item) => ticked.value.includes(itemId(item))),
    set: (all) => (ticked.value = all ? items.value.map(itemId) : []),
  })

  /** Blocks have no box, and are ticked only along with everything else. */
  function tick(row: string, on: boolean): void {
    const blocks = items.value.filter(({ type }) => type === 'block').map(itemId)
    const others = ticked.value.filter((id) => id !== row && !blocks.includes(id))
    ticked.value = on ? [...others, row] : others
  }

  /** For what adds at the end, and so leaves the ids of the ticked rows as they are. */
  function append(operation: (items: WorkoutItem[]) => WorkoutItem[]): void {
    workout.value.exercises = operation(items.value)
  }

  function change(operation: (items: WorkoutItem[], ticked: string[]) => WorkoutItem[]): void {
    workout.value.exercises = operation(items.value, ticked.value)
    ticked.value = []
  }

  return reactive({ items, ticked, allTicked, tick, append, change })
}
