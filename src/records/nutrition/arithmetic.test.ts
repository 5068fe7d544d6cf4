/*
 * Checks the arithmetic of food rows, meals, plans and recipes with two foods, bread and oil,
 * whose numbers are easy to follow by hand. A food becomes a row, rows form the options of a meal,
 * and a plan adds up the option that is selected in each meal. Amounts and nutrients may be
 * numbers or texts, and many cases mix the two on purpose.
 */
import { describe, expect, test } from 'vitest'
import {
  calculateMacros,
  convertMacroToNumber,
  entryOf,
  forRations,
  gaugeOf,
  getTypeOfUpdate,
  GRAMS,
  measuresOf,
  optionTotals,
  recalculateValuesPlan,
  recalculateValuesTarget,
  sharesOfEnergy,
  sharesOfWeight,
  withEntries,
  withMeasure,
  withoutRecipe,
  withQuantity,
  withRecipe,
  type FoodEntry,
  type FoodFacts,
  type Meal,
} from '.'

/**
 * `value` is the grams in one slice: 2 slices are 60 g.
 */
const slice = { name: 'Slice', value: 30 }
/**
 * The nutrients are those of 100 g.
 */
const food: FoodFacts = {
  _id: 'bread',
  name: { default: 'Bread', es: 'Pan' },
  type: 'specific',
  energy: 250,
  protein: 9,
  carbs: 48,
  fat: 2.5,
  fiber: 4,
  options: {
    default: [{ optionName: 'Slice', optionValue: 30 }],
    es: [{ optionName: 'Rebanada', optionValue: 30 }],
  },
}
/**
 * Many tests start from this one row, so the functions under test have to return new rows and
 * leave it unchanged.
 */
const bread = entryOf(food, 'es')
/**
 * Has neither fibre nor measures, and a plain text as its name.
 */
const oil = entryOf(
  { _id: 'oil', name: 'Oil', type: 'specific', energy: 884, protein: 0, carbs: 0, fat: 100 },
  'es',
)
const noObjectives = { fat: 0, carbs: 0, protein: 0, energy: 0 }

/**
 * Each argument after the first is the list of foods of one option; `selectedOption` counts from
 * 0.
 */
const meal = (selectedOption: number, ...options: FoodEntry[][]): Meal => ({
  mealId: 1,
  selectedOption,
  option: options.map((foodInTheMeal) => ({ foodInTheMeal, recipes: [] })),
})
const totalsOf = (...meals: Meal[]) => recalculateValuesPlan({ meals, valuesTarget: noObjectives }).valuesPlan

// A comma is read as the decimal sign, and what is no number counts as 0.
test.each([
  ['3,5', 3.5],
  ['', 0],
  [undefined, 0],
  [7, 7],
  ['much', 0],
])('%j is read as %d', (value, number) => {
  expect(convertMacroToNumber(value)).toBe(number)
})

describe('a row', () => {
  test("starts as 100 g under the reader's name for it, with fibre only where the food has it", () => {
    expect(bread).toMatchObject({ name: 'Pan', valuesQuantity: { quantity: 100, energy: 250, fiber: 4 } })
    // `toEqual` would fail on a fibre of 0, so this also shows that oil gets none.
    expect(withQuantity(oil, 10).valuesQuantity).toEqual({
      quantity: 10,
      energy: 88.4,
      fat: 10,
      carbs: 0,
      protein: 0,
    })
  })

  // Without a measure the amount is grams, rounded to one decimal before the energy is worked out:
  // 80.25 becomes 80.3, and 250 × 0.803 is 200.75. With a measure 0.25 stays as it is: 7.5 g, or
  // 18.75 kcal. Negative amounts become 0.
  test.each([
    [undefined, 150, 150, 375],
    [undefined, '80,25', 80.3, 200.75],
    [undefined, '', 0, 0],
    [undefined, -5, 0, 0],
    [slice, 2, 2, 150],
    [slice, '0,25', 0.25, 18.75],
  ])('in %j, the amount %j is kept as %d and has %d kcal', (measure, amount, quantity, energy) => {
    expect(withQuantity({ ...bread, measure }, amount).valuesQuantity).toMatchObject({ quantity, energy })
  })

  test('has its fibre back after an amount of 0', () => {
    // Scaling the previous amounts could not lead back from 0, so the row has to keep the values
    // for 100 g.
    expect(withQuantity(withQuantity(bread, 0), 100)).toEqual(bread)
  })

  test('keeps its number under another measure', () => {
    // The 2 stays while its meaning changes from grams to slices: 60 g have 150 kcal and 2.4 g of
    // fibre. Here the nutrients are texts with two decimals.
    const slices = withMeasure(withQuantity(bread, 2), slice)
    expect(slices.valuesQuantity).toMatchObject({ quantity: 2, energy: '150.00', fiber: '2.40' })
    expect(withMeasure(slices, { name: 'Grams', value: GRAMS }).valuesQuantity.energy).toBe('5.00')
  })

  test('offers measures, but no equivalences', () => {
    const names = (of: FoodFacts, language: string) => measuresOf(of, language).map((one) => one.optionName)
    // German has no list of its own and falls back to the default one.
    expect([names(food, 'es'), names(food, 'de')]).toEqual([['Rebanada'], ['Slice']])
    expect(names({ ...food, type: 'generic' }, 'es')).toEqual([])
    // An empty default list means no measures, even where the language has some.
    expect(names({ ...food, options: { ...food.options, default: [] } }, 'es')).toEqual([])
  })

  test('tells what has changed', () => {
    const changes = [
      withQuantity(withMeasure(bread, slice), 2),
      withQuantity(bread, 2),
      withQuantity(bread, '100'),
    ]
    // The first change alters both measure and amount, and the measure wins. The text "100" equals
    // the number 100, so it is no change.
    expect(changes.map((changed) => getTypeOfUpdate(bread, changed))).toEqual(['measure', 'quantity', ''])
  })

  test('of the same food gets an id of its own', () => {
    // Only the second bread needs a new id, because the first is already in the list.
    expect(withEntries([bread], [oil, bread], () => 'new').map(({ _id }) => _id)).toEqual([
      'bread',
      'oil',
      'new',
    ])
  })
})

