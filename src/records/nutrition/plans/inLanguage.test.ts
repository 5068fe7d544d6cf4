/*
 * Checks that foods, measures and recipes change language without changing what is eaten.
 * `planInLanguage` takes a plan to the client's language by way of the library, while
 * `dayAsPlanned` brings a recorded day back to the plan's wording without it. The plans and days
 * are cast from fragments that hold just the fields these functions read.
 */
import { expect, test } from 'vitest'
import { entryOf } from '../foods/entries'
import type { FoodFacts } from '../foods/food'
import type { ClientPlan } from './clientPlans'
import type { DayResult } from './dayResult'
import { dayAsPlanned, planInLanguage } from './inLanguage'

const facts = { type: 'specific', energy: 52, carbs: 11, protein: 0, fat: 0 } as const
const apple: FoodFacts = {
  ...facts,
  _id: 'apple',
  name: { default: 'Apple', es: 'Manzana', de: 'Apfel' },
  options: {
    default: [{ optionName: 'piece', optionValue: 180 }],
    es: [{ optionName: 'pieza', optionValue: 180 }],
    de: [{ optionName: 'Stück', optionValue: 180 }],
  },
}

test('a client reads the foods and recipes of a plan in the client’s language, but what was typed as it was typed', () => {
  const piece = { ...entryOf(apple, 'es'), measure: { name: 'pieza', value: 180 } }
  // The second row has an id the library does not know, and is translated because the first row
  // made the name "Manzana" known. "Mi manzana" has the apple's id, but it is none of the apple's
  // names, so its measure stays as well. The cake is not found at all.
  const foodInTheMeal = [
    piece,
    { ...piece, _id: 'second row', measure: undefined },
    { ...piece, name: 'Mi manzana' },
    entryOf({ ...facts, _id: 'cake', name: 'Tarta' }, 'es'),
  ]
  const recipes = ['soup--es', 'own']
  const recipesRations = [{ recipeId: 'soup--es', rations: 2 }]
  const plan = { meals: [{ option: [{ foodInTheMeal, recipes, recipesRations }] }] } as unknown as ClientPlan
  const shown = planInLanguage(plan, 'de', (id) => (id === 'apple' ? apple : undefined))
  expect(
    shown.meals[0]!.option[0]!.foodInTheMeal.map(({ name, measure }) => [name, measure?.name].join(' ')),
  ).toEqual(['Apfel Stück', 'Apfel ', 'Mi manzana pieza', 'Tarta '])
  expect(shown.meals[0]!.option[0]).toMatchObject({
    recipes: ['soup--de', 'own'],
    recipesRations: [{ recipeId: 'soup--de', rations: 2 }],
  })
})

test('a measure is translated only into one of the same weight, since the lists of two languages may differ', () => {
  const measures = (...written: [optionName: string, optionValue: number][]) =>
    written.map(([optionName, optionValue]) => ({ optionName, optionValue }))
  // Plans store the weight of a measure with one decimal.
  const english = measures(['bowl', 45], ['spoon', 12.04])
  // The Spanish list has the two weights in reverse order, so a place in it does not stand for the
  // same measure as in the others.
  const options = {
    default: english,
    es: measures(['cucharada', 12], ['cuenco', 45]),
    en: english,
    de: measures(['Schale', 45], ['Löffel', 12.04]),
  }
  const planned = (name: string, value: number) => ({ ...entryOf(apple, 'en'), measure: { name, value } })
  const foodInTheMeal = [planned('bowl', 45), planned('spoon', 12), planned('cuenco', 45)]
  const plan = { meals: [{ option: [{ foodInTheMeal, recipes: [] }] }] } as unknown as ClientPlan
  const readIn = (language: string) =>
    planInLanguage(plan, language, () => ({ ...apple, options })).meals[0]!.option[0]!.foodInTheMeal.map(
      ({ measure }) => measure!.name,
    )
  // "bowl" is first in its list, but the first Spanish measure weighs 12, not 45, so the English
  // name stays.
  expect(readIn('es')).toEqual(['bowl', 'spoon', 'cuenco'])
  // "spoon" is stored as 12 and still matches 12.04, because weights are compared as they are
  // stored. "cuenco" is second in Spanish, where German has 12.04 instead of 45, so it stays.
  expect(readIn('de')).toEqual(['Schale', 'Löffel', 'cuenco'])
})

test('the coach reads each measure as the plan names it, also where two meals have the same food', () => {
  const planned = (name: string, value: number) => ({ _id: 'oil', name: 'Aceite', measure: { name, value } })
  const meals = [planned('cucharadita', 4.5), planned('cucharada', 13.5)]
  const plan = {
    meals: meals.map((food) => ({ option: [{ foodInTheMeal: [food] }] })),
  } as unknown as ClientPlan
  const eaten = (name: string, value: number) => ({ _id: 'oil', name: 'Oil', measure: { name, value } })
  const foods = [eaten('teaspoon', 4.5), eaten('tablespoon', 13.5)]
  const result = { meals: [{ meal: { option: 0, foods } }] } as unknown as DayResult
  // Both rows have the id "oil", so the weight decides: 13.5 finds "cucharada". By the id alone,
  // both would get the first meal's "cucharadita".
  expect(dayAsPlanned(result, plan).meals![0]!.meal!.foods).toEqual(meals)
})
