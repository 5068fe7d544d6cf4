/*
 * Drives the planning calendar of one client through moving, copying, deleting, filtering and
 * changing views, with a mouse and by touch. The application is started once and Eva's id is
 * looked up once; paths and records are built from that id. A test usually opens a day, creates
 * its tasks by calls to the server instead of through forms, acts on the grid, and then reads
 * cells, counters or the records held in the page. Records outlive the test that made them, so
 * tests that create tasks on fixed days keep to separate months.
 */
import type { BrowserContextOptions, Locator } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, openEva, press, tracked, type Window } from '../application'
import { cell, drag, markHours, middleOf } from '../calendarGrid'

let app: Application
let eva: string
beforeAll(async () => {
  app = await Application.start()
  eva = await openEva(await app.openAs('coach@demo.test'))
})
afterAll(() => app.stop())

/**
 * hasTouch is required for tap(), which Playwright refuses in a context without touch.
 */
const phone = { viewport: { width: 360, height: 740 }, hasTouch: true, isMobile: true }

/** Each test uses a month of its own, far from those of the demo data. */
async function openAt(day: string, options?: BrowserContextOptions): Promise<Window> {
  const page = await app.openAs('coach@demo.test', `/clientes/${eva}/planificacion?day=${day}`, options)
  // Once the day's cell is there, a caller can place tasks and drag without a wait of its own.
  await cell(page, day).waitFor()
  return page
}

/**
 * hasText matches any part of the text and ignores case, so 'Check' would also find 'Check G'.
 * Passing a cell instead of the page ties the task to that day.
 */
const task = (within: Window | Locator, title: string) => within.locator('.calendar-item', { hasText: title })
const figure = (page: Window, type: string) => page.locator(`[data-metric=${type}] dd`).innerText()

/**
 * `more` replaces the default as a whole, so a caller who passes it must name the type as well.
 * The task has to fall into the visible period, or the wait at the end runs out.
 */
async function place(page: Window, title: string, moment: string, more: object = { type: 'bodyStats' }) {
  const fields = JSON.stringify({ clientId: eva, title, ...more })
  // The date is built in the page because JSON has no dates. A moment without a zone, such as
  // 2031-05-05T12:00, is therefore local time of the browser, while one that ends in Z is the same
  // instant everywhere.
  await page.evaluate(`qvCall('addEventToClient', { ...${fields}, date: new Date('${moment}') })`)
  await task(page, title).waitFor()
}

/** Books Eva in a class at each of these times. */
const bookYoga = (page: Window, ...moments: string[]) =>
  page.evaluate(`qvCall('createMeetingMasive', {
    _tagsSelected: 'public',
    _liveSessionPayload: { title: 'Yoga', duration: 60, sessionType: 'face2face', public: true, participants: ['${eva}'] },
    _dateTimeArray: ${JSON.stringify(moments)}.map((moment) => new Date(moment)),
  })`)

async function answer(page: Window, choice: RegExp): Promise<void> {
  await page.getByLabel(choice).check()
  await press(page, 'Save')
}

// All the moments are 20:00 on the spot. In Lima, five hours behind UTC, 01:00Z on 5 March is
// still the evening of the 4th, so the UTC date names the wrong cell. In Madrid summer time begins
// between the two days: 19:00Z becomes 18:00Z so that the local hour stays 20:00.
test.each([
  ['America/Lima', '2031-03', '2031-03-05T01:00:00.000Z', '2031-04-01T01:00:00.000Z'],
  ['Europe/Madrid', '2037-03', '2037-03-04T19:00:00.000Z', '2037-03-31T18:00:00.000Z'],
  ['Pacific/Auckland', '2032-03', '2032-03-04T07:00:00.000Z', '2032-03-31T07:00:00.000Z'],
])(
  'in %s an evening message lands where it is dropped, at its own hour',
  async (timezoneId, month, from, to) => {
    const page = await openAt(`${month}-04`, { timezoneId, viewport: { width: 1440, height: 1100 } })
    await place(page, 'Good night', from, { type: 'programMsg', msgText: 'Sleep well' })
    // The task is looked up inside the cell of the 4th, so the drag also proves that it was drawn
    // on its local day.
    await drag(page, task(cell(page, `${month}-04`), 'Good night'), cell(page, `${month}-31`))
    await page.getByText('Sleep well').waitFor()
    await answer(page, /^Move from/)
    await page.getByText('Scheduled message moved').waitFor()
    await task(cell(page, `${month}-31`), 'Good night').waitFor()
    // Checks the stored instant, since the cell alone would not show a shifted hour.
    expect(await page.evaluate(`CalEvents.findOne({ title: 'Good night' }).date.toISOString()`)).toBe(to)
    expect(page.errors).toEqual([])
  },
)

