/*
 * Plays out sales scenarios against a simulated backend and payment provider, and compares what is
 * left in vouchers, invoices, mails and booked places with a literal answer. A scenario mostly
 * sets what a plan or product brings, lets somebody buy it, moves the clock, and reads the state
 * back through small helpers. All of them work on the shared `shop`, so the order of the steps is
 * the order of events, and settings must precede the purchase that they are for. The clock starts
 * on Monday 10 March 2042 at 18:00 UTC, which is noon in Mexico City, the zone in which days are
 * counted unless a scenario moves the business. Vouchers and invoices are listed with the newest
 * first, mails with the oldest first, and invoice amounts are in cents.
 */
import { expect } from 'vitest'
import { dayIn } from '@/records/planning'
import { columnsOf, shownColumns } from '@/records/publicPage'
import { fromSeconds, type Invoice } from '@/records/sales/provider'
import type { TestCard } from '@/records/sales/testCards'
import { vouchersOf, withRedemption, type SessionVoucher } from '@/records/vouchers'
import { makeLead } from '@backend/areas/campaigns/referrals/following'
import { dayMs } from '@backend/engine'
import { accountFor } from '@backend/areas/billing/subscriptions/customers'
import { invoicePaid } from '@backend/areas/billing/subscriptions/subscriptions'
import type { PaymentAccount } from '@backend/outside/payments'
import { ledgerOf } from '@backend/outside/payments/local/ledger'
import { invoicePage, invoicePdf } from '@backend/outside/payments/local/pages/views'
import { wordsFor } from '@backend/outside/payments/local/pages/words'
import { payWithNewCard } from '@backend/outside/payments/local/subscriptions'
import { refused } from '../refused'
import {
  addClass,
  book,
  cancel,
  days,
  eva,
  expectAfterwards,
  give,
  markPresent,
  moveTo,
  preferForBooking,
  shop,
  addType,
} from './world'

/** Adds an automation to the check-up: its buyers get this too. */
const checkBrings = (automation: object) =>
  shop.backend.service.run(({ store }) =>
    store.Addons.update(store.Addons.findOne({ name: 'Check' })!._id, { automations: [automation] as never }),
  )

/**
 * Pays back whatever is left of the newest invoice of the whole business, whoever it belongs to,
 * so the purchase to be refunded has to be the last one made. Earlier partial refunds and rewards
 * are subtracted: of 3000 with 500 already returned, 2500 goes back.
 */
async function refundLatest() {
  const { ann, stripeAccount } = shop
  const { data } = await ann.call('stripeInvoicesListWithOptionalDateFilters', {})
  const { id: invoiceId, total, post_payment_credit_notes_amount: refunded } = data[0]!
  await ann.call('createCreditNote', { invoiceId, stripeAccount, amount: total - refunded })
}

/**
 * Eva buys a product whose voucher renews. Its first voucher is removed after a renewal, and then the product is paid
 * back. Answers which of her vouchers are in the history a month later.
 */
async function refundWithoutFirst(remove: (first: SessionVoucher) => Promise<unknown>) {
  // `four` is spread first, so that `ONETIME` takes the place of its `SUBPLAN`: the voucher then
  // belongs to a product and not to a plan.
  await checkBrings({ ...four, generatedBy: 'ONETIME', renew: everyFirst })
  shop.buy('eva', 'Check')
  // From 10 March this leads to 11 April, past one renewal on the 1st. Two vouchers exist by then,
  // so one is left when the first is removed.
  await days(32)
  // The newest voucher stands first, so the last one in the list is the one that came with the
  // purchase.
  await remove(vouchersOf(eva()).at(-1)!)
  await refundLatest()
  // These days cross 1 May. If the refund left the renewals running, another voucher would show up
  // as a second entry in the answer.
  await days(32)
  return vouchersOf(eva()).map(({ goToHistory }) => goToHistory)
}

/** What Eva has been billed, the latest first. */
const invoiced = <Answer>(about: (invoice: Invoice) => Answer) =>
  shop.backend.service.run((context) =>
    accountFor(context, eva()).invoices.list({ customer: eva().subscriptionData.stripeCustomer }).map(about),
  )

/** The days that stand on the pages and in the PDFs of all invoices, the latest first. */
const daysOnInvoices = () =>
  shop.backend.service.run((context) =>
    ledgerOf(context, shop.stripeAccount)
      .invoices.list()
      .map((invoice) =>
        [invoicePage, invoicePdf].map(
          (write) => /\w+ \d+(?=, 2042)/.exec(String(write(wordsFor('en'), 'Ann', invoice)))?.[0],
        ),
      ),
  )

/** Every mail but those that confirm a payment. */
const news = () => shop.backend.service.hidden.Mails.find({ kind: { $ne: 'paid' } })

/** What a plan may come with. */
const four = { type: 'sessionsBonus', name: 'Four', sessions: 4, generatedBy: 'SUBPLAN' }

/** Buyers of the plan begin on this day of the month. */
const begins = (plan: 'Gold' | 'Silver', dayStart: string, ...besides: object[]) =>
  shop.backend.service.run(({ store }) => {
    // The list is written as a whole, so what `brings` has set before on the same plan is gone.
    // Vouchers that are to come along with the start day must be passed in `besides`.
    const automations = [{ type: 'initiatePlan', startDate: 'dayMonth', dayStart }, ...besides] as never
    store.SubscriptionPlans.update(shop.planId(plan), { automations })
  })

/**
 * Without leads this still saves the campaign, which is enough for a scenario that needs the
 * campaign alone.
 */
const evaBrings = (...leads: string[]) => recommend('eva', ...leads)

/** The client brings these leads, by a campaign that gives a reward of 10 for each. */
async function recommend(embassador: string, ...leads: string[]) {
  const { backend, ann, clientOf } = shop
  await ann.call('referalCampaigns.configuration.save', {
    active: true,
    comission: { rewardActive: true, referalReward: 10 },
    notification: { notificationActive: false, enableChat: false, enableEmail: false },
  })
  // The campaign has to be saved before this, since its id goes into the origin of each lead. The
  // leads are clients of the shop who exist already; `makeLead` gives them the status `lead`,
  // which a first purchase takes away again.
  await backend.service.run((context) => {
    const { _id: campaignId } = context.store.ReferalCampaigns.findOne({ team: 'ann' })!
    const origin = { team: 'ann', campaignId, embassadorId: clientOf(embassador)._id }
    for (const lead of leads) makeLead(context, origin, clientOf(lead)._id)
  })
}

/**
 * Records a sale of 20 that goes past the payment provider, so it leaves no invoice. The answer is
 * the id of the receipt, by which its state can be changed or the receipt removed later. The state
 * is spelled `payed` in the data.
 */
function writeReceipt(client: string, state: 'pending' | 'payed') {
  const products = [{ name: 'Check', quantity: '1', price: '20' }]
  const about = { clientId: shop.clientOf(client)._id, products, disscount: { name: '', value: '' } }
  return shop.ann.call('saveReceipt', { receipt: { ...about, date: new Date(), payMethod: 'cash', state } })
}

/** Whoever has the plan gets this voucher. */
const brings = (plan: 'Gold' | 'Silver', voucher: object) =>
  shop.backend.service.run(({ store }) =>
    store.SubscriptionPlans.update(shop.planId(plan), { automations: [{ ...four, ...voucher }] as never }),
  )

/**
 * Gold brings four sessions that are renewed with its payments, by the same rule as
 * `withPayments`. The plan is changed before the purchase, because a buyer gets what the plan
 * brings when he buys, and it stays changed for those who buy Gold later in the scenario.
 */
async function buyGoldWithSessions(card?: TestCard) {
  await brings('Gold', { renew: { renewEveryNumber: 1, renewPeriod: 'months', renewOn: '-1' } })
  await shop.buy('eva', 'Gold', card)
}

/** Whoever buys Gold may try it for a week. */
const offerTrial = () =>
  shop.backend.service.run(({ store }) =>
    store.SubscriptionPlans.update(shop.planId('Gold'), { trialPeriod: 7 }),
  )

/** Ann books Eva for a new class in each of so many days. */
async function teamBooksEva(...inDays: number[]) {
  // One booking is finished before the next begins, so the order of the arguments is the order of
  // booking. It may differ from the order of the dates, and some scenarios depend on that. The
  // days count from the present clock, while the name of a class keeps the number given here.
  for (const day of inDays) {
    await addClass(`day ${day}`, day)
    // The team can book without a voucher, whereas `book` is refused when no voucher can pay.
    await shop.ann.call('addLiveSessionClient', `day ${day}`, eva()._id)
  }
}

/** Those of the classes of `teamBooksEva` that no voucher has paid for, and that no renewal will pay for. */
async function unpaidOf(...inDays: number[]) {
  // The calls start together and are awaited as one. Their answers keep the order of `inDays`, so
  // the index below joins each day to its own list of unpaid clients, and an empty answer means
  // that every class is provided for.
  const unpaid = inDays.map((day) => shop.ann.call('clientsWithoutVoucher', `day ${day}`))
  const clients = await Promise.all(unpaid)
  return inDays.filter((_, index) => clients[index]!.length > 0)
}

/** Eva cancels her subscription herself. */
async function evaCancels(_subscriptionId = eva().subscriptionData.stripeSubscription!) {
  // The default is worked out at each call, so it is the subscription that she has at that moment.
  // A plan bought for later has a subscription of its own, which has to be passed explicitly.
  const page = await shop.backend.open('eva')
  await page.call('stripeCancelSubscription', { _subscriptionId, canceledBy: 'Client' })
}

/**
 * A single use, so a second buyer can have it only if the first use was given back. The scenarios
 * about returned coupons rest on this limit.
 */
const offerHalf = () =>
  shop.ann.call('addCouponToStripe', { id: 'HALF', percent_off: 50, duration: 'once', max_redemptions: 1 })

/**
 * No limit of uses is set here, so one scenario can spend it on a product and on a plan.
 */
const offerFree = () => shop.ann.call('addCouponToStripe', { id: 'FREE', percent_off: 100, duration: 'once' })

const givesEvaHalf = () =>
  shop.ann.call('stripeUpdateCouponSubscription', eva().subscriptionData.stripeSubscription!, 'HALF')

/** Ann gives Eva another plan, with its automations. */
async function evaChangesTo(name: string) {
  // Two calls make up the change: the first moves the subscription, the second hands out what the
  // new plan brings. If the first is refused, its error ends the function, and no voucher of the
  // new plan is given.
  const { ann, planId, backend } = shop
  await ann.call('stripeChangeToOtherSub', eva()._id, eva().subscriptionData.stripeSubscription, planId(name))
  // Read from the records at this moment, so it holds the automations that the plan has now,
  // including those that a scenario has just set.
  const plan = backend.service.records.SubscriptionPlans.get(planId(name))!
  await ann.call('automationsAssignClient', plan, 'ann', eva().personalData.email, true)
}

/**
 * True stands for a voucher that lies in the history and can’t be used. A voucher without the mark
 * counts as false, so the answers hold plain booleans, the newest voucher first.
 */
const rest = () => vouchersOf(eva()).map(({ goToHistory = false }) => goToHistory)

/**
 * `1/4` means that one of four sessions is consumed. Both numbers matter, since a session that is
 * given back can change the size of a voucher as well as what is consumed of it.
 */
const used = () =>
  vouchersOf(eva()).map(({ consumedSessions, sessions }) => `${consumedSessions}/${sessions}`)

/** Eva pays for Silver from 25 March on, and tries Gold from 10 to 17 May. Both bring sessions with each payment. */
async function evaTriesGold(card?: TestCard) {
  // Leaves Eva with three vouchers, the newest first: that of Gold, that of Silver’s payment on 25
  // April, and that of 25 March. The clock stops on 12 May, five days before the trial ends, so
  // that a caller can choose how the first payment for Gold goes.
  const { backend, buy } = shop
  await brings('Silver', { renew: withPayments })
  await backend.moveClock(new Date('2042-03-25T18:00Z'))
  await buy('eva', 'Silver')
  await backend.moveClock(new Date('2042-04-20T18:00Z'))
  await offerTrial()
  // The voucher is passed along with the start day, because `begins` writes the whole list of
  // automations. The 10th that comes after 20 April is 10 May, and seven days of trial lead to 17
  // May.
  await begins('Gold', '10', { ...four, renew: withPayments })
  await buy('eva', 'Gold', card)
  await backend.moveClock(new Date('2042-05-12T18:00Z'))
}

const withPayments = { renewEveryNumber: 1, renewPeriod: 'months', renewOn: '-1' } as const
/**
 * `renewOn` is read by its period: with months, `1` is the first day of the month, and in
 * `everyMonday`, which only exchanges the period, it is the first day of the week. A Thursday is
 * `4` accordingly.
 */
const everyFirst = { renewEveryNumber: 1, renewPeriod: 'months', renewOn: '1' } as const
const everyMonday = { ...everyFirst, renewPeriod: 'weeks' } as const

/** On the provider's own page. */
const payInvoice = (place: number) =>
  shop.backend.service.run((context) => {
    // The place counts through the invoices of all clients, the newest being 0. Paying on the
    // provider’s page changes the ledger, and the result is handed to `invoicePaid` so that the
    // backend acts on it too, for instance by releasing vouchers that wait for the money.
    const ledger = ledgerOf(context, shop.stripeAccount)
    invoicePaid(context, payWithNewCard(ledger, ledger.invoices.list()[place]!))
  })

const payLatestInvoice = () => payInvoice(0)

