/*
 * Checks that a plan lacks food only if something in the old one is in no option of the new one,
 * by id or name.
 */
import { expect, test } from 'vitest'
import { entryOf, freshPlan, lacksFoodOf, newMeal, type MealOption } from '..'

const values = { type: 'specific', energy: 100, carbs: 10, protein: 10, fat: 2 } as const

/** "egg+again:egg, oats": a meal with two options, the first of which has a second row of egg. */
function planOf(written: string) {
  const option = written.split(', ').map((foods): MealOption => {
    const rows = foods.split('+').filter((row) => !row.startsWith('recipe'))
    const entries = rows.map((row) =>
      entryOf({ _id: row.split(':')[0]!, name: row.split(':').at(-1)!, ...values }, 'en'),
    )
    return { foodInTheMeal: entries, recipes: foods.split('+').filter((row) => row.startsWith('recipe')) }
  })
  return { ...freshPlan(1), meals: [{ ...newMeal(1, 'Brunch'), option }] }
}

// Egg may move to another option without being lost. Of its two rows either may go, because the
// one that is left still carries the name "egg", which matches the other's id or name.
test.each([
  ['egg, oats', 'oats, oats', true],
  ['oats, oats+egg', 'oats', true],
  ['egg, oats', 'oats+nuts, egg', false],
  ['egg+again:egg', 'again:egg', false],
  ['egg+again:egg', 'egg', false],
  ['again:egg', 'oats', true],
  ['oats+recipe', 'oats', true],
])('of “%s”, “%s” lacks food: %s', (before, after, lacks) => {
  expect(lacksFoodOf(planOf(before), planOf(after))).toBe(lacks)
})
