/*
 * Opens the business dashboard and checks that its charts, drawers and tabs agree with one
 * another. A test chooses a period or a tab, opens a list from a bar or a button, and compares the
 * drawer's heading, paging or links with what was chosen. The drawer is closed with Escape before
 * the next one is opened. The browser's time zone is moved in one test, and another uses an
 * account that has no data yet.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, tracked, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

/** Waits until the chart has all bars: a bar that is pressed before may become another day's under the press. */
async function showMonth(page: Window, chart: string) {
  await page.getByLabel('Period').selectOption({ label: 'Last 30 days' })
  const bars = page.getByRole('table', { name: chart }).getByRole('button')
  // Positions count from 0, so `nth(29)` is the last of 30 bars. Being attached is enough, as the
  // table need not be visible.
  await bars.nth(29).waitFor({ state: 'attached' })
}

const drawer = (page: Window) => page.getByRole('dialog')

/** Picks a bar by keyboard, in the table that stands in for the chart. */
async function pickBar(page: Window, chart: string) {
  await page.getByRole('table', { name: chart }).getByRole('button').last().focus()
  await page.keyboard.press('Enter')
}

test('a drawer begins on its first page, and going back from a client finds the tab and the period', async () => {
  const page = await app.openAs('coach@demo.test', '/dashboard-business')
  await page.getByRole('tab', { name: 'Clients' }).click()
  // The tab has to be selected before the next step, because the fields below belong to its panel.
  await page.getByRole('tab', { name: 'Clients', selected: true }).waitFor()
  await page.getByLabel('Show', { exact: true }).selectOption({ label: 'All clients' })
  await showMonth(page, 'All clients')
  await pickBar(page, 'All clients')
  // 41 clients in pages of 20 make three pages: 1 to 20, 21 to 40, and 41 alone. Page 3 is left
  // open on purpose, since the drawer opened after it has to start again at 1.
  await drawer(page).getByRole('button', { name: '3', exact: true }).click()
  await drawer(page).getByText('41 to 41 of 41').waitFor()
  await page.keyboard.press('Escape')
  await pickBar(page, 'All clients')
  await drawer(page).getByText('1 to 20 of 41').waitFor()
  await page.keyboard.press('Escape')

  await page.getByRole('button', { name: '2 Deleted' }).click()
  await expect
    .poll(() => drawer(page).getByRole('link').first().getAttribute('href'))
    .toBe('mailto:lorena.pastor@demo.test')
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: 'Not signed up yet' }).click()
  await drawer(page).getByRole('link', { name: 'Hannah' }).click()
  await page.waitForURL(/section=payments/)
  // Going back has to restore two choices that were made before the client was opened: the tab,
  // and the period, whose option “Last 30 days” has the value 30.
  await page.goBack()
  await page.getByRole('tab', { name: 'Clients', selected: true }).waitFor()
  await expect.poll(() => page.getByLabel('Period').inputValue()).toBe('30')
})

test('a list names the day of its bar, also when the professional is on the other side of the world', async () => {
  // Kiritimati is 14 hours ahead of UTC, so for more than half of each day the date there is
  // already the next one. If the bar and the list reckoned in different zones, their days would
  // differ.
  const farAway = { timezoneId: 'Pacific/Kiritimati' }
  const page = await app.openAs('coach@demo.test', '/dashboard-business?section=client', farAway)
  const day = await page.getByRole('table', { name: 'New clients' }).getByRole('button').last().innerText()
  await pickBar(page, 'New clients')
  await drawer(page)
    .getByText(`Clients - ${day.replace(/(\d+)$/, '20$1')}`)
    .waitFor()
})

test('the period holds for all tabs, and a product and a state of receipts open their lists', async () => {
  const page = await app.openAs('coach@demo.test', '/dashboard-business')
  // The period is set once, on the first tab, and read again on the tab “Service” at the end.
  await showMonth(page, 'Daily balance')
  await page.getByRole('button', { name: /^Pending/ }).click()
  await drawer(page)
    .getByText(/^Last 30 days: [\d.]+€$/)
    .waitFor()
  await page.keyboard.press('Escape')
  await page
    .getByRole('region', { name: 'Plans and products sold' })
    .getByRole('button', { name: 'Open' })
    .first()
    .click()
  // The pattern spans the whole heading. It leaves the amounts open and accepts “1 sale” as well
  // as “2 sales”.
  await drawer(page)
    .getByText(/^Last 30 days: \d+ sales? - [\d.]+€$/)
    .waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('tab', { name: 'Service' }).click()
  await page.getByText('Compliance by activity').waitFor()
  await expect.poll(() => page.getByLabel('Period').inputValue()).toBe('30')
  // The events are joined into one line of JSON, so a single pattern checks that the three names
  // occur in this order, whatever lies between them.
  expect(JSON.stringify(await tracked(page))).toMatch(/FINANCE_VIEW.*DATA_FILTER.*SERVICES_VIEW/i)
})

test('a newcomer sees samples that take no clicks, under the way to his first receipt', async () => {
  const page = await app.openEmpty('/dashboard-business')
  const receipts = page.getByRole('region', { name: 'Other payments by status' })
  // Content marked `inert` takes neither clicks nor focus. The link pressed next is in the same
  // region but has to lie outside that part, or the click would not get through.
  await receipts.locator('[inert]').getByText('480€').last().waitFor()
  await receipts.getByRole('link', { name: 'Create a receipt' }).click()
  await page.waitForURL(/pagos-externos/)
})
