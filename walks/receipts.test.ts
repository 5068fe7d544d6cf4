/*
 * These walks write receipts as the coach, from the form through a preview to the saved row, and
 * follow one of them through mail, print, payment and deletion. They share one application, and
 * the last walk switches the coach's currency to chf, so walks that expect euros have to run
 * before it. Amounts are compared as the page displays them.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { Application, foundBackend, openEva, press, type Window } from './application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

const openReceipts = () => app.openAs('coach@demo.test', '/pagos-externos')
const dialog = (page: Window) => page.getByRole('dialog').last()

/**
 * The form opens with one empty line, so "Add product" is pressed only from the second on, and the
 * last fields are those of the newest line.
 */
async function enter(page: Window, lines: [name: string, quantity: string, price: string][]): Promise<void> {
  for (const [place, [name, quantity, price]] of lines.entries()) {
    if (place > 0) await press(page, 'Add product')
    await page
      .getByRole('textbox', { name: /^Product/ })
      .last()
      .fill(name)
    await page.getByLabel('Quantity').last().fill(quantity)
    await page.getByLabel('Price').last().fill(price)
  }
}

async function command(page: Window, text: string, name: string): Promise<void> {
  await page.getByRole('row').filter({ hasText: text }).getByRole('button').click()
  await page.getByRole('menuitem', { name }).click()
}

/**
 * parseFloat stops at the first character that is not part of the number, which drops the currency
 * sign but would also cut a figure at a thousands comma.
 */
async function sumOf(page: Window, name: string): Promise<number> {
  return parseFloat(await page.getByRole('group', { name }).locator('.h1').innerText())
}

test('a receipt is written, mailed, printed, paid and deleted', async () => {
  const page = await openReceipts()
  // A product name made of markup has to appear as text wherever the receipt is shown.
  const markup = '<img src=x onerror=alert(1)>'
  await press(page, 'New receipt')
  await enter(page, [
    [markup, '2', '10.00'],
    ['Towel', '0', '0.001'],
  ])
  await press(page, 'Preview')
  // Three things are wrong: the quantity 0, the price 0.001 and the missing client.
  await expect.poll(() => dialog(page).getByRole('alert').count()).toBe(3)

  await page.getByLabel('Quantity').last().fill('1')
  // A decimal comma is accepted. The sum is 2 × 10.00 + 1 × 5.50 = 25.50, and 10% off leaves
  // 22.95.
  await page.getByLabel('Price').last().fill('5,50')
  await page.getByLabel('Discount', { exact: true }).fill('10')
  await dialog(page).getByPlaceholder('Choose…').fill('Eva')
  await page.getByRole('option', { name: /^Eva/ }).click()
  await press(page, 'Preview')
  // Used for the preview and again for the printed page, so both must show the same figures.
  const figures =
    /onerror=alert\(1\)>\s+2\s+10\.00 €[^]*Subtotal\s+25\.50 €\s+Discount\s+10%\s+Total\s+22\.95 €/
  await expect.poll(() => page.getByRole('article').innerText()).toMatch(figures)

  await press(page, 'Save')
  await press(page, 'Send by e-mail')
  await page.getByText('Sent to your client').waitFor()
  const mail = await (await fetch(`${app.url}/outbox`)).text()
  expect(mail).toMatch(/Payment method:.*Subtotal.*25\.50€.*22\.95€/s)

  // The wait is set up before the click, or the new window could open unnoticed.
  const opening = page.context().waitForEvent('page')
  await command(page, '22.95€', 'Download')
  expect(await (await opening).getByRole('article').innerText()).toMatch(figures)

  // Other receipts count towards these sums, so the walk compares differences and not fixed
  // totals.
  const [paid, open] = [await sumOf(page, 'Collected'), await sumOf(page, 'Outstanding')]
  await command(page, '22.95€', 'Change status')
  await press(page, 'Change status')
  // Adding decimals can leave a tiny rounding error, hence the approximate comparison.
  await expect.poll(() => sumOf(page, 'Collected')).toBeCloseTo(paid + 22.95)
  await expect.poll(() => sumOf(page, 'Outstanding')).toBeCloseTo(open - 22.95)

  await command(page, '22.95€', 'Delete')
  await press(page, 'Yes, delete')
  await expect.poll(() => sumOf(page, 'Collected')).toBe(paid)
  expect(page.errors).toEqual([])
})

test('a receipt written in a profile outlasts a failed save, and stands beside the invoices', async () => {
  const page = await app.openAs('coach@demo.test')
  await openEva(page)
  await page.getByRole('tab', { name: 'Payments' }).click()
  await page
    .getByRole('link', { name: /Download invoice/ })
    .first()
    .waitFor()
  await press(page, 'New receipt')
  // A quantity left empty counts as one, so the row below shows 10.5.
  await enter(page, [['Massage', '', '10.50']])
  await press(page, 'Preview')
  await app.withoutBackend(async () => {
    await press(page, 'Save')
    await page
      .getByText(/there was no connection/i)
      .last()
      .waitFor()
  })
  // After the failed save the preview is still open and can be saved again without retyping.
  await page.getByRole('article').getByText('Massage').waitFor()
  await foundBackend(page)
  await press(page, 'Save')
  await press(page, 'Later')
  await page.getByRole('row', { name: /Massage 10\.5 € Pending/ }).waitFor()
})

test('a price that was previewed in one currency is never saved in another', async () => {
  const page = await openReceipts()
  await press(page, 'New receipt')
  await enter(page, [['Massage', '1', '10.50']])
  await dialog(page).getByPlaceholder('Choose…').fill('Eva')
  await page.getByRole('option', { name: /^Eva/ }).click()
  await press(page, 'Preview')
  await page.getByRole('article').getByText('10.50 €').first().waitFor()
  // The currency changes behind the open preview, which must give way to the form. The price is
  // emptied, since 10.50 was meant in euros, while the product's name stays.
  await page.evaluate(`qvCall('saveCurrencyType', { selectedCurrency: 'chf' })`)
  await expect.poll(() => page.getByLabel('Price').inputValue()).toBe('')
  await expect.poll(() => page.getByRole('textbox', { name: 'Product' }).inputValue()).toBe('Massage')
})
