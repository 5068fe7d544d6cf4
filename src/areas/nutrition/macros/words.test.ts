// @vitest-environment happy-dom
import { beforeAll, expect, test } from 'vitest'
import { applyLanguage } from '@/shell/language'
import { energyFormula } from './words'

// The formula is built from translated words, so a language has to be set first.
beforeAll(() => applyLanguage('en'))

// The ordinary day reckons to 531 + 1299.6 + 671.2 + 54 = 2555.8, within a tenth of 2607.41. The
// wine gives 16 against 128, so the formula ends without a total.
test.each([
  ['an ordinary day', '2607.41', { fat: 59, carbs: 324.9, protein: 167.8, fiber: 27 }, '≈ 2607.41 kcal'],
  ['a glass of wine', 128, { fat: 0, carbs: 4, protein: 0, fiber: 0 }, ')*2'],
  ['nothing', 0, { fat: 0, carbs: 0, protein: 0, fiber: 0 }, '≈ 0 kcal'],
])('the formula of %s claims no total that it does not give', (_, currentEnergy, grams, end) => {
  const { fat: currentFat, carbs: currentCarbs, protein: currentProtein, fiber: currentFiber } = grams
  const formula = energyFormula({ currentEnergy, currentFat, currentCarbs, currentProtein, currentFiber })
  expect(formula.endsWith(end)).toBe(true)
})
