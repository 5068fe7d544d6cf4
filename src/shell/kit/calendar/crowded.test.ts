/*
 * Checks which items `withinLimit` keeps when a day has three lines, and how many it leaves over.
 * Items that take no line come first in the expected ids, because they are passed on before the
 * days are sorted.
 */
import { expect, test } from 'vitest'
import { withinLimit } from './crowded'
import type { CalendarItem } from './items'

const day = '2031-05-05'
const item = (id: string, more?: Partial<CalendarItem>) => ({ id, title: id, start: day, ...more })
const three = [item('c', { order: 3 }), item('a', { order: 1 }), item('b', { order: 2 })]
const timed = item('t', { start: new Date(2031, 4, 5, 18), order: 4 })

// Four items for three lines leave room for 3 - 1 = 2, so 'ab' stay and two are counted.
test.each([
  ['a day that is just full shows all', three, false, 'abc', 0],
  ['one more, and the last line tells of two', [...three, timed], false, 'ab', 2],
  ['an hour has room of its own', [...three, timed], true, 'tabc', 0],
  ['another day is counted apart', [...three, item('d', { start: '2031-05-06' })], false, 'abcd', 0],
  ['what spans days is never cut', [...three, item('s', { end: '2031-05-09' })], false, 'sabc', 0],
  ['nor is a shade', [...three, item('s', { background: true })], false, 'sabc', 0],
])('%s', (_, items, hasHours, ids, count) => {
  const { shown, rests } = withinLimit(items, 3, hasHours)
  expect(shown.map(({ id }) => id).join('')).toBe(ids)
  expect(rests).toEqual(count ? [{ day, count }] : [])
})
