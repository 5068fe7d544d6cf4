/*
 * Walks through the workout library in a browser, from building and saving to copying, printing,
 * deleting and approval. One application serves all the tests, so a workout that one test saves
 * stays in the library for the next, and the tests give theirs different names. Contents that
 * change after a click are read through polls, because the click returns before the page has
 * caught up.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, foundBackend, press, tracked, type Window } from '../application'
import { addSquats, beginWorkout, editor } from './steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const library = '/libreria/workouts'
const lines = (page: Window) => page.locator('.exercise-line')
/**
 * Typed text is found in an input's value property and not in its HTML attribute, hence the
 * evaluation in the page. An exercise without a note gives '', while rests and blocks add no
 * entry.
 */
const notes = (page: Window) =>
  page
    .getByLabel('Additional instructions')
    .evaluateAll((all) => all.map((one) => (one as HTMLInputElement).value))

async function choose(page: Window, workout: string, command: string): Promise<void> {
  await page.getByRole('row', { name: workout }).first().getByRole('button', { name: 'Actions' }).click()
  await page.getByRole('menuitem', { name: command }).first().click()
}

test('a coach builds a workout, and a reload loses nothing', async () => {
  const page = await app.openAs('coach@demo.test', library)
  await beginWorkout(page, 'Leg day')
  await addSquats(page, 4)
  await page.getByLabel('Additional instructions').first().click()
  // Nothing is clicked between the notes: Enter has to carry the focus to the next exercise's
  // field.
  for (const note of ['first', 'second', 'third', 'fourth']) await page.keyboard.type(`${note}\n`)
  await lines(page).first().getByRole('checkbox').check()
  await press(page, 'Delete')
  // With the first line gone, index 1 is the exercise that had 'third'.
  await page.getByLabel('Additional instructions').nth(1).fill('changed')
  await expect.poll(() => notes(page)).toEqual(['second', 'changed', 'fourth'])

  await press(page, 'Add rest')
  await press(page, 'Add block')
  // The title is typed without a click, so the new block must have taken the focus. 49 characters
  // are one too many, and the counter has to show that instead of cutting the text.
  await page.keyboard.type('x'.repeat(49))
  await page.getByText('49/48').waitFor()
  await page.getByLabel('Block title').fill('Strength')
  // Indexes 1 and 2 are the exercises with 'changed' and 'fourth'. The one with 'second' stays
  // outside the superset.
  for (const line of [1, 2]) await lines(page).nth(line).getByRole('checkbox').check()
  await press(page, 'Superset')
  await page.getByLabel('Rounds').fill('5')

  await press(page, 'Reorder')
  await addSquats(page, 1)
  const added = page.locator('.sort-lines .item-simple').last().getByRole('button')
  // Four steps up take the new squat past everything above it, to the top.
  for (const _ of ['block', 'rest', 'superset', 'squat']) await added.press('ArrowUp')
  // This one is added while the new order is still unsaved. It has to land at the end without
  // undoing the moves.
  await addSquats(page, 1)
  await press(page, 'Save order')
  await press(page, 'Reorder')
  // One step up puts the superset before the exercise with 'second', which gives the order of
  // notes awaited after the reload.
  await page.getByRole('button', { name: /Superset of 5 rounds/ }).press('ArrowUp')
  await press(page, 'Save order')

  await page.reload()
  await page.getByText('continue with “Leg day”').waitFor()
  await press(page, 'Continue')
  await press(page, 'Start')
  await page.getByLabel('Rounds').waitFor()
  await expect.poll(() => notes(page)).toEqual(['', 'changed', 'fourth', 'second', ''])
  await page.getByLabel('Block title').press('Control+Enter')
  await page.getByText('Workout created').waitFor()
  await page.getByRole('row').nth(1).getByText('Leg day').waitFor()

  await page.reload()
  await press(page, 'Leg day')
  await expect.poll(() => page.getByLabel('Rounds').inputValue()).toBe('5')
  // A count of 0 would also hold on a page that is still loading, so the rounds are awaited first.
  await expect.poll(() => page.getByText('left unsaved').count()).toBe(0)
  expect(page.errors).toEqual([])
})

test('a taken name and a lost connection leave everything in the editor', async () => {
  const page = await app.openAs('coach@demo.test', library)
  await beginWorkout(page, 'Espalda sana')
  await addSquats(page, 1)
  await press(page, 'Save workout')
  await page.getByText('already has something with this name').waitFor()
  await expect.poll(() => editor(page).getByLabel(/^Name/).getAttribute('aria-invalid')).toBe('true')

  await editor(page).getByLabel(/^Name/).fill('Another')
  await app.withoutBackend(async () => {
    await press(page, 'Save workout')
    await page.locator('.toast-danger').waitFor()
    await expect.poll(() => lines(page).count()).toBe(1)
  })
  // Cancel asks before it throws anything away, and Keep editing must lead back to the same
  // unsaved workout.
  await press(page, 'Cancel')
  await press(page, 'Keep editing')
  await foundBackend(page)
  await press(page, 'Save workout')
  await page.getByRole('row', { name: 'Another' }).waitFor()
})

