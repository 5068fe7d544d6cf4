/*
 * Checks how a professional's colours, logo, portrait and bottom menu are chosen, saved and passed
 * on to his clients. The tests share one application and read the brand colour from a style
 * property on the root element of the page. Several of them compare three stages: what the form or
 * its preview shows, what the professional's window uses after saving, and what a client's open
 * window receives without a reload.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, type Window } from '../application'
import { fileOfSize } from '../chosenFile'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const openLook = (email = 'coach@demo.test') => app.openAs(email, '/perfil?section=myPlatforms')
/**
 * Gives an empty string when the root element has no such property, which is how the logo test
 * sees that no colour was stored.
 */
const brandOf = (page: Window) =>
  page.evaluate(() => document.documentElement.style.getPropertyValue('--brand'))

/**
 * Waits for the message to come and also to go. Otherwise a second save could take the message of
 * the first for its own.
 */
async function save(page: Window, button: string): Promise<void> {
  await press(page, button)
  const done = page.getByText('is up to date')
  await done.waitFor()
  await done.waitFor({ state: 'detached' })
}

async function typeMainColour(page: Window, colour: string): Promise<void> {
  const field = page.getByLabel('Main colour', { exact: true })
  // Filling leaves the focus in the field; the blur then ends the entry, as leaving the field
  // would.
  await field.fill(colour)
  await field.blur()
}

test('a preset shows in the preview first, and after saving to the professional and his clients', async () => {
  const [page, eva] = [await openLook(), await app.openAs('eva@demo.test')]
  const previewBar = page.getByRole('img', { name: 'Preview: Your clients’ app' }).first().locator('header')
  await typeMainColour(page, '#123456')
  await page.getByLabel('Colours', { exact: true }).selectOption('Sand and burgundy')
  // This is #EEE8E3 in decimal: EE is 238, E8 is 232 and E3 is 227. The preview has it already,
  // while the page itself keeps the old brand until the save.
  expect(await previewBar.evaluate((bar) => getComputedStyle(bar).backgroundColor)).toBe('rgb(238, 232, 227)')
  expect(await brandOf(page)).toBe('#1f6f5c')

  await save(page, 'Save colours and logo')
  expect(await brandOf(page)).toBe('#EEE8E3')
  await expect.poll(() => brandOf(eva)).toBe('#EEE8E3')

  await page.getByLabel('Gradient').check()
  expect(await previewBar.evaluate((bar) => getComputedStyle(bar).backgroundImage)).toContain(
    'linear-gradient',
  )
  await save(page, 'Save style')
  await page.reload()
  await expect.poll(() => page.getByLabel('Gradient').isChecked()).toBe(true)
  // The preset was chosen by its label, but a select gives back the value of the option, here 3.
  await expect.poll(() => page.getByLabel('Colours', { exact: true }).inputValue()).toBe('3')
})

test('white and mistyped colours are replaced, and white is asked about', async () => {
  const page = await openLook('rival@demo.test')
  const shown = () => page.getByLabel('Main colour', { exact: true }).inputValue()
  await typeMainColour(page, '#GG0000')
  await page.getByText('such as #1F6F5C: #GG0000').waitFor()
  await typeMainColour(page, '#FFFFFF')
  // White is replaced in the field at once, but the stored brand stays #23395d until the question
  // is confirmed.
  await expect.poll(shown).toBe('#61CDFF')
  await press(page, 'Save colours and logo')
  await press(page, 'No, go back')
  expect(await brandOf(page)).toBe('#23395d')
  await press(page, 'Save colours and logo')
  await save(page, 'Confirm')
  expect(await brandOf(page)).toBe('#61CDFF')

  await typeMainColour(page, '#fff')
  await press(page, 'Save colours and logo')
  const refusal = page.getByText('This colour can’t be used')
  await refusal.waitFor()
  expect(await brandOf(page)).toBe('#61CDFF')

  // The warning that white text can't be read on white goes while the colour is typed, and not during the press.
  await refusal.waitFor({ state: 'detached' })
  await page.getByLabel('Main colour', { exact: true }).fill('aa3300')
  // The field still has the focus, so pressing the mouse button is what takes it away. If
  // something above the button vanished at that moment, the button would move during the 100 ms
  // before the release, and the click would be lost.
  await page.getByRole('button', { name: 'Save colours and logo' }).click({ delay: 100 })
  // The colour was typed without its # and is stored with it.
  await expect.poll(() => brandOf(page)).toBe('#aa3300')
})

test('a portrait that was only uploaded is kept when the colours are saved', async () => {
  const page = await app.openEmpty('/perfil')
  const portrait = page.getByRole('group', { name: 'Profile picture' })
  await portrait.locator('input[type=file]').setInputFiles('public/img/livesession1.jpg')
  const uploaded = await portrait.locator('button.picture img').getAttribute('src')
  // The profile's own save is not pressed before the tab is changed.
  await page.getByRole('tab', { name: 'My platforms' }).click()
  await save(page, 'Save colours and logo')
  await page.goto(`${app.url}/perfil`)
  await expect.poll(() => portrait.locator('button.picture img').getAttribute('src')).toBe(uploaded)
})

test('saving only a logo leaves the colours, and a file that is too large leaves the logo', async () => {
  const page = await app.openEmpty('/dashboard')
  await press(page, 'Colours and logo')
  const field = page.getByRole('group', { name: 'Your logo' })
  const choose = (file: string) => field.locator('input[type=file]').setInputFiles(file)
  await choose('public/img/livesession1.jpg')
  await save(page, 'Save')
  expect(await brandOf(page)).toBe('')

  await page.goto(`${app.url}/perfil?section=myPlatforms`)
  const logo = await field.locator('img').getAttribute('src')
  // 11 × 1024 × 1024 is 11,534,336, which is above the 10 MB that the message names.
  await choose(fileOfSize('logo.jpg', 11 * 1024 * 1024))
  await field.getByText('at most 10 MB').waitFor()
  await save(page, 'Save colours and logo')
  await expect.poll(() => field.locator('img').getAttribute('src')).toBe(logo)
  expect(await brandOf(page)).toBe('')
})

test("the bottom menu takes two or three features, and what is hidden leaves the client's bar", async () => {
  const [page, eva] = [await openLook(), await app.openAs('eva@demo.test')]
  const menu = page.getByRole('group', { name: 'Bottom menu' })
  const toggle = (name: string) => menu.getByRole('button', { name }).click()
  const videosTab = eva.getByRole('link', { name: 'Videos' })
  await toggle('Shop')
  await expect.poll(() => menu.getByRole('button', { pressed: true }).count()).toBe(3)
  await toggle('Nutrition')
  await toggle('Bookings')
  // Three entries were pressed and two have been switched off, which leaves one. Documents then
  // makes it two, and the menu can be saved.
  await press(page, 'Save menu')
  await page.getByText('One entry isn’t enough').waitFor()

  await toggle('Documents')
  // The tab has to be there first, or its absence after the save would prove nothing. A ticked box
  // means hidden.
  await videosTab.waitFor()
  await page.getByRole('checkbox', { name: 'Videos' }).check()
  await save(page, 'Save menu')
  await videosTab.waitFor({ state: 'detached' })
  await page.getByRole('checkbox', { name: 'Videos' }).uncheck()
  await save(page, 'Save menu')
  await videosTab.waitFor()

  await press(page, 'Sessions')
  await save(page, 'Yes, change it')
  await page.getByRole('button', { name: 'Sessions', pressed: true }).waitFor()
})
