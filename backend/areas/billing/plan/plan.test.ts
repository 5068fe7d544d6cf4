/*
 * Runs the billing methods of plans against a test backend with a simulated payment account and a
 * clock that the tests move. Before each test a fresh backend is filled with two teams and one
 * client, and ann adds the plans Gold and Silver through her own page. Most tests then buy Gold,
 * call methods as ann, tom, rob or the client, and move the clock past renewals. What they check
 * is the client's stored plan and the list of invoices, which shows what was really charged.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import type { SubscriptionPlan } from '@/records/sales'
import type { TestCard } from '@/records/sales/testCards'
import { voucherEntry, type VoucherDefinition } from '@/records/vouchers'
import { accountFor } from '../subscriptions/customers'
import { addClient } from '@backend/areas/clients/joining/newClients'
import { dayMs, type Context } from '@backend/engine'
import { addAccount, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { connectTestAccount } from '@backend/testing/payments'
import { refused } from '@backend/testing/refused'
import { subscribe } from '../subscriptions/subscriptions'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let ann: TestPage
let clientId: string
let gold: string
let silver: string

/**
 * Ann leads the team that tom belongs to, while rob has a team and a payment account of his own,
 * so that refusals across teams can be tested. Eva is both a login and a client of ann's.
 */
function fill(context: Context): void {
  const { store } = context
  addStaff(context, 'ann', {
    personalData: { name: 'Ann', surname: 'Lee', email: 'ann@x.test', subdomain: 'ann' },
  })
  addStaff(context, 'rob')
  addStaff(context, 'tom', { leader: 'ann' })
  // Takes half off for two months, so two monthly Gold invoices drop from 5000 to 2500 before the
  // full price returns.
  connectTestAccount(context, 'ann').coupons.create({
    id: 'HALF',
    percent_off: 50,
    duration: 'repeating',
    duration_in_months: 2,
  })
  connectTestAccount(context, 'rob')
  addAccount(context, 'eva', 'client')
  clientId = addClient(context, store.Professionals.get('ann')!, {
    personalData: { name: 'Eva', surname: 'Ro', email: 'eva@x.test' },
    subscriptionData: { plan_name: 'Invitado', collaboratorId: ['tom'] },
    tags: [],
  })
}

const terms = { currency: 'eur', taxStripeId: 'none', taxName: '', automations: [] }

beforeEach(async () => {
  // The fill sets clientId while the backend starts, so the client exists before ann opens her
  // page and adds the plans.
  backend = await startTestBackend(fill)
  ann = await backend.open('ann')
  gold = await ann.call('addSubscriptionPlan', { ...terms, name: 'Gold', price: 50, frecuency: '1' })
  silver = await ann.call('addSubscriptionPlan', {
    ...terms,
    name: 'Silver',
    price: 30,
    frecuency: '2',
    firstMonthExtra: 5,
  })
})
afterEach(() => backend.stop())

/**
 * Looked up anew at each call, so a test sees what the last method or clock move has stored.
 */
const eva = () => backend.service.records.Clients.get(clientId)!
const plan = () => eva().subscriptionData
const subscription = () => plan().stripeSubscription!

/**
 * Subscribes in the service directly, without the checkout page. The card decides whether the
 * first payment succeeds.
 */
const buyGold = (payment_method: TestCard = 'pm_test_pays') =>
  backend.service.run((context) =>
    subscribe(context, eva(), context.store.SubscriptionPlans.get(gold)!, { payment_method }),
  )

/** The oldest first. */
const invoiced = () =>
  backend.service.run((context) =>
    accountFor(context, eva())
      .invoices.list()
      .map(({ description, total }) => `${description} ${total}`)
      .reverse(),
  )

