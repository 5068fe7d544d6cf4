/*
 * Trains Eva's workouts on a phone-sized page and in her coach's window, then reads from the
 * coach's copy of the record what has arrived. One backend, one coach window and one list of
 * workouts serve all the tests, which share out the list by index because a finished workout can't
 * be begun afresh. Order matters: index 1 is opened in the first test and finished later, index 5
 * serves as a pattern before it is trained, the coach changes to pounds halfway, and the clock
 * moves two days on near the end.
 */
import type { Page } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import type { TaskOf } from '@/records/planning'
import type { SimpleItem } from '@/records/training'
import { Application, pagesLoaded, press, type Window } from './application'
import { evasWorkouts } from './evasWorkouts'

const phone = { viewport: { width: 360, height: 740 } }

let app: Application
let coach: Window
let calendar: string
let open: string[]
let superset: string

beforeAll(async () => {
  app = await Application.start()
  coach = await app.openAs('coach@demo.test')
  const hers = await evasWorkouts(coach)
  open = hers.open
  superset = hers.superset
  calendar = `${app.url}/clientes/${hers.clientId}/planificacion`
})
afterAll(() => app.stop())

/**
 * Rows are counted from 0 through the whole page, across the exercises, and not anew in each
 * exercise.
 */
const reps = (page: Page, row: number) => page.getByLabel('Reps').nth(row)
const weight = (page: Page, row: number) => page.getByLabel(/^Weight/).nth(row)
const tick = (page: Page, row: number) => page.getByLabel('Set done').nth(row)
/**
 * Gives one text per row, such as '10 x 12.5'. An empty row reads ' x '.
 */
const shown = (page: Page, rows: number[]) =>
  Promise.all(
    rows.map(
      async (row) => `${await reps(page, row).inputValue()} x ${await weight(page, row).inputValue()}`,
    ),
  )

/**
 * The keys are pressed one by one, so the field can refuse or change each of them. Nothing is
 * cleared first, so this is meant for empty rows.
 */
async function enter(page: Page, row: number, ...[count, load]: string[]): Promise<void> {
  await reps(page, row).pressSequentially(count!)
  await weight(page, row).pressSequentially(load!)
}

async function begun(id: string): Promise<Window> {
  const eva = await app.openAs('eva@demo.test', `/entrenamiento?task=${id}`, phone)
  await press(eva, 'Train now')
  return eva
}

/** The task as the coach sees it in the calendar. */
async function viewed(id: string) {
  await coach.goto(`${calendar}?task=${id}`)
  // The evaluation below doesn't wait. Without the panel the record might not have been loaded,
  // and reading its workout would fail.
  await coach.locator('.entry-panel').first().waitFor()
  const task = await coach.evaluate<TaskOf<'workout'>>(`CalEvents.findOne({ _id: '${id}' })`)
  // The sets come from the first simple exercise alone, even if a superset precedes it. They are
  // undefined as long as it has no result.
  const first = task.workout.exercises.find((item): item is SimpleItem => item.type === 'simple')
  return { task, sets: first?.result?.sets.map((set) => `${set.reps} x ${set.weight}`) }
}

