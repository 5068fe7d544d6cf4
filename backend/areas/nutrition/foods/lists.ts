import { preferencesOf, refuse } from '@/records'
import { FOOD_TYPES, MACROS, type FoodType } from '@/records/nutrition'
import type { Selector } from '@/store'
import { languageOf } from '@/texts'
import { inLibrary, pageOf, searchText, staff } from '@backend/access'
import { is, method, publication, query, type ReadContext } from '@backend/engine'
import { foodService } from '@backend/outside/foods'

const nutrients = ['energy', ...MACROS] as const

/** Empty for the caller's own foods of every type. */
const listedType = is.optional(is.oneOf([...FOOD_TYPES, '']), '')

function languageOfReader({ user, professional }: ReadContext): string {
  return (
    languageOf(user?.profile.language) ??
    languageOf(preferencesOf(professional).settings.language) ??
    'default'
  )
}

function listed(context: ReadContext, type: FoodType | '', search: string, range: Selector = {}): Selector {
  const kind = type ? { type } : { owner: context.professional!._id }
  return inLibrary(context, 'Food', { search, language: languageOfReader(context), where: [kind, range] })
}

function orders(context: ReadContext) {
  const name = [`name.${languageOfReader(context)}`, 'name.default']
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
        _sort: is.optional(is.object({ condition: is.text(20), direction: is.flag })),
        _refresh: is.ignored<boolean>(),
      }),
    ],
    run(context, { _macroFilter: macro, _sort: order, ...asked }) {
      const range = macro && { [macro]: { $gte: asked._lowMacro, $lte: asked._topMacro } }
      const sort = order && { [order.condition]: order.direction ? (1 as const) : (-1 as const) }
      return [
        {
          from: 'Food',
          where: listed(context, asked._foodType, asked._search, range),
          ...pageOf({ limit: asked._limit, skip: asked._toSkip, sort }, orders(context)),
          count: 'foodAllCount',
        },
      ]
    },
  }),

  getCustomFoodsNumber: query({
    who: staff,
    args: [listedType, searchText],
    run: (context, type, search) => context.store.Food.count(listed(context, type, search)),
  }),

  searchFatSecretFoods: method({
    who: staff,
    args: [
      is.object({ page_number: is.whole(), max_results: is.whole(1, 50), search_expression: searchText }),
    ],
    prepare: async (context, { page_number: page, max_results: size, search_expression: text }) =>
      foodService(context.settings).search({ text, page, size, language: languageOfReader(context) }),
    run: ({ prepared }) => prepared,
  }),

  getFatSecretFoodById: method({
    who: staff,
    args: [is.object({ id: is.id })],
    prepare: async ({ settings }, { id }) => foodService(settings).get(id),
    run: ({ prepared }) => prepared ?? refuse('food-not-found'),
  }),
}
