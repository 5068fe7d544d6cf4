/*
 * Checks when `keepLocation` asks for a professional's country and when it stores the answer. Each
 * row gives the `ipinfo` already known, the reply to `fetch` and whether `checkIpExist` must
 * follow.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { keepLocation } from './ipLocation'

/**
 * Hoisted because `vi.mock` factories run before the imports, when an ordinary constant would not
 * exist yet.
 */
const live = vi.hoisted(() => ({ ipinfo: undefined as object | undefined, qvCall: vi.fn() }))
vi.mock('@/shell/settings', () => ({ publicSettings: { ipLocationUrl: 'https://place.test' } }))
vi.mock('@/shell/live', () => ({
  caller: () => ({ professional: { userId: 'ann', personalData: { ipinfo: live.ipinfo } } }),
  qvCall: live.qvCall,
}))
// All rows share this mock, so calls from one row would count in the next.
afterEach(() => live.qvCall.mockClear())

test.each([
  ['is asked for once', undefined, Response.json({ country: 'ES' }), true],
  ['is asked for again after a failure', { statusText: 'error' }, Response.json({ country: 'ES' }), true],
  ['is kept once it is known', { country: 'GB' }, Response.json({ country: 'ES' }), false],
  ['stays unknown when the service refuses', undefined, new Response('', { status: 429 }), false],
  ['stays unknown when the service knows nothing', undefined, Response.json({ error: 'private' }), false],
])('a professional’s country %s', async (_, known, answer, stored) => {
  live.ipinfo = known
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(answer)
  // The row with status 429 makes `getIpData` throw, which `keepLocation` logs.
  vi.spyOn(console, 'error').mockImplementation(() => {})
  await keepLocation()
  expect(live.qvCall.mock.calls).toEqual(
    stored ? [['checkIpExist', 'ann', { ipinfo: { country: 'ES' } }]] : [],
  )
})
