/*
 * Checks how repeated exercises are numbered, how the rounds of supersets are made whole, and how
 * the task ids of chosen program days are collected.
 */
import { expect, test } from 'vitest'
import { formatWorkoutExercisesIds, sanitizeRoundsNumber } from './exercises'
import { getProgramTaskIdsByProgram } from '../programs/programs'

test('an exercise that comes again gets an id of its own', () => {
  const items = ['x', 'x_4', 'y', 'x'].map((id) => ({ id, type: 'simple', exerciseId: id.charAt(0) }))
  const rest = { type: 'rest' }
  expect(formatWorkoutExercisesIds([...items, rest]).map(({ id }) => id)).toEqual([
    'x',
    'x_1',
    'y',
    'x_2',
    undefined,
  ])
  // The renumbering works on copies, so the item given as 'x_4' still has that id.
  expect(items[1]!.id).toBe('x_4')
})

test('only supersets lose half rounds', () => {
  const given = [
    ['superset', '3.5'],
    ['superset', 3.5],
    ['superset', '4'],
    ['simple', 2.5],
    ['superset', 'many'],
  ] as const
  const exercises = given.map(([type, rounds]) => ({ type, rounds }))
  // '4' is already whole and stays a text; 'many' has no number to cut out and stays as it is.
  expect(sanitizeRoundsNumber({ exercises }).map(({ rounds }) => rounds)).toEqual([3, 3, '4', 2.5, 'many'])
})

test('the tasks of some days of a program', () => {
  const day = (dayNumber: number) => ({ dayNumber, dayTasks: [{ id: `task ${dayNumber}` }] })
  const program = { weeks: [{ weekDays: [day(1), day(2)] }, {}, { weekDays: [day(15)] }] }
  // Days are asked for from 0 but numbered from 1, and the answer follows the program's order, not
  // that of the request.
  expect(getProgramTaskIdsByProgram(program, [14, 0])).toEqual(['task 1', 'task 15'])
})
