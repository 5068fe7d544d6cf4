/*
 * These browser walks take the program editor through drafts, dragging, saving, approval and
 * changes made by others. One application is started for them all and stopped at the end, so what
 * a walk saves is still there for the next. Days are numbered through the whole program rather
 * than within a week: day 8 opens week 2 and day 28 closes week 4. The helpers find a day, a task
 * or a table row by its accessible name, and most checks poll, because the page catches up with an
 * action in its own time.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, foundBackend, press, type Window } from '../application'
import { closed, openCard, top } from './steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const library = '/libreria/programas'
/**
 * Names match by substring unless exact is set, so "Day 1" would also find "Day 15".
 */
const day = (page: Window, number: number) => page.getByRole('group', { name: `Day ${number}`, exact: true })
const week = (page: Window, number: number) =>
  page.getByRole('region', { name: `Week ${number}`, exact: true })
/**
 * Compares the whole list of titles in order, so an extra, missing or misplaced task fails the
 * check, and an empty array means that no title is left.
 */
const holds = (page: Window, number: number, titles: string[]) =>
  expect.poll(() => day(page, number).locator('.task-item-title').allInnerTexts()).toEqual(titles)

/**
 * The button is sought inside the day, since the same title can stand on several days, but the
 * menu item is sought on the whole page. The title is a substring and has to single out one task
 * of that day.
 */
async function onTask(page: Window, dayNumber: number, title: string, command: string): Promise<void> {
  await day(page, dayNumber)
    .getByRole('button', { name: `Actions for ${title}` })
    .click()
  await page.getByRole('menuitem', { name: command }).click()
}

/**
 * The row's last button opens its menu. Part of the row's text is enough for the name, as long as
 * it fits one row only.
 */
async function onRow(page: Window, name: string, command: string): Promise<void> {
  await page.getByRole('row', { name }).getByRole('button').last().click()
  await page.getByRole('menuitem', { name: command }).click()
}

