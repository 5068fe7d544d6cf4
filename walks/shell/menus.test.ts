/*
 * Checks which menu people get by their role and the width of the window, that the phone's menu
 * leads on and opens again, and that the account menu logs out and changes the language.
 * `mainMenu` joins the texts of the links into one string, so their order and number are compared
 * along with the words. The windows belong to a single application, so what a test stores for an
 * account lasts into the next.
 */
import type { Locator, Page } from 'playwright-core'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/**
 * The two widths lie on either side of the change: 768 pixels still give the wide menu, 767 the
 * phone's.
 */
const wide = { width: 768, height: 900 }
const phone = { width: 767, height: 900 }

/**
 * Returns a polled expectation that reads the links anew at each attempt, so a menu that is drawn
 * late or changes is no obstacle.
 */
const textsOf = (links: Locator) => expect.poll(async () => (await links.allInnerTexts()).join(' '))
/**
 * Roles are looked up among what is accessible, so a bar hidden at this width adds no links.
 */
const mainMenu = (page: Page) =>
  textsOf(page.getByRole('navigation', { name: 'Main menu' }).getByRole('link'))

// On the phone, the coach's last link has a further text after a line break. `allInnerTexts` keeps
// that break, so it stands in the expected string.
test.each([
  [
    'coach',
    'Clients Team Library Calendar Payments',
    'Clients Calendar Library Business Chat\n, something new',
  ],
  ['trainer', 'Clients Library Calendar', 'Clients Calendar Library Chat'],
  ['eva', 'Calendar Nutrition Progress Videos Calendar More', 'Videos Calendar More'],
])('%s finds his own menu on a wide screen and on a phone', async (who, onWide, onPhone) => {
  const page = await app.openAs(`${who}@demo.test`, '/', { viewport: wide })
  await mainMenu(page).toBe(onWide)
  // The window is resized without a reload: the page has to change its menu while it is open.
  await page.setViewportSize(phone)
  await mainMenu(page).toBe(onPhone)
  expect(page.errors).toEqual([])
})

test('on a phone the other pages of a section are behind its menu', async () => {
  const page = await app.openAs('trainer@demo.test', '/', { viewport: phone })
  await page.getByRole('link', { name: 'Calendar' }).click()
  await page.getByRole('button', { name: 'Menu', exact: true }).click()
  const menu = page.getByRole('dialog', { name: 'Menu' })
  await textsOf(menu.getByRole('link')).toBe('Calendar Sessions Scheduled Appointments Activity')
  await menu.getByRole('link', { name: 'Appointments' }).click()
  await page.waitForURL('**/appointments')
  // `hidden` is reached by a menu that is removed as well as by one that stays in the document
  // unseen.
  await menu.waitFor({ state: 'hidden' })
  await page.getByRole('link', { name: 'Back' }).click()
  await page.waitForURL('**/dashboard')
  expect(page.errors).toEqual([])
})

test('the phone’s menu still opens after it has led to a page without bars', async () => {
  const page = await app.openAs('coach@demo.test', '/clientes/listado', { viewport: phone })
  const menu = page.getByRole('dialog', { name: 'Menu' })
  // The collection fills some time after the page has loaded. Until then `findOne` gives nothing,
  // and reading its `_id` would throw.
  await page.waitForFunction('Clients.findOne({})')
  const id = await page.evaluate('Clients.findOne({})._id')
  await page.goto(new URL(`/clientes/${String(id)}/informacion`, page.url()).href)
  // Goes to the chat and back twice and then opens the menu a third time, so that something left
  // over from an earlier round would show.
  for (let round = 0; round < 2; round++) {
    await page.getByRole('button', { name: 'Menu', exact: true }).click()
    await menu.getByRole('link', { name: 'Chat' }).click()
    // The chat has no such bar, so its disappearance tells that the page has changed. Going back
    // earlier could leave the wrong page.
    await page.locator('#topNavMobile').waitFor({ state: 'detached' })
    await page.goBack()
  }
  await page.getByRole('button', { name: 'Menu', exact: true }).click()
  await menu.waitFor()
  expect(page.errors).toEqual([])
})

test('a tablet has the phone’s bars in the payments, and only there', async () => {
  // At 820 pixels the window is wider than the 768 that give the wide menu elsewhere, so the
  // phone's bars here are due to the section and not to the width.
  const page = await app.openAs('coach@demo.test', '/pagos', { viewport: { width: 820, height: 1180 } })
  await page.getByRole('button', { name: 'Menu', exact: true }).waitFor()
  await expect.poll(() => page.locator('.side-menu').count()).toBe(0)
  await page.getByRole('link', { name: 'Library' }).click()
  await page.locator('.side-menu').waitFor()
  await mainMenu(page).toBe('Clients Team Library Calendar Payments')
  expect(page.errors).toEqual([])
})

test('a client logs out from his tasks and comes to his own door', async () => {
  const page = await app.openAs('eva@demo.test', '/', { viewport: wide })
  await page.getByText('Today', { exact: true }).first().waitFor()
  await page.getByRole('button', { name: 'Your account' }).click()
  await page.getByRole('button', { name: 'Log out' }).click()
  // Clients have a sign-in page of their own, and logging out must lead there.
  await page.waitForURL('**/acceso-clientes')
  expect(page.errors).toEqual([])
})

// This test has to be the last, because the coach's language stays German.
test('the keyboard alone changes the language of every menu', async () => {
  const page = await app.openAs('coach@demo.test')
  await page.getByRole('button', { name: 'Your account' }).press('Enter')
  await page.getByRole('button', { name: 'Deutsch' }).press('Enter')
  await page.getByRole('link', { name: 'Kunden', exact: true }).first().waitFor()
  // Closing the menu has to give the focus back to the button that opened it. Its label is German
  // by now, which shows that the bar was translated too.
  await page.keyboard.press('Escape')
  const focused = () => page.evaluate(() => document.activeElement?.getAttribute('aria-label'))
  await expect.poll(focused).toBe('Dein Konto: Marta')
  expect(page.errors).toEqual([])
})
