/*
 * Drives the application with the keyboard and checks where the focus lands after a button
 * disappears, a page changes or a dialog closes. One application is started for the whole group,
 * while each test opens windows of its own. `focused` reads the active element and is polled,
 * because the focus may move some time after the key. Each test ends by comparing `errors` with an
 * empty list, so a problem noted on the way fails it even if the focus ended in the right place.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, openEva, type Window } from '../application'
import { cell } from '../calendarGrid'
import { addSquats, beginWorkout } from '../training/steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

// `errors` also says if people can't see the focus after a key: see `watchFocus`.
const focused = (page: Window) =>
  expect.poll(() =>
    page.evaluate(() => {
      // With nothing focused, browsers normally give the body here, whose whole text then fails an
      // exact comparison.
      const { ariaLabel, textContent } = document.activeElement!
      return ariaLabel ?? textContent.trim()
    }),
  )

/**
 * Waits for each press before sending the next. Any key name that Playwright knows will do, such
 * as `Enter` or `Shift+Tab`.
 */
async function tab(page: Window, presses: number, key = 'Tab'): Promise<void> {
  for (let press = 0; press < presses; press++) await page.keyboard.press(key)
}

test('the focus is somewhere when its button has gone, and on the heading of a new page', async () => {
  const page = await app.openAs('coach@demo.test', '/clientes/listado')
  await page.getByRole('link', { name: 'Library' }).focus()
  await page.keyboard.press('Enter')
  await page.waitForURL('**/libreria/ejercicios')
  await focused(page).toBe('Exercises')

  await page.goto(`${app.url}/libreria/workouts`)
  await beginWorkout(page, 'Leg day')
  await addSquats(page, 3)
  // Ticks the first two of the three lines. `press` moves the focus to the checkbox itself, so no
  // mouse is needed.
  for (const line of [0, 1])
    await page.locator('.exercise-line').nth(line).getByRole('checkbox').press('Space')
  await page.getByRole('button', { name: 'Superset', exact: true }).focus()
  await page.keyboard.press('Enter')
  await focused(page).toBe('Select all')
  expect(page.errors).toEqual([])
})

test('Tab leads past a button that explains itself', async () => {
  const page = await app.openAs('coach@demo.test', '/clientes/listado')
  await page.getByRole('link', { name: 'Reward clients' }).focus()
  // The focus opens the tooltip. Tab is pressed only once it is there, so that the way past it is
  // tested while it is open.
  await page.getByRole('tooltip').waitFor()
  await tab(page, 3)
  await focused(page).toContain('Your account')
  expect(page.errors).toEqual([])
})

test('a task that is moved keeps the focus on its new day', async () => {
  const page = await app.openAs('coach@demo.test')
  const id = await openEva(page)
  await page.goto(`${app.url}/clientes/${id}/planificacion?day=2031-03-04`)
  await cell(page, '2031-03-04').waitFor()
  // The script is a string because `qvCall` exists only as a global of the page. A time without a
  // zone is read as local, and noon keeps the task well within 4 March.
  await page.evaluate(`qvCall('addEventToClient', {
    clientId: '${id}', type: 'workout', title: 'Legs', date: new Date('2031-03-04T12:00'),
    workout: { name: 'Legs', description: '', exercises: [] },
  })`)
  await cell(page, '2031-03-04').getByRole('button', { name: 'Legs' }).focus()
  await page.keyboard.press('Enter')
  // The day comes first: this is 10 March, the cell that is looked at below.
  await page.getByLabel('Scheduled for').fill('10/03/2031')
  await page.keyboard.press('Enter')
  // The dialog has to be seen before its end is awaited. `detached` is also true before it has
  // opened, so the second wait alone could pass at once.
  await page.getByRole('alertdialog').waitFor()
  await page.getByRole('alertdialog').waitFor({ state: 'detached' })
  await focused(page).toContain('Legs')
  // `focused` compares the text alone, which is the same on both days. This wait ends only if the
  // focused element lies within the cell of the 10th.
  await cell(page, '2031-03-10').locator(':focus').waitFor()
  expect(page.errors).toEqual([])
})

test('whoever plans something on a phone is back at the button that began it', async () => {
  const page = await app.openAs('coach@demo.test', '/', { viewport: { width: 360, height: 740 } })
  const id = await openEva(page)
  await page.goto(`${app.url}/clientes/${id}/planificacion`)
  await page.getByRole('button', { name: 'New task' }).press('Enter')
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('button', { name: 'Nutrition' }).press('Enter')
  await dialog.getByRole('radio', { name: 'Víspera de carrera' }).press('Space')
  await dialog.getByRole('button', { name: 'Add', exact: true }).focus()
  await page.keyboard.press('Enter')
  await page.getByRole('alertdialog').waitFor()
  await page.getByRole('alertdialog').waitFor({ state: 'detached' })
  await focused(page).toBe('New task')
  expect(page.errors).toEqual([])
})

test('a second Enter does not save the workout that the first has begun', async () => {
  const page = await app.openAs('eva@demo.test', '/inicio', { viewport: { width: 360, height: 740 } })
  await page.locator('.day-card').getByRole('button', { name: 'Torso' }).first().click()
  await page.getByRole('button', { name: 'Train now' }).focus()
  // Nothing is awaited between the two presses, so the second one reaches whatever has the focus
  // by then.
  await tab(page, 2, 'Enter')
  await page.getByLabel('Reps').first().waitFor()
  // A count of 0 would also be true before the workout is shown, which is why the field for the
  // repetitions is awaited first.
  await expect.poll(() => page.getByRole('button', { name: 'Finish' }).count()).toBe(0)
  expect(page.errors).toEqual([])
})

test('no bar lies over what has the focus, however much a page is enlarged', async () => {
  // Enlarging a page leaves it fewer CSS pixels for its layout, so a very small window has the
  // same effect as a strong zoom.
  const page = await app.openAs('coach@demo.test', '/libreria/workouts', {
    viewport: { width: 320, height: 256 },
  })
  await page.getByRole('row', { name: 'Espalda sana' }).waitFor()
  await page.getByRole('searchbox').focus()
  await tab(page, 20)

  const eva = await app.openAs('eva@demo.test', '/inicio', { viewport: { width: 360, height: 740 } })
  // Starts at the last button and goes backwards, so that the page has to scroll up under its
  // bars, not down as in the first window.
  await eva.getByRole('button', { name: 'View this day' }).last().focus()
  await tab(eva, 15, 'Shift+Tab')
  expect([...page.errors, ...eva.errors]).toEqual([])
})
