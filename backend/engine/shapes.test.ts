/*
 * Checks that argument shapes refuse unfit values, mostly by passing one value through `readArgs`
 * and matching the reason thrown.
 */
import { expect, test, vi } from 'vitest'
import { refuse } from '@/records'
import type { ReadContext } from './context'
import { is, readArgs, type Shape } from './shapes'

/**
 * The empty context is enough because no shape here reads a record from it.
 */
const read = (shape: Shape, value: unknown) => readArgs([shape], [value], {} as ReadContext)[0]

test('too many items are refused before any of them is looked up', () => {
  const lookUp = vi.fn(String)
  const item = is.transformed(is.id, lookUp)
  // Two items exceed the bound of 1, so the guard fails before `lookUp` can run.
  expect(() => read(is.list(item, 1), ['a', 'b'])).toThrow('invalid-argument')
  expect(() => read(is.dictionary(item, 1), { a: 'a', b: 'b' })).toThrow('invalid-argument')
  expect(lookUp).not.toHaveBeenCalled()
})

// An empty list has a `length` of 0, which would fit the first shape if lists passed for objects.
test.each<[string, Shape, unknown]>([
  ['a list for an object', is.partial({ length: is.whole() }), []],
  ['a date for an object', is.object({}), new Date()],
  ['a list for a dictionary', is.dictionary(is.boolean), [true]],
  ['an operator among a dictionary’s names', is.dictionary(is.list(is.text())), { $in: ['a'] }],
  ['the end of time', is.date, new Date(8.64e15)],
  ['a day to which no year can be added', is.day, '9999-12-30'],
  ['what fits no shape of several', is.either([is.boolean, is.day]), 'soon'],
])('%s is refused', (_, shape, value) => {
  expect(() => read(shape, value)).toThrow('invalid-argument')
})

test('a shape that refuses leaves the turn to the next', () => {
  // 'default' also fits `is.id`, so the first shape refuses it and `either` must catch that to
  // reach the second.
  const cover = is.either([is.transformed(is.id, () => refuse('file-not-found')), is.exactly('default')])
  expect(read(cover, 'default')).toBe('default')
  // Nothing fits, so the first shape's own refusal comes out instead of 'invalid-argument'.
  expect(() => read(cover, 'other')).toThrow('file-not-found')
})

test('a shape without a bound cannot be declared', () => {
  // The error comes while the shape is being built, before any value is read.
  expect(() => is.text(Infinity)).toThrow('bound')
  expect(() => is.list(is.id, Infinity)).toThrow('bound')
})
