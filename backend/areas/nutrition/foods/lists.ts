import { refuse } from '@/records'
import { FOOD_TYPES, MACROS, type FoodType } from '@/records/nutrition'
import type { Selector } from '@/store'
import { languageOf } from '@/texts'
import { inLibrary, pageOf, searchText, staff } from '@backend/access'
import { is, method, publication, query, type ReadContext } from '@backend/engine'
import { foodService } from '@backend/outside/foods'

const nutrients = ['energy', ...MACROS] as const

/** Empty for the caller's own foods of every type. */
const listedType = is.optional(is.oneOf([...FOOD_TYPES, '']), '')

/** The language of the page, which its account does not always know. Where neither says, all names are searched. */
const reading = is.made(
  is.optional(is.text(20), ''),
  (code, { user }) => languageOf(code) ?? languageOf(user?.profile.language),
)

interface Wanted {
  type: FoodType | ''
  search: string
  language: string | undefined
  range?: Selector
}

function listed(context: ReadContext, { type, search, language, range = {} }: Wanted): Selector {
  const kind = type ? { type } : { owner: context.professional!._id }
  return inLibrary(context, 'Food', { search, language, where: [kind, range] })
}

function orders(language = 'default') {
  const name = [`name.${language}`, 'name.default']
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
        _language: reading,
        _refresh: is.ignored<boolean>(),
      }),
    ],
    run(context, { _macroFilter: macro, _sort: order, _language: language, ...asked }) {
      const range = macro && { [macro]: { $gte: asked._lowMacro, $lte: asked._topMacro } }
      const sort = order && { [order.condition]: order.direction ? (1 as const) : (-1 as const) }
      return [
        {
          from: 'Food',
          where: listed(context, { type: asked._foodType, search: asked._search, language, range }),
          ...pageOf({ limit: asked._limit, skip: asked._toSkip, sort }, orders(language)),
          count: 'foodAllCount',
        },
      ]
    },
  }),

  getCustomFoodsNumber: query({
    who: staff,
    args: [listedType, searchText, reading],
    run: (context, type, search, language) =>
      context.store.Food.count(listed(context, { type, search, language })),
  }),

  searchFatSecretFoods: method({
    who: staff,
    args: [
      is.object({ page_number: is.whole(), max_results: is.whole(1, 50), search_expression: searchText }),
    ],
    prepare: async (
      { settings, user, language },
      { page_number: page, max_results: size, search_expression: text },
    ) =>
      foodService(settings).search({
        text,
        page,
        size,
        language: languageOf(user.profile.language ?? language) ?? 'en',
      }),
    run: ({ prepared }) => prepared,
  }),

  getFatSecretFoodById: method({
    who: staff,
    args: [is.object({ id: is.id })],
    prepare: async ({ settings }, { id }) => foodService(settings).get(id),
    run: ({ prepared }) => prepared ?? refuse('food-not-found'),
  }),
}