test('a drag is taken back when it is cancelled or fails, and a copy stands on both days', async () => {
  const page = await openAt('2031-05-05')
  const [monday, friday] = [cell(page, '2031-05-05'), cell(page, '2031-05-09')]
  await place(page, 'Check', '2031-05-05T12:00')
  await drag(page, task(monday, 'Check'), friday)
  await page.getByLabel(/^Move from/).waitFor()
  // The task already stands on the new day while the question is open, so Cancel has to put it
  // back.
  await task(friday, 'Check').waitFor()
  await press(page, 'Cancel')
  await task(monday, 'Check').waitFor()
  expect((await tracked(page)).at(-1)).toMatchObject({
    event: 'PRO_CLI_AGENDA_MOVE_CONFIRM_M',
    properties: { Cancel: true, type_activity: 'bodyStats' },
  })

  await drag(page, task(monday, 'Check'), friday)
  await answer(page, /^Duplicate/)
  await page.getByText('duplicated').waitFor()
  await task(monday, 'Check').waitFor()
  await task(friday, 'Check').waitFor()

  // Friday holds the copy by now, so this drag goes to Wednesday.
  await drag(page, task(monday, 'Check'), cell(page, '2031-05-07'))
  await page.getByLabel(/^Move from/).check()
  // The option is chosen while the backend still answers; only the saving itself fails. The dialog
  // then shows the error, and the task is back on Monday.
  await app.withoutBackend(async () => {
    await press(page, 'Save')
    await page.getByRole('dialog').getByRole('alert').waitFor()
    await task(monday, 'Check').waitFor()
  })
})

test('a session that is dropped at another hour of its day keeps its own, and people are told', async () => {
  const page = await app.openAs('coach@demo.test', `/clientes/${eva}/planificacion`)
  await page.getByLabel('View').selectOption({ label: 'Week' })
  await press(page, 'Later')
  const session = task(page, 'Movilidad online')
  await session.hover()
  const { x, y } = await middleOf(session)
  await page.mouse.down()
  // Straight up by 60 pixels: the hour under the pointer changes while the day's column stays the
  // same. The steps give the calendar a series of moves, as a real drag would.
  await page.mouse.move(x, y - 60, { steps: 8 })
  await page.mouse.up()
  await page.getByText('Dragging only changes the day, not the time.').waitFor()
  await session.getByText('19:00').waitFor()
  // The day has not changed, so there is nothing to confirm and no dialog may remain.
  await expect.poll(() => page.getByRole('dialog').count()).toBe(0)
})

test('what is done is neither moved, nor deleted along with what is open', async () => {
  const page = await app.openAs('coach@demo.test', `/clientes/${eva}/planificacion`)
  await press(page, 'Earlier')
  const done = page.locator('.calendar-item', { has: page.getByLabel('Completed') })
  await done.first().waitFor()
  // Counted from 0 in rows of seven: cells 7 to 13 are the second row, 10 lies within it, and 17
  // is right below 10. 'Missed' thus falls into the range that is marked for deletion further
  // down.
  const days = page.locator('[role=cell][data-date]')
  await place(page, 'Missed', `${await days.nth(10).getAttribute('data-date')}T12:00`)
  await drag(page, done.first(), days.nth(17))
  await page.getByText('A completed task stays on its day.').waitFor()

  // Kept for comparison, because the number of completed tasks comes from the demo data.
  const doneBefore = await figure(page, 'completedTasks')
  await drag(page, days.nth(7), days.nth(13))
  await press(page, 'Delete')
  await press(page, 'Yes, delete')
  // Escape at this second question calls off the whole deletion. The range stays marked, so Delete
  // can be pressed again without a new drag.
  await page.getByRole('alertdialog', { name: 'Delete completed tasks' }).press('Escape')
  await press(page, 'Delete')
  await press(page, 'Yes, delete')
  await press(page, 'Only uncompleted tasks')
  await page.getByText('The tasks have been removed from the calendar.').waitFor()
  await task(page, 'Missed').waitFor({ state: 'detached' })
  await expect.poll(() => figure(page, 'completedTasks')).toBe(doneBefore)
  // A finished deletion also clears the marked range, which is why the same days are dragged over
  // again below.
  await expect.poll(() => page.locator('#calendarDelete').isDisabled()).toBe(true)

  await drag(page, days.nth(7), days.nth(13))
  await press(page, 'Delete')
  await press(page, 'Yes, delete')
  await press(page, 'Delete all')
  await expect.poll(() => figure(page, 'completedTasks')).not.toBe(doneBefore)
})

