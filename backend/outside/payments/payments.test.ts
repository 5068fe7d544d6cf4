/*
 * Checks subscriptions, invoices, coupons and payouts by moving one subscription through the year
 * 2027. `withSubscription` sets up an account and hands each test a function `on`, which sets the
 * clock to a day, brings the subscription up to date, pays out and returns the account. What
 * happened on one day stays in the ledger, so the days of a test have to go forwards.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { fromSeconds, toSeconds, type NewCoupon } from '@/records/sales/provider'
import { addStaff, startTestBackend } from '@backend/testing'
import { connectTestAccount } from '@backend/testing/payments'
import { paymentProvider, type NewSubscription, type PaymentAccount } from '.'

let backend: Awaited<ReturnType<typeof startTestBackend>>
beforeAll(async () => {
  backend = await startTestBackend((context) => addStaff(context, 'ann'))
})
afterAll(() => backend.stop())

const metadata = { clientId: 'eva', offerId: 'gold', offerType: 'plan' } as const

/** A new account with one monthly subscription, begun on the last day of January 2027. */
function withSubscription(
  {
    price,
    currency = 'eur',
    coupon,
    ...more
  }: { price: number; currency?: string; coupon?: Omit<NewCoupon, 'id'> } & Pick<
    Partial<NewSubscription>,
    'first_amount' | 'trial_period_days' | 'payment_method' | 'starts_at' | 'time_zone'
  >,
  look: (on: (day: string, lastDay?: string) => PaymentAccount, id: string) => void,
) {
  return backend.service.run((context) => {
    // Noon is also the hour at which the subscription begins, so a renewal that is due on a day
    // has already come when `on` looks at that day.
    const at = (day: string) => ({ ...context, now: new Date(`${day}T12:00Z`) })
    const account = connectTestAccount(at('2027-01-31'), 'ann')
    const product = account.products.create({ name: 'Gold' })
    // `more` is spread last, so that a case can replace the card that pays by one that is
    // declined.
    const { id } = account.subscriptions.create({
      customer: account.customers.create({ name: 'Eva', email: 'eva@x.test' }),
      price: account.prices.create({ product, unit_amount: price, currency, interval_count: 1 }),
      tax_rate: account.taxRates()[0]!.id,
      coupon: coupon && account.coupons.create({ id: 'CODE', ...coupon }).id,
      payment_method: 'pm_test_pays',
      metadata,
      ...more,
    })
    look((day, lastDay) => {
      // Each day needs a new provider, because the clock is part of its context.
      const provider = paymentProvider(at(day))
      provider.account(account.id).subscriptions.catchUp(id, lastDay ? toSeconds(at(lastDay).now) : undefined)
      provider.payOut()
      return provider.account(account.id)
    }, id)
  })
}

const sum = (amounts: number[]) => amounts.reduce((all, amount) => all + amount, 0)

// All cases look at 15 April. Without a trial, payments fall on 31 January, 28 February and 31
// March. The 30 days of trial move the first one to 2 March, which leaves room for only two. 15%
// off 4990 would be 4241.5 and is billed as 4241; a coupon of 6000 brings the total down to 0, not
// below.
test.each<[string, Omit<Parameters<typeof withSubscription>[0], 'price'>, number[]]>([
  ['a first price', { first_amount: 2000 }, [2000, 4990, 4990]],
  ['a trial, which puts the first price off', { first_amount: 2000, trial_period_days: 30 }, [2000, 4990]],
  [
    'a coupon for once',
    { first_amount: 2000, coupon: { duration: 'once', percent_off: 10 } },
    [1800, 4990, 4990],
  ],
  [
    'a coupon for two payments',
    { coupon: { duration: 'repeating', duration_in_months: 2, percent_off: 15 } },
    [4241, 4241, 4990],
  ],
  [
    'a coupon above the price',
    { coupon: { duration: 'forever', amount_off: 6000, currency: 'eur' } },
    [0, 0, 0],
  ],
])('what is billed with %s', (_, terms, totals) =>
  withSubscription({ price: 4990, ...terms }, (on) => {
    expect(
      on('2027-04-15')
        .invoices.list()
        .map(({ total }) => total)
        .toReversed(),
    ).toEqual(totals)
  }),
)

test('a plan that begins in the hour that clocks show twice is paid for when it begins', () => {
  // Madrid's clocks show 02:40 at this moment and again an hour later. Reading the time from the
  // clock and back could give the later one.
  const starts_at = toSeconds(new Date('2027-10-31T00:40Z'))
  return withSubscription({ price: 4990, starts_at, time_zone: 'Europe/Madrid' }, (on, id) =>
    expect(on('2027-02-01').subscriptions.get(id)?.current_period_end).toBe(starts_at),
  )
})

