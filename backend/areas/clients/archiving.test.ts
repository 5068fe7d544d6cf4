/*
 * Checks what archiving stops, what it leaves alone and what comes back with the client. Each test
 * gets a fresh backend, filled with a coach, the clients Eva and Ben, two programs and two
 * sessions, and then acts through the coach's page or directly on the service. Time passes only by
 * moving the backend's clock, so the tests depend on adding up days: a charge, message or renewal
 * counts as stopped when its day has gone by without it. The helpers read the stored records
 * afresh at each call, so they show the state after the latest step.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { dayIn } from '@/records/planning'
import type { TaskDraft } from '@/records/programs'
import type { TestCard } from '@/records/sales/testCards'
import { vouchersOf } from '@/records/vouchers'
import { book } from '@backend/areas/agenda/bookings/booking'
import { updateFollowers } from '@backend/areas/assigning/errands'
import { placeProgram } from '@backend/areas/assigning/programs'
import { accountFor } from '@backend/areas/billing/subscriptions/customers'
import { subscribe } from '@backend/areas/billing/subscriptions/subscriptions'
import { addTask } from '@backend/areas/planning/writing'
import { runAutomations } from '@backend/areas/sales/automations/run'
import { giveVoucher } from '@backend/areas/vouchers/giving'
import { dayMs, type Context } from '@backend/engine'
import { addClientOf, startTestBackend, type TestPage } from '@backend/testing'
import { connectTestAccount } from '@backend/testing/payments'
import { addTeam, itemOfCoach, programOf, zone } from '@backend/testing/programs'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage
let start: Date

/**
 * Counts from the start of the backend, not from the moved clock: once eight days have passed,
 * `inDays(20)` is only twelve days ahead.
 */
const inDays = (days: number) => new Date(start.getTime() + days * dayMs)
const stored = () => backend.service.records
const eva = () => stored().Clients.get('eva')!
const plan = () => eva().subscriptionData

function fill(context: Context): void {
  const { store, now } = context
  start = now
  addTeam(context, { eva: {} })
  addClientOf(context, 'coach', 'ben')
  connectTestAccount(context, 'coach')
  const item = itemOfCoach(now)
  store.Programs.insert({ _id: 'base', ...item, ...programOf(20, []) })
  const end = { type: 'archiveClient', title: 'Archive', days: '0' } as const
  store.Programs.insert({ _id: 'ending', ...item, ...programOf(1, [], end) })
  const session = {
    ...{ owner: 'coach', team: 'coach', duration: 60, allDay: false, removed: false, createdAt: now },
    ...{ sessionType: 'face2face' as const, public: true, useVoucher: true, date: inDays(20) },
    ...{ participants: [], participantsLog: [] },
  }
  // With a single place and Ben waiting, Eva's booking fills the session, and her leaving frees
  // the place that Ben is told about.
  store.LiveSessions.insert({ ...session, _id: 'full', title: 'Yoga', limit: '1', clientsQueue: ['ben'] })
  // Eva waits here from the beginning, so that archiving has a waiting list to take her off.
  store.LiveSessions.insert({ ...session, _id: 'wanted', title: 'Spin', limit: '0', clientsQueue: ['eva'] })
}

/**
 * Subscribes Eva directly, without the checkout. The default card keeps paying;
 * `pm_test_pays_once` lets a renewal fail.
 */
const buyPlan = (payment_method: TestCard = 'pm_test_pays') =>
  backend.service.run((context) =>
    subscribe(context, eva(), context.store.SubscriptionPlans.findOne({ name: 'Gold' })!, { payment_method }),
  )

/**
 * The newest invoice comes first: a paid month followed by a failed one gives 'uncollectible',
 * 'paid'.
 */
const invoices = () =>
  backend.service.run((context) =>
    accountFor(context, eva())
      .invoices.list()
      .map(({ status }) => status),
  )

beforeEach(async () => {
  backend = await startTestBackend(fill)
  coach = await backend.open('coach')
  const terms = { currency: 'eur', taxStripeId: 'none', taxName: '', automations: [], frecuency: '1' }
  // The plan is added by the coach's own call once the backend runs, and `buyPlan` finds it by
  // this name.
  await coach.call('addSubscriptionPlan', { ...terms, name: 'Gold', price: 50 })
})
afterEach(() => backend.stop())

