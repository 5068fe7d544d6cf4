/*
 * Cuts one sample record by several combinations of field lists and compares what is left. Every
 * row expects `_id`, though no list names it, because the projection adds it by itself.
 */
import { expect, test } from 'vitest'
import { projectionOf, type Fields } from './projection'

const record = {
  _id: 'eva',
  name: 'Eva',
  contact: { email: 'eva@x.test', phone: '112', town: 'Oslo' },
  visits: [{ day: 1, note: 'late' }, { day: 2 }],
}
const { _id, name, visits } = record

// Lists join by showing more, never less: where one hides `contact` and `name`, and the other
// `contact.phone` and `visits`, only `contact.phone` is hidden by both and goes missing.
test.each<[string, (Fields | undefined)[], object]>([
  ['one list', [['name', 'contact.town']], { _id, name, contact: { town: 'Oslo' } }],
  ['parts of a list’s items', [['visits.day']], { _id, visits: [{ day: 1 }, { day: 2 }] }],
  [
    'all but some',
    [{ but: ['contact.email', 'visits'] }],
    { _id, name, contact: { phone: '112', town: 'Oslo' } },
  ],
  [
    'what either shows',
    [{ but: ['contact.email', 'contact.phone', 'name'] }, ['contact.email']],
    { _id, contact: { email: 'eva@x.test', town: 'Oslo' }, visits },
  ],
  [
    'all but what both hide',
    [{ but: ['contact', 'name'] }, { but: ['contact.phone', 'visits'] }],
    {
      _id,
      name,
      contact: { email: 'eva@x.test', town: 'Oslo' },
      visits,
    },
  ],
  ['everything', [['name'], undefined], record],
])('of a record, %s', (_, allowed, seen) => {
  expect(projectionOf(allowed)(record)).toEqual(seen)
})
