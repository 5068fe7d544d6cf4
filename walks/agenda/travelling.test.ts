/*
 * Plans a weekly series from New York for a studio in Madrid, moves it by an hour, and reads in
 * the mail that all five sessions begin at the same Madrid hour. The two visits from Madrid come
 * first, so that the home zone is in place before the coach appears abroad. The series spans the
 * weeks in which the two places are 5 hours apart instead of 6, where a series kept at New York
 * time would give itself away.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, openEva, press, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const choose = (page: Window, name: string | RegExp) => page.getByRole('radio', { name }).check()
const field = (page: Window, label: string) => page.getByLabel(label, { exact: true })

async function fillHours(page: Window, start: string, end: string): Promise<void> {
  await field(page, 'Starts at').fill(start)
  await field(page, 'Ends at').fill(end)
}

async function visitFrom(timezoneId: string, email: string): Promise<void> {
  const page = await app.openAs(email, '/', { timezoneId })
  // The page stays open until it has the studio's zone, on which the rest of the test relies.
  await page.waitForFunction(`Professionals.findOne({ homeTimeZone: 'Europe/Madrid' })`)
  await page.close()
}

/** The newest mail, which is sent a minute after the change that it tells of. */
async function newestMail(): Promise<string> {
  app.command('clock', '1 minute')
  const outbox = await app.open('/outbox')
  return outbox.locator('article').first().innerText()
}

// America changes its clocks on 9 March 2031, and Europe on the 30th.
const tuesdays = ['4 March', '11 March', '18 March', '25 March', '1 April']
/**
 * at('18:00') gives five lines, beginning with “Tuesday 4 March, 18:00: Evening flow”. Joined,
 * they must stand in the mail directly one after the other.
 */
const at = (hour: string, detail = '') =>
  tuesdays.map((day) => `Tuesday ${day}, ${hour}: Evening flow${detail}`).join('\n')

test('a coach in New York plans a series and moves it: all of it begins at one hour at home, which clients read', async () => {
  await visitFrom('Europe/Madrid', 'coach@demo.test')
  await visitFrom('Europe/Madrid', 'eva@demo.test')
  const abroad = { timezoneId: 'America/New_York' }
  const page = await app.openAs('coach@demo.test', '/agenda/evento/session', abroad)
  await field(page, 'Title').fill('Evening flow')
  await page.getByRole('combobox', { name: /session type/i }).click()
  await page.getByRole('option', { name: 'Yoga' }).click()
  await choose(page, 'In person')
  await press(page, 'Continue')
  await page
    .getByText('your device’s time zone (America/New York), not the studio’s (Europe/Madrid)')
    .waitFor()
  await field(page, 'Date').fill('04/03/2031')
  // 12:00 in New York is 18:00 in Madrid on 4 March. On 11, 18 and 25 March noon would be 17:00
  // there, so the mail expected below shows that the series follows Madrid.
  await fillHours(page, '12:00', '13:00')
  await choose(page, 'Yes')
  await field(page, 'For').fill('5')
  await press(page, 'Continue')
  await field(page, 'Who can book it?').selectOption('Nobody: I choose who comes')
  await press(page, 'Add clients')
  await page.getByRole('dialog').getByRole('listitem').filter({ hasText: 'Eva' }).first().click()
  await press(page, 'Save')
  await press(page, 'Review and save')
  await press(page, 'Save')
  await page.getByText('The session “Evening flow” is planned').waitFor()
  expect(await newestMail()).toContain(at('18:00'))

  await page.evaluate(`Session.set('agendaDay', '2031-03-04')`)
  await page.getByLabel('View').selectOption('month')
  // The first session, so that “and the ones after it” takes in all five.
  await page.getByRole('main').getByText('Evening flow', { exact: true }).first().click()
  await press(page, 'Edit')
  await page.getByRole('button', { name: /2031/ }).first().click()
  await fillHours(page, '13:00', '14:00')
  await press(page, 'Continue')
  await choose(page, /and the ones after it/)
  await press(page, 'Review and save')
  await press(page, 'Save')
  await page.getByText('Your changes are saved.').waitFor()
  // 13:00 on the first date is 19:00 in Madrid, and again this holds for all five.
  expect(await newestMail()).toContain(at('19:00', ' (previously: 18:00)'))

  const eva = await openEva(page)
  await page.goto(`${app.url}/clientes/${eva}/planificacion`)
  await press(page, 'New task')
  await page.getByRole('dialog').getByText('your device’s time zone (America/New York)').waitFor()
  expect(page.errors).toEqual([])
})