test('Eva’s sets outlive a closed page and a dead backend, and reach her coach', async () => {
  // The preferences are set before Eva trains, because her comment is looked for in the chat at
  // the end.
  await coach.evaluate(`qvCall('chatPreferences', {
    _value: 'yes', _preferencesLimitChat: { limitChat: 'false', limitNumChat: -1 }, _calEventFeedBackMsg: true,
    _updateAllClients: false, _sendAudioClient: true, _textInitial: '',
  })`)
  const first = await begun(open[0]!)
  await enter(first, 0, '10', '12,5')
  await tick(first, 0).click()
  // This row is typed but never ticked before the page closes, and must be kept all the same.
  await enter(first, 1, '8', '15')
  await enter(first, 2, '-5', '-5')
  // The context outlives its page and keeps the browser's storage, so a new page in it can find
  // the sets again.
  const [address, browser] = [first.url(), first.context()]
  await first.close()

  const eva = await browser.newPage()
  await eva.goto(address)
  // The comma has become a point, and nothing of the '-5' was accepted.
  await expect.poll(() => shown(eva, [0, 1, 2])).toEqual(['10 x 12.5', '8 x 15', ' x '])
  // The first tick confirms what was typed. Only a second one empties the row, but not if it is part of a double
  // click.
  await tick(eva, 1).click()
  await tick(eva, 2).dblclick()
  await expect.poll(() => shown(eva, [1, 2])).toEqual(['8 x 15', '0 x 0'])
  // Enter on the ticked row counts as the second tick. It empties '0 x 0', which is why the record
  // below has ' x ' in third place.
  await tick(eva, 2).press('Enter')

  await press(eva, 'Save')
  await eva.getByRole('slider').fill('7')
  await eva.getByLabel('4 / 5').check()
  await eva.getByLabel('Comment').fill('Heavy legs')
  // The browser's Back leads to the exercises, not out of the workout.
  await eva.goBack()
  await press(eva, 'Save')
  // The path starts at the directory from which the tests are run.
  await eva.getByLabel('Add photo').setInputFiles('public/img/livesession1.jpg')
  await eva.getByLabel('Remove the photo').waitFor()
  await press(eva, 'Change the date')
  await eva.getByLabel('Training date').fill('')
  // Without a valid date the result must not go out, so Finish only brings up the message.
  await press(eva, 'Finish')
  await eva.getByText('Enter a valid date.').waitFor()
  await eva.getByLabel('Training date').fill('01/03/2026')
  await press(eva, 'Save date')

  await app.withoutBackend(async () => {
    await press(eva, 'Finish')
    await eva.getByText('Your results are safe on this device').waitFor()
  })
  // Finish is not pressed again. The kept result has to go out by itself once the backend is back,
  // and only then does the page move on.
  await eva.waitForURL('**/inicio')

  const { task, sets } = await viewed(open[0]!)
  expect(sets?.slice(0, 3)).toEqual(['10 x 12.5', '8 x 15', ' x '])
  expect(task.workout.images).toHaveLength(1)
  // The slider's value is stored as text and the rating as a number. The date was typed with the
  // day first.
  expect(task.workout.resultGeneral).toMatchObject({
    rpe: '7',
    rate: 4,
    dateCompleted: new Date('2026-03-01'),
  })
  await coach.getByText('Heavy legs').waitFor()

  await eva.goto(`${app.url}/chat`)
  await eva.getByText('"Heavy legs"').first().waitFor()
  // Nothing is entered here, so this workout stays open for a later test. The ratings given before
  // must not be preselected in it.
  await eva.goto(`${app.url}/entrenamiento?task=${open[1]}`)
  await press(eva, 'Train now')
  await press(eva, 'Save')
  await eva.getByText('Tap a number').waitFor()
  await expect.poll(() => eva.locator(':checked, .tiles').count()).toBe(0)
})

test('a workout that is finished on two devices, one without a signal, keeps the sets of both', async () => {
  // Both windows begin the same workout before either has stored anything, so neither knows of the
  // other's sets.
  const [phoneInHand, tablet] = [await begun(open[6]!), await begun(open[6]!)]
  await enter(tablet, 1, '8', '25')
  // Only the tablet's context goes offline; the phone keeps its connection and finishes first.
  await tablet.context().setOffline(true)
  await press(tablet, 'Save')
  await press(tablet, 'Finish')
  await enter(phoneInHand, 0, '10', '20')
  await enter(phoneInHand, 1, '7', '20')
  await press(phoneInHand, 'Save')
  await press(phoneInHand, 'Finish')
  await phoneInHand.waitForURL('**/inicio')
  await tablet.context().setOffline(false)
  // Only the second row is in dispute, 8 x 25 against 7 x 20. The first was filled on the phone
  // alone and is taken over without a question.
  await tablet.getByText('Theirs: 7 reps X 20 kg').waitFor()
  await press(tablet, 'Keep mine')
  await tablet.waitForURL('**/inicio')
  expect((await viewed(open[6]!)).sets?.slice(0, 2)).toEqual(['10 x 20', '8 x 25'])
})

