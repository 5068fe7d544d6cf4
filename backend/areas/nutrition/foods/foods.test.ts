/*
 * Checks writing, listing and reviewing foods through pages of a running test backend. Ann leads a
 * team, cal is her collaborator and rob stands apart, which is what the ownership checks build on.
 * The tests share one backend, so foods and page languages carry over from one to the next and
 * their order matters. Only the review test starts a backend of its own.
 */
import { afterAll, beforeAll, describe, expect, test } from 'vitest'
import type { Methods, Publications } from '@/records'
import { perLanguage } from '@/records/library'
import { foodName } from '@/records/nutrition'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend, type TestPage } from '@backend/testing'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let ann: TestPage, cal: TestPage, rob: TestPage

function fill(context: Context) {
  addStaff(context, 'ann')
  addStaff(context, 'cal', { leader: 'ann' })
  addStaff(context, 'rob')
}

beforeAll(async () => {
  backend = await startTestBackend(fill)
  ;[ann, cal, rob] = [await backend.open('ann'), await backend.open('cal'), await backend.open('rob')]
  // Ann reads in Spanish throughout, which her searches and the expected order of names depend on.
  ann.connection.setLanguage('es')
})
afterAll(() => backend.stop())

type Sent = Parameters<Methods['addFood']>
const options = (language: string, optionName: string, optionValue: string) =>
  perLanguage(language, [{ optionName, optionValue, unit: 'g' }])

/**
 * Arguments for a valid food, in the order name, energy, fat, carbohydrates, protein, fibre, type,
 * equivalences, measures, link. `changes` replaces them by position: `{ 6: 'generic' }` changes
 * just the type.
 */
function food(name: Sent[0], changes: { [place: number]: unknown } = {}): Sent {
  const usual: Sent = [
    name,
    '380,5',
    7,
    60,
    13,
    10,
    'specific',
    options('es', 'Pera', '90'),
    options('es', 'Cucharada', '15'),
    '',
  ]
  return Object.assign(usual, changes)
}

const stored = (id: string) => backend.service.records.Food.get(id)

/**
 * Subscribes once, reads the ids in the order of the list and gives their Spanish names, whatever
 * the language of the page.
 */
async function listed(page: TestPage, asked: Partial<Parameters<Publications['allFoodv2']>[0]>) {
  const { state, stop } = await page.subscribe('allFoodv2', { _limit: 20, ...asked })
  const names = state.pages!.foodBedca!.map((id) => foodName(stored(id)!, 'es'))
  stop()
  return names
}

describe('writing', () => {
  test('keeps numbers as numbers, and the one list that belongs to the type', async () => {
    const id = await rob.call('addFood', ...food(perLanguage('es', 'Avena')))
    expect(stored(id)).toMatchObject({
      energy: 380.5,
      fat: 7,
      carbs: 60,
      protein: 13,
      fiber: 10,
      owner: 'rob',
    })
    // A specific food keeps its measures, so the "Pera" equivalence is dropped. The text '15' has
    // become a number, and the unit is not stored.
    expect(stored(id)!.options).toEqual(perLanguage('es', [{ optionName: 'Cucharada', optionValue: 15 }]))
  })

  test('leaves other languages alone, but lets no measure become an equivalence', async () => {
    const id = await rob.call('addFood', ...food(perLanguage('es', 'Avena')))
    const inGerman = { 7: options('de', 'Birne', '90'), 8: options('de', 'Löffel', '15') }
    // The type stays the same here, so the German name and measure join the Spanish ones.
    await rob.call('updateFood', id, ...food(perLanguage('de', 'Hafer'), inGerman))
    expect(stored(id)).toMatchObject({
      name: { es: 'Avena', de: 'Hafer' },
      options: { es: [{ optionName: 'Cucharada' }], de: [{ optionName: 'Löffel' }] },
    })
    // With the new type the stored measures would be read as equivalences. Both "Cucharada" and
    // "Löffel" therefore go, and only the German equivalence sent now is left.
    await rob.call('updateFood', id, ...food('Hafer', { ...inGerman, 6: 'generic' }))
    expect(stored(id)!.options).toEqual(perLanguage('de', [{ optionName: 'Birne', optionValue: 90 }]))
  })

  // Each row spoils one part of an otherwise valid food. In the 145 g row every figure is below
  // 100 by itself, so only their sum can be the reason.
  test.each([
    ['no name', { 0: ' ' }, 'invalid-argument'],
    ['energy in words', { 1: 'much' }, 'invalid-argument'],
    ['more fat than food', { 2: 101 }, 'invalid-argument'],
    ['145 g in 100 g', { 2: 50, 3: 50, 4: 45 }, 'invalid-argument'],
    ['a measure without a name', { 8: options('es', '', '15') }, 'invalid-argument'],
    ['a measure that weighs nothing', { 8: options('es', 'Pizca', '0') }, 'invalid-argument'],
    ['a script for a link', { 9: 'javascript:alert(1)' }, 'invalid-web-address'],
  ])('refuses %s', async (_, changes, reason) => {
    await expect(rob.call('addFood', ...food('Avena', changes))).rejects.toMatchObject({ reason })
  })

  test("nobody changes the platform's foods, and a collaborator not his professional's", async () => {
    const id = await ann.call('addFood', ...food('Gofio'))
    const refused = { reason: 'not-allowed' }
    // "banana" comes with the platform, so even the leader of a team is refused.
    await expect(ann.call('updateFood', 'banana', ...food('Mío'))).rejects.toMatchObject(refused)
    await expect(cal.call('removeFood', id)).rejects.toMatchObject(refused)
    await ann.call('removeFood', id)
    expect(await listed(ann, { _foodType: 'specific', _search: 'gofio' })).toEqual([])
  })
})

