/*
 * Drives the workout editor by clicks and typing, from a page that offers New workout, and leaves
 * the workout unsaved.
 */
import { press, type Window } from '../application'

export const editor = (page: Window) => page.locator('.workout-editor')

export async function beginWorkout(page: Window, name: string): Promise<void> {
  await press(page, 'New workout')
  await press(page, 'Start')
  await editor(page).getByLabel(/^Name/).fill(name)
  await editor(page)
    .getByLabel(/^Description/)
    .fill('Heavy and slow')
}

/**
 * The search is filled once; each pass clicks the same result, so 4 gives four lines.
 */
export async function addSquats(page: Window, times: number): Promise<void> {
  await page.locator('.exercises-column').getByRole('searchbox').fill('goblet squat')
  for (let time = 0; time < times; time++)
    await page.getByRole('button', { name: /^Add.*Goblet squat/i }).click()
}
