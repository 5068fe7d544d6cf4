/*
 * Runs `Attempts` against made-up clock times for a single key, so every wait can be worked out by
 * hand.
 */
import { expect, it } from 'vitest'
import type { Refusal } from '@/records'
import { Attempts } from './attempts'

const minute = 60_000

/** Tries at these seconds, and returns how long each try had to wait, or 0 if it came through. */
function tryAt(attempts: Attempts, seconds: number[]): number[] {
  return seconds.map((second) => {
    try {
      attempts.use('someone', new Date(second * 1000))
      return 0
    } catch (error) {
      // An error without `details` gives NaN, which matches no expected wait.
      return Number((error as Refusal).details?.seconds)
    }
  })
}

it('lets some tries through, then asks for longer and longer pauses', () => {
  const attempts = new Attempts(3, 5 * minute)
  // The third try, at 2, starts a pause of 30 s until 32; those at 32 and 92 start 60 s and 120 s.
  // Refused tries add nothing.
  expect(tryAt(attempts, [0, 1, 2, 3, 32, 33, 91, 92, 93])).toEqual([0, 0, 0, 29, 0, 59, 1, 0, 119])
  expect(tryAt(attempts, [3600, 3601])).toEqual([0, 0])
})

it('does not hold against a whole office what few of its people mistype', () => {
  const office = new Attempts(30, minute)
  // At 70 s apart, each try is forgotten after 60 s, so the count never passes 1.
  const day = Array.from({ length: 200 }, (_, i) => i * 70)
  expect(tryAt(office, day).every((wait) => wait === 0)).toBe(true)
})

it('takes tries that come out of order', () => {
  expect(tryAt(new Attempts(3, minute), [5, 3])).toEqual([0, 0])
})

it('can take a try back', () => {
  const attempts = new Attempts(1, minute)
  for (let second = 0; second < 10; second++) {
    // Without `giveBack`, the try at second 1 would have to wait 29 s.
    expect(tryAt(attempts, [second])).toEqual([0])
    attempts.giveBack('someone')
  }
})
