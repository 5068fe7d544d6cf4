/*
 * Checks the colour bands at their edges, such as 49.9 against 50, with numeric strings rated like
 * numbers and 5.5 or 11 left uncoloured.
 */
import { expect, test } from 'vitest'
import { colorCompliance } from './colours'

test.each([
  ['rpe', '#e86666', [1, '4', 10]],
  ['rpe', '#f79740', [5, 6, '9']],
  ['rpe', '#8DD99B', [7, 8]],
  ['rpe', undefined, [5.5, 11]],
  ['compliance', '#e86666', [0, 49.9]],
  ['compliance', '#f79740', [50, 74.9]],
  ['compliance', '#8DD99B', [75, 100]],
] as const)('%s is %s for %o', (kind, colour, values) => {
  expect(values.map((value) => colorCompliance(value, kind))).toEqual(values.map(() => colour))
})
