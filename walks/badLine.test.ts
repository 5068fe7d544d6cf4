/*
 * Sends what a client does on her phone over a line that the tests can cut, and checks that each
 * thing arrives once and that nothing newer is overwritten. The coach's window is opened before
 * app.url is replaced, so it talks to the backend directly and shows what is stored even while the
 * line is gone. After a cut, the line stays away until isGone is false; with losesAnswers,
 * requests still arrive but their answers don't. The tests share the line, so each has to leave it
 * whole, and those about workouts take their own from the list.
 */
import { setTimeout as pause } from 'node:timers/promises'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, pagesLoaded, press, type Window } from './application'
import { box, message } from './chat/steps'
import { evasWorkouts } from './evasWorkouts'
import { lineTo } from './line'

const phone = { viewport: { width: 360, height: 740 } }

let app: Application
let coach: Window
/**
 * Ids by which the tests open Eva's workouts. Each index from 0 to 7 belongs to one test case,
 * since a case changes its workout for good, so the list needs at least eight.
 */
let workouts: string[]
let line: Awaited<ReturnType<typeof lineTo>>

beforeAll(async () => {
  app = await Application.start()
  coach = await app.openAs('coach@demo.test')
  workouts = (await evasWorkouts(coach)).open
  line = await lineTo(app.url)
  // From here on, new windows connect through the line. Set any earlier, this would have the
  // coach's window cut off too.
  app.url = line.url
})
afterAll(async () => {
  line.close()
  await app.stop()
})

/**
 * Begins one of Eva's workouts on her phone, and waits until all her pages are loaded. Browsers such as Chromium 150
 * have to reload to open a page that was lost on the bad line.
 */
async function beginWorkout(id: string): Promise<Window> {
  const eva = await app.openAs('eva@demo.test', `/entrenamiento?task=${id}`, phone)
  await press(eva, 'Train now')
  await pagesLoaded(eva)
  return eva
}

/** Cuts the connection again and again while `work` is done. Every other time, answers are lost before the cut. */
async function whileItFlaps(work: () => Promise<void>): Promise<void> {
  const over = new AbortController()
  async function flap() {
    // One turn takes at least 1500 + 300 + 300 = 2100 ms. The signal is read only between turns,
    // so a turn that has begun also ends, with the line whole.
    for (let turns = 0; !over.signal.aborted; turns++) {
      // A page needs this long to reconnect.
      await pause(1500)
      // Turn 0 cuts a line that answers; turn 1 first loses answers for 300 ms, so the backend can
      // have done something that the page doesn't know of.
      line.losesAnswers = turns % 2 === 1
      await pause(300)
      line.break()
      await pause(300)
      line.isGone = line.losesAnswers = false
    }
  }
  const flapping = flap()
  // Stops the flapping even if `work` fails, or it would go on cutting the line during the next
  // tests.
  await work().finally(() => over.abort())
  await flapping
}

test(
  'a whole workout and a talk pass a line that comes and goes, each thing once',
  { timeout: 180_000 },
  async () => {
    const eva = await beginWorkout(workouts[0]!)
    await whileItFlaps(async () => {
      for (let row = 0; row < 3; row++) {
        await eva
          .getByLabel('Reps')
          .nth(row)
          .pressSequentially(`${8 + row}`)
        await eva.getByLabel('Weight').nth(row).pressSequentially('20')
        await eva.getByLabel('Set done').nth(row).click()
      }
      await press(eva, 'Save')
      await eva.getByRole('slider').fill('7')
      await eva.getByLabel('4 / 5').check()
      // People who read that there is no connection press again.
      while (!eva.url().endsWith('/inicio')) {
        // The button may be gone because an earlier press has worked, so a failed press is ignored
        // and the address decides.
        await press(eva, 'Finish').catch(() => {})
        await pause(300)
      }
    })
    const results = `CalEvents.find({ _id: '${workouts[0]}', completed: true }).length`
    await expect.poll(() => coach.evaluate(results)).toBe(1)

    await eva.getByRole('link', { name: /^Chat/ }).click()
    await box(eva).waitFor()
    const texts = Array.from({ length: 12 }, (_, number) => `Line ${number}.`)
    await whileItFlaps(async () => {
      for (const text of texts) {
        await box(eva).fill(text)
        await box(eva).press('Enter')
        await expect.poll(() => message(eva, text).count()).toBe(1)
        await pause(150)
      }
    })
    await expect.poll(() => eva.getByText(/^Sending|^Goes out/).count()).toBe(0)
    const said = async (page: Window) =>
      (await page.getByRole('article').allInnerTexts()).flatMap((text) => /Line \d+\./.exec(text) ?? [])
    // Compares order as well as number: a message that is lost, doubled or overtaken changes the
    // list.
    expect(await said(eva)).toEqual(texts)
    expect(eva.errors).toEqual([])
  },
)

