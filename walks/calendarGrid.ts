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
