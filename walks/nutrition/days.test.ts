/*
 * Follows a nutrition plan on the calendar and in the client's diary: the coach places and removes
 * days, Eva records them, and lists are mailed. Application and Eva's id are prepared once and
 * shared, and the days that a walk leaves behind are there for the next. The first walks use dates
 * far ahead to keep clear of the days in use. Several walks open two windows at once, to see that
 * coach and client, or two devices, agree without being told to reload.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { told } from '../alerts'
import { Application, openEva, press, type Window } from '../application'
import { cell } from '../calendarGrid'

let app: Application
let eva: string
beforeAll(async () => {
  app = await Application.start()
  eva = await openEva(await app.openAs('coach@demo.test'))
})
afterAll(() => app.stop())

const phone = { viewport: { width: 360, height: 740 } }
/**
 * Dialogs can lie on top of one another, and the last open one in the document is taken as the
 * uppermost.
 */
const onTop = (page: Window) => page.locator('dialog[open]').last()
/**
 * Each call opens the outbox anew and reads its first entry, so it should follow the message that
 * confirms the sending.
 */
const newestMail = async () => (await app.open('/outbox')).locator('article').first().innerText()

test('a plan is placed on Mondays, read, and taken off as a series', async () => {
  const page = await app.openAs('coach@demo.test', `/clientes/${eva}/planificacion?day=2031-03-03`)
  await cell(page, '2031-03-03').click()
  await page.getByRole('radio', { name: 'Yes' }).check()
  await page.getByLabel('For', { exact: true }).fill('4')
  await press(page, 'Nutrition')
  await page.getByRole('radio', { name: 'Vegana equilibrada' }).check()
  await press(page, 'Add')
  const days = page.locator('.calendar-item', { hasText: 'Nutrition' })
  // Four weeks from Monday 3 March 2031 give the 3rd, 10th, 17th and 24th, which is also why the
  // series is described as running until 24/03.
  await expect.poll(() => days.count()).toBe(4)

  // The series is deleted from its second day, so the count of 0 below shows that the earlier day
  // goes as well.
  await days.nth(1).click()
  await press(page, /^Vegana equilibrada.*Monday until 24\/03\/2031/)
  await press(page, 'Back')
  await press(page, /^Vegana equilibrada/)
  await page.getByRole('dialog', { name: 'Vegana equilibrada' }).getByRole('table').first().waitFor()
  await press(page, 'Delete')
  await press(page, 'Yes, delete')
  await press(page, 'Delete the series')
  await expect.poll(() => days.count()).toBe(0)
  expect(page.errors).toEqual([])
})

test('a coach who is 12 hours away opens and deletes the plan of the day that is pressed', async () => {
  const path = `/clientes/${eva}/planificacion?day=2032-03-02`
  const home = await app.openAs('coach@demo.test', path)
  await cell(home, '2032-03-02').waitFor()
  // Places Eva's first two plans at noon on 2 and 3 March 2032; months count from 0, so 2 is
  // March. The dates are built inside the page and therefore in the coach's home time zone.
  // `evaluate` waits for the promise, so both are stored before the second window opens.
  await home.evaluate(`Promise.all(
    Clients.findOne({ _id: '${eva}' }).nutrition.plan.slice(0, 2).map(({ _id }, place) =>
      qvCall('addEventNutritionToClient', {
        clientId: '${eva}', type: 'nutritionPlan', nutritionPlanId: _id, date: new Date(2032, 2, 2 + place, 12),
      })),
  )`)

  // Auckland is 13 hours ahead of UTC on this date. A noon in UTC would be 01:00 on the following
  // day there, enough to put a plan in the wrong cell if the local date were used.
  const abroad = await app.openAs('coach@demo.test', path, { timezoneId: 'Pacific/Auckland' })
  const onDay = (day: string) => cell(abroad, day).locator('.calendar-item', { hasText: 'Nutrition' })
  await onDay('2032-03-03').click()
  await press(abroad, /^Día de fuerza/)
  // The calendar behind the dialog has a “Delete” of its own.
  await onTop(abroad).getByRole('button', { name: 'Delete', exact: true }).click()
  await press(abroad, 'Yes, delete')
  await onDay('2032-03-03').waitFor({ state: 'detached' })
  // The neighbouring day has to remain; a shift by one day would have deleted this plan instead.
  await onDay('2032-03-02').waitFor()
  expect(abroad.errors).toEqual([])
})

