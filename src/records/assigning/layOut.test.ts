/*
 * Checks which weeks `withWeeksBehind` gives a client who began a program of weeks A to D before
 * it was edited.
 */
import { expect, test } from 'vitest'
import { newProgramBody } from '../programs'
import { withWeeksBehind } from './layOut'

/** Each letter is a week, and "-" an empty one. */
test.each([
  ['the first week is deleted', 'BCD', '-BCD'],
  ['the current one is deleted', 'ABD', 'AB-D'],
  ['one to come is deleted', 'ABC', 'ABC'],
  ['all until today are deleted, and one is added', 'DX', '---DX'],
  ['the current one is replaced', 'ABXD', 'ABXD'],
  ['all are replaced', 'WXYZ', 'WXYZ'],
  ['the program ends before today', 'AB', 'AB'],
])('on the Wednesday of the third of four weeks, when %s', (_, now, expected) => {
  const [week] = newProgramBody().weeks
  const body = { weeks: [...now].map((id) => ({ ...week!, id })) }
  // Week C begins on the 24th, before today, and D on the 31st, so only A to C can leave an empty
  // week.
  const { weeks } = withWeeksBehind(body, [...'ABCD'], '2042-03-10', '2042-03-26')
  expect(weeks.map(({ id }) => (now.includes(id) ? id : '-')).join('')).toBe(expected)
})
