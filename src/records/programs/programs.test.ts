/*
 * Index 14 means day 15; ids follow the program's order, not the indexes', and a week without
 * `weekDays` is skipped.
 */
import { expect, test } from 'vitest'
import { getProgramTaskIdsByProgram } from './programs'

test('the tasks of some days of a program', () => {
  const day = (dayNumber: number) => ({ dayNumber, dayTasks: [{ id: `task ${dayNumber}` }] })
  const program = { weeks: [{ weekDays: [day(1), day(2)] }, {}, { weekDays: [day(15)] }] }
  expect(getProgramTaskIdsByProgram(program, [14, 0])).toEqual(['task 1', 'task 15'])
})