// Each entry names an event, the outcome, the steps that play it out, and the value that these
// have to answer. Days given as numbers are counted from the clock of the moment, so a number used
// after a move of the clock means another date than before it.
expectAfterwards([
  [
    'a client gets another name and address',
    'his next invoices carry them, and the earlier ones stay as they were',
    async () => {
      await shop.buy('eva', 'Gold')
      const about = { 'personalData.surname': 'Gil', 'personalData.email': 'gil@x.test' }
      // The dotted keys touch these two fields alone, so the first name stays as it was and the
      // new invoice says `eva Gil`.
      await shop.backend.service.run(({ store }) => store.Clients.update(eva()._id, about))
      // Leads to 11 April, one day after the second invoice. That one has the new name and stands
      // first, and the one of 10 March still shows `eva Ro`.
      await days(32)
      return shop.backend.service.run((context) =>
        accountFor(context, eva())
          .invoices.list()
          .map(({ customer_name, customer_email }) => `${customer_name} ${customer_email}`),
      )
    },
    ['eva Gil gil@x.test', 'eva Ro eva@x.test'],
  ],
  [
    'the renewal of a plan is declined, and paid in time',
    'its sessions can be used once it is paid',
    async () => {
      // This card pays the first time and is declined after that, so March is paid and the renewal
      // of 10 April stays open.
      await buyGoldWithSessions('pm_test_pays_once')
      // On 11 April the renewed voucher exists already but rests, hence `[true, false]` with the
      // unpaid one in front. Paying wakes that same voucher, and no third one is added.
      await days(32)
      const unpaid = rest()
      await payLatestInvoice()
      return [unpaid, rest()]
    },
    [
      [true, false],
      [false, false],
    ],
  ],
  [
    'the renewal of a plan is declined until it ends, and paid afterwards',
    'its sessions can be used once it is paid',
    async () => {
      await buyGoldWithSessions('pm_test_pays_once')
      // By 29 April the plan has been given up for lack of payment. The status is read after the
      // late payment and is still `canceled`: the money frees the sessions, but doesn’t bring the
      // plan back.
      await days(50)
      const unpaid = rest()
      await payLatestInvoice()
      return [eva().subscriptionData.status, unpaid, rest()]
    },
    ['canceled', [true, false], [false, false]],
  ],
  [
    'the renewals of two clients are declined, and one buys the same plan again and the other another',
    'only the other still owes the payment, and each has the sessions that he has paid',
    async () => {
      await buyGoldWithSessions('pm_test_pays_once')
      await shop.buy('tom', 'Gold', 'pm_test_pays_once')
      await days(32)
      // Buying the same plan again makes the declined invoice void, and the voucher that waited
      // for it is dropped: Eva ends with the one of March and the one of this purchase. Tom takes
      // another plan, so his declined invoice becomes uncollectible and is still owed.
      await shop.buy('eva', 'Gold')
      await shop.buy('tom', 'Silver')
      await days(1)
      // Both clients belong to the same business, so Eva’s account serves for both lists, and the
      // customer id tells them apart.
      const billed = ({ subscriptionData }: ReturnType<typeof eva>) =>
        shop.backend.service.run((context) =>
          accountFor(context, eva())
            .invoices.list({ customer: subscriptionData.stripeCustomer })
            .map(({ status }) => status),
        )
      return [await billed(eva()), used(), await billed(shop.clientOf('tom')), rest()]
    },
    [
      ['paid', 'void', 'paid'],
      ['0/4', '0/4'],
      ['paid', 'uncollectible', 'paid'],
      [false, false],
    ],
  ],
  [
    'a plan is edited after somebody has bought it as his next one, and before it begins',
    'it comes with what he has bought',
    async () => {
      await shop.buy('eva', 'Silver')
      const edit = (sessions: number) =>
        shop.backend.service.run(({ store }) => {
          const automations = [
            { ...four, sessions },
            { type: 'initiatePlan', startDate: 'nextMondaySP' },
          ] as never
          store.SubscriptionPlans.update(shop.planId('Gold'), { automations })
        })
      await edit(4)
      await shop.buy('eva', 'Gold')
      // The plan is changed between purchase and start. On 17 March, the Monday after the
      // purchase, Gold has to begin with the four sessions that were offered, not with these two.
      await edit(2)
      await days(10)
      return [eva().subscriptionData.plan_name, vouchersOf(eva()).map(({ sessions }) => sessions)]
    },
    ['Gold', [4]],
  ],
  [
    'a session type is replaced and deleted while somebody waits for the plan that he has bought sessions of it with',
    'they pay for what has taken its place',
    async () => {
      const { ann, backend, planId } = shop
      const [duo, personal] = [await addType('Duo'), await addType('Personal')]
      await backend.service.run(({ store }) => {
        const automations = [
          { ...four, categorySession: [duo] },
          { type: 'initiatePlan', startDate: 'nextMondaySP' },
        ]
        store.SubscriptionPlans.update(planId('Gold'), { automations: automations as never })
      })
      await shop.buy('eva', 'Silver')
      await shop.buy('eva', 'Gold')
      const gold = { _id: planId('Gold'), name: 'Gold', description: '', automations: [] }
      // Empties what Gold brings, so that the Duo sessions live on only in what Eva has bought.
      // The list of types that still need a replacement must name Duo for her sake alone.
      await ann.call('updateSubscriptionPlan', gold)
      const needed = (await ann.call('disableReplaceTypeSessions')).filter(({ disabled }) => !disabled)
      // The replacement has to come before the deletion, which is refused for a type that is still
      // in use. It must reach the sessions that wait for 17 March as well as those that somebody
      // holds already.
      await ann.call('updateFutureSessionTypes', { _oldSessionType: duo, _newSessionType: personal })
      await ann.call('deleteSessionType', duo._id)
      await days(10)
      await addClass('first', 2, { categorySession: personal })
      // Gold has begun by now, and Silver brought nothing, so there is one voucher. It was bought
      // for Duo and pays for a class of the new type, which gives `1/4`.
      await book('eva', 'first')
      return [needed.map(({ sessionTypeId }) => sessionTypeId === duo._id), used()]
    },
    [[true], ['1/4']],
  ],
  [
    'a plan is edited while its first payment is open',
    'it comes with what its buyer has read, once he pays',
    async () => {
      await buyGoldWithSessions('pm_test_declined')
      const gold = { _id: shop.planId('Gold'), name: 'Gold', description: '', automations: [] }
      // The first payment is still open, and the plan now brings nothing. The payment that follows
      // has to give the four sessions that stood in the plan at the purchase.
      await shop.ann.call('updateSubscriptionPlan', gold)
      await payLatestInvoice()
      return used()
    },
    ['0/4'],
  ],
  [
    'a class is called off from which somebody has withdrawn too late',
    'that session comes back too',
    async () => {
      // The limit is 10080 minutes, which is seven days. The class is two days away, so cancelling
      // it leaves the session consumed at `1/3`, until the business itself calls the class off and
      // it becomes `0/3`.
      await preferForBooking({ limitTimeToCancel: true, minutesLimitCancel: 7 * 24 * 60 })
      await give('eva', { name: 'Three', sessions: 3 })
      await addClass('yoga', 2)
      await book('eva', 'yoga')
      await cancel('eva', 'yoga')
      const before = used()
      await shop.ann.call('deleteMeeting', 'yoga')
      return [before, used()]
    },
    [['1/3'], ['0/3']],
  ],
  [
    'sessions are called off after the voucher that has paid for them has run out',
    'their client can book as many others, and who cancels for himself can’t',
    async () => {
      await give('eva', { name: 'Ten days', sessions: 3, expirationDays: 10 })
      for (const id of ['late', 'yoga', 'pilates']) {
        // The classes are two days from now after the clock has moved by twelve, and the voucher
        // has ended on the tenth day. They could be booked because the voucher was running on the
        // day of booking.
        await addClass(id, 14)
        await book('eva', id)
      }
      await days(12)
      await cancel('eva', 'late')
      const before = used()
      // Her own cancellation has put one session back on the expired voucher, `2/3`, where it is
      // of no use. These two are moved to a new voucher instead: the old one shrinks by two to
      // `0/1`, and the new one holds two, of which the next booking takes one.
      await shop.ann.call('deleteMeetingMasive', ['yoga', 'pilates'])
      await addClass('other', 2)
      await book('eva', 'other')
      return [before, used()]
    },
    [['2/3'], ['1/2', '0/1']],
  ],
  [
    'a place booked with last month’s sessions is cancelled while the renewal is unpaid',
    'the session comes back with those that wait for the payment',
    async () => {
      await buyGoldWithSessions('pm_test_pays_once')
      // The class is on 14 April, after the renewal, yet it is booked now and so paid with March’s
      // sessions, which stand at `1/4`.
      await addClass('yoga', 35)
      await book('eva', 'yoga')
      await days(32)
      // The session leaves March’s voucher, which shrinks to `0/3`, and joins the renewed one,
      // which grows to `0/5`. As that one is unpaid and rests, the session has to wait with it.
      await cancel('eva', 'yoga')
      return [rest(), used()]
    },
    [
      [true, false],
      ['0/5', '0/3'],
    ],
  ],
  [
    'a class that was paid with last month’s sessions is called off while the renewal is unpaid',
    'its client can book another, whether he ever pays or not',
    async () => {
      await buyGoldWithSessions('pm_test_pays_once')
      await addClass('yoga', 35)
      await book('eva', 'yoga')
      await days(32)
      // Here the business calls the class off, so the client must not wait for the payment. The
      // session gets a voucher of its own, `0/1`, which can be used at once, while the unpaid
      // renewal keeps its four and rests.
      await shop.ann.call('deleteMeetingMasive', ['yoga'])
      return [rest(), used()]
    },
    [
      [false, true, false],
      ['0/1', '0/4', '0/3'],
    ],
  ],
  [
    'a client is booked without a voucher, and his trainer then redeems a session for that day by hand',
    'his place counts as paid, also if the voucher is for other types and the class has none, and he gets the session back when it is called off',
    async () => {
      const { ann } = shop
      await addClass('yoga', 3)
      await ann.call('addLiveSessionClient', 'yoga', eva()._id)
      const unpaid = () => ann.call('clientsWithoutVoucher', 'yoga')
      const before = await unpaid()
      // The voucher is meant for another type, and the class has none. A redemption by hand counts
      // all the same, because it was entered for the day of the class.
      await give('eva', { name: 'Five', sessions: 5, categorySession: [await addType('Boxing')] })
      // 13 March is the day of the class, three days after the start. The date ties the redemption
      // to the place, since the entry names no class.
      const entry = { sessionDate: new Date('2042-03-13'), comment: '' }
      await ann.call('redeemSessionVoucherToClient', eva()._id, withRedemption(vouchersOf(eva())[0]!, entry))
      const paid = [before.length, (await unpaid()).length, ...used()]
      // The entry made by hand is taken back like one made by a booking: from `1/5` to `0/5`.
      await ann.call('deleteMeeting', 'yoga')
      return [...paid, ...used()]
    },
    [1, 0, '1/5', '0/5'],
  ],
  [
    'a voucher runs out after it has paid for a place',
    'its client reads that he gets nothing back by cancelling, and only then',
    async () => {
      // The voucher ends after two days and the class comes on the sixth. On the first look the
      // session would still return to a running voucher, and after three days it would return to
      // one that has ended.
      await give('eva', { name: 'Five', sessions: 5, expirationDays: 2 })
      await addClass('yoga', 6)
      await book('eva', 'yoga')
      const page = await shop.backend.open('eva')
      const isLost = async () => (await page.call('sessionOfClient', 'yoga')).session!.voucherRanOut
      const before = await isLost()
      await days(3)
      return [before, await isLost()]
    },
    [false, true],
  ],
  [
    'a class is moved beyond the days of the voucher that has paid for it, and its client can’t come then',
    'he can book another',
    async () => {
      await give('eva', { name: 'Ten days', sessions: 1, expirationDays: 10 })
      await addClass('yoga', 9)
      await book('eva', 'yoga')
      await days(1)
      // Booked for the ninth day, within the ten of the voucher, and moved to 30 March by the
      // business. When she cancels on 23 March the voucher has ended, so the session moves to a
      // new one: `0/1` beside the emptied `0/0`.
      await shop.ann.call('editMeetingDate', {
        _liveSessionId: 'yoga',
        dateTime: new Date('2042-03-30T18:00Z'),
      })
      await days(12)
      await cancel('eva', 'yoga')
      return used()
    },
    ['0/1', '0/0'],
  ],
  [
    'somebody cancels a class too late, and books it again on the day to which it was moved',
    'his voucher names that day, and pays once',
    async () => {
      const { ann } = shop
      // The limit is one day and the class is half a day away, so the session stays spent after
      // the cancellation. Booking the moved class must reuse that redemption with its new date:
      // two entries would mean that she pays twice.
      await preferForBooking({ limitTimeToCancel: true, minutesLimitCancel: 24 * 60 })
      await give('eva', { name: 'Five', sessions: 5 })
      await addClass('yoga', 0.5)
      await book('eva', 'yoga')
      await cancel('eva', 'yoga')
      await ann.call('editMeetingDate', { _liveSessionId: 'yoga', dateTime: new Date('2042-03-20T18:00Z') })
      await book('eva', 'yoga')
      return vouchersOf(eva())[0]!.redeemDates!.map(({ sessionDate }) => sessionDate)
    },
    [new Date('2042-03-20')],
  ],
  [
    'a class gets another type, the former one is deleted, and the class called off',
    'what has paid for it can pay for something',
    async () => {
      const { ann } = shop
      const [duo, personal] = [await addType('Duo'), await addType('Personal')]
      await give('eva', { name: 'One', sessions: 1, categorySession: [duo] })
      await addClass('yoga', 5, { categorySession: duo })
      await book('eva', 'yoga')
      // The class changes its type, while the voucher that paid for it is still for Duo. That
      // voucher alone is reason enough for the deletion below to be refused.
      await ann.call('editMeeting', { _liveSessionId: 'yoga', categorySession: personal })
      await refused(ann.call('deleteSessionType', duo._id), 'session-type-in-use')
      await ann.call('updateFutureSessionTypes', { _oldSessionType: duo, _newSessionType: personal })
      await ann.call('deleteSessionType', duo._id)
      // The voucher was switched to the new type before this, so the session that comes back can
      // pay for `pilates`. With a deleted type it would fit no class at all.
      await ann.call('deleteMeetingMasive', ['yoga'])
      await addClass('pilates', 6, { categorySession: personal })
      await book('eva', 'pilates')
      return used()
    },
    ['1/1'],
  ],
  [
    'a class has taken place, is put off all the same, and then called off',
    'whoever was marked as having come gets his session back',
    async () => {
      const { ann } = shop
      await give('eva', { name: 'Five', sessions: 5 })
      await addClass('yoga', 1)
      await book('eva', 'yoga')
      await days(2)
      // Attendance is recorded for a class that has taken place. Once the class is put off, that
      // mark must not keep the session spent, as the client hasn’t yet had what he paid for.
      await markPresent('yoga', eva()._id)
      await ann.call('editMeetingDate', { _liveSessionId: 'yoga', dateTime: new Date('2042-03-30T18:00Z') })
      await ann.call('deleteMeetingMasive', ['yoga'])
      return used()
    },
    ['0/5'],
  ],
  [
    'a session has come back to a renewing voucher, whose name is then corrected for all of them',
    'each renewal holds as many sessions as before',
    async () => {
      const { ann } = shop
      // The misspelt name is what the update further down corrects.
      await give('eva', { name: 'Monhtly', sessions: 4, renew: everyFirst })
      await addClass('yoga', 25)
      await book('eva', 'yoga')
      await days(23)
      // It is 2 April. The class was paid by the voucher of March, which shrinks to `0/3`, and the
      // session goes to April’s voucher, which now holds five.
      await ann.call('deleteMeetingMasive', ['yoga'])
      const [voucher] = vouchersOf(eva())
      // The copy carries the five sessions of April along with the new name. Applied to all
      // renewals, it must not raise their number: the voucher of 1 May has four again.
      const newVoucher = { ...voucher!, name: 'Monthly' }
      const clientId = eva()._id
      await ann.call('updateVoucher', { clientId, idVoucher: voucher!.id, newVoucher, updateAll: true })
      await days(30)
      return used()
    },
    ['0/4', '0/5', '0/3'],
  ],
  [
    'somebody has cancelled his plan, and it ends',
    'he keeps what he has paid for, and gets no sessions of another month',
    async () => {
      await buyGoldWithSessions()
      // The month up to 10 April is paid and stays usable, but the plan then ends, so that day
      // brings neither a payment nor a second voucher.
      await evaCancels()
      await days(32)
      return [eva().subscriptionData.status, used()]
    },
    ['canceled', ['0/4']],
  ],
  [
    'a professional is far in the west on the day on which vouchers are renewed',
    'each is renewed once',
    async () => {
      // Reports the zone in which the professional is using the app, which decides when a day
      // begins for his renewals.
      const visit = (zone: string) => shop.ann.call('registerActivityInApp', 'ann', '', '', zone, 0, {}, '')
      await shop.backend.service.run(({ store }) =>
        store.Professionals.update('ann', { 'preferences.settings': {} }),
      )
      await visit('Europe/Madrid')
      await give('eva', { name: 'Monthly', sessions: 8, renew: everyFirst })
      await days(10)
      // From here the local day begins later than in Madrid. The single renewal of 1 April still
      // has to lie ahead and happen once, so there are two vouchers on 9 April.
      await visit('America/New_York')
      await days(20)
      return used()
    },
    ['0/8', '0/8'],
  ],
  [
    'a professional flies far west while a voucher is renewed each week for a month',
    'none of them is lost',
    async () => {
      await moveTo('Pacific/Auckland')
      const eachThursday = { renewEveryNumber: 1, renewPeriod: 'weeks', renewOn: '4' } as const
      const forAMonth = { renewForNumber: 1, renewForPeriod: 'months' } as const
      await give('eva', { name: 'Weekly', sessions: 1, renew: { ...eachThursday, ...forAMonth } })
      // The local date falls back by almost a day. Neither the Thursday that was worked out for
      // Auckland nor the end of the month may swallow a renewal: the voucher given and its four
      // renewals make five.
      await moveTo('America/Los_Angeles')
      await days(40)
      return used().length
    },
    5,
  ],
  [
    'a professional has flown far west before a renewal that is declined',
    'the sessions of that month rest until it is paid',
    async () => {
      await moveTo('America/Los_Angeles')
      await buyGoldWithSessions('pm_test_pays_once')
      await days(20)
      // Crossing from Los Angeles to Auckland puts the local date almost a day ahead. The renewal
      // might then come before the payment of 10 April is tried, and its sessions must rest once
      // the payment is declined.
      await moveTo('Pacific/Auckland')
      await days(12)
      return rest()
    },
    [true, false],
  ],
  [
    'a client is in the archive on the day on which his voucher is renewed',
    'he has it when he is back',
    async () => {
      const { ann } = shop
      await give('eva', { name: 'Monthly', sessions: 8, renew: everyFirst })
      // Its only renewal.
      const once = { renewForNumber: 1, renewForPeriod: 'months' } as const
      await give('eva', { name: 'Twice', sessions: 2, renew: { ...everyFirst, ...once } })
      await days(20)
      // The archive lasts from 30 March to 2 April and so covers the day of the renewal. Nothing
      // is given meanwhile, and both vouchers are renewed on the return, even the one that has
      // just this one renewal.
      await ann.call('archiveClient', { clientId: eva()._id })
      await days(3)
      const before = used()
      await ann.call('removeArchiveClient', { clientId: eva()._id })
      await days(1)
      return [before, used()]
    },
    [
      ['0/2', '0/8'],
      ['0/2', '0/8', '0/2', '0/8'],
    ],
  ],
  [
    'a product is paid back, first a part of it and then the rest',
    'the sessions that came with it can’t be used any more, and those of another purchase can',
    async () => {
      const { ann, stripeAccount, buy } = shop
      await checkBrings({ type: 'sessionsBonus', name: 'Two', sessions: 2, generatedBy: 'ONETIME' })
      buy('eva', 'Check')
      await days(1)
      buy('eva', 'Check')
      // The newest of the two purchases, fetched once, so that both refunds go to the same
      // invoice.
      const { data } = await ann.call('stripeInvoicesListWithOptionalDateFilters', {})
      const refund = async (amount: number) => {
        await ann.call('createCreditNote', { invoiceId: data[0]!.id, stripeAccount, amount })
        return rest()
      }
      // Five euros back leave the purchase valid. With 1500 more the 2000 are complete, and its
      // voucher goes to the history, while the one of the earlier purchase stays usable.
      return [await refund(500), await refund(1500)]
    },
    [
      [false, false],
      [true, false],
    ],
  ],
  [
    'a product is paid back whose sessions have been renewed',
    'none of them can be used, nor says that it renews',
    async () => {
      await checkBrings({ ...four, generatedBy: 'ONETIME', renew: everyFirst })
      shop.buy('eva', 'Check')
      // One renewal has happened by 11 April. The refund has to reach both vouchers and end their
      // rule of renewal, since 1 May passes before the answer and may not add a third.
      await days(32)
      await refundLatest()
      await days(32)
      return vouchersOf(eva()).map(({ goToHistory, renew }) => [goToHistory, renew])
    },
    [
      [true, undefined],
      [true, undefined],
    ],
  ],
  [
    'a product is paid back whose first voucher was deleted alone',
    'the one that has renewed it can’t be used, and none follows',
    () =>
      refundWithoutFirst(({ id: voucherId }) =>
        shop.ann.call('removeSessionVoucherToClient', { clientId: eva()._id, voucherId }),
      ),
    [true],
  ],
  [
    'a product is paid back whose first voucher was deleted with its coming renewals',
    'the one that has renewed it can’t be used',
    () =>
      refundWithoutFirst((first) =>
        shop.ann.call('removeVoucherTasks', { clientId: eva()._id, voucherList: [first] }),
      ),
    [true],
  ],
  [
    'a product is paid back in two parts',
    'its client hears each time what he gets, and at last that its sessions are gone',
    async () => {
      const { ann, backend, stripeAccount, buy } = shop
      await checkBrings({ type: 'sessionsBonus', name: 'Two', sessions: 2, generatedBy: 'ONETIME' })
      buy('eva', 'Check')
      const { data } = await ann.call('stripeInvoicesListWithOptionalDateFilters', {})
      const refund = (amount: number) =>
        ann.call('createCreditNote', { invoiceId: data[0]!.id, stripeAccount, amount })
      await refund(500)
      // Completes the 2000, so this mail is of another kind than the one before: it also has to
      // say that the sessions are gone.
      await refund(1500)
      const mails = backend.service.hidden.Mails.find({ to: 'eva@x.test' })
      return mails.map(({ kind, subject }) => `${kind}: ${subject}`)
    },
    [
      'paid: Your payment of 20€ for “Check”',
      'refunded: Your refund of 5€ for “Check”',
      'refundedSessions: Your refund of 15€ for “Check”',
    ],
  ],
  [
    'a payment for a plan is paid back, first a part of it and then the rest',
    'the sessions of its month can’t be used any more, and those of the next month can',
    async () => {
      await shop.backend.service.run(({ store }) =>
        store.SubscriptionPlans.update(shop.planId('Silver'), {
          automations: [{ ...four, renew: everyMonday }] as never,
        }),
      )
      await shop.buy('eva', 'Silver')
      // On 15 April six vouchers exist: one each for the Mondays from 10 March to 14 April. The
      // newest payment is that of 10 April, and of the six only the voucher of 14 April belongs to
      // its month.
      await days(36)
      const { ann, stripeAccount } = shop
      const resting = () => rest().filter(Boolean).length
      const { data } = await ann.call('stripeInvoicesListWithOptionalDateFilters', {})
      await ann.call('createCreditNote', { invoiceId: data[0]!.id, stripeAccount, amount: 500 })
      const counts = [resting()]
      await refundLatest()
      // Right after the full refund the voucher of 14 April rests. By 29 April those of the 21st
      // and 28th rest too, and by 20 May also that of 5 May, which makes 1, 3 and 4. Those of 12
      // and 19 May belong to the next payment and can be used, as eleven vouchers in all.
      for (const later of [0, 14, 21]) {
        await days(later)
        counts.push(resting())
      }
      return [counts, rest().length]
    },
    [[0, 1, 3, 4], 11],
  ],
  [
    'a plan is taken off sale that somebody goes on paying',
    'what his trainer earns by it can still be set',
    async () => {
      const { ann, planId } = shop
      await shop.buy('eva', 'Gold')
      // Both plans are taken off sale, but just Gold has somebody who pays for it, so the list
      // that follows must leave Silver out.
      for (const name of ['Gold', 'Silver']) await ann.call('updateRemovedPlanField', planId(name))
      await ann.subscribe('plansStillPaid')
      return ann.records.SubscriptionPlans.find().map(({ name }) => name)
    },
    ['Gold'],
  ],
  [
    'a client tries a plan before he pays for it',
    'its sessions are renewed when he pays again, and not before',
    async () => {
      await offerTrial()
      await buyGoldWithSessions()
      // The trial ends on 17 March with the first payment, and the second is due on 17 April. On
      // 12 April the first voucher still has to be alone, although a month has passed since the
      // purchase.
      await days(33)
      const before = used()
      await days(6)
      // The newest invoice comes first: the payment after the trial was 6000, and those that
      // follow it are 5000.
      return [before, used(), await invoiced(({ total }) => total)]
    },
    [['0/4'], ['0/4', '0/4'], [5000, 6000]],
  ],
  [
    'a free trial ends in another month or year than it began',
    'the sessions last until the plan is paid again, whether each month, quarter or year',
    async () => {
      // Months of a payment and days of trial. For eva, 25 days lead to 4 April and a month from
      // there to 4 May, so 3 May is the last day. For max, 300 days lead to 4 January 2043, and
      // three months from there end on 3 April.
      const trials = { eva: [1, 25], tom: [3, 25], ida: [12, 25], max: [3, 300] } as const
      for (const [name, [renewEveryNumber, trialPeriod]] of Object.entries(trials)) {
        // The plan is rewritten before each purchase, so every buyer gets the terms of his own row
        // from the same plan.
        await brings('Gold', { renew: { renewEveryNumber, renewPeriod: 'months', renewOn: '-1' } })
        await shop.backend.service.run(({ store }) =>
          store.SubscriptionPlans.update(shop.planId('Gold'), { trialPeriod }),
        )
        await shop.buy(name, 'Gold')
      }
      return Object.keys(trials).map((name) =>
        dayIn('America/Mexico_City', vouchersOf(shop.clientOf(name))[0]!.expirationDate!),
      )
    },
    ['2042-05-03', '2042-07-03', '2043-04-03', '2043-04-03'],
  ],
  [
    'a lead of the referral campaign buys something',
    'he is a client, can’t be deleted with the other leads, and who brought him has earned the reward',
    async () => {
      const { ann, buy, clientOf } = shop
      await evaBrings('tom', 'ida')
      await buy('tom', 'Gold')
      await buy('ida', 'Check')
      // Asks for all leads to be deleted. Nobody is one any more after the two purchases, so the
      // count is 0, and both clients are left.
      const deleted = await ann.call('referalCampaigns.leads.deleteMassive', [], true, 'ann')
      const { general } = await ann.call('referalCampaigns.embassadors.dashboard', eva()._id)
      return [clientOf('tom').status, deleted, general.totalReward]
    },
    [undefined, 0, 20],
  ],
  [
    'a lead gets something for nothing, and another a plan for later, with a card that is declined then',
    'they are clients, but who brought them earns the reward for neither until he has paid',
    async () => {
      const { ann, buy, clientOf } = shop
      // The reward is read from the campaign’s dashboard each time, so the same question can be
      // asked before and after the payment.
      const earned = async () =>
        (await ann.call('referalCampaigns.embassadors.dashboard', eva()._id)).general.totalReward
      await evaBrings('tom', 'ida')
      await offerFree()
      // The coupon brings the price to nothing. Buying makes ida a client, but no money has come
      // in, so no reward is earned by it.
      await buy('ida', 'Check', 'pm_test_pays', 'FREE')
      await begins('Gold', '15')
      await buy('tom', 'Gold', 'pm_test_declined')
      // Gold was to be paid on 15 March and the card was declined. That invoice is the newest one,
      // so the payment below is tom’s and earns the 10, while ida’s free purchase goes on counting
      // for nothing.
      await days(30)
      const before = [clientOf('ida').status, clientOf('tom').status, await earned()]
      await payLatestInvoice()
      return [...before, await earned()]
    },
    [undefined, undefined, 0, 10],
  ],
  [
    'a client pays for a product, for a plan whose first month a coupon has made free, and for another plan',
    'she gets each invoice by mail, but none for what was free or for a renewal',
    async () => {
      await offerFree()
      // The first purchase costs nothing and sends no mail; the second costs 20€ and sends one.
      for (const coupon of ['FREE', undefined]) await shop.buy('eva', 'Check', 'pm_test_pays', coupon)
      await shop.buy('eva', 'Gold', 'pm_test_pays', 'FREE')
      // Covers the payments of 10 April, 10 May and 10 June. As the first month was free, April’s
      // is the first money for Gold and is confirmed with 50€; the other two are plain renewals
      // and send nothing.
      await days(100)
      await shop.buy('eva', 'Silver')
      return shop.backend.service.hidden.Mails.all().map(({ subject }) => subject)
    },
    ['20€ for “Check”', '50€ for “Gold”', '30€ for “Silver”'].map((paid) => `Your payment of ${paid}`),
  ],
  [
    'a client buys a month of something that ends with the archive, while he has three months of another',
    'he keeps the three months',
    async () => {
      // Inside this loop `days` is the setting of the product and hides the helper of that name.
      // After the loop it is the helper again.
      for (const days of ['90', '30']) {
        await checkBrings({ type: 'archiveClient', days })
        await shop.buy('eva', 'Check')
      }
      // After 40 days the shorter purchase would have ended, and after 100 the longer one has. The
      // client must be found in the archive the second time alone.
      await days(40)
      const early = eva().subscriptionData.archived
      await days(60)
      return [early, eva().subscriptionData.archived]
    },
    [undefined, true],
  ],
  [
    'a product that ends with the archive is paid back',
    'the client keeps the plan that he has besides',
    async () => {
      await shop.buy('eva', 'Silver')
      await checkBrings({ type: 'archiveClient', days: '10' })
      await shop.buy('eva', 'Check')
      // The product was bought last, so it is what gets refunded. Its archiving, due after ten
      // days, must fall away without touching Silver.
      await refundLatest()
      await days(40)
      return eva().subscriptionData.status
    },
    'active',
  ],
  [
    'a plan gets another name',
    'those who have it, wait for it, or read of it on the public page, find it under that name',
    async () => {
      const { backend, ann, buy, planId } = shop
      const [gold, silver] = [planId('Gold'), planId('Silver')]
      // The public page keeps a copy of the plan’s name beside its id, so a new name has to be
      // found there as well.
      const pricing = [{ name: '', plan: { id: gold, name: 'Gold' } }]
      await backend.service.run(({ store }) =>
        store.Professionals.update('ann', { landingInfo: { pricing } as never }),
      )
      // Makes Silver begin on the day after the purchase, so that it is still the next plan, with
      // a stored name of its own, when both names change.
      const later = [{ type: 'initiatePlan', startDate: 'nextDaySP' }]
      const about = { description: '', automations: [] }
      await backend.service.run(({ store }) =>
        store.SubscriptionPlans.update(silver, { automations: later as never }),
      )
      await buy('eva', 'Gold')
      await buy('eva', 'Silver')
      await ann.call('updateSubscriptionPlan', { _id: gold, name: 'Golden', ...about })
      await ann.call('updateSubscriptionPlan', { _id: silver, name: 'Silvery', ...about })
      const { plan_name, nextPlan } = eva().subscriptionData
      const [column] = columnsOf(backend.service.records.Professionals.get('ann')!.landingInfo)
      return [plan_name, nextPlan?.name, column?.plan.name]
    },
    ['Golden', 'Silvery', 'Golden'],
  ],
  [
    'the last payment for a plan is for half a month only',
    'the trainer earns half of his pay by it',
    async () => {
      const { backend, ann, buy, planId } = shop
      await buy('eva', 'Silver')
      // The last day is 46 days ahead, 25 April. The payment of 10 April then covers 15 of 30
      // days, which is half a month.
      await backend.service.run(({ store, now }) =>
        store.Clients.update(eva()._id, { 'subscriptionData.archivedAt': new Date(+now + 46 * dayMs) }),
      )
      await days(60)
      // The agreed pay is 10 and the tasks 8 for a full payment. One whole payment and one half
      // make 10 + 5 = 15 and 8 + 4 = 12, while the number of payments is still 2.
      const configInform = { [planId('Silver')]: { colabPrice: '10', numTask: '8', numNutriPlan: '' } }
      const range = { startDate: new Date('2042-03-01'), endDate: new Date('2042-05-01') }
      const [row] = await ann.call('downloadInfoColl', { ...range, configInform })
      return [row!.Payments, row!['Team member’s pay'], row!['Tasks agreed']]
    },
    [2, 15, 12],
  ],
  [
    'the renewal of a plan is paid a month late',
    'the business has sold it then, and goes on telling that it was owed before',
    async () => {
      const { backend, ann } = shop
      // A function and not a value, so that the second use means the day of the late payment and
      // not the day on which it was due.
      const day = () => ({ from: backend.service.clock.now(), to: backend.service.clock.now() })
      await buyGoldWithSessions('pm_test_pays_once')
      await days(31)
      // 10 April, the day of the declined renewal. Asked about that day afterwards, the figures
      // still say 50 owed and nothing sold; the sale of 50 belongs to the day on which the money
      // came.
      const due = day()
      await days(30)
      await payLatestInvoice()
      const figures = [
        await ann.call('getFinanceIndicators', due),
        await ann.call('getFinanceIndicators', day()),
      ]
      return figures.map(({ totalSells, totalRefundsAndUnPaid: owed }) => [totalSells, owed])
    },
    [
      [0, 50],
      [50, 0],
    ],
  ],
  [
    'the last day of a client is taken back after it has cut a payment short',
    'he pays for whole months from that day on',
    async () => {
      const { ann, buy } = shop
      await buy('eva', 'Silver')
      // Cuts the payment of 10 April to the 15 days up to the 25th, so it is 1500 and not 3000.
      await ann.call('updateClientAccount', { _id: eva()._id, archivedAt: new Date('2042-04-25T18:00Z') })
      await days(32)
      // The 15 days are paid already. The next payment therefore comes on 25 April, where they
      // end, and is for a whole month again.
      await ann.call('removeArchiveClient', { clientId: eva()._id })
      await days(40)
      return invoiced(({ created, total }) => [fromSeconds(created).toISOString().slice(5, 10), total])
    },
    [
      ['04-25', 3000],
      ['04-10', 1500],
      ['03-10', 3000],
    ],
  ],
  [
    'a plan begins with a month in Madrid, where UTC is still in the one before',
    'it is charged on the 1st of each month, also after a short one',
    async () => {
      await moveTo('Europe/Madrid')
      // It is 10 April, so the plan starts on 1 May. Midnight in Madrid is 22:00 UTC on 30 April,
      // and a monthly rhythm counted in UTC would follow the 30th rather than the 1st.
      await days(31)
      await begins('Gold', '1')
      await shop.buy('eva', 'Gold')
      await days(100)
      return invoiced(({ created }) => dayIn('Europe/Madrid', fromSeconds(created)).slice(5))
    },
    ['07-01', '06-01', '05-01'],
  ],
  [
    'a month begins in Madrid, where a plan is paid then and a product soon after, and the professional moves',
    'the pages and PDFs of all their invoices still say the 1st',
    async () => {
      await moveTo('Europe/Madrid')
      await days(31)
      await begins('Gold', '1')
      await shop.buy('eva', 'Gold')
      // Half past midnight on 1 June in Madrid, and still 31 May in UTC and in Mexico City. The
      // product is bought in that gap, half an hour after the plan’s second payment.
      await shop.backend.moveClock(new Date('2042-05-31T22:30Z'))
      await shop.buy('eva', 'Check')
      // The dates on invoices must stay those of the place where they were written. Each pair in
      // the answer holds the day on the page and the day in the PDF.
      await moveTo('America/Mexico_City')
      return daysOnInvoices()
    },
    ['June 1', 'June 1', 'May 1'].map((day) => [day, day]),
  ],
  [
    'the voucher of a product ends on a set day',
    'it is for sale until that day begins in Mexico City, and again when the voucher gets a later one',
    async () => {
      const { backend, ann } = shop
      const { Addons, Professionals } = backend.service.records
      const { _id } = Addons.findOne({ name: 'Check' })!
      const pricing = [{ name: '', plan: { id: _id } }]
      await backend.service.run(({ store }) =>
        store.Professionals.update('ann', {
          'personalData.subdomain': 'ann',
          landingInfo: { pricing } as never,
        }),
      )
      // The product is sold as long as its voucher could be used for at least a moment, so this
      // date is the one on which the sale stops.
      const lastsUntil = (expirationDate: string) => {
        const voucher = { ...four, generatedBy: 'ONETIME', expirationDate } as const
        return ann.call('updateAddonProduct', _id, { name: 'Check', automations: [voucher as never] })
      }
      await lastsUntil('2042-03-12')
      const [client, visitor] = [await backend.open('eva'), await backend.open()]
      const { client_secret } = await client.call('createPaymentIntent', { profId: 'ann' })
      // The part of the client secret before `_secret` is the id of the setup intent, which
      // together with a card stands in for a finished card form.
      const setupIntent = { id: client_secret.split('_secret')[0]!, payment_method: 'pm_test_pays' }
      const buy = () => client.call('createInvoiceAddonIntent', { _id }, 'ann', { setupIntent })
      const offer = () => ann.call('offerPrivateAddonToClient', eva()._id, _id)
      // The offer makes the product visible in the client’s own shop. It has to be made while the
      // product is on sale, as it is refused afterwards.
      await offer()
      await client.subscribe('addonsOfClient')
      await visitor.subscribe('addonById', _id)
      // Looks at the four places where the product can show up: the client’s shop, its direct
      // link, the public page, and the pack that is suggested for a session. The first two read
      // live subscriptions, so they also tell whether an open page is kept up to date.
      const places = async () => ({
        shop: client.records.Addons.count(),
        link: visitor.records.Addons.count(),
        page: shownColumns(Professionals.get('ann')!.landingInfo).length,
        pack: await client.call('packForSession'),
      })

      // One minute before midnight in Mexico City, six hours behind UTC. A minute later it is 12
      // March there, and the product has to vanish from all four places together.
      await backend.moveClock(new Date('2042-03-12T05:59Z'))
      const before = await places()
      await backend.moveClock(new Date('2042-03-12T06:00Z'))
      const after = await places()
      for (const call of [offer, buy]) await refused(call(), 'product-expired')
      await lastsUntil('2042-03-13')
      // Gives the open subscriptions a moment of clock time after the later date is set, and then
      // the product must be back and can be bought.
      await backend.moveClock({ minutes: 1 })
      return [before, after, await places(), await buy()]
    },
    [
      { shop: 1, link: 1, page: 1, pack: 'Check' },
      { shop: 0, link: 0, page: 0, pack: undefined },
      { shop: 1, link: 1, page: 1, pack: 'Check' },
      'paid',
    ],
  ],
  [
    'a client buys a plan that begins later, though he is archived while another one is still paid',
    'he is back, and it begins',
    async () => {
      await shop.buy('eva', 'Silver')
      // Silver is paid until 10 April, but the client is archived. Buying Gold has to bring him
      // back at once, or the plan couldn’t begin for him on 15 March.
      await shop.ann.call('archiveClient', { clientId: eva()._id })
      await begins('Gold', '15')
      await shop.buy('eva', 'Gold')
      const { archived } = eva().subscriptionData
      await days(8)
      return [archived, eva().subscriptionData.plan_name]
    },
    [undefined, 'Gold'],
  ],
  [
    'his professional gives a client another plan than the one that he has bought for later',
    'the last choice holds, and is paid once',
    async () => {
      await shop.buy('eva', 'Silver')
      await begins('Gold', '15')
      await shop.buy('eva', 'Gold')
      const { stripeSubscription } = eva().subscriptionData
      // Changes the running Silver to Gold, which replaces the Gold that was bought for the 15th.
      // The next payment is then that of 10 April; if the earlier purchase had lived on, there
      // would be another Gold invoice from 15 March.
      await shop.ann.call('stripeChangeToOtherSub', eva()._id, stripeSubscription, shop.planId('Gold'))
      await days(32)
      return invoiced(({ description, total }) => `${description} ${total}`)
    },
    ['Gold 5000', 'Silver 3000'],
  ],
  [
    'the card for a plan that was bought for later, with the last coupon of its kind, fails on its first day',
    'the coupon can be used again',
    async () => {
      const withCoupons = <Answer>(ask: (coupons: PaymentAccount['coupons']) => Answer) =>
        shop.backend.service.run((context) => ask(accountFor(context, eva()).coupons))
      const isValid = () => withCoupons((coupons) => coupons.get('LAST')!.valid)
      await withCoupons((coupons) =>
        coupons.create({ id: 'LAST', percent_off: 50, duration: 'once', max_redemptions: 1 }),
      )
      await shop.buy('eva', 'Silver')
      await begins('Gold', '15')
      await shop.buy('eva', 'Gold', 'pm_test_declined', 'LAST')
      // The single use is taken as soon as the plan is bought, though nothing is charged before
      // the 15th. Once that payment has failed, the use must be free again.
      const before = await isValid()
      await days(8)
      return [before, await isValid()]
    },
    [false, true],
  ],
  [
    'the card fails for one plan until that ends, and then for the one that was bought for later',
    'the sessions that came with it can’t be used',
    async () => {
      await shop.buy('eva', 'Silver', 'pm_test_pays_once')
      // On 30 March the next 29th is 29 April. Silver’s renewal fails on 10 April, and Silver has
      // ended by the time when Gold starts and its card fails too, so the four sessions of Gold
      // have to rest.
      await days(20)
      await begins('Gold', '29', four)
      await shop.buy('eva', 'Gold', 'pm_test_declined')
      await days(30)
      return [eva().subscriptionData.plan_name, rest()]
    },
    ['Gold', [true]],
  ],
  [
    'two people whom a client has recommended pay, and then she does',
    'one mail tells her what she gets back for them',
    async () => {
      await evaBrings('tom', 'ida')
      await shop.buy('tom', 'Gold')
      await shop.buy('ida', 'Check')
      // Both rewards of 10 are waiting when she buys something for 20€, so they come back together
      // and in one mail.
      await shop.buy('eva', 'Check')
      return shop.backend.service.hidden.Mails.find({ to: 'eva@x.test' }).map(({ subject }) => subject)
    },
    ['Your payment of 20€ for “Check”', 'You’re getting 20€ back for recommending us'],
  ],
  [
    'a purchase is paid back from which an embassador has had his reward',
    'he gets the reward from the next one',
    async () => {
      const { buy } = shop
      await evaBrings('tom')
      await buy('tom', 'Gold')
      // The reward is paid as a refund of 10€ on this purchase. The next line returns the
      // remaining 1000, so this invoice ends at 2000 credited, and as the purchase is undone, the
      // reward is due again on the one after it.
      await buy('eva', 'Check')
      await refundLatest()
      await buy('eva', 'Check')
      return invoiced((invoice) => invoice.post_payment_credit_notes_amount)
    },
    [1000, 2000],
  ],
  [
    'an embassador has earned a reward by a friend’s payment, which is then refunded whole',
    'the embassador gets it from a purchase that follows the friend’s next payment',
    async () => {
      const { buy } = shop
      await evaBrings('tom')
      await buy('tom', 'Check')
      // Takes back the whole payment that earned the reward, so Eva’s first purchase returns
      // nothing. Tom’s second payment earns it anew, and her second purchase has 1000 credited.
      await refundLatest()
      await buy('eva', 'Check')
      await buy('tom', 'Check')
      await buy('eva', 'Check')
      return invoiced((invoice) => invoice.post_payment_credit_notes_amount)
    },
    [1000, 0],
  ],
  [
    'one friend is paid back one payment of two and deleted, and another gets all his money back as a reward',
    'both have paid, so who brought them gets the reward for each',
    async () => {
      const { ann, buy, clientOf } = shop
      await evaBrings('tom', 'ida')
      await recommend('tom', 'max')
      await buy('max', 'Check')
      await offerHalf()
      // Half of 20€ is 10€, exactly the reward that tom has earned by max. He gets all his money
      // back, but as a reward and not as a refund, so his payment still counts for Eva.
      await buy('tom', 'Check', 'pm_test_pays', 'HALF')
      await buy('ida', 'Check')
      await buy('ida', 'Silver')
      // The newest invoice is ida’s plan, so her product stays paid. Neither that refund nor her
      // removal undoes the reward, and Eva’s purchase returns 10€ for each friend, 2000 in all.
      await refundLatest()
      await ann.call('removeClient', { clientId: clientOf('ida')._id })
      await buy('eva', 'Check')
      return invoiced((invoice) => invoice.post_payment_credit_notes_amount)
    },
    [2000],
  ],
  [
    'a client with a plan buys something that ends with the archive',
    'he keeps his plan',
    async () => {
      await shop.buy('eva', 'Silver')
      await checkBrings({ type: 'archiveClient', days: '10' })
      await shop.buy('eva', 'Check')
      await days(40)
      const { status, archived } = eva().subscriptionData
      return [status, archived]
    },
    ['active', undefined],
  ],
  [
    'a lead pays in cash',
    'he is a client once the receipt says so',
    async () => {
      await evaBrings('tom')
      const receiptId = await writeReceipt('tom', 'pending')
      // Read before the receipt is marked as paid, when tom is still a lead. A client has no
      // status, which is why the second value is undefined.
      const { status } = shop.clientOf('tom')
      await shop.ann.call('updateReceiptState', { receiptId, newState: 'payed' })
      return [status, shop.clientOf('tom').status]
    },
    ['lead', undefined],
  ],
  [
    'receipts of friends are deleted or are pending again, and one friend was made a client before he had paid',
    'only for that one the embassador gets a reward',
    async () => {
      const { ann, clientOf } = shop
      await evaBrings('tom', 'ida', 'max')
      // Made a client by hand, before any receipt. The reward for max stays although his receipt
      // is removed, while the removed receipt of tom and the reopened one of ida earn nothing.
      await ann.call('referalCampaigns.leads.activate', clientOf('max')._id)
      await ann.call('removeReceipt', { receiptId: await writeReceipt('max', 'payed') })
      await ann.call('removeReceipt', { receiptId: await writeReceipt('tom', 'payed') })
      const receiptId = await writeReceipt('ida', 'payed')
      await ann.call('updateReceiptState', { receiptId, newState: 'pending' })
      // One reward of 10€ is due here. A second one is earned when ida’s receipt is paid again
      // below, and it goes to the next purchase, hence 1000 for each.
      await shop.buy('eva', 'Check')
      await ann.call('updateReceiptState', { receiptId, newState: 'payed' })
      await shop.buy('eva', 'Check')
      return invoiced((invoice) => invoice.post_payment_credit_notes_amount)
    },
    [1000, 1000],
  ],
  [
    'a lead is deleted before his receipt is paid',
    'the receipt can still be marked as paid, and nobody earns a reward',
    async () => {
      const { ann, clientOf, backend } = shop
      await evaBrings('tom')
      const receiptId = await writeReceipt('tom', 'pending')
      await ann.call('referalCampaigns.leads.delete', clientOf('tom')._id)
      // The receipt outlives the lead, so the change of its state has to work without finding a
      // client.
      await ann.call('updateReceiptState', { receiptId, newState: 'payed' })
      const { general } = await ann.call('referalCampaigns.embassadors.dashboard', eva()._id)
      return [backend.service.records.Receipts.get(receiptId)!.state, general.totalReward]
    },
    ['payed', 0],
  ],
  [
    'a client cancels a plan before its first day, and is made a guest',
    'both read that it won’t begin, and not until when it runs',
    async () => {
      await begins('Gold', '15')
      await shop.buy('eva', 'Gold')
      await evaCancels()
      // Nothing has been charged before the 15th, so there is no payment mail among these two: one
      // tells of the cancellation, the other of the change to guest.
      await shop.ann.call('stripeChangeToGuest', eva()._id, eva().subscriptionData.stripeSubscription)
      return shop.backend.service.hidden.Mails.all().map(({ text }) => text)
    },
    [expect.stringContaining('It won’t start'), expect.stringContaining('“Gold” won’t start')],
  ],
  [
    'a client cancels what he has bought for later, after his present plan has ended',
    'it isn’t charged, and his professional knows',
    async () => {
      await shop.buy('eva', 'Silver')
      await evaCancels()
      await days(20)
      await begins('Gold', '15')
      await shop.buy('eva', 'Gold')
      await days(12)
      // The present plan has ended on 10 April, so the subscription that is cancelled must be that
      // of the next plan, passed in place of the default.
      await evaCancels(eva().subscriptionData.nextPlan!.subscription)
      // Goes past 15 April, the day on which Gold would have been charged. Silver stays the only
      // invoice.
      await days(12)
      const told = shop.backend.service.hidden.Mails.all().at(-1)!.text
      return [await invoiced(({ description }) => description), told]
    },
    [['Silver'], expect.stringContaining('“Gold” before its first day')],
  ],
  [
    'a client gets a plan without sessions in place of one with some every month',
    'he keeps those that he has, and gets no more',
    async () => {
      await buyGoldWithSessions()
      const { stripeSubscription } = eva().subscriptionData
      await shop.ann.call('stripeChangeToOtherSub', eva()._id, stripeSubscription, shop.planId('Silver'))
      // Two more payments, in April and May, are for Silver, which brings nothing. What was given
      // with Gold is kept and isn’t renewed.
      await days(70)
      return used()
    },
    ['0/4'],
  ],
  [
    'the last payment for a plan is made when its client has another one',
    'the sessions that came with it can be used',
    async () => {
      await buyGoldWithSessions('pm_test_pays_once')
      await days(50)
      await shop.buy('eva', 'Silver')
      const unpaid = rest()
      // Silver’s payment is the newest invoice, so the open one for Gold stands at place 1. Its
      // sessions wake although the plan they came with was replaced.
      await payInvoice(1)
      return [unpaid, rest()]
    },
    [
      [true, false],
      [false, false],
    ],
  ],
  [
    'somebody books with the sessions of a plan that he has bought for later',
    'they pay for classes from its first day on',
    async () => {
      await begins('Gold', '15', four)
      await shop.buy('eva', 'Gold')
      // The voucher exists from the purchase on, but a class on 12 March lies before the first day
      // of the plan and is refused. The one on 17 March can be booked already and takes one of the
      // four.
      await addClass('before', 2)
      await addClass('after', 7)
      await expect(book('eva', 'before')).rejects.toThrow()
      await book('eva', 'after')
      return used()
    },
    ['1/4'],
  ],
  [
    'somebody books during his trial, and takes up another plan before he has paid anything',
    'the place is paid by that plan, or is free for others',
    async () => {
      await shop.backend.service.run(({ store }) => {
        store.SubscriptionPlans.update(shop.planId('Silver'), {
          trialPeriod: 7,
          automations: [four] as never,
        })
        store.SubscriptionPlans.update(shop.planId('Gold'), {
          automations: [{ ...four, sessions: 1 }] as never,
        })
      })
      await shop.buy('eva', 'Silver')
      for (const id of ['yoga', 'pilates']) {
        await addClass(id, 3)
        await book('eva', id)
      }
      await days(1)
      // Gold has no trial and starts at once, so the sessions of the unpaid trial disappear. Its
      // single session takes over `yoga`, and `pilates`, with nothing to pay for it, loses its
      // participant.
      await shop.buy('eva', 'Gold')
      const { LiveSessions } = shop.backend.service.records
      return [used(), LiveSessions.all().map(({ participants }) => participants.length)]
    },
    [['1/1'], [1, 0]],
  ],
  [
    'a plan is started by hand, some days before its client takes up another one',
    'he pays for those days',
    async () => {
      await begins('Gold', '28')
      await shop.buy('eva', 'Gold')
      await begins('Silver', '15')
      await shop.buy('eva', 'Silver')
      // Gold now runs from noon on 10 March to the midnight at which Silver begins on the 15th,
      // which is 4.5 days. Its first payment of 6000 for a month of 31 days gives 6000 × 4.5 / 31,
      // or 871.
      await shop.ann.call('stripeInitiateService', { clientId: eva()._id, initServiceFromPt: true }, true)
      await days(10)
      return invoiced(({ description, total }) => `${description} ${total}`)
    },
    ['Silver 3000', 'Gold 871'],
  ],
  [
    'a plan is started by hand whose client takes up another on the day on which it was to begin',
    'he reads that it begins, and is paid, today',
    async () => {
      for (const plan of ['Gold', 'Silver'] as const) {
        await begins(plan, '15')
        await shop.buy('eva', plan)
      }
      // Both plans were to start on the 15th, with Silver bought as the successor. Started by
      // hand, Gold has the days until then to itself, and the mail names today.
      await shop.ann.call('stripeInitiateService', { clientId: eva()._id, initServiceFromPt: true }, true)
      return news().map(({ subject }) => subject)
    },
    ['Your plan “Gold” starts on Monday 10 March'],
  ],
  [
    'a professional puts off a plan beyond the day on which its client takes up another, or takes its day away',
    'he is refused, and it begins and is paid as its client knows',
    async () => {
      const { ann } = shop
      await begins('Gold', '15')
      await shop.buy('eva', 'Gold')
      await begins('Silver', '28')
      await shop.buy('eva', 'Silver')
      const scheduleId = eva()._id
      // Silver follows on 28 March, so a start on 2 April would come after the end of Gold. The id
      // of the schedule is that of the client.
      const tooLate = { scheduleId, newStartDate: new Date('2042-04-02T06:00Z') }
      await refused(ann.call('updateStartPlanSchedule', tooLate), 'start-after-end')
      const theDay = { scheduleTaskId: scheduleId, type: 'initiateService' } as const
      await refused(ann.call('removeScheduledTask', theDay), 'not-allowed')
      // The 15th has come, and both refusals have left no trace: Gold runs, one invoice exists,
      // and no mail has told the client of another day.
      await days(5)
      const { planActive } = eva().subscriptionData
      return [planActive, await invoiced(({ description }) => description), news()]
    },
    [true, ['Gold'], []],
  ],
  [
    'a professional wants to begin a plan, or to put it off, while its first payment is open',
    'it begins when it is paid',
    async () => {
      const { ann } = shop
      await shop.buy('eva', 'Gold', 'pm_test_declined')
      const now = { clientId: eva()._id, initServiceFromPt: true }
      // While the first payment is open, the payment itself is what starts the plan. Neither
      // starting now nor naming a day is accepted, and the state only changes with the last step.
      await refused(ann.call('stripeInitiateService', now, true), 'begins-when-paid')
      const later = { clientInfo: { _id: eva()._id }, newStartDate: new Date('2042-03-15T06:00Z') }
      await refused(ann.call('insertStartPlanSchedule', later), 'begins-when-paid')
      const before = eva().subscriptionData.planActive
      await payLatestInvoice()
      return [before, eva().subscriptionData.planActive]
    },
    [false, true],
  ],
  [
    'a client is given another plan before his first day, on which his card fails, and pays later',
    'he can use the sessions of the one that he pays, and no others',
    async () => {
      await begins('Gold', '15', four)
      await shop.buy('eva', 'Gold', 'pm_test_declined')
      await begins('Silver', '15', { ...four, sessions: 2 })
      // The change comes before the first day, so two vouchers exist, and neither is paid when the
      // card fails on the 15th. The late payment is for Silver and wakes the newer one, while that
      // of Gold rests for good.
      await evaChangesTo('Silver')
      await days(8)
      const unpaid = rest()
      await payLatestInvoice()
      return [unpaid, rest(), used()]
    },
    [
      [true, true],
      [false, true],
      ['0/2', '0/4'],
    ],
  ],
  [
    'somebody has booked from the first day of his plan on, and is given another before that day',
    'what came with it pays for the places, and those that it can’t pay are free for others',
    async () => {
      await begins('Gold', '15', four)
      await shop.buy('eva', 'Gold')
      for (const id of ['yoga', 'pilates']) {
        await addClass(id, 7)
        await book('eva', id)
      }
      await begins('Silver', '15', { ...four, sessions: 1 })
      // Both places were booked with Gold’s sessions, which lose their force before anything is
      // paid. Silver’s one session takes over a place and becomes `1/1`, and the other class is
      // empty again.
      await evaChangesTo('Silver')
      const { LiveSessions } = shop.backend.service.records
      return [used(), LiveSessions.all().map(({ participants }) => participants.length)]
    },
    [
      ['1/1', '0/4'],
      [1, 0],
    ],
  ],
  [
    'a plan ends before its first day, and so before its free trial',
    'its client can still try another',
    async () => {
      const { ann, backend, planId } = shop
      await begins('Gold', '15')
      // Writes another field than `begins` does, so Gold keeps its start day beside the trial. Its
      // purchase counts as a trial only when it begins, which it never does here, and Silver is
      // therefore tried, not paid.
      await backend.service.run(({ store }) => {
        for (const name of ['Gold', 'Silver'])
          store.SubscriptionPlans.update(planId(name), { trialPeriod: 7 })
      })
      await shop.buy('eva', 'Gold')
      await ann.call('stripeChangeToGuest', eva()._id, eva().subscriptionData.stripeSubscription)
      return shop.buy('eva', 'Silver')
    },
    'trialing',
  ],
  [
    'a plan with a month of sessions is bought some weeks before its first day',
    'they last for the month that is paid, and not a day less',
    async () => {
      const renew = { renewEveryNumber: 1, renewPeriod: 'months', renewOn: '-1' }
      await begins('Gold', '28', { ...four, renew })
      await shop.buy('eva', 'Gold')
      // Gold began on 28 March, and the month that was paid runs to 28 April. On 13 April the
      // sessions must still be there; counted from the purchase on 10 March they would have ended
      // before.
      await days(20)
      await evaCancels()
      await days(14)
      const during = used()
      await begins('Gold', '28', { ...four, expirationDays: 10 })
      await shop.buy('tom', 'Gold')
      // For tom the plan starts on 28 April, and it is now the 30th. Ten days from the start reach
      // into May, while ten from his purchase would have been over on the 23rd.
      await days(17)
      await addClass('yoga', 1)
      await book('tom', 'yoga')
      return [during, vouchersOf(shop.clientOf('tom')).map(({ consumedSessions }) => consumedSessions)]
    },
    [['0/4'], [1]],
  ],
  [
    'a plan with a month of sessions is put off before its first day, or begins sooner',
    'they last for the month that is paid, the next come with the next payment, and its client has read the day',
    async () => {
      const { ann, clientOf } = shop
      await begins('Gold', '15', {
        ...four,
        renew: { renewEveryNumber: 1, renewPeriod: 'months', renewOn: '-1' },
      })
      for (const name of ['eva', 'tom']) await shop.buy(name, 'Gold')
      const newStartDate = new Date('2042-03-25T06:00Z')
      // Eva’s start moves to 25 March, so her payments fall on the 25th and her vouchers last
      // until the 24th. Tom starts now, on the 10th, and his last until the 9th.
      await ann.call('updateStartPlanSchedule', { scheduleId: eva()._id, newStartDate })
      await ann.call(
        'stripeInitiateService',
        { clientId: clientOf('tom')._id, initServiceFromPt: true },
        true,
      )
      const told = news().map(({ to, subject }) => `${to} ${subject}`)
      await days(70)
      const zone = 'America/Mexico_City'
      const given = ['eva', 'tom'].map((name) =>
        vouchersOf(clientOf(name)).map(({ expirationDate }) => dayIn(zone, expirationDate!).slice(5)),
      )
      return [told, given]
    },
    [
      [
        'eva@x.test Your plan “Gold” starts on Tuesday 25 March',
        'tom@x.test Your plan “Gold” starts on Monday 10 March',
      ],
      [
        ['05-24', '04-24'],
        ['06-09', '05-09', '04-09'],
      ],
    ],
  ],
  [
    'a plan is put off that has paid for classes from its first day on',
    'those before the new one are called off for its client, unless another voucher pays, and he is told',
    async () => {
      const { ann, backend } = shop
      await begins('Gold', '15', four)
      for (const name of ['eva', 'tom']) await shop.buy(name, 'Gold')
      // One class on 17 March and one on 30 March: the new start of the 25th falls between them.
      await addClass('soon', 7)
      await addClass('later', 20)
      for (const name of ['eva', 'tom']) for (const id of ['soon', 'later']) await book(name, id)
      // Gives tom something that can pay for the earlier class. He keeps both places, whereas Eva
      // loses that one, which leaves 1 and 2 participants, and `1/4` on her voucher.
      await give('tom', { name: 'One', sessions: 1 })
      await backend.moveClock({ minutes: 2 })
      const newStartDate = new Date('2042-03-25T06:00Z')
      for (const name of ['eva', 'tom'])
        await ann.call('updateStartPlanSchedule', { scheduleId: shop.clientOf(name)._id, newStartDate })
      await backend.moveClock({ minutes: 2 })
      const told = backend.service.hidden.Mails.all().at(-1)!
      const { LiveSessions } = backend.service.records
      const places = ['soon', 'later'].map((id) => LiveSessions.get(id)!.participants.length)
      return [places, used(), `${told.to} ${told.subject}`]
    },
    [[1, 2], ['1/4'], 'eva@x.test Your booking for “Yoga” has been cancelled'],
  ],
  [
    'a client is given another plan before the first day of his own, for which he has paid nothing yet',
    'he has the sessions of the one that he pays, from the day of the payment on',
    async () => {
      await begins('Gold', '15', four)
      await shop.buy('eva', 'Gold')
      await begins('Silver', '28', { ...four, sessions: 2 })
      await evaChangesTo('Silver')
      const { planStartsAt, current_period_end } = eva().subscriptionData
      // The sessions of Silver are usable from the start, and those of Gold, which was never paid,
      // rest. The first day of the plan is now the day of its first payment.
      return [rest(), used(), planStartsAt?.getTime() === current_period_end?.getTime()]
    },
    [[false, true], ['0/2', '0/4'], true],
  ],
  [
    'a payment fails, and the client is to have a cheaper plan',
    'he is given none while he owes the dearer one; the late payment brings its sessions, and the next one those of the cheaper plan',
    async () => {
      await buyGoldWithSessions('pm_test_pays_once')
      await brings('Silver', { sessions: 2 })
      await days(32)
      // The refusal comes from the first call of `evaChangesTo`, so no voucher of Silver has been
      // handed out, and the list still holds just the two of Gold.
      await refused(evaChangesTo('Silver'), 'payment-open')
      const unpaid = rest()
      await payLatestInvoice()
      const paid = rest()
      await evaChangesTo('Silver')
      // Silver’s first payment is that of 10 May, and it brings two sessions. The two vouchers of
      // Gold, both paid, stay behind it.
      await days(31)
      return [unpaid, paid, used()]
    },
    [
      [true, false],
      [false, false],
      ['0/2', '0/4', '0/4'],
    ],
  ],
  [
    'a client is given another plan in the middle of a month that he has paid',
    'the sessions of the former one are renewed until the first payment for the new one, which brings its own',
    async () => {
      await brings('Silver', { sessions: 1, renew: everyMonday })
      await brings('Gold', {})
      await shop.buy('eva', 'Silver')
      // 18 March: one voucher from the purchase and one from Monday the 17th. The change itself
      // adds nothing.
      await days(8)
      await evaChangesTo('Gold')
      const atOnce = used()
      // 7 April adds the Mondays of 24 and 31 March and of this very day, five in all. The payment
      // of 10 April then brings Gold’s four sessions, and no more weekly ones come.
      await days(20)
      const before = used()
      await days(4)
      return [atOnce, before, used()]
    },
    [
      ['0/1', '0/1'],
      ['0/1', '0/1', '0/1', '0/1', '0/1'],
      ['0/4', '0/1', '0/1', '0/1', '0/1', '0/1'],
    ],
  ],
  [
    'the first payment fails for a plan that has replaced another',
    'its sessions can be used once it is paid, and no others come',
    async () => {
      await buyGoldWithSessions('pm_test_pays_once')
      await brings('Silver', { sessions: 2 })
      await evaChangesTo('Silver')
      // The second payment, on 10 April, is already for Silver and is declined. Its voucher has
      // two sessions and rests, while the one paid with Gold in March stays usable.
      await days(32)
      const unpaid = [rest(), used()]
      await payLatestInvoice()
      return [unpaid, rest()]
    },
    [
      [
        [true, false],
        ['0/2', '0/4'],
      ],
      [false, false],
    ],
  ],
  [
    'a client is given another plan, and is a guest before he pays for it',
    'he never gets its sessions',
    async () => {
      await buyGoldWithSessions()
      await brings('Silver', { sessions: 2 })
      await evaChangesTo('Silver')
      // Silver would have been paid on 10 April for the first time. As a guest the client never
      // gets there, so its sessions don’t appear, and the paid ones of Gold stay.
      await shop.ann.call('stripeChangeToGuest', eva()._id, eva().subscriptionData.stripeSubscription)
      await days(40)
      return used()
    },
    ['0/4'],
  ],
  [
    'a client is given another plan, and buys one that begins some days after the next payment',
    'that payment brings the sessions of the plan that it is for',
    async () => {
      await buyGoldWithSessions()
      await brings('Silver', { sessions: 2 })
      await evaChangesTo('Silver')
      // Replaces what Gold brings by a start day alone, so the later Gold comes without sessions.
      // What is added after this can therefore come from Silver’s payment of 10 April only.
      await begins('Gold', '20')
      await days(12)
      await shop.buy('eva', 'Gold')
      await days(20)
      const between = used()
      await days(15)
      return [between, eva().subscriptionData.plan_name, used()]
    },
    [['0/2', '0/4'], 'Gold', ['0/2', '0/4']],
  ],
  [
    'somebody books on the morning of the first payment for his new plan, with sessions of the former one',
    'those of the new plan pay for as many places as they can, and the others are free again',
    async () => {
      await buyGoldWithSessions()
      await brings('Silver', { sessions: 1 })
      await evaChangesTo('Silver')
      // 6 in the morning in Mexico City on 10 April, six hours before the payment. Gold’s renewed
      // voucher is there already, and both classes are booked with it: `2/4`.
      await days(30.75)
      for (const id of ['yoga', 'pilates']) {
        await addClass(id, 5)
        await book('eva', id)
      }
      const before = used()
      // At noon Silver is paid, and its voucher takes the place of that renewal. With a single
      // session it pays for one class, and the other place is given up.
      await days(1)
      const { LiveSessions } = shop.backend.service.records
      return [before, used(), LiveSessions.all().map(({ participants }) => participants.length)]
    },
    [
      ['2/4', '0/4'],
      ['1/1', '0/4'],
      [1, 0],
    ],
  ],
  [
    'somebody has a place every week, and a voucher that is renewed every month',
    'each renewal pays for the next places that it can pay for, and the first voucher, given by hand, for none',
    async () => {
      const [yoga, boxing] = [await addType('Yoga'), await addType('Boxing')]
      // The bookings are made out of order and with one of another type, so that the choice of the
      // renewal shows: it has to go by date and by type.
      for (const [day, categorySession] of [
        [3, yoga],
        [31, yoga],
        [24, yoga],
        [38, boxing],
        [60, yoga],
      ] as const) {
        await addClass(`day ${day}`, day, { categorySession })
        await shop.ann.call('addLiveSessionClient', `day ${day}`, eva()._id)
      }
      await give('eva', { name: 'Monthly', sessions: 8, renew: everyFirst, categorySession: [yoga] })
      const before = used()
      // On 1 April the renewal pays for the yoga classes of 3 and 10 April. The class of 9 May is
      // left to the next renewal, boxing isn’t covered, and day 3 is past.
      await days(22)
      const paid = vouchersOf(eva())[0]!.redeemDates!.map(({ liveSessionId }) => liveSessionId)
      return [before, used(), paid]
    },
    [['0/8'], ['2/8', '0/8'], ['day 24', 'day 31']],
  ],
  [
    'the team books somebody for weeks that a voucher and its renewal share',
    'each pays for the classes of its own days, and nobody is called short of sessions',
    async () => {
      await give('eva', { name: 'Monthly', sessions: 2, renew: everyFirst })
      // Days 7 and 14 fall in March, days 28 and 35 after the renewal of 1 April. Although the
      // later ones are booked first, March’s two sessions must be kept for March.
      await teamBooksEva(28, 35, 7, 14)
      const before = used()
      const dates = [28, 35].map((day) => new Date(shop.backend.service.clock.now().getTime() + day * dayMs))
      // Classes that a coming renewal will pay for count as covered, so neither the check before
      // booking nor the list of unpaid clients may name her.
      const short = await shop.ann.call('clientsShortOfVoucher', { clientsIds: [eva()._id], dates })
      const unpaid = await shop.ann.call('clientsWithoutVoucher', 'day 28')
      await days(22)
      return [before, short, unpaid, used()]
    },
    [['2/2'], [], [], ['2/2', '2/2']],
  ],
  [
    'somebody has classes on the day of a payment, before and after it, and while it is declined',
    'its sessions pay for those of the time that it is for',
    async () => {
      await addClass('before', -0.1)
      await shop.ann.call('addLiveSessionClient', 'before', eva()._id)
      await buyGoldWithSessions('pm_test_pays_once')
      // 30.6 days lead to the night of 10 April, before the payment at noon, and 33 to the 12th.
      // Both belong to what that payment is for, so it pays for two classes once it is made, while
      // the class before the purchase is paid by nothing.
      await teamBooksEva(30.6, 33)
      await days(35)
      const declined = used()
      await payLatestInvoice()
      return [declined, used()]
    },
    [
      ['0/4', '0/4'],
      ['2/4', '0/4'],
    ],
  ],
  [
    'classes that were left to a renewal are moved',
    'one that now comes before it is paid at once',
    async () => {
      await buyGoldWithSessions()
      for (const [id, to] of Object.entries({ sooner: 5, later: 40 })) {
        await addClass(id, 35)
        await shop.ann.call('addLiveSessionClient', id, eva()._id)
        // Both classes were on 14 April and left to the renewal. Day 5 falls in the month that is
        // paid already, so the present voucher pays at once; day 40 is still a matter for the
        // renewal and gets no redemption.
        const dateTime = new Date(shop.backend.service.clock.now().getTime() + to * dayMs)
        await shop.ann.call('editMeetingDate', { _liveSessionId: id, dateTime })
      }
      return vouchersOf(eva()).flatMap(({ redeemDates = [] }) => redeemDates.map((one) => one.liveSessionId))
    },
    ['sooner'],
  ],
  [
    'classes that were left to the renewals of a plan are moved by half an hour, and one of them then to this month',
    'this month’s sessions pay for that one, and a pack that the client has bought meanwhile for none',
    async () => {
      await buyGoldWithSessions()
      await teamBooksEva(35, 42, 70)
      await give('eva', { name: 'Ten', sessions: 10 })
      // The first number is part of the class’s name and stays the same, the second is the new
      // distance from now. The clock stands still here, so both are counted from the same moment.
      const move = (day: number, to: number) => {
        const dateTime = new Date(shop.backend.service.clock.now().getTime() + to * dayMs)
        return shop.ann.call('editMeetingDate', { _liveSessionId: `day ${day}`, dateTime })
      }
      // Half an hour is 1/48 of a day. Such a move must not make the new pack pay for places that
      // had been left to the renewals.
      for (const day of [35, 42, 70]) await move(day, day + 1 / 48)
      const before = used()
      // Day 42 comes forward to 22 March, into the month that is paid. The plan’s voucher takes it
      // and stands at `1/4`, and the pack is left whole.
      await move(42, 12)
      return [before, used()]
    },
    [
      ['0/10', '0/4'],
      ['0/10', '1/4'],
    ],
  ],
  [
    'the team books a client of a plan for weeks ahead who also has a pack, and he books one class himself',
    'each renewal pays for as many as it can, the pack for the rest, and he chooses for himself',
    async () => {
      await buyGoldWithSessions()
      await give('eva', { name: 'Ten', sessions: 10 })
      // The first four fall in the paid month and use it up. The other five are all in the month
      // from 10 April on, one more than the renewal can pay for.
      await teamBooksEva(2, 4, 6, 8, 35, 42, 49, 56, 40)
      const before = used()
      await addClass('his own', 41)
      // She books this one herself, in the same month, and the pack pays at once. After the
      // renewal has paid for four of the five, the pack also pays for the last, which makes
      // `2/10`.
      await book('eva', 'his own')
      await days(32)
      return [before, used()]
    },
    [
      ['0/10', '4/4'],
      ['4/4', '2/10', '4/4'],
    ],
  ],
  [
    'a client has a plan with one session a week and a pack, and the team books him for two classes a week',
    'none of them is unpaid',
    async () => {
      await brings('Gold', { sessions: 1, renew: everyMonday })
      await shop.buy('eva', 'Gold')
      await give('eva', { name: 'Ten', sessions: 10 })
      // Sixteen classes at 2, 5.5, 9 and so on to 54.5, which is two in each week: one for the
      // weekly session and one for the pack, whose ten sessions have to be used where no renewal
      // can pay.
      const classes = [...Array(16).keys()].map((index) => 2 + index * 3.5)
      await teamBooksEva(...classes)
      await days(60)
      return unpaidOf(...classes)
    },
    [],
  ],
  [
    'the team books a client with one session a week for her weekly class, and for extra ones once she has a pack',
    'each renewal pays for her own class, and the pack for the extra ones',
    async () => {
      await brings('Gold', { sessions: 1, renew: everyMonday })
      await shop.buy('eva', 'Gold')
      const own = [3, 10, 17, 24, 31]
      await teamBooksEva(...own)
      await days(1)
      await give('eva', { name: 'Five', sessions: 5 })
      // These days count from 11 March, a day later than her own, so they fall on 18 and 25 March
      // and 1 April. The pack must take just these three and not the weekly classes that are still
      // waiting for their Mondays.
      const extra = [7, 14, 21]
      await teamBooksEva(...extra)
      // By 10 April there are five weekly vouchers, all used. The pack was given a day after the
      // first of them and so stands last but one.
      await days(30)
      return [await unpaidOf(...own, ...extra), used()]
    },
    [[], ['1/1', '1/1', '1/1', '1/1', '3/5', '1/1']],
  ],
  [
    'another voucher is renewed on the morning of a plan’s payment, and has too few sessions',
    'the plan pays for the other classes, and the client’s pack for none',
    async () => {
      await shop.backend.moveClock(new Date('2042-04-01T18:00Z'))
      await give('eva', { name: 'Ten', sessions: 10 })
      await buyGoldWithSessions()
      await give('eva', { name: 'One', sessions: 1, renew: everyFirst })
      // The classes fall on 3, 10, 17 and 24 May. On 1 May two renewals meet: the single session
      // pays for one class and the plan for three, and the pack is left whole even if the single
      // one comes first.
      await teamBooksEva(32, 39, 46, 53)
      await days(31)
      return used()
    },
    ['1/1', '3/4', '0/1', '0/4', '0/10'],
  ],
  [
    'a class is called off of a client who has a plan, one more session each week, a pack, and more classes',
    'none of the others is unpaid',
    async () => {
      await give('eva', { name: 'Ten', sessions: 10 })
      await buyGoldWithSessions()
      await give('eva', { name: 'One', sessions: 1, renew: everyMonday })
      const classes = [33, 34, 35, 36, 40, 41, 42, 47, 48, 49]
      await teamBooksEva(...classes)
      await days(32)
      // Frees a session in the middle of places that renewals and the pack have shared out. The
      // remaining nine must all be paid in the end, so day 34 is left out of the question.
      await shop.ann.call('deleteMeeting', 'day 34')
      await days(20)
      return unpaidOf(...classes.filter((day) => day !== 34))
    },
    [],
  ],
  [
    'a trial ends unpaid whose client has two packs',
    'the one that ends first pays for his places',
    async () => {
      await give('eva', { name: 'Month', sessions: 5, expirationDays: 20 })
      await give('eva', { name: 'Endless', sessions: 5 })
      // These sessions last two days longer than the trial and so can cover a class on day 8. The
      // trial ends unpaid on day 7, they go, and one of the packs has to step in.
      await brings('Gold', { expirationDays: 9 })
      await offerTrial()
      await shop.buy('eva', 'Gold')
      await addClass('yoga', 8)
      await shop.ann.call('addLiveSessionClient', 'yoga', eva()._id)
      await evaCancels()
      // The newest pack stands first, so `0/5` is the endless one, and `1/5` the one that ends
      // after 20 days and would otherwise be wasted first.
      await days(8)
      return used()
    },
    ['0/5', '1/5'],
  ],
  [
    'the team books a client of a plan for any session for personal training, for which he has a pack',
    'the pack pays, whose sessions can pay for nothing else',
    async () => {
      const personal = await addType('Personal training')
      await buyGoldWithSessions()
      await give('eva', { name: 'Personal', sessions: 2, categorySession: [personal] })
      // The plan’s sessions fit any type, the pack’s just this one. The pack pays for two of the
      // three classes, even for one in the next month that a renewal could have covered.
      for (const day of [2, 40, 42]) {
        await addClass(`day ${day}`, day, { categorySession: personal })
        await shop.ann.call('addLiveSessionClient', `day ${day}`, eva()._id)
      }
      return used()
    },
    ['2/2', '0/4'],
  ],
  [
    'the first payment for a plan that was bought for later is declined, made after all, and paid back',
    'its sessions follow it, and those that the client has paid for with the former plan stay',
    async () => {
      await evaTriesGold('pm_test_declined')
      const resting = []
      // Run in this order, the steps decline the payment of 17 May, make it after all, and pay it
      // back. The newest voucher, Gold’s, goes to rest, wakes and rests again, while the two of
      // Silver stay as they are.
      for (const happens of [() => days(6), payLatestInvoice, refundLatest]) {
        await happens()
        resting.push(rest())
      }
      return resting
    },
    [
      [true, false, false],
      [false, false, false],
      [true, false, false],
    ],
  ],
  [
    'a client tries a plan, and his professional gives him back the former one, and then the new one after all',
    'each time he has the sessions of the plan that he will pay for, besides those that he has paid',
    async () => {
      await evaTriesGold()
      // Silver gives a voucher of its own again, which makes four, and that of Gold rests.
      // Changing back adds none: Gold’s voucher wakes and the new one of Silver rests.
      await evaChangesTo('Silver')
      const former = rest()
      await evaChangesTo('Gold')
      return [former, rest()]
    },
    [
      [false, true, false, false],
      [true, false, false, false],
    ],
  ],
  [
    'a client tries a plan, and his professional gives him another, which has no sessions',
    'he keeps the place that he had paid for with the last session of the plan before',
    async () => {
      const { ann, backend } = shop
      await brings('Silver', { renew: everyMonday })
      await shop.buy('eva', 'Silver')
      await offerTrial()
      await begins('Gold', '25')
      await shop.buy('eva', 'Gold')
      await days(14)
      // The class is on 13 April, in a time that neither Silver nor the trial covers, but it is
      // booked on 24 March with a session that Silver has already been paid for. What happens to
      // Gold must leave it alone.
      await addClass('yoga', 20)
      await book('eva', 'yoga')
      await days(7)
      const terms = { currency: 'eur', taxName: '', taxStripeId: 'none', automations: [] }
      await ann.call('addSubscriptionPlan', { ...terms, name: 'Bronze', price: 10, frecuency: '1' })
      await evaChangesTo('Bronze')
      return backend.service.records.LiveSessions.get('yoga')!.participants.length
    },
    1,
  ],
  [
    'a plan that is paid on the 31st is changed, and the new one is cancelled after its first payment, on the 30th',
    'the client has sessions for each month that he has paid, and for no other',
    async () => {
      const { backend, buy } = shop
      for (const plan of ['Gold', 'Silver'] as const) await brings(plan, { renew: withPayments })
      await backend.moveClock(new Date('2042-03-31T18:00Z'))
      await buy('eva', 'Silver')
      // Silver was paid on 31 March. April has no 31st, so Gold is first paid on 30 April, and
      // cancelled before its next payment. Two payments make two vouchers, and the end of May must
      // not bring a third.
      await backend.moveClock(new Date('2042-04-10T18:00Z'))
      await evaChangesTo('Gold')
      await backend.moveClock(new Date('2042-05-10T18:00Z'))
      await evaCancels()
      await backend.moveClock(new Date('2042-06-10T18:00Z'))
      return used()
    },
    ['0/4', '0/4'],
  ],
  [
    'a professional moves to where a plan that is paid on the 1st is paid on the evening before, and changes it',
    'the new sessions come on the last day of each month too, and not on the 30th, before the payment',
    async () => {
      await begins('Silver', '1')
      await brings('Gold', { renew: withPayments })
      await shop.backend.moveClock(new Date('2042-04-20T18:00Z'))
      await shop.buy('eva', 'Silver')
      await shop.backend.moveClock(new Date('2042-05-05T18:00Z'))
      // Silver is charged at midnight on the 1st in Mexico City, which is the evening before in
      // Los Angeles. Seen from there, payments fall on the last day of the month, be it the 30th
      // or the 31st.
      await moveTo('America/Los_Angeles')
      await evaChangesTo('Gold')
      await days(30)
      return vouchersOf(eva())[0]!.renew!.renewOn
    },
    '31',
  ],
  [
    'a plan is changed whose client then buys another for later, so that the next payment is for some weeks only',
    'the sessions that come with it still last for a month',
    async () => {
      const { buy } = shop
      await brings('Silver', { renew: withPayments })
      await buy('eva', 'Gold')
      await evaChangesTo('Silver')
      await days(27)
      // On 6 April the next 5th is 5 May, so the payment of 10 April covers less than a month of
      // Silver. Its sessions still last until 9 May, as after a full payment.
      await begins('Gold', '5')
      await buy('eva', 'Gold')
      await days(5)
      const { expirationDate } = vouchersOf(eva())[0]!
      return dayIn('America/Mexico_City', expirationDate!)
    },
    '2042-05-09',
  ],
  [
    'the plans of two clients end who have places for the next month and a pack, and one has bought another plan',
    'the pack pays for none of them, and the new plan for as many as it can',
    async () => {
      await brings('Silver', {})
      await buyGoldWithSessions()
      await shop.buy('tom', 'Gold')
      for (const name of ['eva', 'tom']) await give(name, { name: 'Ten', sessions: 10 })
      // Nine classes from 14 April to 2 May, all after the month that is paid. They were left to
      // Gold’s renewal, which comes for neither client.
      for (const day of [35, 37, 39, 42, 44, 46, 49, 51, 53]) {
        await addClass(`day ${day}`, day)
        for (const name of ['eva', 'tom'])
          await shop.ann.call('addLiveSessionClient', `day ${day}`, shop.clientOf(name)._id)
      }
      await evaCancels()
      await days(20)
      // Silver brings four sessions, and they pay for four of tom’s places. The packs stay at 0
      // for both, since they aren’t to be spent on places that a plan was meant to pay for.
      await shop.buy('tom', 'Silver')
      await days(12)
      const consumed = (name: string) =>
        vouchersOf(shop.clientOf(name)).map((voucher) => `${voucher.name} ${voucher.consumedSessions}`)
      return [consumed('eva'), consumed('tom')]
    },
    [
      ['Ten 0', 'Four 0'],
      ['Four 4', 'Ten 0', 'Four 0'],
    ],
  ],
  [
    'the team books a client on trial, who has a pack, for a class after the trial, which ends unpaid',
    'the pack has paid, so he keeps his place',
    async () => {
      await give('eva', { name: 'Ten', sessions: 10 })
      // The plan’s sessions would reach the class on day 9, but the trial ends on day 7 without a
      // payment. The pack has to be the one that pays, as the answer of one plan voucher less and
      // `1/10` shows.
      await brings('Gold', { expirationDays: 30 })
      await offerTrial()
      await shop.buy('eva', 'Gold')
      await addClass('yoga', 9)
      await shop.ann.call('addLiveSessionClient', 'yoga', eva()._id)
      await evaCancels()
      await days(8)
      return [used(), shop.backend.service.records.LiveSessions.get('yoga')!.participants.length]
    },
    [['1/10'], 1],
  ],
  [
    'the team books a client with a pack for after a trial, and a month later on the morning of a payment for after that',
    'the pack pays for none of the classes that the plan’s sessions pay for once the payment is made',
    async () => {
      await give('eva', { name: 'Ten', sessions: 10 })
      await offerTrial()
      await buyGoldWithSessions()
      const unpaid = []
      for (const month of ['first', 'second']) {
        for (const day of [9, 16, 23]) {
          // The name of the month is part of the id, because the same three distances are used
          // twice.
          await addClass(`${month} ${day}`, day)
          await shop.ann.call('addLiveSessionClient', `${month} ${day}`, eva()._id)
        }
        unpaid.push(...(await shop.ann.call('clientsWithoutVoucher', `${month} 9`)))
        // The trial ended on 17 March, so the second payment is due on 17 April at 18:00 UTC. This
        // is six hours before it, and the three classes booked now all lie after it.
        if (month === 'first') await shop.backend.moveClock(new Date('2042-04-17T12:00Z'))
      }
      await days(1)
      return [unpaid, used()]
    },
    [[], ['3/4', '3/4', '0/10']],
  ],
  [
    'the team books two clients with packs for after a trial that crosses the day of renewals, and one of them cancels',
    'the plan’s sessions pay for all classes of the other, and the pack for those of his that the trial had paid for',
    async () => {
      // Seven days of trial lead to 4 April, and the sessions are renewed on the 15th. Days 8 and
      // 15 fall between the two, the other four after the renewal.
      await shop.backend.moveClock(new Date('2042-03-28T12:00Z'))
      await brings('Gold', { renew: { ...everyFirst, renewOn: '15' } })
      await offerTrial()
      for (const name of ['eva', 'tom']) {
        await give(name, { name: 'Ten', sessions: 10 })
        await shop.buy(name, 'Gold')
      }
      for (const day of [22, 29, 36, 43, 8, 15]) {
        await addClass(`day ${day}`, day)
        for (const name of ['eva', 'tom'])
          await shop.ann.call('addLiveSessionClient', `day ${day}`, shop.clientOf(name)._id)
      }
      // Her trial sessions vanish on 4 April, so her pack pays for the two classes that they had
      // covered. Tom’s plan goes on: his first voucher keeps those two, the renewal pays for four,
      // and his pack for none.
      await evaCancels()
      await days(20)
      return [used(), vouchersOf(shop.clientOf('tom')).map(({ consumedSessions }) => consumedSessions)]
    },
    [['2/10'], [4, 2, 0]],
  ],
  [
    'a renewal is paid late by a client who has more places than its sessions pay for, and has bought a pack since',
    'the pack pays for none of them',
    async () => {
      await buyGoldWithSessions('pm_test_pays_once')
      // Six places in the month that begins on 10 April, while the renewal has four sessions. The
      // pack is given before the late payment and must not be drawn in for the two that remain.
      await teamBooksEva(40, 42, 44, 46, 48, 50)
      await days(32)
      await give('eva', { name: 'Ten', sessions: 10 })
      await payLatestInvoice()
      return vouchersOf(eva()).map(({ name, consumedSessions }) => `${name} ${consumedSessions}`)
    },
    ['Ten 0', 'Four 4', 'Four 0'],
  ],
  [
    'the team books a client for three classes of a trial plan, and he cancels one too late, and then the trial',
    'the last session of his pack pays for the next class, and for none that he has left',
    async () => {
      // The limit is three days. When day 8.5 is cancelled on day 6, 2.5 days are left, so the
      // session counts as spent, but the place is gone.
      await preferForBooking({ limitTimeToCancel: true, minutesLimitCancel: 3 * 1440 })
      await give('eva', { name: 'Pack', sessions: 1 })
      await brings('Gold', { expirationDays: 30 })
      await offerTrial()
      await shop.buy('eva', 'Gold')
      // Booked with the furthest class first, so that booking order and date differ. When the
      // trial has ended, the pack’s one session goes to day 9, the next class, and neither to day
      // 12 nor to the cancelled one.
      await teamBooksEva(12, 9, 8.5)
      await days(6)
      await cancel('eva', 'day 8.5')
      await evaCancels()
      await days(2)
      const { LiveSessions } = shop.backend.service.records
      return [used(), LiveSessions.find({ participants: eva()._id }).map(({ _id }) => _id)]
    },
    [['1/1'], ['day 9']],
  ],
  [
    'a payment for a plan with weekly sessions is refunded, and the team books the client, who has a pack, for that time',
    'the pack pays, since no renewal will',
    async () => {
      await give('eva', { name: 'Ten', sessions: 10 })
      await brings('Gold', { renew: everyMonday })
      await shop.buy('eva', 'Gold')
      // With the payment returned, its weekly renewals bring no usable sessions for that month.
      // Leaving the class of 25 March to one of them would leave it unpaid, so the pack pays at
      // once.
      await refundLatest()
      await addClass('yoga', 15)
      await shop.ann.call('addLiveSessionClient', 'yoga', eva()._id)
      return used()
    },
    ['0/4', '1/10'],
  ],
  [
    'two clients have a voucher for any type that is renewed before one for yoga, and one of them also has a pack',
    'it pays last for the yoga classes that the other will pay for, and the pack for nothing',
    async () => {
      const [yoga, boxing] = [await addType('Yoga'), await addType('Boxing')]
      const names = ['eva', 'tom']
      await give('tom', { name: 'Ten', sessions: 10 })
      for (const name of names) {
        await give(name, { name: 'Any', sessions: 2, renew: everyFirst })
        const renew = { ...everyFirst, renewOn: '5' }
        await give(name, { name: 'Yoga', sessions: 2, renew, categorySession: [yoga] })
      }
      // On 1 April the voucher for any type has two sessions and three classes before it. The yoga
      // class can wait for the renewal of the 5th, the boxing ones can’t, so it pays for the two
      // of boxing.
      for (const [day, categorySession] of [
        [30, yoga],
        [31, boxing],
        [32, boxing],
      ] as const) {
        await addClass(`day ${day}`, day, { categorySession })
        for (const name of names)
          await shop.ann.call('addLiveSessionClient', `day ${day}`, shop.clientOf(name)._id)
      }
      await days(28)
      return names.map((client) =>
        vouchersOf(shop.clientOf(client)).map(({ name, consumedSessions }) => `${name} ${consumedSessions}`),
      )
    },
    [
      ['Yoga 1', 'Any 2', 'Yoga 0', 'Any 0'],
      ['Yoga 1', 'Any 2', 'Yoga 0', 'Any 0', 'Ten 0'],
    ],
  ],
  [
    'a plan is cancelled whose sessions are renewed each week, and the team books its client for the next',
    'the next renewal pays for that, and this week’s session is still his',
    async () => {
      await brings('Gold', { sessions: 1, renew: everyMonday })
      await shop.buy('eva', 'Gold')
      await evaCancels()
      for (const day of [2, 9]) await addClass(`day ${day}`, day)
      // The plan is cancelled but runs until 10 April, so Monday the 17th still renews it. This
      // class is left to that renewal, which keeps this week’s only session free for day 2.
      await shop.ann.call('addLiveSessionClient', 'day 9', eva()._id)
      await book('eva', 'day 2')
      await days(8)
      return used()
    },
    ['1/1', '1/1'],
  ],
  [
    'somebody with a place every week buys a plan, at once, on trial or for later',
    'its first sessions pay for the next places once it is paid, and he loses none if it never is',
    async () => {
      const { ann, backend, clientOf } = shop
      const names = ['eva', 'tom', 'ida', 'max']
      const clients = names.map((name) => clientOf(name)._id)
      for (const day of [2, 9, 16]) {
        await addClass(`day ${day}`, day)
        for (const client of clients) await ann.call('addLiveSessionClient', `day ${day}`, client)
      }
      await buyGoldWithSessions()
      // Set after Eva’s purchase, so hers is paid at once and pays for all three places, while
      // those who buy Gold from here on only try it.
      await backend.service.run(({ store }) =>
        store.SubscriptionPlans.update(shop.planId('Gold'), { trialPeriod: 7 }),
      )
      await shop.buy('tom', 'Gold')
      await shop.buy('ida', 'Gold', 'pm_test_declined')
      await begins('Silver', '20', four)
      await shop.buy('max', 'Silver')
      // Lists for each client the classes that his vouchers have paid for, in the order of
      // `names`, so that the same picture can be taken twice.
      const paid = () =>
        names.map((name) =>
          vouchersOf(clientOf(name)).flatMap(({ redeemDates = [] }) =>
            redeemDates.map(({ liveSessionId }) => liveSessionId),
          ),
        )
      const atOnce = paid()
      // On 21 March tom’s trial has ended and been paid, which covers days 9 and 16. Max’s plan
      // began on the 20th and covers day 16. Ida has never paid, so nothing is redeemed for her,
      // but she keeps her place: four take part.
      await days(11)
      const { participants } = backend.service.records.LiveSessions.get('day 16')!
      return [atOnce, paid(), participants.length]
    },
    [
      [['day 2', 'day 9', 'day 16'], [], [], []],
      [['day 2', 'day 9', 'day 16'], ['day 9', 'day 16'], [], ['day 16']],
      4,
    ],
  ],
  [
    'somebody cancels during his trial, or his professional does, and one of them books for later',
    'he reads that the plan can’t pay for it, or has a place that nobody takes from him',
    async () => {
      await brings('Gold', {})
      await offerTrial()
      await shop.buy('eva', 'Gold')
      await evaCancels()
      for (const day of [5, 9]) await addClass(`day ${day}`, day)
      await book('eva', 'day 5')
      // Day 9 lies after the end of the trial, and a cancelled plan won’t be paid beyond it. She
      // can’t book it herself, while the team can, and the place must then survive the end of the
      // trial.
      await refused(book('eva', 'day 9'), 'voucher-needed')
      await shop.ann.call('addLiveSessionClient', 'day 9', eva()._id)
      const before = used()
      await days(8)
      return [before, shop.backend.service.records.LiveSessions.get('day 9')!.participants.length]
    },
    [['1/4'], 1],
  ],
  [
    'somebody books on the last morning of a plan that he has cancelled, and then keeps it',
    'the sessions that have come at midnight pay for later classes only if the plan goes on',
    async () => {
      await buyGoldWithSessions()
      await evaCancels()
      // Early on 10 April, the last day: the renewed voucher has come at midnight, and the plan
      // ends at noon.
      await days(30.75)
      for (const day of [0.1, 5]) await addClass(`day ${day}`, day)
      await book('eva', 'day 0.1')
      await refused(book('eva', 'day 5'), 'voucher-needed')
      // After this the plan continues past noon, so the class five days ahead is covered by the
      // same voucher that was refused for it a moment ago. Both bookings come from it: `2/4`.
      await shop.ann.call('stripeReactivateSubscription', eva().subscriptionData.stripeSubscription!)
      await book('eva', 'day 5')
      return used()
    },
    ['2/4', '0/4'],
  ],
  [
    'the renewal of a plan is declined whose client has places that no voucher has paid for',
    'he keeps them, and its sessions pay for them once they are paid',
    async () => {
      await addClass('yoga', 35)
      // Booked before there is any voucher. March’s sessions, bought next, don’t pay for a class
      // on 14 April, so it waits for the renewal and must not be dropped when that is declined.
      await shop.ann.call('addLiveSessionClient', 'yoga', eva()._id)
      await buyGoldWithSessions('pm_test_pays_once')
      await days(32)
      const unpaid = used()
      await payLatestInvoice()
      return [unpaid, used(), shop.backend.service.records.LiveSessions.get('yoga')!.participants.length]
    },
    [['0/4', '0/4'], ['1/4', '0/4'], 1],
  ],
  [
    'the plan of a client is cancelled while a payment for it is open',
    'he isn’t told that nothing more will be charged',
    async () => {
      await shop.buy('eva', 'Silver', 'pm_test_pays_once')
      await days(32)
      const _subscriptionId = eva().subscriptionData.stripeSubscription!
      await shop.ann.call('stripeCancelSubscription', { _subscriptionId, canceledBy: 'Trainer' })
      // The mail is read two minutes later, as the last one sent. The invoice of 10 April is still
      // open, and the text has to say so.
      await shop.backend.moveClock({ minutes: 2 })
      return shop.backend.service.hidden.Mails.all().at(-1)!.text
    },
    expect.stringContaining('The payment for it is still open'),
  ],
  [
    'a client is given a last day after he has bought his next plan, some days into it',
    'he pays for those days, and leaves',
    async () => {
      await shop.buy('eva', 'Silver')
      await begins('Gold', '15')
      await shop.buy('eva', 'Gold')
      // Gold has been running since 15 March when the client leaves on the 18th, so it is charged
      // for the days between, and the plan ends there rather than a month later.
      await shop.ann.call('updateClientAccount', {
        _id: eva()._id,
        archivedAt: new Date('2042-03-18T18:00Z'),
      })
      await days(40)
      const { archived, status } = eva().subscriptionData
      return [archived, status, await invoiced(({ description }) => description)]
    },
    [true, 'canceled', ['Gold', 'Silver']],
  ],
  [
    'a client is given a coupon while he tries a plan whose first payment is another',
    'he reads what he will pay',
    async () => {
      await offerHalf()
      await offerTrial()
      await shop.buy('eva', 'Gold')
      await givesEvaHalf()
      await days(8)
      // The first payment after the trial would be 60€, and half of it is 30€. The text must match
      // what the invoice of 17 March then says, which is 3000.
      const told = news().at(-1)!.text
      return [told, await invoiced(({ total }) => total)]
    },
    [expect.stringContaining('will be 30€'), [3000]],
  ],
  [
    'a client is given a coupon whose next payment is only for some days, since he leaves after them',
    'he reads what he will pay',
    async () => {
      await offerHalf()
      await shop.buy('eva', 'Silver')
      await shop.ann.call('updateClientAccount', {
        _id: eva()._id,
        archivedAt: new Date('2042-04-20T06:00Z'),
      })
      // The next payment runs from noon on 10 April to midnight on the 20th, 9.5 of 30 days: 3000
      // × 9.5 / 30 is 950, and half of that 475.
      await givesEvaHalf()
      const told = shop.backend.service.hidden.Mails.all().at(-1)!.text
      await days(35)
      return [told, await invoiced(({ total }) => total)]
    },
    [expect.stringContaining('will be 4.75€'), [475, 3000]],
  ],
  [
    'a client is to get a coupon whose next payment is for another plan',
    'nobody is told of a discount that he won’t get',
    async () => {
      await offerHalf()
      await shop.buy('eva', 'Gold')
      await begins('Silver', '1')
      await shop.buy('eva', 'Silver')
      // Gold runs until Silver starts on 1 April, before another payment for Gold is due. A coupon
      // on Gold’s subscription would never be used, so it is refused, with nothing stored and
      // nobody written to.
      await refused(givesEvaHalf(), 'no-payment-to-come')
      return [eva().subscriptionData.coupon, news()]
    },
    [undefined, []],
  ],
  [
    'a plan that began on the 1st is cancelled',
    'both read its last day, and not the next one, on which its sessions can’t be used any more',
    async () => {
      const { ann, backend } = shop
      await begins('Gold', '1')
      for (const name of ['eva', 'tom']) await shop.buy(name, 'Gold')
      await days(40)
      // The paid month ends at midnight when 1 May begins. The last day on which anything can be
      // used is 30 April, and both mails have to name that day, whoever has cancelled.
      await evaCancels()
      const _subscriptionId = shop.clientOf('tom').subscriptionData.stripeSubscription!
      await ann.call('stripeCancelSubscription', { _subscriptionId, canceledBy: 'Trainer' })
      await backend.moveClock({ minutes: 2 })
      return news().map(({ text }) => text)
    },
    [
      expect.stringContaining('until Wednesday 30 April'),
      expect.stringContaining('until Wednesday 30 April'),
    ],
  ],
  [
    'a client cancels his plan just before his professional changes it',
    'he keeps what he has paid for',
    async () => {
      await shop.buy('eva', 'Gold')
      await evaCancels()
      // Refused at its first step, so neither the subscription nor the vouchers have been touched.
      await refused(evaChangesTo('Silver'), 'plan-ends')
      return eva().subscriptionData.plan_name
    },
    'Gold',
  ],
  [
    'a professional changes a plan by mistake, and changes it back',
    'its sessions are there once, and go on being renewed',
    async () => {
      await buyGoldWithSessions()
      await days(2)
      await evaChangesTo('Silver')
      // Silver brings nothing, so the question is whether Gold’s voucher is given a second time.
      // It must be the same one, and its rule of renewal has to live on, which the second voucher
      // after 10 April shows.
      await evaChangesTo('Gold')
      const before = used()
      await days(31)
      return [before, used()]
    },
    [['0/4'], ['0/4', '0/4']],
  ],
  [
    'a coupon is deleted and made anew while the payment of somebody who has used it is open',
    'the new one has all of its uses, and no more',
    async () => {
      await offerHalf()
      await shop.buy('eva', 'Gold', 'pm_test_declined', 'HALF')
      await shop.ann.call('stripeCouponDelete', 'HALF')
      await days(0.5)
      // The new coupon has the same id as the deleted one, whose use is tied to a payment that is
      // still open. Whatever becomes of that payment must not be counted for the new coupon, so
      // its uses stay at 0.
      await offerHalf()
      await days(1)
      return (await shop.ann.call('stripeCouponList')).map(({ times_redeemed }) => times_redeemed)
    },
    [0],
  ],
  [
    'the last coupon of its kind is given to the wrong client, and taken back before he pays anything',
    'somebody else can have it',
    async () => {
      await shop.buy('eva', 'Gold')
      await offerHalf()
      await givesEvaHalf()
      // Nothing was paid with the coupon yet, so its only use is given back, and tom’s purchase
      // with it goes through.
      await shop.ann.call('stripeRemoveCouponSubscription', eva().subscriptionData.stripeSubscription!)
      return shop.buy('tom', 'Gold', 'pm_test_pays', 'HALF')
    },
    'active',
  ],
  [
    'a client has the last coupon of its kind for his next payment, and cancels before it',
    'somebody else can have it once his plan has ended',
    async () => {
      await shop.buy('eva', 'Gold')
      await offerHalf()
      await givesEvaHalf()
      await evaCancels()
      // The plan ends on 10 April without the payment for which the coupon was kept. Its one use
      // has to be free by the 11th.
      await days(32)
      return shop.buy('tom', 'Gold', 'pm_test_pays', 'HALF')
    },
    'active',
  ],
  [
    'somebody is invited and deleted, and then pays for what was mailed to him',
    'he is a client like whoever comes by himself',
    async () => {
      const { ann, backend } = shop
      const email = 'leo@x.test'
      const person = { name: 'Leo', surname: 'Ro', email, services: [], tags: [], collaboratorId: [] }
      await backend.service.run(({ store }) =>
        store.Professionals.update('ann', { 'personalData.subdomain': 'ann' }),
      )
      await ann.call('accounts.user.create', email, '', 'ann')
      const clientId = await ann.call('createClient', person, 'ann', email, 'clientInvitation')
      const visitor = await backend.open()
      await visitor.call('mailSignUpLink', email, 'ann', { tags: [] })
      // The key is what follows the `#` in the link of the last mail sent. It is read before the
      // client is removed and used after that.
      const key = /#(\S+)/.exec(backend.service.hidden.Mails.all().at(-1)!.text)![1]!
      await ann.call('removeClient', { clientId })
      await visitor.call('showSignUpKey', key)
      const { client_secret } = await visitor.call('createPaymentIntent', { profId: 'ann' })
      const setupIntent = { id: client_secret.split('_secret')[0]!, payment_method: 'pm_test_pays' }
      // The form carries the same address as the deleted invitation, and the purchase has to make
      // a new client from it instead of failing on what is left of the old one.
      const form = { name: 'Leo', surname: 'Ro', email, password: 'secret', birthdate: '1990-05-31' }
      const _id = shop.planId('Silver')
      return visitor.call('createSubscriptionIntent', { _id }, 'ann', form, { setupIntent })
    },
    'active',
  ],
  [
    'somebody comes as a lead, is archived, and buys something weeks later',
    'he is a new client on that day, and the days before it stay as they were',
    async () => {
      const { ann, backend } = shop
      // No leads are named here: this is called for the campaign, which is looked up below for the
      // link.
      await evaBrings()
      const { records } = backend.service
      const link = {
        mgmCampaign: records.ReferalCampaigns.findOne({ team: 'ann' })!._id,
        mgmClient: eva()._id,
      }
      const visitor = await backend.open()
      await visitor.call('accounts.user.create', 'leo@x.test', 'secret', 'ann')
      const form = { name: 'Leo', surname: 'Ro', birthdate: '1990-05-31' }
      await visitor.call('createClientv2', form, 'ann', 'leo@x.test', '', link)
      // The visitor’s sign-up through the link is the one lead in the shop, so the status is
      // enough to find him.
      const { _id: clientId, userId } = records.Clients.findOne({ status: 'lead' })!
      await ann.call('archiveClient', { clientId })
      await days(20)
      await shop.buy(userId!, 'Check')
      const period = { from: new Date('2042-03-09T18:00Z'), to: backend.service.clock.now() }
      // Keeps the days with a count as pairs of day and number, the day being the position in the
      // period. The answer `[20, 1]` is the purchase after 20 days, and `[0, 4]` stands for the
      // clients of the first day.
      const daysOf = async (type: 'new' | 'archived') => {
        const { rows } = await ann.call('countEvolutionOfClients', { ...period, type })
        return rows.flatMap(({ groupRows }, day) => (groupRows.total ? [[day, groupRows.total]] : []))
      }
      // Having been a lead, he must not appear among the new clients of day 0, and his time in the
      // archive must not count as a client lost, so the second list is empty.
      return [await daysOf('new'), await daysOf('archived')]
    },
    [
      [
        [0, 4],
        [20, 1],
      ],
      [],
    ],
  ],
])
