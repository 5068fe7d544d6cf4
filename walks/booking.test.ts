/*
 * Plays both sides of booking: a coach publishes, edits and copies appointment types, and a client
 * books, cancels, waits for a place and books again. What one side does is checked from the other
 * side's window, or from the same screen once the dialog has closed. The pages collect the errors
 * they meet, and several tests end by requiring that list to be empty. One application serves the
 * whole run, so bookings and appointment types made in one test are there in the next.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, type Window } from './application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const phone = { viewport: { width: 360, height: 740 } }
/**
 * Without `exact`, a label matches by any part of it and in any case, so “Title” could also find
 * fields with longer labels.
 */
const field = (page: Window, label: string) => page.getByLabel(label, { exact: true })

test('an offer is published, and a client books and cancels with her voucher', async () => {
  const coach = await app.openAs('coach@demo.test', '/appointments')
  await coach.getByRole('link', { name: 'New appointment type' }).click()
  await field(coach, 'Title').fill('Check-up')
  await coach.getByRole('radio', { name: 'In person' }).check()
  await coach.getByRole('combobox', { name: /session type/i }).click()
  await coach.getByRole('option', { name: 'Personal training' }).click()
  await press(coach, 'Continue')

  await field(coach, 'Appointment length').selectOption('50 min')
  const tuesday = coach.getByRole('group', { name: 'Tuesday' })
  // A second range of hours is added, and the first is made to end at 10:30, so that the two
  // overlap. Both ranges have to carry the message, hence a count of 2, and the form goes on once
  // the last one is removed.
  await tuesday.getByRole('button', { name: 'Add hours' }).click()
  await tuesday.getByLabel('Ends at').first().fill('10:30')
  await press(coach, 'Continue')
  await expect.poll(() => tuesday.getByText('These hours overlap with others.').count()).toBe(2)
  await tuesday.getByRole('button', { name: 'Remove these hours' }).last().click()
  await press(coach, 'Continue')
  // The choices are yes-or-no values kept as text, so the option is picked by the string “true”.
  await field(coach, 'Who can book it?').selectOption('true')
  await coach.getByRole('combobox', { name: /voucher/i }).selectOption('true')
  const warning = 'Only clients with a voucher for this session type can book it themselves.'
  await coach.getByText(warning, { exact: true }).waitFor()
  await press(coach, 'Review and save')
  await press(coach, 'Save appointment type')
  await coach.getByRole('article', { name: 'Check-up' }).waitFor()

  // The client's browser is in Mexico City, six hours behind UTC. She books 02:00, which is 08:00
  // UTC, and the message to the coach at the end has to say 08:00 and not her own hour.
  const abroad = { ...phone, timezoneId: 'America/Mexico_City' }
  const eva = await app.openAs('eva@demo.test', '/reservas?tab=appointments', abroad)
  await eva.getByRole('link', { name: /Check-up/ }).click()
  await eva
    .getByRole('button', { name: /^Sunday/ })
    .last()
    .click()
  await press(eva, '02:00')
  // The hour is part of the button's name, so this press also proves that the chosen time was
  // taken over.
  await press(eva, /^Book .* at 02:00$/)
  await eva.getByRole('radio', { name: 'Bono 10 entrenamientos personales' }).check()
  await press(eva, 'Book')
  await eva.getByText('Your appointment is booked').waitFor()
  await press(eva, 'Go back')
  await eva.getByRole('link', { name: /Check-up/ }).click()
  await press(eva, 'Cancel booking')
  await press(eva, 'Yes, cancel it')
  await eva.getByText('Your booking is cancelled.').waitFor()
  await coach.goto(`${app.url}/chat`)
  await coach.getByText(/Eva has cancelled “Check-up” .* at 08:00/).waitFor()
  // The errors of both windows are joined, so a failure on either side shows up in one comparison.
  expect([...coach.errors, ...eva.errors]).toEqual([])
})

test('an edit that is left half-way leaves nothing to the next offer', async () => {
  const coach = await app.openAs('coach@demo.test', '/appointments')
  await coach.getByRole('article', { name: 'Entrenamiento personal' }).getByRole('button').first().click()
  await coach.getByRole('menuitem', { name: 'Edit' }).click()
  await field(coach, 'Days from today').fill('3')
  // The step back is made from inside the page, as with the browser's own button. The unsaved
  // change has to hold it up with a question, which the next line answers.
  await coach.evaluate('history.back()')
  await press(coach, 'Leave without saving')
  await coach.getByRole('link', { name: 'New appointment type' }).click()
  // The form for a new type has to start empty, with no title left over from the type that was
  // being edited.
  await expect.poll(() => field(coach, 'Title').inputValue()).toBe('')
})