test('Eva records today, and her coach reads the same', async () => {
  const page = await app.openAs('eva@demo.test', '/nutricion', phone)
  await page.getByRole('link', { name: 'Record the day' }).click()
  for (const place of [0, 1]) await page.getByRole('checkbox').nth(place).check()
  await press(page, 'Glasses of water: 3')
  // The tags are there to be shown as typed. The coach's page must display them as text, since
  // `innerText` would lack them if they had been turned into bold type.
  await page.getByLabel('Comments').fill('Hungry <b>all</b> day')
  // Nothing has been finished yet, so ticks, glasses and comment must outlive a reload on their
  // own.
  await page.reload()
  await press(page, 'Finish the day')
  await page.getByRole('button', { name: 'Edit the day' }).waitFor()

  // The address carries the id of the recorded day, by which the coach opens the same one.
  const day = new URL(page.url()).searchParams.get('task')
  const coach = await app.openAs('coach@demo.test', `/clientes/${eva}/planificacion?nutritionDay=${day}`)
  await onTop(coach).getByRole('img', { name: 'Glasses of water: 3' }).waitFor()
  await expect.poll(() => onTop(coach).getByRole('img', { name: 'Eaten', exact: true }).count()).toBe(2)
  await expect.poll(() => onTop(coach).innerText()).toContain('Hungry <b>all</b> day')
  expect([...page.errors, ...coach.errors]).toEqual([])
})

test('a day that her coach moves while Eva fills it in stays the day on which she began', async () => {
  const coach = await app.openAs('coach@demo.test', `/clientes/${eva}/planificacion`)
  // `find` below looks only at what the page has already loaded, so the calendar must have its
  // items first.
  await coach.locator('.calendar-item', { hasText: 'Nutrition' }).first().waitFor()
  // This is source text, pasted into the expressions that run in the coach's page. It picks the
  // latest day not yet completed.
  const planned = `CalEventsNutrition.find({ completed: false }, { sort: { date: -1 } })[0]`
  const id = await coach.evaluate<string>(`${planned}._id`)
  const page = await app.openAs('eva@demo.test', `/nutricion?task=${id}`, phone)
  await page.getByRole('checkbox').first().check()
  const day = await page.locator('header p').innerText()
  // Moves the day 60 days on, given in milliseconds. The text is evaluated anew each time it is
  // used; the moved day is still the latest, so the second use starts from its new date.
  const later = `{ date: new Date(${planned}.date.getTime() + 60 * 86_400_000) }`
  await coach.evaluate(`qvCall('updateEventNutriToClient', ${later}, '${id}')`)
  await press(page, 'Finish the day')
  await page.getByRole('button', { name: 'Edit the day' }).waitFor()
  await expect.poll(() => page.locator('header p').innerText()).toBe(day)
  // What Eva recorded is kept as a day of its own, under another id, and the planned day stays
  // open on its new date.
  expect(new URL(page.url()).searchParams.get('task')).not.toBe(id)

  await page.goto(`${app.url}/nutricion?task=${id}`)
  await page.getByRole('checkbox').first().check()
  await coach.evaluate(`qvCall('updateEventNutriToClient', ${later}, '${id}')`)
  await page.reload()
  await page.getByRole('checkbox').first().waitFor()
  // The tick belonged to the date before the second move, so the moved day has to start empty.
  await expect.poll(() => page.getByRole('checkbox').first().isChecked()).toBe(false)
  expect(page.errors).toEqual([])
})

