import { afterEach, beforeEach, vi } from 'vitest'

/**
 * Each test of the file begins at this moment. To move the clock there would take longest in January, since everything
 * that falls due on the way is carried out.
 */
export function beginAt(now: Date): void {
  beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now, shouldAdvanceTime: true }))
  afterEach(() => void vi.useRealTimers())
}
