/*
 * Walks through the pages where a client edits her own photos, measurements, profile and e-mail
 * address, and checks both what the pages say and what gets stored. One application is started for
 * all the tests, so they share its data, and openPhone opens each page as the same demo client.
 * The first and third test have her coach place a task, then look for it as completed on the start
 * page. The address change stands last because it moves the account away from the address that
 * openPhone uses.
 */
import { readFileSync } from 'node:fs'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, foundBackend, press, signIn } from '../application'
import { fileOfSize } from '../chosenFile'
import { openPhone, planner, sees } from './steps'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const photo = 'public/img/bodySide.jpg'

test('a side photo alone completes the task; one byte too many is refused', async () => {
  const id = await (await planner(app)).place(`{ type: 'bodyPhoto', title: 'Photos' }`)
  const eva = await openPhone(app, `/fotos/nuevas?task=${id}`)
  const side = eva.getByRole('group', { name: 'Side' }).locator('input')
  // 10 * 1024 * 1024 + 1 is 10,485,761 bytes, one more than 10 MiB. The notice has to be closed
  // with "Got it" before the same input takes the photo at its real size.
  await side.setInputFiles(fileOfSize('me.jpg', 10 * 1024 * 1024 + 1, readFileSync(photo)))
  await press(eva, 'Got it')
  await side.setInputFiles(photo)
  await press(eva, 'Save')
  await eva.waitForURL('**/fotos')
  await eva.goto(`${app.url}/inicio`)
  await eva.locator('.today [data-type=bodyPhoto]').getByLabel('Completed').waitFor()
})

test('she is asked before she leaves photos that are still being uploaded, also after Save', async () => {
  const eva = await openPhone(app, '/fotos')
  await eva.getByRole('link', { name: 'Add photos' }).click()
  let goOn!: () => void
  // A promise runs its executor at once, so goOn is assigned before anything can call it, which is
  // what the "!" above relies on.
  const waiting = new Promise<void>((resolve) => (goOn = resolve))
  await eva.route('**/*', async (route) => {
    // Reads pass, so pages still load, while every other request is held until goOn() is called.
    if (route.request().method() !== 'GET') await waiting
    await route.continue()
  })
  await eva.getByRole('group', { name: 'Side' }).locator('input').setInputFiles(photo)
  await press(eva, 'Save')
  await eva.goBack()
  await press(eva, 'Keep editing')
  // Save was pressed before the upload could finish, so the move to the photo list has to follow
  // without a second press.
  goOn()
  await eva.waitForURL('**/fotos')
})

test('what she measures on her own page completes the task that asks for it today', async () => {
  await (await planner(app)).place(`{ type: 'bodyStats', title: 'Measure' }`)
  const eva = await openPhone(app, '/medidas')
  await eva.locator('a[href*="nuevas?task="]').click()
  await eva.getByRole('textbox', { name: /^Weight/ }).fill('65')
  await press(eva, 'Save')
  await eva.waitForURL('**/medidas')
  await eva.goto(`${app.url}/inicio`)
  await eva.locator('.today [data-type=bodyStats]').getByLabel('Completed').waitFor()
})

test('a long nickname is refused, and neither leaving nor a failed save loses the new photo', async () => {
  const eva = await openPhone(app, '/editar-perfil')
  const stored = () => eva.evaluate<string>('Clients.findOne({}).imgId')
  await eva.getByLabel('Nickname').fill('x'.repeat(25))
  await sees(eva, 'A nickname can have up to 24 characters.')
  const before = await stored()
  // The wait starts before the file is chosen, since a quick response could otherwise pass
  // unnoticed.
  const uploaded = eva.waitForResponse((response) => response.request().method() !== 'GET')
  await eva.locator('input[type=file]').setInputFiles(photo)
  await uploaded
  await eva.getByRole('progressbar').waitFor({ state: 'detached' })
  // The 25 characters entered above are one over the limit and would block the save.
  await eva.getByLabel('Nickname').fill('')
  await press(eva, 'Back')
  await press(eva, 'Keep editing')
  await app.withoutBackend(async () => {
    await press(eva, 'Save')
    await sees(eva, /there was no connection/i)
  })
  await foundBackend(eva)
  await press(eva, 'Save')
  await expect.poll(stored).not.toBe(before)
  expect(await eva.evaluate('Clients.findOne({}).personalData.nickName')).toBe('Eva R.')
})

test('she changes her address to a free one, and logs in with it once she has confirmed it', async () => {
  const eva = await openPhone(app, '/editar-perfil')
  await press(eva, 'Change e-mail')
  await eva.getByLabel('Current password').fill('demo1234')
  await eva.getByLabel('New e-mail address').fill('coach@demo.test')
  await press(eva, 'Confirm')
  await sees(eva, 'There is already an account with this e-mail address.')
  await eva.getByLabel('New e-mail address').fill('Eva.new@demo.test')
  await press(eva, 'Confirm')
  await sees(eva, 'We’ve sent a link to your new address eva.new@demo.test.')
  await press(eva, 'OK')
  // Until the mailed link is opened, the page goes on showing the old address.
  await sees(eva, 'eva@demo.test')

  await eva.goto(await app.mailedLink())
  await eva.getByLabel('Password', { exact: true }).fill('demo1234')
  await press(eva, 'Confirm and log in')
  await eva.waitForURL((url) => !url.pathname.includes('nuevo-correo'))

  await eva.goto(`${app.url}/mas`)
  await press(eva, 'Log out')
  await eva.waitForURL('**/acceso-clientes')
  await signIn(eva, 'eva.new@demo.test')
  await eva.locator('.day-card').first().waitFor()
  expect(eva.errors).toEqual([])
})
