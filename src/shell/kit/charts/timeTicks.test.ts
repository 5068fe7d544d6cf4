/*
 * Checks which days or months a time axis labels, and in which form, by writing the resulting
 * clocks as English text. The clocks are in UTC, so the time zone of the machine doesn't matter.
 */
import { expect, test } from 'vitest'
import { clockIn, writtenDays } from '@/records/figures/dates'
import { timeTicks } from './timeTicks'

// In the third case, whole days begin on 5 March and there are 30 of them up to 3 April; with room
// for 3 labels the step is 10 days. In the last one, 24 months from July 2023 with room for 2 give
// a step of 12. If no day begins within the span, as in the first case, the starting time itself
// is labelled.
test.each([
  ['2025-03-04T10:00', '2025-03-04T10:00', 4, '4 Mar'],
  ['2025-03-04T00:00', '2025-03-06T09:00', 4, '4 Mar, 5 Mar, 6 Mar'],
  ['2025-03-04T10:00', '2025-04-03T10:00', 3, '5 Mar, 15 Mar, 25 Mar'],
  ['2025-01-31T10:00', '2025-05-02T10:00', 8, 'Feb, Mar, Apr, May'],
  ['2023-06-10T10:00', '2025-06-10T10:00', 2, 'Jul 2023, Jul 2024'],
])('from %s to %s, with room for %i', (first, last, most, labels) => {
  const { clocks, parts } = timeTicks(clockIn('UTC', first), clockIn('UTC', last), most)
  expect(clocks.map((clock) => writtenDays('en', parts, clock)).join(', ')).toBe(labels)
})
