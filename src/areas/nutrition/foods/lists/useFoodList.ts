import { computed } from 'vue'
import {
  externalPart,
  getShowFatSecretInfoFlag,
  type FoodFacts,
  type FoodType,
  type MacroRange,
} from '@/records/nutrition'
import { useQuestion } from '@/shell/kit'
import { getAppliedLanguage } from '@/shell/language'
import { caller, qvCall, useSubscription } from '@/shell/live'

export interface WantedFoods {
  /** Empty for the reader's own, of every type. */
  type: FoodType | ''
  search: string
  range?: MacroRange
  sort?: { condition: string; direction: boolean }
  skip: number
  limit: number
  /** A list that keeps what it skips tells the backend how long it is to be in all. */
  grows?: boolean
}

export const hasExternalFoods = (type: FoodType | '') => getShowFatSecretInfoFlag(type, caller().professional)

/** A part of the list of foods: the library's, which never wait for the others, and after them the external database's. */
export function useFoodList(wanted: () => WantedFoods) {
  const library = useSubscription(() => {
    const {
      type,
      search,
      range,
      skip,
      limit,
      grows,
      sort = { condition: 'name', direction: true },
    } = wanted()
    return [
      'allFoodv2',
      {
        _search: search,
        _macroFilter: range?.macro,
        _lowMacro: range?.low,
        _topMacro: range?.top,
        _foodType: type,
        _toSkip: skip,
        _limit: grows ? skip + limit : limit,
        _sort: sort,
      },
    ]
  })
  const inLibrary = computed(() => library.count('foodAllCount'))

  /** The external database cannot be asked for a range. */
  const isMerged = computed(() => hasExternalFoods(wanted().type) && !wanted().range)

  // Asked once the library has answered. A food more or less there moves the external ones, and so does another language.
  const settled = computed<WantedFoods | undefined>((before) => {
    if (!isMerged.value) return undefined
    const now = { ...wanted(), inLibrary: inLibrary.value, language: getAppliedLanguage() }
    return library.loading.value ? before : now
  })
  const external = useQuestion(() => settled.value, askExternal)
  const loading = computed(() => library.loading.value || external.loading.value)

  return {
    isMerged,
    isExternalDown: computed(() => !!external.error.value),
    list: { ...library, loading },
    /** While this holds, the `items` are those that were wanted before. */
    isOutdated: library.loading,
    items: computed((): FoodFacts[] => [
      ...library.page('Food').slice(0, wanted().limit),
      ...((!loading.value && external.answer.value?.foods) || []),
    ]),
    total: computed(() => inLibrary.value + (external.answer.value?.total ?? 0)),
  }
}

async function askExternal(wanted: WantedFoods) {
  const inLibrary = await qvCall('getCustomFoodsNumber', wanted.type, wanted.search)
  const { page, size, from, to } = externalPart(wanted, inLibrary)
  const { foods, totalFoods } = await qvCall('searchFatSecretFoods', {
    page_number: page,
    max_results: size,
    search_expression: wanted.search,
  })
  return { foods: foods.slice(from, to), total: totalFoods }
}