/** Each has happened within eight days. */
const ways: [string, () => Promise<unknown>][] = [
  ['by hand', () => coach.call('archiveClient', { clientId: 'eva' })],
  ['by "Active until"', () => coach.call('updateClientAccount', { _id: 'eva', archivedAt: inDays(5) })],
  [
    'by a product, having a last day already',
    async () => {
      // A person has chosen day two before the product asks for day five. Whichever holds, the
      // eight days that the test waits cover it.
      await coach.call('updateClientAccount', { _id: 'eva', archivedAt: inDays(2) })
      await backend.service.run((context) =>
        runAutomations(context, eva(), {
          ...{ _id: 'course', team: 'coach' },
          automations: [{ type: 'archiveClient', days: '5' }],
        }),
      )
    },
  ],
]

test.each(ways)(
  'archived %s, a client is charged, sent and given nothing until he is back',
  async (_, archive) => {
    // The plan is paid monthly, so if it went on, a second invoice would appear before the check
    // on day 48.
    await buyPlan()
    await backend.service.run((context) => {
      const weekly = { renewEveryNumber: 1, renewPeriod: 'weeks', renewOn: 1 } as const
      giveVoucher(context, 'eva', { name: 'Weekly', sessions: 4, renew: weekly })
      book(context, [{ _id: 'full' }], ['eva'])
      placeProgram(context, 'base', ['eva'], dayIn(zone, context.now))
      // One message falls due while she is archived and one after her return. The clock stands at
      // day 48 when she comes back and at day 62 in the end, so 'Day 25' must never be sent and
      // 'Day 60' must.
      for (const days of [25, 60]) {
        const message = { type: 'programMsg', title: 'Message', msgText: `Day ${days}` } as const
        addTask(context, { ...message, clientId: 'eva', professionalId: 'coach', date: inDays(days) })
      }
    })
    const followers = () => coach.call('countClientsAssignedByProgram', 'base')
    const messages = () =>
      stored()
        .Messages.find()
        .map(({ content }) => content)
    const documents = async () => (await (await backend.open('eva')).call('ownDocuments')).length
    const reached = async () => [await followers(), await documents()]
    // The starting point: she follows the program and has no documents yet. Without it, the zeros
    // expected later would prove nothing.
    expect(await reached()).toEqual([1, 0])

    await archive()
    await backend.moveClock({ days: 8 })
    expect(plan()).toMatchObject({ archived: true, archivedAt: expect.any(Date) as Date })
    expect(['full', 'wanted'].map((id) => stored().LiveSessions.get(id))).toMatchObject([
      { participants: [], clientsQueue: ['ben'] },
      { clientsQueue: [] },
    ])
    const mails = backend.service.hidden.Mails.find().map(({ to, subject }) => `${to} ${subject}`)
    expect(mails).toContain('ben@x.test A place is free: Yoga')
    // Counted only after she is archived, since renewals may have added vouchers before. The
    // number has to stand still for 40 days and grow again after her return.
    const vouchers = vouchersOf(eva()).length
    // A file for all clients, added while she is archived, must stay hidden from her until she is
    // back.
    await backend.service.run(({ store, now }) => {
      const shared = { name: 'Guide', description: '', visibleAllClients: true, docId: 'file' }
      store.FilesForClients.insert({ ...itemOfCoach(now), ...shared })
    })

    await backend.moveClock({ days: 40 })
    expect([await invoices(), messages(), await reached()]).toEqual([['paid'], [], [0, 0]])
    expect([plan().status, vouchersOf(eva()).length]).toEqual(['canceled', vouchers])

    await coach.call('removeArchiveClient', { clientId: 'eva' })
    await backend.moveClock({ days: 14 })
    expect([plan().archived, plan().archivedAt, await reached()]).toEqual([undefined, undefined, [1, 1]])
    expect([messages(), await invoices()]).toEqual([['Day 60'], ['paid']])
    expect(vouchersOf(eva()).length).toBeGreaterThan(vouchers)
  },
)