test('a cancellation is taken back until the plan has ended, and in the archive by the professional alone', async () => {
  await buyGold()
  const [herself, tom] = [await backend.open('eva'), await backend.open('tom')]
  const cancel = () =>
    herself.call('stripeCancelSubscription', { _subscriptionId: subscription(), canceledBy: 'Client' })
  await cancel()
  // Tom is refused for his role as collaborator, before the subscription is even looked up.
  await refused(tom.call('stripeReactivateSubscription', subscription()), 'not-allowed')
  await herself.call('stripeReactivateSubscription', subscription())
  await ann.call('archiveClient', { clientId })
  await refused(herself.call('stripeReactivateSubscription', subscription()), 'not-allowed')
  await refused(buyGold(), 'plan-of-archived')
  // Ann's call also brings the client back from the archive, so the archive mark has to vanish
  // together with the cancellation.
  await ann.call('stripeReactivateSubscription', subscription())
  const { cancel_at_period_end, canceled_at, canceledBy, archived } = plan()
  expect([cancel_at_period_end, canceled_at, canceledBy, archived]).toEqual([
    false,
    undefined,
    undefined,
    undefined,
  ])

  // The first 32 days pass one renewal, which proves that the plan goes on. Cancelled then, it
  // runs out at the end of its second month, before day 64, so no third invoice appears.
  await backend.moveClock({ days: 32 })
  await cancel()
  await backend.moveClock({ days: 32 })
  await refused(ann.call('stripeReactivateSubscription', subscription()), 'subscription-ended')
  expect(await invoiced()).toEqual(['Gold 5000', 'Gold 5000'])
})

test('another plan is charged from the next renewal on, at its own pace and without its first price', async () => {
  await buyGold()
  // The id differs from the stored one, as on a screen drawn before another purchase, and is
  // refused before the price changes.
  await refused(ann.call('stripeChangeToOtherSub', clientId, 'sub_former', silver), 'not-found')
  await ann.call('stripeChangeToOtherSub', clientId, subscription(), silver)
  expect(plan()).toMatchObject({ plan_id: silver, plan_name: 'Silver', plan_price: 30, plan_frecuency: '2' })
  expect(plan().plan_extra).toBeUndefined()
  // Gold is paid on day 0, and Silver about days 30 and 91. A monthly pace would give three Silver
  // invoices, and Silver's first price of 5 would show as 500.
  await backend.moveClock({ days: 100 })
  expect(await invoiced()).toEqual(['Gold 5000', 'Silver 3000', 'Silver 3000'])
})

test('a coupon holds for its payments, and no longer than it is left on the plan', async () => {
  await buyGold()
  await refused(ann.call('stripeUpdateCouponSubscription', subscription(), 'NONE'), 'invalid-coupon')
  await ann.call('stripeUpdateCouponSubscription', subscription(), 'HALF')
  expect([plan().coupon?.id, (await ann.call('returnCurrentCoupon', subscription()))?.id]).toEqual([
    'HALF',
    'HALF',
  ])
  // By day 95 there are four invoices: the first at full price, two at half, and the fourth at
  // full price again because the coupon is used up.
  await backend.moveClock({ days: 95 })
  expect(plan().coupon).toBeUndefined()

  await ann.call('stripeUpdateCouponSubscription', subscription(), 'HALF')
  // Removed before the next renewal, the coupon must leave the fifth invoice at 5000.
  await ann.call('stripeRemoveCouponSubscription', subscription())
  await backend.moveClock({ days: 31 })
  expect(await invoiced()).toEqual(['Gold 5000', 'Gold 2500', 'Gold 2500', 'Gold 5000', 'Gold 5000'])
})

test('a guest pays nothing more; while the provider is away his plan stays', async () => {
  await buyGold()
  const before = plan()
  // Ending the subscription comes before the plan's fields are cleared, so a provider that can't
  // be reached must leave them all in place.
  backend.service.settings.hasPaymentService = false
  await refused(ann.call('stripeChangeToGuest', clientId, subscription()), 'payment-service-unavailable')
  expect(plan()).toEqual(before)

  backend.service.settings.hasPaymentService = true
  await ann.call('stripeChangeToGuest', clientId, subscription())
  // Forty days pass the next renewal, where a plan that still ran would bring a second invoice.
  await backend.moveClock({ days: 40 })
  expect(plan()).toMatchObject({
    plan_name: 'Invitado',
    status: 'activeGuest',
    stripeCustomer: before.stripeCustomer,
  })
  expect([plan().stripeSubscription, plan().plan_price, plan().ended_at]).toEqual([
    undefined,
    undefined,
    undefined,
  ])
  expect(await invoiced()).toEqual(['Gold 5000'])
})

