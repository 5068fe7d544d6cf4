/*
 * These walks drive browser windows through the cardio and video library and its approval queue.
 * One application is started for all of them and stopped at the end, so what a walk stores stays
 * on the server for the next. The small locators find buttons, cards and dialog fields by role and
 * name, as a user would. Most steps wait or poll, because the page changes some time after the
 * action. A walk that checks `page.errors` does so last, when everything before it has had the
 * chance to fail.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { told } from './alerts'
import { Application, tracked, type Window } from './application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const videos = '/libreria/sesiones-en-video'
/**
 * A dialog and the page behind it can hold buttons of one name. Playwright refuses to click a
 * locator with several matches, so the last one in the document is taken.
 */
const button = (page: Window, name: string) => page.getByRole('button', { name, exact: true }).last()
/**
 * `hasText` matches any part of the card's text and ignores case, so a name must not occur in
 * another card that is on the page.
 */
const card = (page: Window, name: string) => page.getByRole('article').filter({ hasText: name })
const field = (page: Window, label: string) => page.getByRole('dialog').getByLabel(label)

async function open(email: string, path: string): Promise<Window> {
  const page = await app.blankWindow(email)
  // The route has to be set before `goto`, or the first requests of the page would still reach
  // YouTube. An empty answer is enough, since only the address of the player is checked.
  await page.route(/youtube\.com/, (route) => route.fulfill({ body: '' }))
  await page.goto(app.url + path)
  return page
}

test('a cardio activity is made with a picture, changed and deleted; the platform’s are only looked at', async () => {
  const page = await app.openEmpty('/libreria/cardio')
  await button(page, 'Swimming').click()
  // Without this wait the count below could be 0 merely because the details have not been drawn
  // yet.
  await page.getByText('Created by').waitFor()
  await expect.poll(() => page.getByRole('button', { name: /Edit|Delete/ }).count()).toBe(0)
  await page.keyboard.press('Escape')

  await button(page, 'New cardio activity').click()
  // 49 characters are one more than the 48 allowed, which must show in the counter and disable
  // Save.
  await field(page, 'Name').fill('x'.repeat(49))
  await page.getByText('49/48').waitFor()
  await expect.poll(() => button(page, 'Save').isDisabled()).toBe(true)
  await field(page, 'Name').fill('Hill sprints')
  await field(page, 'Picture 1').press('Space')
  await button(page, 'Save').click()
  await told(page, 'Activity created')
  await expect.poll(() => page.getByRole('article').first().innerText()).toContain('Hill sprints')
  await card(page, 'Hill sprints').locator('img[src="/img/livesession1.jpg"]').waitFor()

  await button(page, 'Hill sprints').click()
  await button(page, 'Edit').click()
  // Cancelling the edit has to lead back to the details, because Delete is pressed there next.
  await button(page, 'Cancel').click()
  await button(page, 'Delete').click()
  await button(page, 'Yes, delete').click()
  await card(page, 'Hill sprints').waitFor({ state: 'detached' })
  expect(await tracked(page)).toContainEqual({
    event: 'CREATE_CARDIO',
    properties: { createdFrom: 'Library' },
  })
  expect(page.errors).toEqual([])
})

test('a video for tagged clients wears its lock, and is found by its own tag', async () => {
  const page = await open('coach@demo.test', videos)
  await button(page, 'New video').click()
  await field(page, 'Name').fill('Morning flow')
  await field(page, 'Link to the video').fill('https://elsewhere.test/1')
  await page.getByText('isn’t a link').waitFor()
  await expect.poll(() => page.locator('iframe').count()).toBe(0)
  // The spaces and the short address are part of the check: the 11 characters after the slash must
  // end up in the embed address. Enter must leave the form open, as the steps below go on filling
  // it in.
  await field(page, 'Link to the video').fill(' https://youtu.be/abcdefghijk ')
  await field(page, 'Link to the video').press('Enter')
  await page.locator('iframe[src*="/embed/abcdefghijk"]').waitFor()
  // The tag is typed with a capital and never confirmed with Enter, yet the card has to show it as
  // “yoga”.
  await page.getByLabel('Tags', { exact: true }).fill('Yoga')
  await field(page, 'Only clients with certain tags').check()
  await field(page, 'Client tags').click()
  await page.getByRole('option', { name: 'vip' }).click()
  // Escape closes the list of options only; Save in the dialog is still needed.
  await page.keyboard.press('Escape')
  await button(page, 'Save').click()
  await told(page, 'The video is in your library')
  await expect.poll(() => card(page, 'Morning flow').innerText()).toMatch(/yoga\s+Only clients with:\s+vip/)

  await page.getByRole('combobox').click()
  await page.getByRole('option', { name: 'yoga' }).click()
  await page.getByText('1 to 1 of 1').waitFor()
  expect(page.errors).toEqual([])
})

test('a collaborator’s change waits until it is approved, or is taken back by a rejection', async () => {
  // Both windows stay open throughout, and neither is reloaded, so each has to receive the other's
  // changes by itself.
  const [trainer, coach] = [
    await open('trainer@demo.test', videos),
    await open('coach@demo.test', '/libreria/validacion'),
  ]
  // Ends only when the old name has left the trainer's list. A second call with the same `from`
  // can therefore succeed only if something has brought the old name back in between.
  async function rename(from: string, to: string) {
    await button(trainer, from).click()
    await trainer.getByText('once your team leader').waitFor()
    await field(trainer, 'Name').fill(to)
    await button(trainer, 'Save').click()
    await told(trainer, 'sent for approval')
    await expect.poll(() => card(trainer, from).count()).toBe(0)
  }

  await button(trainer, 'Kettlebell para empezar').click()
  await expect.poll(() => field(trainer, 'Name').isDisabled()).toBe(true)
  await button(trainer, 'Close').click()

  await rename('Técnica de peso muerto', 'Borrador')
  await coach.getByRole('row', { name: 'Borrador' }).getByRole('button', { name: 'Actions' }).press('Enter')
  await coach.getByRole('menuitem', { name: 'Delete' }).press('Enter')
  await button(coach, 'Yes, delete').click()

  // Finding the original name again proves that the rejection has undone “Borrador”.
  await rename('Técnica de peso muerto', 'Peso muerto')
  await button(coach, 'Peso muerto').click()
  // The coach corrects the name before approving, and it is his wording, not the trainer's, that
  // must reach the trainer.
  await field(coach, 'Name').fill('Peso muerto, paso a paso')
  await button(coach, 'Approve').click()
  await coach.getByRole('alertdialog').getByRole('button', { name: 'Approve' }).click()
  await card(trainer, 'Peso muerto, paso a paso').waitFor()
  // A row is found by part of its name, so this covers both “Peso muerto” and the longer name
  // given by the coach.
  await coach.getByRole('row', { name: 'Peso muerto' }).waitFor({ state: 'detached' })
  expect([...trainer.errors, ...coach.errors]).toEqual([])
})

test('whoever comes from the dashboard for a new video returns there', async () => {
  const page = await app.openEmpty(`${videos}?newVideoFromDashboard=true`)
  await button(page, 'Cancel').click()
  await page.waitForURL(/\/dashboard/)
})
