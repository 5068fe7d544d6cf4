/*
 * Opens two pages as the coach, in one application that both tests share. The first test goes
 * through the sections and picks each option in turn; the second turns the outlines on, reloads,
 * and reads the browser's storage after turning them off.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application } from './application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

test('every sheet draws, and each section begins with its first', async () => {
  const page = await app.openAs('coach@demo.test', '/design-system')
  const chooser = page.locator('.chooser select')
  for (const section of ['Primitives', 'Elements', 'Components']) {
    await page.getByRole('button', { name: section }).click()
    await expect
      .poll(() => chooser.inputValue())
      .toBe(await chooser.locator('option').first().getAttribute('value'))
    for (const label of await chooser.locator('option').allTextContents()) {
      // `allTextContents` keeps the white space around a text, so the label is trimmed.
      await chooser.selectOption({ label: label.trim() })
      await page.locator('.chooser + *').waitFor()
    }
  }
  expect(page.errors).toEqual([])
})

test('the style resources show a program, and remember their outlines until they are switched off', async () => {
  const page = await app.openAs('coach@demo.test', '/style-resources')
  const stored = () => page.evaluate(`localStorage.getItem('jq-toggleState')`)
  await page.getByRole('button', { name: 'View program' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).first().click()
  await page.getByRole('button', { name: 'Outlines' }).click()
  // A reload drops what the page held in memory, so the class has to come from something that
  // outlasts it.
  await page.reload()
  await page.locator('body.shows-outlines').waitFor()
  await page.getByRole('button', { name: 'Outlines' }).click()
  expect(await stored()).toBe('[]')
})
