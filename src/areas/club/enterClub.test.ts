/*
 * Checks which opener, target and options `enterClub` ends up using per device and way, by
 * recording the calls instead of opening pages.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { enterClub } from './enterClub'

vi.mock('@/shell/device/surroundings', () => ({ surroundings: { clubPage: 'https://club.test' } }))
vi.mock('@/shell/pages/router', () => ({ router: {} }))

afterEach(() => void vi.unstubAllGlobals())

test.each([
  ['iPhone', 'withAddress', 'plug-in _system location=yes'],
  ['iPad', 'bare', 'plug-in _blank location=no'],
  ['Android', 'withAddress', 'window _system location=yes'],
  ['Android', 'bare', 'window _system hideurlbar=yes'],
] as const)('the app on an %s opens the club %s', (userAgent, way, expected) => {
  const opened: string[] = []
  const opener = (name: string) => ({
    // The address is left out, so a record reads like "window _system location=yes".
    open: (_address: string, ...how: string[]) => opened.push([name, ...how].join(' ')),
  })
  vi.stubGlobal('navigator', { userAgent })
  // Both openers are recorded, so a call to the wrong one fails the comparison.
  vi.stubGlobal('window', { ...opener('window'), cordova: { InAppBrowser: opener('plug-in') } })
  enterClub(way)
  expect(opened).toEqual([expected])
})
