/*
 * Checks the edits of a plan's meals and options, above all that the selection still points at an
 * existing option afterwards. The functions return changed copies or the value they were given, so
 * results are compared whole with meals built by `meal`.
 */
import { expect, test } from 'vitest'
import {
  emptyOptionsOf,
  freshPlan,
  isBadlyNamed,
  isEmptyPlan,
  withAnotherOption,
  withoutMeal,
  withoutSelectedOption,
  withTotals,
  type Meal,
} from '..'

/** A letter is an option with that recipe in it, a dash an empty one. */
const meal = (options: string, selectedOption = 0): Meal => ({
  mealId: 1,
  selectedOption,
  option: [...options].map((id) => ({ foodInTheMeal: [], recipes: id === '-' ? [] : [id] })),
})

// A second option leaves the first selected, while a fourth is selected at once, at place 3.
// Removing place 0 selects the new first option, removing place 2 selects place 1, and a sole
// option is kept.
test.each([
  [withAnotherOption, meal('a'), meal('a-', 0)],
  [withAnotherOption, meal('abc'), meal('abc-', 3)],
  [withoutSelectedOption, meal('abc', 0), meal('bc', 0)],
  [withoutSelectedOption, meal('abc', 2), meal('ab', 1)],
  [withoutSelectedOption, meal('a'), meal('a')],
])('options come and go (%#)', (change, before, after) => {
  expect(change(before)).toEqual(after)
})

test('a meal whose selected option is gone has its first one selected', () => {
  const plan = { ...freshPlan(1), meals: [meal('ab', 1), meal('a', 1)] }
  expect(withTotals(plan).meals).toEqual([meal('ab', 1), meal('a', 0)])
})

test('a plan keeps its last meal', () => {
  expect(withoutMeal(freshPlan(7), 7).meals).toHaveLength(1)
})

test('empty options are found by their numbers', () => {
  const meals = [meal('a'), meal('-b-')]
  expect(emptyOptionsOf({ meals })).toEqual([{ meal: meals[1], numbers: [1, 3] }])
  expect([isEmptyPlan({ meals }), isEmptyPlan({ meals: [meal('--'), meal('-')] })]).toEqual([false, true])
})

// A name matters only for type "other" or no type; blanks do not count as one, and 49 characters
// exceed the limit of 48.
test.each([
  ['lunch', undefined, false],
  ['other', 'Brunch', false],
  ['other', '  ', true],
  ['other', 'x'.repeat(49), true],
  [undefined, undefined, true],
] as const)('a meal of type %s named %j is badly named: %s', (type, mealName, isBad) => {
  expect(isBadlyNamed({ ...meal('a'), type, mealName })).toBe(isBad)
})
