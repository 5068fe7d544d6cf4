/*
 * Checks what is worked out from a plan or a recorded day: the shopping list, the mail, the swaps
 * for a food and the totals of a day. The plans are built with the same entry and totals functions
 * that the program uses, so the expected numbers rest on that arithmetic too. A test food has 400
 * kcal and 100 g of carbs in 100 g, which keeps the sums easy to follow.
 */
import { describe, expect, test } from 'vitest'
import { dayTotals, type EatenFood } from './dayResult'
import { entryOf, withMeasure, withQuantity, type FoodEntry } from '../foods/entries'
import { buildPlanEmail, equivalencesOf } from './handout'
import { recalculateValuesPlan } from './plan'
import { freshPlan } from './planEditing'
import { shoppingListOf, withOptionsChosen } from './shopping'

const food = (_id: string, name: string, grams: number) =>
  withQuantity(
    entryOf({ _id, name, type: 'specific', energy: 400, carbs: 100, protein: 0, fat: 0 }, 'en'),
    grams,
  )
/**
 * The quantity counts measures here, not grams: 2 spoons of 15 g are 30 g and 120 kcal.
 */
const spoons = withMeasure(food('oil', 'Oil', 2), { name: 'spoon', value: 15 })

function plan(_id: string, ...options: FoodEntry[][]) {
  const option = options.map((foodInTheMeal) => ({ foodInTheMeal, recipes: [] as string[] }))
  // The totals must be worked out, since the mail takes its global figures from `valuesPlan` and
  // does not add up the foods.
  return recalculateValuesPlan({
    ...freshPlan(1),
    _id,
    name: _id,
    meals: [{ mealId: 1, selectedOption: 0, option }],
  })
}

describe('the shopping list', () => {
  const a = plan('A', [food('oats', 'oats', 60), spoons], [food('rice', 'Rice', 80)])
  const b = plan('B', [food('second-row', 'oats', 40), food('oil', 'Olive oil', 10)])
  const withSecondOption = { ...a, meals: a.meals.map((meal) => ({ ...meal, selectedOption: 1 })) }

  test('holds a food once, known by its id or its name, in grams for all days', () => {
    const lines = [
      { plan: a, days: 7 },
      { plan: b, days: 3 },
      { plan: withSecondOption, days: 1.5 },
    ]
    const { summary, foods } = shoppingListOf(lines, (id) => (id === 'rice' ? ' Arroz ' : undefined))
    expect(summary.map(({ num_days: days }) => days)).toEqual(['7', '3', '1.5'])
    // Oats are joined by name, 60 × 7 + 40 × 3 = 540, and oil by id under the name met first, 30 ×
    // 7 + 10 × 3 = 240. Rice comes from the second option alone, 80 × 1.5 = 120. Sorting ignores
    // case, or "oats" would follow "Oil".
    expect(foods).toEqual([
      { name: 'Arroz', quantity: 120 },
      { name: 'oats', quantity: 540 },
      { name: 'Oil', quantity: 240 },
    ])
  })
})

test('a plan that is changed while its list is put together keeps the options that were chosen', () => {
  const [bread, oats, rice] = [food('bread', 'Bread', 50), food('oats', 'Oats', 50), food('rice', 'Rice', 50)]
  const chosen = plan('A', [bread], [oats])
  chosen.meals[0]!.selectedOption = 1
  const selectedIn = (...options: FoodEntry[][]) =>
    withOptionsChosen(plan('A', ...options), chosen).meals[0]!.selectedOption
  // Options are matched by content, not by place. Where the chosen oats are gone, the stored
  // selection stays, here 0.
  expect([
    selectedIn([oats], [rice]),
    selectedIn([rice], [bread], [oats]),
    selectedIn([bread], [rice]),
  ]).toEqual([0, 2, 0])
})

test('a mail in ounces keeps energies and home measures, and gives the energy of the real amount', () => {
  const sending = { date: '', clientName: '', mealName: () => 'Lunch', recipeName: () => undefined }
  // The empty second option makes the mail number the first one. Carbs are 70 g + 30 g = 100 g,
  // about 3.53 oz, shown as 3.5.
  const mailed = buildPlanEmail(plan('A', [food('oats', 'Oats', 70), spoons], []), { ...sending, unit: 'oz' })
  expect(mailed.global).toMatchObject({ kcal: '400.00', carbs: 3.5 })
  expect(mailed.meals).toEqual([
    {
      name: 'Lunch',
      option: 1,
      foods: [
        { name: 'Oats', kcal: 280, quantity: 2.5 },
        { name: 'Oil', kcal: 120, measure: '2 spoon', quantity: '30' },
      ],
    },
  ])
})

test('equivalences are scaled to the row, in the default language where there is no other', () => {
  const fruit = {
    ...food('fruit', 'Fruit', 50),
    options: { default: [{ optionName: 'Melon', optionValue: 200 }] },
  }
  // 50 g is half of the 100 g that option values refer to, so 200 becomes 100.
  expect(equivalencesOf(fruit, 'de')).toEqual([{ optionName: 'Melon', optionValue: 100 }])
})

describe('a recorded day', () => {
  const row = (values: object, completed: boolean, type: EatenFood['type'] = 'specific'): EatenFood => ({
    name: '',
    type,
    completed,
    valuesQuantity: { quantity: 1, ...values },
  })
  const foods = [
    row({ protein: '12.2', carbs: 50 }, true),
    row({ protein: 17.8 }, false),
    row({ fat: 20 }, true, 'custom'),
  ]
  const result = { meals: [{ mealName: 'lunch', meal: { foods } }], extraFood: [row({ carbs: 0.1 }, true)] }

  // By a plan, only completed rows count as eaten, with extra food and rounded up: 50 + 0.1 gives
  // 51. Without one, both protein rows count, 12.2 + 17.8 = 30, and the extra food does not. The
  // custom fat is never among the eaten, and is planned only in the first case. Shares are by
  // grams: 30 of 80 is 37.5, shown as 38.
  test.each([
    ['of a plan', false, ['13', '51', '0'], [30, 50, 20], [30, 50, 20]],
    ['without a plan', true, ['30', '50', '0'], [30, 50, 0], [38, 63, 0]],
  ])('%s', (_, unplanned, eaten, planned, shares) => {
    const { valuesPlan: total, valuesTarget: target } = dayTotals(result, { unplanned, byWeight: true })
    expect([total.currentProtein, total.currentCarbs, total.currentFat]).toEqual(eaten)
    expect([target.protein, target.carbs, target.fat]).toEqual(planned)
    expect([target.proteinPercent, target.carbPercent, target.fatPercent]).toEqual(shares)
  })
})
