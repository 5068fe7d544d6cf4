/*
 * Walks through the calendar of the agenda: making, dragging, marking, filtering and what
 * colleagues see of each other. The tests share one application but keep to different months or
 * weeks, so their entries don't meet. Most open the agenda at a day of their own, add entries
 * through the form or by a call from the page, and then act with the mouse. Where a rule concerns
 * other people, a second window stands for the colleague, and what its browser has received is
 * examined along with what it shows.
 */
import type { BrowserContextOptions, Locator } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, tracked, type Window } from '../application'
import { cell, drag, markHours, middleOf, slot } from '../calendarGrid'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * The title may be any part of the item's text. Given a cell, it finds the item only if it is
 * drawn in that day.
 */
const item = (within: Window | Locator, title: string) => within.locator('.calendar-item', { hasText: title })

async function show(page: Window, day: string, view?: string): Promise<void> {
  // The day is set after the grid has come, and without a view the page keeps the one it has.
  await page.locator('.calendar-grid').waitFor()
  await page.evaluate(`Session.set('agendaDay', '${day}')`)
  if (view) await page.getByLabel('View').selectOption(view)
}

/** Each test uses a month of its own, far after those of the demo data. */
async function openAt(day: string, view?: string, options?: BrowserContextOptions, who = 'coach') {
  const page = await app.openAs(`${who}@demo.test`, '/agenda', options)
  await show(page, day, view)
  return page
}

/**
 * The moment is written without a zone and read inside the page, so it means the local time of
 * that window and not of the machine that runs the test.
 */
const reminder = (page: Window, title: string, moment: string) =>
  page.evaluate(
    `qvCall('createReminder', { reminder: { title: '${title}', date: new Date('${moment}'), duration: 60 } })`,
  )

test('a weekly meeting is made in the short form, and one of it is moved', async () => {
  const page = await openAt('2031-05-05')
  const [monday, wednesday] = [cell(page, '2031-05-05'), cell(page, '2031-05-07')]
  await monday.click()
  await page.getByRole('button', { name: /Quick meeting/ }).click()
  await page.getByLabel('Title').fill('Staff meeting')
  await page.getByLabel('Start').fill('10:00')
  await page.getByLabel('Hours').fill('1')
  await page.getByLabel('Minutes').fill('30')
  await page.getByLabel('Yes', { exact: true }).check()
  // A repeat every 0 weeks is refused by an alert in the form. Every 1 for 4 gives 5, 12, 19 and
  // 26 May.
  await page.getByLabel('Every', { exact: true }).fill('0')
  await page.getByLabel('For', { exact: true }).fill('4')
  await press(page, 'Save')
  await page.getByRole('dialog').getByRole('alert').waitFor()
  await page.getByLabel('Every', { exact: true }).fill('1')
  await press(page, 'Save')
  await item(cell(page, '2031-05-26'), 'Staff meeting').waitFor()
  await expect.poll(() => item(page, 'Staff meeting').count()).toBe(4)

  // The item keeps its hours when it changes its day: 10:00 and an hour and a half give
  // 10:00–11:30. Saving without saying which meetings are meant is refused, and cancelling puts
  // the item back on Monday.
  await drag(page, item(monday, 'Staff meeting'), wednesday)
  await page.getByText('07/05/2031 (10:00–11:30)').waitFor()
  await press(page, 'Save')
  await page.getByText('Choose what you want to do.').waitFor()
  await press(page, 'Cancel')
  await item(monday, 'Staff meeting').waitFor()

  await drag(page, item(monday, 'Staff meeting'), wednesday)
  await page.getByLabel(/^Move this meeting/).check()
  await press(page, 'Save')
  await page.getByText('The calendar is updated.').waitFor()
  // Loaded anew, the page draws what has been stored and not what the drag left on the screen. The
  // meeting of the week after must not have moved along.
  await page.reload()
  await show(page, '2031-05-05')
  await item(wednesday, 'Staff meeting').waitFor()
  await item(cell(page, '2031-05-12'), 'Staff meeting').waitFor()
  expect(await tracked(page)).toContainEqual(expect.objectContaining({ event: 'PRO_AGENDA_CALENDAR_S' }))
  expect(page.errors).toEqual([])
})

test('in Mexico an evening shows in its day, and marked hours take only what begins in them', async () => {
  const page = await openAt('2031-07-07', 'agenda', { timezoneId: 'America/Mexico_City' })
  // Nine in the evening in Mexico is already the next day in UTC, and still belongs to the 7th
  // here.
  for (const hour of ['10', '12', '21']) await reminder(page, `At ${hour}`, `2031-07-07T${hour}:00`)
  await item(page, 'At 21').waitFor()

  // The half hour that starts at 11:30 is marked too, so the range ends at 12:00. What begins at
  // 10:00 lies inside it, and what begins at 12:00 is outside.
  await markHours(page, '09:30', '11:30')
  await press(page, 'Delete')
  await page.getByText('from 09:30 07-07 to 12:00 07-07').waitFor()
  await press(page, 'Yes, delete')
  await item(page, 'At 10').waitFor({ state: 'detached' })
  await expect
    .poll(() => page.locator('.calendar-item .calendar-title').allInnerTexts())
    .toEqual(['At 12', 'At 21'])
})

