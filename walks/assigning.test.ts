/*
 * Assigns a workout, a nutrition plan and a programme as the coach, by the same dialogs that a
 * person uses, and takes them back, the workout from single clients only. The helpers work on the
 * topmost dialog, while questions are read from the alert that lies over it. The tests share one
 * application and its data, so what a test leaves assigned is still there for the next.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, tracked, type Window } from './application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const dialog = (page: Window) => page.getByRole('dialog').last()
const side = (page: Window, name: string) => dialog(page).getByRole('region', { name, exact: true })
/**
 * A locator looks anew at each use: after a click has moved a person out of the list, the next
 * click meets the one who follows.
 */
const person = (page: Window, on: string) => side(page, on).getByRole('listitem').getByRole('button').first()
const press = (page: Window, name: string) => dialog(page).getByRole('button', { name, exact: true }).click()
const question = (page: Window) => page.locator('#genericAlert')
const answer = (page: Window, name: string) =>
  question(page).getByRole('button', { name, exact: true }).click()
const shows = (page: Window, text: string | RegExp) => page.getByText(text).first().waitFor()

/** A day after all that the demo data has planned. */
const later = (days: number) => new Date(Date.now() + (200 + days) * 86_400_000).toLocaleDateString('en-GB')

async function command(page: Window, name: string): Promise<void> {
  // Counts from 0, and the table's heading is a row too, so this is the first entry.
  await page.getByRole('row').nth(1).getByRole('button', { name: 'Actions' }).click()
  await page.getByRole('menuitem', { name, exact: true }).click()
}

async function told(page: Window, text: string): Promise<void> {
  await shows(page, text)
  // Closes the notice by key, since an open one would cover what the test presses next.
  await page.keyboard.press('Escape')
  await question(page).waitFor({ state: 'hidden' })
}

test('a workout goes to all but two, whatever is searched, and is taken back from one', async () => {
  const page = await app.openAs('coach@demo.test', '/libreria/workouts')
  await command(page, 'Assign')
  await dialog(page).getByLabel('Assign for this day').fill(later(0))
  await press(page, 'Assign workout')
  await answer(page, 'OK')
  await dialog(page).getByLabel('All clients').check()
  // The sentence begins with the number, and parseInt stops at the first character that doesn't
  // belong to it.
  const all = parseInt(await page.getByText(/clients will get this/).innerText())
  for (let turn = 0; turn < 2; turn++) await person(page, 'Chosen').click()
  // A search that finds nobody empties the list that is shown, but must not change who is chosen:
  // the number below stays all - 2.
  await side(page, 'Chosen').getByRole('searchbox').fill('nobody is called so')
  await person(page, 'Chosen').waitFor({ state: 'hidden' })
  await shows(page, `${all - 2} clients will get this workout.`)
  await press(page, 'Assign workout')
  // Nine people are named and the rest counted: with 30 clients, 28 get the workout and the
  // question says “and 19 more”.
  await shows(page, ` and ${all - 11} more`)
  await answer(page, 'Assign workout')
  await told(page, 'Workout assigned')
  expect(JSON.stringify(await tracked(page))).toContain(`"number_of_clients":${all - 2}`)

  // The first round takes the workout from one of its holders, so the second finds one fewer: with
  // 30 clients, 28 and then 27.
  for (const holders of [all - 2, all - 3]) {
    await command(page, 'Unassign')
    await dialog(page).getByLabel('Unassign the workout from').fill(later(0))
    await press(page, 'Add all')
    await shows(page, `unassigned from ${holders} clients.`)
    await press(page, 'Remove all')
    await expect
      .poll(() => dialog(page).getByRole('button', { name: 'Unassign workout' }).isDisabled())
      .toBe(true)
    await person(page, 'Clients who have it').click()
    await press(page, 'Unassign workout')
    await answer(page, 'Unassign workout')
    await told(page, 'It has been unassigned.')
  }
})

test('a repeated plan needs its last day, and cancelling the warning keeps the choice', async () => {
  const page = await app.openAs('coach@demo.test', '/libreria/nutricion')
  await command(page, 'Assign')
  await dialog(page).getByRole('radio', { name: 'By tag' }).check()
  await dialog(page).getByRole('checkbox', { name: 'vip' }).check()
  await dialog(page).getByLabel('Assign for this day').fill(later(0))
  await dialog(page).getByRole('radio', { name: 'Yes' }).check()
  await press(page, 'Assign nutrition plan')
  await shows(page, 'Choose a date.')
  await dialog(page).getByPlaceholder('dd/mm/yyyy').last().fill(later(14))
  // “Cancel” comes first. The second turn fills in nothing again, so it only gets as far as the
  // warning if the tag and both dates were kept.
  for (const reply of ['Cancel', 'Continue']) {
    await press(page, 'Assign nutrition plan')
    await shows(page, 'with any of these tags')
    await shows(page, 'check afterwards which plans they see')
    await answer(page, 'Assign nutrition plan')
    await shows(page, 'One plan for everybody')
    await answer(page, reply)
  }
  await told(page, 'Nutrition plan assigned')

  await command(page, 'Unassign')
  await dialog(page).getByRole('radio', { name: 'By tag' }).check()
  await dialog(page).getByRole('checkbox', { name: 'vip' }).uncheck()
  await press(page, 'Unassign nutrition plan')
  await answer(page, 'Unassign nutrition plan')
  await told(page, 'It has been unassigned.')
})

test('a program is put on a calendar, and deleted by its block', async () => {
  const page = await app.openAs('coach@demo.test', '/clientes/listado')
  await page.getByRole('searchbox').fill('Amelia')
  await page.getByRole('link', { name: 'Amelia' }).first().click()
  await page.getByRole('button', { name: 'New task' }).click()
  await press(page, 'Programme')
  await dialog(page).getByRole('radio', { name: 'Primeros pasos' }).check()
  await press(page, 'Add')
  await answer(page, 'Yes, assign it')
  await told(page, 'The programme has been assigned.')

  const block = page.getByText('Primeros pasos (4 weeks) *').first()
  await block.click()
  // Four weeks are 28 days and the first is today, so the last is 27 days ahead.
  await shows(page, new Date(Date.now() + 27 * 86_400_000).toLocaleDateString('en-GB'))
  await press(page, 'Delete programme')
  await answer(page, 'Yes, delete')
  await block.waitFor({ state: 'hidden' })
})
