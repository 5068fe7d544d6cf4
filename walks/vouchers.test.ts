/*
 * Follows session vouchers from both sides: the coach gives, redeems, reactivates and renews them,
 * and Eva sees what is left. The tests share one backend and run in the order written, so changes
 * to her vouchers carry over. Only the last test moves the clock, which keeps the others on the
 * unmoved day.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { told } from './alerts'
import { Application, openEva, type Window } from './application'

let app: Application
beforeAll(async () => {
  app = await Application.start()
})
afterAll(() => app.stop())

async function openVouchers(): Promise<Window> {
  const page = await app.openAs('coach@demo.test')
  await openEva(page)
  await page.getByRole('tab', { name: /Plan/ }).click()
  return page
}

const entryOf = (page: Window, name: string) => page.getByRole('article', { name })
/**
 * Dialogs can lie on top of each other, so the button is looked for in the last one. The exact
 * name keeps a longer label from matching, and without an open dialog the click waits in vain.
 */
const press = (page: Window, name: string) =>
  page.getByRole('dialog').last().getByRole('button', { name, exact: true }).click()

test('a voucher is given, used up, and comes back from the history', async () => {
  const page = await openVouchers()
  await page.getByRole('button', { name: 'Add voucher' }).click()
  await page.getByLabel(/^Name/).fill('Duo')
  await page.getByLabel('Number of sessions').fill('2')
  await page.getByLabel('The voucher renews or expires').check()
  await page.getByLabel('Validity').selectOption({ label: 'Expires' })
  await page.getByLabel('When').selectOption({ label: 'A number of days after it is given' })
  await page.getByLabel('Number of days').fill('30')
  await press(page, 'Save')
  await told(page, 'The voucher has been added')

  const duo = entryOf(page, 'Duo')
  // Waiting for the message at the end makes sure that a session is stored before the next step
  // counts on it.
  const redeem = async (comment: string) => {
    await duo.getByRole('button', { name: 'Redeem a session' }).click()
    await page.getByLabel('Session date').fill('15/05/2025')
    await page.getByLabel('Comments').fill(comment)
    await press(page, 'Save')
    await told(page, 'The session has been redeemed')
  }
  await redeem('Legs')

  // After a dialog was left with Escape, the next one starts afresh. Only the choice whether to send mails is kept.
  await entryOf(page, 'Bono 10').getByRole('button', { name: 'Redeem a session' }).click()
  // This choice is the one that is kept. The session 'Arms' below therefore sends no mail, and the
  // outbox holds one message for two redeemed sessions.
  await page.getByLabel('Tell the client').uncheck()
  await page.getByLabel('Comments').press('Escape')
  await page.getByRole('alertdialog').getByRole('button', { name: 'Leave' }).click()
  await duo.getByRole('listitem').getByRole('button', { name: 'Edit' }).click()
  await page.getByLabel('Comments').fill('Legs and back')
  await press(page, 'Save')
  await told(page, 'The session has been updated')
  await duo.getByText('Legs and back').waitFor()
  // Editing a session uses up nothing: it is still one of two.
  await duo.getByText('1/2').waitFor()

  // The second of two sessions uses the voucher up, so from here on it has to be looked for in the
  // history.
  await redeem('Arms')
  await told(page, 'That was the last session')
  expect(await (await app.open('/outbox')).getByText('has been redeemed').count()).toBe(1)
  await page.getByRole('button', { name: /^History/ }).click()
  await duo.getByRole('button', { name: 'Reactivate' }).click()
  // The last entry is session 2, as the question confirms. Returning it takes the count from 2/2
  // back to 1/2.
  await duo.getByRole('listitem').getByRole('button', { name: 'Delete' }).last().click()
  await page.getByText('Session 2 from 15-05-2025').waitFor()
  await page.getByRole('button', { name: 'Return session' }).click()
  await told(page, 'The session is back on the voucher')
  await duo.getByText('1/2').waitFor()
  expect(page.errors).toEqual([])
})

test('an expired voucher gets a new day, and a renewing one is changed as a series', async () => {
  const page = await openVouchers()
  await page.getByRole('button', { name: /^History/ }).click()
  const expired = entryOf(page, 'Pilates, 5 clases')
  await expired.getByRole('button', { name: 'Reactivate' }).click()
  await expired.getByRole('button', { name: 'Change date' }).click()
  await expired.getByLabel('Expiry date').fill('01/03/2099')
  await press(page, 'Save')
  await told(page, 'The voucher’s expiry date has been changed')
  // The date was saved in the topmost dialog. Close then goes to the one that is left.
  await press(page, 'Close')
  await expired.getByText('01-03-2099').waitFor()

  const monthly = entryOf(page, 'Clases en grupo del mes')
  // Sessions in the list have Edit buttons too, so the first one is taken, which belongs to the
  // voucher.
  await monthly.getByRole('button', { name: 'Edit' }).first().click()
  await page.getByLabel('Number of sessions').fill('12')
  await press(page, 'Save')
  await page.getByLabel('This voucher and all its renewals').check()
  await press(page, 'Confirm')
  await told(page, 'The voucher has been updated')
  await monthly.getByText('/12').waitFor()
  // The message can come before the dialogs have gone, hence the poll.
  await expect.poll(() => page.getByRole('dialog').count()).toBe(0)
  expect(page.errors).toEqual([])
})

test('a client sees how many sessions are left, and when the others were used', async () => {
  const eva = await app.openAs('eva@demo.test', '/mas', { viewport: { width: 360, height: 740 } })
  await eva.getByRole('link', { name: 'Session vouchers' }).click()
  await eva.getByRole('region', { name: 'Available' }).getByText('5 left').waitFor()
  const history = eva.getByRole('region', { name: 'History' })
  await history.getByText('When you used it').last().click()
  await expect.poll(() => history.getByRole('listitem').count()).toBeGreaterThan(2)
  expect(eva.errors).toEqual([])
})

test('renewals that were stopped while a change of the voucher was being saved don’t begin again', async () => {
  app.command('clock', '50 days')
  const page = await openVouchers()
  await entryOf(page, 'Clases en grupo del mes').getByRole('button', { name: 'Edit' }).first().click()
  await page.getByLabel('Name').fill('Clases')
  await press(page, 'Save')
  // The question is left open on purpose. The renewals are stopped behind it, while the change
  // still waits to be confirmed.
  await page.getByLabel('This voucher and all its renewals').waitFor()
  // This is source text for the page, not for the test. The calls below append to it what they
  // need, such as the last voucher or a check of all.
  const ofSeries = `Clients.findOne({ 'personalData.name': 'Eva' }).subscriptionData.sessionVouchers
    .filter(({ seriesId }) => seriesId)`
  // The client's id is the second part of the path: '/clientes/abc/…' splits into '', 'clientes',
  // 'abc'.
  await page.evaluate(`(async () => {
    const clientId = location.pathname.split('/')[2]
    await qvCall('removeVoucherTasks', { clientId, voucherList: [${ofSeries}.at(-1)] })
  })()`)
  // The window must know of the stop before the change is confirmed, or the test would not show
  // which of the two prevails.
  await page.waitForFunction(`${ofSeries}.every(({ renew }) => !renew)`)
  await press(page, 'Confirm')
  await told(page, 'The voucher has been updated')
  // The new name has been saved, and renew has stayed empty although the form was opened before
  // the stop.
  expect(await page.evaluate(`${ofSeries}.map(({ name, renew }) => [name, renew])`)).toEqual([
    ['Clases', undefined],
  ])
})