test('an exercise that Eva has done stays when her coach takes it out, also while she has no signal', async () => {
  const id = open[7]!
  const eva = await begun(id)
  await enter(eva, 0, '10', '20')
  // Each call reads the plan anew and takes out the first simple exercise that is still planned.
  // Items marked as unplanned are left out of what is sent, as they belong to the result and not
  // to the plan.
  const takeOutFirst = () =>
    coach.evaluate(`(async () => {
      const { name, description, exercises } = CalEvents.findOne({ _id: '${id}' }).workout
      const first = exercises.find(({ type, unplanned }) => type === 'simple' && !unplanned)
      const workout = { name, description, exercises: exercises.filter((item) => item !== first && !item.unplanned) }
      await qvCall('updateEventToClient', { workout }, '${id}')
    })()`)
  // The coach's window has to hold the record first, because the call above reads the plan from
  // there.
  await viewed(id)
  await takeOutFirst()
  await eva.getByText('(No longer planned)').waitFor()
  await expect.poll(() => shown(eva, [0])).toEqual(['10 x 20'])

  await press(eva, 'Save')
  await eva.context().setOffline(true)
  await press(eva, 'Finish')
  // This time the plan changes while Eva's finished result is still waiting on her device. Her
  // sets must survive when the two meet.
  await takeOutFirst()
  await eva.context().setOffline(false)
  await eva.waitForURL('**/inicio')
  expect((await viewed(id)).sets?.[0]).toBe('10 x 20')
  await coach.getByText('(No longer planned)').waitFor()
})

test('a superset’s round that Eva has done stays in sight when her coach plans fewer', async () => {
  const id = superset
  const eva = await begun(id)
  // The elements around a round contain its heading too. In document order the innermost comes
  // last, so the last match is the round itself.
  const second = eva.locator('.vstack', { has: eva.getByText(/^Round 2/) }).last()
  await second.getByLabel('Reps').first().fill('12')
  await viewed(id)
  await coach.evaluate(`(async () => {
    const { name, description, exercises } = CalEvents.findOne({ _id: '${id}' }).workout
    const single = exercises.map((item) => (item.type === 'superset' ? { ...item, rounds: 1 } : item))
    await qvCall('updateEventToClient', { workout: { name, description, exercises: single } }, '${id}')
  })()`)
  // The new plan has arrived once this text shows. Only then does it mean anything that round 2 is
  // still there.
  await eva.getByText('Round 1/1').first().waitFor()
  await expect.poll(() => second.getByLabel('Reps').first().inputValue()).toBe('12')
})

test('sets that Eva left behind are offered again after her coach has finished for her, and never silently win', async () => {
  await viewed(open[5]!)
  // A copy with a name of its own gives Eva a button that can't be mistaken, and leaves the
  // workout it is made from untrained for a later test.
  const id = await coach.evaluate<string>(`(() => {
    const { clientId, workout } = CalEvents.findOne({ _id: '${open[5]}' })
    const task = { type: 'workout', clientId, title: 'Twice', workout: { ...workout, name: 'Twice' } }
    return qvCall('addEventToClient', { ...task, date: new Date() }).then(({ _id }) => _id)
  })()`)
  const eva = await begun(id)
  // These sets stay behind on Eva's device. The coach knows nothing of them when entering 12 x 25
  // for the same row.
  await enter(eva, 0, '10', '20')
  await press(eva, 'Back')
  await press(eva, 'Leave workout')
  await eva.waitForURL('**/inicio')

  await viewed(id)
  await press(coach, 'Train now')
  await enter(coach, 0, '12', '25')
  await enter(coach, 1, '8', '30')
  await press(coach, 'Next')
  await press(coach, 'Save')
  await coach.getByText('completed and saved').waitFor()

  await eva.getByRole('button', { name: 'Twice' }).click()
  await eva.getByText('This workout is under way').waitFor()
  await press(eva, 'Continue')
  // The result is also reached from the exercise's history. There the question would be about the page behind it.
  await eva.getByRole('button', { name: 'History' }).first().click()
  await eva.getByRole('dialog').locator('summary').last().click()
  await eva.getByRole('button', { name: 'View the whole workout' }).last().click()
  await eva.getByRole('dialog').getByText('12 x 25kg').waitFor()
  await expect.poll(() => eva.getByText('This workout is under way').count()).toBe(0)
  // The result lies on top of the history, so it takes two presses to get back to the exercises.
  for (const _dialog of ['result', 'history']) await press(eva, 'Close')
  await reps(eva, 1).fill('9')
  // The reload comes between the two fields of one row, so a half-entered set has to be kept as
  // well.
  await eva.reload()
  await weight(eva, 1).fill('35')
  await press(eva, 'Save')
  await press(eva, 'Finish')
  await eva.getByText('Theirs: 12 reps X 25 kg').waitFor()
  // Row 0 is asked about: her old 10 x 20 stands against 12 x 25, which she didn't enter over. Row
  // 1 she changed after the coach had finished, so 9 x 35 replaces 8 x 30 without a question.
  await expect.poll(() => eva.getByText('Theirs:').count()).toBe(1)
  await press(eva, 'Take theirs')
  await eva.waitForURL('**/inicio')
  expect((await viewed(id)).sets?.slice(0, 2)).toEqual(['12 x 25', '9 x 35'])

  await eva.getByRole('button', { name: 'Twice' }).click()
  await eva.getByRole('dialog').getByText('12 x 25kg').waitFor()
  await expect.poll(() => eva.getByText('This workout is under way').count()).toBe(0)
})

