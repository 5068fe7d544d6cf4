/*
 * Answers which recipes somebody gets to see. The lists go through `listed`, which starts from
 * what a client or a member of staff may see and adds language, search and further conditions.
 * What a plan names is looked up by id within the team and the catalogue instead, without those
 * conditions.
 */
import { refuse, teamAround } from '@/records'
import { PLATFORM } from '@/records/library'
import { isHiddenFromClients } from '@/records/nutrition'
import type { Selector } from '@/store'
import {
  itemsSeenBy,
  libraryItem,
  matching,
  pageOf,
  searchText,
  signedIn,
  staff,
  approvedItems,
} from '@backend/access'
import { is, publication, query, type ReadContext } from '@backend/engine'

/**
 * `false` sorts before `true`, so the team's own recipes precede the catalogue, and names decide
 * within each group.
 */
const ownFirst = { name: ['public', 'name'] }

const tags = is.list(is.text(100))
const tagsCondition = is.optional(is.either([is.object({ $in: tags }), is.object({ $all: tags })]))

/** The team's recipes and the catalogue. */
const within = (context: ReadContext): Selector => ({
  team: { $in: [teamAround(context) ?? refuse('not-allowed'), PLATFORM] },
})

/** The recipes for a client's lists: without those of the catalogue that the professional has hidden. */
function shownToClient(context: ReadContext): Selector {
  // Catalogue recipes are checked one by one against the leader's settings, and the hidden ids end
  // up in `$nin`.
  const { Professionals, Recipes } = context.store
  const leader = Professionals.get(teamAround(context) ?? '')
  const catalogue = Recipes.find({ team: PLATFORM }).map(({ _id }) => _id)
  return {
    ...within(context),
    _id: { $nin: catalogue.filter((id) => isHiddenFromClients(leader, id)) },
    ...approvedItems(context, leader?._id),
  }
}

/**
 * The recipes for the caller's lists. The catalogue has each recipe once for every language, so only those in the
 * caller's language are listed.
 */
function listed(context: ReadContext, search = '', ...where: Selector[]): Selector {
  const seen = context.client ? shownToClient(context) : itemsSeenBy(context)
  // Everything goes into one `$and`, so that a condition on a key such as `public` can't replace
  // one in `seen`. For the same reason `seen` must not bring an `$and` of its own.
  const inHisLanguage = { $or: [{ public: false }, { language: context.language }] }
  return { ...seen, $and: [inHisLanguage, ...where, ...matching(search, ['name'])] }
}

export const lists = {
  allRecipesV2: publication({
    who: signedIn,
    args: [
      searchText,
      is.boolean,
      is.whole(),
      is.boolean,
      tagsCondition,
      is.ignored<boolean>(),
      is.optional(is.whole(), 0),
    ],
    run(context, search, catalogue, limit, mine, tags, _, skip) {
      // With neither source chosen, `$in` is empty and nothing matches.
      const sources = { public: { $in: [...(catalogue ? [true] : []), ...(mine ? [false] : [])] } }
      const where = listed(context, search, sources, tags ? { tags } : {})
      return [{ from: 'Recipes', where, ...pageOf({ limit, skip }, ownFirst), count: 'recipesAllCount' }]
    },
  }),

  allTagsRecipes: query({
    who: staff,
    args: [],
    run(context) {
      const tags = new Set(context.store.Recipes.find(listed(context)).flatMap(({ tags }) => tags))
      return { tags: [...tags].sort((a, b) => a.localeCompare(b)) }
    },
  }),

  /** Includes deleted and hidden recipes, since plans go on naming them. */
  recipesNutritionPlan: publication({
    who: signedIn,
    args: [is.object({ recipesId: is.optional(is.list(is.id, 2000), []) })],
    // An id of another team is left out without an error.
    run: (context, { recipesId }) => [
      { from: 'Recipes', where: { _id: { $in: recipesId }, ...within(context) } },
    ],
  }),

  'nutrition.getRecipesProfessional': query({
    who: staff,
    args: [searchText, is.optional(is.whole(), 20)],
    run(context, search, max) {
      const { Recipes } = context.store
      // The same selector serves both, so the total also counts recipes beyond the limit.
      const where = listed(context, search)
      return {
        recipes: Recipes.find(where, { sort: { public: 1, name: 1 }, limit: Math.min(max, 1000) }),
        totalRecipes: Recipes.count(where),
      }
    },
  }),

  'nutrition.getRecipeById': query({
    who: staff,
    args: [libraryItem('Recipes')],
    run: (_, recipe) => recipe,
  }),
}
