/*
 * Tests saving, listing, summing and deleting receipts through a backend that is started anew for
 * each test. A coach with two clients makes the calls, and `save` sends a valid pending receipt in
 * which a test replaces single fields. The first group looks at what is stored and refused; the
 * second works on four receipts that lie around the edges of a period in March.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest'
import type { AppliedFilter } from '@/records'
import type { ReceiptContent } from '@/records/receipts'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

function fill(context: Context): void {
  // The coach's days begin six hours after those of UTC, so a period reckoned in UTC would begin
  // and end at the wrong moments.
  addStaff(context, 'coach', { preferences: { settings: { timeZone: 'America/Mexico_City' } } })
  for (const [name, surname] of [
    ['Ana', 'Pérez'],
    ['Luis', 'Gil'],
  ] as const) {
    context.store.Clients.insert({
      _id: name,
      createdAt: context.now,
      personalData: { name, surname, email: `${name}@x.test` },
      subscriptionData: { professionalId: 'coach' },
    })
  }
}

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage
beforeEach(async () => {
  backend = await startTestBackend(fill)
  coach = await backend.open('coach')
})
afterEach(() => backend.stop())

const line = (price: string, quantity = '1') => ({ name: 'Session', quantity, price, tax: '21' })
/**
 * The offset is written out, so the time zone of the machine that runs the tests has no effect.
 */
const noon = (day: string) => new Date(`2024-${day}T12:00-06:00`)

/**
 * The given fields are spread last and win over the defaults. Unless a test names another client,
 * the receipt is Ana's.
 */
const save = (fields: Partial<ReceiptContent> = {}) =>
  coach.call('saveReceipt', {
    receipt: {
      clientId: 'Ana',
      products: [line('10')],
      disscount: { name: '', value: '' },
      date: noon('03-10'),
      payMethod: 'cash',
      state: 'pending',
      ...fields,
    },
  })

describe('saving a receipt', () => {
  it('names the client, and believes neither total nor currency', async () => {
    const products = [line('10.00', '2'), line('5.50')]
    // Two at 10.00 and one at 5.50 make 25.50, and 10 percent off leaves 22.95; the tax of 21 is
    // not added on top. The total of 1 and the dollars that are sent along must leave no trace.
    const id = await save({ products, disscount: { name: '', value: '10' }, total: 1, currency: 'usd' })
    expect(backend.service.records.Receipts.get(id)).toMatchObject({
      owner: 'coach',
      clientSurname: 'Pérez',
      products,
      total: 22.95,
      currency: 'eur',
    })
  })

  // The business changes its name once more after the receipt is saved, so an issuer read from the
  // present account would be South.
  it('keeps the business’s name and address of that day', async () => {
    const { Professionals, Receipts } = backend.service.records
    const change = (business: string) =>
      backend.service.run(() =>
        Professionals.update('coach', {
          'personalData.business': business,
          'personalData.alternativeEmail': `${business}@x.test`,
        }),
      )
    await change('North')
    const id = await save()
    await change('South')
    expect(Receipts.get(id)!.issuer).toEqual({ name: 'North', email: 'North@x.test' })
  })

  // The third entry is the expected reason and may be left out for `invalid-argument`. The price
  // of 0.001 has another one because it passes as text and is refused only when it is compared
  // with the currency.
  it.each<[string, Partial<ReceiptContent>, string?]>([
    ['no line', { products: [] }],
    ['a quantity of 0', { products: [line('10', '0')] }],
    ['a tenth of a cent', { products: [line('0.001')] }, 'invalid-price'],
    ['more off than all', { disscount: { name: '', value: '101' } }],
  ])('refuses %s', async (_, fields, reason = 'invalid-argument') => {
    await refused(save(fields), reason)
  })
})

