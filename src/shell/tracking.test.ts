// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { analyticsTrack, passEventsTo, trackedEvents } from './tracking'

const circle: Record<string, unknown> = {}
// An object that contains itself makes `JSON.stringify` throw, which leads to the fallback
// `String(error)`.
circle.itself = circle

test.each([
  [{ terms: false }, '{"terms":false}'],
  [new Error('No line'), '{"message":"No line"}'],
  [circle, '[object Object]'],
])('a failure is described, over whatever the caller says of it: %#', (error, error_description) => {
  // The caller's own `error` must lose to the failure, while `kept` stays.
  analyticsTrack('saved', { error: 'mine', kept: 1 }, error)
  expect(trackedEvents.at(-1)!.properties).toEqual({ kept: 1, error: 'true', error_description })
})

test('a service that throws does not fail the caller', () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  passEventsTo(({ event }) => {
    // Events of the earlier tests are replayed at once by `passEventsTo`, outside any `try`, so
    // only this name may throw.
    if (event === 'later') throw new Error('Down')
  })
  analyticsTrack('later')
  expect(logged).toHaveBeenCalledOnce()
})
