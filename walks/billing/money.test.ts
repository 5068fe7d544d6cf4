/*
 * Walks through the billing pages in real browser windows: refunds, the limit of clients, searches
 * and filters, an invoice download and two CSV reports. One application is started before the
 * first test and stopped after the last, so whatever a test saves is still there for the tests
 * after it. Steps act on a window and then wait for a text that proves the effect, while numbers
 * and field values are polled until they are right. Where several windows are open, an action in
 * one is checked in the others without a reload.
 */
import { readFile } from 'node:fs/promises'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { told } from '../alerts'
import { Application, press, tracked, type Window } from '../application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const dialog = (page: Window) => page.getByRole('dialog')
/**
 * Rows that are in the page but hidden are left out, so counts and `first()` speak of what the
 * user sees.
 */
const rows = (page: Window) => page.locator('tbody tr[role=row]:visible')
/**
 * The locator matches nothing until the card holds a digit, so a card that is still loading is
 * waited for and not read as NaN. `parseFloat` drops what follows the number: “12.5 €” gives 12.5.
 */
const figureIn = async (page: Window, card: string) =>
  parseFloat(await page.getByRole('region', { name: card }).locator('.h1', { hasText: /\d/ }).innerText())

test('a refund takes no more than is left, and a colleague, the balance and today’s report follow', async () => {
  const coach = await app.openAs('coach@demo.test', '/pagos/facturas')
  const trainer = await app.openAs('trainer@demo.test', '/pagos/facturas')
  const summary = await app.openAs('coach@demo.test', '/pagos/resumen')
  const balance = await figureIn(summary, 'Balance')
  // The colleague's list has to be loaded before the refund. Only then does the later check on
  // this window show that an open page follows the change.
  await rows(trainer).first().waitFor()

  await rows(coach)
    .filter({ hasText: /140€Paid.*José Navarro/ })
    .getByRole('button', { name: 'Refund' })
    .click()
  // Each refused amount leaves the dialog open, so the next one goes into the same field. “1.500”
  // fails for its three decimals, and 140.01 is one cent more than the invoice has left.
  for (const [typed, answer] of [
    ['', 'Check what you typed'],
    ['1.500', 'Enter an amount above 0, with two decimals at most.'],
    ['140.01', 'Enter an amount above 0 and up to 140'],
  ] as const) {
    await dialog(coach).getByLabel('Amount').fill(typed)
    await coach.keyboard.press('Enter')
    await coach.getByText(answer).first().waitFor()
  }
  // A comma is taken as the decimal sign: “19,99” has to be reckoned as the number 19.99.
  await dialog(coach).getByLabel('Amount').fill('19,99')
  await coach.keyboard.press('Enter')
  await coach.getByText('It may take a moment').waitFor()
  expect((await tracked(coach)).at(-1)?.properties).toMatchObject({ amound: 19.99 })

  // After the first refund 140 - 19.99 = 120.01 is left, and the colleague's dialog has to offer
  // just that. It stays open while the balance and the report are checked, and takes the second
  // refund at the end.
  await rows(trainer)
    .filter({ hasText: '140€ -- 19.99€ refunded' })
    .getByRole('button', { name: 'Refund' })
    .click()
  await trainer.getByText('up to 120.01 €').waitFor()
  // The summary was opened before the refund and is not reloaded, hence the poll. `toBeCloseTo`
  // allows a difference below 0.005, which absorbs the rounding of floating-point subtraction.
  await expect.poll(() => figureIn(summary, 'Balance')).toBeCloseTo(balance - 19.99)

  const settings = await app.openAs('coach@demo.test', '/perfil?section=documents')
  await settings.getByRole('region', { name: 'Billing report' }).getByRole('button').click()
  // The wait is set up before the click that starts the download, since an event that fires
  // earlier would be missed. A download with another name does not end the wait.
  const file = settings.waitForEvent('download', (one) =>
    /^billing_report_CN__\d{8}_\d{8}\.csv$/.test(one.suggestedFilename()),
  )
  await dialog(settings).getByRole('button', { name: 'Download' }).click()
  // A byte order mark may come first. The `s` flag lets `.*` run across lines, and `$` without the
  // `m` flag means the end of the text, so the refund of 19.99 must be the last entry. The
  // colleague's second refund therefore has to come after this check.
  expect(await readFile(await (await file).path(), 'utf8')).toMatch(
    /^\uFEFF?Credit note,.*-CN-01,.*,19\.99$/s,
  )

  // The refunds add up: 19.99 + 20 = 39.99, which the coach's open list has to show.
  await dialog(trainer).getByLabel('Amount').fill('20')
  await trainer.keyboard.press('Enter')
  await coach.getByText('140€ -- 39.99€ refunded').waitFor()
})

test('the free places follow the limit of clients', async () => {
  const coach = await app.openAs('coach@demo.test', '/pagos/resumen')
  // The limit is derived from the number of active clients, so exactly one place is free whatever
  // the demo data hold.
  const active = await figureIn(coach, 'Active clients')
  await press(coach, 'Edit')
  await coach.getByLabel('Limit').fill('abc')
  await press(coach, 'Save')
  await coach.getByText('must be a whole number').first().waitFor()
  await coach.getByLabel('Limit').fill(String(active + 1))
  await press(coach, 'Save')
  await told(coach, 'has been changed')
  await coach.getByText('Free places: 1').waitFor()
  await press(coach, 'Edit')
  await press(coach, 'No limit')
  // The state “hidden” is also reached when the text is no longer in the page at all.
  await coach.getByText('Free places').waitFor({ state: 'hidden' })
})

