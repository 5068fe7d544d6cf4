import { expect, test } from 'vitest'
import { energyOf, foodName } from '@/records/nutrition'
import { platformEntry, platformFoods } from '.'

const foods = platformFoods()

test("each food's energy agrees with its macronutrients", () => {
  // Tables count fibre as anything from 0 to 4 kcal a gram, and have factors of their own for some foods.
  const disagreeing = foods.filter((food) => {
    const least = energyOf(food)
    const leeway = Math.max(3, 0.05 * food.energy)
    return food.energy < least - leeway || food.energy > least + 4 * food.fiber! + leeway
  })
  expect(disagreeing.map(({ _id }) => _id)).toEqual([])
})

test('nothing weighs more than the food it is in', () => {
  expect(foods.filter(({ protein, carbs, fat, fiber }) => protein + carbs + fat + fiber! > 100)).toEqual([])
})

test.each(['en', 'es', 'de'])('every food has a name of its own in %s', (language) => {
  const names = foods.map((food) => foodName(food, language))
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([])
})

test('a row can be made in grams, in a home measure or of a generic food', () => {
  expect(platformEntry('banana', 50)).toMatchObject({ name: 'Plátano', valuesQuantity: { energy: 44.5 } })
  expect(platformEntry('olive-oil', 2, 'de', 'tablespoon')).toMatchObject({
    measure: { name: 'Esslöffel', value: 13.5 },
    valuesQuantity: { quantity: 2, fat: 27 },
  })
  expect(platformEntry('any-fruit', 100).options?.es).toContainEqual({
    optionName: 'Plátano',
    optionValue: 58,
  })
})
