/*
 * Plants several faults in an open page at once and checks that `faultsOf` reports them, so that a
 * checker gone silent can't pass for faultless pages.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application } from '../application'
import { faultsOf } from './faults'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

test('each kind of fault is found where it was planted', async () => {
  const page = await app.open('/acceso')
  await page.locator('#password').waitFor()
  await page.evaluate(() =>
    document.body.insertAdjacentHTML(
      'beforeend',
      '<p style="width: 2000px">no.such.KEY, __name__ <b title="errors.unexpected">NaN</b></p><button></button>',
    ),
  )
  const found = (await faultsOf(page)).join('\n')
  const planted = ['scrolls sideways', 'no.such.KEY', '__name__', 'errors.unexpected', 'NaN', 'button-name']
  // What is left are the faults that went unnoticed, so a failure names them.
  expect(planted.filter((fault) => !found.includes(fault))).toEqual([])
})
