/*
 * Walks through the nutrition plan library in a browser as a coach or a collaborator: composing,
 * goals, recipes, dragging, a failed save, copies, approval and groups. The tests share one
 * running application, started before the first and stopped after the last, while each opens a
 * window of its own. The short helpers hand back Playwright locators, which look the page up anew
 * at each use, or a polling expectation that has to be awaited together with its matcher.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, tracked, type Window } from '../application'
import { addOats } from './steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const library = '/libreria/nutricion'
const button = (page: Window, name: string) => page.getByRole('button', { name, exact: true })
/**
 * Takes the last match because dialogs stack, and a button such as Save can exist in more than one
 * layer at a time.
 */
const press = (page: Window, name: string) => button(page, name).last().click()
const editor = (page: Window) => page.locator('.plan-editor')
const onTop = (page: Window) => page.locator('dialog[open]').last()
const summary = (page: Window) => editor(page).locator('.macros')
/**
 * Returns the unfinished poll, so a caller writes await energy(page).toBe(...). The text is read
 * again until it matches, which gives the totals time to follow an edit.
 */
const energy = (page: Window) => expect.poll(() => summary(page).locator('.macros-energy').innerText())
/**
 * Playwright refuses to fill a locator with several matches, so this works while the plan holds a
 * single row of oats.
 */
const oats = (page: Window) => editor(page).getByLabel(/^Amount of .*oats/i)

/**
 * The exact button name in the filter keeps "Día de fuerza" apart from "Día de fuerza - copy"; a
 * loose match would fit both rows and the click would fail. The menu item is looked up on the
 * whole page, not inside the row.
 */
async function choose(page: Window, plan: string, command: string): Promise<void> {
  await page
    .getByRole('row')
    .filter({ has: button(page, plan) })
    .getByRole('button', { name: 'Actions' })
    .click()
  await page.getByRole('menuitem', { name: command }).click()
}

/**
 * Fills just the fields named in values and leaves the others alone, so a second call can correct
 * a single share.
 */
async function setShares(page: Window, values: Record<string, string>): Promise<void> {
  for (const [label, value] of Object.entries(values))
    await onTop(page).getByLabel(label, { exact: true }).fill(value)
  await press(page, 'Set goals')
}

test('a coach composes a day, and the totals follow every gram and every option', async () => {
  const page = await app.openAs('coach@demo.test', library)
  await press(page, 'New plan')
  // Saving without a name complains about the name; once there is one, the next attempt complains
  // about the missing food.
  await press(page, 'Save')
  await onTop(page).getByText('Enter a name.').waitFor()
  await press(page, 'OK')
  await editor(page).getByLabel(/^Name/).fill('Semana 1')
  await press(page, 'Save')
  await page.getByText('The plan is empty').waitFor()
  await page.keyboard.press('Escape')

  await addOats(page)
  // A new row of oats stands for 100 g and 379 kcal, so 60 g make 379 × 0.6 = 227.4. The 0 after
  // the slash is the goal, not set yet.
  await oats(page).fill('60')
  await energy(page).toBe('227.4 / 0 kcal')
  await addOats(page)
  // 227.4 from the first row plus 379 from the new one. Removing the last row below has to leave
  // the row of 60 g.
  await energy(page).toBe('606.4 / 0 kcal')
  await editor(page)
    .getByRole('button', { name: /^Remove .*oats/i })
    .last()
    .click()
  await energy(page).toBe('227.4 / 0 kcal')

  await press(page, 'Add options')
  await press(page, 'Option 2')
  // Options are alternatives, not a sum: the total follows the chosen one, and Option 2 is still
  // empty.
  await energy(page).toBe('0 / 0 kcal')
  await press(page, 'Option 1')

  await press(page, 'Edit goals')
  await page.getByRole('tab', { name: 'By percentage' }).click()
  // 30 + 40 + 31 is 101, so the shares are refused.
  await setShares(page, { Energy: '2000', Protein: '30', Carbs: '40', Fat: '31' })
  await page.getByText('have to add up to 100').waitFor()
  await page.keyboard.press('Escape')
  // Escape has closed the message but not the goals, which still hold the other values; with 30
  // for fat the sum is 100.
  await setShares(page, { Fat: '30' })
  await energy(page).toBe('227.4 / 2000 kcal')
  // Of 2000 kcal, 30% protein is 600 / 4 = 150 g, 40% carbs is 800 / 4 = 200 g, and 30% fat is 600
  // / 9 = 66.7 g.
  await expect
    .poll(() => summary(page).locator('small').allInnerTexts())
    .toEqual(['150 g', '200 g', '66.7 g'])

  // The plan has not been saved yet, so what comes back after the reload is the draft, goals
  // included.
  await page.reload()
  await page.getByText('continue with “Semana 1”').waitFor()
  await press(page, 'Continue')
  await energy(page).toBe('227.4 / 2000 kcal')

  await press(page, 'Add meal')
  await page.getByLabel('Meal name').fill('')
  await press(page, 'Save')
  await page.getByText('Check the meals’ names').waitFor()
  await page.keyboard.press('Escape')
  await page.getByLabel('Type of meal').last().selectOption({ label: 'Lunch' })
  await press(page, 'Save')
  // The warning lists the options without food, one from each meal; it can be overruled, unlike
  // the missing name above.
  await page.getByText(/- Breakfast - Option 2\s*- Lunch - Option 1/).waitFor()
  await press(page, 'Save anyway')
  await page.getByRole('row', { name: /Semana 1.*227.4 kcal/ }).waitFor()
  expect(JSON.stringify(await tracked(page))).toContain('"meal_2_type":"lunch"')

  await page.reload()
  await choose(page, 'Semana 1', 'Edit')
  await energy(page).toBe('227.4 / 2000 kcal')
  // A count of 0 would also hold on a page still loading, so the total is awaited first. A saved
  // plan must leave no draft behind.
  await expect.poll(() => page.getByText('left unsaved').count()).toBe(0)
  expect(page.errors).toEqual([])
})

