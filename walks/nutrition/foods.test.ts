/*
 * Walks through the food library: creating, editing and deleting foods, searching and filtering
 * them, and having a collaborator's food approved. The helpers work on the table by exact names
 * and on the form by its labels; `begin` fills in the compulsory values and leaves the form open
 * for each walk to finish. One application serves them all. Expected lists are compared whole, so
 * a surplus food or a different order fails too.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, tracked, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const path = '/libreria/alimentos'
const button = (page: Window, name: string) => page.getByRole('button', { name, exact: true })
const field = (page: Window, name: string) =>
  page.getByRole('dialog').getByRole('textbox', { name, exact: true })
/**
 * The name must fill a whole cell. With a looser match, “Plátano” would also find “Batido de
 * plátano”.
 */
const row = (page: Window, name: string) =>
  page.getByRole('row').filter({ has: page.getByRole('cell', { name, exact: true }) })
const names = (page: Window) => page.locator('td[data-label]:first-child').allInnerTexts()
/**
 * Returns an expectation that is not finished: the caller adds the matcher and awaits it. Polling
 * is needed because `names` reads the table at once, whatever it holds.
 */
const shown = (page: Window) => expect.poll(() => names(page))
const chooseKind = (page: Window, name: string) => page.getByRole('radio', { name }).check()

async function command(page: Window, food: string, name: string): Promise<void> {
  await row(page, food).getByRole('button').click()
  await page.getByRole('menuitem', { name }).click()
}

async function begin(page: Window, name: string): Promise<void> {
  await button(page, 'New food').click()
  const values = { Name: name, Energy: '380', Protein: '13', Carbs: '60', Fat: '1', Fibre: '0' }
  for (const [label, value] of Object.entries(values)) {
    // Save is checked before each value goes in, so it has to stay disabled until the sixth is
    // there. This also shows that a fibre of “0” is needed and is not taken for granted.
    await expect.poll(() => button(page, 'Save').isDisabled()).toBe(true)
    await field(page, label).fill(value)
  }
}

test('a new food with a measure is listed at once, and survives being saved in ounces', async () => {
  const page = await app.openEmpty(path)
  await chooseKind(page, 'Created by me')
  await begin(page, 'Gofio')
  await field(page, 'Measure name').fill('Tablespoon')
  await field(page, 'Weight (g)').fill('15')
  await button(page, 'Add measure').click()
  // A link that would run a script must be refused with an alert, and the form must keep what was
  // entered so that it can be corrected.
  await field(page, 'Link to a page about it').fill('javascript:alert(1)')
  await button(page, 'Save').click()
  await page.getByRole('dialog').getByRole('alert').waitFor()
  await field(page, 'Link to a page about it').fill('')
  // This measure is typed but never added with its button. Saving has to include it, as “Cup - 120
  // g” confirms further down.
  await field(page, 'Measure name').fill('Cup')
  await field(page, 'Weight (g)').fill('120')
  await button(page, 'Save').click()
  // The Save button itself reports the success for a moment and then gets its name back; by then
  // the form is empty and ready for another food.
  await button(page, 'Food created').waitFor()
  await button(page, 'Save').waitFor()
  await expect.poll(() => field(page, 'Name').inputValue()).toBe('')
  await button(page, 'Cancel').click()

  const useOunces = (on: boolean) =>
    page.evaluate(`qvCall('savePreferencesMetricSystem', { _imperialSystem: ${on} })`)
  await useOunces(true)
  await command(page, 'Gofio', 'Edit')
  // 15 g are about 0.53 oz, shown as 0.5. If saving took the rounded figure, 0.5 × 28.35 would
  // turn the measure into some 14.2 g, and the check for 15 g below would fail.
  await page.getByText('Tablespoon - 0.5 oz').waitFor()
  await button(page, 'Save').click()
  await page.getByRole('dialog').waitFor({ state: 'hidden' })
  await useOunces(false)
  // The fat of 1 g shows that the list is back in grams; opening the form before that could still
  // show ounces.
  await row(page, 'Gofio').getByRole('cell', { name: '1 g', exact: true }).waitFor()
  await command(page, 'Gofio', 'Edit')
  await page.getByText('Tablespoon - 15 g').waitFor()
  await page.getByText('Cup - 120 g').waitFor()
  await button(page, 'Cancel').click()

  await command(page, 'Gofio', 'Delete')
  await page.getByRole('button', { name: /^Yes/ }).click()
  await row(page, 'Gofio').waitFor({ state: 'hidden' })
  expect((await tracked(page)).map(({ event }) => event)).toContain('PRO_CORE_FOOD_CREATE_VIEW')
  expect(page.errors).toEqual([])
})

