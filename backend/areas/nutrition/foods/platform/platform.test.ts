import { expect, test } from 'vitest'
import { energyOf, foodName } from '@/records/nutrition'
import { languages } from '@/texts'
import { dishes } from '@backend/outside/foods/dishes'
import { factsOf } from '@backend/outside/foods/line'
import { platformEntry, platformFoods } from '.'

const foods = [...platformFoods(), ...Object.entries(dishes).map(([id, line]) => factsOf(id, line))]

/** Food tables have factors of their own for some foods, which put them this far from a label's sum. */
const apart: [factor: number, ids: string][] = [
  // Simple sugars give less than starch, and the fat of nuts is not all digested.
  [0.93, 'dates dried-apricots garlic grapes honey prunes raisins sweetcorn'],
  [0.94, 'brazil-nuts cashews coconut-milk peanut-butter pine-nuts pumpkin-seeds walnuts'],
  // Their fibre is counted like starch.
  [1.06, 'barley couscous millet rye-bread white-beans cooked-white-beans cooked-chickpeas'],
  [1.1, 'broad-beans chia-seeds cooked-black-beans cooked-kidney-beans cooked-lentils peas raspberries'],
  // The protein of meat and fish gives more than 4 kcal.
  [1.06, 'chicken-breast cooked-chicken-breast sea-bass tinned-tuna'],
  // A fifth of its energy is in its acid.
  [1.25, 'balsamic-vinegar'],
]

test("each food's energy is within 5% or 5 kcal of what its macronutrients give", () => {
  // A generic food has the values of one of the others.
  const disagreeing = foods.filter((food) => {
    const [factor = 1] = apart.find(([, ids]) => ids.split(' ').includes(food._id)) ?? []
    const expected = factor * (energyOf(food) + 2 * food.fiber!)
    return food.type !== 'generic' && Math.abs(food.energy - expected) > Math.max(5, 0.05 * food.energy)
  })
  expect(disagreeing.map(({ _id }) => _id)).toEqual([])
})

test('nothing weighs more than the food it is in', () => {
  expect(foods.filter(({ protein, carbs, fat, fiber }) => protein + carbs + fat + fiber! > 100)).toEqual([])
})

test.each(languages)('every food has a name of its own in %s', (language) => {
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
