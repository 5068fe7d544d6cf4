/*
 * Buys a plan for a client on a fresh test backend, changes something about it or lets time pass,
 * and compares the stored mails with the list in the table row. Who makes the change matters,
 * because `tellOfPlan` leaves out the one who made it. A cancellation by the team is mailed a
 * minute later by a job, so a row that expects that mail, or its absence, has to move the clock.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import type { TestCard } from '@/records/sales/testCards'
import { addClient } from '@backend/areas/clients/joining/newClients'
import { addAccount, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { connectTestAccount } from '@backend/testing/payments'
import { endSubscription, subscribe } from './subscriptions'

/**
 * Filled in before each test. The table below is built earlier, while these are still unset, so
 * its rows use them inside functions.
 */
let backend: Awaited<ReturnType<typeof startTestBackend>>
let ann: TestPage
let eva: TestPage
let clientId: string
let plans: string[]

beforeEach(async () => {
  backend = await startTestBackend((context) => {
    addStaff(context, 'ann')
    connectTestAccount(context, 'ann').coupons.create({ id: 'HALF', percent_off: 50, duration: 'forever' })
    addAccount(context, 'eva', 'client')
    // The name is in capitals, while the mail to the professional is expected to say “Eva Ro”.
    clientId = addClient(context, context.store.Professionals.get('ann')!, {
      personalData: { name: 'EVA', surname: 'RO', email: 'eva@x.test' },
      subscriptionData: {},
      tags: [],
    })
  })
  ann = await backend.open('ann')
  eva = await backend.open('eva')
  const terms = { currency: 'eur', taxStripeId: 'none', taxName: '', automations: [], frecuency: '1' }
  // `buy` picks a plan by its place here: 0 is Gold, 1 Silver and 2 Later. Bought while Gold runs,
  // Later is stored as `nextPlan` and Gold stays.
  plans = [
    await ann.call('addSubscriptionPlan', { ...terms, name: 'Gold', price: 33 }),
    await ann.call('addSubscriptionPlan', { ...terms, name: 'Silver', price: 140 }),
    await ann.call('addSubscriptionPlan', {
      ...terms,
      name: 'Later',
      price: 20,
      automations: [{ type: 'initiatePlan', startDate: 'nextDaySP' }],
    }),
  ]
})
afterEach(() => backend.stop())

const client = () => backend.service.records.Clients.get(clientId)!
const subscription = () => client().subscriptionData.stripeSubscription!
/**
 * Buying Silver over Gold ends Gold through `writeSubscription`, not `followSubscription`, so
 * `tellOfPlan` isn't reached and no mail is expected.
 */
const buy = (plan: number, payment_method: TestCard = 'pm_test_pays') =>
  backend.service.run((context) =>
    subscribe(context, client(), context.store.SubscriptionPlans.get(plans[plan])!, { payment_method }),
  )
const cancel = (page: TestPage) =>
  page.call('stripeCancelSubscription', { _subscriptionId: subscription(), canceledBy: '' })
const resume = (page: TestPage) => page.call('stripeReactivateSubscription', subscription())
const days = (count: number) => backend.moveClock({ days: count })

type Told = [to: 'ann' | 'eva', what: string][]