/**
 * Kept out of `ways`, because an automation doesn't archive a client who has a plan, usable
 * vouchers or bookings, and the test above gives her all of these.
 */
const byProgram: (typeof ways)[number] = [
  'by the last day of a program',
  () => backend.service.run((context) => placeProgram(context, 'ending', ['eva'], dayIn(zone, context.now))),
]

test.each([...ways, byProgram])(
  'a client who takes a plan after he was archived %s stays for it',
  async (_, archive) => {
    await archive()
    // After one day, a last day that was set two or five days ahead is still to come. Buying the
    // plan therefore has to cancel a planned archiving as well as undo one that has happened.
    await backend.moveClock({ days: 1 })
    await buyPlan()
    // Forty days include one monthly renewal, hence two paid invoices: she is still active and
    // still charged.
    await backend.moveClock({ days: 40 })
    expect([plan().archived, plan().archivedAt, await invoices()]).toEqual([
      undefined,
      undefined,
      ['paid', 'paid'],
    ])
  },
)

test('a program that changes while its client is archived is up to date when he is back, and holds no hour', async () => {
  await backend.service.run((context) => placeProgram(context, 'base', ['eva'], dayIn(zone, context.now)))
  await coach.call('archiveClient', { clientId: 'eva' })
  const session = { owner: 'coach', title: 'Call', sessionType: 'online', duration: 60 }
  const tasks = [{ type: 'bodyStats' }, { type: 'liveSession', session }]
  await backend.service.run((context) => {
    const changed = tasks.map((task): [number, TaskDraft] => [30, { title: 'New', ...task } as TaskDraft])
    context.store.Programs.update('base', { program: programOf(20, changed).program })
    // The change is passed on while she is archived, and the checks wait until she is back.
    updateFollowers(context, 'base')
  })
  await coach.call('removeArchiveClient', { clientId: 'eva' })
  const open = stored().CalEvents.find({ clientId: 'eva', removed: false })
  // Of the two new tasks only the measurement returns. The live session would take up an hour of
  // the coach, so neither its task nor a booking may exist.
  expect(open.map(({ type }) => type)).toEqual(['bodyStats'])
  expect(stored().LiveSessions.count({ removed: false, participants: 'eva' })).toBe(0)
})

test('a payment that has failed stays a debt of an archived client, and is no longer collected', async () => {
  await buyPlan('pm_test_pays_once')
  // The card pays the first month only, and after 32 days the renewal has failed.
  await backend.moveClock({ days: 32 })
  expect(plan().status).toBe('past_due')
  await coach.call('archiveClient', { clientId: 'eva' })
  await backend.moveClock({ days: 30 })
  expect([plan().status, await invoices()]).toEqual(['canceled', ['uncollectible', 'paid']])
  const { data: owed } = await (
    await backend.open('eva')
  ).call('returnHostedInvoiceUrl', plan().stripeCustomer!)
  // The invoice is no longer collected, yet she can still open it and pay by herself.
  expect(owed).toHaveLength(1)
  const subjects = backend.service.hidden.Mails.find().map(({ subject }) => subject)
  // The notice of the plan's end is the last mail, so no request to pay has followed it.
  expect(subjects.at(-1)).toBe('Your plan “Gold” has ended')
})

test('an older folder, which doesn’t know since when somebody is archived, stops charging him, and brings him back', async () => {
  await buyPlan()
  // Sets the mark alone, without `archivedAt` or `leftBehind`, which `archive` would have written
  // too.
  await backend.service.run(({ store }) => store.Clients.update('eva', { 'subscriptionData.archived': true }))
  // Jobs marked `atStart` run again here, and `settleArchived` stops the renewals of clients who
  // are already archived.
  await backend.restart()
  expect(plan().cancel_at_period_end).toBe(true)
  await (await backend.open('coach')).call('removeArchiveClient', { clientId: 'eva' })
  // Gives jobs scheduled by her return time to run, so that a failing one would be counted below.
  await backend.moveClock({ minutes: 1 })
  expect(backend.service.hidden.Jobs.find({ failures: { $gt: 0 } })).toEqual([])
})
