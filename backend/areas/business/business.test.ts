/*
 * Runs the business figures end to end against a test shop whose clock stands at half past eleven
 * in the evening, a time at which local and UTC dates differ. Each test gets its own shop from
 * `lateEvening`, changes it through calls or direct inserts, and then compares counts, daily bars
 * and lists for the same `week`. Order matters within a test: the clock is moved between steps, so
 * each archive, refund or cancellation lands on the day that is current when it is made.
 */
import { expect, onTestFinished, test } from 'vitest'
import { clockIn, momentIn } from '@/records/figures/dates'
import type { CalendarEvent } from '@/records/planning'
import { dayMs } from '@backend/engine'
import { openShop } from '@backend/testing/shop'

const zone = 'America/Mexico_City'
const page = { limit: 20, skip: 0 }

/** Ann's shop at 23:30 by her clocks, when it is tomorrow already in most of the world. */
async function lateEvening(currency?: string, unit?: number) {
  // Without arguments the shop keeps the defaults of `openShop`; only the sales test passes a
  // currency and a unit.
  const shop = await openShop(currency, unit)
  // Registered right after opening, so the backend is stopped even if a later line or an
  // expectation throws.
  onTestFinished(() => shop.backend.stop())
  // 23:30 in Mexico City is 05:30 UTC on the next date. Figures that cut days by UTC would put
  // today's changes under tomorrow, and the last bar would miss them.
  const to = momentIn(zone, clockIn(zone, new Date()).add(10, 'day').hour(23).minute(30))
  await shop.backend.moveClock(to)
  return { ...shop, week: { from: new Date(to.getTime() - 7 * dayMs), to } }
}

test('who comes, is archived or is deleted late in the evening moves today’s bar and his count by one', async () => {
  const { ann, week, clientOf } = await lateEvening()
  const email = 'new@x.test'
  const newcomer = { name: 'New', surname: 'One', email, services: [], tags: [], collaboratorId: [] }
  await ann.call('createClient', newcomer, 'ann', email, 'clientInvitation')
  await ann.call('archiveClient', { clientId: clientOf('tom')._id })
  await ann.call('removeClient', { clientId: clientOf('ida')._id })

  // Three are active: the newcomer and the two who are left after Tom and Ida went. Only the
  // newcomer was created within the week, and he alone still has an open invitation. None of the
  // three has anything planned.
  expect(await ann.call('countAllKpis', week)).toMatchObject({
    indicators: { totalClients: 3, newClientsCount: 1, usualClientsCount: 2 },
    contacted: { noRegisteredClientsCount: 1 },
    waiting: { notScheduledPlanClientsCount: 3 },
    finalized: { archivedClientsCount: 1, removedClientsCount: 1 },
  })
  // One digit per day, the last one being today. The total stays at 4 for six days and ends at 4 +
  // 1 - 1 - 1 = 3, since one came, one was archived and one was deleted.
  for (const [type, bars] of [
    ['new', '0000001'],
    ['total', '4444443'],
    ['archived', '0000001'],
    ['removed', '0000001'],
  ] as const) {
    const { rows } = await ann.call('countEvolutionOfClients', { ...week, type })
    expect(rows.map(({ groupRows }) => groupRows.total).join('')).toBe(bars)
  }
  // Ida's name and address come from what is stored of her after the deletion. Without `from` the
  // span has no lower end.
  const { result } = await ann.call('findEvolutionRemovedClients', { to: week.to, ...page })
  expect(result).toMatchObject([{ client: 'ida Ro', personalData: { email: 'ida@x.test' } }])
})

