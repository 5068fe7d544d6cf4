/*
 * Checks that what a client ticked survives changes to the plan, both before and after the day is
 * recorded. Short strings are turned into plans, dayMeals joins a plan with the entries, and
 * resultsOf gives what would be recorded, which is written as a string again for comparison. For a
 * recorded day, the results go back through recordedMeals and entriesOf into dayMeals. Ticks are
 * made from the rows that dayMeals returns, so the meals are built anew after each change.
 */
import { expect, test } from 'vitest'
import { entryOf, withQuantity } from '../foods/entries'
import { dayMeals, entriesOf, recordedMeals, resultsOf, selectedIn, withToggled } from './dayMeals'
import type { Meal } from './plan'

function food(written: string) {
  const [name = '', grams = 100] = written.split(':')
  const facts = { _id: name, name, type: 'specific', energy: 100, carbs: 25, protein: 0, fat: 0 } as const
  return withQuantity(entryOf(facts, 'en'), grams)
}

/** "lunch: pasta oil / rice tuna:60" has two options. */
function planOf(...meals: string[]): Meal[] {
  // The id is the length of the name, so a meal keeps its id from one plan to the next: breakfast
  // 9, supper 6, lunch 5. Meals in one plan need names of different lengths.
  return meals.map((written) => {
    const [mealName = '', options = ''] = written.split(': ')
    const option = options
      .split(' / ')
      .map((foods) => ({ foodInTheMeal: foods.split(' ').map(food), recipes: [] }))
    return { mealId: mealName.length, mealName, option, selectedOption: 0 }
  })
}

const told = (meals: ReturnType<typeof resultsOf>) =>
  meals.map(({ mealName, meal: { option, foods } }) => {
    const rows = foods.map(
      ({ name, completed, valuesQuantity }) => `${completed ? '+' : '-'}${name}:${valuesQuantity.quantity}`,
    )
    return `${mealName} ${option}: ${rows.join(' ')}`
  })

const plan = planOf('breakfast: bread ham', 'lunch: pasta oil salt / lentils carrot oil / rice tuna oil')

/** She has eaten the ham, and of the third lunch the rice and the tuna. */
function entered() {
  let entries = entriesOf([])
  const tick = (mealId: number, name: string) => {
    // Only the selected option is searched, so the third lunch has to be chosen before its rice
    // and tuna can be ticked.
    const option = selectedIn(dayMeals(plan, entries).find(({ meal }) => meal.mealId === mealId)!)
    const row = option.foods.find((one) => one.food.name === name)!
    entries = { ...entries, ticks: withToggled(entries.ticks, option, row) }
  }
  tick('breakfast'.length, 'ham')
  const { foods: _foods, ...third } = dayMeals(plan, entries)[1]!.options[2]!
  entries = { ...entries, chosen: { [third.mealId]: third } }
  for (const name of ['rice', 'tuna']) tick(third.mealId, name)
  return entries
}

const breakfast = 'breakfast 0: -bread:100 +ham:100'
const lunch = 'lunch 2: +rice:100 +tuna:100 -oil:100'

// Options are found again by their foods, so the third lunch becomes number 1 when the first is
// deleted. Oil alone doesn't make two options alike: once the third is gone, its ticks form an
// option of their own, still numbered 2 and without the oil that wasn't eaten. Ticked foods keep
// their 100 g, while unticked ones follow the plan. Meals known only from ticks come last.
test.each([
  ['nothing', plan, [breakfast, lunch]],
  [
    'the first option',
    planOf('breakfast: bread ham', 'lunch: lentils carrot oil / rice tuna oil'),
    [breakfast, 'lunch 1: +rice:100 +tuna:100 -oil:100'],
  ],
  [
    'the option that she follows',
    planOf('breakfast: bread ham', 'lunch: pasta oil salt / lentils carrot oil'),
    [breakfast, 'lunch 2: +rice:100 +tuna:100'],
  ],
  [
    'foods and amounts',
    planOf('breakfast: bread:50 egg', 'lunch: pasta / lentils / corn rice:30 oil:5'),
    ['breakfast 0: -bread:50 -egg:100 +ham:100', 'lunch 2: -corn:100 +rice:100 -oil:5 +tuna:100'],
  ],
  [
    'the order, and a whole meal',
    planOf('supper: soup', 'breakfast: ham bread'),
    ['supper 0: -soup:100', 'breakfast 0: +ham:100 -bread:100', 'lunch 2: +rice:100 +tuna:100'],
  ],
])('what was ticked stays where it was eaten when the plan changes in %s', (_, changed, expected) => {
  expect(told(resultsOf(dayMeals(changed, entered())))).toEqual(expected)
})

