/*
 * Walks through a client's progress page in a browser: measurements, custom metrics, photos and an
 * award card. One application serves the whole run, so what a test saves stays for those after it.
 * Each test that saves something therefore takes a client of its own, and Eva, who turns up in two
 * of them, is left unchanged. What the page shows is awaited first, and the stored record is read
 * after that, once the page has reported the save.
 */
import { readFileSync } from 'node:fs'
import sharp from 'sharp'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { weightMetricId } from '@/records'
import { Application, press, tracked, type Window } from '../application'
import { fileOfSize } from '../chosenFile'
import { openClient, stored } from './oneClient'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * Looks inside the dialog, so a text box on the page behind it can't be taken by mistake.
 */
const field = (page: Window, name: string) => page.getByRole('dialog').getByRole('textbox', { name })
/**
 * Reads the first cell of the row, which is where the latest value is expected.
 */
const newest = (page: Window, row: string) =>
  page.getByRole('row', { name: row }).getByRole('cell').first().innerText()
const tab = (page: Window, name: string) => page.getByRole('tab', { name }).click()

async function openProgress(name: string, email = 'coach@demo.test') {
  const page = await app.openAs(email)
  return { page, id: await openClient(page, name, 'evolucion') }
}

test('a first check shows in table and chart, and can be taken back', async () => {
  const { page } = await openProgress('Hannah')
  await page.getByText('Nothing measured yet').waitFor()
  await press(page, 'Record measurements')
  // Typed key by key, because fill would set the text in one go and skip what the field does at
  // each key. The range is refused on saving, while the waist with its decimal comma is kept and
  // isn't typed again: it shows as 92.5 below.
  await field(page, 'Weight (kg)').pressSequentially('80-81')
  await field(page, 'Waist').fill('92,5')
  await press(page, 'Save')
  await page.getByText('Enter a number.').waitFor()
  // A comma and a trailing unit are both accepted, so this is read as 80.6. Going back with
  // unsaved figures raises a question, and staying has to leave them in place for the save that
  // follows.
  await field(page, 'Weight (kg)').fill('80,6 kg')
  await press(page, 'Back')
  await press(page, 'Keep editing')
  await press(page, 'Save')
  await page.getByText('The measurements are saved.').waitFor()
  expect([await newest(page, 'Weight (kg)'), await newest(page, 'Waist (cm)')]).toEqual(['80.6', '92.5'])
  await press(page, 'Waist (cm)')
  const figures = page.getByRole('figure', { name: 'Waist (cm)' }).locator('td')
  await expect.poll(() => figures.allTextContents()).toEqual(['92.5 cm'])
  // Takes the last event, so nothing else may be tracked between the save and this line. Two of
  // the 15 measures were filled in: weight and waist.
  expect((await tracked(page)).at(-1)).toMatchObject({
    properties: { total_measure: 15, measure_completed: 2 },
  })

  await page.getByRole('button', { name: 'Delete the measurements from' }).click()
  await press(page, 'Yes, delete')
  await page.getByText('Nothing measured yet').waitFor()
  expect(page.errors).toEqual([])
})

test('a metric is added, hidden and deleted; the weight stays', async () => {
  const { page } = await openProgress('José')
  await press(page, 'Add a metric')
  // The name looks like markup and must be shown letter by letter, which is why the button and the
  // question are looked up with the tag in them.
  await field(page, 'Name').fill('<b>Steps')
  await page.getByLabel('Unit').selectOption('Otro')
  await field(page, 'Your unit').fill('a day')
  await field(page, 'Current value').fill('4000/5000')
  await field(page, 'Goal').fill('9000')
  // Awaited before Save is pressed, so the message has to come while the form is still being
  // filled in.
  await page.getByText('Enter a number.').waitFor()
  await field(page, 'Current value').fill('4000 a day')
  await press(page, 'Save')
  await press(page, '<b>Steps (a day)')
  await press(page, 'Hide')
  await page.getByText('“<b>Steps” will be hidden').waitFor()
  await press(page, 'Yes, hide it')
  await page.getByText('This metric is hidden').waitFor()
  // The hidden metric leaves the table, yet its own panel stays open, and the next step deletes it
  // from there.
  await expect.poll(() => page.getByRole('row', { name: 'Steps' }).count()).toBe(0)
  await press(page, 'Delete')
  await press(page, 'Yes, delete')
  const weight = page.getByRole('region', { name: 'Weight' })
  await weight.waitFor()
  // Weight offers its goal and nothing else. An extra button to hide or delete it would make this
  // list longer and fail the test.
  await expect.poll(() => weight.getByRole('button').allInnerTexts()).toEqual(['Edit goal'])
})

