/*
 * Pins down the week strip's date arithmetic with fixed local dates. The cases cover both ends of
 * a week, the turn of a year and a clock change, then the ids and the choice of a day. Months
 * count from 0, so `new Date(2025, 0, 8)` is 8 January.
 */
import { describe, expect, test } from 'vitest'
import { chosenDay, dayId, weekOf } from './week'

describe('the week of a day', () => {
  test.each([
    ['a Wednesday', new Date(2025, 0, 8), '6 7 8 9 10 11 12'],
    ['a Monday', new Date(2025, 0, 6), '6 7 8 9 10 11 12'],
    ['a Sunday, which ends it', new Date(2025, 0, 12), '6 7 8 9 10 11 12'],
    ['the turn of the year', new Date(2025, 11, 31), '29 30 31 1 2 3 4'],
    ['the night on which clocks change', new Date(2025, 2, 30, 2, 30), '24 25 26 27 28 29 30'],
  ])('%s', (_name, date, days) => {
    expect(
      weekOf(date)
        .map(({ day }) => day)
        .join(' '),
    ).toBe(days)
  })

  test('keeps the time of day', () => {
    expect(weekOf(new Date(2025, 0, 8, 15, 20))[0]!.fullday).toEqual(new Date(2025, 0, 6, 15, 20))
  })
})

// The month goes into the id as JavaScript counts it and without padding: 20 November has month 10
// and gives 20251020.
test.each([
  [new Date(2025, 0, 5), '202505'],
  [new Date(2025, 10, 20), '20251020'],
  [new Date(2025, 1, 1), '202511'],
])('the id of %s', (date, id) => {
  expect(dayId(date)).toBe(id)
})

// 2025010 is 10 January, which lies in the week from 6 to 12. No day of that week has the id
// 2025130, so its first day, 6, is returned.
test.each([
  ['2025010', 10],
  ['2025130', 6],
])('with %s chosen the week shows day %i', (selected, day) => {
  expect(chosenDay(weekOf(new Date(2025, 0, 8)), selected).day).toBe(day)
})
