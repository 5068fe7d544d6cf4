/*
 * Checks, against a backend that runs, how visits decide a studio's time zone and which visit
 * stays stored. Each test gets its own backend with one staff member, `coach`, who has no home
 * zone yet, and the zones arrive through `registerActivityInApp` as they would from a page.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { zoneOf } from '@/records'
import { addStaff, startTestBackend } from '@backend/testing'

let backend: Awaited<ReturnType<typeof startTestBackend>>
beforeEach(async () => {
  backend = await startTestBackend((context) => addStaff(context, 'coach', { preferences: {} }))
})
afterEach(() => backend.stop())

const coach = () => backend.service.records.Professionals.get('coach')!

async function visitFrom(...zones: string[]): Promise<void> {
  const page = await backend.open('coach')
  for (const zone of zones) await page.call('registerActivityInApp', 'coach', '', '', zone, 0, {}, '')
}

test('a studio’s home is where it was first opened, unless its leader chooses another zone', async () => {
  // The first zone fails `isTimeZone` and leaves the home unset, so the second becomes the home.
  // The third finds a home already stored and changes nothing.
  await visitFrom('Mars/Olympus', 'Europe/Madrid', 'America/New_York')
  expect(zoneOf(coach())).toBe('Europe/Madrid')
  backend.service.run(({ store }) =>
    store.Professionals.update('coach', {
      'preferences.settings': { isManual: true, timeZone: 'Asia/Tokyo' },
    }),
  )
  expect(zoneOf(coach())).toBe('Asia/Tokyo')
})

test('a studio that is older than its noted home gets the zone of most visits at the next start, once', async () => {
  const home = 'Europe/Madrid'
  await backend.service.run(({ store, now }) => {
    // Inserted directly, because visits made through the method would leave one row and no
    // majority to count.
    for (const timeZone of ['America/New_York', home, home, 'Atlantic/Canary'])
      store.Activity.insert({ userId: 'coach', timeZone, createdAt: now })
  })
  await backend.restart()
  expect(coach().homeTimeZone).toBe(home)
  // Only one Canary row remains, but the start job skips a studio that has a home.
  await visitFrom('Atlantic/Canary', 'Atlantic/Canary', 'Atlantic/Canary')
  await backend.restart()
  expect(coach().homeTimeZone).toBe(home)
})

test('only the last visit of each person is kept', async () => {
  await visitFrom('Europe/Madrid', 'Asia/Tokyo')
  expect(backend.service.records.Activity.all()).toMatchObject([{ userId: 'coach', timeZone: 'Asia/Tokyo' }])
})