test('whoever can’t save a new workout by Ctrl+Enter goes on where he was, and the keys work a second time', async () => {
  const page = await app.openAs('coach@demo.test', library)
  await beginWorkout(page, 'Second try')
  await addSquats(page, 1)
  await page.getByLabel('Additional instructions').fill('Slowly')
  await app.withoutBackend(async () => {
    await page.keyboard.press('Control+Enter')
    await page.locator('.toast-danger').waitFor()
  })
  await foundBackend(page)
  // No field is clicked again. The words end up behind 'Slowly' only if the focus and the cursor
  // have outlived the failed save.
  await page.keyboard.type(' and deep')
  await page.keyboard.press('Control+Enter')
  await press(page, 'Second try')
  // The editor takes a moment to open.
  await expect.poll(() => notes(page)).toEqual(['Slowly and deep'])
  expect(page.errors).toEqual([])
})

test('a copy is made simple, viewed, printed and deleted', async () => {
  const page = await app.openAs('coach@demo.test', library)
  // A row's name runs through its cells, so this text fits the original alone: in a copy, ' -
  // copy' stands between the two parts.
  await choose(page, 'Día de pierna Sentadilla', 'Duplicate')
  // The message has to appear in a dialog beside the editor, not just anywhere on the page.
  await page.locator('.workout-editor ~ dialog').getByText('Workout copied').waitFor()
  await page.getByText('Workout copied').waitFor({ state: 'hidden' })
  await page.getByRole('switch').click()
  await press(page, 'Change mode')
  await page.getByText('now a simple workout').waitFor({ state: 'hidden' })
  await expect.poll(() => lines(page).count()).toBe(7)
  await expect.poll(() => page.locator('.item-superset, .item-rest, .line-fields').count()).toBe(0)
  await press(page, 'Save workout')

  await choose(page, 'Día de pierna - copy', 'View')
  await page.getByText('4 sets x 5, RIR 2').waitFor()
  const picture = (await page.locator('.item-picture').first().getAttribute('src'))!
  expect(picture).toMatch(/^\/img\/muscles\//)
  // An address alone doesn't prove that there is a picture. The page fetches it and looks for a
  // drawn path in the SVG.
  expect(await page.evaluate(async (address) => (await fetch(address)).text(), picture)).toContain('<path')
  await press(page, 'Close')

  // With an empty print function no print dialog opens, and the sheet can be read from the page.
  await page.evaluate(() => (window.print = () => {}))
  await choose(page, 'Día de pierna - copy', 'Print')
  const sheet = await page.locator('.workout-sheet').textContent()
  expect(sheet).toContain('Back squat')
  expect(sheet).toContain('Baja hasta romper la paralela.')
  expect(sheet).not.toContain('sets x')

  await choose(page, 'Día de pierna - copy', 'Delete')
  await press(page, 'Yes, delete')
  await page.getByRole('row', { name: 'Día de pierna - copy' }).waitFor({ state: 'detached' })
  // The deletion must be the latest event, so the test first waits until the row has gone.
  expect((await tracked(page)).at(-1)).toMatchObject({
    event: 'PRO_core_workout_delete_complete',
    properties: { source: 'libraryWorkouts' },
  })
  expect(page.errors).toEqual([])
})

test('a collaborator’s change waits until his professional has corrected and approved it', async () => {
  const trainer = await app.openAs('trainer@demo.test', library)
  await press(trainer, 'Fuerza para corredores')
  await trainer.getByLabel('Additional instructions').first().fill('Barefoot')
  await press(trainer, 'Save workout')
  // Once saved, the changed workout leaves the collaborator's library until it is approved.
  await trainer.getByRole('row', { name: 'Fuerza para corredores' }).waitFor({ state: 'detached' })

  const coach = await app.openAs('coach@demo.test', '/libreria/validacion')
  await choose(coach, 'Fuerza para corredores', 'View')
  await editor(coach).getByLabel(/^Name/).fill('Strength for runners')
  await editor(coach)
    .getByRole('button', { name: /Approve|Validate/ })
    .click()
  await coach.getByRole('alertdialog').getByRole('button', { name: 'Approve' }).click()

  // The trainer's window is not reloaded: the approved workout has to arrive there by itself, with
  // the coach's name and the trainer's own note.
  await press(trainer, 'Strength for runners')
  await expect.poll(() => trainer.getByLabel('Additional instructions').first().inputValue()).toBe('Barefoot')
})

test('on a page of its own, a workout is built with a thumb', async () => {
  const page = await app.openAs('coach@demo.test', `${library}/new`, {
    viewport: { width: 360, height: 740 },
  })
  await page.getByLabel(/^Name/).fill('On the go')
  await press(page, 'Add exercise')
  await page.getByRole('dialog').getByRole('button', { name: /^Add/ }).first().click()
  await press(page, 'Add rest')
  // The rest was added last, so a single step puts it above the only exercise.
  await press(page, 'Move up')
  await expect.poll(() => page.locator('.item-row').first().getAttribute('class')).toContain('item-rest')
  await press(page, 'Save')
  await page.getByRole('row', { name: 'On the go' }).waitFor()

  // An address that leads to no workout has to end in the library, without an error in the window.
  await page.goto(`${page.url()}/missing`)
  await page.waitForURL(`**${library}`)
  expect(page.errors).toEqual([])
})
