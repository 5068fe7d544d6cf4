import { expect } from 'vitest'

/** Apart from the test backend, which the benchmark uses without a test runner. */
export const refused = (call: Promise<unknown>, reason = 'not-allowed') =>
  expect(call).rejects.toMatchObject({ reason })
