/*
 * Walks through group sessions: booking, cancelling, marking who came, deleting and moving. The
 * tests share one application and Eva's id, which is read once at the start and put into addresses
 * and scripts. Most begin by planning sessions through the backend and then work on them in the
 * agenda, in Eva's own calendar or in both. The limit is ten places per planned session, and the
 * numbers of other clients are chosen to come close to it or stay well below.
 */
import type { BrowserContextOptions } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { told } from '../alerts'
import { Application, openEva, press, tracked, type Window } from '../application'
import { cell, drag } from '../calendarGrid'

let app: Application
let eva: string
beforeAll(async () => {
  app = await Application.start()
  eva = await openEva(await app.openAs('coach@demo.test'))
})
afterAll(() => app.stop())

const items = (page: Window, title: string) => page.locator('.calendar-item', { hasText: title })
const rows = (page: Window) => page.locator('.person-row')
const viewer = (page: Window) => page.locator('#viewEventModalPt')
const question = (page: Window) => page.getByRole('alertdialog')

/** Each test uses a month of its own, far after those of the demo data. */
async function openAgenda(day: string): Promise<Window> {
  const page = await app.openAs('coach@demo.test', '/agenda')
  await page.locator('.calendar-grid').waitFor()
  await page.evaluate(`Session.set('agendaDay', '${day}')`)
  await page.getByLabel('View').selectOption('month')
  return page
}

const openEvasCalendar = (day: string, options?: BrowserContextOptions) =>
  app.openAs('coach@demo.test', `/clientes/${eva}/planificacion?day=${day}`, options)

/** Plans sessions for Eva and this number of other clients. */
async function plan(page: Window, title: string, days: string[], others: number): Promise<void> {
  // Eva comes first and isn't among those fetched, so 8 others make 9 of 10 places. Noon in UTC
  // falls on the same date in Europe and America. The title is put between single quotes in the
  // script and must not contain any.
  await page.evaluate(`(async () => {
    const clients = await qvCall('getClientsInfo', '', {}, ['${eva}'])
    const participants = ['${eva}', ...clients.slice(0, ${others}).map(({ _id }) => _id)]
    await qvCall('createMeetingMasive', {
      _tagsSelected: 'public',
      _liveSessionPayload: { title: '${title}', duration: 60, sessionType: 'face2face', public: true, limit: 10, participants },
      _dateTimeArray: ${JSON.stringify(days)}.map((day) => new Date(day + 'T12:00Z')),
    })
  })()`)
}

/**
 * Takes the first client that the search offers and stops at the question. Its text is returned
 * and the answer is left to the test.
 */
async function askToBook(page: Window, name: string): Promise<string> {
  await page.getByLabel('Book a place for a client').fill(name)
  await page.getByRole('listbox').getByRole('option').first().click()
  await press(page, 'Book')
  return question(page).innerText()
}

/** Counts Eva's mails about a cancelled session. They are sent a minute after the change. */
async function mailsAbout(title: string): Promise<number> {
  // Each call moves the clock of the application on by another minute, so a mail that was due has
  // been sent before the outbox is read.
  app.command('clock', '1 minute')
  const outbox = await app.open('/outbox')
  const hers = outbox.locator('article', { hasText: 'eva@demo.test' })
  return hers.getByRole('heading', { name: new RegExp(`^Cancel.*${title}`) }).count()
}

test('the tenth place is the last, an eleventh is allowed, and a cancellation is undone', async () => {
  const page = await openAgenda('2033-03-08')
  // Nine places are taken at the start. Hannah gets the tenth, with a warning that it is the last,
  // and George the eleventh, which shows as 11/10.
  await plan(page, 'Full house', ['2033-03-08'], 8)
  await items(page, 'Full house').click()

  expect(await askToBook(page, 'Hannah')).toContain('the last free place')
  await press(page, 'Confirm booking')
  await told(page, 'The place is booked.')
  expect(await askToBook(page, 'George')).toContain('already full')
  await press(page, 'Confirm booking')
  await told(page, 'The place is booked.')
  await viewer(page).getByText('11/10').waitFor()
  // One event for each of the two bookings.
  expect((await tracked(page)).filter(({ event }) => event.includes('SESSION_ASSIGN'))).toHaveLength(2)

  await press(page, 'Actions for Eva Romero')
  await page.getByRole('menuitem', { name: 'Cancel booking' }).click()
  await press(page, 'Cancel booking')
  // Until the cancellation is through, the notice and its “Undo” are still about George's booking.
  await page.getByRole('status').filter({ hasText: 'cancelled Eva Romero' }).getByRole('button').click()
  // Undoing is a booking like any other and asks its question again. Eva's name in it shows that
  // the right notice was used, and the eleven rows that she is back.
  await question(page).getByText('Eva Romero').waitFor()
  await press(page, 'Confirm booking')
  await expect.poll(() => rows(page).count()).toBe(11)
  expect(page.errors).toEqual([])
})