describe('a spring of receipts', () => {
  let first: string
  // Ana has the receipts of 7, 0.1 and 19.90, and Luis the one of 0.2. The first is dated one day
  // before the period `march` and the last one day after it, so only 0.1 and 0.2 lie within.
  beforeEach(async () => {
    await save({ date: noon('02-29'), products: [line('7')] })
    first = await save({ date: noon('03-01'), products: [line('0.1')] })
    await save({ date: noon('03-15'), products: [line('0.2')], clientId: 'Luis' })
    await save({ date: noon('03-16'), products: [line('19.90')], state: 'payed' })
  })

  const march = { startDate: '2024-03-01', endDate: '2024-03-15' }

  // The last day is given once by name and once as its midnight in the coach's zone. Both must
  // take in the receipt from noon of the 15th. The sum has to be exactly 0.3, which adding 0.1 and
  // 0.2 as floating-point numbers would miss.
  it.each([march.endDate, new Date('2024-03-15T00:00-06:00')])(
    'sums up to the end of %s',
    async (endDate) => {
      expect(await coach.call('getDataReceipts', { ...march, endDate })).toEqual({
        pendingPayments: 0.3,
        payedPayments: 0,
        pendingCount: 2,
        payedCount: 0,
        pendingSums: [{ amount: 30, currency: 'eur' }],
        payedSums: [{ amount: 0, currency: 'eur' }],
      })
    },
  )

  it('moves a paid one to the other sum, and leaves out what is deleted, and tells another currency apart', async () => {
    const { Receipts } = backend.service.records
    await coach.call('updateReceiptState', { receiptId: first, newState: 'payed' })
    // saveReceipt ignores a currency that is sent, so the test sets it directly in the store.
    // Luis's 0.2 then counts as 20 cents in dollars, and the pending euros drop to 0 but stay
    // first in the list.
    backend.service.run(() =>
      Receipts.update(Receipts.findOne({ clientId: 'Luis' })!._id, { currency: 'usd' }),
    )
    expect(await coach.call('getDataReceipts', march)).toMatchObject({
      payedPayments: 0.1,
      pendingPayments: 0,
      pendingCount: 1,
      pendingSums: [
        { amount: 0, currency: 'eur' },
        { amount: 20, currency: 'usd' },
      ],
    })
    await coach.call('removeReceipt', { receiptId: first })
    expect(await coach.call('getDataReceipts', march)).toMatchObject({ payedPayments: 0, payedCount: 0 })
  })

  // The totals are compared in ascending order. "perez" must find Pérez without the accent, and
  // `type` must filter by state: of the two receipts from 7 upwards, 19.9 is paid and drops out.
  it.each<[string, AppliedFilter[], number[]]>([
    ['perez', [], [0.1, 7, 19.9]],
    ['', [{ field: 'date', values: march }], [0.1, 0.2]],
    [
      '',
      [
        { field: 'type', values: ['pending'] },
        { field: 'total', values: { $gte: 7 } },
      ],
      [7],
    ],
    ['', [{ field: 'clientId', values: ['Luis'] }], [0.2]],
  ])('lists "%s" with %j', async (_str, _filters, totals) => {
    await coach.subscribe('allReceiptsV1', { _str, _toSkip: 0, _limit: 20, _filters })
    expect(coach.records.Receipts.find({}, { sort: { total: 1 } }).map(({ total }) => total)).toEqual(totals)
  })

  // The page holds two rows, newest first, so row 2 is the receipt of 29 February. The last number
  // counts the matches on all pages. A total can be searched with a decimal comma as well.
  it.each([
    ['', 0, [19.9, 0.1], 3],
    ['', 2, [7], 3],
    ['19,9', 0, [19.9], 1],
    ['pendiente', 0, [0.1, 7], 2],
  ])('finds "%s" from row %d among one client’s', async (search, toSkip, totals, count) => {
    const { receipts, total } = await coach.call('getReceiptByClientId', {
      search,
      limit: 2,
      toSkip,
      sort: false,
      clientId: 'Ana',
    })
    expect([receipts.map((receipt) => receipt.total), total]).toEqual([totals, count])
  })
})
