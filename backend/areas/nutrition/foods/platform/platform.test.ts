import { expect, test } from 'vitest'
import { energyOf, foodName } from '@/records/nutrition'
import { dishes } from '@backend/outside/foods/dishes'
import { factsOf, platformEntry, platformFoods } from '.'

const foods = [...platformFoods(), ...Object.entries(dishes).map(([id, line]) => factsOf(id, line))]

test("each food's energy agrees with its macronutrients", () => {
  // Food tables count a gram of fibre as 2 to 4 kcal, and have factors for sugars, meat or nuts up to a tenth apart.
  const disagreeing = foods.filter((food) => {
    const withFibreAt = (kcal: number) => energyOf(food) + kcal * food.fiber!
    const leeway = Math.max(5, 0.1 * food.energy)
    return food.energy < withFibreAt(2) - leeway || food.energy > withFibreAt(4) + leeway
  })
  // A fifth of this one's energy is in its acid.
  expect(disagreeing.map(({ _id }) => _id)).toEqual(['balsamic-vinegar'])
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
