import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, type Window } from '../application'
import { addSquats, beginWorkout } from '../training/steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/** What has the focus, as people would name it; and whether they see it there. */
const focused = (page: Window) =>
  page.evaluate(() => {
    const element = document.activeElement as HTMLElement
    const { x, y, width, height } = element.getBoundingClientRect()
    const onTop = document.elementFromPoint(x + width / 2, y + height / 2)
    return {
      name: element.ariaLabel ?? element.textContent.trim(),
      isInSight: !!onTop && (element.contains(onTop) || onTop.contains(element)),
      hasRing: getComputedStyle(element).outlineStyle !== 'none',
    }
  })

const seen = (name: string) => ({ name, isInSight: true, hasRing: true })

test('the focus is somewhere when its button has gone, and on the heading of a new page', async () => {
  const page = await app.openAs('coach@demo.test', '/clientes/listado')
  await page.getByRole('link', { name: 'Library' }).press('Enter')
  await page.waitForURL('**/libreria/ejercicios')
  await expect.poll(() => focused(page)).toEqual(seen('Exercises'))

  await page.goto(`${app.url}/libreria/workouts`)
  await beginWorkout(page, 'Leg day')
  await addSquats(page, 3)
  for (const line of [0, 1])
    await page.locator('.exercise-line').nth(line).getByRole('checkbox').press('Space')
  await page.getByRole('button', { name: 'Superset', exact: true }).press('Enter')
  await expect.poll(() => focused(page)).toEqual(seen('Select all'))
  expect(page.errors).toEqual([])
})

test('no bar lies over what has the focus, however much a page is enlarged', async () => {
  const page = await app.openAs('coach@demo.test', '/libreria/workouts', {
    viewport: { width: 320, height: 256 },
  })
  await page.getByRole('row', { name: 'Espalda sana' }).waitFor()
  await page.getByRole('searchbox').focus()
  for (let press = 0; press < 20; press++) {
    await page.keyboard.press('Tab')
    expect(await focused(page)).toMatchObject({ isInSight: true, hasRing: true })
  }
})