describe('a plan', () => {
  test('counts the selected option of every meal', () => {
    expect(Object.values(totalsOf(meal(0, [])))).toEqual(Array(5).fill('0.00'))
    // Option 1 of the first meal is the bread with 250 kcal, and 10 g of oil add 88.4. The oil's
    // missing fibre counts as 0.
    expect(totalsOf(meal(1, [oil], [bread], []), meal(0, [withQuantity(oil, 10)]))).toEqual({
      currentEnergy: '338.40',
      currentFat: '12.50',
      currentCarbs: '48.00',
      currentProtein: '9.00',
      currentFiber: '4.00',
    })
  })

  test('adds numbers and texts, and rounds once', () => {
    const rows = [10.005, '10.004'].map((energy) => ({
      ...oil,
      valuesQuantity: { ...oil.valuesQuantity, energy },
    }))
    // The sum is 20.009; a text that was joined instead of added would spoil it.
    expect(totalsOf(meal(0, rows)).currentEnergy).toBe('20.01')
    expect(optionTotals({ foodInTheMeal: rows })).toMatchObject({
      totalKcal: 20.01,
      totalFat: 200,
      totalFiber: 0,
    })
  })

  // Fat counts 9 kcal per gram, carbs and protein 4, and fibre nothing: 450 + 800 + 400 = 1650.
  // The result is whole, so 94.5 becomes 95.
  test.each([
    [50, 200, '100', 1650],
    [10.5, 0, 0, 95],
  ])('with %d g of fat, %d of carbs and %s of protein aims at %d kcal', (fat, carbs, protein, energy) => {
    const { valuesTarget } = recalculateValuesTarget({
      valuesTarget: { fat, carbs, protein, fiber: 30, energy: 0 },
    })
    expect(valuesTarget.energy).toBe(energy)
  })

  // Reaching the objective exactly is not yet over it. With an objective of 0, any amount shows as
  // a full gauge and as over.
  test.each([
    ['30.00', 20, 150, true],
    [20, '20', 100, false],
    [5, 0, 100, true],
    [0, 0, 0, false],
  ])('shows %s of %s as %d percent', (total, objective, percent, over) =>
    expect(gaugeOf(total, objective)).toEqual({ percent, over }),
  )
})

describe('a recipe', () => {
  const recipeOf = (grams: number, rations: number) => {
    const foodList = [withQuantity(bread, grams)]
    return {
      _id: 'toast',
      preparation: { rations, duration: '00:05', foodList, macros: calculateMacros(foodList) },
    }
  }

  // 200 g for 4 rations make 50 g for one. A third of 100 g is rounded to 33.3 g first, which
  // gives 83.25 kcal. A recipe for 0 rations keeps its amounts, whatever number is wanted.
  test.each([
    [200, 4, 1, 50, 125],
    [200, 4, 3, 150, 375],
    [100, 3, 1, 33.3, 83.25],
    [100, 0, 2, 100, 250],
  ])('with %d g for %d has for %d rations %d g and %d kcal', (grams, made, wanted, quantity, energy) => {
    const { foodList, macros } = forRations(recipeOf(grams, made), wanted).preparation
    expect([foodList[0]?.valuesQuantity.quantity, macros.currentEnergy]).toEqual([quantity, energy])
  })

  test('brings its foods into a meal, and takes only those out again', () => {
    const option = withRecipe(
      { foodInTheMeal: [bread], recipes: [] },
      forRations(recipeOf(200, 4), 1),
      () => 'new',
    )
    // The recipe's bread gets a new id beside the meal's own, and its `recipeId` tells the two
    // apart when the recipe is taken out.
    expect(option).toMatchObject({
      foodInTheMeal: [bread, { _id: 'new', recipeId: 'toast' }],
      recipes: ['toast'],
      recipesRations: [{ recipeId: 'toast', rations: 1 }],
    })
    expect(withoutRecipe(option, 'toast')).toEqual({
      foodInTheMeal: [bread],
      recipes: [],
      recipesRations: [],
    })
  })
})

test('shares are whole percent, and 0 where there is nothing to share', () => {
  // Protein has 36 kcal, carbs 192 and fat 22.5, of 250.
  expect(sharesOfEnergy(food)).toEqual({ protein: 14, carbs: 77, fat: 9 })
  // The whole is 59.5 g, without the fibre.
  expect(sharesOfWeight(food)).toEqual({ protein: 15, carbs: 81, fat: 4 })
  expect(sharesOfEnergy({ ...food, energy: 0 })).toEqual({ protein: 0, carbs: 0, fat: 0 })
})