test('a session that has begun is kept like what is completed, and a coming one is deleted', async () => {
  const [past, coming] = [await openAt('2021-10-05'), await openAt('2031-07-08')]
  // One call books both classes. Each window shows the month of one of them, and the second window
  // was open before the booking.
  await bookYoga(past, '2021-10-06T12:00', '2031-07-09T12:00')
  await place(past, 'Missed', '2021-10-06T12:00')
  await task(past, 'Yoga').waitFor()
  await drag(past, cell(past, '2021-10-05'), cell(past, '2021-10-07'))
  await press(past, 'Delete')
  await press(past, 'Yes, delete')
  // Nobody has ticked the class as completed, yet this question appears: that it has begun is
  // enough. 'Missed', at the same hour, is an ordinary open task and goes.
  await press(past, 'Only uncompleted tasks')
  await past.getByText('The tasks have been removed from the calendar.').waitFor()
  await task(past, 'Missed').waitFor({ state: 'detached' })
  await expect.poll(() => task(past, 'Yoga').count()).toBe(1)

  await task(coming, 'Yoga').waitFor()
  await drag(coming, cell(coming, '2031-07-08'), cell(coming, '2031-07-10'))
  await press(coming, 'Delete')
  // One confirmation suffices here, as the range holds nothing that counts as completed.
  await press(coming, 'Yes, delete')
  await task(coming, 'Yoga').waitFor({ state: 'detached' })
})

test('marked hours take the session that begins in them, and none of the tasks for the whole day', async () => {
  const page = await openAt('2031-12-09')
  await bookYoga(page, '2031-12-09T11:30')
  // Noon lies between the marked 11:00 and 12:30, so the hour in its date would put this task in
  // the range. It must stay because it belongs to the whole day.
  await place(page, 'Run', '2031-12-09T12:00', { type: 'cardio' })
  await page.getByLabel('View').selectOption({ label: 'Day' })
  await task(page, 'Yoga').waitFor()
  await markHours(page, '11:00', '12:30')
  await press(page, 'Delete')
  await press(page, 'Yes, delete')
  await page.getByText('The tasks have been removed from the calendar.').waitFor()
  await task(page, 'Yoga').waitFor({ state: 'detached' })
  await expect.poll(() => task(page, 'Run').count()).toBe(1)

  // The dialog of the first deletion has to be gone, since an open modal one would keep the mouse
  // from reaching the grid.
  await page.locator('dialog[open]').waitFor({ state: 'detached' })
  await markHours(page, '11:00', '12:30')
  await press(page, 'Delete')
  // Only 'Run' is left on that day, so the same hours now offer nothing to delete.
  await page.getByText('There is nothing you can delete in that period.').waitFor()
})

test('the counters and the range delete follow the filter; the view outlives a reload', async () => {
  const page = await openAt('2021-07-07')
  await place(page, 'Check', '2021-07-08T12:00')
  await place(page, 'Run', '2021-07-09T12:00', { type: 'cardio' })
  // Both days are past and both tasks open, which makes 2. The filter then leaves only 'Check',
  // and the counter drops to 1.
  await expect.poll(() => figure(page, 'uncompletedTasks')).toBe('2')
  await press(page, 'All tasks')
  await page.getByRole('checkbox', { name: 'Progress' }).check()
  await press(page, 'Apply')
  await task(page, 'Run').waitFor({ state: 'detached' })
  await expect.poll(() => figure(page, 'uncompletedTasks')).toBe('1')

  // These days hold only 'Run', which the filter hides. The deletion must therefore pass it by, as
  // its return after Reset shows.
  await drag(page, cell(page, '2021-07-09'), cell(page, '2021-07-11'))
  await press(page, 'Delete')
  await page.getByText('between 09-07-2021 and 11-07-2021').waitFor()
  await press(page, 'Confirm')
  await press(page, 'Reset')

  for (const view of ['Week', 'List']) {
    await page.getByLabel('View').selectOption({ label: view })
    await task(page, 'Run').waitFor()
  }
  await page.getByRole('heading', { name: 'July 2021' }).getByRole('button').click()
  await press(page, 'March 2022')
  await page.getByRole('heading', { name: 'March 2022' }).waitFor()
  await page.reload()
  // 'List' was the last view chosen, and listMonth is the value behind that label.
  await expect.poll(() => page.getByLabel('View').inputValue()).toBe('listMonth')
  expect(page.errors).toEqual([])
})

test('a task that another page asks for opens at once, and closing it leads back', async () => {
  const page = await openAt('2031-11-04')
  await place(page, 'Check', '2031-11-04T12:00')
  // The id is known only to the stored record, so it is read from the collection in the page.
  const id = await page.evaluate<string>(`CalEvents.findOne({ title: 'Check' })._id`)
  await page.goto(`${page.url()}?task=${id}&day=2031-11-04&returnTo=dashboardProfessional`)
  await page.getByRole('dialog').getByLabel('Close').click()
  // returnTo carries a name, not a path: dashboardProfessional leads to /dashboard.
  await page.waitForURL('**/dashboard')
})

