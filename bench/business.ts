/*
 * Measures how long three tabs of a professional's statistics wait for their figures. `fill`
 * writes the clients, tasks and invoices before the backend opens, and `businessRows` then asks
 * for each tab's figures nine times and reports the median. The sizes at the top shape both the
 * data and the names of the rows.
 */
import type { CalendarEvent } from '@/records/planning'
import { dayMs, type Context } from '@backend/engine'
import { paymentProvider } from '@backend/outside/payments'
import { addStaff, startTestBackend } from '@backend/testing'
import { connectTestAccount } from '@backend/testing/payments'
import { median, shown, timed, type Row } from './measure'

const clients = 2000
const tasksEach = 100
const invoicesEach = 10

/** Ten months of a large business: every client trains each third day, and pays once a month. */
function fill(context: Context): void {
  const { store, now } = context
  // A negative number of days gives a date in the future.
  const daysAgo = (days: number) => new Date(now.getTime() - days * dayMs)
  addStaff(context, 'coach', { preferences: { payments: { currency: 'eur' } } })
  const account = connectTestAccount(context, 'coach')
  for (let i = 0; i < clients; i++) {
    const email = `${i}@bench.test`
    const clientId = store.Clients.insert({
      createdAt: daysAgo(i % 400),
      personalData: { name: `Client ${i}`, surname: 'Bench', email },
      subscriptionData: { professionalId: 'coach', status: 'active', planActive: true },
    })
    for (let task = 0; task < tasksEach; task++) {
      // The remainder spreads the clients over three days, so that they don't all train on the
      // same one. Client 2 has task 0 two days ahead, task 1 yesterday and task 99 295 days ago.
      const placed = { clientId, professionalId: 'coach', date: daysAgo(3 * task - (i % 3)), removed: false }
      store.CalEvents.insert({
        ...placed,
        type: 'cardio',
        completed: task % 4 > 0,
        resultCardio: { rate: task % 6 },
      } as CalendarEvent)
    }
    const customer = account.customers.create({ name: `Client ${i}`, email })
    for (let month = 0; month < invoicesEach; month++) {
      // The provider is made anew with an earlier `now`, so that the sale takes place on that day,
      // yet in the same account. Client 31 pays for month 2 61 days ago (60 + 1). Each client thus
      // has one invoice in every stretch of 30 days.
      const then = paymentProvider({ ...context, now: daysAgo(30 * month + (i % 30)) }).account(account.id)
      then.invoices.sell({
        customer,
        payment_method: 'pm_test_pays',
        metadata: { clientId, offerId: `offer ${i % 25}`, offerType: 'addon' },
        description: `Product ${i % 25}`,
        amount: 4999,
        currency: 'eur',
      })
    }
  }
}

/** Times all that each tab asks for, for a period of 30 days. */
export async function businessRows(): Promise<Row[]> {
  const backend = await startTestBackend(fill)
  try {
    const { call } = await backend.open('coach')
    const period = { from: new Date(Date.now() - 30 * dayMs), to: new Date() }
    // Each tab is a function, because a call sends its request at once: the requests must begin
    // inside the timer.
    const tabs = {
      clients: () => [
        call('countAllKpis', period),
        call('countEvolutionOfClients', { ...period, type: 'total' }),
      ],
      finance: () => [
        call('getFinanceIndicators', period),
        call('getFinanceExternalReceipt', period),
        call('getFinanceExternalSells', period),
        call('getFinanceQuelvoBalance', period),
        call('getFinanceQuelvoProductPlan', { ...period, limit: 20, skip: 0, plans: true, addons: true }),
      ],
      service: () => [
        call('getServiceIndicators', period),
        call('getServiceComplianceActivityGroupByType', period),
        call('getServiceFeedbackActivityGroupByType', period),
      ],
    }
    const size = `${clients} clients, ${clients * tasksEach} tasks and ${clients * invoicesEach} invoices`
    const rows: Row[] = []
    for (const [tab, ask] of Object.entries(tabs)) {
      const times: number[] = []
      // The requests of a tab run side by side, so a time is that of the slowest answer. The next
      // round starts after all have come.
      for (let i = 0; i < 9; i++) times.push(await timed(() => Promise.all(ask())))
      rows.push({ name: `The ${tab} tab of a business with ${size}`, result: shown(median(times)) })
    }
    return rows
  } finally {
    await backend.stop()
  }
}
