/*
 * Runs the billing methods through pages opened as different users, against a shop that is built
 * anew for each test. Two purchases precede every test, and the tests start from the invoices that
 * these leave behind. They check how much may be refunded and by whom, which records each user
 * sees, how days are bounded, and which settings are accepted. Where a right or a limit has to be
 * set up or verified, they go to the stored records directly.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import type { TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'
import { openShop } from '@backend/testing/shop'
import { beginAt } from '@backend/testing/today'

let shop: Awaited<ReturnType<typeof openShop>>
/** The sales are made late that evening in Mexico City, when it is the next day in UTC. */
const day = '2041-03-15'
// 23:30 at six hours behind UTC is 05:30 UTC on the 16th, so a day reckoned in UTC would miss
// these sales.
beginAt(new Date(`${day}T23:30-06:00`))

beforeEach(async () => {
  shop = await openShop()
  await shop.buy('eva', 'Gold')
  await shop.buy('max', 'Check')
})
afterEach(() => shop.backend.stop())

const invoicesOf = async (page: TestPage) =>
  (await page.call('stripeInvoicesListWithOptionalDateFilters', {})).data
/**
 * Both dates are the same, so the report comes back empty unless the last day is included.
 */
const thatDay = () => ({ startDate: new Date(day), endDate: new Date(day) })

test('no more than what is left is refunded, and nothing by another team', async () => {
  const { backend, ann, stripeAccount } = shop
  const rob = await backend.open('rob')
  const { id: invoiceId } = (await invoicesOf(ann)).find(({ total }) => total === 2000)!
  // The account can be replaced, because the method compares it with the account of the caller's
  // own team before it looks for the invoice.
  const refund = (page: TestPage, amount: number, account = stripeAccount) =>
    page.call('createCreditNote', { invoiceId, stripeAccount: account, amount })

  // Rob fails in two ways: with Ann's account because it isn't his, and with his own because the
  // invoice isn't found there.
  await refused(refund(rob, 1), 'not-allowed')
  await refused(
    refund(rob, 1, backend.service.records.Professionals.get('rob')!.paymentsData!.stripe_user_id),
    'not-found',
  )
  await refused(rob.call('stripeCreateLoginLink', stripeAccount), 'not-allowed')
  await refund(ann, 1999)
  // Of 2000, 1999 are refunded, so 1 is left: asking for 2 fails, and the failed attempt must not
  // use up that 1.
  await refused(refund(ann, 2), 'not-refundable')
  await refund(ann, 1)
})

test('a collaborator with the right refunds his own clients’ payments, the leader also those of deleted ones', async () => {
  const { backend, ann, stripeAccount, clientOf } = shop
  const col = await backend.open('col')
  const invoices = await invoicesOf(ann)
  const refund = (page: TestPage, client: 'eva Ro' | '=max Ro') => {
    const { id: invoiceId } = invoices.find(({ customer_name }) => customer_name === client)!
    return page.call('createCreditNote', { invoiceId, stripeAccount, amount: 1 })
  }
  // Switches the collaborators' right in the leader's preferences, straight in the store.
  const grant = (accessPlanAndProducts: boolean) =>
    backend.service.run(({ store }) =>
      store.Professionals.update('ann', { 'preferences.colab': { accessPlanAndProducts } }),
    )

  await grant(false)
  await refused(refund(col, 'eva Ro'))
  await grant(true)
  await refund(col, 'eva Ro')
  // The right alone isn't enough, since max is not among this collaborator's clients.
  await refused(refund(col, '=max Ro'))
  await ann.call('removeClient', { clientId: clientOf('eva')._id })
  // The same refund worked before the removal. Without the client's record only the leader's role
  // still opens the invoice.
  await refused(refund(col, 'eva Ro'))
  await refund(ann, 'eva Ro')
})

