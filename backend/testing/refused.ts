import { expect } from 'vitest'

/** In a file of its own, because the benchmark uses the test backend without a test runner. */
export const refused = (call: Promise<unknown>, reason = 'not-allowed') =>
  expect(call).rejects.toMatchObject({ reason })
