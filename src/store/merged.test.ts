/*
 * Checks `merged` with tables in which each row gives a base, two versions and the expected
 * outcome. Rows without a clash must hand back their version as the next base, while rows with a
 * clash must keep the old base at that place, so that a repeated merge finds the clash again. The
 * tables run with the default rules, and the tests after them pass `rules` for grouped, automatic,
 * personal and fixed-length fields.
 */
import { expect, test } from 'vitest'
import { merged, type Clash } from './merged'

const day = (name: string) => new Date(`2025-03-${name}`)
const squat = { type: 'simple', exerciseId: 'squat', sets: 3 }
const plank = { type: 'simple', exerciseId: 'plank', sets: 3 }
const lunge = { type: 'simple', exerciseId: 'lunge', sets: 3 }
/**
 * The record has no id of its own, so the merge can match it only by the ids in its lists. The
 * exercises above are matched by `exerciseId`.
 */
const foods = (...ids: string[]) => ({ foods: ids.map((_id) => ({ _id })), recipes: [] })

// Columns: base, mine, theirs, merged value. In the row with words, `a` is gone from theirs and
// untouched in mine, so it goes, while `c` and `d` are each new to one side and both stay.
test.each([
  ['nobody', { a: 1 }, { a: 1 }, { a: 1 }, { a: 1 }],
  ['each another field', { a: 1, b: 1 }, { a: 2, b: 1 }, { a: 1, b: 2 }, { a: 2, b: 2 }],
  ['both the same', { a: 1 }, { a: 2 }, { a: 2 }, { a: 2 }],
  [
    'each another part of a field',
    { a: { b: 1, c: 1 } },
    { a: { b: 2, c: 1 } },
    { a: { b: 1 } },
    { a: { b: 2 } },
  ],
  [
    'one a day',
    { on: day('01'), a: 1 },
    { on: day('01'), a: 2 },
    { on: day('02'), a: 1 },
    { on: day('02'), a: 2 },
  ],
  ['each the words of a list', ['a', 'b'], ['a', 'b', 'c'], ['b', 'd'], ['b', 'c', 'd']],
  [
    'each another item',
    [squat, plank],
    [{ ...squat, sets: 4 }, plank],
    [squat, { ...plank, sets: 5 }],
    [
      { ...squat, sets: 4 },
      { ...plank, sets: 5 },
    ],
  ],
  [
    'one the order, one an item',
    [squat, plank],
    [plank, squat],
    [squat, { ...plank, sets: 5 }],
    [{ ...plank, sets: 5 }, squat],
  ],
  [
    'each adds behind another item',
    [squat, plank],
    [squat, lunge, plank],
    [squat, plank, { id: 'rest' }],
    [squat, lunge, plank, { id: 'rest' }],
  ],
  ['one removes, one adds', [squat, plank], [plank], [squat, plank, lunge], [plank, lunge]],
  [
    'an item that comes twice',
    [squat, squat],
    [squat, { ...squat, sets: 1 }],
    [squat, squat, plank],
    [squat, { ...squat, sets: 1 }, plank],
  ],
  [
    'items without ids',
    [{ q: 'a' }, { q: 'b' }],
    [{ q: 'A' }, { q: 'b' }, { q: 'c' }],
    [{ q: 'a' }, { q: 'B' }, { q: 'd' }],
    [{ q: 'A' }, { q: 'B' }, { q: 'c' }, { q: 'd' }],
  ],
  [
    'one removes an item without an id, one changes what another holds',
    [foods('bread', 'oil'), foods('oats', 'milk')],
    [foods('oats', 'milk'), foods('egg')],
    [foods('bread', 'oil'), foods('oats', 'milk', 'nuts')],
    [foods('oats', 'milk', 'nuts'), foods('egg')],
  ],
])('two people change different things: %s', (_, base, mine, theirs, value) => {
  expect(merged<unknown>(base, mine, theirs)).toEqual({ value, base: theirs, clashes: [] })
})