test('a professional who works in pounds types pounds, and changes nothing that he has not touched', async () => {
  const { page, id } = await openProgress('Liam', 'rival@demo.test')
  // Changes the preference from within the page and doesn't reload, so the figure has to switch to
  // pounds by itself.
  await page.evaluate(`qvCall('savePreferencesMetricSystem', { _imperialSystem: true })`)
  const weight = async () => (await stored(page, id)).evolution!.metrics![0]!
  await page.getByRole('figure', { name: 'Weight (lb)' }).waitFor()
  await press(page, 'Edit goal')
  await page.getByRole('textbox').fill('154.3')
  await press(page, 'Save')
  // Goals are stored in kilograms with two decimals: 154.3 lb × 0.45359 = 69.989, so 69.99.
  await expect.poll(weight).toMatchObject({ goal: 69.99 })

  await press(page, 'Record measurements')
  await field(page, 'Weight (lb)').fill('150')
  await field(page, 'Neck').fill('10')
  await press(page, 'Save')
  await page.getByText('The measurements are saved.').waitFor()
  const { checks, height } = (await stored(page, id)).evolution!
  // 150 lb become 68.04 kg and a neck of 10 in becomes 25.4 cm. The waist was left empty and is
  // stored as 0.
  expect(checks![0]).toMatchObject({ neck: 25.4, waist: 0, metrics: { [weightMetricId]: 68.04 } })

  await openClient(page, 'Liam', 'informacion')
  await press(page, 'Edit')
  await press(page, 'Save')
  await press(page, 'Save changes')
  await page.getByText('The profile is up to date.').waitFor()
  // Saving an untouched profile must not convert the height to and fro. For example, 170 cm shown
  // as 67 in would come back as 170.18. Hence the exact comparison with the value read before.
  expect((await stored(page, id)).evolution!.height).toBe(height)
})

test('photos: a half-filled set is not carried over, and a side photo is enough', async () => {
  const picture = 'public/img/bodySide.jpg'
  // The function uses a page that is declared further down. That works because it is first called
  // after the declaration has run.
  const choose = (side: string, file = picture) =>
    page.getByRole('group', { name: side }).locator('input').setInputFiles(file)
  const { page } = await openProgress('Eva')
  await tab(page, 'Photos')
  await press(page, 'Add photos')
  await choose('Front')
  await press(page, 'Cancel')
  await press(page, 'Leave')

  // Moves on to Emma without loading the application anew, so a front photo left over from Eva's
  // abandoned set would still be in memory and end up in Emma's.
  const id = await openClient(page, 'Emma', 'evolucion')
  await tab(page, 'Photos')
  await press(page, 'Add photos')
  // One byte above 10 MB. The file is refused, and the save after it must find no photo at all.
  await choose('Back', fileOfSize('me.jpg', 10 * 1024 * 1024 + 1, readFileSync(picture)))
  await press(page, 'Got it')
  await press(page, 'Save')
  await page.getByText('Add at least one photo.').waitFor()
  await choose('Side')
  await press(page, 'Save')
  await page.getByText('The photos are saved.').waitFor()
  // Sorted, because the order of the keys doesn't matter. A front or back key here would mean that
  // the abandoned or the refused photo had been saved too.
  expect(Object.keys((await stored(page, id)).evolution!.photos![0]!).sort()).toEqual(['date', 'id', 'side'])

  const viewer = page.getByRole('dialog').getByRole('img', { name: /^Side/ })
  await page.getByRole('button', { name: /^Side/ }).first().click()
  await viewer.waitFor()
  // Removes the set behind the viewer's back, as another session might. The open viewer has to
  // close by itself. With void, the script doesn't wait for the call to be answered.
  await page.evaluate(
    `{ const [{ id }] = Clients.get('${id}').evolution.photos; void qvCall('removePhotosForClient', { clientId: '${id}', id }) }`,
  )
  await viewer.waitFor({ state: 'detached' })
})

test('an award card is downloaded on the brand’s background', async () => {
  const { page } = await openProgress('Eva')
  await tab(page, 'Achievements')
  await page.getByRole('button', { name: '25 workouts' }).click()
  // Starts listening before the press, because a download that begins at once would otherwise be
  // missed.
  const [download] = await Promise.all([page.waitForEvent('download'), press(page, 'Download')])
  expect(download.suggestedFilename()).toBe('25 workouts.jpg')
  const card = sharp(await download.path())
  expect((await card.metadata()).format).toBe('jpeg')
  // Reads one pixel near the top left corner, whose first two bytes are red and green. JPEG alters
  // colours slightly, so the two are compared with each other and not with exact values.
  const [red, green] = await card.extract({ left: 5, top: 5, width: 1, height: 1 }).raw().toBuffer()
  expect(green).toBeGreaterThan(red!)
})
