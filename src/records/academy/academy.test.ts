/*
 * Checks the academy's calculations with small tables: the summed length of lessons, a catalogue
 * divided by what somebody owns, the order of modules, and when a birthday gift is due. Single
 * letters serve as course ids, so a set of courses fits in a short string. The moment for the gift
 * is passed in as an argument.
 */
import { expect, test } from 'vitest'
import { durationOf, inModuleOrder, isGiftDue, shelvesOf } from '.'

// Missing and empty times count as 0 seconds. 99 hours and 60 minutes make 360000 seconds, shown
// as 100:00:00 because the hours do not wrap.
test.each([
  [['01:30:00', '00:45:30'], '02:15:30'],
  [['00:59:59', '00:00:01', undefined, ''], '01:00:00'],
  [['99:00:00', '00:60:00'], '100:00:00'],
  [[], '00:00:00'],
])('lessons of %j last %s', (times, sum) => {
  expect(durationOf(times.map((timeSess) => ({ timeSess })))).toBe(sum)
})

const catalogue = [...'abcde'].map((_id) => ({ _id }))
const ids = (courses: { _id: string }[]) => courses.map(({ _id }) => _id).join('')

// Results keep the catalogue's order, so owning `ba` gives `ab`. With `abcd` owned, 5 - 4 = 1
// course is missing, and the new `e` is still to be bought.
test.each([
  // owned, new: bought, still new, all bought, all new ones bought, one missing at most
  ['', 'ba', ['', 'ab', false, false, false]],
  ['ba', 'ab', ['ab', '', false, true, false]],
  ['abcd', 'ae', ['abcd', 'e', false, false, true]],
  ['abcde', 'ab', ['abcde', '', true, true, true]],
  ['a', 'ax', ['a', '', false, false, false]],
  ['abcx', 'ab', ['abc', '', false, true, true]],
])('owning "%s", with "%s" as new', (owned, fresh, expected) => {
  const shelves = shelvesOf(
    catalogue,
    [...fresh],
    [...owned].map((id) => ({ id })),
  )
  const { coursesBuyed, coursesNotBuyedNew, allBuyed, allBuyedNew, allBuyedWithoutOne } = shelves
  expect([ids(coursesBuyed), ids(coursesNotBuyedNew), allBuyed, allBuyedNew, allBuyedWithoutOne]).toEqual(
    expected,
  )
})

test('the pack goes by the numbers of its modules', () => {
  const courses = ['Extra', 'Módulo V', 'Módulo I', 'Módulo IV'].map((name) => ({ name }))
  // I, IV and V have the places 0, 3 and 4; any other name gets 8, behind all modules.
  expect(inModuleOrder(courses).map(({ name }) => name)).toEqual([
    'Módulo I',
    'Módulo IV',
    'Módulo V',
    'Extra',
  ])
})

// The gift is still due 21 days after the birthday, even across the new year, but not after 30
// days.
test.each([
  ['1990-12-20', '2026-12-18T12:00Z', false],
  ['1990-12-20', '2026-12-20T12:00Z', true],
  ['1990-12-20', '2027-01-10T12:00Z', true],
  ['1990-12-20', '2027-01-19T12:00Z', false],
  ['1990-01-01', '2026-12-31T20:00Z', true],
])('born on %s, the gift at %s is due: %s', (born, now, isDue) => {
  expect(isGiftDue(new Date(born), new Date(now))).toBe(isDue)
})
