/*
 * Gives the sign-up walks a phone's window size and short ways to fill fields and wait for text.
 */
import type { Window } from '../application'

export const phone = { viewport: { width: 360, height: 740 } }

/** Fills the visible text fields with these labels. */
export async function fill(page: Window, values: Record<string, string>): Promise<void> {
  // Part of a label is enough, in capitals or not.
  for (const [name, value] of Object.entries(values)) await page.getByRole('textbox', { name }).fill(value)
}

export const sees = (page: Window, text: string) =>
  page.getByText(text).filter({ visible: true }).first().waitFor()
