/*
 * Checks how objectives are typed, read, stored in a plan and merged. The builders send energy,
 * shares or grams through the same setters one after another, so each step works on what the last
 * one left. readObjectives then turns the typed state into a target for the day or for a meal, and
 * the day's totals are compared with what the meals add up to.
 */
import { expect, test } from 'vitest'
import { mergeRules } from '@/records/mergeRules'
import { merged } from '@/store'
import {
  freshPlan,
  newMeal,
  readObjectives,
  sharesAddUp,
  sharesOf,
  startTyping,
  typeEnergy,
  typeGrams,
  typeShare,
  validateMacroInputs,
  withDayObjectives,
  withChanges,
  withMealObjectives,
  withoutMeal,
  withTotals,
  type TypedObjectives,
} from '.'

/**
 * An omitted share is stored as undefined, so it counts as an empty field for completeness but as
 * 0 in sums and grams.
 */
function byShares(energy?: number, protein?: number, carbs?: number, fat?: number): TypedObjectives {
  const typed = typeEnergy({ ...startTyping(), selectedTab: 'byPercentage' }, energy)
  return typeShare(typeShare(typeShare(typed, 'protein', protein), 'carbs', carbs), 'fat', fat)
}

const byGrams = (protein?: number, carbs?: number, fat?: number) =>
  typeGrams(typeGrams(typeGrams(startTyping(), 'protein', protein), 'carbs', carbs), 'fat', fat)

const twoMeals = { ...freshPlan(1), meals: [newMeal(1, 'Early'), newMeal(2, 'Late')] }

test('each view follows what is typed in the other', () => {
  expect(byShares(2000, 30, 40, 30).grams).toEqual({ protein: 150, carbs: 200, fat: 66.7 })
  expect(typeEnergy(byShares(2000, 30, 40, 30), 1000).grams).toEqual({ protein: 75, carbs: 100, fat: 33.3 })
  expect(byShares(undefined, 30).grams.protein).toBe(0)
  expect(byGrams(150, 200, 66.7)).toMatchObject({ energy: 2000, shares: { protein: 30, carbs: 40, fat: 30 } })
  expect(byGrams()).toMatchObject({ energy: 0, shares: { protein: 0, carbs: 0, fat: 0 } })
})

// Shares may miss 100 by 0.01: three times 33.33 leaves 0.01 and passes, three times 33.3 leaves
// 0.1 and doesn't. An energy of 0 is a typed value, so without shares it fails the sum, whereas a
// view with nothing typed passes.
test.each([
  [byShares(2000, 30, 40, 30), true, true],
  [byShares(2000, 30, 40, 31), true, false],
  [byShares(2000, 33.3, 33.4, 33.3), true, true],
  [byShares(2000, 33.33, 33.33, 33.33), true, true],
  [byShares(2000, 33.3, 33.3, 33.3), true, false],
  [byShares(2000, 50, 50), false, true],
  [byShares(), false, true],
  [byShares(0), false, false],
  [byGrams(0, 0, 0), true, true],
  [byGrams(10, 10), false, true],
])('%j: complete %s, adds up %s', (typed, isComplete, addsUp) => {
  expect([validateMacroInputs(typed), sharesAddUp(typed)]).toEqual([isComplete, addsUp])
})

test('the grams view takes its energy from the grams, whatever was typed in the other', () => {
  // At 2000 kcal, 25% gives 125 g of protein and of carbs. Read as grams, these make 500 kcal
  // each, so the energy is 1000 and each share 50.
  const half = readObjectives({ ...byShares(2000, 25, 25), selectedTab: 'byGrams' })
  expect(half).toMatchObject({ protein: 125, carbs: 125, energy: 1000, proteinPercent: 50, fatPercent: 0 })
})

test('objectives for each meal add up to the day, also when a meal goes', () => {
  const target = readObjectives(byShares(1000, 25, 50, 25))
  const plan = withMealObjectives(twoMeals, [target, target])
  expect(plan.valuesType).toBe('each')
  expect(plan.valuesTarget).toMatchObject({ protein: 125, carbs: 250, fat: 55.56, energy: 2000 })
  expect(sharesOf(plan.valuesTarget)).toEqual({ protein: 25, carbs: 50, fat: 25 })
  expect(withTotals(withoutMeal(plan, 1)).valuesTarget).toEqual(target)
})

test('two people’s objectives for different meals make the day’s, and nobody is asked about the sum', () => {
  const [less, more] = [readObjectives(byGrams(10, 10, 10)), readObjectives(byGrams(50, 50, 50))]
  const stored = withMealObjectives(twoMeals, [less, less])
  const mine = withChanges(stored, withMealObjectives(stored, [more, less]))
  const theirs = withTotals(withChanges(stored, withMealObjectives(stored, [less, more])))
  const { value, clashes } = merged(stored, mine, theirs, mergeRules)
  expect(clashes).toEqual([])
  // Each side alone makes 10 + 50 = 60 g a day. Only totals taken again from the merged meals give
  // 50 + 50.
  expect(withTotals(value).valuesTarget).toMatchObject({ protein: 100, carbs: 100, fat: 100 })
})

test('objectives for the day take the place of those of the meals, and come back as they were set', () => {
  const target = readObjectives(byShares(2000, 30, 40, 30))
  const plan = withDayObjectives(withMealObjectives(twoMeals, [target, target]), target)
  expect(plan.meals).toEqual(twoMeals.meals)
  expect(plan.valuesTarget).toMatchObject({
    protein: 150,
    carbs: 200,
    fat: 66.67,
    energy: 2000,
    carbPercent: 40,
  })
  // Reopening starts in the grams view, so energy is worked out anew: 600 + 800 + 600.03 kcal
  // rounds back to 2000.
  expect(readObjectives(startTyping(plan.valuesTarget))).toEqual(plan.valuesTarget)
})
