/*
 * Checks which tasks pass a calendar's filter and how they are counted as done or open. Chosen
 * groups go through `filterOf` first, so that an empty choice reaches `passesTypeFilter` as no
 * filter at all.
 */
import { expect, test } from 'vitest'
import type { AnyTaskType, TaskGroup } from './kinds'
import type { AnyTask } from './tasks'
import { countTasks, filterOf, passesTypeFilter } from './typeFilter'

const ofProgram = { programOrigin: 'strength' }

// `programscheck` goes by `programOrigin` and not by the kind, so a program's message passes there
// and a program's workout also passes under its own group. The last two rows are left out before
// any group is looked at.
test.each<[AnyTaskType, object, TaskGroup[], boolean]>([
  ['programForm', {}, [], true],
  ['programForm', {}, ['workcheck'], false],
  ['workout', ofProgram, ['workcheck'], true],
  ['programMsg', ofProgram, ['workcheck'], false],
  ['programMsg', ofProgram, ['programscheck'], true],
  ['workout', {}, ['programscheck'], false],
  ['archiveClient', {}, [], false],
  ['archiveClient', ofProgram, [], true],
  ['nextProgramStart', { ...ofProgram, completed: true }, [], false],
  ['uncalendarNutrition', ofProgram, [], false],
])('%s %j with the groups %j is shown: %s', (type, more, groups, shown) => {
  expect(passesTypeFilter({ type, completed: false, ...more }, filterOf(groups))).toBe(shown)
})

test('a calendar counts what was done and what is open, but no messages', () => {
  const task = (type: AnyTaskType, date: string, more: object = {}) =>
    ({ type, date: new Date(date), completed: false, clientId: 'eva', ...more }) as AnyTask
  const log = (assistance: boolean) => ({ payload: { participantsLog: [{ clientId: 'eva', assistance }] } })
  // The two messages drop out, which leaves eight tasks. Three are done: the attended session, by
  // its log although `completed` is false, the free activity and one workout.
  const tasks = [
    task('workout', '2031-05-04T12:00Z'),
    task('nutritionPlan', '2031-05-04T12:00Z'),
    task('liveSession', '2031-05-04T18:00Z', log(false)),
    task('liveSession', '2031-05-04T18:00Z', log(true)),
    task('registerActivity', '2031-05-04T12:00Z', { completed: true }),
    task('workout', '2031-05-06T12:00Z', { completed: true }),
    task('cardio', '2031-05-05T08:00Z'),
    task('workout', '2031-05-06T12:00Z'),
    task('programMsg', '2031-05-04T12:00Z'),
    task('programMsg', '2031-05-04T12:00Z', { completed: true }),
  ]
  expect(countTasks(tasks)).toEqual({ completedTasks: 3, uncompletedTasks: 5 })
})
