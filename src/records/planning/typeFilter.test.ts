import { expect, test } from 'vitest'
import type { AnyTaskType } from './kinds'
import { countTasks, filterOf, passesTypeFilter, type TaskGroup } from './typeFilter'

const ofProgram = { programOrigin: 'strength' }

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

test('messages are no tasks, sent or not', () => {
  const events = (['workout', 'nutritionPlan', 'programMsg'] as const).map((type) => ({
    type,
    completed: false,
  }))
  const done = (['registerActivity', 'programMsg'] as const).map((type) => ({ type, completed: true }))
  expect(countTasks([...events, ...done])).toEqual({ completedTasks: 1, uncompletedTasks: 2 })
})