test('a recipe brings one ration of its foods into a meal, and takes them along when it goes', async () => {
  const page = await app.openAs('coach@demo.test', library)
  await press(page, 'New plan')
  await addOats(page)
  await press(page, 'Add recipe')
  await page.getByRole('radio', { name: 'Ensalada de arroz para llevar' }).check()
  await onTop(page).getByRole('textbox').fill('1')
  await onTop(page).locator('button[type=submit]').click()
  expect(
    await editor(page)
      .getByLabel(/^Amount of Arroz/)
      .inputValue(),
  ).toBe('50')
  await expect
    .poll(() => page.locator('.recipe-of-meal').innerText())
    .toMatch(/Recipe 1\s+Ensalada.*\s+\w+: 1/)

  await page.getByRole('button', { name: /^Remove recipe: / }).click()
  // The exact name picks the button that confirms, not the one in the meal, whose name goes on
  // after a colon. The 379 kcal left are the oats alone.
  await press(page, 'Remove recipe')
  await energy(page).toBe('379 / 0 kcal')
  expect(page.errors).toEqual([])
})

test('a meal is dragged by the mouse, and is itself all the way', async () => {
  const page = await app.openAs('coach@demo.test', library)
  await press(page, 'New plan')
  await page.getByRole('button', { name: 'What is in Breakfast' }).click()
  await press(page, 'Add meal')
  const handles = page.locator('.meal-header .sort-handle')
  // Measured before the drag, because the meals move once one is lifted.
  const { x, y } = (await handles.first().boundingBox())!
  await handles.last().hover()
  await page.mouse.down()
  // The pointer travels in 15 steps, so the page gets a series of move events as from a hand. The
  // gap must have reached the first place before the button is released below.
  await page.mouse.move(x + 10, y, { steps: 15 })
  await expect.poll(() => page.locator('.sort-item-lifted select').inputValue()).toBe('other')
  await page.locator('.sort-item-gap:first-child').waitFor()
  await page.mouse.up()
  await expect.poll(() => page.getByLabel('Type of meal').first().inputValue()).toBe('other')
})

test('without the backend a plan is neither saved nor lost', async () => {
  const page = await app.openAs('coach@demo.test', library)
  await choose(page, 'Víspera de carrera', 'Edit')
  await editor(page).getByLabel(/^Name/).fill('Víspera de maratón')
  await app.withoutBackend(async () => {
    await press(page, 'Save')
    await page
      .getByText(/there was no connection/i)
      .last()
      .waitFor()
  })
  await expect.poll(() => editor(page).getByLabel(/^Name/).inputValue()).toBe('Víspera de maratón')
})

test("a collaborator only reads the coach's plan, and what he copies is his", async () => {
  const page = await app.openAs('trainer@demo.test', library)
  await press(page, 'Día de fuerza')
  await page.getByText('This plan is somebody else’s').waitFor()
  // count() does not wait, so the notice above has to be there first; otherwise a page still
  // loading would pass.
  expect([await button(page, 'Save').count(), await button(page, 'Delete').count()]).toEqual([0, 0])
  await press(page, 'Close')

  await choose(page, 'Día de fuerza', 'Copy')
  await press(page, 'Cancel')
  // The first copy exists although its editor was cancelled, hence the message on the second
  // attempt.
  await choose(page, 'Día de fuerza', 'Copy')
  await page.getByText('There is already a copy').waitFor()
  await choose(page, 'Día de fuerza - copy', 'Edit')
  await press(page, 'Save')
  await page.getByText('sent for approval').waitFor()
})

test('the coach corrects a plan in the queue and validates it', async () => {
  const page = await app.openAs('coach@demo.test', '/libreria/validacion')
  await press(page, 'Oficina con táper')
  await editor(page).getByLabel(/^Name/).fill('Táper')
  await editor(page).locator('.dialog-footer .btn-primary').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Approve' }).click()
  await page.getByText('It is now in the library.').waitFor()
  await page.goto(new URL(library, page.url()).href)
  await button(page, 'Táper').waitFor()
})

test('plans are ticked over several searches to make a group', async () => {
  const page = await app.openAs('coach@demo.test', library)
  const createGroup = page.getByRole('button', { name: /^Create group/ })
  await press(page, 'New plan group')
  await createGroup.click()
  await page.getByText('Tick the plans').waitFor()
  await page.keyboard.press('Escape')

  await page.getByRole('searchbox').fill('vegana')
  // The checkbox in the header ticks the rows on show, so the search must have narrowed them to
  // one first.
  await expect.poll(() => page.locator('tbody tr').count()).toBe(1)
  await page.locator('thead').getByRole('checkbox').click()
  await expect.poll(() => createGroup.innerText()).toMatch(/1$/)
  // Typed without its accent, the word still finds "Pérdida", and the plan ticked under the
  // earlier search stays ticked: 2 in all.
  await page.getByRole('searchbox').fill('perdida')
  await page.getByRole('row', { name: 'Pérdida' }).getByRole('checkbox').check()
  await createGroup.click()
  await page.getByText('2 plans selected').waitFor()
  await onTop(page).getByLabel(/^Name/).fill('Primavera')
  await onTop(page)
    .getByLabel(/^Description/)
    .fill('Dos días ligeros')
  // By now the button of the page and that of the dialog both match, and the last one is the
  // dialog's.
  await createGroup.last().click()
  await page.getByText('The group has been created.').waitFor()
  await button(page, 'New plan group').waitFor()
})
