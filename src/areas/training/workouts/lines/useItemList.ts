import { computed, reactive, ref, type Ref } from 'vue'
import { itemId, type WorkoutContent, type WorkoutItem } from '@/records/training'
import { useExerciseNames } from '../../exerciseNames'

export type ItemList = ReturnType<typeof useItemList>

/** The items of the workout in an editor, and which rows are ticked. */
export function useItemList(workout: Ref<WorkoutContent>) {
  const ticked = ref<string[]>([])
  const items = computed(() => workout.value.exercises)
  useExerciseNames(() => workout.value)

  const allTicked = computed({
    get: () => items.value.length > 0 && items.value.every((item) => ticked.value.includes(itemId(item))),
    set: (all) => (ticked.value = all ? items.value.map(itemId) : []),
  })

  /** Blocks have no checkbox. Only `allTicked` ticks them, and ticking any single row unticks them again. */
  function tick(row: string, on: boolean): void {
    const blocks = items.value.filter(({ type }) => type === 'block').map(itemId)
    const others = ticked.value.filter((id) => id !== row && !blocks.includes(id))
    ticked.value = on ? [...others, row] : others
  }

  /** For operations that only add at the end: the ids of the other rows stay the same, so they can stay ticked. */
  function append(operation: (items: WorkoutItem[]) => WorkoutItem[]): void {
    workout.value.exercises = operation(items.value)
  }

  function change(operation: (items: WorkoutItem[], ticked: string[]) => WorkoutItem[]): void {
    workout.value.exercises = operation(items.value, ticked.value)
    ticked.value = []
  }

  return reactive({ items, ticked, allTicked, tick, append, change })
}
