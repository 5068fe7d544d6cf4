/*
 * Checks that somebody who presses the same spot three times in a row gets no further than with
 * one press, on a desktop and on a phone. The presses are sent through the browser's debugging
 * protocol to a point of the screen, not to an element, so the later ones hit whatever has
 * appeared there by then. Afterwards the question about deleting must still be there to be
 * cancelled, and the workout must still be there to be saved.
 */
import type { BrowserContextOptions, Locator, Page } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application } from '../application'
import { planner } from '../home/steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const screens: [string, BrowserContextOptions][] = [
  ['a desktop', {}],
  ['a phone', { viewport: { width: 360, height: 740 }, hasTouch: true, isMobile: true }],
]
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last()

/**
 * Presses three times like an impatient person, without waiting for what each press sets off. The page is told the
 * time of each press, so that they don't seem slower on a busy machine.
 */
async function pressThrice(page: Page, control: Locator): Promise<void> {
  // A trial click waits until the button is visible, at rest and uncovered, but doesn't press it.
  // Only then is its box worth measuring.
  await control.click({ trial: true })
  const box = (await control.boundingBox())!
  const place = { x: box.x + box.width / 2, y: box.y + box.height / 2 }
  const hand = await page.context().newCDPSession(page)
  const isTouch = await page.evaluate(() => matchMedia('(pointer: coarse)').matches)
  const sent: Promise<unknown>[] = []
  const start = Date.now() / 1000
  for (let clickCount = 1; clickCount <= 3; clickCount++) {
    // The protocol counts in seconds, so the presses are told to come 0.25, 0.5 and 0.75 seconds
    // after the start, whenever they really arrive.
    const timestamp = start + clickCount / 4
    if (isTouch)
      sent.push(
        hand.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [place], timestamp }),
        hand.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp }),
      )
    else
      for (const type of ['mousePressed', 'mouseReleased'] as const) {
        const press = { type, button: 'left', clickCount, timestamp, ...place } as const
        sent.push(hand.send('Input.dispatchMouseEvent', press))
      }
    await new Promise((resolve) => setTimeout(resolve, 250))
  }
  // The answers are awaited only here, because waiting for each within the loop would slow down
  // the next press.
  await Promise.all(sent)
}

test.each(screens)('on %s, pressing again deletes nothing and ends no workout', async (_, screen) => {
  const coach = await app.openAs('coach@demo.test', '/clientes/etiquetas', screen)
  const tag = coach.getByRole('row', { name: 'postparto' })
  await pressThrice(coach, tag.getByRole('button', { name: 'Delete' }))
  await button(coach, 'Cancel').click()
  // The row is still in the list, so neither of the extra presses has confirmed the deletion.
  await tag.waitFor()

  const { place } = await planner(app)
  const task = await place(
    `{ type: 'workout', title: 'Core', workout: { name: 'Core', description: '', exercises: [] } }`,
  )
  const eva = await app.openAs('eva@demo.test', `/entrenamiento?task=${task}`, screen)
  await pressThrice(eva, button(eva, 'Train now'))
  await button(eva, 'Save').click()
  await eva.getByText('How did it go?').waitFor()
  expect([...coach.errors, ...eva.errors]).toEqual([])
})
