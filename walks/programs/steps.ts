/*
 * Dialog helpers shared by the walks: modal dialogs can lie on one another, and the last in the
 * document counts as the top.
 */
import { expect } from 'vitest'
import { press, type Window } from '../application'

export const top = (page: Window) => page.locator('dialog:modal').last()
export const closed = (page: Window) => expect.poll(() => page.locator('dialog:modal').count()).toBe(0)

export async function openCard(page: Window, dayNumber: number, card: string): Promise<void> {
  await press(page, `New task for day ${dayNumber}`)
  // A card's name may fit several buttons; the first is taken.
  await top(page).getByRole('button', { name: card }).first().click()
}
