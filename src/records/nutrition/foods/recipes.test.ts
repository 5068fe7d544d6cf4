/*
 * Checks which catalogue recipes clients see and how stated totals scale with rations. Both are
 * pure functions of stored settings or figures, so plain objects suffice.
 */
import { expect, test } from 'vitest'
import { editionId, isHiddenFromClients, withRecipeTurned, type CatalogueVisibility } from './catalogue'
import { macrosFor, preparationOf } from './recipe'

// Named recipes are exceptions to `show`. Without `show`, an empty list hides everything, but a
// list with names hides nothing, as `undefined` equals neither `true` nor `false`.
test.each<[CatalogueVisibility | undefined, string[]]>([
  [undefined, []],
  [{ show: true, recipes: [] }, []],
  [{ show: false, recipes: [] }, ['a', 'b']],
  [{ recipes: [] }, ['a', 'b']],
  [{ show: true, recipes: ['a'] }, ['a']],
  [{ show: false, recipes: ['a'] }, ['b']],
  [{ recipes: ['a'] }, []],
])('%j hides %j', (quelvoRecipes, hidden) => {
  expect(['a', 'b'].filter((id) => isHiddenFromClients({ quelvoRecipes }, id))).toEqual(hidden)
})

test('a dish is hidden, and shown again, in every language', () => {
  const quelvoRecipes = withRecipeTurned({}, editionId('soup', 'es'))
  expect(isHiddenFromClients({ quelvoRecipes }, editionId('soup', 'de'))).toBe(true)
  expect(isHiddenFromClients({ quelvoRecipes }, editionId('stew', 'es'))).toBe(false)
  // The Spanish entry is removed by turning the English edition, because only the dish is
  // compared.
  expect(withRecipeTurned({ quelvoRecipes }, editionId('soup', 'en'))).toEqual({ show: true, recipes: [] })
})

test.each([
  ['450,5', 2, 1, 225.25],
  ['450,5', 0, 1, 450.5],
  [undefined, 2, 1, 0],
  [100, 3, 2, 66.67],
  [100, 0.5, 1, 200],
  [100, 4, -1, 0],
])('%j kcal in %d rations, for %d: %d', (currentEnergy, made, wanted, energy) => {
  const preparation = preparationOf([], made, '00:00')
  // Puts in texts and `undefined`, which `calculateMacros` would not return.
  Object.assign(preparation.macros, { currentEnergy })
  expect(macrosFor(preparation, wanted).currentEnergy).toBe(energy)
})
