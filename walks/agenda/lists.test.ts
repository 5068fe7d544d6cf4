/*
 * Walks through the pages that list session types, sessions and the activity. The tests share one
 * running app; two of them begin with openEmpty, and most sessions are stored through plan, which
 * calls the backend from within the page instead of filling in forms. Dialogs can lie on top of
 * each other, so top and press work on the uppermost one, while buttons of the page itself are
 * found through page.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { told } from '../alerts'
import { Application, foundBackend, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * A locator is looked up anew at each use, so after a dialog closes this means the one beneath it.
 */
const top = (page: Window) => page.locator('dialog:modal').last()
const press = (page: Window, name: string) => top(page).getByRole('button', { name, exact: true }).click()
const rowOf = (page: Window, name: string) => page.getByRole('row').filter({ hasText: name })

/** Stores a series with `aDay` sessions on each day, from tomorrow on. */
async function plan(page: Window, session: object, days = 1, aDay = 1): Promise<void> {
  // Built in the page, so days and hours follow its time zone. With 5 a day, index 7 falls 1 +
  // floor(7 / 5) = 2 days ahead, at 9 + 2 = 11:00. More than 15 a day would run past midnight.
  const dates = `Array.from({ length: ${days * aDay} }, (_, i) => {
    const date = new Date()
    date.setDate(date.getDate() + 1 + Math.floor(i / ${aDay}))
    date.setHours(9 + (i % ${aDay}), 0, 0, 0)
    return date
  })`
  // What the caller gives comes last and so overrides these defaults.
  const payload = JSON.stringify({ duration: 45, sessionType: 'face2face', ...session })
  await foundBackend(page)
  await page.evaluate(
    `qvCall('createMeetingMasive', { _liveSessionPayload: ${payload}, _dateTimeArray: ${dates} })`,
  )
}

test('a type is created, and once in use is replaced before it can be deleted', async () => {
  const page = await app.openEmpty('/tipos-de-sesion')
  await page.getByRole('button', { name: 'Create type' }).click()
  const name = top(page).getByLabel('Name')
  // One character over the limit of 24: the counter shows the excess, and the name is not cut.
  await name.fill('x'.repeat(25))
  await top(page).getByText('25/24').waitFor()
  await name.fill('Training')
  await press(page, 'Create type')
  await top(page).getByText('You already have a type with this name.').waitFor()
  await name.fill('Yoga')
  await press(page, 'Create type')
  await told(page, 'Type created')

  await plan(page, {
    title: 'Flow',
    categorySession: await page.evaluate(`SessionTypes.findOne({ 'name.default': 'Yoga' })`),
  })
  await rowOf(page, 'Yoga').getByRole('button', { name: 'Replace' }).click()
  await expect.poll(() => rowOf(page, 'Yoga').getByRole('button', { name: 'Delete' }).isDisabled()).toBe(true)
  await press(page, 'Replace')
  await top(page).getByLabel('Replace with').click()
  await top(page).getByLabel('Replace with').click()
  await page.getByRole('option', { name: 'Yoga' }).waitFor({ state: 'hidden' })
  await top(page).getByLabel('Replace with').click()
  await page.getByRole('option', { name: 'Yoga' }).click()
  await press(page, 'Replace type')
  await top(page).getByText('Choose a type other than the current one.').waitFor()
  await press(page, 'Create a new one')
  await top(page).getByLabel('Name').fill('Stretch')
  await press(page, 'Create type')
  await told(page, 'Type created')
  await expect.poll(() => top(page).getByLabel('Replace with').inputValue()).toBe('Stretch')
  await press(page, 'Replace type')
  await press(page, 'Got it')

  await rowOf(page, 'Yoga').getByRole('button', { name: 'Delete' }).click()
  await press(page, 'Delete')
  await rowOf(page, 'Yoga').waitFor({ state: 'hidden' })
  await page.goto(`${app.url}/sessions`)
  // The session now carries the new type, though it was planned with the deleted one.
  await page.getByRole('button', { name: /Flow.*Stretch/ }).waitFor()
  expect(page.errors).toEqual([])
})

