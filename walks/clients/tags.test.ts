/*
 * Walks through the page of tags: a name can be used once, and the details of a tag show its own
 * automation and not that of the tag opened before. It is a single test, and its steps build on
 * each other.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

test('a tag is named once, and each shows its own automations', async () => {
  const page = await app.openAs('coach@demo.test', '/clientes/etiquetas')
  const dialog = page.getByRole('dialog')
  const save = () => dialog.getByRole('button', { name: 'Save' }).click()
  const details = (tag: string) =>
    page.getByRole('row', { name: tag }).getByRole('button', { name: 'Details' }).click()

  await details('postparto')
  await expect.poll(() => dialog.getByRole('textbox').inputValue()).toContain('suelo pélvico')
  await dialog.getByRole('button', { name: 'Cancel' }).click()

  await page.getByRole('button', { name: 'New tag' }).click()
  const name = dialog.getByRole('textbox', { name: 'Tag' })
  // Spaces around the name and capitals make no difference, so this is the existing “vip”.
  await name.fill(' VIP ')
  await save()
  await page.getByText('You already have a tag with this name').waitFor()
  // The dialog stays open after the refusal, and a new name is enough. It is stored as “silver”.
  await name.fill('Silver')
  await dialog.getByRole('checkbox').first().check()
  await dialog.locator('textarea').fill('Welcome aboard')
  await save()
  await page.getByText('The tag “silver” has been created').waitFor()
  await page.keyboard.press('Escape')

  await details('silver')
  // The other tag's text was shown in this dialog earlier and must not linger.
  await expect.poll(() => dialog.getByRole('textbox').inputValue()).toBe('Welcome aboard')
  await dialog.getByRole('checkbox').first().uncheck()
  await save()
  await page.getByRole('row', { name: 'silver' }).getByRole('cell', { name: 'No', exact: true }).waitFor()
  expect(page.errors).toEqual([])
})