test('the coach, in pounds, continues, starts again, finishes for Eva and takes it back', async () => {
  const id = open[2]!
  await viewed(id)
  await coach.evaluate(`qvCall('savePreferencesMetricSystem', { _imperialSystem: true })`)
  // Leaves the workout and begins it again, up to the question, which the caller has to answer.
  // Something must have been entered before, or Back would not ask and the second press would wait
  // in vain.
  async function comeBack() {
    await press(coach, 'Back')
    await press(coach, 'Leave workout')
    await coach.locator('.entry-panel').first().waitFor()
    await press(coach, 'Train now')
    await coach.getByText('This workout is under way').waitFor()
  }
  await press(coach, 'Train now')
  // Whoever has entered nothing is asked nothing, neither now nor the next time.
  await press(coach, 'Back')
  await coach.locator('.entry-panel').first().waitFor()
  await press(coach, 'Train now')
  await enter(coach, 1, '3', '50')
  await comeBack()
  // Escape decides nothing: the question comes again at the next start, and Continue still finds
  // the 3 x 50.
  await coach.keyboard.press('Escape')
  await press(coach, 'Train now')
  await press(coach, 'Continue')
  await expect.poll(() => shown(coach, [1])).toEqual(['3 x 50'])
  await comeBack()
  // This drops the 3 x 50, so the second set in the record is empty.
  await press(coach, 'Start again')
  await enter(coach, 0, '5', '100')
  await press(coach, 'Next')
  await press(coach, 'Save')
  await coach.getByText('completed and saved').waitFor()

  const { task, sets } = await viewed(id)
  // Weights are stored in kilograms whatever the coach sees: 100 lb are 45.36 kg.
  expect([task.completedByProfessional, sets?.slice(0, 2)]).toEqual([true, ['5 x 45.36', ' x ']])

  await press(coach, 'Edit results')
  // The stored 45.36 kg has to come back as a round 100 and not with a trace of the conversion.
  await expect.poll(() => shown(coach, [0])).toEqual(['5 x 100'])
  // An unfinished correction is not kept, and she is told so.
  await reps(coach, 0).fill('6')
  await press(coach, 'Back')
  await coach.getByText('What you have entered will be lost.').waitFor()
  await press(coach, 'Keep editing')
  await press(coach, 'Next')
  await press(coach, 'Do it again')
  // The button behind the question has the same name, so the search is limited to the modal
  // dialog.
  await coach.locator('dialog:modal').getByRole('button', { name: 'Do it again' }).click()
  await expect.poll(() => shown(coach, [0])).toEqual([' x '])
  expect(coach.errors).toEqual([])
})

