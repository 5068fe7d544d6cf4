/*
 * Goes through the wizard for events, new and edited: what it refuses, what it asks before
 * dropping anything, what a reload keeps, and what an edit or a duplicate carries over. The tests
 * share one app and sign in as the same coach, so titles tell their events apart. What is saved
 * goes through “Review and save” and then the review's own “Save”, after which the agenda opens.
 * Earlier steps are reopened through buttons that bear their name or what was entered.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, tracked, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const press = (page: Window, name: string | RegExp) => page.getByRole('button', { name, exact: true }).click()
const choose = (page: Window, name: string) => page.getByRole('radio', { name, exact: true }).check()
const field = (page: Window, label: string) => page.getByLabel(label, { exact: true })
/**
 * The client picker has two lists, “Add clients” and “Booked”; a booked client who is clicked goes
 * back to the first.
 */
const side = (page: Window, name: string) => page.getByRole('dialog').getByRole('region', { name })

async function fillWhen(page: Window, day: string, start: string, end: string): Promise<void> {
  await field(page, 'Date').fill(day)
  await field(page, 'Starts at').fill(start)
  await field(page, 'Ends at').fill(end)
}

test('a session for all clients but two, every Tuesday until a date', async () => {
  const page = await app.openAs('coach@demo.test', '/agenda/evento/session')
  await field(page, 'Title').fill('Sunset yoga')
  await choose(page, 'In person')
  await press(page, 'Continue')
  const type = page.getByRole('combobox', { name: /session type/i })
  // “Continue” was refused for want of a type, which marks the field and keeps the step open.
  await page.locator('[role=combobox][aria-invalid=true]').waitFor()
  await type.click()
  await page.getByRole('option', { name: 'Yoga' }).click()
  await press(page, 'Continue')

  // Two mistakes at once, an end equal to the start and below a fraction of a week: both must be
  // shown.
  await fillWhen(page, '19/03/2041', '18:00', '18:00')
  await choose(page, 'Yes')
  await field(page, 'Every').fill('1.5')
  await press(page, 'Continue')
  await page.getByText('It has to end after it starts.').waitFor()
  expect(await field(page, 'Every').getAttribute('aria-invalid')).toBe('true')
  await field(page, 'Ends at').fill('19:00')
  await field(page, 'Every').fill('1')
  await choose(page, 'On a date')
  await field(page, 'Until').fill('09/04/2041')
  // The end date counts too: 19 and 26 March, 2 and 9 April.
  await page.getByText('4 dates, the last on 09/04/2041.').waitFor()
  await press(page, 'Continue')

  await field(page, 'Who can book it?').selectOption('Nobody: I choose who comes')
  await press(page, 'Add clients')
  await press(page, 'Add all')
  const outcome = page.getByRole('dialog').getByText(/will be booked/)
  // The sentence begins with the number, and parseInt stops at the first character that is no
  // digit.
  const all = Number.parseInt((await outcome.textContent())!)
  for (const left of [all - 1, all - 2]) {
    await side(page, 'Booked').getByRole('listitem').first().click()
    // Waiting for the new number keeps the next click from hitting a list that is still changing.
    await page.getByText(`${left} clients will be booked.`).waitFor()
  }
  expect(await side(page, 'Add clients').getByRole('listitem').count()).toBe(2)
  await press(page, 'Save')
  await page.getByText(`${all - 2} in all: every client except`).waitFor()

  await press(page, 'Review and save')
  await page.getByRole('dialog').getByText('Tu, every week, until 09/04/2041').waitFor()
  await page.getByRole('dialog').getByText('Recurring').waitFor()
  await page.getByRole('dialog').getByRole('button', { name: /^Save/ }).click()
  await page.getByText('The session “Sunset yoga” is planned for 19/03/2041.').waitFor()
  await page.waitForURL('**/agenda')
  expect(await tracked(page)).toContainEqual({
    event: 'CREATE_SESSION',
    properties: { createdFrom: 'Agenda', session_type: 'in person' },
  })

  await page.goto(`${app.url}/agenda/evento/private`)
  await field(page, 'Title').fill('Dentist')
  await page.getByRole('radio', { name: /Only that the time is taken/ }).check()
  await press(page, 'Continue')
  // The last date of the series. Finding the class there shows that it was stored up to its end.
  await fillWhen(page, '09/04/2041', '09:00', '10:00')
  await page
    .getByRole('listitem')
    .filter({ hasText: /18:00 - 19:00\s*Sunset yoga/ })
    .waitFor()
  expect(page.errors).toEqual([])
})

