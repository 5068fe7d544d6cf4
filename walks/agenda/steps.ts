/*
 * Fills form fields by their exact label, so that “Date” does not also match a longer label;
 * callers give fillWhen the day as day/month/year.
 */
import type { Window } from '../application'

export const choose = (page: Window, name: string) => page.getByRole('radio', { name, exact: true }).check()
export const field = (page: Window, label: string) => page.getByLabel(label, { exact: true })

export async function fillWhen(page: Window, day: string, start: string, end: string): Promise<void> {
  await field(page, 'Date').fill(day)
  await field(page, 'Starts at').fill(start)
  await field(page, 'Ends at').fill(end)
}