test('a program is built, left, taken up again, given an end and saved once', async () => {
  // The drag below uses viewport coordinates, so day 8 and day 15 have to be on screen together;
  // the tall window makes room for both.
  const page = await app.openAs('coach@demo.test', library, { viewport: { width: 1440, height: 1400 } })
  const [workout, video, message] = ['Día de pierna', 'Técnica de peso muerto', 'Scheduled message']
  await press(page, 'New programme')
  await page.getByLabel('Name', { exact: true }).fill('Otoño')
  // A new program already has one week, so two more make three and the copy taken below becomes
  // week 4.
  await press(page, 'Add week')
  await press(page, 'Add week')
  await openCard(page, 8, 'Workout')
  await top(page).getByLabel(workout).check()
  await press(page, 'Save')
  await openCard(page, 8, 'Video')
  await top(page).getByLabel(video).check()
  await press(page, 'Add')
  // The message may be added without a text, which can follow later.
  await openCard(page, 8, message)
  await press(page, 'Add')
  await week(page, 2).getByRole('button', { name: 'Copy week' }).click()
  await page.getByText('The copy is week 4.').waitFor()
  // A modal dialog still open would catch the pointer and spoil the drag.
  await closed(page)

  await day(page, 8).getByText(message).hover()
  await page.mouse.down()
  const target = (await day(page, 15).getByRole('list').boundingBox())!
  // The many small moves let the page follow the pointer on its way, where a single jump could
  // pass unnoticed as a drag.
  await page.mouse.move(target.x + 60, target.y + 20, { steps: 20 })
  // The gap shows that the list has accepted the position; releasing the mouse earlier could drop
  // the task nowhere.
  await day(page, 15).locator('.sort-item-gap').waitFor()
  await page.mouse.up()
  await holds(page, 15, [message])

  // Nothing has been saved yet, so whatever "Continue" brings back must come from the kept draft.
  await page.goto(app.url + library)
  await press(page, 'Continue')
  await holds(page, 8, [workout, video])
  // Day 22 is day 8 moved on by two weeks. Week 2 was copied before the drag, so the copy still
  // has the message that day 8 has lost.
  await holds(page, 22, [workout, video, message])

  await page.getByLabel('Archive the client').check()
  await page.getByLabel('Days after the end').fill('5')
  await onTask(page, 22, video, 'Delete')
  // The archiving is shown on the last day, 4 × 7 = 28, however many days later it takes place.
  await holds(page, 28, ['Archive 5 days later'])
  // Week 4 changes places with week 3, so its day 22 becomes day 15, without the video deleted
  // above. The archiving stays on day 28 because it belongs to the end of the program and not to a
  // week.
  await week(page, 4).locator('header .sort-handle').press('ArrowUp')
  await holds(page, 15, [workout, message])
  await holds(page, 28, ['Archive 5 days later'])

  await page.getByLabel('Archive the client').uncheck()
  await page.getByLabel('Continue with another programme').check()
  await page.getByLabel('Primeros pasos (4 weeks)').check()
  // 8 lies outside the permitted 1 to 7, so this save is refused with a dialog that has to be
  // closed before the value can be changed.
  await page.getByLabel('Days before the end').fill('8')
  await press(page, 'Save programme')
  await top(page).getByText('from 1 to 7').waitFor()
  await press(page, 'OK')
  await page.getByLabel('Days before the end').fill('3')
  // The last day counts as 1, so 3 days before the end of 28 is 28 - 3 + 1 = 26.
  await holds(page, 26, ['Next programme\nPrimeros pasos'])
  await holds(page, 28, [])

  await app.withoutBackend(async () => {
    await press(page, 'Save programme')
    await page
      .getByText(/there was no connection/i)
      .last()
      .waitFor()
  })
  await foundBackend(page)
  await press(page, 'Save programme')
  await page.getByRole('row', { name: 'Otoño' }).waitFor()
  // The failed save and the repeated one together must leave a single program.
  await expect.poll(() => page.getByRole('row', { name: 'Otoño' }).count()).toBe(1)
})

test('tasks are changed where they stand, and the whole program shows it', async () => {
  const page = await app.openAs('coach@demo.test', library)
  // The edits go to a duplicate, which leaves the original as it was for the walks that also use
  // it.
  await onRow(page, 'Cuatro semanas para', 'Duplicate')
  await page.getByText('Programme copied').waitFor()
  await closed(page)

  await onTask(page, 8, 'Cuerpo completo', 'Edit')
  await page.locator('.workout-editor').getByLabel(/^Name/).fill('Segunda semana')
  await press(page, 'Schedule')
  await holds(page, 8, ['Segunda semana'])
  await onTask(page, 5, 'Revisión de técnica', 'Edit')
  await top(page)
    .getByLabel(/^Title/)
    .fill('Técnica')
  await press(page, 'Save')
  await holds(page, 5, ['Técnica'])
  // An empty title fits any task's button, which works here only because day 3 has a single task.
  await onTask(page, 3, '', 'Edit')
  await top(page).getByLabel('Goal').fill('Una hora')
  await press(page, 'Save')
  await onTask(page, 6, 'Movilidad', 'Edit')
  await top(page).getByLabel('Instructions').fill('Sin prisa')
  await press(page, 'Save')
  await onTask(page, 2, 'Mediterránea', 'Edit')
  await top(page).getByLabel(/^Name/).first().fill('A su medida')
  await press(page, 'Save')
  await closed(page)
  await press(page, 'Save programme')
  await page.getByText('Programme saved').waitFor()

  // Opening the program again from the library shows what was stored, not what the editor still
  // had in memory.
  await page.goto(app.url + library)
  await onRow(page, 'Primeros pasos - cop', 'View')
  await top(page).getByText('A su medida').waitFor()
  await top(page).getByRole('button', { name: 'Movilidad' }).first().click()
  await top(page).getByText('Instructions: Sin prisa').waitFor()
})