test('a range is picked from one calendar, and hours take their place while they are typed', async () => {
  const coach = await app.openAs('coach@demo.test', '/appointments')
  await coach.getByRole('article', { name: 'Entrenamiento personal' }).getByRole('button').first().click()
  await coach.getByRole('menuitem', { name: 'Copy' }).click()
  await coach.getByRole('radio', { name: 'Between dates' }).check()
  await press(coach, 'Choose the days')
  await press(coach, 'Next month')
  // The days are clicked out of order on purpose. 15 comes before 20, so it begins a new range
  // instead of closing one, and 18 then closes it: the result is 15 to 18. The next month is used
  // so that none of these days has passed.
  for (const day of ['20', '15', '18']) await coach.getByRole('gridcell').getByText(day).click()
  await coach.getByRole('button', { name: /^15\/.* - 18\// }).waitFor()

  const monday = coach.getByRole('group', { name: 'Monday' })
  // `all()` gives locators by position in the document, not fixed elements. The last check
  // therefore holds only if the typed row keeps its place in the document and moves on screen
  // alone.
  const [typed, other] = await monday.getByLabel('Starts at').all()
  // The end is moved to 21:00 first, so that the start typed below, 18:30, still lies before it.
  await monday.getByLabel('Ends at').first().fill('21:00')
  // The click lands near the left edge of the field, so that typing begins with the hours. “0630P”
  // then means half past six in the evening: 6 + 12 = 18, hence 18:30.
  await typed!.click({ position: { x: 14, y: 15 } })
  await coach.keyboard.type('0630P')
  await expect.poll(() => typed!.inputValue()).toBe('18:30')
  // `y` grows downwards, so the larger value belongs to the lower row: the later hours have moved
  // below the others.
  expect((await typed!.boundingBox())!.y).toBeGreaterThan((await other!.boundingBox())!.y)
})

test('a client waits for a place in a full session, and sees who is coming', async () => {
  const eva = await app.openAs('eva@demo.test', '/reservas', phone)
  await eva
    .getByRole('link', { name: /Fuerza en grupo/ })
    .last()
    .click()
  await press(eva, 'Join the waiting list')
  await eva.getByText('On the waiting list').waitFor()
  await press(eva, 'Who is coming: 4/4 booked')
  // Positions count from 0, so `nth(3)` is the fourth guest, and the list is complete for 4 of 4
  // places.
  await eva.getByRole('dialog').getByRole('listitem').nth(3).waitFor()
  expect(eva.errors).toEqual([])
})

test('a client who has cancelled too late books again with the session that she has lost', async () => {
  const coach = await app.openAs('coach@demo.test')
  const session = `{ title: 'Last minute', duration: 60, sessionType: 'online', public: true, useVoucher: true }`
  // This is code for the page to run, not a date made here. It adds 3,600,000 ms, one hour, to the
  // present, which is near enough for a cancellation to come too late.
  const inAnHour = 'new Date(Date.now() + 3_600_000)'
  await coach.evaluate(`qvCall('createMeeting', { _liveSessionPayload: ${session}, _dateTime: ${inAnHour} })`)
  const eva = await app.openAs('eva@demo.test', '/reservas', phone)
  await eva.getByRole('link', { name: /Last minute/ }).click()
  // The first press opens the choice of vouchers, and the second one, after the choice, books.
  await press(eva, 'Book')
  await eva.getByRole('radio', { name: 'Clases en grupo del mes' }).check()
  await press(eva, 'Book')
  await eva.getByText('One session has been taken off').waitFor()
  await eva.keyboard.press('Escape')
  await press(eva, 'Cancel booking')
  await press(eva, 'Cancel anyway')
  await eva.getByText('Your booking is cancelled.').waitFor()
  // This time one press is enough and no voucher is chosen: the session lost by the late
  // cancellation pays for the new booking.
  await press(eva, 'Book')
  await eva.getByText('Your place is booked.').waitFor()
  expect([...coach.errors, ...eva.errors]).toEqual([])
})