test('a start is scheduled and moved; started now, no second start follows', async () => {
  await buyGold()
  const inDays = (days: number) => new Date(+plan().start_date! + days * dayMs)
  const scheduled = () => ann.call('getAutomationStartDate', { clientId })
  // Gold starts as soon as it is bought, so the mark is taken off by hand to get a plan that still
  // waits for its start.
  const waits = () =>
    backend.service.run(({ store }) =>
      store.Clients.update(clientId, { 'subscriptionData.planActive': false }),
    )
  const schedule = (days: number) =>
    ann.call('insertStartPlanSchedule', { clientInfo: eva(), newStartDate: inDays(days) })

  await refused(schedule(1), 'plan-already-started')
  await waits()
  await refused(schedule(-1), 'start-not-ahead')
  await schedule(1)
  // The id of a scheduled start is the client's own id, so moving it replaces the date. On day 2
  // the former date has passed and nothing may have started; by day 4 the new one has come.
  await ann.call('updateStartPlanSchedule', { scheduleId: (await scheduled())!._id, newStartDate: inDays(3) })
  await backend.moveClock({ days: 2 })
  expect(await scheduled()).toMatchObject({ type: 'initiateService', date: inDays(3), payload: { clientId } })
  await backend.moveClock({ days: 2 })
  expect([plan().planActive, await scheduled()]).toEqual([true, undefined])

  await waits()
  await schedule(10)
  // Started by hand before the scheduled day. The clock then passes that day, and a second start
  // would show as a changed planActiveDate.
  await ann.call('stripeInitiateService', { clientId, initServiceFromPt: true }, true)
  const { planActiveDate } = plan()
  await backend.moveClock({ days: 10 })
  expect(plan()).toMatchObject({ planActive: true, planActiveDate })
})

test('the team reads why a payment has failed, another team does not, and no plan is changed meanwhile', async () => {
  await buyGold('pm_test_declined')
  const [tom, rob] = [await backend.open('tom'), await backend.open('rob')]
  const customer = plan().stripeCustomer!
  const payment = (await tom.call('returnHostedInvoiceUrl', customer)).data[0]!.payment_intent!
  expect(await tom.call('returnStatusPaymentItent', payment)).toBe('Your card was declined.')
  // Rob gets the same answer as for an id that doesn't exist, because customers are searched among
  // the caller's own clients only.
  await refused(rob.call('returnHostedInvoiceUrl', customer), 'not-found')
  await refused(rob.call('returnStatusPaymentItent', payment), 'not-found')
  await refused(rob.call('stripeUpdateCouponSubscription', subscription(), 'HALF'), 'not-found')
  await refused(ann.call('stripeChangeToOtherSub', clientId, subscription(), silver), 'payment-open')
})

test('an offer is kept once, and only the one that is named is withdrawn', async () => {
  // Offering Gold twice replaces its entry, which leaves Gold and Silver. The lists sent below are
  // deliberately wrong: only the plan id after the client counts, and the waiting mark falls with
  // the last offer.
  for (const offered of [gold, gold, silver]) await ann.call('sendPlanToActiveGuest', clientId, offered)
  await ann.call('updateOfferedPlans', [], clientId, gold)
  expect(plan()).toMatchObject({ offeredPlans: [{ plan: silver }], waitingForOfferedPlan: true })
  await ann.call('updateOfferedPlans', [{ plan: gold }], clientId, silver)
  expect(plan()).toMatchObject({ offeredPlans: [], waitingForOfferedPlan: false })
})

