/*
 * Walks through the home page: recent activity, coming sessions, shortcuts, the single section of
 * a phone, and the button that leads through the first steps. The tests share one application and
 * open a page of their own each time, some with a window size or time zone that the case depends
 * on. Much of it is about coming back: closing, cancelling or going back has to lead home, to the
 * same section and without an old dialog.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, type Window } from './application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const card = (page: Window, name: string) => page.getByRole('region', { name, exact: true })
const button = (page: Window, name: string) => page.getByRole('button', { name, exact: true })
const box = (page: Window, name: string) => page.getByRole('checkbox', { name, exact: true })

test('an activity is filtered and opened, and closing it leads back home', async () => {
  const coach = await app.openAs('coach@demo.test', '/dashboard')
  const activity = card(coach, 'Recent activity')
  await activity.getByRole('button', { name: 'All', exact: true }).click()
  await box(coach, 'Workouts').check()
  await coach.keyboard.press('Escape')
  // Polled, because the list is still the unfiltered one for a moment after the choice.
  await expect.poll(() => activity.getByRole('list').innerText()).not.toContain('recorded')
  await activity.getByRole('link').first().click()
  await coach.getByRole('dialog').getByRole('button', { name: 'Close' }).first().click()
  await coach.waitForURL('**/dashboard')
  expect(coach.errors).toEqual([])
})

test('in Mexico City an evening session keeps its day, and a booking counts while the viewer is open', async () => {
  const coach = await app.openAs('coach@demo.test', '/dashboard', { timezoneId: 'America/Mexico_City' })
  await card(coach, 'Coming up').waitFor()
  // Runs in the page, so that 20:00 means Mexico City and not the time zone of the test process.
  // In UTC that hour already belongs to the next day, at 02:00, so a day worked out in UTC would
  // be one too late. Starting from tomorrow keeps the session in the future.
  const day = await coach.evaluate<string>(`(async () => {
    const start = new Date(Date.now() + 86400000)
    start.setHours(20, 0, 0, 0)
    const session = { title: 'Late class', duration: 60, sessionType: 'face2face', participants: [] }
    await qvCall('createMeeting', { _liveSessionPayload: session, _dateTime: start })
    return start.toLocaleDateString('en-GB', { day: 'numeric', month: 'long' })
  })()`)
  await coach.reload()
  const row = coach.locator('.widget-row', { hasText: 'Late class' })
  await expect.poll(() => row.innerText()).toContain(day)
  await row.click()
  await coach.getByLabel('Book a place for a client').fill('Eva')
  await coach.getByRole('listbox').getByRole('option').first().click()
  await button(coach, 'Book').click()
  // Booking opens a second dialog above the viewer, and its last button is pressed to go on.
  await coach.locator('dialog[open]').nth(1).getByRole('button').last().click()
  // The row behind the viewer ends with the number of bookings and has to change while the viewer
  // is still open.
  await expect.poll(() => row.innerText()).toMatch(/1$/)
  expect(coach.errors).toEqual([])
})

test('shortcuts are kept in their own order once saved, and the last one stays', async () => {
  const page = await app.openEmpty('/dashboard')
  const shortcuts = () => card(page, 'Quick access').locator('.shortcut').allInnerTexts()
  await button(page, 'Choose shortcuts').click()
  await box(page, 'New recipe').check()
  // A click outside the chooser gives the choice up, so the box ticked before must be empty at the
  // next opening.
  await page.getByRole('heading', { level: 1 }).click()
  await button(page, 'Choose shortcuts').click()
  await expect.poll(() => box(page, 'New recipe').isChecked()).toBe(false)

  await box(page, 'New video').check()
  // Finds the ticked boxes whose name doesn't begin with “New video”. A box that is unticked drops
  // out of this set, so the loop below can take the first one until none is left.
  const others = page.getByRole('checkbox', { name: /^(?!New video)/, checked: true })
  while ((await others.count()) > 0) await others.first().click()
  // One shortcut has to remain, so the last ticked box can't be unticked.
  await expect.poll(() => box(page, 'New video').isDisabled()).toBe(true)
  await box(page, 'New client').check()
  await button(page, 'Save').click()
  // “New client” was ticked after “New video” and still comes first: the order is fixed and
  // doesn't follow the clicks.
  await expect.poll(shortcuts).toEqual(['New client', 'New video'])
  expect(page.errors).toEqual([])
})

