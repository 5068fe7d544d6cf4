/*
 * Checks that `executionDay` reads midnight UTC by UTC and other moments by the zone's clock, so
 * that all three rows give 5 January.
 */
import { expect, test } from 'vitest'
import { executionDay } from './taskDates'

test.each([
  ['a workout’s day, west of UTC', 'America/Mexico_City', '2026-01-05T00:00Z'],
  ['a video’s noon in Madrid', 'Europe/Madrid', '2026-01-05T12:00+01:00'],
  ['a video’s noon in Auckland’s summer', 'Pacific/Auckland', '2026-01-05T12:00+13:00'],
])('the day of execution: %s', (_, zone, date) => {
  expect(executionDay(zone, new Date(date))).toBe('2026-01-05')
})
