/*
 * Pins the rounding of the one-repetition maximum and of the two tables made from it, together
 * with the inputs that give no table.
 */
import { expect, test } from 'vitest'
import { computeRmTable, weightsByRepetitions } from './oneRepMax'

test('100 kg five times gives a maximum of 112, and both tables', () => {
  // 100 / 0.8888 is 112.5, cut to 112; the last row is 5 % of that, 5.6, rounded to 6.
  expect(computeRmTable(100, 5).map(({ result }) => result)).toEqual([
    112, 106, 101, 95, 90, 84, 78, 73, 67, 62, 56, 50, 45, 39, 34, 28, 22, 17, 11, 6,
  ])
  expect(weightsByRepetitions(112)).toEqual([
    112, 109, 106, 103, 100, 96, 93, 90, 87, 84, 81, 78, 75, 72, 68, 65, 62, 59, 56, 53,
  ])
})

// An undefined result stands for an empty table, in which no row is found.
test.each([
  [100, 1, 100, 100],
  [100, 0, 100, 97],
  [45.4, 1, 100, 45],
  [10, 1, 95, 10],
  [10, 1, 85, 8],
  [10, 1, 75, 7],
  [0, 5, 100, undefined],
  [100, undefined, 100, undefined],
  [100, 37, 100, undefined],
])('%s kg, %s times: %s percent is %s', (kilograms, repetitions, wanted, result) => {
  expect(computeRmTable(kilograms, repetitions).find(({ percent }) => percent === wanted)?.result).toBe(
    result,
  )
})