test('on a phone a day with tasks opens as a list, an empty one the dialog, and a long press drags', async () => {
  const page = await openAt('2031-09-02', phone)
  await place(page, 'Check', '2031-09-02T12:00')
  await task(page, 'Check').tap()
  await page.getByRole('dialog', { name: '2 September 2031' }).getByText('Check').waitFor()
  await press(page, 'Close')
  await cell(page, '2031-09-04').tap()
  await page.getByRole('dialog', { name: 'New task' }).waitFor()
  await press(page, 'Close')

  // Both points are measured before the finger goes down, while nothing in the grid is moving.
  const [from, to] = [await middleOf(task(page, 'Check')), await middleOf(cell(page, '2031-09-11'))]
  // Playwright's touchscreen can only tap. A press that lasts and then moves has to be sent
  // through the DevTools protocol, which ties this test to Chromium.
  const screen = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: (typeof from)[]) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints })
  await touch('touchStart', from)
  // Wait in the page, whose own timer decides when the calendar takes this for a long touch.
  await page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 700)))
  await touch('touchMove', { x: to.x, y: from.y })
  await touch('touchMove', to)
  // No points are passed, because the protocol wants an empty list when the last finger is lifted.
  await touch('touchEnd')
  await answer(page, /^Move from/)
  await page.getByText('is now on 11/09/2031').waitFor()
  expect(page.errors).toEqual([])
})

test('a crowded day leads to the day, where a task is deleted after a question', async () => {
  const page = await openAt('2021-02-08')
  for (const name of 'ABCDEF') await place(page, `Check ${name}`, '2021-02-08T12:00')
  // The seventh task is created without place(), which waits until a task is visible. With seven,
  // the cell shows five and folds the other two behind 'Show 2 more'.
  await page.evaluate(
    `qvCall('addEventToClient', { clientId: '${eva}', type: 'bodyStats', title: 'Check G', date: new Date('2021-02-08T12:00') })`,
  )
  await page.getByTitle('Show 2 more').click()
  await page.getByRole('heading', { name: '8 February 2021' }).waitFor()
  await task(page, 'Check G').click()
  await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click()
  await press(page, 'Yes, delete')
  await page.getByText('It has been removed from the calendar.').waitFor()
  await task(page, 'Check G').waitFor({ state: 'detached' })
  // Seven were created and one deleted, so 6 remain.
  await expect.poll(() => figure(page, 'uncompletedTasks')).toBe('6')
  expect(page.errors).toEqual([])
})

test('the drawer’s cross drops the filter; Escape leaves it', async () => {
  const page = await openAt('2021-04-05', phone)
  await place(page, 'Run', '2021-04-05T12:00', { type: 'cardio' })
  const openDrawer = () => page.getByRole('button', { name: 'Filter' }).click()
  await openDrawer()
  await page.getByRole('checkbox', { name: 'Progress' }).check()
  await press(page, 'Apply')
  await openDrawer()
  await page.getByRole('dialog').press('Escape')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  // 'Run' is no Progress task, so 0 means that the filter still applies. Had Escape dropped it,
  // the figure would be 1.
  await expect.poll(() => figure(page, 'uncompletedTasks')).toBe('0')
  await openDrawer()
  await press(page, 'Close')
  await task(page, 'Run').waitFor()
})

test('the open plans of a day have one mark and move together, also past the client’s last day', async () => {
  const page = await openAt('2038-03-09')
  // Puts two of Eva's plans on 9 March and sets her last day to the 17th, so the 19th, where they
  // are dropped, lies beyond it.
  await page.evaluate(`Promise.all([
    ...Clients.findOne({ _id: '${eva}' }).nutrition.plan.slice(0, 2).map(({ _id, name }) =>
      qvCall('addEventNutritionToClient', {
        clientId: '${eva}', type: 'nutritionPlan', nutritionPlanId: _id, title: name, completed: false,
        userVisibility: true, date: new Date('2038-03-09T12:00'),
      })),
    qvCall('updateClientAccount', { _id: '${eva}', archivedAt: new Date('2038-03-17T12:00') }),
  ])`)
  // The shade shows that the new last day has reached the page; a drag before that would not test
  // the days past it.
  await page.locator('.calendar-shade').first().waitFor()
  // The locator must match a single element, so the drag itself would fail if each plan had its
  // own mark.
  await drag(page, task(page, 'Nutrition'), cell(page, '2038-03-19'))
  await answer(page, /^Move from/)
  await task(cell(page, '2038-03-19'), 'Nutrition').waitFor()
  const days = `CalEventsNutrition.find({}).map(({ date }) => date.getDate())`
  // One mark cannot tell whether both plans moved, so the dates are read from the records: two
  // entries, both on the 19th.
  await expect.poll(() => page.evaluate(days)).toEqual([19, 19])
  await expect.poll(() => task(page, 'Nutrition').count()).toBe(1)
  expect(page.errors).toEqual([])
})