test('who was invited by e-mail is among those who haven’t signed up, and only he has the day of an invitation', async () => {
  const { backend, ann, week } = await lateEvening()
  const added = { name: 'Ed', surname: 'Ek', email: 'ed@x.test', services: [], tags: [], collaboratorId: [] }
  await ann.call('createClient', added, 'ann', added.email, 'clientInvitation')
  // This guest is inserted directly, without a client record and without `enrolledAt`, so he is
  // found as an invitation that is still open.
  backend.service.run(({ store, now, newId }) => {
    const guest = { type: 'client', name: 'ZOË', surname: 'Ñú', email: 'zoe@x.test', url: '' } as const
    store.Guests.insert({ _id: newId(), professionalId: 'ann', createdAt: now, ...guest })
  })
  expect(await ann.call('countAllKpis', week)).toMatchObject({ contacted: { noRegisteredClientsCount: 2 } })
  const { result } = await ann.call('findStatusNoRegisteredClients', { to: week.to, ...page })
  // Sorted by name. Ed has a record and so an id, but no day; the guest has no id, and his day is
  // that of the invitation. His name, stored in capitals, is returned as Zoë.
  expect(result.map(({ _id, name, updatedAt }) => [name, !!_id, !!updatedAt])).toEqual([
    ['Ed', true, false],
    ['Zoë', false, true],
  ])
})

test('the days on which somebody was in the archive stay as they were when he is brought back', async () => {
  const { backend, ann, week, clientOf } = await lateEvening()
  const { _id: clientId } = clientOf('tom')
  await ann.call('archiveClient', { clientId })
  await backend.moveClock({ days: 3 })
  await ann.call('removeArchiveClient', { clientId })
  // He is brought back on the third day, so the span ends one day after that.
  const to = new Date(week.to.getTime() + 4 * dayMs)
  const bars = async (type: 'total' | 'archived') => {
    const { rows } = await ann.call('countEvolutionOfClients', { from: week.to, to, type })
    return rows.map(({ groupRows }) => groupRows.total).join('')
  }
  // The bars begin on the day after the archiving, hence no 1 under archived. The total is 3 while
  // he is away and 4 from the day of his return.
  expect([await bars('archived'), await bars('total')]).toEqual(['0000', '3344'])
  // Asking for just the day of the archiving still finds him, although he is active again by now.
  const { result } = await ann.call('findEvolutionArchivedClients', { from: week.to, to: week.to, ...page })
  expect(result).toMatchObject([{ client: 'tom Ro', subscriptionData: { updatedAt: expect.any(Date) } }])
  // The funnel looks at who is still archived at the end of the span, so his past absence no
  // longer counts here.
  expect(await ann.call('countAllKpis', { ...week, to })).toMatchObject({
    finalized: { archivedClientsCount: 0 },
  })
})

test.each([
  { currency: 'eur', unit: 1, providerParts: 100 },
  { currency: 'clp', unit: 1000, providerParts: 1 },
])('sales, a refund and an ended plan in $currency', async ({ currency, unit, providerParts }) => {
  // Prices scale with `unit`: Silver is 30, Check 20 and Gold 60, so in pesos 30000, 20000 and
  // 60000.
  const { backend, ann, week, buy, stripeAccount, clientOf } = await lateEvening(currency, unit)
  buy('eva', 'Silver')
  buy('tom', 'Check')
  // The declined payment leaves Gold unpaid: it counts as an unpaid amount and not as a sale.
  buy('ida', 'Gold', 'pm_test_declined')
  const { data } = await ann.call('stripeInvoicesListWithOptionalDateFilters', {})
  const invoiceId = data.find(({ description }) => description === 'Check')!.id
  // The provider takes the smallest part of a currency: a refund of 5 euros is 500, one of 5000
  // pesos is 5000, since that currency has no smaller part there.
  await ann.call('createCreditNote', { invoiceId, stripeAccount, amount: 5 * unit * providerParts })

  // Sales are 30 + 20 and aren't reduced by the refund. The other figure adds the refund of 5 to
  // the unpaid 60.
  expect(await ann.call('getFinanceIndicators', week)).toMatchObject({
    totalSells: 50 * unit,
    totalRefundsAndUnPaid: (5 + 60) * unit,
  })
  const { rows } = await ann.call('getFinanceQuelvoBalance', week)
  // In hundredths of the currency, also for pesos. The empty groups must give 0 and not -0, as
  // `toEqual` tells the two apart.
  expect(rows.at(-1)!.groupRows.map(({ total }) => total)).toEqual([5000 * unit, 0, -500 * unit, 0])

  const table = { ...week, ...page, plans: true, addons: true }
  // Gold is missing from the table because it was never paid. By income Silver comes first, the
  // search ignores case, and with both kinds switched off no row is left.
  for (const [change, names] of [
    [{}, 'Check,Silver'],
    [{ sort: { income: -1 } }, 'Silver,Check'],
    [{ search: 'silv' }, 'Silver'],
    [{ plans: false }, 'Check'],
    [{ plans: false, addons: false }, ''],
  ] as const) {
    const { rows } = await ann.call('getFinanceQuelvoProductPlan', { ...table, ...change })
    expect(rows.map(({ name }) => name).join()).toBe(names)
  }

  const _subscriptionId = clientOf('eva').subscriptionData.stripeSubscription!
  await ann.call('stripeCancelSubscription', { _subscriptionId, canceledBy: 'ann' })
  // Eva has cancelled but her paid time still runs; the payment error is Ida's.
  expect((await ann.call('countAllKpis', week)).inRisk).toMatchObject({
    canceledClientsCount: 1,
    payErrorClientsCount: 1,
  })
  // Far enough for Eva's plan to reach its end, which is when the cancellation enters the balance,
  // at -30 units or -3000 hundredths.
  await backend.moveClock({ days: 35 })
  const later = await ann.call('getFinanceQuelvoBalance', {
    from: week.from,
    to: backend.service.clock.now(),
  })
  // Ida's plan has ended too, but was never paid.
  expect(later.rows.map(({ groupRows }) => groupRows[3]!.total).filter(Boolean)).toEqual([-3000 * unit])
})