test('a workout that a colleague deletes while it is edited returns to its day, as long as its week is there', async () => {
  const page = await app.openAs('coach@demo.test', library)
  await onRow(page, 'Reto de 21 días', 'Edit')
  // Plays the colleague through a backend call from the same page, past the editor's own state.
  // The change is source text that works on `weeks`; the program's id is taken from the address,
  // so the editor must be open, and the counter is sent anew because weeks may have gone.
  const colleague = (change: string) =>
    page.evaluate(`(async () => {
      const item = await qvCall('itemToOpen', 'Programs', location.pathname.split('/').at(-1))
      const { weeks } = item.program
      ${change}
      await qvCall('updateProgram', { ...item, weeksCounter: weeks.length }, item._id, null)
    })()`)
  const name = page.locator('.workout-editor').getByLabel(/^Name/)

  await onTask(page, 8, 'En casa', 'Edit')
  await name.fill('En el parque')
  // With week 1 gone, the old day 8 is now day 1, and emptying that day deletes the workout being
  // edited.
  await colleague('weeks.shift(); weeks[0].weekDays[0].dayTasks = []')
  // The change must have reached the open editor before the workout is scheduled, or the walk
  // would not test the conflict.
  await holds(page, 1, [])
  await press(page, 'Schedule')
  await holds(page, 1, ['En el parque'])

  await onTask(page, 8, 'En casa', 'Edit')
  await name.fill('En la playa')
  // Two of the three weeks are left, so this removes the one with day 8, and the workout has no
  // day to return to.
  await colleague('weeks.pop()')
  await day(page, 8).waitFor({ state: 'detached' })
  await press(page, 'Schedule')
  await page.getByText('This is no longer here.').waitFor()
  // The refusal must not cost the coach the text he has typed.
  await expect.poll(() => name.inputValue()).toBe('En la playa')
  expect(page.errors).toEqual([])
})

test("the coach approves a program from the queue; a collaborator only reads the coach's", async () => {
  const coach = await app.openAs('coach@demo.test', '/libreria/validacion')
  await press(coach, 'Vuelta de vacaciones')
  await press(coach, 'Add week')
  await press(coach, 'Approve')
  await top(coach).getByRole('button').last().click()
  await coach.waitForURL('**/validacion')

  const trainer = await app.openAs('trainer@demo.test', library)
  await trainer
    .getByRole('row', { name: 'Vuelta de vacaciones' })
    .getByRole('cell', { name: '3', exact: true })
    .waitFor()
  await press(trainer, 'Primeros pasos')
  await press(trainer, 'View Mensaje programado')
  await expect.poll(() => top(trainer).getByRole('textbox').isDisabled()).toBe(true)
  await expect.poll(() => trainer.getByRole('button', { name: /^(Save|Add week|Delete)/ }).count()).toBe(0)
})

test('a program that clients follow is saved only once it is said whom the change reaches', async () => {
  const page = await app.openAs('coach@demo.test', library)
  await onRow(page, 'Fuerza en 12 semanas', 'Edit')
  await page.getByLabel('Continue with another programme').check()
  await page.getByLabel('Fuerza en 12 semanas (12 weeks)').check()
  await page.getByLabel('Days before the end').fill('1')
  await press(page, 'Save programme')
  await page.getByText('clients are following this programme').waitFor()
  // Escape leaves the question unanswered: the program stays open with its changes, and the next
  // save has to ask again.
  await page.keyboard.press('Escape')
  await closed(page)
  // The program is followed by itself, and 1 day before the end is the last day, 12 × 7 = 84.
  await holds(page, 84, ['Medidas corporales', 'Fotos de progreso', 'Next programme\nFuerza en 12 semanas'])
  await press(page, 'Save programme')
  await press(page, 'Update all')
  await page.getByText('Programme saved').waitFor()
})
