/*
 * Adds rolled oats through the food search, accepting the button labelled Add or Added, so it can
 * be called repeatedly.
 */
import { press, type Window } from '../application'

export async function addOats(page: Window): Promise<void> {
  await press(page, 'Add foods')
  await page.getByPlaceholder('Search foods').fill('rolled oats')
  await page
    .locator('dialog[open]')
    .last()
    .getByRole('button', { name: /^Add(ed:)? Rolled oats/ })
    .first()
    .click()
  await page.getByRole('button', { name: /^Done/ }).click()
}