test('a search from a later page shows its first hits, and a failed load leaves them there', async () => {
  const coach = await app.openAs('coach@demo.test', '/pagos')
  await coach.getByRole('tab', { name: 'Invoices' }).click()
  // The search starts from page 3, because a page number that outlived it would ask for hits far
  // behind the first ones.
  await press(coach, '3')
  await coach.getByPlaceholder('Search by number').fill('149,90')
  await expect
    .poll(async () => (await rows(coach).allInnerTexts()).every((row) => row.includes('149.9')))
    .toBe(true)
  // `every` is true for an empty list, so the poll above would accept a search without hits. The
  // count rules that out and is compared again after the failed load.
  const hits = await rows(coach).count()
  expect(hits).toBeGreaterThan(0)

  await coach.getByRole('button', { name: / – / }).click()
  // The date picker's code is loaded from the backend too, so it is opened before the backend stops.
  const day = coach.getByRole('gridcell').getByText('15')
  // The same day is clicked once with the backend running and once while it is cut off. After the
  // second click the alert has to appear and the number of rows has to stay the same.
  await day.click()
  await app.withoutBackend(async () => {
    await day.click()
    await coach.getByRole('tabpanel').getByRole('alert').waitFor()
    await expect.poll(() => rows(coach).count()).toBe(hits)
  })
})

test('a phone narrows the movements in a dialog of its own', async () => {
  const coach = await app.openAs('coach@demo.test', '/pagos/resumen', {
    viewport: { width: 360, height: 740 },
  })
  await press(coach, 'Filter')
  await dialog(coach).getByLabel('Payout').check()
  await press(coach, 'Apply')
  await coach.getByRole('button', { name: 'Filter (1)' }).waitFor()
  await expect
    .poll(async () => (await rows(coach).allInnerTexts()).every((row) => row.includes('Payout')))
    .toBe(true)

  // The choice of payouts counts as one filter and leaves the dates open. The date typed next
  // makes “All dates” go away and brings the count to 2.
  await coach.getByRole('button', { name: 'All dates' }).waitFor()
  await coach.getByRole('button', { name: 'Filter (1)' }).click()
  await dialog(coach).getByRole('textbox', { name: 'From' }).fill('01/01/2020')
  await press(coach, 'Apply')
  await coach.getByRole('button', { name: 'All dates' }).waitFor({ state: 'detached' })
  // The window grows from a phone's width to a wide layout, and both filters set in the dialog
  // have to survive that.
  await coach.setViewportSize({ width: 1180, height: 820 })
  await coach.getByRole('button', { name: 'Filter (2)' }).waitFor()
})

test('an invoice is saved under its number', async () => {
  const coach = await app.openAs('coach@demo.test', '/pagos/facturas')
  const file = coach.waitForEvent('download')
  await rows(coach).first().getByRole('link').click()
  // The file's name without its ending has to be found in the text of the row that was clicked.
  const number = (await file).suggestedFilename().replace(/\.pdf$/, '')
  await expect.poll(() => rows(coach).first().innerText()).toContain(number)
})

test('what a plan pays a collaborator is kept', async () => {
  const coach = await app.openAs('coach@demo.test', '/perfil?section=documents')
  const pay = coach.getByLabel('Pay: Grupo reducido')
  await pay.fill('31,5')
  await press(coach, 'Save')
  await told(coach, 'have been saved')
  // The reload discards what the page holds, so the value read afterwards is the saved one: “31,5”
  // was typed and “31.5” comes back. The locator looks its field up anew at each use and so
  // outlives the reload.
  await coach.reload()
  await expect.poll(() => pay.inputValue()).toBe('31.5')
})

test('the report on collaborators reckons with the prices on screen, saved or not', async () => {
  // In Spain, spreadsheets expect semicolons between the cells, and commas in numbers.
  const coach = await app.openAs('coach@demo.test', '/perfil?section=documents', { locale: 'en-ES' })
  const prices = coach.getByLabel(/^Pay( \(first payment\))?: /)
  // `all()` does not wait but returns what is there at that moment, so the first field has to be
  // present before the loop.
  await prices.first().waitFor()
  for (const price of await prices.all()) await price.fill('7.5')
  await coach.getByRole('region', { name: 'Team report' }).getByRole('button', { name: 'Download' }).click()
  await dialog(coach).getByRole('textbox', { name: 'From' }).fill('01/01/2020')
  const file = coach.waitForEvent('download')
  await dialog(coach).getByRole('button', { name: 'Download' }).click()
  const csv = await readFile(await (await file).path(), 'utf8')
  // The pattern takes the number of payments before “EUR” and the pay after it: “;2;EUR;15;” gives
  // 15 / 2 = 7.5. A decimal comma becomes a point, as `Number('7,5')` is NaN. With the same price
  // in each field, a single quotient is expected, and a report without matching lines fails too,
  // because its set is empty.
  const paid = [...csv.matchAll(/;(\d+);EUR;([\d,]+);/g)].map(
    ([, payments, pay]) => Number(pay!.replace(',', '.')) / Number(payments),
  )
  expect(new Set(paid)).toEqual(new Set([7.5]))

  // The prices were never saved, so a reload has to bring back another value than 7.5.
  await coach.reload()
  await expect.poll(() => prices.first().inputValue()).not.toBe('7.5')
})