test('a trial keeps its days when its start is moved to the week in which the clocks change, and back', () => {
  // Midnight in Madrid on 1 October and on 25 October. Seven days after the second, clocks are an
  // hour back, so midnight is at 23:00 UTC instead of 22:00.
  const [first, moved] = ['2027-09-30T22:00Z', '2027-10-24T22:00Z'].map((midnight) => new Date(midnight))
  const trial = { starts_at: toSeconds(first!), trial_period_days: 7, time_zone: 'Europe/Madrid' }
  return withSubscription({ price: 4990, ...trial }, (on, id) => {
    const { subscriptions } = on('2027-09-20')
    // The second call starts from what the first has stored: a trial of seven days and one hour,
    // which must count as seven days again.
    const firstPayments = [moved!, first!].map((start) => subscriptions.startOn(id, start).current_period_end)
    expect(firstPayments).toEqual(
      ['2027-10-31T23:00Z', '2027-10-07T22:00Z'].map((midnight) => toSeconds(new Date(midnight))),
    )
  })
})

test('a period that began on a 31st comes back to it after a short month', () =>
  withSubscription({ price: 4990 }, (on, id) => {
    const endOn = (day: string) =>
      fromSeconds(on(day).subscriptions.get(id)!.current_period_end).toISOString()
    // The end is counted from the 31st on which billing began, not from 28 February, which would
    // give 28 March.
    expect(['2027-02-01', '2027-03-01', '2027-04-01'].map((day) => endOn(day).slice(5, 10))).toEqual([
      '02-28',
      '03-31',
      '04-30',
    ])
  }))

test('a period that a last day cuts short costs its share, and if there is a next one after all, that is whole', () =>
  withSubscription({ price: 3100 }, (on) => {
    // The period from 28 February to 31 March has 31 days, of which 5 remain: 3100 × 5 / 31 = 500.
    // The next call passes no last day, so the subscription goes on with a whole month instead of
    // ending.
    on('2027-02-28', '2027-03-05')
    const { invoices } = on('2027-03-05')
    expect(invoices.list().map(({ total }) => total)).toEqual([3100, 500, 3100])
  }))

test('a first payment that is declined expires, and uses no coupon up', () =>
  withSubscription(
    {
      price: 4990,
      payment_method: 'pm_test_declined',
      coupon: { duration: 'once', percent_off: 10, max_redemptions: 1 },
    },
    (on, id) => {
      // The payment stays open for 23 hours, until 11:00 on 1 February.
      const { subscriptions, invoices, movements, coupons } = on('2027-02-02')
      expect(subscriptions.get(id)?.status).toBe('incomplete_expired')
      expect([invoices.list()[0]?.status, movements.list(), coupons.get('CODE')?.valid]).toEqual([
        'void',
        [],
        true,
      ])
    },
  ))

test.each([
  ['eur', 4990, { fee: 107, tax: 866 }],
  ['clp', 30_000, { fee: 870, tax: 5207 }],
])('invoices, refunds, fees, payouts and balance agree in %s', (currency, price, { fee, tax }) =>
  withSubscription({ price, currency }, (on) => {
    // Stops at each renewal day, so that each renewal is charged on its own day and not all of
    // them at once on 20 April.
    for (const day of ['2027-02-28', '2027-03-31']) on(day)
    const { invoices, creditNotes } = on('2027-04-20')
    const { id } = invoices.list()[0]!
    creditNotes.create(id, 1999)
    // After the refund of 1999, `price - 1998` is one more than what is left.
    for (const amount of [price - 1998, 0, 0.5])
      expect(() => creditNotes.create(id, amount)).toThrow('not-refundable')
    for (const day of ['2027-04-30', '2027-05-31']) on(day)

    const account = on('2027-06-02')
    const { available, pending } = account.balance()
    const payouts = account.payouts.list().map(({ amount }) => amount)
    expect(account.invoices.list().map((invoice) => invoice.tax)).toEqual(Array(5).fill(tax))
    // Newest first: the refund comes after March's sale was paid out, so it is taken from April's.
    // In euros that is 4990 - 107 - 1999 = 2884. The sale of 31 May is still pending.
    expect(payouts).toEqual([price - fee - 1999, price - fee, price - fee, price - fee])
    expect([available, pending]).toEqual([[{ amount: 0, currency }], [{ amount: price - fee, currency }]])
    expect(sum(account.movements.list().map(({ net }) => net))).toBe(price - fee)
  }),
)
