import { computed, ref, shallowRef, watch, watchPostEffect } from 'vue'
import type { FoodFacts, FoodType, MacroRange } from '@/records/nutrition'
import { useFoodList } from '../lists/useFoodList'

const PAGE = 20
const PAGE_OF_SEARCH = 25

/** Kept outside the function, so that the dialog opens on the same type again. */
const type = ref<FoodType>('specific')

/** The list of the dialog to choose foods. "See more" loads only the next foods and adds them to those on show. */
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
    /**
     * Without duplicates: if a colleague adds a food meanwhile, one that is already listed can appear again on the
     * next page.
     */
    foods: computed(() => [...new Map(foods.value.map((food) => [food._id, food])).values()]),
    hasMore: computed(() => total.value > foods.value.length),
    more: () => found.list.loading.value || (carried.value = foods.value),
    restart,
  }
}