test('chosen people are not dropped without a question, and only a reload keeps what was begun', async () => {
  const page = await app.openAs('coach@demo.test', '/agenda/evento/meeting')
  await field(page, 'Title').fill('x'.repeat(46))
  await choose(page, 'Online')
  await press(page, 'Continue')
  await fillWhen(page, '20/03/2041', '10:00', '11:30')
  await press(page, 'Continue')
  await press(page, 'Add team members')
  await press(page, /Lukas Brandt/)
  await press(page, 'Save')

  await page.getByRole('button', { name: /xxx/ }).click()
  // The change would drop the team member just added, so it has to be confirmed; “No” puts the old
  // type back.
  await field(page, 'Type of event').selectOption('Reminder')
  await press(page, 'No, go back')
  await expect.poll(() => field(page, 'Type of event').inputValue()).toBe('calEventProf')
  await field(page, 'Type of event').selectOption('Reminder')
  await press(page, 'Yes')
  // Until this step is gone the form has not changed over, and a reload could catch it halfway.
  await page.getByRole('button', { name: /Date and time/ }).waitFor({ state: 'detached' })

  await page.reload()
  // The 46 characters are cut to 44 and three dots here, while the field gets all 46 back.
  await page.getByRole('alertdialog', { name: `“${'x'.repeat(44)}...”` }).waitFor()
  await press(page, 'Continue')
  expect(await field(page, 'Title').inputValue()).toBe('x'.repeat(46))
  await press(page, 'Back')
  await press(page, 'Leave without saving')
  await page.waitForURL('**/agenda')
  await page.goto(`${app.url}/agenda/evento/meeting`)
  // Leaving without saving has dropped the draft, so the same form starts empty.
  expect(await field(page, 'Title').inputValue()).toBe('')
  expect(page.errors).toEqual([])
})

test('an edit loses nothing that was typed, moves the series, and a duplicate keeps its link', async () => {
  const page = await app.openAs('coach@demo.test', '/agenda/evento/session')
  // en-GB writes day/month/year, as the date field takes it. With today, the session can be
  // clicked without first changing the agenda's day.
  const today = await page.evaluate(() => new Date().toLocaleDateString('en-GB'))
  const open = async (title: string, action: string) => {
    // A save leads back to the agenda by itself; clicking before that would search the form.
    await page.waitForURL('**/agenda')
    await page.getByRole('main').getByText(title, { exact: true }).first().click()
    await press(page, action)
  }
  const save = async () => {
    await press(page, 'Review and save')
    await press(page, 'Save')
  }
  await field(page, 'Title').fill('Dawn flow')
  await page.getByRole('combobox', { name: /session type/i }).click()
  await page.getByRole('option', { name: 'Yoga' }).click()
  await choose(page, 'Online')
  await choose(page, 'Live')
  await field(page, 'Link').fill('example.org/dawn')
  await press(page, 'Continue')
  await fillWhen(page, today, '05:00', '06:00')
  await choose(page, 'Yes')
  await field(page, 'For').fill('3')
  await press(page, 'Continue')
  await field(page, 'Who can book it?').selectOption('Nobody: I choose who comes')
  await save()

  await open('Dawn flow', 'Edit')
  // This choice asks for a number of places, still empty, which the refusal below marks together
  // with the missing title from another step.
  await field(page, 'Who can book it?').selectOption('All clients')
  await page.getByRole('button', { name: /Dawn flow/ }).click()
  await field(page, 'Title').fill('')
  await page.getByRole('button', { name: /Who takes part/ }).click()
  await press(page, 'Review and save')
  await page.getByText('Give it a title.').waitFor()
  expect(await field(page, 'Places').getAttribute('aria-invalid')).toBe('true')
  await field(page, 'Title').fill('Early flow')
  await press(page, 'Continue')
  await fillWhen(page, today, '05:30', '06:30')
  await press(page, 'Continue')
  await field(page, 'Places').fill('8')
  await press(page, 'Add clients')
  await choose(page, 'By tag')
  await page.getByRole('checkbox', { name: 'vip' }).check()
  await page.getByText(/clients will be booked/).waitFor()
  await press(page, 'Save')
  await page.getByRole('radio', { name: /and the ones after it/ }).check()
  await save()
  await page.getByText('Your changes are saved.').waitFor()

  await open('Early flow', 'Duplicate')
  expect(await page.getByText('Dawn flow').count()).toBe(0)
  expect(await field(page, 'Starts at').inputValue()).toBe('05:30')
  // The link was typed without its scheme; the saved one has it, and the duplicate copies that.
  expect(await field(page, 'Link').inputValue()).toBe('https://example.org/dawn')
  await press(page, 'Continue')
  // The clients booked by tag come along too.
  await page.getByRole('listitem').filter({ hasText: 'Charlotte Bennett' }).waitFor()
  await save()
  await page.getByText('The session “Early flow” is planned').waitFor()
  expect(page.errors).toEqual([])
})
