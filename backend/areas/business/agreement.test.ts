/*
 * Checks that figures which the business pages show in several places agree with one another. It
 * fills one backend with the demo data, signs in as the demo's coach and compares headlines, bars,
 * tables and lists, mostly without fixed numbers. The tests share that backend and its records, so
 * they read rather than change; the one that recalculates compliance expects the same values as
 * before. Most comparisons run twice, over the last 7 and the last 30 days.
 */
import { afterAll, beforeAll, describe, expect, test } from 'vitest'
import type { BusinessPeriod } from '@/records/business'
import { clockIn, momentIn } from '@/records/figures/dates'
import { daysIn, zoneOf } from '@/records/planning'
import { sumOfMoney } from '@/records/receipts'
import { fillDemo } from '@backend/demo'
import { startTestBackend, type TestPage } from '@backend/testing'
import { percentOf, sumOf } from './arithmetic'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let call: TestPage['call']
let team: string
let zone: string

beforeAll(async () => {
  backend = await startTestBackend()
  backend.service.run(await fillDemo(backend.service, 'secret'))
  const coach = backend.service.records.Professionals.findOne({ 'personalData.email': 'coach@demo.test' })!
  call = (await backend.open(coach.userId)).call
  team = coach._id
  zone = zoneOf(coach)
})
afterAll(() => backend.stop())

/**
 * Larger than the lists compared here, so that a list comes whole and its length can be held
 * against a count.
 */
const page = { limit: 100, skip: 0 }
/**
 * Sorted, because two lists of the same clients may come in different orders.
 */
const idsOf = (clients: { _id: string }[]) => clients.map(({ _id }) => _id).toSorted()

/**
 * Leads from each count in the answer of `countAllKpis` to the method that lists the clients
 * behind it. A new count there needs an entry here, or the test has no method to call.
 */
const statusFinders = {
  leadsClients: 'findStatusLeadsClients',
  noRegisteredClientsCount: 'findStatusNoRegisteredClients',
  notScheduledPlanClientsCount: 'findStatusNotScheduledPlanClients',
  pendingToInitClientsCount: 'findStatusPendingToInitClients',
  notSuscribedClientsCount: 'findStatusNotSuscribedClients',
  suscribedClientsCount: 'findStatusSuscribedClients',
  canceledClientsCount: 'findStatusCanceledClients',
  endedClientsCount: 'findStatusEndedClients',
  payErrorClientsCount: 'findStatusPayErrorClients',
  pendingComplianceClientsCount: 'findStatusPendingComplianceClients',
  archivedClientsCount: 'findEvolutionArchivedClients',
  removedClientsCount: 'findEvolutionRemovedClients',
} as const

