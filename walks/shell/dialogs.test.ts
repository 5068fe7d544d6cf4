/*
 * Goes through menus, questions and messages with the keyboard alone and checks where the focus is
 * after each has closed. The steps build on one another: a key goes to whatever has the focus, so
 * a focus that was lost makes the following step fail too.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, openEva } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

test('by keyboard, everything that opens gives the focus back to what opened it', async () => {
  const page = await app.openAs('coach@demo.test')
  await openEva(page)
  // Waits for one element that both has the focus and is a button of this name.
  const focused = (name: string) => page.locator(':focus').and(page.getByRole('button', { name })).waitFor()

  const row = page.getByRole('row', { name: 'Cenas' })
  await row.getByRole('button', { name: 'Actions' }).press('Enter')
  await page.getByRole('menuitem', { name: 'Delete' }).press('Enter')
  const question = page.getByRole('alertdialog')
  await question.waitFor()
  for (let i = 0; i < 5; i++) {
    await page.keyboard.press('Tab')
    // After the last button, Tab leads to the browser's own bar, but never to the page behind the dialog.
    await expect.poll(() => page.locator('main :focus').count()).toBe(0)
  }
  await page.keyboard.press('Escape')
  await question.waitFor({ state: 'detached' })
  await focused('Actions')

  // Enter goes to the focused element, so the menu opens again only if the focus really came back
  // to its button.
  await page.keyboard.press('Enter')
  await page.getByRole('menuitem', { name: 'Delete' }).press('Enter')
  await question.getByRole('button', { name: 'Delete' }).press('Enter')
  await page.getByRole('heading', { name: 'The note has been deleted' }).waitFor()
  await page.keyboard.press('Enter')
  await row.waitFor({ state: 'detached' })
  // The focus is now on the button of the next row.
  await focused('Actions')

  await page.getByRole('button', { name: 'New note' }).press('Enter')
  await page.getByRole('button', { name: 'Close' }).press('Enter')
  await focused('New note')
})
