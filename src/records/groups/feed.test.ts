/*
 * Checks the text that sums up reactions and the merging of two programs into one calendar. The
 * merged days are read back as one string, with a dash for a day without tasks.
 */
import { expect, test } from 'vitest'
import { daysOf, type ProgramBody, type ProgramTask } from '../programs'
import { mergeGroupPrograms } from './mergedPrograms'
import { byReactionKind, reactionsCounter, type ReactionKind } from './reactions'

// At most three symbols are shown, in the fixed order of the kinds: sad counts towards the 5 but
// loses its symbol.
test.each<[Partial<Record<ReactionKind, number>>, string]>([
  [{}, ''],
  [{ sad: 1 }, '1 😭'],
  [{ sad: 1, happy: 1, positive: 1, love: 2 }, '5 ❤️👍😊'],
  [{ love: 999 }, '999 ❤️'],
  [{ love: 999, funny: 1 }, '+999 ❤️😆'],
])('reactions %o are counted as "%s"', (counts, text) => {
  expect(reactionsCounter(byReactionKind((kind) => Array(counts[kind] ?? 0).fill('somebody')))).toBe(text)
})

/** One week, each of whose days has one task that is named by a letter. */
function week(letter: string): ProgramBody {
  const weekDays = Array.from({ length: 7 }, (_, day) => ({
    dayNumber: day + 1,
    dayTasks: [{ type: letter } as ProgramTask],
  }))
  return { weeks: [{ id: letter, weekNumber: 1, weekDays }] }
}

// The clocks go forward on the 29th.
test.each([
  ['2026-03-26', 'ab ab ab ab ab ab ab', [7]],
  ['2026-03-30', 'a a a a ab ab ab b b b b', [7, 4]],
  ['2026-04-04', 'a a a a a a a - - b b b b b b b', [7, 7, 2]],
])('a second program from %s joins the first', (startDate, days, weeks) => {
  // From 4 April the offset is 9: seven days of a, two empty ones and seven of b make 16, in weeks
  // of 7, 7 and 2.
  const first = week('a')
  const { program } = mergeGroupPrograms([
    { program: first, startDate: '2026-03-26' },
    { program: week('b'), startDate },
  ])
  const merged = daysOf(program)
  expect(merged.map(({ dayTasks }) => dayTasks.map(({ type }) => type).join('') || '-').join(' ')).toBe(days)
  expect(merged.at(-1)!.dayNumber).toBe(merged.length)
  expect(program.weeks.map(({ weekDays }) => weekDays.length)).toEqual(weeks)
  // The merge has to fill new task lists and leave the given program as it was.
  expect(first).toEqual(week('a'))
})
