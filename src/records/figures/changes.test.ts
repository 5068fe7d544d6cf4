import { expect, test } from 'vitest'
import { checkSameContentArray, getChangesOnObject } from './changes'

test.each([
  [{ a: 1 }, { a: 1 }, undefined],
  [{ a: 1 }, { a: 2 }, { a: 'UPDATE' }],
  [{}, { a: 1 }, { a: 'ADD' }],
  [{ a: 1 }, {}, { a: 'DELETE' }],
  [{ a: { b: 1 } }, { a: { b: 1, c: 2 } }, { a: { c: 'ADD' } }],
  [{ a: { b: 1 } }, { a: null }, { a: null }],
  [{ a: null }, { a: 5 }, { a: 5 }],
  [{ a: new Date(1) }, { a: new Date(1) }, undefined],
  [{ a: new Date(1) }, { a: new Date(2) }, { a: 'UPDATE' }],
])('from %o to %o', (before, after, expected) => {
  expect(getChangesOnObject(before, after)).toEqual(expected)
})

test('lists have the same content in any order', () => {
  expect(checkSameContentArray([1, 2], [2, 1])).toBe(true)
  expect(checkSameContentArray([1, 1, 2], [1, 2, 2])).toBe(false)
  expect(checkSameContentArray([1], [1, 1])).toBe(false)
})