test.each([
  ['the same plan', plan],
  ['other foods and amounts', planOf('lunch: rice:30 oil', 'breakfast: egg ham:10')],
  ['other meals', planOf('supper: soup')],
  ['none', []],
])('a recorded day stays as it was recorded, by %s', (_, changed) => {
  const result = resultsOf(dayMeals(plan, entered()))
  const recorded = recordedMeals(changed, result)
  // The recorded meals are passed as well, so they decide which meals are listed; the changed plan
  // neither adds its supper nor alters an amount.
  expect(resultsOf(dayMeals(changed, entriesOf(recorded), recorded))).toEqual(result)
})

test('a recorded meal is known again once its plan has renamed it, and in an older day by its name', () => {
  const result = resultsOf(dayMeals(plan, entered()))
  const renamed = plan.map((meal) => ({ ...meal, mealName: `${meal.mealName} at home` }))
  const older = result.map(({ mealId: _mealId, ...one }) => one)
  const ids = plan.map(({ mealId }) => mealId)
  // The id in the result goes before the name, so new names don't matter here; the older results
  // have only the name to go by.
  expect(recordedMeals(renamed, result).map(({ mealId }) => mealId)).toEqual(ids)
  expect(recordedMeals(plan, older).map(({ mealId }) => mealId)).toEqual(ids)
})

test('a food that is no longer planned can be ticked again after a slip, or is left out', () => {
  const entries = entered()
  const without = planOf('breakfast: bread', 'lunch: rice tuna oil')
  // The row is read anew for each toggle, because it carries the tick's current key and state. Ham
  // is last, as unplanned foods are added after the planned ones. Unticking it leaves a tick
  // marked as not completed, which resultsOf skips but the next toggle can turn back.
  const breakfastRow = () => {
    const option = selectedIn(dayMeals(without, entries)[0]!)
    return [option, option.foods.at(-1)!] as const
  }
  entries.ticks = withToggled(entries.ticks, ...breakfastRow())
  expect(told(resultsOf(dayMeals(without, entries)))[0]).toBe('breakfast 0: -bread:100')
  entries.ticks = withToggled(entries.ticks, ...breakfastRow())
  expect(told(resultsOf(dayMeals(without, entries)))[0]).toBe('breakfast 0: -bread:100 +ham:100')
})

test('looking at another option keeps what was ticked, and ticking a food there records that one', () => {
  const looking = entered()
  const { foods: _foods, ...first } = dayMeals(plan, looking)[1]!.options[0]!
  looking.chosen = { [first.mealId]: first }
  const [, shown] = dayMeals(plan, looking)
  expect(shown!.meal.selectedOption).toBe(0)
  // The first option is selected but has no ticks, so the option of the newest tick, the third, is
  // still the one recorded.
  expect(told(resultsOf(dayMeals(plan, looking)))).toEqual([breakfast, lunch])

  const option = selectedIn(shown!)
  looking.ticks = withToggled(looking.ticks, option, option.foods[0]!)
  const ofFirst = 'lunch 0: +pasta:100 -oil:100 -salt:100'
  expect(told(resultsOf(dayMeals(plan, looking)))[1]).toBe(ofFirst)

  // Once there are ticks in two options, and she looks at a third one, the newest tick decides.
  const { foods: _others, ...unticked } = shown!.options[1]!
  looking.chosen = { [unticked.mealId]: unticked }
  expect(told(resultsOf(dayMeals(plan, looking)))[1]).toBe(ofFirst)
  // The newest tick is the last one in the object's order. Reversed, rice comes after pasta, and
  // the third lunch is recorded again.
  looking.ticks = Object.fromEntries(Object.entries(looking.ticks).toReversed())
  expect(told(resultsOf(dayMeals(plan, looking)))[1]).toBe(lunch)
})

test('an option of which nothing was eaten stays as it was recorded, and another device may choose again', () => {
  const { foods: _foods, ...third } = dayMeals(plan, entriesOf([]))[1]!.options[2]!
  const chosen = { [third.mealId]: third }
  const recorded = recordedMeals(plan, resultsOf(dayMeals(plan, { chosen, ticks: {} })))
  const entries = entriesOf(recorded)
  // Without a completed food, the recorded meal yields no choice. The third lunch is still shown
  // because dayMeals falls back on the record, after choices and ticks.
  expect(entries.chosen).toEqual({})
  expect(told(resultsOf(dayMeals(plan, entries, recorded)))[1]).toBe('lunch 2: -rice:100 -tuna:100 -oil:100')
})