test('a moment stays in its day, and the question about a move follows the item', async () => {
  const page = await openAt('2031-08-04')
  // The reminder lasts no time at all and stands half an hour before midnight, where any length
  // added for drawing could carry it into the next day.
  await page.evaluate(
    `qvCall('createReminder', { reminder: { title: 'Lock up', date: new Date('2031-08-04T23:30'), duration: 0 } })`,
  )
  await drag(page, item(page, 'Lock up'), cell(page, '2031-08-06'))
  await page.getByText('06/08/2031 (23:30)').waitFor()
  // The reminder gets another title while the question about its move is open, and the dialog has
  // to show the new one.
  await page.evaluate(
    `qvCall('editReminder', { reminderId: Reminders.findOne({ title: 'Lock up' })._id, reminder: { title: 'Alarm on' } })`,
  )
  await page.getByRole('dialog').getByText('Alarm on', { exact: true }).waitFor()
  await press(page, 'Cancel')
  const [drawn, day] = [
    await item(page, 'Alarm on').boundingBox(),
    await cell(page, '2031-08-04').boundingBox(),
  ]
  // An item that reached into the 5th would be wider than one cell.
  expect(drawn!.width).toBeLessThan(day!.width)
})

test('twenty-four hours can be marked, and an emptied day comes back', async () => {
  const page = await openAt('2031-08-11', 'agendaWeek')
  // A place in the week is where the column of the day crosses the row of the time, so the two
  // coordinates are taken from different elements.
  const place = async (day: string, time: string) => ({
    x: (await middleOf(page.locator(`[data-date="${day}"]`).first())).x,
    y: (await middleOf(slot(page, time))).y,
  })
  // Hovering scrolls the row into view. This must come before the places are measured, because
  // they are positions on the screen and the bare mouse moves below don't scroll.
  await slot(page, '12:30').hover({ force: true })
  // The last half hour counts as a whole: from 13:00 to the row of 12:30 on the next day makes 24
  // hours.
  const [from, to] = [await place('2031-08-11', '13:00'), await place('2031-08-12', '12:30')]
  await page.mouse.move(from.x, from.y)
  await page.mouse.down()
  await page.mouse.move(to.x, to.y, { steps: 8 })
  await page.mouse.up()
  await press(page, 'Delete')
  await page.getByText('from 13:00 11-08 to 13:00 12-08').waitFor()
  await press(page, 'No, go back')

  // A bare mouse click doesn't wait for anything in its way to go, and would land on the dialog
  // while it closes.
  await page.locator('dialog[open]').waitFor({ state: 'detached' })
  await page.mouse.click(from.x, from.y)
  await page.getByRole('button', { name: /Quick meeting/ }).click()
  // Tab leaves the empty field, so the form has taken the change before it is given up. The day
  // that was clicked must be shown again afterwards.
  await page.getByLabel('Day', { exact: true }).fill('')
  await page.keyboard.press('Tab')
  await press(page, 'Cancel')
  await press(page, 'Leave')
  await page.getByText('Monday 11 August 2031').waitFor()
})

test('a colleague sees a private event as busy, and cannot move it', async () => {
  const coach = await openAt('2031-09-01')
  await coach.evaluate(
    `qvCall('createPrivateEvent', { title: 'Dentist', date: new Date('2031-09-02T10:00'), duration: 60 })`,
  )
  // The view and the empty options are named only to get to the last parameter, the person.
  const page = await openAt('2031-09-01', 'month', {}, 'trainer')
  await press(page, 'My calendar')
  await page.getByLabel('Marta Iglesias').check()
  await page.keyboard.press('Escape')
  // The drag is answered with a refusal, and the item is still on the 2nd.
  await drag(page, item(page, 'Busy'), cell(page, '2031-09-04'))
  await page.getByText('This can’t be moved').waitFor()
  await item(cell(page, '2031-09-02'), 'Busy').waitFor()
  // Hiding the title on the screen isn't enough: it must not be in the data that the colleague's
  // browser holds.
  expect(await page.evaluate('JSON.stringify(PrivateEvents.find({}))')).not.toContain('Dentist')
})