describe('the list', () => {
  test("finds foods without their accents, in the order of the reader's language", async () => {
    await rob.call('addFood', ...food('Plátano ajeno'))
    await ann.call('addFood', ...food(perLanguage('es', 'Pan de plátano')))
    await cal.call('addFood', ...food(perLanguage('en', 'Tarta de plátano')))
    // Cal's cake has only an English name but is found all the same, as it belongs to ann's team.
    // Rob's "Plátano ajeno" must not show up.
    expect(await listed(ann, { _foodType: 'specific', _search: 'platano' })).toEqual([
      'Pan de plátano',
      'Plátano',
      'Tarta de plátano',
    ])
    expect(await ann.call('getCustomFoodsNumber', 'specific', 'platano')).toBe(3)
    // Just ann's own food, without cal's or the platform's. As nothing is searched for, this also
    // needs her "Gofio" from the earlier test to be gone.
    expect(await listed(ann, { _foodType: '' })).toEqual(['Pan de plátano'])
  })

  test('follows the language of the page', async () => {
    const list = await cal.subscribe('allFoodv2', { _foodType: 'specific', _search: 'banane', _limit: 20 })
    expect(list.state.pages!.foodBedca).toEqual([])
    cal.connection.setLanguage('de')
    // The open subscription itself must change, without a new one. The new list arrives some time
    // after the language is set, hence the polling.
    await expect.poll(() => list.state.pages!.foodBedca).toEqual(['banana'])
  })

  test.each([
    ['de', 'kartoffeln', 'potato'],
    ['de', 'Eier', 'egg'],
    ['de', 'hühnerbrust', 'chicken-breast'],
    ['es', 'huevos', 'egg'],
    ['es', 'patatas', 'potato'],
    ['en', 'eggs', 'egg'],
    ['en', 'potatoes', 'potato'],
  ])('finds in %s what everybody calls "%s"', async (language, _search, id) => {
    // Cal's page keeps the language of the test before, so each row sets its own.
    cal.connection.setLanguage(language)
    const list = await cal.subscribe('allFoodv2', { _foodType: 'specific', _search, _limit: 20 })
    expect(list.state.pages!.foodBedca).toContain(id)
  })

  test('keeps within a range, its bounds included, and sorts by a column', async () => {
    const range = { _foodType: 'generic', _macroFilter: 'protein', _lowMacro: 20.4, _topMacro: 22.5 } as const
    const names = await listed(ann, { ...range, _sort: { condition: 'protein', direction: false } })
    // Comparing the whole list checks the order as well as which foods fall within the range.
    expect(names).toEqual(['Carne magra', 'Frutos secos', 'Pescado azul'])
  })

  test('the external database is searched by pages, and asked for one food', async () => {
    const { foods, totalFoods } = await ann.call('searchFatSecretFoods', {
      page_number: 1,
      max_results: 2,
      search_expression: 'platano',
    })
    // Pages count from 0: with three matches and two to a page, page 1 holds only the third, while
    // the total still says 3.
    expect([totalFoods, foods.map((one) => foodName(one, 'es'))]).toEqual([3, ['Chips de plátano']])
    expect(await ann.call('getFatSecretFoodById', { id: foods[0]!._id })).toEqual(foods[0])
  })
})

// Runs on a separate backend because the setting would otherwise make `addFood` fail for cal in
// the other tests. The inner `ann` and `cal` are pages of that backend and hide the outer ones.
test("with review on, a collaborator's food waits until it is validated", async () => {
  const reviewing = await startTestBackend((context) => {
    fill(context)
    context.store.Professionals.update('ann', { 'preferences.colab.validateContent': true })
  })
  const [ann, cal] = [await reviewing.open('ann'), await reviewing.open('cal')]
  await expect(cal.call('addFood', ...food('Gofio'))).rejects.toMatchObject({ reason: 'needs-validation' })
  const id = await cal.call('addFoodToValidate', ...food('Gofio'))
  await expect(cal.call('validateFood', id)).rejects.toMatchObject({ reason: 'not-allowed' })
  // Ann's count leaves the food out until it is validated.
  expect(await ann.call('getCustomFoodsNumber', 'specific', 'gofio')).toBe(0)

  await ann.call('updateFoodToValidate', id, ...food('Gofio', { 6: 'supplement' }))
  await ann.call('validateFood', id)
  // Read from this backend directly, since `stored` looks in the shared one. Ann's correction of
  // the type holds, yet the food still belongs to cal.
  expect(reviewing.service.records.Food.get(id)).toMatchObject({
    type: 'supplement',
    owner: 'cal',
    removed: false,
  })
  await reviewing.stop()
})
