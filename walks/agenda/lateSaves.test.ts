/*
 * Saves new classes, series and appointment offers through their forms while the backend's answer
 * is held back, and checks that what is accepted is stored the expected number of times. Pages
 * reach the app over a line that can drop answers; the tests share it, and saveUnanswered and
 * reconnect switch it. Each NewWork tells how its form is filled, and isStoredOnce then counts by
 * title, so titles must differ between tests. The last test covers a save that the backend
 * refuses.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, type Window } from '../application'
import { lineTo } from '../line'
import { choose, field, fillWhen } from './steps'

let app: Application
let line: Awaited<ReturnType<typeof lineTo>>
beforeAll(async () => {
  app = await Application.start()
  // The line needs the address of the running app, and app.url is replaced before a test opens a
  // page, so that page loads run over the line.
  line = await lineTo(app.url)
  app.url = line.url
})
afterAll(async () => {
  line.close()
  await app.stop()
})

async function fillWhat(page: Window, title: string, type = 'Yoga'): Promise<void> {
  await field(page, 'Title').fill(title)
  await page.getByRole('combobox', { name: /session type/i }).click()
  await page.getByRole('option', { name: type }).click()
  await choose(page, 'In person')
  await press(page, 'Continue')
}

/** How something new is made, and how it is counted once it is stored. */
interface NewWork {
  path: string
  /** Also opens the review. */
  fill(page: Window, title: string, type?: string): Promise<void>
  listedAt: string
  collection: string
  count: number
}

const aClass: NewWork = {
  path: '/agenda/evento/session',
  async fill(page, title, type) {
    await fillWhat(page, title, type)
    await fillWhen(page, '04/03/2041', '18:00', '19:00')
    await press(page, 'Continue')
    await field(page, 'Who can book it?').selectOption('Nobody: I choose who comes')
    await press(page, 'Add clients')
    await press(page, 'Add all')
    await page.getByText(/clients will be booked/).waitFor()
    await press(page, 'Save')
    await press(page, 'Review and save')
  },
  listedAt: '/agenda',
  collection: 'LiveSessions',
  count: 1,
}

const aSeries: NewWork = {
  path: '/agenda/evento/private',
  // Takes no type, as this form is filled without one. The 3 repetitions entered here make the
  // count of 3 below.
  async fill(page, title) {
    await field(page, 'Title').fill(title)
    await page.getByRole('radio', { name: /Only that the time is taken/ }).check()
    await press(page, 'Continue')
    await fillWhen(page, '04/03/2041', '18:00', '19:00')
    await choose(page, 'Yes')
    await field(page, 'For').fill('3')
    await press(page, 'Review and save')
  },
  listedAt: '/agenda',
  collection: 'PrivateEvents',
  count: 3,
}

const anOffer: NewWork = {
  path: '/appointments/nueva',
  async fill(page, title) {
    await fillWhat(page, title)
    await field(page, 'Appointment length').selectOption('50 min')
    await press(page, 'Continue')
    await field(page, 'Who can book it?').selectOption('All clients')
    await page.getByRole('combobox', { name: /voucher/i }).selectOption('true')
    await press(page, 'Review and save')
  },
  listedAt: '/appointments',
  collection: 'Appointments',
  count: 1,
}

/** Presses "Save" in the review. The backend gets the call, but its answer is lost. */
async function saveUnanswered(page: Window): Promise<void> {
  const save = page.getByRole('dialog').getByRole('button', { name: /^Save/ })
  // Waiting for the button first limits the loss to the save itself: calls made while the review
  // opens are still answered.
  await save.waitFor()
  line.losesAnswers = true
  await save.click()
  await page.getByText('Still on its way').waitFor()
  // Lifted once the page shows that it is waiting. Later calls get answers again, while the one to
  // the save stays lost until the page asks anew.
  line.losesAnswers = false
}

/** The page then asks for the lost answer. */
function reconnect(): void {
  line.break()
  line.isGone = false
}

async function isStoredOnce(page: Window, title: string, { listedAt, collection, count }: NewWork) {
  await page.goto(app.url + listedAt)
  // goto can end before the app has set its globals, and evaluate does not wait for them.
  await page.waitForFunction('window.Session')
  // The day that fillWhen entered, so that the agenda loads it.
  await page.evaluate(`Session.set('agendaDay', '2041-03-04')`)
  // A series saved twice would give 6 here, not 3. The title stands in single quotes and so must
  // contain none.
  await expect.poll(() => page.evaluate(`${collection}.find({ title: '${title}' }).length`)).toBe(count)
}

const phone = { viewport: { width: 360, height: 740 }, hasTouch: true, isMobile: true }

test.each([
  ['a class', aClass, {}],
  ['a series', aSeries, phone],
  ['an offer of appointments', anOffer, {}],
])('whoever loads the page anew while %s is being saved isn’t asked to go on with it', async (...row) => {
  const [title, work, device] = row
  const page = await app.openAs('coach@demo.test', work.path, device)
  await work.fill(page, title)
  await saveUnanswered(page)
  await page.reload()
  // The form would only appear after the question.
  await expect.poll(() => field(page, 'Title').inputValue()).toBe('')
  await isStoredOnce(page, title, work)
  expect(page.errors).toEqual([])
})

test.each([
  ['a class', aClass, phone],
  ['an offer of appointments', anOffer, {}],
])('whoever closes the review while %s is being saved is led on once it is saved', async (...row) => {
  const [what, work, device] = row
  const title = `${what}, reviewed`
  const page = await app.openAs('coach@demo.test', '/agenda', device)
  await page.goto(app.url + work.path)
  await work.fill(page, title)
  await saveUnanswered(page)
  // Closes the review, which leads back to the form.
  await page.keyboard.press('Escape')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  // What is entered now would come too late to be saved.
  await page.locator('main :focus').waitFor()
  await expect.poll(() => page.locator('main [inert]').count()).toBe(1)
  // Comes after the checks of the form, because the answer leads the page away.
  reconnect()
  await page.waitForURL(`**${work.listedAt}`)
  await isStoredOnce(page, title, work)
  expect(page.errors).toEqual([])
})

test('a class that is refused after its review was closed stays in the form, also after a reload', async () => {
  const page = await app.openAs('coach@demo.test', aClass.path)
  await field(page, 'Title').waitFor()
  // A type of its own, so that deleting it leaves alone the type that the other tests use.
  const add = `qvCall('addSessionType', { name: { default: 'Short-lived' }, color: 'type-custom_4' })`
  const { _id } = await page.evaluate<{ _id: string }>(add)
  await aClass.fill(page, 'Refused class', 'Short-lived')
  // Deleted between filling and saving: the form still holds the type, and the backend refuses the
  // class.
  await page.evaluate(`qvCall('deleteSessionType', '${_id}')`)
  await saveUnanswered(page)
  await press(page, 'Edit')
  reconnect()
  const reason = page.getByText(/^This has been deleted in the meantime/)
  await reason.waitFor()
  await expect.poll(() => reason.count()).toBe(1)
  await page.getByRole('button', { name: 'Review and save' }).waitFor()
  await page.reload()
  // Unlike after a save that was stored, the reload asks about the draft, and “Continue” brings
  // the title back.
  await page.getByRole('alertdialog', { name: '“Refused class”' }).waitFor()
  await press(page, 'Continue')
  await expect.poll(() => field(page, 'Title').inputValue()).toBe('Refused class')
  expect(page.errors).toEqual([])
})