test('a deleted buyer’s sale keeps his name, and leads to no profile', async () => {
  const { ann, week, buy, clientOf } = await lateEvening()
  buy('tom', 'Check')
  await ann.call('removeClient', { clientId: clientOf('tom')._id })

  // The entry is compared as a whole, so an id that led to a profile would fail the test.
  expect(await ann.call('getFinanceQuelvoBalanceNewAddons', { date: week.to })).toEqual([
    { clientName: 'tom Ro', productName: 'Check', price: 20, status: 'new' },
  ])
})

test('stars are averaged over the votes, and a block with nothing of its own gets samples', async () => {
  const { backend, ann, week, clientOf } = await lateEvening()
  const blocks = [
    'getServiceFeedbackActivityGroupByType',
    'getServiceComplianceActivityGroupByType',
    'getFinanceExternalSells',
    'getFinanceQuelvoBalance',
  ] as const
  // This has to come before the inserts below, since a block switches to the shop's own data as
  // soon as it has some.
  for (const block of blocks) expect((await ann.call(block, week)).dataPopulation).toBe('fake')

  backend.service.run(({ store, now }) => {
    // One and a half days before 23:30 is 11:30 yesterday, well away from both midnights.
    const yesterday = new Date(now.getTime() - 1.5 * dayMs)
    const plan = (date: Date, rate?: number) =>
      store.CalEvents.insert({
        ...{ type: 'workout', clientId: clientOf('eva')._id, date, removed: false },
        completed: rate !== undefined,
        workout: { resultGeneral: { rate } },
      } as CalendarEvent)
    // A rate of 0 is a completed workout without a vote, so the average is (4 + 5) / 2 = 4.5 and
    // not 9 / 3 = 3.
    for (const rate of [4, 5, 0]) plan(now, rate)
    // Missed yesterday; what is open today isn't missed yet.
    for (const date of [yesterday, now]) plan(date)
  })
  const { average, groups } = await ann.call('getServiceFeedbackActivityGroupByType', week)
  expect([average, groups[1]]).toMatchObject([4.5, { type: 'workout', valuation: 4.5, votes: 2 }])
  // Of the five, three are done and one was missed. The one still open today is left out of the
  // compliance: 3 / 4 = 75 percent.
  expect(await ann.call('getServiceIndicators', week)).toMatchObject({
    totalActivitiesAssigned: 5,
    averageCompliance: 75,
  })
})

test('a collaborator is told no figure', async () => {
  // The same `week` is accepted from Ann in the other tests, so the refusal comes from who is
  // asking and not from the arguments.
  const { backend, week } = await lateEvening()
  const col = await backend.open('col')
  for (const figure of ['countAllKpis', 'getFinanceIndicators', 'getServiceIndicators'] as const) {
    await expect(col.call(figure, week)).rejects.toMatchObject({ reason: 'not-allowed' })
  }
})