test('a day that two devices fill in by a plan off the calendar is put together', async () => {
  const desk = await app.openAs('eva@demo.test', '/nutricion')
  // The plan's id is taken from the option's value, because the address below needs it.
  const strong = desk.getByLabel('Your plans').getByRole('option', { name: 'Día de fuerza' })
  const inSummer = `/nutricion?plan=${await strong.getAttribute('value')}&day=2026-07-01`
  const pages = [desk, await app.openAs('eva@demo.test', inSummer, phone)] as const
  // Both devices must have the same plan and day open before either of them writes.
  await desk.goto(`${app.url}${inSummer}`)
  await pages[1].getByRole('checkbox').first().check()
  await desk.getByLabel('Comments').fill('Late lunch')
  await press(pages[1], 'Finish the day')
  // The tick from the phone must arrive on the desk without a reload and without wiping out the
  // comment that is still unfinished there.
  await expect.poll(() => desk.getByRole('checkbox').first().isChecked()).toBe(true)
  await press(desk, 'Finish the day')
  await desk.getByText('Wednesday 1 July').waitFor()
  await desk.getByRole('img', { name: 'Eaten', exact: true }).waitFor()
  await desk.getByText('Late lunch').waitFor()
  expect(pages.flatMap(({ errors }) => errors)).toEqual([])
})

test('Eva mails herself the shopping list of the plans that she sees', async () => {
  const page = await app.openAs('eva@demo.test', '/nutricion')
  await press(page, 'Shopping list')
  const plan = onTop(page).getByLabel('Nutrition plan')
  // Only plans that Eva may see can be offered, and this one is not among them.
  await expect.poll(() => plan.innerText()).not.toContain('Víspera de carrera')
  await plan.selectOption({ label: 'Día de fuerza' })
  await page.getByLabel('Number of days').fill('-3')
  await press(page, 'Send list')
  await page.getByText('Enter a number of days above 0.').waitFor()
  await page.getByLabel('Number of days').fill('7')
  await press(page, 'Send list')
  await page.getByText('Send the shopping list?').waitFor()
  // The first press opens the question, the second answers it.
  await press(page, 'Send list')
  await page.getByText('The shopping list is on its way').waitFor()
  // The `s` flag lets the dots run across line breaks, as the mail spreads over many lines.
  expect(await newestMail()).toMatch(/eva@demo\.test.*7 .* Día de fuerza.*☐ .+: [\d.,]+ g/s)
})

test('a client who reads German is mailed German foods, whoever wrote the plan', async () => {
  const page = await app.openAs('eva@demo.test', '/editar-perfil')
  await page.getByLabel('Language').selectOption({ label: 'Deutsch' })
  // The button is already in German, though the new language has not been saved yet.
  await press(page, 'Speichern')
  await told(page, 'Dein Profil ist aktualisiert.')

  const coach = await app.openAs('coach@demo.test', `/clientes/${eva}/nutricion`)
  await coach.getByRole('button', { name: /^Mediterránea/ }).click()
  await press(coach, 'More actions')
  await coach.getByRole('menuitem', { name: 'Send the meals as a list' }).click()
  await press(coach, 'Yes, send')
  await told(coach, 'The plan is on its way')
  // The coach works in English and the plan has a Spanish name, but the language of the mail is
  // that of its reader. Eva's account stays in German from here on, so a walk added below would
  // not find her English labels.
  expect(await newestMail()).toMatch(/Vollkornbrot: 2 Scheibe/)

  await press(coach, 'Shopping list')
  for (const [place, label] of ['Día de fuerza', 'Mediterránea de mantenimiento'].entries()) {
    // The form starts with one plan, so only the second needs a new line before it can be filled
    // in.
    if (place > 0) await press(coach, 'Add another plan')
    await onTop(coach).getByLabel('Nutrition plan').nth(place).selectOption({ label })
    await onTop(coach).getByLabel('Number of days').nth(place).fill('7')
  }
  await press(coach, 'Send list')
  await onTop(coach).getByText('Día de fuerza und 7 Tage').waitFor()
  expect([...page.errors, ...coach.errors]).toEqual([])
})