test('of two equivalences of one name the clicked one goes, and an empty one is refused', async () => {
  const page = await app.openEmpty(path)
  await begin(page, 'Snack')
  await page.getByRole('dialog').getByLabel('Type of food').selectOption({ label: 'Generic food' })
  await button(page, 'Add').click()
  await page.getByText('Enter a weight above 0.').waitFor()
  // Two entries differ in weight alone, so removing by name would take both or the wrong one. The
  // first, of 80 g, is removed and the 120 g must stay.
  for (const grams of ['80', '120']) {
    await field(page, 'Food').fill('Pear')
    await field(page, 'Weight (g)').fill(grams)
    await button(page, 'Add').click()
  }
  await button(page, 'Remove Pear').first().click()
  await expect
    .poll(() => page.getByRole('dialog').getByRole('listitem').allInnerTexts())
    .toEqual(['Pear - 120 g'])
})

test('the library’s foods come before the external ones, which can only be looked at', async () => {
  const page = await app.openAs('rival@demo.test', path, { locale: 'es-ES' })
  // The accent is left out on purpose; “platano” has to find “plátano”.
  await page.getByRole('searchbox').fill('platano')
  await shown(page).toEqual(['Plátano', 'Batido de plátano', 'Bizcocho de plátano', 'Chips de plátano'])
  await row(page, 'Chips de plátano').getByRole('button').click()
  // No name is given, so the click works only if the menu has a single command.
  await page.getByRole('menuitem').click()
  await expect.poll(() => field(page, 'Nombre').isDisabled()).toBe(true)
})

test('another kind starts on its first page, and can be narrowed to a range', async () => {
  const page = await app.openAs('coach@demo.test', path)
  await page.getByRole('navigation').getByRole('button', { name: /3$/ }).click()
  await page.getByText('41 to 60').waitFor()
  // The list stands on its third page, at 41 to 60, while this kind has only 14 foods. Keeping the
  // page number would show an empty table.
  await chooseKind(page, 'Generic')
  await page.getByText('1 to 14').waitFor()
  await button(page, 'Filter').click()
  await page.getByLabel('between').fill('20')
  await page.getByLabel('and', { exact: true }).fill('30')
  await button(page, 'Apply').click()
  await shown(page).toEqual(['Lean meat', 'Nuts', 'Oily fish'])
})

test('a collaborator’s food waits in the queue until it is approved', async () => {
  const trainer = await app.openAs('trainer@demo.test', path)
  await chooseKind(trainer, 'Created by me')
  await begin(trainer, 'Tortitas de avena')
  await button(trainer, 'Save').click()
  await button(trainer, 'Sent for approval').waitFor()
  // The food must not appear in the trainer's own list while it waits.
  await expect.poll(() => names(trainer)).toEqual([])

  const coach = await app.openAs('coach@demo.test', '/libreria/validacion')
  await button(coach, 'Tortitas de avena').click()
  await coach.getByRole('dialog').getByRole('button', { name: 'Approve' }).click()
  await coach.getByText('Approve this food?').waitFor()
  // The dialog behind the question has an Approve of its own, so the last one is pressed.
  await button(coach, 'Approve').last().click()
  // The trainer's window was never reloaded; the approved food has to turn up there by itself.
  await shown(trainer).toEqual(['Tortitas de avena'])
})
