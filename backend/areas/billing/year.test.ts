/*
 * Plays out sales in a simulated shop by moving its clock, then compares what the payment service
 * lists with what the reports say. The first test runs a year with renewals, a partial refund, a
 * plan change, cancellations and failed payments, once per currency; the second changes the shop's
 * currency midway. Expected sums are worked out by hand from the purchases, so their dates and
 * order matter: moving a step past a renewal day changes the number of payments. Amounts are
 * compared in the provider's smallest unit, except in the finance indicators and the team member's
 * pay.
 */
import { expect, onTestFinished, test } from 'vitest'
import { toProvider } from '@/records'
import { openShop } from '@backend/testing/shop'
import { beginAt } from '@backend/testing/today'

const year = 2041
beginAt(new Date(`${year}-01-01T12:00Z`))

const sum = <Item>(items: Item[], of: (item: Item) => number) =>
  items.reduce((total, item) => total + of(item), 0)

// A price of 60 units is 60 euros, counted as 6000, or 60,000 Chilean pesos, counted as 60,000
// because that currency has no cents.
test.each([
  // One unit of the prices, and what the provider counts for it.
  ['eur', 1, 100],
  ['clp', 1000, 1000],
])(
  'after a year in %s invoices, movements, payouts, balance and reports agree',
  async (currency, unit, counted) => {
    const { backend, ann, stripeAccount, planId, buy, clientOf } = await openShop(currency, unit)
    // Registered before the first check, so the backend also stops when an expectation fails.
    onTestFinished(() => backend.stop())
    const reach = (day: string) => backend.moveClock(new Date(`${year}-${day}T18:00Z`))
    const range = { startDate: new Date(`${year}-01-01`), endDate: new Date(`${year + 1}-01-01`) }
    const invoicesNow = async () => (await ann.call('stripeInvoicesListWithOptionalDateFilters', range)).data
    const subscriptionOf = (name: string) => clientOf(name).subscriptionData.stripeSubscription!

    await reach('01-20')
    await buy('eva', 'Gold')
    await buy('tom', 'Silver')
    // This card pays the purchase but not the renewal, which leaves one of the two unpaid invoices
    // expected below.
    await buy('ida', 'Silver', 'pm_test_pays_once')
    await reach('03-25')
    const march = (await invoicesNow()).find(({ customer_name }) => customer_name === 'eva Ro')!
    // Less than a month's price, so the invoice stays among the paid ones and its total still
    // counts in full as sold.
    await ann.call('createCreditNote', { invoiceId: march.id, stripeAccount, amount: 15 * counted })
    await reach('04-25')
    await ann.call('stripeCancelSubscription', { _subscriptionId: subscriptionOf('tom'), canceledBy: 'ann' })
    // Taken back at once, so Tom's renewals go on without a gap until August.
    await ann.call('stripeReactivateSubscription', subscriptionOf('tom'))
    await reach('06-25')
    // Eva's sixth Gold payment was on 20 June, so Silver is charged from July on, with nothing
    // prorated in between.
    await ann.call('stripeChangeToOtherSub', clientOf('eva')._id, subscriptionOf('eva'), planId('Silver'))
    await reach('08-25')
    await ann.call('stripeCancelSubscription', { _subscriptionId: subscriptionOf('tom'), canceledBy: 'ann' })
    await reach('12-30')
    await buy('max', 'Check')
    await buy('max', 'Check', 'pm_test_declined')

    // Eva's first month, five more of Gold and six of Silver; Tom's eight; Ida's one; the check-up.
    const sold = (60 + 5 * 50 + 6 * 30 + 8 * 30 + 30 + 20) * counted
    // Twelve payments by Eva, eight by Tom, one by Ida and one for the check-up.
    const [payments, refunded] = [22, 15 * counted]

    const invoices = await invoicesNow()
    const paid = invoices.filter(({ status }) => status === 'paid')
    expect([paid.length, sum(paid, ({ total }) => total), invoices.length]).toEqual([
      payments,
      sold,
      payments + 2,
    ])
    expect(sum(invoices, (invoice) => invoice.post_payment_credit_notes_amount)).toBe(refunded)

    const charges = await ann.call('stripeChargesListLimitByDate', {
      pastLimitDate: 'all',
      futureLimitDate: range.endDate,
    })
    expect(charges.filter(({ status }) => status === 'succeeded')).toHaveLength(payments)
    // A failed attempt leaves a charge too, so charges outnumber the payments.
    expect(charges).toHaveLength(sum(invoices, ({ attempt_count }) => attempt_count))

    const movements = (await ann.call('stripeBalanceTransactionListWithOptionalDateFilters', range)).data
    const moved = (kind: string) => sum(movements, ({ type, amount }) => (type === kind ? amount : 0))
    const payouts = (await ann.call('stripePayoutsListByDateFilter', range)).data
    const paidOut = sum(payouts, ({ amount }) => amount)
    // Refunds and payouts leave the balance, hence their minus signs.
    expect([moved('charge'), moved('refund'), moved('payout')]).toEqual([sold, -refunded, -paidOut])
    expect((await ann.call('stripePayoutsListInTransit')).data).toEqual(
      payouts.filter(({ status }) => status !== 'paid'),
    )

    const { available, pending } = await ann.call('stripeRetrieveBalance')
    const fees = sum(movements, ({ fee }) => fee)
    // Were one of these zero, the balance check below could pass without testing that part.
    expect(Math.min(fees, paidOut, pending[0]!.amount)).toBeGreaterThan(0)
    expect(available[0]!.amount + pending[0]!.amount).toBe(sold - refunded - fees - paidOut)

    const report = await ann.call('downloadInfoBilling', range)
    const reported = (rows: typeof report.invoices, column: string) =>
      sum(rows, (row) => toProvider(Number(row[column]), currency))
    const paidRows = report.invoices.filter(({ Status }) => Status === 'paid')
    expect(reported(paidRows, 'Total')).toBe(sold)
    // Tax is included in the prices: taken off in the report and added again, it gives the full
    // sales.
    expect(reported(paidRows, 'Before tax') + sum(paid, ({ tax }) => tax)).toBe(sold)
    expect([reported(paidRows, 'Refunded'), reported(report.creditNotes, 'Total')]).toEqual([
      refunded,
      refunded,
    ])

    const terms = { numTask: '8', numNutriPlan: '1' }
    const configInform = {
      [planId('Gold')]: { ...terms, colabFirstPrice: String(25 * unit), colabPrice: String(20 * unit) },
      [planId('Silver')]: { ...terms, colabPrice: String(10 * unit) },
    }
    // Gold pays 25 for the first month and 20 for five more, 125 in all; Silver has no first
    // price, so six times 10. Eight tasks for each of six payments make 48.
    expect(await ann.call('downloadInfoColl', { ...range, configInform })).toMatchObject([
      { Client: 'eva Ro', Plan: 'Silver', Payments: 6, 'Team member’s pay': 60 * unit, 'Tasks agreed': 48 },
      { Client: 'eva Ro', Plan: 'Gold', Payments: 6, 'Team member’s pay': 125 * unit, 'Tasks agreed': 48 },
    ])
  },
)