test('the whole team’s open lists hear of each purchase and each refund', async () => {
  const { backend, ann, stripeAccount, buy } = shop
  const col = await backend.open('col')
  await col.subscribe('appEvents')
  const latest = () => col.records.appEvents.findOne({ event: 'stripe.invoice.refresh' })?._id
  const invoiceId = (await invoicesOf(ann))[0]!.id
  for (const pay of [
    () => buy('ida', 'Check'),
    () => buy('ida', 'Silver'),
    () => ann.call('createCreditNote', { invoiceId, stripeAccount, amount: 1 }),
  ]) {
    // Read before paying, since the event is recognised only by its changed id. Each purchase or
    // refund is awaited before the next begins, so one event can't pass for two.
    const before = latest()
    await pay()
    await expect.poll(latest).not.toBe(before)
  }
})

test('a collaborator sees his own clients’ invoices; other teams see nothing, with an account or without', async () => {
  expect(await invoicesOf(await shop.backend.open('col'))).toMatchObject([{ customer_name: 'eva Ro' }])
  for (const name of ['rob', 'noa']) {
    const page = await shop.backend.open(name)
    // Names the other team's account on purpose: the method ignores this field and uses the
    // account of the caller's team.
    const asked = { stripeUserId: shop.stripeAccount }
    expect(await invoicesOf(page)).toEqual([])
    expect(await page.call('stripeBalanceTransactionListWithOptionalDateFilters', asked)).toEqual({
      data: [],
    })
    expect(await page.call('downloadInfoBilling', thatDay())).toEqual({ invoices: [], creditNotes: [] })
    // A zero entry in the seller's currency is put first even when there is no balance to show.
    expect((await page.call('stripeRetrieveBalance')).pending).toEqual([{ amount: 0, currency: 'eur' }])
  }
})

test('a last day counts whole, in the filter of movements and in the report, where a name is no formula', async () => {
  const { ann } = shop
  const until = (endDate: Date, type?: 'payout') =>
    ann.call('stripeBalanceTransactionsListFilter', { endDate, type })
  // The start of the day in Mexico City. The sales come 23.5 hours later and are still found,
  // while an end one day earlier finds none.
  const midnight = new Date(`${day}T00:00-06:00`)
  expect(await until(midnight)).toHaveLength(2)
  expect(await until(midnight, 'payout')).toEqual([])
  expect(await until(new Date(midnight.getTime() - 86_400_000))).toEqual([])

  const { invoices } = await ann.call('downloadInfoBilling', thatDay())
  const text = await ann.call('readFile', await ann.call('export2CSV', invoices))
  // The apostrophe before the equals sign keeps a spreadsheet from calculating the name. The
  // amounts add up: 16.53 and 3.47 of tax at 21% make 20.
  expect(text).toContain(`${day},"'=max Ro",max@x.test,Check,paid,EUR,16.53,21,3.47,20,0`)
})

test('the limit of clients is a whole number, or none', async () => {
  const { backend, ann } = shop
  const limit = () => backend.service.records.Professionals.get('ann')!.paymentsData!.maxActiveClients
  await ann.call('modifyMaxActiveClients', ' 20')
  for (const typed of ['abc', '', '-3', '2.5'])
    await refused(ann.call('modifyMaxActiveClients', typed), 'invalid-client-limit')
  // The refused entries have left the 20 in place, which was typed with a leading space.
  expect(limit()).toBe(20)
  // The number -1 means no limit, whereas a negative number typed as text is refused.
  await ann.call('modifyMaxActiveClients', -1)
  expect(limit()).toBe(-1)
})

test('saved terms outlast a save without them, and a collaborator cannot name his own pay', async () => {
  const { backend, ann, planId } = shop
  const paying = (colabPrice: string) => ({ [planId('Gold')]: { colabPrice, numTask: '', numNutriPlan: '' } })
  await ann.call('updateConfigInform', { configInform: paying('12.5') })
  await ann.call('updateConfigInform', { configInform: {} })
  const col = await backend.open('col')
  // The collaborator sends 999 as his own price, but the report must use the 12.5 that the leader
  // saved.
  const asked = { ...thatDay(), _isProfessional: true, configInform: paying('999') }
  expect(await col.call('downloadInfoColl', asked)).toMatchObject([{ 'Team member’s pay': 12.5 }])
})
