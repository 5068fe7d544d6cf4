import type { Locator } from 'playwright-core'
import type { Window } from './application'

export const cell = (page: Window, day: string) => page.locator(`[role=cell][data-date="${day}"]`)

export async function middleOf(element: Locator): Promise<{ x: number; y: number }> {
  const { x, y, width, height } = (await element.boundingBox())!
  return { x: x + width / 2, y: y + height * 0.8 }
}

export async function drag(page: Window, from: Locator, to: Locator): Promise<void> {
  await page.locator('dialog[open]').waitFor({ state: 'detached' })
  // Wait until the item stands still: the grid places its items only after measuring them.
  await from.hover({ trial: true })
  const [start, end] = [await middleOf(from), await middleOf(to)]
  await page.mouse.move(start.x, start.y)
  await page.mouse.down()
  await page.mouse.move(end.x, end.y, { steps: 8 })
  await page.mouse.up()
}

/** A row of half an hour, in the views that have hours. */
export const slot = (page: Window, time: string) => page.locator(`[data-time="${time}:00"]`).last()

/** Marks the hours of a single day, from one slot to another, which is marked too. */
export async function markHours(page: Window, first: string, last: string): Promise<void> {
  // The hover is forced because the day's column covers the slots.
  await slot(page, first).hover({ force: true })
  await page.mouse.down()
  const { x, y } = await middleOf(slot(page, last))
  await page.mouse.move(x, y, { steps: 8 })
  await page.mouse.up()
}
