/*
 * Checks what a tag search says when its own category has no match, and when a category gets a
 * search field.
 */
import { expect, test } from 'vitest'
import { isSearchable, missOf, type TagCategory } from './tagCategories'

const muscles: TagCategory = { title: 'Muscles', items: ['legs', 'back'], selectedItems: ['back'] }
const plain: TagCategory = { title: 'Own', items: [], selectedItems: [] }
/**
 * All three permissions are on, so the outcome depends on the search alone; `plain` has none.
 */
const own = { ...plain, canCreate: true, canAdd: true, showMatchTag: true }

// "leg" may be created although "legs" exists, because only whole tags match; spaces, case and
// accents are ignored.
test.each([
  [' ', own, { says: 'empty' }],
  ['leg day', own, { says: 'create' }],
  ['leg', own, { says: 'create' }],
  [' Légs ', own, { says: 'add', tag: { id: 'legs' }, category: 'Muscles' }],
  ['BACK', own, { says: 'selectedElsewhere', tag: { id: 'back' }, category: 'Muscles' }],
  ['leg day', plain, { says: 'noMatch' }],
  ['legs', plain, { says: 'noMatch' }],
  ['back', plain, { says: 'noMatch' }],
])('a search for "%s" that finds nothing in its category', (search, category, miss) => {
  // Compares only the listed fields, as the tag also carries `name` and `selected`.
  expect(missOf(search, category, [muscles, category])).toMatchObject(miss)
})

test('a category has a search from fifty items on', () => {
  const of = (length: number) => ({ ...plain, items: Array.from({ length }, (_, i) => `tag ${i}`) })
  expect([of(49), of(50), { ...plain, forceSearch: true }].map(isSearchable)).toEqual([false, true, true])
})
