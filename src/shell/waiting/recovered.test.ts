// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { useAction } from '@/shell/kit'
import { connection } from '@/shell/live'

beforeEach(() => {
  vi.useFakeTimers()
  // The test's switch to false has to be a change, or the watcher in `recovered` would not run.
  connection.connected.value = connection.settled.value = true
})
afterEach(() => vi.useRealTimers())

// Pressed, back and waits are in milliseconds after the loss, except that the wait counts from the
// press: 400 - 100 = 300, and 2000 - 500 = 1500 when the two seconds run out.
test.each([
  ['until it is back', 100, 400, 300],
  ['not for longer than two seconds after the loss', 500, undefined, 1500],
  ['not at all once the page has been offline for a while', 3000, undefined, 0],
])('who presses a button after the connection was lost waits %s', async (_, pressed, back, waits) => {
  connection.connected.value = false
  if (back) setTimeout(() => (connection.connected.value = true), back)
  await vi.advanceTimersByTimeAsync(pressed)
  const start = Date.now()
  let waited: number | undefined
  void useAction(() => (waited = Date.now() - start)).run()
  await vi.advanceTimersByTimeAsync(10_000)
  expect(waited).toBe(waits)
})
