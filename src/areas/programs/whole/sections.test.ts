/*
 * Checks how the days of a program are split into sections, with and without a start date, and
 * which tasks remain in them.
 */
import { expect, test } from 'vitest'
import { addTask, addWeek, newProgramBody } from '@/records/programs'
import { sectionsOf } from './sections'

/**
 * Two weeks, with the only task on the first day.
 */
const body = addTask(addWeek(newProgramBody()), 1, { type: 'bodyStats', title: 'Measures' }, new Date())

// From 30 January the 14 days split into two of January and twelve of February. A start at 23:30
// still counts as the whole of the 28th.
test.each([
  [undefined, ['1-7', '8-14']],
  ['2025-01-30', ['30-31', '1-12']],
  [new Date(2024, 11, 28, 23, 30), ['28-31', '1-10']],
  ['2025-10-20', ['20-31', '1-2']],
])('two weeks from %s', (start, spans) => {
  expect(sectionsOf(body, start).map((days) => `${days[0]!.number}-${days.at(-1)!.number}`)).toEqual(spans)
})

test('with dates a body check is left out, and its day is not called free', () => {
  expect(sectionsOf(body)[0]![0]!.tasks).toHaveLength(1)
  expect(sectionsOf(body, '2025-01-30')[0]).toMatchObject([{ isFree: false, tasks: [] }, { isFree: true }])
})