test('the mailed offer opens the form of a client who has not signed up yet, without a second mail', async () => {
  await backend.service.run(({ store }) =>
    store.Clients.update(clientId, { 'subscriptionData.pendingInvitation': true }),
  )
  await ann.call('sendPlanToActiveGuest', clientId, gold)
  const { text } = backend.service.hidden.Mails.find({ to: 'eva@x.test' }).at(-1)!
  const visitor = await backend.open()
  const itsClient = () => visitor.call('accounts.client.findForSignup', 'eva@x.test', 'ann')
  expect(await itsClient()).toBeFalsy()
  // The key is what follows the # in the mailed link. Until this visitor has shown it, the search
  // by address finds nothing for him.
  await visitor.call('showSignUpKey', /#(\S+)/.exec(text)![1]!)
  expect(await itsClient()).toMatchObject({ _id: clientId })
})

test('whoever has no voucher for a session learns which pack in the shop pays for it', async () => {
  const yoga = { _id: 'yoga', name: { default: 'Yoga' }, color: 'green' }
  await backend.service.run(({ store, now }) =>
    store.SessionTypes.insert({ ...yoga, team: 'ann', owner: 'ann', createdAt: now }),
  )
  const pack = (name: string, price: string, about: Partial<VoucherDefinition>) => {
    const entry = voucherEntry({ name, sessions: 10, ...about }, 'ONETIME', new Date())
    return ann.call('addAddonProduct', {
      ...terms,
      name,
      price,
      automations: [entry],
      visibleAllClients: true,
    })
  }
  const client = await backend.open('eva')
  expect(await client.call('packForSession', 'pilates')).toBeUndefined()
  await pack('Any class', '90', {})
  await pack('Yoga alone', '60', { categorySession: [yoga] })
  // Packs are tried from the cheapest up. Yoga is covered by the one at 60; for pilates that one
  // doesn't fit, so the one at 90 is named.
  expect(await client.call('packForSession', 'yoga')).toBe('Yoga alone')
  expect(await client.call('packForSession', 'pilates')).toBe('Any class')
})

test.each<[string, Partial<SubscriptionPlan>, TestCard, charged: number, status: string]>([
  ['is paid at once', {}, 'pm_test_pays', 50, 'active'],
  ['has a first price', { firstMonthExtra: 60 }, 'pm_test_pays', 60, 'active'],
  ['begins with a trial', { trialPeriod: 7 }, 'pm_test_pays', 0, 'trialing'],
  ['is paid with a card that fails', {}, 'pm_test_declined', 50, 'past_due'],
])('the start of a plan that %s costs what was told before', async (_, about, card, charged, status) => {
  // A start five days ahead keeps the bought plan waiting, so nothing is invoiced until it is
  // started by hand below.
  const dayStart = String(new Date(Date.now() + 5 * dayMs).getUTCDate())
  const automations = [{ type: 'initiatePlan', startDate: 'dayMonth', dayStart }] as const
  await backend.service.run(({ store }) => store.SubscriptionPlans.update(gold, { ...about, automations }))
  await buyGold(card)
  expect(await invoiced()).toEqual([])
  const terms = await ann.call('getPlanStartTerms', { clientId })
  expect(terms).toMatchObject({ charged, currency: 'eur', lostPlaces: 0 })
  await ann.call('stripeInitiateService', { clientId, initServiceFromPt: true }, true)
  // Compared in seconds with a precision of -1, which allows a difference of under five seconds,
  // since time passes between asking and starting.
  expect(+plan().current_period_end! / 1000).toBeCloseTo(+terms.nextPayment! / 1000, -1)
  expect(plan()).toMatchObject({ status, planActive: true })
  // A trial charges 0 and must leave no invoice at all. The declined card still leaves one, which
  // stays unpaid.
  expect(await invoiced()).toEqual(charged ? [`Gold ${charged * 100}`] : [])
})
