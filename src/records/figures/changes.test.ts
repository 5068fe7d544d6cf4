/*
 * Shows that duplicates count: lists with the same distinct values still differ if one repeats
 * more often.
 */
import { expect, test } from 'vitest'
import { checkSameContentArray } from './changes'

test('lists have the same content in any order', () => {
  expect(checkSameContentArray([1, 2], [2, 1])).toBe(true)
  expect(checkSameContentArray([1, 1, 2], [1, 2, 2])).toBe(false)
  expect(checkSameContentArray([1], [1, 1])).toBe(false)
})