test('sales in euros and then in pesos agree with the books, each in its own currency', async () => {
  const { backend, ann, stripeAccount, buy } = await openShop('eur')
  onTestFinished(() => backend.stop())
  const { clock } = backend.service
  const period = { startDate: clock.now(), endDate: new Date(clock.now().getTime() + 60 * 86_400_000) }
  await buy('eva', 'Gold')
  await buy('tom', 'Silver')
  // Leaves time for a payout in euros, which a check below needs, before the currency changes.
  await backend.moveClock({ days: 12 })

  backend.service.run(({ store }) => {
    store.Professionals.update('ann', { 'preferences.payments.currency': 'mxn' })
    const { _id } = store.Addons.findOne({ name: 'Check' })!
    store.Addons.update(_id, { price: '900', currency: 'mxn' })
  })
  await buy('ida', 'Check')
  await buy('max', 'Check')
  const { data: invoices } = await ann.call('stripeInvoicesListWithOptionalDateFilters', period)
  const pesos = invoices.find(({ currency }) => currency === 'mxn')!
  await ann.call('createCreditNote', { invoiceId: pesos.id, stripeAccount, amount: 10_000 })

  const { data: movements } = await ann.call('stripeBalanceTransactionListWithOptionalDateFilters', period)
  const { data: payouts } = await ann.call('stripePayoutsListByDateFilter', period)
  const { available, pending } = await ann.call('stripeRetrieveBalance')
  // In euros 60 + 30, in pesos twice 900 less a refund of 100, all counted in cents.
  for (const [own, sold, refunded] of [
    ['eur', 9000, 0],
    ['mxn', 180_000, 10_000],
  ] as const) {
    const sumIn = <Item extends { currency: string }>(items: Item[], of: (item: Item) => number) =>
      sum(
        items.filter(({ currency }) => currency === own),
        of,
      )
    expect(sumIn(invoices, ({ total }) => total)).toBe(sold)
    const left = sold - refunded - sumIn(movements, ({ fee }) => fee) - sumIn(payouts, ({ amount }) => amount)
    expect(sumIn([...available, ...pending], ({ amount }) => amount)).toBe(left)
  }
  expect(payouts.map(({ currency }) => currency)).toContain('eur')
  expect(available[0]!.currency).toBe('mxn')

  const business = { from: new Date(period.startDate.getTime() - 86_400_000), to: clock.now() }
  // Without a currency the indicators cover pesos, now the shop's own, and leave the euros out of
  // the sum.
  expect(await ann.call('getFinanceIndicators', business)).toMatchObject({
    totalSells: 1800,
    totalRefundsAndUnPaid: 100,
    currencies: ['mxn', 'eur'],
  })
  expect(await ann.call('getFinanceIndicators', { ...business, currency: 'eur' })).toMatchObject({
    totalSells: 90,
    totalRefundsAndUnPaid: 0,
  })
})