test('a phone shows one section, and comes back to it from a client or a shortcut', async () => {
  const coach = await app.openAs('coach@demo.test', '/dashboard', { viewport: { width: 360, height: 740 } })
  const section = coach.getByRole('combobox', { name: 'Section' })
  await section.selectOption('subscriptionsSection')
  await coach.getByRole('tab', { name: 'Ended' }).click()
  await card(coach, 'Subscriptions').getByRole('link', { name: 'Ended' }).first().click()
  await coach.waitForURL('**/informacion*')
  await coach.goBack()
  await card(coach, 'Subscriptions').waitFor()
  // Seeing the right section isn't enough. The others must stay hidden, or the phone would show
  // the whole page after coming back.
  await expect.poll(() => card(coach, 'Recent activity').isVisible()).toBe(false)

  await section.selectOption('quickAccessSelect')
  await button(coach, 'New client').click()
  await coach.getByRole('dialog').getByRole('button', { name: 'Close' }).first().click()
  await card(coach, 'Quick access').waitFor()
  // Going back doesn't open the finished dialog again.
  await coach.waitForURL('**/dashboard?backQuickaccess=*')
  await coach.goBack()
  // The address must be the home page without the mark that closing the dialog had added, hence
  // the negative lookahead.
  await coach.waitForURL(/dashboard(?!.*backQuickaccess)/)
  await expect.poll(() => coach.getByRole('dialog').count()).toBe(0)
  expect(coach.errors).toEqual([])
})

test('on a phone the search and the selectors take turns, and a search leaves with its field', async () => {
  const coach = await app.openAs('coach@demo.test', '/dashboard', { viewport: { width: 360, height: 740 } })
  const activity = card(coach, 'Recent activity')
  await button(coach, 'Search by client or task').click()
  await activity.getByRole('searchbox').fill('nobody at all')
  await activity.getByText('Nothing matches this filter.').waitFor()
  // While the search field is open, the selectors are taken out of the page.
  await expect.poll(() => button(coach, 'All clients').count()).toBe(0)
  await button(coach, 'Filter').click()
  await button(coach, 'All clients').waitFor()
  // The text was never cleared. Links can appear again because the search stops applying when its
  // field goes.
  await activity.getByRole('link').first().waitFor()
  expect(coach.errors).toEqual([])
})

test('a collaborator has shortcuts, and is home again when he gives up a new workout', async () => {
  const trainer = await app.openAs('trainer@demo.test', '/dashboard')
  // Gives up in two ways, by the button and by going back in the browser. The second round also
  // shows that the first one ended on a home page that works.
  for (const giveUp of [() => button(trainer, 'Cancel').click(), () => trainer.evaluate('history.back()')]) {
    await button(trainer, 'New workout').click()
    await button(trainer, 'Cancel').waitFor()
    await giveUp()
    await trainer.waitForURL('**/dashboard?*')
  }
  await expect.poll(() => trainer.getByRole('dialog').count()).toBe(0)
})

test('the button of the first steps keeps out of every chat', async () => {
  const coach = await app.openAs('coach@demo.test', '/dashboard')
  const steps = coach.locator('.stepper-button')
  await card(coach, 'Compliance').getByRole('link').first().click()
  await coach.waitForURL('**/planificacion')
  await steps.waitFor()
  // More than one link may be called Chat. The address narrows it down to the one of this client.
  await coach.getByRole('link', { name: 'Chat' }).and(coach.locator('[href^="/clientes/"]')).click()
  await steps.waitFor({ state: 'detached' })
  expect(coach.errors).toEqual([])
})

// The window is low, so that the floating button and the end of the form come close to each other.
test('that button covers nothing of a page', async () => {
  const page = await app.openEmpty('/libreria/programas/new', { viewport: { width: 1366, height: 650 } })
  const steps = (await button(page, '0/5 done').boundingBox())!
  await button(page, 'Save programme').waitFor()
  // Jumps at once, because the position of Save would be measured halfway through a smooth scroll.
  await page.evaluate(() => window.scrollTo({ top: document.body.scrollHeight, behavior: 'instant' }))
  const save = (await button(page, 'Save programme').boundingBox())!
  // Heights are counted from the top of the window. The lower edge of the floating button may
  // touch the upper edge of Save but not reach below it.
  expect(steps.y + steps.height).toBeLessThanOrEqual(save.y)
})

test('a window of 768 pixels has no such button, and its home page opens the first steps all the same', async () => {
  const page = await app.openEmpty('/dashboard', { viewport: { width: 768, height: 1024 } })
  await button(page, 'Show my steps').click()
  const steps = page.getByRole('dialog', { name: 'First steps' })
  await steps.getByRole('button', { name: 'Close' }).click()
  await steps.waitFor({ state: 'detached' })
  // The button must still be missing after the dialog of the first steps has been opened and
  // closed.
  await expect.poll(() => page.locator('.stepper-button').count()).toBe(0)
  expect(page.errors).toEqual([])
})

test('a step that is done counts at once', async () => {
  const page = await app.openEmpty('/dashboard')
  await page.getByRole('button', { name: '0/5 done' }).click()
  await page.getByRole('button', { name: 'Get to know your calendar' }).click()
  await button(page, 'Open the calendar').click()
  await page.waitForURL('**/agenda')
  // The count goes from 0 to 1 when the calendar opens, without a reload.
  await page.getByRole('button', { name: '1/5 done' }).waitFor()
  expect(page.errors).toEqual([])
})
