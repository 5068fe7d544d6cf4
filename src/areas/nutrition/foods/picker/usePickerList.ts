import { computed, ref, shallowRef, watch, watchPostEffect } from 'vue'
import type { FoodFacts, FoodType, MacroRange } from '@/records/nutrition'
import { useFoodList } from '../lists/useFoodList'

const PAGE = 20
const PAGE_OF_SEARCH = 25

/** Outlives the picker, which opens on it again. */
const type = ref<FoodType>('specific')

/** A list that grows by "see more": what is listed stays, and only the next foods are asked for. */
export function usePickerList(startsOn = type.value) {
  type.value = startsOn
  const search = ref('')
  const range = shallowRef<MacroRange>()
  const carried = shallowRef<FoodFacts[]>([])
  const restart = () => (carried.value = [])
  watch([type, search, range], restart, { flush: 'sync' })

  const { items, total, isOutdated, ...found } = useFoodList(() => ({
    type: type.value,
    search: search.value,
    range: range.value,
    skip: carried.value.length,
    limit: search.value && !carried.value.length ? PAGE_OF_SEARCH : PAGE,
    grows: true,
  }))

  const foods = shallowRef<FoodFacts[]>([])
  watchPostEffect(() => {
    if (!isOutdated.value) foods.value = [...carried.value, ...items.value]
  })

  return {
    ...found,
    type,
    search,
    range,
    /** A colleague's new food can push one that is listed on to the next page. */
    foods: computed(() => [...new Map(foods.value.map((food) => [food._id, food])).values()]),
    hasMore: computed(() => total.value > foods.value.length),
    more: () => found.list.loading.value || (carried.value = foods.value),
    restart,
  }
}
