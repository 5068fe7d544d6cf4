/*
 * Checks recipes from the outside, through the methods and subscriptions that pages use. Before
 * each test a fresh backend is filled with two teams and a client, and a page is opened for each
 * person. The tests then compare what these pages get for the same recipes, which shows the limits
 * between teams, colleagues and clients.
 */
import { existsSync } from 'node:fs'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { macrosFor, type RecipeFields } from '@/records/nutrition'
import { addClientOf, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'
import { catalogueRecipes } from './catalogue'
import { preparationIn } from './catalogue/dish'

let backend: Awaited<ReturnType<typeof startTestBackend>>
/** Ann leads Carl, who sees only what is his, and trains Eva; Rob has a team of his own. */
let ann: TestPage, carl: TestPage, eva: TestPage, rob: TestPage

beforeEach(async () => {
  backend = await startTestBackend((context) => {
    addStaff(context, 'ann', { preferences: { colab: { visibility: 'own_content' } } })
    addStaff(context, 'carl', { leader: 'ann' })
    addStaff(context, 'rob')
    addClientOf(context, 'ann', 'eva')
  })
  ann = await backend.open('ann')
  carl = await backend.open('carl')
  eva = await backend.open('eva')
  rob = await backend.open('rob')
})
afterEach(() => backend.stop())

/**
 * The end of an id is the language: `pumpkin-soup--de` is another record.
 */
const soup = 'pumpkin-soup--en'
const recipe = (name: string, tags: string[] = [], rations = 4): RecipeFields => ({
  name,
  tags,
  description: '',
  url: false,
  images: false,
  preparation: preparationIn({ rations, duration: '00:20', foods: { 'white-rice': 200 } }, 'en'),
})

/**
 * Returns the ids in the order of the list. The fixed arguments are a limit of 20, the ignored
 * flag and no skipped rows.
 */
async function listed(
  page: TestPage,
  { search = '', catalogue = true, mine = true, tags = null as unknown } = {},
) {
  const { state } = await page.subscribe('allRecipesV2', search, catalogue, 20, mine, tags, false, 0)
  return state.pages?.recipes ?? []
}

/**
 * Returns those of the given ids whose records have reached the page, in the order given. It is
 * empty as long as the subscription isn't ready.
 */
async function namedByPlan(page: TestPage, ...recipesId: string[]) {
  const subscription = await page.subscribe('recipesNutritionPlan', { recipesId })
  return recipesId.filter((id) => subscription.state.ready && page.records.Recipes.get(id))
}

test('a row keeps whose its food was, unless it names another team', async () => {
  const fields = recipe('Rice')
  const [row] = fields.preparation.foodList
  const makers = [
    { owner: 'carl', team: 'ann' },
    { owner: 'rob', team: 'rob' },
  ]
  // The same food twice: once from Ann's own team, once claiming to be from Rob's. Only the second
  // loses its owner and team when stored.
  fields.preparation.foodList = makers.map((maker) => ({ ...row!, ...maker }))
  await ann.call('addRecipePrivate', fields)
  const stored = backend.service.records.Recipes.findOne({ name: 'Rice' })!
  expect(stored.preparation.foodList).toEqual([{ ...row, ...makers[0] }, row])
})

test('the list holds the team’s recipes first, then the catalogue in the reader’s language', async () => {
  const both = await ann.call('addRecipePrivate', recipe('Zucchini rice', ['Vegan', 'cheap']))
  const one = await carl.call('addRecipePrivate', recipe('Plain rice', ['cheap']))
  await rob.call('addRecipePrivate', recipe('Rob’s rice', ['secret']))

  // `Plain rice` was added later but precedes `Zucchini rice` by name. The catalogue's recipe
  // comes last, although its name would sort first.
  expect(await listed(ann, { search: 'rice' })).toEqual([one, both, 'chicken-and-rice--en'])
  // The English catalogue has twelve recipes, which fit into the limit of 20. The number has to
  // follow when the catalogue changes.
  expect(await listed(ann, { mine: false })).toHaveLength(12)
  expect(await listed(ann, { mine: false, catalogue: false })).toEqual([])
  // Tags are stored in small letters, so `Vegan` is found as `vegan`.
  expect(await listed(ann, { tags: { $all: ['vegan', 'cheap'] } })).toEqual([both])
  expect(await listed(ann, { catalogue: false, tags: { $in: ['vegan', 'cheap'] } })).toEqual([one, both])
  expect((await ann.call('allTagsRecipes')).tags).not.toContain('secret')
  expect(await ann.call('nutrition.getRecipesProfessional', 'rice', 1)).toMatchObject({
    recipes: [{ _id: one }],
    totalRecipes: 3,
  })

  ann.connection.setLanguage('de')
  // The search finds the German name without its umlaut.
  expect(await listed(ann, { search: 'kurbis' })).toEqual(['pumpkin-soup--de'])
})

test('a client is offered what his professional has not hidden of the catalogue, and gets what his plan names', async () => {
  const all = await listed(eva)
  await ann.call('changeSingleQuelvoRecipesVisibility', soup)
  expect(await listed(eva)).toEqual(all.filter((id) => id !== soup))
  // A plan's recipes arrive although one is hidden and the other is in Spanish.
  expect(await namedByPlan(eva, soup, 'lentil-stew--es')).toEqual([soup, 'lentil-stew--es'])
  expect(await listed(ann)).toContain(soup)

  await ann.call('changeQuelvoRecipesVisibility', false)
  expect(await listed(eva)).toEqual([])
  // The soup is back as well, because the switch has also removed the exception made for it.
  await ann.call('changeQuelvoRecipesVisibility', true)
  expect(await listed(eva)).toEqual(all)
  await refused(carl.call('changeQuelvoRecipesVisibility', false))
})

test('a deleted recipe leaves the lists and frees its name, and the team’s plans still get it', async () => {
  const id = await ann.call('addRecipePrivate', recipe('Rice'))
  const namesake = (page: TestPage) => page.call('getRecipeByName', { name: ' RICE ', profId: 'ann' })
  expect(await namesake(ann)).toMatchObject({ _id: id })
  // Carl may see only his own recipes, so he learns that the name is taken and nothing more.
  expect(await namesake(carl)).toEqual({ name: 'Rice' })
  expect(await namesake(rob)).toBeFalsy()

  await ann.call('removeRecipe', id)
  expect(await listed(ann, { catalogue: false })).toEqual([])
  expect(await namesake(ann)).toBeFalsy()
  // Carl gets the deleted recipe by its id, since only the team counts here. Rob's team is another
  // one, so he gets nothing.
  expect(await namedByPlan(carl, id)).toEqual([id])
  expect(await namedByPlan(rob, id)).toEqual([])
})

test('the catalogue cannot be changed, and a recipe needs a name and rations', async () => {
  await refused(ann.call('updateRecipe', recipe('Mine now'), soup))
  await refused(ann.call('removeRecipe', soup))
  // A name of blanks counts as empty.
  await refused(ann.call('addRecipePrivate', recipe(' ')), 'invalid-argument')
  await refused(ann.call('addRecipePrivate', recipe('Rice', [], 0)), 'invalid-argument')
})

test('every recipe of the catalogue has its picture, and a ration that is a meal', () => {
  for (const { _id, thumbnailUrl, preparation } of catalogueRecipes()) {
    const energy = macrosFor(preparation, 1).currentEnergy
    // The path is relative to the folder in which the tests run, and `thumbnailUrl` must bring its
    // own leading slash. The id is given as the message, so that a failure names the recipe.
    expect(existsSync(`public${thumbnailUrl}`), _id).toBe(true)
    expect(energy > 200 && energy < 700, `${_id}: ${energy} kcal`).toBe(true)
  }
})
