import { afterEach, beforeEach, vi } from 'vitest'

/**
 * Each test of the file begins at this moment. Moving the backend's clock there instead would take long, since all
 * jobs that are due on the way would run.
 */
export function beginAt(now: Date): void {
  beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now, shouldAdvanceTime: true }))
  afterEach(() => void vi.useRealTimers())
}