test('a meeting that becomes private shows as busy to a colleague who has it open, and so does its copy', async () => {
  const owner = await openAt('2031-12-01', 'month', {}, 'nutrition')
  // The second argument is the id of the owner's own record as a professional, found by way of the
  // user who is signed in.
  await owner.evaluate(
    `qvCall('createCalEventProf', { title: 'Salaries', date: new Date('2031-12-02T10:00'), duration: 60, visibilityPublic: true }, Professionals.findOne({ userId: Users.findOne({})._id })._id)`,
  )
  const colleague = await openAt('2031-12-01', 'month', {}, 'trainer')
  await press(colleague, 'My calendar')
  await colleague.getByLabel('Sofía Ferrer').check()
  await colleague.keyboard.press('Escape')
  await item(colleague, 'Salaries').click()
  await colleague.getByRole('dialog', { name: 'Salaries' }).waitFor()

  await item(owner, 'Salaries').click()
  await press(owner, 'Edit')
  await owner.getByRole('radio', { name: 'Private', exact: true }).check()
  await press(owner, 'Save')
  // The colleague has done nothing since opening the dialog. It has to change its name by itself
  // as soon as the owner has saved.
  await colleague.getByRole('dialog', { name: 'Busy' }).waitFor()

  // The copy is made from the meeting after it has become private. Nobody chooses that again on
  // the way through the steps, so the copy has to bring it along.
  await item(owner, 'Salaries').click()
  await press(owner, 'Duplicate')
  await owner.getByLabel('Date', { exact: true }).fill('03/12/2031')
  await press(owner, 'Continue')
  await press(owner, 'Review and save')
  await owner.getByRole('radio', { name: 'In person' }).check()
  await owner.getByLabel('Location', { exact: true }).fill('Office')
  await press(owner, 'Continue')
  await press(owner, 'Continue')
  await press(owner, 'Review and save')
  await press(owner, 'Save')
  await item(cell(colleague, '2031-12-03'), 'Busy').waitFor()

  await item(cell(owner, '2031-12-03'), 'Salaries').click()
  // The copy is opened once more to see what was stored: the place entered on the way and the
  // privacy taken over from the first.
  await press(owner, 'Edit')
  await owner.getByRole('button', { name: /Meeting · in person/ }).click()
  await expect.poll(() => owner.getByLabel('Location', { exact: true }).inputValue()).toBe('Office')
  await expect.poll(() => owner.getByRole('radio', { name: 'Private', exact: true }).isChecked()).toBe(true)
  // This title had been in the colleague's browser while the meeting was public, so it has to be
  // taken away again and not just kept from coming.
  expect(await colleague.evaluate('JSON.stringify(CalEventsProf.find({}))')).not.toContain('Salaries')
  expect([...owner.errors, ...colleague.errors]).toEqual([])
})

test('a filter holds for calendars ticked later, asks for its tag, and ends with the visit', async () => {
  const page = await app.openAs('coach@demo.test', '/agenda')
  const yoga = item(page, 'Yoga de mañana').first()
  await yoga.waitFor()
  await press(page, 'Filter')
  await page.getByRole('dialog').getByLabel('Sessions').check()
  await page.getByRole('button', { name: /^Apply/ }).click()
  // The second calendar is ticked while the filter is on, and its sessions have to pass it as
  // well.
  await press(page, 'My calendar')
  await page.getByLabel('Lukas Brandt').check()
  await page.keyboard.press('Escape')
  await item(page, 'HIIT').first().waitFor()

  await press(page, 'Filter')
  // Tags are asked for but none is chosen. The form complains, and the calendar stays as it was,
  // with the yoga session in it.
  await page.getByLabel('Only with tags').check()
  await page.getByRole('button', { name: /^Apply/ }).click()
  await page.getByText('No tag chosen').waitFor()
  await yoga.waitFor()
  await page.getByLabel('Client tags').click()
  await page.getByRole('option', { name: 'espalda sana' }).click()
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: /^Apply/ }).click()
  // With the tag chosen, yoga goes and Pilates stays, so the filter sorts by the tag and doesn't
  // just empty the calendar.
  await yoga.waitFor({ state: 'detached' })
  await item(page, 'Pilates').first().waitFor()

  await page.getByRole('link', { name: 'Clients' }).first().click()
  // The visit is over once the grid has gone. Going back sooner might find the old page still
  // there, with its filter.
  await page.locator('.calendar-grid').waitFor({ state: 'detached' })
  await page.goBack()
  await yoga.waitFor()
})

test('in the list a day’s heading opens that day', async () => {
  const page = await openAt('2031-10-06', 'listMonth')
  await reminder(page, 'Pay the rent', '2031-10-07T09:00')
  // 7 October 2031 is a Tuesday, and the button is the heading above the reminder, not the
  // reminder.
  await page.getByRole('button', { name: /October, Tuesday/ }).click()
  await page.locator('#professionalDayTasks').getByText('Pay the rent').waitFor()
})

test('on a phone a day opens as a list, which leads to the item', async () => {
  const page = await openAt('2031-11-03', undefined, { viewport: { width: 360, height: 740 } })
  await reminder(page, 'Order mats', '2031-11-04T09:00')
  // At this width a click on the item brings up the list of its day first. The entry there, 09:00
  // and 60 minutes long, then leads to the item.
  await item(page, 'Order mats').click()
  await page.locator('#professionalDayTasks').getByText('09:00 - 10:00').click()
  await page.locator('#viewEventModalPt').getByText('Order mats').waitFor()
})
