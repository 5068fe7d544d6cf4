/*
 * Checks which menu each role gets at two widths, and that signing out leaves no trace of one team
 * for the next. Both walks share one application and read what is really on the screen, so order
 * and wording of the menus count.
 */
import type { Page } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, signIn } from './application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * The two widths differ by a single pixel, 768 against 767, to pin down the exact point at which
 * the menu changes.
 */
const wide = { width: 768, height: 900 }
const phone = { width: 767, height: 900 }

async function mainMenu(page: Page): Promise<string[]> {
  const links = page.getByRole('navigation', { name: 'Main menu' }).getByRole('link')
  // `allInnerTexts` does not wait and would return an empty list while the menu is still loading.
  await links.first().waitFor()
  return links.allInnerTexts()
}

test.each([
  ['coach', 'Clients Team Library Agenda Payments', 'Clients Agenda Library Business Chat'],
  ['trainer', 'Clients Library Agenda', 'Clients Agenda Library Chat'],
  ['eva', 'Training Nutrition Goals Videos Agenda More', 'Videos Agenda More'],
])('%s finds his own menu on a wide screen and on a phone', async (who, onWide, onPhone) => {
  const page = await app.openAs(`${who}@demo.test`, '/', { viewport: wide })
  expect((await mainMenu(page)).join(' ')).toBe(onWide)
  await page.setViewportSize(phone)
  expect((await mainMenu(page)).join(' ')).toBe(onPhone)
  expect(page.errors).toEqual([])
})

test('by keyboard a professional changes the language and signs out, and leaves nothing to the next team', async () => {
  const page = await app.openAs('coach@demo.test')
  const account = page.getByRole('button', { name: 'Your account' })
  await account.press('Enter')
  await page.getByRole('button', { name: 'Español' }).press('Enter')
  await page.getByRole('link', { name: 'Clientes' }).waitFor()
  await page.getByRole('button', { name: 'Cerrar sesión' }).press('Enter')
  await page.waitForURL('**/acceso')

  // The same window is used again without clearing anything, so data left in memory or in
  // `localStorage` would show up below.
  await signIn(page, 'rival@demo.test')
  await page.getByText('Daniel').first().waitFor()
  const left = await page.evaluate(
    () => document.body.innerText + document.title + JSON.stringify(localStorage),
  )
  expect(left).not.toMatch(/Marta|Iglesias|Estudio Norte/)
  expect(page.errors).toEqual([])
})
