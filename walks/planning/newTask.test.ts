/*
 * Drives the "New task" dialog of a coach in a real browser, for workouts, progress checks,
 * cardio, nutrition plans and scheduled messages. A test opens a client's calendar, chooses a day
 * and a kind of task, works in the dialog, and then asks the page's own collections what was
 * stored. One application serves the whole run, so what a test saves is still there for a later
 * test with the same client. The order therefore matters: the first test needs Álvaro's calendar
 * to be empty, and the voice note test expects its message to be Hannah's one task.
 */
import type { BrowserContextOptions } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { told } from '../alerts'
import { Application, foundBackend, tracked, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const dialog = (page: Window) => page.getByRole('dialog', { name: 'New task' })
/**
 * The search isn't limited to the dialog, because notices and editors bring buttons of their own.
 * Of several with the same name, the last in the document is pressed.
 */
const button = (page: Window, name: string) => page.getByRole('button', { name, exact: true }).last()
const radio = (page: Window, name: string) => dialog(page).getByRole('radio', { name, exact: true })
const field = (page: Window, name: string) => dialog(page).getByLabel(name, { exact: true })

/** A day counted from the first Monday of this month, so that it is in the month on view. */
function afterMonday(days: number): Date {
  const first = new Date(new Date().setDate(1))
  // If the 1st is a Thursday, getDay() is 4 and (8 - 4) % 7 = 4 leads to Monday the 5th; if it is
  // a Monday, 7 % 7 = 0 keeps the 1st. The hour of 12 counts too, since tests below compare these
  // dates with stored ones to the millisecond.
  return new Date(first.getFullYear(), first.getMonth(), 1 + ((8 - first.getDay()) % 7) + days, 12)
}
const typed = (date: Date) => date.toLocaleDateString('en-GB')

/** Opens the calendar of a client for whom the demo data has no tasks. */
async function openCalendar(
  name: 'Álvaro' | 'Rocío' | 'Noelia' | 'Hannah',
  options?: BrowserContextOptions,
): Promise<Window> {
  const page = await app.openAs('coach@demo.test', '/clientes/listado', options)
  await page.getByRole('searchbox').fill(name)
  await page.getByRole('link', { name }).first().click()
  await page.waitForURL(/planificacion/)
  return page
}

async function begin(page: Window, card: string): Promise<void> {
  await page.getByRole('button', { name: 'New task' }).click()
  await field(page, 'Day').fill(typed(afterMonday(0)))
  await dialog(page).getByRole('button', { name: card }).click()
}

/**
 * The query is a string because CalEvents lives in the page and not in this process. Sorting by
 * type within a date gives tasks of the same day a fixed order, on which the expected lists rely.
 */
const tasks = (page: Window) =>
  page.evaluate<{ type: string; title: string; date: Date }[]>(
    'CalEvents.find({}, { sort: { date: 1, type: 1 } })',
  )

test('a workout on two weekdays for three weeks; a wrong rule is refused at its field', async () => {
  const page = await openCalendar('Álvaro')
  await begin(page, 'Workout')
  await expect.poll(() => button(page, 'Save').isDisabled()).toBe(true)
  // The list of workouts moves the button when it comes, and a forced press doesn't wait for that.
  await radio(page, 'Día de pierna').waitFor()
  // Without force, Playwright would wait for the button to become enabled, which can't happen
  // while no workout is chosen.
  await button(page, 'Save').click({ force: true })
  await page.getByText('No workout chosen').waitFor()
  await button(page, 'Confirm').click()
  await radio(page, 'Día de pierna').check()
  await radio(page, 'Yes').check()

  await field(page, 'Mo').uncheck()
  await field(page, 'Every').fill('0')
  await radio(page, 'On a date').check()
  // The end lies a day before the task itself and the interval is 0, so two fields are wrong at
  // once and two alerts are expected.
  await field(page, 'Until').fill(typed(afterMonday(-1)))
  await button(page, 'Save').click()
  await expect.poll(() => dialog(page).getByRole('alert').count()).toBe(2)
  expect(await tasks(page)).toEqual([])

  await field(page, 'Every').fill('1')
  await radio(page, 'After a number of weeks').check()
  await field(page, 'For').fill('3')
  // Monday was unticked above and no other day has been ticked since, so the rule is complete
  // except for its weekdays.
  await button(page, 'Save').click()
  await page.getByText('Choose at least one weekday.').waitFor()
  await button(page, 'OK').click()
  for (const day of ['Mo', 'We']) await field(page, day).check()
  await button(page, 'Save').click()
  await told(page, 'The workout is on your client’s calendar.')
  await page.reload()
  await page.getByText('Día de pierna').first().waitFor()
  // Monday and Wednesday are days 0 and 2; three weeks add 7 and 14 to both, which makes six
  // dates.
  expect((await tasks(page)).map(({ date }) => date)).toEqual([0, 2, 7, 9, 14, 16].map(afterMonday))
  expect(page.errors).toEqual([])
})

test('both body checks are two tasks; without the backend the ticks stay and the reason is told', async () => {
  const page = await openCalendar('Rocío')
  await begin(page, 'Progress check')
  for (const check of ['Body measurements', 'Progress photos']) await field(page, check).check()
  await app.withoutBackend(async () => {
    await button(page, 'Add').click()
    await page.getByText('There was no connection, so this didn’t go through.').waitFor()
    // A task that the page had added before the backend answered would show up here.
    expect(await tasks(page)).toEqual([])
  })
  await foundBackend(page)
  // The ticks aren't set again, so this press succeeds with two tasks only if they outlasted the
  // failure.
  await button(page, 'Add').click()
  await told(page, 'Progress check planned')
  expect((await tasks(page)).map(({ type }) => type)).toEqual(['bodyPhoto', 'bodyStats'])
  expect(await tracked(page)).toContainEqual({
    event: 'PROGRESS_PHOTO_ASSIGN',
    properties: expect.objectContaining({ assignedFrom: 'Cli_Agenda' }),
  })
})

test('a workout changed for one client outlives a reload and, like a new cardio, stays out of the library', async () => {
  const page = await openCalendar('Noelia')
  await begin(page, 'Workout')
  await radio(page, 'Día de pierna').check()
  await button(page, 'Change and add').click()
  await page
    .getByRole('dialog', { name: 'Edit workout' })
    .getByLabel('Name', { exact: true })
    .first()
    .fill('Pierna suave')
  // The page is reloaded before anything is scheduled, so the new name can only come back from a
  // kept draft.
  await page.reload()
  await page.getByRole('alertdialog').getByText('Pierna suave').waitFor()
  await button(page, 'Continue').click()
  await button(page, 'Schedule').click()
  await told(page, 'Workout planned')

  await begin(page, 'Cardio')
  await button(page, 'New cardio activity').click()
  await page.getByPlaceholder('easy run in the park').fill('Pádel')
  await button(page, 'Save').click()
  await told(page, 'Cardio planned')
  // Both tasks are on the same day, so their types decide the order: cardio comes before workout.
  expect((await tasks(page)).map(({ title }) => title)).toEqual(['Pádel', 'Pierna suave'])

  await begin(page, 'Workout')
  await radio(page, 'Día de pierna').waitFor()
  await dialog(page).getByRole('button', { name: 'Cardio' }).click()
  // A count taken before the list has come would be 0 whatever the library held, so a known entry
  // is awaited first.
  await radio(page, 'Running').waitFor()
  expect(
    await dialog(page)
      .getByText(/Pádel|Pierna suave/)
      .count(),
  ).toBe(0)
})

test('a nutrition plan changed for one day outlives a reload, and is added on that day', async () => {
  const page = await openCalendar('Noelia')
  await begin(page, 'Nutrition')
  await radio(page, 'Día de fuerza').check()
  await button(page, 'Change and add').click()
  await page
    .getByRole('dialog', { name: 'Edit nutrition plan' })
    .getByLabel('Name', { exact: true })
    .fill('Día suave')
  await page.reload()
  await page.getByRole('alertdialog').getByText('Día suave').waitFor()
  await button(page, 'Continue').click()
  await button(page, 'Save').click()
  await told(page, 'The plan has been assigned.')
  // Title and date are picked inside the page, so that the comparison can be exact without the
  // plan's other fields.
  const days = await page.evaluate('CalEventsNutrition.find({}).map(({ title, date }) => ({ title, date }))')
  expect(days).toEqual([{ title: 'Día suave', date: afterMonday(0) }])
})

test('a plan is changed for one day without the food that was taken out of it for the client', async () => {
  const page = await openCalendar('Álvaro')
  await begin(page, 'Nutrition')
  await radio(page, 'Día de fuerza').check()
  // The script runs after the plan was chosen in the dialog. It takes the first food out of the
  // first option of the first meal and stores the plan for this client, whose id is the third part
  // of the path: "/clientes/abc/planificacion" splits into "", "clientes", "abc" and
  // "planificacion".
  const taken = await page.evaluate<string>(`(async () => {
    const plan = NutritionPlans.findOne({ name: 'Día de fuerza' })
    const [{ option: [{ foodInTheMeal }] }] = plan.meals
    const { name } = foodInTheMeal.shift()
    await qvCall('updateNutritionPlanToClient', plan, location.pathname.split('/')[2])
    return name
  })()`)
  await button(page, 'Change and add').click()
  const editor = page.getByRole('dialog', { name: 'Edit nutrition plan' })
  // An editor that is still empty would also lack the food, so one amount has to be there before
  // the missing one is counted.
  await editor
    .getByLabel(/^Amount of /)
    .first()
    .waitFor()
  await expect.poll(() => editor.getByLabel(`Amount of ${taken}`).count()).toBe(0)
})

test('a voice note belongs to one opening of the dialog', async () => {
  const page = await openCalendar('Hannah')
  async function record() {
    await button(page, 'Record a voice note instead').click()
    await button(page, 'Record').click()
    // The recording is finished once its timer has left 00:00, so that the note has some length.
    await page.getByRole('timer').filter({ hasNotText: '00:00' }).waitFor()
    await button(page, 'Finish').click()
    await button(page, 'Attach').click()
    await dialog(page).locator('audio').waitFor()
  }
  await begin(page, 'Scheduled message')
  await record()
  await dialog(page).getByRole('button', { name: 'Close' }).click()

  await begin(page, 'Scheduled message')
  // The second opening has to offer the text field again, which shows that the first recording
  // wasn't carried over.
  await field(page, 'Message').waitFor()
  await record()
  // Hour 32 of today is 8 o'clock tomorrow, the time that is chosen below.
  const date = new Date(new Date().setHours(32, 0, 0, 0))
  await field(page, 'Day').fill(typed(date))
  await field(page, 'Send at').selectOption('08:00')
  await button(page, 'Add').click()
  await told(page, 'Message scheduled')
  expect(await tasks(page)).toMatchObject([{ date, msgText: null, content: { type: 'audio' } }])
})

test('a message is preset for the next hour today, and for nine o’clock on another day', async () => {
  const hour = new Date().getUTCHours()
  // The signs of the Etc/GMT zones are reversed: at 9 UTC, "Etc/GMT-5" is five hours ahead and
  // shows 14; at 23 UTC, "Etc/GMT+9" is nine behind and shows 14 too. A fixed hour in the early
  // afternoon keeps the next full hour on the same day.
  const whereItIsTwo = `Etc/GMT${hour < 14 ? '-' : '+'}${Math.abs(hour - 14)}`
  const page = await openCalendar('Hannah', { timezoneId: whereItIsTwo })
  await page.getByRole('button', { name: 'New task' }).click()
  await dialog(page).getByRole('button', { name: 'Scheduled message' }).click()
  const preset = await field(page, 'Send at').inputValue()
  // A new hour may have begun since the test began.
  const next = new Date().getUTCHours() === hour ? 15 : 16
  expect(preset).toBe(`${next}:00`)
  // The date is written in this process's time zone, not the page's, but three days on is another
  // day in both.
  await field(page, 'Day').fill(typed(new Date(Date.now() + 3 * 86_400_000)))
  await expect.poll(() => field(page, 'Send at').inputValue()).toBe('09:00')
})
