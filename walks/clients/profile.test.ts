/*
 * Edits client profiles and compares the result with the stored record, since the page alone could
 * show what was never saved. The application is shared, but each test works on clients the others
 * don't touch. A recurring theme is what must not happen: nothing of one client may pass to the
 * next, a colleague's entries may not be lost, and a save with one wrong field may not store the
 * rest.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import type { Client } from '@/records'
import { Application, press, tracked, type Window } from '../application'
import { openClient, stored } from './oneClient'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const card = (page: Window, name: string) => page.getByRole('region', { name })
const field = (page: Window, name: string) => page.getByRole('textbox', { name })

/**
 * Needs a profile that is already being edited. Saving takes two presses, the second to confirm,
 * and the message is awaited so that a record read afterwards holds the result.
 */
async function saveProfile(page: Window): Promise<void> {
  await press(page, 'Save')
  await press(page, 'Save changes')
  await page.getByText('The profile is up to date.').waitFor()
}

test('allergies and services are saved for one client beside what a colleague adds, and the next has his own', async () => {
  const page = await app.openAs('coach@demo.test')
  const id = await openClient(page, 'Eva', 'informacion')
  await press(page, 'Edit')
  await press(page, 'Edit allergies')
  await page.getByLabel('Gluten').check()
  await press(page, 'Add another')
  // The line just added is the last. Those before it may hold other allergies that aren't among
  // the checkboxes.
  await field(page, 'Allergic to').last().fill('Latex')
  const colleague = await app.openAs('trainer@demo.test')
  const health = { gender: 'female', height: 166, injuries: '', activityFactor: 'LIGHTLY_ACTIVE_3' }
  const found = { clientId: id, ...health, allergies: ['Dairy', 'Nuts', 'Sesame', 'Kiwi'] }
  // The colleague saves his own list while the dialog of the first is still open with older data.
  // Saving that dialog must add to his list and not replace it.
  await colleague.evaluate(`qvCall('updateClinicalData', ${JSON.stringify(found)})`)
  await press(page, 'Save')
  await page.getByText('Other: Latex').waitFor()
  await page.getByRole('button', { name: /^Services/ }).click()
  await page.getByRole('checkbox', { name: 'Training' }).uncheck()
  await saveProfile(page)
  // Arrays are compared whole and in order, so this also proves that nothing was lost or doubled:
  // Gluten and Latex come from one, Kiwi and the others are in what the colleague sent.
  expect(await stored(page, id)).toMatchObject({
    tags: ['fuerza', 'vip'],
    personalData: {
      name: 'EVA',
      allergies: ['Gluten', 'Dairy', 'Nuts', 'Sesame', 'Kiwi', 'Latex'],
      services: ['Nutrición'],
    },
  } as Client)
  expect((await tracked(page)).map(({ event }) => event)).toContain('PRO_CLIENTS_PROFILE_UPDATED')

  const next = await openClient(page, 'José', 'informacion')
  await press(page, 'Edit')
  await saveProfile(page)
  // José is opened without loading the application anew and saved untouched. Allergies or services
  // left over from Eva would appear here.
  expect((await stored(page, next)).personalData).toMatchObject({
    allergies: [],
    services: ['Entrenamiento'],
  })
  expect(page.errors).toEqual([])
})

/**
 * Asks which element lies on top at a point half the height in from the left edge and halfway
 * down. With x 10, y 100 and height 20 that is (20, 110). If the point is covered or outside the
 * window, the answer is false. The function is sent to the browser as text, so it can't use
 * anything else from this module.
 */
function isInSight(element: Element): boolean {
  const { x, y, height } = element.getBoundingClientRect()
  return element.contains(document.elementFromPoint(x + height / 2, y + height / 2))
}

test('a taken address, a past day, a short phone and an apostrophe in a tag each hold the save back', async () => {
  const page = await app.openAs('coach@demo.test')
  const id = await openClient(page, 'Emma', 'informacion')
  await press(page, 'Edit')
  const save = page.getByRole('button', { name: 'Save', exact: true })
  await field(page, 'E-mail').fill('eva@demo.test')
  await page.getByText('Another account already uses this address.').waitFor()
  // A taken address locks the button. The mistakes further down leave it usable and are reported
  // when it is pressed. Each one is put right before the next is made, so they can't be mixed up.
  await expect.poll(() => save.isDisabled()).toBe(true)
  await field(page, 'E-mail').fill('emma.clarke@demo.test')

  const day = field(page, 'Active until')
  await day.fill('01/01/2020')
  await save.click()
  const reason = page.getByText('or a later day')
  // The focus goes to the field, which is the lowest in sight. What is wrong with it has to be in sight as well.
  await expect.poll(() => reason.evaluate(isInSight)).toBe(true)
  await day.fill('')

  await field(page, 'Phone').fill('12345678')
  await save.click()
  // Eight digits are too few, and the focus moves to the field at fault. Nine are enough.
  await page.locator('input[type=tel]:focus').waitFor()
  await field(page, 'Phone').fill('123456789')
  await page.getByRole('searchbox').fill("o'clock")
  await page.keyboard.press('Enter')
  await save.click()
  await page.getByText('A tag can’t contain quotation marks').waitFor()
  // By now the phone number is valid and the tag alone is wrong. Still, nothing of the profile may
  // have been stored.
  expect((await stored(page, id)).personalData.phone).not.toBe('123456789')
})

test('a trainer is assigned and removed, and a chat limit is set', async () => {
  const page = await app.openAs('coach@demo.test')
  const id = await openClient(page, 'Álvaro', 'informacion')
  await press(page, 'Assign')
  await card(page, 'Coaches').getByRole('button', { name: 'More options' }).click()
  await page.getByRole('menuitem', { name: 'Remove' }).click()
  await press(page, 'Yes, delete')
  await page.getByText('Nobody is assigned yet.').waitFor()

  await press(page, 'Change the chat limit')
  // A monthly limit without the number left this month is refused, as the two belong together.
  await field(page, 'Messages a month').fill('20')
  await press(page, 'Save')
  await page.getByText('Enter how many messages are left this month.').waitFor()
  // Closes the message and leaves the form open, which the next line goes on filling in.
  await page.keyboard.press('Escape')
  await field(page, 'Messages a month').fill('abc')
  await field(page, 'Left this month').fill('-3')
  await press(page, 'Save')
  await page.getByText('Enter a number.').waitFor()
  await field(page, 'Messages a month').fill('-5')
  await press(page, 'Save')
  // Negative numbers are not stored as typed: −5 and −3 both become −1.
  await expect
    .poll(async () => (await stored(page, id)).subscriptionData.configChat)
    .toEqual({ numLimitChat: -1, msgPendingSend: -1 })
})

test('the mark for new purchases goes when they have been looked at', async () => {
  const page = await app.openAs('coach@demo.test')
  const id = await openClient(page, 'Núria', 'informacion')
  await press(page, 'Notes')
  await page.getByRole('dialog', { name: 'Notes' }).press('Escape')
  await page.getByRole('tab', { name: 'Has bought something new' }).click()
  await card(page, 'Current plan').waitFor()
  await page.reload()
  // After the reload the same tab is shown without being chosen again. The record is read after
  // that, so the purchases have been marked as read for good.
  await card(page, 'Current plan').waitFor()
  expect((await stored(page, id)).subscriptionData.unreadPurchases).toBe(false)
})
