/*
 * Joins the club from the account menu, on a wide screen and on a phone. Membership lasts as long
 * as the shared application, so each test signs in with an account that hasn't joined yet.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press } from './application'
import { phone, sees } from './signUp/forms'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

test('the terms are ticked anew at each opening, and a member is not asked again', async () => {
  const page = await app.openAs('coach@demo.test', '/clientes/listado', { locale: 'es-ES' })
  const join = page.getByRole('dialog').getByRole('button', { name: 'Unirme al club' })
  const terms = page.getByRole('checkbox', { name: /términos/ })
  async function openEntry() {
    await page.getByRole('button', { name: /Marta/ }).click()
    await page.getByRole('link', { name: 'Quelvo Community' }).click()
  }
  await openEntry()
  await terms.check()
  await page.keyboard.press('Escape')
  await openEntry()
  // Closing the dialog forgets the tick and locks the button again. The address is still that of
  // the list, so the dialog opens on top of the page.
  expect([await terms.isChecked(), await join.isDisabled(), page.url()]).toEqual([
    false,
    true,
    `${app.url}/clientes/listado`,
  ])
  await page.getByRole('link', { name: /términos/ }).click()
  await sees(page, 'T&C PexoClub')

  await openEntry()
  await terms.check()
  await join.click()
  await sees(page, 'Ya eres miembro')
  await page.goBack()
  await openEntry()
  // For a member the same entry leads straight to the club, without the dialog.
  await page.waitForURL('**/pexoclub')
})

test('on a phone the menu gives way to the dialog', async () => {
  const page = await app.openAs('rival@demo.test', '/dashboard', { ...phone, locale: 'es-ES' })
  await page.getByRole('button', { name: 'Tu cuenta' }).click()
  await page.getByRole('link', { name: 'Quelvo Community' }).click()
  await page.getByRole('checkbox', { name: /términos/ }).check()
  await press(page, 'Unirme al club')
  await sees(page, 'Ya eres miembro')
})