test('a workout that is finished without a line goes out by itself, and leaves nothing to finish', async () => {
  const eva = await beginWorkout(workouts[1]!)
  await eva.getByLabel('Reps').first().fill('8')
  await press(eva, 'Save')
  line.break()
  await eva.getByText('No connection').waitFor()
  await press(eva, 'Finish')
  await eva.getByText('they’ll be sent automatically').waitFor()
  line.isGone = false
  await eva.waitForURL('**/inicio')
  expect(await eva.evaluate(`Object.keys(localStorage).filter((key) => key.startsWith('autosave'))`)).toEqual(
    [],
  )
})

test('a workout that is finished without a line goes out though the page is closed and it is moved meanwhile', async () => {
  const id = workouts[2]!
  const page = await beginWorkout(id)
  await page.getByLabel('Reps').first().fill('8')
  await press(page, 'Save')
  line.break()
  await page.getByText('No connection').waitFor()
  await press(page, 'Finish')
  await page.getByText('they’ll be sent automatically').waitFor()
  // Closes the page but not its context, whose localStorage keeps what is still to be sent for the
  // page opened below.
  await page.close()
  // Goes over the coach's own connection while the line is gone, so the backend moves the workout
  // before it gets the results.
  await coach.evaluate(`qvCall('updateEventToClient', { date: new Date(Date.now() + 20 * 864e5) }, '${id}')`)
  line.isGone = false
  const later = await page.context().newPage()
  await later.goto(`${app.url}/inicio`)
  const results = `CalEvents.find({ _id: '${id}', completed: true }).length`
  await expect.poll(() => coach.evaluate(results)).toBe(1)

  // What the coach corrects afterwards is not undone by what the device still has.
  await coach.evaluate(`void subscribe('calEventOfClient', '${id}')`)
  // The subscription isn't awaited, so the exercises may come later; without them, the `map` below
  // would fail.
  await coach.waitForFunction(`CalEvents.findOne({ _id: '${id}' }).workout.exercises`)
  await coach.evaluate(`(() => {
    const emptied = CalEvents.findOne({ _id: '${id}' }).workout.exercises.map((item) => ({ ...item, result: { sets: [] } }))
    return qvCall('setWorkoutResults', '${id}', emptied, { dateCompleted: new Date() }, [], null)
  })()`)
  const underWay = `Object.keys(localStorage).filter((key) => key.startsWith('outbox'))`
  await expect.poll(() => later.evaluate(underWay)).toEqual([])
  await later.goto(`${app.url}/entrenamiento?task=${id}`)
  await press(later, 'Edit results')
  await expect.poll(() => later.getByLabel('Reps').first().inputValue()).toBe('')
})

/** Begins one of Eva's workouts and has the coach's window follow it, where `task` reads it. */
async function beginWorkoutWithCoach(id: string) {
  await coach.evaluate(`void subscribe('calEventOfClient', '${id}')`)
  const eva = await beginWorkout(id)
  return { eva, reps: eva.getByLabel('Reps'), task: `CalEvents.findOne({ _id: '${id}' })` }
}

/** Cuts the line when the backend has stored what `work` has sent, but has not answered yet. */
async function withoutAnswer(work: () => Promise<void>, isStored: string): Promise<void> {
  // Set before `work`, so that its answer can't slip through. The cut waits for `isStored`, an
  // expression that becomes true in the coach's window once the backend has the change.
  line.losesAnswers = true
  await work()
  await coach.waitForFunction(isStored)
  line.break()
}

function findLine(): void {
  // Both are reset: after withoutAnswer, a line that only came back would still lose its answers.
  line.isGone = line.losesAnswers = false
}

/** Opens the comment on the first exercise. */
async function openComment(eva: Window): Promise<void> {
  await eva.getByRole('button', { name: 'Comment' }).first().click()
  await eva.getByRole('dialog').waitFor()
}

async function writeComment(eva: Window, text: string): Promise<void> {
  const dialog = eva.getByRole('dialog')
  await dialog.getByRole('textbox').fill(text)
  await dialog.getByRole('button', { name: 'Save' }).click()
}

/**
 * An expression for the coach's window. The text goes between single quotes, so it must hold none
 * itself.
 */
const hasComment = (task: string, text: string) =>
  `${task}.workout.exercises.some(({ comment }) => comment?.comment === '${text}')`

