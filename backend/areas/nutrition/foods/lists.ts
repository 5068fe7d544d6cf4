/*
 * Lets staff read foods, both from the library and from an outside food service. The publication
 * and the count build their selector with the same helper, so type and search mean the same in
 * both; the publication alone can add a range on one nutrient. The outside calls are made in the
 * asynchronous prepare step, and run then hands over or refuses what came back.
 */
import { refuse } from '@/records'
import { FOOD_TYPES, MACROS, type FoodType } from '@/records/nutrition'
import type { Selector } from '@/store'
import { inLibrary, pageOf, searchText, staff } from '@backend/access'
import { is, method, publication, query, type ReadContext } from '@backend/engine'
import { foodService } from '@backend/outside/foods'

/**
 * These are the fields that can be filtered by range, and orders gives each of them a sort order
 * too.
 */
const nutrients = ['energy', ...MACROS] as const

/** Empty for the caller's own foods of every type. */
const listedType = is.optional(is.oneOf([...FOOD_TYPES, '']), '')

interface Wanted {
  type: FoodType | ''
  search: string
  range?: Selector
}

function listed(context: ReadContext, { type, search, range = {} }: Wanted): Selector {
  // An empty type is falsy, so the selector turns from { type: 'generic' } to { owner: <caller's
  // id> }. The assertion needs a context with a professional; both callers here ask for staff.
  const kind = type ? { type } : { owner: context.professional!._id }
  const { language } = context
  return inLibrary(context, 'Food', {
    search,
    language,
    beside: [`otherNames.${language}`],
    where: [kind, range],
  })
}

function orders(language: string) {
  const name = [`name.${language}|name.default`]
  // The name follows each field to settle ties: for 'es', energy becomes ['energy',
  // 'name.es|name.default'], so foods of equal energy come by name.
  const others = [...nutrients, 'ownerName'].map((field): [string, string[]] => [field, [field, ...name]])
  return { name, ...Object.fromEntries(others) }
}

export const foodLists = {
  allFoodv2: publication({
    who: staff,
    args: [
      is.object({
        _search: searchText,
        _macroFilter: is.optional(is.oneOf(nutrients)),
        _lowMacro: is.optional(is.number(0), 0),
        _topMacro: is.optional(is.number(0), 1000),
        _foodType: listedType,
        _toSkip: is.optional(is.whole(), 0),
        _limit: is.whole(),
        _sort: is.optional(is.object({ condition: is.text(20), direction: is.boolean })),
        _refresh: is.ignored<boolean>(),
      }),
    ],
    run(context, { _macroFilter: macro, _sort: order, ...asked }) {
      // Without a nutrient the bounds have no effect, as listed then falls back to an empty range.
      // With 'energy', a low bound of 100 and no top, this gives { energy: { $gte: 100, $lte: 1000
      // } }, both ends included.
      const range = macro && { [macro]: { $gte: asked._lowMacro, $lte: asked._topMacro } }
      const sort = order && { [order.condition]: order.direction ? (1 as const) : (-1 as const) }
      return [
        {
          from: 'Food',
          where: listed(context, { type: asked._foodType, search: asked._search, range }),
          ...pageOf({ limit: asked._limit, skip: asked._toSkip, sort }, orders(context.language)),
          count: 'foodAllCount',
        },
      ]
    },
  }),

  getCustomFoodsNumber: query({
    who: staff,
    args: [listedType, searchText],
    run: (context, type, search) => context.store.Food.count(listed(context, { type, search })),
  }),

  searchFatSecretFoods: method({
    who: staff,
    args: [
      is.object({ page_number: is.whole(), max_results: is.whole(1, 50), search_expression: searchText }),
    ],
    prepare: async (
      { settings, language },
      { page_number: page, max_results: size, search_expression: text },
    ) => foodService(settings).search({ text, page, size, language }),
    run: ({ prepared }) => prepared,
  }),

  getFatSecretFoodById: method({
    who: staff,
    args: [is.object({ id: is.id })],
    prepare: async ({ settings }, { id }) => foodService(settings).get(id),
    // The service may find nothing for an id; the caller then gets a refusal, not an empty answer.
    run: ({ prepared }) => prepared ?? refuse('food-not-found'),
  }),
}