// Columns: base, mine, theirs, the value if mine wins, the value if theirs wins, and the next
// base. In the first row `a` clashes and stays 1 in the next base, while `b` moves on to 2.
test.each([
  ['a field', { a: 1, b: 1 }, { a: 2, b: 1 }, { a: 3, b: 2 }, { a: 2, b: 2 }, { a: 3, b: 2 }, { a: 1, b: 2 }],
  ['a field that is emptied', { a: 'x' }, {}, { a: 'y' }, {}, { a: 'y' }, { a: 'x' }],
  [
    'an item that is removed',
    [squat, plank],
    [plank],
    [{ ...squat, sets: 4 }, plank],
    [plank],
    [{ ...squat, sets: 4 }, plank],
    [squat, plank],
  ],
  [
    'an item without an id that is removed',
    [foods('bread', 'oil'), foods('oats', 'milk')],
    [foods('oats', 'milk')],
    [foods('bread', 'oil', 'nuts'), foods('oats', 'milk')],
    [foods('oats', 'milk')],
    [foods('bread', 'oil', 'nuts'), foods('oats', 'milk')],
    [foods('bread', 'oil'), foods('oats', 'milk')],
  ],
  ['what is new to both', {}, { a: { b: 1 } }, { a: { c: 1 } }, { a: { b: 1 } }, { a: { c: 1 } }, {}],
])('they clash over %s, and either can have it', (_, base, mine, theirs, asMine, asTheirs, agreed) => {
  const { value, base: next, clashes } = merged<unknown>(base, mine, theirs)
  expect({ value, next, count: clashes.length }).toEqual({ value: asMine, next: agreed, count: 1 })
  // A clash keeps the version passed as `mine`, so swapping the two arguments gives the other
  // outcome.
  expect(merged<unknown>(base, theirs, mine).value).toEqual(asTheirs)
  // Merging the result again, from its new base, finds the same clashes and no others.
  const said = (found: Clash[]) => found.map(({ mine, theirs }) => ({ mine, theirs }))
  // Only the two versions are compared, because `within` differs: the second merge starts from
  // `value`, whose records already contain their other changes.
  expect(said(merged(next, value, theirs).clashes)).toEqual(said(clashes))
})

const rules = {
  fieldGroups: [['amount', 'unit']],
  automaticFields: ['at'],
  personalFields: ['selected'],
  fixedLengthLists: ['days'],
}
const banana = { amount: 120, unit: 'g', note: '', at: 1 }

test.each([
  ['who has not touched it', { note: 'ripe', at: 3 }, { amount: 1, unit: 'piece', note: 'ripe', at: 2 }, 0],
  ['who has changed one of them', { amount: 150, at: 3 }, { amount: 150, unit: 'g', note: '', at: 2 }, 2],
])('what belongs together is never mixed, for %s', (_, changed, value, count) => {
  const theirs = { ...banana, amount: 1, unit: 'piece', at: 2 }
  const both = merged<object>({ banana }, { banana: { ...banana, ...changed } }, { banana: theirs }, rules)
  expect(both).toMatchObject({ value: { banana: value }, clashes: { length: count } })
})

test('a task that moves to another day of a week takes nothing of that day along', () => {
  const week = (...days: string[][]) => ({ days: days.map((ids) => ({ tasks: ids.map((id) => ({ id })) })) })
  // `days` has a fixed length, so its items are matched by index. Matched by the ids inside, my
  // second day would pair with the first day of the base, since both hold `run`.
  const both = merged(week(['run'], []), week([], ['run']), week(['run'], ['swim']), rules)
  expect(both).toMatchObject({ value: week([], ['run', 'swim']), clashes: [] })
})

test('nobody is asked which choice he has before him', () => {
  const both = merged({ selected: 0 }, { selected: 1 }, { selected: 2 }, rules)
  // The next base takes their 2, so a further merge sees 1 as a change of mine alone and keeps it.
  expect(both).toEqual({ value: { selected: 1 }, base: { selected: 2 }, clashes: [] })
})
