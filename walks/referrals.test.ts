/*
 * These walks follow a recommendation from the copied or shared link to the colleague's
 * registration and the reward shown for it. They run against one shared application, in several
 * languages of address and currency, and partly on a simulated phone. Where a link or message
 * would leave the page, the walk catches it and reads its content instead.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, press, tracked, type Window } from './application'
import { asked, openOnPhone } from './outside/simulatedPhone'
import { fill, phone, sees } from './signUp/forms'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const row = (page: Window, name: string) => page.getByRole('row', { name })

test('a colleague who registers with the copied link is listed, as pending until he pays', async () => {
  const page = await app.openEmpty('/recomendar', { permissions: ['clipboard-read'] })
  await sees(page, 'Nobody has registered')
  await press(page, 'Copy the link')
  await sees(page, 'Your link has been copied')
  expect((await tracked(page)).at(-1)?.event).toBe('PRO_MGM_LINK')
  // Only the path and the query are used below, so the link opens on the application under test
  // whatever host it names.
  const link = new URL(await page.evaluate(() => navigator.clipboard.readText()))

  const colleague = await app.open(link.pathname + link.search)
  await sees(colleague, 'Noa Keller has invited you')
  await fill(colleague, {
    'Business name': 'Río Yoga',
    'e-mail address': 'rio@x.test',
    password: 'secret',
  })
  await colleague.getByRole('checkbox').check()
  await press(colleague, 'Create account')
  await colleague.waitForURL('**/completar-registro')

  await page.reload()
  await row(page, 'Río Yoga').getByText('Pending').waitFor()
  // The payment is entered from outside the browser, so the list is reloaded to show the reward in
  // place of "Pending".
  app.command('account', 'paying', 'rio@x.test', '29.90')
  await page.reload()
  await row(page, 'Río Yoga').getByText('70€', { exact: true }).waitFor()
  // The link's code also leads to a public page, where the colleague appears by his initials only.
  await sees(await app.open(`/recomendados/${link.searchParams.get('ref')}`), 'RY')
})

test('a wrong code is shown to be mended', async () => {
  const page = await app.open('/acceso-usuarios-plataforma?aff=NOBODY')
  await sees(page, 'We don’t recognise this code')
  await expect.poll(() => page.getByLabel('Promotion code').inputValue()).toBe('NOBODY')
})

test('pounds stand before the amount, and a shared mail arrives whole', async () => {
  const page = await app.openAs('reedyoga@demo.test', '/dashboard')
  await page.getByRole('link', { name: 'Earn £70' }).first().click()
  await sees(page, 'you get £70 and they get £50')
  // Records the address instead of opening a mail program.
  await page.evaluate(`window.open = (address) => void (window.opened = address)`)
  await press(page, 'Invite')
  await page.getByRole('menuitem', { name: 'Email' }).click()
  const body = new URL(await page.evaluate<string>('window.opened')).searchParams.get('body')
  // An unencoded & or # would cut the text short, so the pattern runs to the closing blank lines.
  // Each `.*` stays within one line, since the dot does not match a line break.
  expect(body).toMatch(/^Hello!\n\n.*\n\n.*£50: http.*\?ref=\w{8}\n\n$/)
})

test('on a phone, a list with few rows has no pager', async () => {
  const page = await app.openAs('coach@demo.test', '/recomendar', phone)
  const pagers = page.getByText(/^1 to \d+ of \d+$/).filter({ visible: true })
  // The row must be there first: before the list has loaded, a count of 0 would prove nothing.
  await row(page, 'Irene Campos').waitFor()
  expect(await pagers.count()).toBe(0)

  await page.goto(`${app.url}/mgm/dashboard`)
  await page.getByRole('tab', { name: 'Ambassadors' }).click()
  await row(page, 'Eva Romero').waitFor()
  expect(await pagers.count()).toBe(0)

  await page.goto(`${app.url}/equipo`)
  await page.getByRole('radio', { name: 'Invitations' }).check()
  await row(page, 'Irene Salas').waitFor()
  expect(await pagers.count()).toBe(0)
})

// Each row gives the system, the list in which the shared link must turn up, and the target with
// which an outside address is opened.
test.each([
  ['Android', 'share', '_system'],
  ['iPhone', 'sheet', '_blank'],
] as const)('on %s the app shares in the way that works there', async (system, way, target) => {
  const page = await openOnPhone(app, 'coach@demo.test', '/recomendar', { system })
  // The browser's own share function is replaced by one that records the call as "sheet", beside
  // the calls the simulated phone records.
  await page.evaluate(`void (navigator.share = async (what) => void phone.asked.push(['sheet', what]))`)
  await press(page, 'Share another way')
  const shared = { share: await asked(page, 'share'), sheet: await asked(page, 'sheet') }
  expect(JSON.stringify(shared[way])).toMatch(/https:\/\/app\.quelvo\.example\/.*\?ref=\w{8}/)
  // Both ways are counted together, so sharing twice, or in the other way as well, fails.
  expect([...shared.share, ...shared.sheet]).toHaveLength(1)

  await press(page, 'Invite')
  await page.getByRole('menuitem', { name: 'WhatsApp' }).click()
  expect(await asked(page, 'inApp')).toEqual([
    [expect.stringContaining('/send?text='), target, 'location=yes'],
  ])
})