test('who books or cancels while the form of the session is open is counted there', async () => {
  const page = await openAgenda('2033-04-05')
  // Nine are booked, and the form adds one more without saving: ten, which still fits.
  await plan(page, 'Nearly full', ['2033-04-05'], 8)
  await items(page, 'Nearly full').click()
  await press(page, 'Edit')
  await page.getByRole('combobox', { name: /session type/i }).click()
  await page.getByRole('option', { name: 'Yoga' }).click()
  for (let step = 0; step < 2; step++) await press(page, 'Continue')
  await press(page, 'Edit list')
  await page.getByRole('region', { name: 'Add clients' }).getByRole('listitem').last().click()
  await press(page, 'Save')
  const warning = page.getByText(
    'Other clients have booked too, so there aren’t enough places for everybody.',
  )
  // The step has to be on the screen first. Otherwise the count of 0 would be true just because
  // nothing is drawn yet.
  await page.getByText('Who can book it?').waitFor()
  await expect.poll(() => warning.count()).toBe(0)
  // Somebody who isn't in the session books from outside the form, which makes eleven with the one
  // ticked there. Eva's cancellation brings it down to ten again, and the warning goes although
  // nobody has touched the form.
  await page.evaluate(`(async () => {
    const { _id, participants } = LiveSessions.findOne({ title: 'Nearly full' })
    const [other] = await qvCall('getClientsInfo', '', {}, participants)
    await qvCall('addLiveSessionClient', _id, other._id)
  })()`)
  await warning.waitFor()
  await page.evaluate(`(async () => {
    const { _id } = LiveSessions.findOne({ title: 'Nearly full' })
    await qvCall('cancelLiveSessionClientVoucher', _id, '${eva}')
  })()`)
  await warning.waitFor({ state: 'detached' })
  await press(page, 'Review and save')
  await page.getByRole('dialog').getByText('10/10').waitFor()
})

test("marks made in the agenda and on a client's calendar both stay; her cancelled booking frees the place", async () => {
  const [agenda, hers] = await Promise.all([openAgenda('2033-05-10'), openEvasCalendar('2033-05-10')])
  await plan(agenda, 'Pair work', ['2033-05-10'], 1)
  for (const page of [agenda, hers]) await items(page, 'Pair work').click()
  // Both marks are sent at the same moment, from two windows. 2/2 comes about only if neither
  // saves the whole list over the other's mark. In Eva's calendar no name is needed, as hers is
  // the only row.
  await Promise.all([
    rows(agenda).filter({ hasNotText: 'Eva Romero' }).getByLabel('Attended').click(),
    rows(hers).getByLabel('Attended').click(),
  ])
  await agenda.getByText('100% (2/2)').waitFor()

  await press(hers, 'Actions for Eva Romero')
  await hers.getByRole('menuitem', { name: 'Cancel booking' }).click()
  await press(hers, 'Cancel booking')
  // The session leaves her calendar, while the agenda keeps it for the other client.
  await items(hers, 'Pair work').waitFor({ state: 'detached' })
  await viewer(agenda).getByText('1/10').waitFor()
  await hers.locator('dialog[open]').first().waitFor({ state: 'detached' })
})

test('one of a series is deleted only by an answer, and its clients hear of it only then', async () => {
  const page = await openAgenda('2033-07-05')
  await plan(page, 'Sunrise', ['2033-07-05', '2033-07-12'], 0)
  await items(page, 'Sunrise').first().click()
  async function askToDelete() {
    await viewer(page).getByRole('button', { name: 'Delete' }).click()
    await question(page)
      .getByRole('button', { name: /delete/i })
      .click()
    await page.getByText('Only this session?').waitFor()
  }

  // The question is closed once without an answer and then left open, and neither may delete or
  // mail anything.
  await askToDelete()
  await page.keyboard.press('Escape')
  await askToDelete()
  expect([await items(page, 'Sunrise').count(), await mailsAbout('Sunrise')]).toEqual([2, 0])
  await press(page, 'Delete this session')
  await told(page, 'The session has been deleted.')
  // One of the two dates is left, and Eva has one mail about the other.
  expect([await items(page, 'Sunrise').count(), await mailsAbout('Sunrise')]).toEqual([1, 1])
  await expect.poll(() => page.locator('dialog[open]').count()).toBe(0)
})

test("a session from a client's calendar needs its type, and repeats up to its last day", async () => {
  // Eight in the evening in New York is midnight in UTC, so the session begins on the next date
  // there. The calendar must still show it on the day that was entered.
  const page = await openEvasCalendar('2033-09-02', { timezoneId: 'America/New_York' })
  const field = (name: string) => page.getByRole('dialog').getByLabel(name, { exact: true })
  await press(page, 'New task')
  await field('Day').fill('02/09/2033')
  await press(page, 'Session')
  await field('Title').fill('One to one')
  await field('Starts at').fill('20:00')
  await field('Hours').fill('0')
  await field('Minutes').fill('45')
  await page.getByRole('radio', { name: 'Yes' }).check()
  await page.getByRole('radio', { name: 'On a date' }).check()
  await field('Until').fill('16/09/2033')
  // The first attempt is refused for want of a type, and what has been filled in stays for the
  // second.
  await press(page, 'Add')
  await page.getByText('Choose a session type.').waitFor()
  await field('Session type').click()
  await page.getByRole('option', { name: 'Yoga' }).click()
  await press(page, 'Add')
  await told(page, 'Session created')

  // With a repeat each week, 2, 9 and 16 September make three: the day given as the end is
  // included.
  await expect.poll(() => items(page, 'One to one').count()).toBe(3)
  await cell(page, '2033-09-16').getByText('One to one').click()
  await page.getByText('20:00 - 20:45').waitFor()
  await press(page, 'Edit')
  await page.waitForURL(/agenda\/evento\/edit/)
})

test('dragging a session of three warns that it moves for all', async () => {
  const page = await openEvasCalendar('2033-11-08')
  await cell(page, '2033-11-08').waitFor()
  // Eva and two others give the three clients that the warning has to name.
  await plan(page, 'Trio', ['2033-11-08'], 2)
  await drag(page, items(page, 'Trio'), cell(page, '2033-11-10'))
  await page.getByText('3 clients are booked').waitFor()
  await page.getByLabel(/Move this session/).check()
  await press(page, 'Save')
  await told(page, 'The new date is saved.')
  await cell(page, '2033-11-10').getByText('Trio').waitFor()
})
