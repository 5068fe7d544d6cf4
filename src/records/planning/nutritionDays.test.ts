/*
 * Checks that `oncePerPlan` keeps one entry for each plan and day, counting days in the reader's
 * zone even where tasks were dated in another.
 */
import { expect, test } from 'vitest'
import { oncePerPlan, taskDate } from '.'

test('a client reads a plan once a day, whoever planned it, and as recorded if it was', () => {
  const planned = (zone: string, day: string, nutritionPlanId: string, completed = false) => ({
    date: taskDate(zone, 'nutritionPlan', day),
    nutritionPlanId,
    completed,
  })
  // Noon in New York is 18:00 in Madrid, so `recorded` falls on the same day as `repeated`.
  const [repeated, other, recorded, nextDay] = [
    planned('Europe/Madrid', '2027-01-18', 'lean'),
    planned('Europe/Madrid', '2027-01-18', 'race'),
    planned('America/New_York', '2027-01-18', 'lean', true),
    planned('Europe/Madrid', '2027-01-19', 'lean'),
  ]
  const ofProgram = planned('America/New_York', '2027-01-18', 'lean')
  expect(oncePerPlan('Europe/Madrid', [repeated, ofProgram, other, nextDay])).toEqual([
    repeated,
    other,
    nextDay,
  ])
  // The completed entry wins although it comes later.
  expect(oncePerPlan('Europe/Madrid', [repeated, other, recorded])).toEqual([other, recorded])
})
