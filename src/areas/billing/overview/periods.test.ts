/*
 * Checks the bounds of periods against a fixed moment, in a zone other than UTC.
 */
import { expect, test } from 'vitest'
import { boundsOf } from './periods'

/**
 * A Sunday, so the last Monday is six days back: (0 + 6) % 7.
 */
const sundayAtThree = new Date('2026-05-17T15:00:00-06:00')

test.each([
  ['yesterday', '2026-05-16T00:00', '2026-05-16'],
  ['lastMonday', '2026-05-11T00:00', '2026-05-17'],
  ['lastTrimester', '2026-04-01T00:00', '2026-05-17'],
  ['lastSevenDays', '2026-05-10T15:00', '2026-05-17'],
  ['lastYear', '2025-05-16T15:00', '2026-05-17'],
  ['all', undefined, '2026-05-17'],
  ['future', '2026-05-17T00:00', '2027-05-18'],
] as const)('%s runs from %s to the end of %s, by the clocks of Mexico City', (name, start, end) => {
  // 'all' has no start, so `start &&` leaves it undefined.
  expect(boundsOf(name, 'America/Mexico_City', sundayAtThree)).toEqual({
    startDate: start && new Date(`${start}-06:00`),
    endDate: new Date(`${end}T23:59:59.059-06:00`),
  })
})