// The number is an index in `workouts`. `corrected` is what the coach enters as reps meanwhile; if
// it is empty, the coach enters nothing, and the field must still be empty at the end.
test.each([
  ['is answered', 3, ''],
  ['is answered, and corrected by her coach,', 4, '3'],
])('what Eva adds to a finished workout before it %s reaches her coach', async (_, number, corrected) => {
  const id = workouts[number]!
  const { eva, reps, task } = await beginWorkoutWithCoach(id)
  await reps.nth(0).fill('8')
  await press(eva, 'Save')
  await withoutAnswer(() => press(eva, 'Finish'), `${task}.completed`)
  // Begins at `exercises` so that it fits two places: the coach's copy here and the stored workout
  // at the end. Eva's sets are read from the first simple exercise and the coach's from the last,
  // so both changes can be kept: 8 and 9 in one, 3 in the other.
  const last = `exercises.findLast(({ type }) => type === 'simple').result.sets[0]`
  if (corrected)
    await coach.evaluate(`(() => {
      const exercises = structuredClone(${task}.workout.exercises)
      ${last}.reps = '${corrected}'
      return qvCall('setWorkoutResults', '${id}', exercises, { dateCompleted: new Date() }, [], null)
    })()`)

  await eva.getByLabel('4 / 5').check()
  await press(eva, 'Back')
  await reps.nth(1).fill('9')
  await press(eva, 'Save')
  await press(eva, 'Finish')
  findLine()
  await eva.getByText('The results have been updated').waitFor()
  const sets = `${task}.workout.exercises.find(({ type }) => type === 'simple').result.sets`
  await expect.poll(() => coach.evaluate(`${sets}.slice(0, 2).map(({ reps }) => reps)`)).toEqual(['8', '9'])
  expect(await coach.evaluate(`${task}.workout.${last}.reps`)).toBe(corrected)
  await expect.poll(() => eva.getByText('Sent, except').count()).toBe(0)
})

test('what Eva corrects and removes before “Finish” is answered can be sent too, without a question', async () => {
  const { eva, reps, task } = await beginWorkoutWithCoach(workouts[7]!)
  await reps.nth(0).fill('80')
  await reps.nth(1).fill('99')
  await press(eva, 'Save')
  await withoutAnswer(() => press(eva, 'Finish'), `${task}.completed`)
  await eva.getByLabel('4 / 5').check()
  await press(eva, 'Back')
  await reps.nth(0).fill('8')
  // Emptying counts as a change too: the 99 has been stored already, and must give way to an empty
  // field.
  await reps.nth(1).fill('')
  await openComment(eva)
  await writeComment(eva, 'It pinches')
  await eva.getByText('Kept on this device').waitFor()
  findLine()
  await eva.getByText('Sent, except for what you’ve entered since.').waitFor()
  await coach.waitForFunction(hasComment(task, 'It pinches'))
  await press(eva, 'Save')
  await press(eva, 'Finish')
  await eva.waitForURL('**/inicio')
  const sets = `${task}.workout.exercises.find(({ type }) => type === 'simple').result.sets`
  await expect.poll(() => coach.evaluate(`${sets}.slice(0, 2).map(({ reps }) => reps)`)).toEqual(['8', ''])
})

test('a comment that Eva changes before its answer comes reaches her coach with the new text', async () => {
  const { eva, task } = await beginWorkoutWithCoach(workouts[5]!)
  await openComment(eva)
  // The backend has the first text but Eva's page doesn't know it, so the second has to follow and
  // not be taken for the same.
  await withoutAnswer(() => writeComment(eva, 'It pinches'), hasComment(task, 'It pinches'))
  await eva.getByText('No connection').waitFor()
  await press(eva, 'Save')
  await press(eva, 'Back')
  await openComment(eva)
  await writeComment(eva, 'It pinches a lot')
  await eva.getByText('Kept on this device').waitFor()
  findLine()
  await eva.getByText('Done after all').waitFor()
  await press(eva, 'Save')
  await press(eva, 'Finish')
  await coach.waitForFunction(hasComment(task, 'It pinches a lot'))
})

test('what Eva enters while “Do it again” is on its way stays', async () => {
  const { eva, reps, task } = await beginWorkoutWithCoach(workouts[6]!)
  await reps.nth(0).fill('8')
  await press(eva, 'Save')
  await press(eva, 'Finish')
  await eva.waitForURL('**/inicio')
  await eva.goto(`${app.url}/entrenamiento?task=${workouts[6]}`)
  await press(eva, 'Edit results')
  await press(eva, 'Save')
  await press(eva, 'Do it again')
  const confirm = eva.locator('dialog:modal').getByRole('button', { name: 'Do it again' })
  await withoutAnswer(() => confirm.click(), `!${task}.completed`)
  await press(eva, 'Back')
  await reps.nth(1).fill('9')
  findLine()
  await eva.getByText('Done after all').waitFor()
  // The 8 was cleared by starting anew, while the 9 was typed before the answer came and must
  // outlast it.
  expect([await reps.nth(0).inputValue(), await reps.nth(1).inputValue()]).toEqual(['', '9'])
})

test('what was under way when the page was closed is done once, and told by the next one', async () => {
  const page = await app.openAs('coach@demo.test', '/pagos/facturas')
  const refund = page
    .getByRole('row')
    .filter({ hasText: /140€Paid/ })
    .first()
    .getByRole('button', { name: 'Refund' })
  await refund.click()
  await page.getByRole('dialog').getByLabel('Amount').fill('20')
  // Set only now, so that the page and its form load normally. The line isn't cut: the refund
  // arrives and only its answer is missing.
  line.losesAnswers = true
  await page.keyboard.press('Enter')
  await page.getByText('Still on its way: Refund').waitFor()
  line.losesAnswers = false
  await page.reload()
  await page.getByText('Done after all: Refund').waitFor()
  // If the refund were sent again after the reload and done twice, it would come to 40€.
  await page.getByText('140€ -- 20€ refunded').waitFor()
})