test('the timer goes by the clock, also without a signal, and pauses when the workout is left', async () => {
  const eva = await app.blankWindow('eva@demo.test', phone)
  await eva.goto(`${app.url}/entrenamiento?task=${open[3]}`)
  await press(eva, 'Train now')
  await pagesLoaded(eva)
  await eva.clock.install()
  // The clock can only be paused at a moment that still lies ahead, hence the 10 seconds. From
  // here on time passes only when the test says so.
  await eva.clock.pauseAt(Date.now() + 10_000)
  const time = () => eva.getByRole('timer').last().innerText()

  await app.withoutBackend(async () => {
    // Only now: the browser never reports the end of a connection that is just being made when the device goes offline.
    await eva.context().setOffline(true)
    await eva.clock.runFor(3000)
    await eva.getByText('No connection. Carry on').waitFor()
    await press(eva, 'Timer')
    await eva.getByRole('tab', { name: 'Countdown' }).click()
    await eva.getByLabel('Seconds').fill('75')
    // More than 60 seconds can't be entered: 75 becomes 60.
    await expect.poll(() => eva.getByLabel('Seconds').inputValue()).toBe('60')
    await eva.getByLabel('Seconds').fill('5')
    await press(eva, 'Start')
    // One of the five seconds is left after 14, so ten pass before the countdown begins: 10 + 5 -
    // 14 = 1.
    await eva.clock.runFor(14_000)
    expect(await time()).toBe('00:00:01')
    await eva.clock.runFor(1000)
    await eva.getByRole('dialog').getByRole('button', { name: 'Back' }).click()
    await eva.getByRole('button', { name: '00:00:05' }).waitFor()

    await eva.getByRole('tab', { name: 'Stopwatch' }).click()
    await press(eva, 'Start')
    await press(eva, 'Close')
    // A jump fires each due timer once at most. The stopwatch shows a full minute only if it reads
    // the clock instead of counting its ticks.
    await eva.clock.fastForward(60_000)
    await press(eva, 'Timer')
    await press(eva, 'Close')
    expect(await time()).toBe('00:01:00')
  })
  await eva.context().setOffline(false)
  await press(eva, 'Back')
  await press(eva, 'Leave workout')
  await eva.waitForURL('**/inicio')
  await eva.clock.resume()
  // A minute passes outside the workout. The stopwatch must still show 00:01:00 and offer to
  // resume.
  await eva.clock.fastForward(60_000)
  await eva.goBack()
  await press(eva, 'Timer')
  expect(await time()).toBe('00:01:00')
  await eva.getByRole('dialog').getByRole('button', { name: 'Resume' }).waitFor()
  expect(eva.errors).toEqual([])
})

test('Eva comments, calculates and looks back; a comment that failed goes with the result, and her coach reads it', async () => {
  const eva = await begun(open[4]!)
  // The locator is resolved anew at each use, so it means whichever dialog is last at that moment.
  const dialog = eva.getByRole('dialog').last()
  await press(eva, '1RM calculator')
  for (const [field, typed] of [
    ['Weight', '100'],
    ['Reps', '5'],
  ] as const) {
    await dialog.getByLabel(field).click()
    await eva.keyboard.type(typed)
    await expect.poll(() => dialog.getByLabel(field).inputValue()).toBe(typed)
  }
  await press(eva, 'Calculate')
  await dialog.getByText('112 kg').waitFor()
  // 40 is above the limit of 36, so a message takes the place of a result.
  await dialog.getByLabel('Reps').fill('40')
  await press(eva, 'Calculate')
  await dialog.getByText('up to 36 repetitions').waitFor()
  await press(eva, 'Close')

  await press(eva, 'Comment')
  await dialog.getByRole('textbox').fill('It pinches')
  await app.withoutBackend(async () => {
    // The page must have noticed the loss before the comment is saved.
    await eva.getByText('No connection. Carry on').waitFor()
    await dialog.getByRole('button', { name: 'Save' }).click()
    await eva.getByText('Kept on this device').waitFor()
  })
  await eva.reload()
  await tick(eva, 0).waitFor()
  // Counting doesn't wait for the page, which is why the first row is awaited above. The last row
  // has the index count - 1.
  const last = (await eva.getByLabel('Set done').count()) - 1
  // Such an unusual weight makes this result easy to tell apart in the history.
  await enter(eva, last, '7', '333')
  await press(eva, 'Save')
  await press(eva, 'Finish')
  await eva.waitForURL('**/inicio')

  await eva.goto(`${app.url}/entrenamiento?task=${open[4]}`)
  await press(eva, 'History')
  await dialog.locator('summary', { hasText: '(333 kg)' }).click()
  await dialog.locator('details[open]').getByRole('button', { name: 'View the whole workout' }).last().click()
  await dialog.getByText('7 x 333kg').waitFor()
  await press(eva, 'Close')
  await dialog.getByRole('tab').first().click()
  await dialog.getByText('No results for this month').waitFor()

  await viewed(open[4]!)
  await coach.locator('.entry-panel', { hasText: 'New comment' }).locator('summary').click()
  await press(coach, 'New comment')
  await coach.getByText('It pinches').waitFor()
  await press(coach, 'Close')
  // Reading the comment takes the mark away, and the calendar has to follow without a reload.
  await expect.poll(() => coach.getByText('New comment').count()).toBe(0)
})