test.each<[string, () => Promise<unknown>, Told, TestCard?]>([
  ['she buys another plan', () => buy(1), []],
  ['she cancels', () => cancel(eva).then(() => days(40)), [['ann', 'Eva Ro has cancelled “Gold”']]],
  ['she cancels for her', () => cancel(ann).then(() => days(40)), [['eva', 'won’t be renewed']]],
  [
    'she is archived',
    async () => {
      // Schedules the mail for a minute later. Archived by then, she gets the one about the
      // archive instead. The 40 days also pass the end of the paid month, which adds no mail
      // because that ending was known.
      await cancel(ann)
      await ann.call('archiveClient', { clientId })
      await days(40)
    },
    [['eva', 'no longer open to you']],
  ],
  [
    'her last day comes',
    async () => {
      await ann.call('updateClientAccount', {
        _id: clientId,
        archivedAt: new Date(Date.now() + 5 * 24 * 60 * 60_000),
      })
      await days(40)
    },
    [['eva', 'no longer open to you']],
  ],
  [
    'she goes on after all',
    async () => {
      await cancel(ann)
      // Lets the mail about the cancellation go out before she resumes.
      await days(1)
      await resume(eva)
    },
    [
      ['eva', 'won’t be renewed'],
      ['ann', '“Gold” will be renewed'],
    ],
  ],
  [
    'a cancellation is taken back within a minute',
    async () => {
      await cancel(ann)
      // The waiting job was scheduled with “33 ” as what she expected, and the resumed plan gives
      // the same, so the job is cancelled and she hears nothing.
      await resume(ann)
      await days(1)
    },
    [],
  ],
  [
    'a cancellation is taken back, which has cost her the plan that she had bought for later',
    async () => {
      await buy(2)
      // Drops the plan for later as well. What she expected included its subscription, so the
      // resumed plan no longer matches and she is told.
      await cancel(ann)
      await resume(ann)
    },
    [['eva', '“Gold” will be renewed']],
  ],
  [
    'she is archived by mistake, which has cost her that plan too',
    async () => {
      await buy(2)
      await ann.call('archiveClient', { clientId })
      await resume(ann)
    },
    [['eva', '“Gold” will be renewed']],
  ],
  [
    'a cancellation is taken back, and her discount meanwhile',
    async () => {
      await ann.call('stripeUpdateCouponSubscription', subscription(), 'HALF')
      await cancel(ann)
      // No mail, as the plan is ending. She last expected 16.5 and the resumed plan costs 33, so
      // resuming it does tell her.
      await ann.call('stripeRemoveCouponSubscription', subscription())
      await resume(ann)
    },
    [
      ['eva', 'a new discount on “Gold”'],
      ['eva', 'will be 33€'],
    ],
  ],
  [
    'she cancels in the minute in which that is taken back',
    async () => {
      await cancel(ann)
      await resume(ann)
      // Her own cancellation leaves no job waiting, so the next resumption is news to her.
      await cancel(eva)
      await resume(ann)
    },
    [
      ['ann', 'Eva Ro has cancelled “Gold”'],
      ['eva', '“Gold” will be renewed'],
    ],
  ],
  [
    'both cancel, and only one takes it back',
    async () => {
      await cancel(ann)
      // The plan is already ending, so this is no news to the professional, but it cancels the job
      // that was to tell her.
      await cancel(eva)
      await resume(ann)
    },
    [['eva', '“Gold” will be renewed']],
  ],
  [
    'she cancels in the minute in which she is archived',
    async () => {
      await ann.call('archiveClient', { clientId })
      // Doesn't cancel the waiting job, because she is archived already.
      await cancel(eva)
      await days(1)
    },
    [['eva', 'no longer open to you']],
  ],
  [
    'she is archived, and goes on',
    async () => {
      await ann.call('archiveClient', { clientId })
      await days(1)
      await resume(ann)
    },
    [
      ['eva', 'no longer open to you'],
      ['eva', '“Gold” will be renewed'],
    ],
  ],
  [
    'another plan is given to her',
    () => ann.call('stripeChangeToOtherSub', clientId, subscription(), plans[1]!),
    [['eva', '“Silver”, for 140€ a month']],
  ],
  [
    'a coupon is given to her',
    () => ann.call('stripeUpdateCouponSubscription', subscription(), 'HALF'),
    [['eva', 'a new discount on “Gold”. Your next payment, on']],
  ],
  [
    'she becomes a guest',
    () => ann.call('stripeChangeToGuest', clientId, subscription()),
    [['eva', '“Gold” has ended today']],
  ],
  [
    'her plan ends by a job',
    () => backend.service.run((context) => endSubscription(context, clientId)),
    [['eva', '“Gold” has ended today']],
  ],
  ['it is renewed', () => days(70), []],
  [
    'her card fails until the plan ends',
    () => days(60),
    [
      ['eva', 'so the payment is still open'],
      ['eva', 'doesn’t start the plan again'],
      ['ann', 'The last invoice is still unpaid'],
    ],
    'pm_test_pays_once',
  ],
  [
    'her card is declined, and then the payment provider is down for two hours',
    async () => {
      const { settings } = backend.service
      // Jobs that fall due in these two hours find no payment service. One mail is expected in
      // all, so the request to pay may be neither lost nor sent twice.
      settings.hasPaymentService = false
      await backend.moveClock({ hours: 2 })
      settings.hasPaymentService = true
      await backend.moveClock({ hours: 1 })
    },
    [['eva', 'You can pay here until tomorrow']],
    'pm_test_declined',
  ],
  [
    'she does not pay what she has begun to buy',
    () => days(2),
    [
      ['eva', 'You can pay here until tomorrow'],
      ['eva', 'Nothing has been charged'],
      ['ann', 'so the plan hasn’t started'],
    ],
    'pm_test_declined',
  ],
])('when %s, each side is told what it has not done itself', async (_, change, told, card) => {
  // Without a card in the row, `undefined` selects the default one, which pays.
  await buy(0, card)
  await change()
  const mails = backend.service.hidden.Mails.find({ kind: { $ne: 'paid' } })
  // Compares the whole list in order, so an unexpected mail fails the test too.
  expect(mails.map(({ to, text }) => [to, text])).toEqual(
    told.map(([to, what]) => [`${to}@x.test`, expect.stringContaining(what)]),
  )
})
