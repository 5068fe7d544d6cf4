/*
 * Finds a chat's message box and its messages by role, and sends text by pressing Enter in the
 * box.
 */
import type { Window } from '../application'

export const box = (page: Window) => page.getByRole('textbox', { name: 'Message' })
export const message = (page: Window, text: string) => page.getByRole('article').filter({ hasText: text })

export async function write(page: Window, text: string): Promise<void> {
  await box(page).fill(text)
  await box(page).press('Enter')
}
