/*
 * Checks the edits of a program's weeks and tasks, and the rules for how a program ends. One
 * three-week body is built once and shared by the tests; since an edit returns a new body, no case
 * sees the result of another. The bodies are compared as short drawings of day numbers and titles,
 * so that a wrong day, order or end shows in one string.
 */
import { describe, expect, test } from 'vitest'
import * as board from './board'
import { endingOf, problemOfEnding, type Ending } from './endRules'
import { daysOf, tasksOf, type ProgramBody } from './program'
import type { EndTask, PlannedTask, TaskDraft } from './tasks'

const now = new Date('2025-03-01')
const message = (title: string): TaskDraft => ({ type: 'programMsg', title, msgText: '', time: '9' })
const lock: EndTask = { type: 'archiveClient', title: 'lock', days: '5' }
/**
 * `days` counts back from the end, where 1 is the last day: in three weeks, `link(3)` lands on day
 * 22 - 3 = 19.
 */
const link = (days: number): EndTask => ({
  id: 'nextidProgram',
  type: 'nextProgramStart',
  title: 'link',
  cardioText: 'Next',
  days,
  updatedAt: now,
})

/**
 * Three weeks, 21 days: `a` early in week 1, `b` and `c` together on the first day of week 2, `d`
 * on the very last day, where it meets an end task.
 */
const planned = Object.entries({ a: 2, b: 8, c: 8, d: 21 }).reduce(
  (body, [title, day]) => board.addTask(body, day, message(title), now),
  board.addWeek(board.addWeek(board.newProgramBody())),
)
/**
 * Ids are random, so they are looked up by title. They stay valid in the edited bodies, because an
 * edit keeps the ids of the tasks it doesn't copy.
 */
const idOf = (title: string) => (tasksOf(planned).find((task) => task.title === title) as PlannedTask).id

/** "2:a 8:b,c": the days that have tasks. */
const drawn = (body: ProgramBody) =>
  daysOf(body)
    .filter(({ dayTasks }) => dayTasks.length > 0)
    .map(({ dayNumber, dayTasks }) => `${dayNumber}:${dayTasks.map(({ title }) => title)}`)
    .join(' ')

// Week indexes count from 0, day numbers from 1. Deleting week 1 of three leaves 14 days, so
// `link(7)` falls on 15 - 7 = 8, and `d` moves from 21 to 14.
describe('the board', () => {
  // prettier-ignore
  test.each<[string, EndTask | undefined, (body: ProgramBody) => ProgramBody, string]>([
    ['a new week takes the lock', lock, board.addWeek, '2:a 8:b,c 21:d 28:lock'],
    ['a copied week comes last', lock, (body) => board.copyWeek(body, 1), '2:a 8:b,c 21:d 22:b,c 28:lock'],
    ['a copy of the last week leaves one link', link(3), (body) => board.copyWeek(body, 2), '2:a 8:b,c 21:d 26:link 28:d'],
    ['later weeks move up', link(7), (body) => board.deleteWeek(body, 1), '2:a 8:link 14:d'],
    ['the lock outlives its week', lock, (body) => board.deleteWeek(body, 2), '2:a 8:b,c 14:lock'],
    ['the lock stays at the end when its week moves', lock, (body) => board.moveWeek(body, 2, 0), '7:d 9:a 15:b,c 21:lock'],
    ['deleting a task leaves the lock', lock, (body) => board.deleteTask(body, idOf('d')), '2:a 8:b,c 21:lock'],
    ['a copied task comes last in its day', undefined, (body) => board.copyTask(body, idOf('b')), '2:a 8:b,c,b 21:d'],
    ['an edited task keeps its place', undefined, (body) => board.replaceTask(body, idOf('b'), message('x'), now), '2:a 8:x,c 21:d'],
    ['a task that is gone is not brought back by an edit', undefined, (body) => board.replaceTask(body, 'gone', message('x'), now), '2:a 8:b,c 21:d'],
    ['a task moves to another week', undefined, (body) => board.moveTask(body, idOf('a'), { dayNumber: 8, index: 1 }), '8:b,a,c 21:d'],
    ['a task moves within its day', undefined, (body) => board.moveTask(body, idOf('b'), { dayNumber: 8, index: 1 }), '2:a 8:c,b 21:d'],
    ['nothing comes after the end', link(1), (body) => board.moveTask(body, idOf('a'), { dayNumber: 21, index: 2 }), '8:b,c 21:d,a,link'],
    ['one end replaces the other', lock, (body) => board.withEndTask(body, link(3)), '2:a 8:b,c 19:link 21:d'],
  ])('%s', (_, end, change, expected) => {
    // The end is placed before the change, so each row also shows whether the change carries it
    // along.
    expect(drawn(change(board.withEndTask(planned, end)))).toBe(expected)
  })

  test('copies have ids of their own', () => {
    const body = board.copyTask(board.copyWeek(planned, 1), idOf('a'))
    const ids = [...body.weeks, ...(tasksOf(body) as PlannedTask[])].map(({ id }) => id)
    // The copied week brings the weeks to 4. Its `b` and `c`, with the copy of `a`, bring the
    // tasks from 4 to 7. One repeated id would make the set smaller.
    expect(new Set(ids).size).toBe(4 + 7)
  })

  test('the only week cannot be deleted', () => {
    expect(board.deleteWeek(board.newProgramBody(), 0).weeks).toHaveLength(1)
  })
})

describe('the end of a program', () => {
  test.each<[Ending, string | undefined]>([
    [{ kind: 'link', days: '3' }, 'no-next-program'],
    [{ kind: 'link', programId: 'next', days: '0' }, 'link-days'],
    [{ kind: 'link', programId: 'next', days: '8' }, 'link-days'],
    [{ kind: 'link', programId: 'next', days: '7' }, undefined],
    [{ kind: 'link', programId: 'next', days: '3 days' }, undefined],
    [{ kind: 'link', programId: 'next', days: 'three' }, 'link-days'],
    [{ kind: 'archive', days: '' }, 'archive-days'],
    [{ kind: 'archive', days: '1.5' }, 'archive-days'],
    [{ kind: 'archive', days: '0' }, undefined],
  ])('%o: %s', (ending, problem) => expect(problemOfEnding(ending)).toBe(problem))

  test('the archiving is read from the board', () => {
    // There is no `nextProgram` here, so the answer has to come from the end task in the body.
    expect(endingOf({ program: board.withEndTask(planned, lock) })).toEqual({ kind: 'archive', days: '5' })
  })
})