test('a long list stops at the last loaded day, and a filter lasts until the page is left', async () => {
  const page = await app.openEmpty('/sessions')
  await plan(page, { title: 'Circuit' }, 14, 5)
  const cards = page.locator('.session-card')
  await cards.nth(49).waitFor()
  // 70 sessions are stored, 5 on each of 14 days. The first load brings 50, which is 10 full days.
  // The last day shown must hold sessions, so no empty days follow it.
  expect([
    await cards.count(),
    (await page.locator('.session-day').last().getByRole('button').count()) > 0,
  ]).toEqual([50, true])
  await page.getByRole('button', { name: 'Show more', exact: true }).click()
  await cards.nth(69).waitFor()

  await page.getByRole('button', { name: 'Filter' }).click()
  await top(page)
    .getByLabel(/Only .* tags/)
    .check()
  await press(page, 'Apply')
  // No tag was chosen, so the filter is refused and all 70 stay listed.
  await top(page).getByRole('alert').waitFor()
  await expect.poll(() => cards.count()).toBe(70)
  await top(page)
    .getByLabel(/Only .* tags/)
    .uncheck()
  // The planned sessions are face2face, so this filter leaves none.
  await top(page).getByLabel('Online').check()
  await press(page, 'Apply')
  await page.getByText('No sessions on these days').waitFor()

  await page.getByRole('link', { name: 'Activity' }).click()
  await page.getByText('created the session').first().waitFor()
  await page.goBack()
  // The sessions are back although the filter had hidden them all, so leaving the page has cleared
  // it.
  await cards.nth(49).waitFor()
  expect(page.errors).toEqual([])
})

test('the list begins with the whole of today, and its filter ticks whose sessions it shows', async () => {
  const page = await app.openAs('coach@demo.test', '/sessions', { timezoneId: 'Asia/Tokyo' })
  await foundBackend(page)
  // Evaluated in the page, so this is midnight in Tokyo. That hour has passed by now, yet its
  // session belongs in the list.
  const midnight = 'new Date(new Date().setHours(0, 0, 0, 0))'
  const session = `{ title: 'First thing', duration: 30, sessionType: 'face2face' }`
  await page.evaluate(`qvCall('createMeeting', { _liveSessionPayload: ${session}, _dateTime: ${midnight} })`)
  await page
    .locator('.session-day')
    .first()
    .getByRole('button', { name: /First thing/ })
    .waitFor()
  await page.getByRole('button', { name: 'Filter' }).click()
  const ticked = ['My calendar', 'Lukas Brandt'].map((name) =>
    top(page).getByRole('checkbox', { name }).isChecked(),
  )
  expect(await Promise.all(ticked)).toEqual([true, true])
  expect(page.errors).toEqual([])
})

test('the activity names who booked whom, and a deleted session’s link opens nothing', async () => {
  const page = await app.openAs('coach@demo.test', '/sessions')
  // Markup in the title must appear as plain text: if it were rendered, the title would read just
  // “x” and the lookups below would find nothing.
  await plan(page, { title: '<b>x</b>' })
  await page.getByRole('button', { name: '<b>x</b>' }).waitFor()
  const id = await page.evaluate(`LiveSessions.findOne({ title: '<b>x</b>' })._id`)
  const eva = await page.evaluate(`qvCall('getClientsInfo', 'Eva', undefined, []).then(([{ _id }]) => _id)`)
  await page.evaluate(`qvCall('addLiveSessionClient', '${id}', '${eva}')`)

  await page.getByRole('link', { name: 'Activity' }).click()
  const line = page
    .getByRole('listitem')
    .filter({ hasText: /Marta Iglesias booked the session <b>x<\/b> - .* for Eva/ })
  await line.getByRole('link', { name: '<b>x</b>' }).click()
  await top(page).getByText('<b>x</b>').waitFor()
  await page.keyboard.press('Escape')

  await page.getByRole('button', { name: 'Filter' }).click()
  await top(page).getByLabel('Session deleted').check()
  await press(page, 'Apply')
  await line.waitFor({ state: 'hidden' })
  await page.evaluate(`qvCall('deleteMeeting', '${id}')`)
  await page.getByRole('link', { name: '<b>x</b>' }).click()
  // A count of 0 would also hold right after the click. This round trip to the backend gives a
  // dialog time to open first.
  await page.evaluate(`qvCall('getLiveSession', '${id}')`)
  await expect.poll(() => page.locator('dialog:modal').count()).toBe(0)
  expect(page.errors).toEqual([])
})
