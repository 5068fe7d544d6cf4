/*
 * Tries out the exercise library: making, finding, filtering, changing and deleting exercises,
 * each time through the page itself. begin opens the dialog for a new exercise and names it, the
 * test adds what it is about, and save sends it and waits until it is confirmed. Tests with two
 * windows check that a change made in one arrives in the other without reloading. One application
 * serves them all, so exercises stay changed or deleted for the tests that follow.
 */
import sharp from 'sharp'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, tracked, type Window } from '../application'
import { fileOfSize } from '../chosenFile'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const path = '/libreria/ejercicios'
/**
 * exact applies to names given as text, where capitals count as well. Playwright ignores it for a
 * regular expression, so those carry their own anchors.
 */
const button = (page: Window, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const cards = (page: Window) => page.getByRole('article')
/**
 * A small real JPEG is made in memory, so it can be decoded wherever an image is expected.
 */
const picture = () =>
  sharp({ create: { width: 64, height: 36, channels: 3, background: 'teal' } })
    .jpeg()
    .toBuffer()

async function begin(page: Window, name: string): Promise<void> {
  await button(page, 'New exercise').click()
  await page.getByRole('dialog').getByLabel('Name').first().fill(name)
}

async function save(page: Window): Promise<void> {
  await button(page, 'Save').click()
  await page.getByText('The exercise is in your library.').waitFor()
  // The message has to go away again. Otherwise a later save could take the old one for its own.
  await page.getByText('The exercise is in your library.').waitFor({ state: 'hidden' })
}

test('an exercise with a video is found by its name and by its tag', async () => {
  const page = await app.openEmpty(path)
  const body = await picture()
  // The requests to YouTube are answered here, so the test needs no network. The star in the
  // second pattern also covers hosts such as youtube-nocookie.com.
  await page.route('https://img.youtube.com/**', (route) => route.fulfill({ body }))
  await page.route('https://www.youtube*.com/**', (route) => route.fulfill({ body: '' }))
  await begin(page, 'Sentadilla')
  // Saving without a video must be refused, and the dialog stays open for the link.
  await button(page, 'Save').click()
  await page.getByText('Paste a valid link').waitFor()
  // The link has no https in front and must be accepted so. Its last part, abcdefghijk, turns up
  // again in the address of the preview.
  await page.getByLabel('Link to the video').fill('youtu.be/abcdefghijk')
  await page.getByLabel('Tags', { exact: true }).fill('Piernas')
  await page.keyboard.press('Enter')
  await save(page)
  await cards(page).first().locator('img[src*="abcdefghijk"]').waitFor()

  // Neither the accent nor the small s is in the saved name, and the exercise must be found all
  // the same.
  await page.getByRole('searchbox').fill('sentadílla')
  await page.getByText('1 exercise', { exact: true }).waitFor()
  await page.getByRole('searchbox').fill('pier')
  // The tag was typed as 'Piernas' and is offered as 'piernas'. Choosing it turns the search into
  // a filter, so the search field is emptied.
  await button(page, 'piernas').click()
  await button(page, 'Filter (1)').waitFor()
  await cards(page).filter({ hasText: 'Sentadilla' }).waitFor()
  await expect.poll(() => cards(page).count()).toBe(1)
  await expect.poll(() => page.getByRole('searchbox').inputValue()).toBe('')
  const told = (await tracked(page)).map(({ properties }) => properties)
  expect(told).toContainEqual(expect.objectContaining({ search_term: 'sentadílla', results: 1 }))
  expect(told).toContainEqual(expect.objectContaining({ selected_tags: ['piernas'], results: 1 }))
  expect(page.errors).toEqual([])
})

test('the filter counts what the list will show, and changes nothing until it is applied', async () => {
  const page = await app.openAs('coach@demo.test', path)
  // A page holds 20 exercises, so the third begins at 2 × 20 + 1 = 41. The filter applied from
  // here must lead back to the first page.
  await button(page, '3').click()
  await page.getByText('41 to 60 of').waitFor()
  await button(page, 'Filter').click()
  await button(page, 'chest').click()
  await button(page, 'back').click()
  // With this ticked, an exercise needs both tags, chest and back, and one is left.
  await page.getByLabel('All tags').check()
  await button(page, 'Show exercises (1)').click()
  await page.getByText('1 to 1 of 1').waitFor()
  await button(page, 'Filter (2)').click()
  await button(page, 'Reset').click()
  // The pattern accepts 100 to 199, so the exact size of the library doesn't matter. The dialog is
  // then closed without applying the reset.
  await button(page, /^Show exercises \(1\d\d\)$/).waitFor()
  await button(page, 'Close').click()

  await button(page, 'Dumbbell pullover').click()
  await page.getByText('from the Quelvo library').waitFor()
  // An exercise of the Quelvo library can't be changed. The count is taken after the text above
  // has appeared, because an empty dialog would have no such buttons either.
  await expect.poll(() => button(page, /^(Save|Delete)$/).count()).toBe(0)
  expect(page.errors).toEqual([])
})

test('a photo that is too large is refused; another is saved, and the exercise deleted', async () => {
  const page = await app.openAs('coach@demo.test', path)
  await begin(page, 'Aperturas')
  await page.getByRole('radio', { name: 'Photos' }).check()
  const slot = page.getByLabel('Choose photo 3')
  // 12 × 1024 × 1024 is 12,582,912 bytes, above the limit of 10 MB that the message names.
  await slot.setInputFiles(fileOfSize('photo.jpg', 12 * 1024 * 1024))
  await page.getByRole('heading', { name: '10 MB' }).waitFor()
  await page.keyboard.press('Escape')
  // The third place is filled while the first two are empty, and that must be enough to save.
  await slot.setInputFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer: await picture() })
  await save(page)
  await cards(page).filter({ hasText: 'Aperturas' }).locator('img[src^="/cdn/"]').waitFor()

  await button(page, 'Aperturas').click()
  await button(page, 'Delete').click()
  await button(page, /^Yes/).click()
  await page.getByText('The exercise has been deleted.').waitFor()
  await expect.poll(() => cards(page).filter({ hasText: 'Aperturas' }).count()).toBe(0)
  expect(page.errors).toEqual([])
})