test('a correction that Eva leaves half-way is still there, also after a look at the stored result', async () => {
  const eva = await begun(open[1]!)
  const dialog = eva.getByRole('dialog').last()
  const name = await eva.getByRole('heading', { level: 1 }).innerText()
  await press(eva, 'Save')
  // From the summary, Back leads to the exercises, where the sets can still be entered.
  await press(eva, 'Back')
  await enter(eva, 0, '7', '20')
  await press(eva, 'Save')
  await press(eva, 'Finish')
  // Starts on the home page and leads through the stored result into its correction. The dialog
  // has to show 7 x 20 each time, even while an unfinished correction says otherwise.
  async function correct() {
    await eva.getByRole('button', { name }).first().click()
    await dialog.getByText('7 x 20kg').waitFor()
    await press(eva, 'Edit results')
    await eva.waitForURL('**/entrenamiento?*')
  }
  await eva.waitForURL('**/inicio')
  await correct()
  // She has only looked, so nothing is asked.
  await press(eva, 'Back')
  await eva.waitForURL('**/inicio')
  await correct()
  await eva.locator('.bottom-bar').getByText('Edit results').click()
  await reps(eva, 0).fill('9')
  await press(eva, 'Back')
  await press(eva, 'Leave workout')
  await eva.waitForURL('**/inicio')
  await correct()
  // Eva's unfinished correction is kept, unlike the coach's, which is lost on leaving.
  await expect.poll(() => shown(eva, [0])).toEqual(['9 x 20'])

  await press(eva, 'Save')
  await eva.context().setOffline(true)
  await eva.getByText('No connection. Carry on').waitFor()
  // Starting over needs the backend at once. It is not kept for later as sets are, so she has to
  // be told that it failed.
  await press(eva, 'Do it again')
  await eva.locator('dialog:modal').getByRole('button', { name: 'Do it again' }).click()
  await eva.getByText('There was no connection, so this didn’t go through.').waitFor()
})

test('a workout that goes on past midnight counts for the day before, also after a reload', async () => {
  const eva = await app.blankWindow('eva@demo.test', phone)
  // The clock is set before the page opens, so the workout begins at 23:50 for the page's own code
  // too.
  await eva.clock.install({ time: new Date().setHours(23, 50, 0, 0) })
  await eva.goto(`${app.url}/entrenamiento?task=${open[5]}`)
  await press(eva, 'Train now')
  await enter(eva, 0, '10', '20')
  const day = await eva.getByText(/^Training date:/).innerText()
  // Twenty minutes lead to 00:10 of the next day.
  await eva.clock.fastForward(20 * 60_000)
  await eva.reload()
  await enter(eva, 1, '10', '20')
  await expect.poll(() => eva.getByText(/^Training date:/).innerText()).toBe(day)
})

test('what Eva forgot to finish counts for the day of her last set, and not as two days of training', async () => {
  const eva = await begun(open[8]!)
  await enter(eva, 0, '10', '20')
  // Only the digits and slashes are kept, so the date can be found in the summary whatever words
  // surround it.
  const [day] = (await eva.getByText(/^Training date:/).innerText()).match(/[\d/]+/)!
  app.command('clock', '2 days')
  await eva.reload()
  await press(eva, 'Save')
  // Without regard to the last set, the two days would appear here as 48 hours.
  await expect.poll(() => eva.getByLabel('Hours').inputValue()).toBe('0')
  await eva.getByText(day!).waitFor()
})

test('a coach may take out what Eva has trained meanwhile, and nobody is asked whose version counts', async () => {
  const id = open.at(-1)!
  await viewed(id)
  await press(coach, 'Edit')
  const editor = coach.locator('.workout-editor')
  const lines = editor.locator('.exercise-line')
  // The coach's editor is open before Eva begins, so it holds a version without her sets.
  await lines.first().getByRole('checkbox').check()
  const eva = await begun(id)
  await enter(eva, 0, '10', '20')
  await press(eva, 'Save')
  await press(eva, 'Finish')
  // The coach's window has to know of the result before the exercise is deleted, or there would be
  // no clash to test.
  await coach.waitForFunction(`CalEvents.findOne({ _id: '${id}' }).completed`)
  await press(coach, 'Delete')
  await press(coach, 'Schedule')
  // The editor closes without a question in between, so the plan was accepted as it is.
  await editor.waitFor({ state: 'detached' })
  const { task } = await viewed(id)
  // The exercise is gone from the plan but stays in the record, marked, because Eva has trained
  // it.
  expect(task.workout.exercises.filter((item) => 'unplanned' in item)).toHaveLength(1)
})