describe.each([7, 30])('the demo’s last %i days', (days) => {
  let period: BusinessPeriod
  beforeAll(() => {
    const to = backend.service.clock.now()
    // The days are subtracted on the clock of the coach's zone and not as 24 hours each, so a
    // change to or from summer time doesn't move the start by an hour.
    period = { from: momentIn(zone, clockIn(zone, to).subtract(days, 'day')), to }
  })

  test('each count of the funnel is the length of its list', async () => {
    const { indicators, ...groups } = await call('countAllKpis', { ...period, ...page })
    for (const { total, ...counts } of Object.values(groups)) {
      // Within a group, the counts must add up to its total, so no client is left out or counted
      // twice in the sum.
      expect(sumOf(Object.values(counts), Number)).toBe(total)
      for (const [status, count] of Object.entries(counts)) {
        const found = await call(statusFinders[status as keyof typeof counts], { to: period.to, ...page })
        // The status is on both sides only so that a failure names the list that differs.
        expect([status, found.total, found.result.length]).toEqual([status, count, count])
      }
    }
    // These numbers come from the demo data and hold for both periods. They have to be adapted
    // when the demo gets other clients.
    expect(indicators.totalClients).toBe(41)
    expect(groups.contacted).toEqual({ leadsClients: 3, noRegisteredClientsCount: 6, total: 9 })
    expect(groups.finalized).toEqual({ archivedClientsCount: 5, removedClientsCount: 2, total: 7 })
  })

  test('each bar of clients is its list, and the bars make the headlines', async () => {
    // Returns the height of each day's bar, after checking it against the list that opens for that
    // day.
    async function barsOf(
      type: 'new' | 'total' | 'archived' | 'removed',
      finder: `findEvolution${'New' | 'Usual' | 'Archived' | 'Removed'}Clients`,
    ) {
      const { rows } = await call('countEvolutionOfClients', { ...period, limit: 20, skip: 0, type })
      // One bar for each day of the period, though it touches one more date: it begins in the
      // middle of its first day, which has no bar.
      expect(rows).toHaveLength(days)
      for (const { date, groupRows } of rows) {
        expect((await call(finder, { from: date, to: date, ...page })).result).toHaveLength(groupRows.total)
      }
      return rows.map(({ groupRows }) => groupRows.total)
    }
    const { indicators } = await call('countAllKpis', { ...period, ...page })
    const came = await barsOf('new', 'findEvolutionNewClients')
    const there = await barsOf('total', 'findEvolutionUsualClients')
    const archived = await barsOf('archived', 'findEvolutionArchivedClients')
    const removed = await barsOf('removed', 'findEvolutionRemovedClients')
    expect(sumOf(came, Number)).toBe(indicators.newClientsCount)
    // The last bar is today's, so it has to show the present total.
    expect(there.at(-1)).toBe(indicators.totalClients)
    // Each day's total follows from that of the day before: with 40 clients, 2 new, 1 archived and
    // none removed, the next bar must be 41. The first bar has none before it, so the loop begins
    // at 1.
    for (let day = 1; day < there.length; day++) {
      expect(there[day]).toBe(there[day - 1]! + came[day]! - archived[day]! - removed[day]!)
    }
  })

  test('card sales are the same in the headline, the bars, the table and all their lists', async () => {
    const { totalQuelvoSells, totalRefundsAndUnPaid } = await call('getFinanceIndicators', period)
    const sold: number[] = []
    const refunded: number[] = []
    for (const { date, groupRows } of (await call('getFinanceQuelvoBalance', period)).rows) {
      // In the order of the bar's parts: new sales, which are add-ons and plans together, then
      // recurring payments, refunds and cancellations.
      const lists = [
        [
          ...(await call('getFinanceQuelvoBalanceNewAddons', { date })),
          ...(await call('getFinanceQuelvoBalanceNewPlans', { date })),
        ],
        await call('getFinanceQuelvoBalanceRecurring', { date }),
        await call('getFinanceQuelvoBalanceRefunds', { date }),
        await call('getFinanceQuelvoBalanceCancelled', { date }),
      ]
      const sums = lists.map((rows) => sumOfMoney(rows.map(({ price }) => price)))
      // The bars count in hundredths and may go below zero, while the lists have prices in whole
      // units: a part of -1250 matches a list that adds up to 12.5.
      expect(groupRows.map(({ total }) => Math.abs(total) / 100)).toEqual(sums)
      sold.push(sums[0]!, sums[1]!)
      refunded.push(sums[2]!)
    }
    // Without any sales, the comparisons below would hold trivially.
    expect(totalQuelvoSells).toBeGreaterThan(0)
    expect(sumOfMoney(sold)).toBe(totalQuelvoSells)
    // Not equal, because the headline also includes what is unpaid.
    expect(sumOfMoney(refunded)).toBeLessThanOrEqual(totalRefundsAndUnPaid)

    const { rows } = await call('getFinanceQuelvoProductPlan', {
      ...period,
      ...page,
      plans: true,
      addons: true,
    })
    expect(sumOfMoney(rows.map(({ income }) => income))).toBe(totalQuelvoSells)
    // Each row of the table is held against its own list, both in the number of purchases and in
    // income.
    for (const { _id: elementId, type, cant, income } of rows) {
      const list = await call('getFinanceQuelvoProductPlanList', { ...period, ...page, type, elementId })
      expect(list).toMatchObject({ total: cant, cantDays: days })
      expect(sumOfMoney(list.productsPurchased.map(({ price }) => price))).toBe(income)
    }
  })

  test('receipts are the same by day and by state', async () => {
    const money = (rows: { total: number }[]) => sumOfMoney(rows.map(({ total }) => total))
    const { totalSells, totalQuelvoSells, totalExternalSells, totalRefundsAndUnPaid } = await call(
      'getFinanceIndicators',
      period,
    )
    const byDay = (await call('getFinanceExternalSells', period)).rows
    const byState = (await call('getFinanceExternalReceipt', period)).rows
    const [paid, pending] = ['payed', 'pending'].map((state) =>
      money(byState.filter(({ type }) => type === state)),
    )
    // The daily sums and the receipts marked as paid must both give the headline of external
    // sales.
    expect([money(byDay), paid]).toEqual([totalExternalSells, totalExternalSells])
    expect(pending).toBeGreaterThan(0)
    expect(pending).toBeLessThanOrEqual(totalRefundsAndUnPaid)
    expect(totalSells).toBe(sumOfMoney([totalQuelvoSells, totalExternalSells]))
    const listed: { total: number; type: string }[] = []
    for (const { date, total } of byDay) {
      const { sellsByDate } = await call('getFinanceExternalSellsList', { date })
      // A day's list also has pending receipts, but its bar counts the paid ones only.
      expect(money(sellsByDate.filter(({ type }) => type === 'payed'))).toBe(total)
      listed.push(...sellsByDate)
    }
    // Taken together, the daily lists must contain the pending receipts that the table by state
    // adds up.
    expect(money(listed.filter(({ type }) => type === 'pending'))).toBe(pending)
    for (const { type, total } of byState) {
      expect(money((await call('getFinanceExternalReceiptList', { ...period, ...page, type })).rows)).toBe(
        total,
      )
    }
  })

  test('attendance is the same over the agenda, over the list of sessions and in the business', async () => {
    const { to } = period
    const { totalSessionsAttendance } = await call('getServiceIndicators', period)
    // The end of the first day becomes the beginning of the range, so that day itself is left out.
    // With 7 days up to the 17th, the period starts on the 10th and the sessions from the 11th to
    // the 17th count.
    const [{ $lt: $gte }, { $lt }] = [daysIn(zone, period.from), daysIn(zone, to)]
    const everybody = backend.service.records.Professionals.all().map(({ _id }) => _id)
    const { attendance, attended } = await call('agendaFigures', $gte, $lt, everybody)
    const listed = await call('allLiveSessionsByDateMethod', { startDate: $gte, endDate: to })
    const [came, booked] = [listed.assistanceNumber, listed.participantsNumber]
    // The agenda gives finished texts, such as `80%` and `(8/10)`, so the figures of the list are
    // put into the same form.
    expect([attendance, attended]).toEqual([`${listed.participantsPercent}%`, `(${came}/${booked})`])
    expect(totalSessionsAttendance).toBe(percentOf(came, booked))
  })

  test('the bars of compliance make the headlines of the service', async () => {
    const { totalActivitiesAssigned, averageCompliance } = await call('getServiceIndicators', period)
    const { rows } = await call('getServiceComplianceActivityGroupByType', period)
    const due = sumOf(rows, ({ total }) => total)
    expect(due).toBeLessThanOrEqual(totalActivitiesAssigned)
    // The average weighs tasks, not types: 1 of 2 and 8 of 8 make 9 of 10, which is 90 %, and not
    // the 75 % between 50 and 100.
    expect(averageCompliance).toBe(
      percentOf(
        sumOf(rows, ({ completed }) => completed),
        due,
      ),
    )
  })
})