test('a collaborator’s change waits until the professional has corrected and validated it', async () => {
  const trainer = await app.openAs('trainer@demo.test', path)
  await button(trainer, 'Saltos de tobillo').click()
  await trainer.getByLabel('Instructions').fill('Veinte rebotes.')
  await button(trainer, 'Save').click()
  await trainer.getByText('The exercise has been sent for approval.').waitFor()

  const coach = await app.openAs('coach@demo.test', '/libreria/validacion')
  await coach.getByText('Saltos de tobillo').click()
  await expect.poll(() => coach.getByLabel('Instructions').inputValue()).toBe('Veinte rebotes.')
  await coach.getByRole('dialog').getByLabel('Name').first().fill('Rebotes de tobillo')
  // There are two buttons called Approve, one in the dialog and one in the question that follows,
  // so each is looked up inside its own box.
  await coach.getByRole('dialog').getByRole('button', { name: 'Approve' }).click()
  await coach.getByRole('alertdialog').getByRole('button', { name: 'Approve' }).click()
  // The trainer's window has been open all along and must show the coach's new name by itself.
  await cards(trainer).filter({ hasText: 'Rebotes de tobillo' }).waitFor()
  expect([...trainer.errors, ...coach.errors]).toEqual([])
})

test('before an exercise is deleted, the workouts that use it are named', async () => {
  const page = await app.openAs('coach@demo.test', '/libreria/workouts')
  await page.getByText('Día de pierna').first().click()
  await button(page, 'Add Sentadilla a la silla').click()
  await button(page, 'Save workout').click()
  // The button disappears when the workout has been saved. Leaving the page earlier could lose the
  // change, and the warning below would then have nothing to name.
  await button(page, 'Save workout').waitFor({ state: 'detached' })
  await page.goto(app.url + path)
  await button(page, 'Sentadilla a la silla').click()
  await button(page, 'Delete').click()
  await page.getByRole('listitem').filter({ hasText: 'Día de pierna' }).waitFor()
  await button(page, /^Yes/).click()
  await page.getByText('The exercise has been deleted.').waitFor()
  expect(page.errors).toEqual([])
})

test('an open exercise shows what is saved elsewhere meanwhile', async () => {
  const [here, there] = [await app.openAs('coach@demo.test', path), await app.openAs('coach@demo.test', path)]
  // The exercise is open in both windows before either changes it, so the new text has to reach a
  // dialog that is already showing the old one.
  for (const page of [here, there]) await button(page, 'Bisagra de cadera con pica').click()
  await there.getByLabel('Instructions').fill('Tres apoyos.')
  await button(there, 'Save').click()
  await expect.poll(() => here.getByLabel('Instructions').inputValue()).toBe('Tres apoyos.')
})
