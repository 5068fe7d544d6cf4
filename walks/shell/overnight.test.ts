/*
 * Checks that pages which stay open keep up with the day, the time zone and the connection of
 * their device. The four tests share one application, which starts before the first and stops
 * after the last, but each opens its own pages. They change something from outside, such as the
 * clock, the emulated time zone or the network, and then wait until the page has caught up by
 * itself. No page is reloaded on the way, since that would hide what is tested.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, foundBackend, press, reportedZones } from '../application'
import { evasWorkouts } from '../evasWorkouts'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

test('pages that are left open overnight go on with the new day', async () => {
  const coach = await app.openAs('coach@demo.test')
  const { open } = await evasWorkouts(coach)
  // Eva only looks at the next workout today, and does it on another day.
  const eva = await app.openAs('eva@demo.test', `/entrenamiento?task=${open[0]}`)
  const trained = eva.getByText(/^Training date:/)
  const agenda = await app.openAs('coach@demo.test', '/agenda')
  await agenda.getByLabel('View').selectOption('Day')
  // Leaving the day and coming back to it means that the agenda's date was chosen by hand, and it
  // still has to go on with the new day.
  await press(agenda, 'Later')
  await press(agenda, 'Today')
  const lists = ['/sessions', '/actividad'].map((path) => app.openAs('coach@demo.test', path))
  const firstDays = (await Promise.all(lists)).map((page) => page.getByLabel('First day'))

  // Gives the four dates in a fixed order, so that each can be compared with the one in the same
  // place of an earlier reading.
  const shown = async () => [
    await trained.innerText(),
    await agenda.locator('.calendar-bar h2').innerText(),
    ...(await Promise.all(firstDays.map((field) => field.inputValue()))),
  ]
  const before = await shown()
  app.command('clock', '1 day')
  // Keeps the dates that still read as before. If only the agenda lagged behind, its heading would
  // remain in the list and the polling would go on.
  await expect.poll(async () => (await shown()).filter((text, place) => text === before[place])).toEqual([])
})

test('whoever has travelled with the page open reads the hours of where he is', async () => {
  const eva = await app.openAs('eva@demo.test', '/inicio')
  const hour = async () =>
    (
      await eva
        .getByText(/^\d\d:\d\d - Movilidad/)
        .first()
        .innerText()
    ).slice(0, 5)
  const atHome = await hour()
  const device = await eva.context().newCDPSession(eva)
  await device.send('Emulation.setTimezoneOverride', { timezoneId: 'America/Santiago' })
  await expect.poll(hour, { timeout: 8000 }).not.toBe(atHome)
})

test('a coach whose device wakes in another time zone without a connection has it reported later, and only once', async () => {
  const coach = await app.blankWindow('coach@demo.test', {})
  const reported = reportedZones(coach)
  /** Also waits until the last report is answered, since it would be sent again after an interruption. */
  const reports = async (...zones: string[]) => {
    // The list grows during the whole test, so each call names all zones reported so far. A zone
    // sent twice makes a later comparison fail.
    await expect.poll(() => reported).toEqual(zones)
    // Calls are answered in their order.
    await foundBackend(coach)
  }
  await coach.goto(app.url)
  await reports('UTC')
  const device = await coach.context().newCDPSession(coach)
  const travelTo = (timezoneId: string) => device.send('Emulation.setTimezoneOverride', { timezoneId })
  const withoutConnection = async (work: () => Promise<unknown>) => {
    await coach.context().setOffline(true)
    await work()
    await coach.context().setOffline(false)
    await foundBackend(coach)
  }
  await withoutConnection(async () => {
    await travelTo('America/Lima')
    await coach.evaluate(`void document.dispatchEvent(new Event('visibilitychange'))`)
  })
  await reports('UTC', 'America/Lima')
  // The connection is lost and found once more with no journey in between, which must not report
  // Lima a second time.
  await withoutConnection(async () => {})
  await travelTo('America/Bogota')
  await reports('UTC', 'America/Lima', 'America/Bogota')
})

test('whoever wakes his device sees at once what is new, although its connection has died', async () => {
  const page = await app.open('/acceso')
  await page.locator('#email').waitFor()
  await foundBackend(page)
  // Puts the page's clock 600,000 ms, or ten minutes, ahead. It still runs on, because the real
  // function is called each time.
  await page.evaluate(`{ const { now } = Date; Date.now = () => now() + 600_000 }`)
  // Starts to listen before the page is woken, or a quick connection could be missed.
  const connectedAnew = page.waitForEvent('websocket')
  await page.evaluate(`void document.dispatchEvent(new Event('visibilitychange'))`)
  await connectedAnew
  expect(page.errors).toEqual([])
})