test('each client’s compliance is what his tasks give, also before anybody has touched them', async () => {
  // Copies the figures out of the records, so `stored` keeps the values from before the
  // recalculation.
  const figures = () =>
    backend.service.records.Clients.find({ 'subscriptionData.professionalId': team }).map(
      ({ _id, subscriptionData }) => ({ _id, ...subscriptionData.compliance }),
    )
  const stored = figures()
  for (const { _id } of stored) await call('recalculateComplianceClient', _id)
  expect(figures()).toEqual(stored)
})

test('home and business tell the same of who has nothing planned and whose plan has ended', async () => {
  const { clientsWithoutPlanning } = await call('getClientsWithoutPlanning', page, {})
  const idle = await call('findStatusNotScheduledPlanClients', { to: backend.service.clock.now(), ...page })
  // Home may list further clients, so the business list only has to be contained in it.
  expect(idsOf(clientsWithoutPlanning)).toEqual(expect.arrayContaining(idsOf(idle.result)))

  const { endSubsClients } = await call('getEndSubsClientStatus', page)
  // Home also lists archived clients, which the business list of ended plans doesn't have.
  const present = endSubsClients.filter(({ subscriptionData }) => !subscriptionData.archived)
  const ended = await call('findStatusEndedClients', { to: backend.service.clock.now(), ...page })
  // Compares the date along with the client. The business side prefers `ended_at` and falls back
  // on the end of the paid period. Sorting goes by the text of each pair, which begins with the
  // id, so both sides line up.
  expect(
    present.map(({ _id, subscriptionData }) => [_id, subscriptionData.current_period_end]).toSorted(),
  ).toEqual(
    ended.result
      .map(({ _id, subscriptionData: plan }) => [_id, plan.ended_at ?? plan.current_period_end])
      .toSorted(),
  )
})
