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
  /** Empty to list the user's own foods of all types. */
  type: FoodType | ''
  search: string
  range?: MacroRange
  sort?: { condition: string; direction: boolean }
  skip: number
  limit: number
  /** For a list that keeps the earlier pages on show: the subscription then covers them too. */
  grows?: boolean
}

export const hasExternalFoods = (type: FoodType | '') => getShowFatSecretInfoFlag(type, caller().professional)

/**
 * One page of the list of foods: first the library's, then those of the external database, for which the library's
 * never wait.
 */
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

  /** The external database can't filter by a range of macronutrients, so it is left out then. */
  const isMerged = computed(() => hasExternalFoods(wanted().type) && !wanted().range)

  // The external foods are loaded after the library has answered, because the number of library foods decides where
  // they begin. They are loaded again when that number or the language changes.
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
    /** While this is true, the `items` are still those of the previous search or page. */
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
