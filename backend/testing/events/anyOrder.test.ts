/*
 * Plays random sequences of purchases, cancellations, refunds, bookings and passing time for one
 * client, and checks that her record, the payment ledger, her places, her vouchers and the finance
 * figures agree. The steps go through the shop’s calls or change the store directly; `look`
 * gathers the state into a snapshot, which the rules compare with an earlier one. `lastDay` lives
 * outside the snapshot: a step sets it, `look` clears it and the rules read it. The second test
 * uses the same rules on a smaller choice of steps, mixed with events by which nobody decides to
 * end anything.
 */
import { test } from 'vitest'
import { isOwed, isPaidUp, toSeconds } from '@/records/sales/provider'
import type { TestCard } from '@/records/sales/testCards'
import { dayIn, zoneOf } from '@/records/planning'
import { GENERATEDBY, isUsable, vouchersOf, vouchersOn } from '@/records/vouchers'
import { placeProgram } from '@backend/areas/assigning/programs'
import { invoicePaid } from '@backend/areas/billing/subscriptions/subscriptions'
import { dayMs } from '@backend/engine'
import { ledgerOf } from '@backend/outside/payments/local/ledger'
import { payWithNewCard } from '@backend/outside/payments/local/subscriptions'
import { itemOfCoach, programOf } from '../programs'
import { drawsFrom, expectAlways } from './anySteps'
import { addClass, book, cancel, days, eva, shop } from './world'

/** A client and her professional do what they like, in any order. Whatever comes of it, each rule holds after each step. */

const plan = () => eva().subscriptionData
const now = () => shop.backend.service.clock.now()
const inDays = (count: number) => new Date(now().getTime() + count * dayMs)

/**
 * Only places still to come count, measured at the moment of the call. A class that has taken
 * place drops out of the list without anybody having cancelled it.
 */
const places = () =>
  shop.backend.service.records.LiveSessions.find({ participants: eva()._id, date: { $gt: now() } })

/** Each comes with sessions; those of Gold are renewed. */
function buys(name: 'Gold' | 'Silver', { on = '', card = 'pm_test_pays' as TestCard, trialPeriod = 0 } = {}) {
  const renew = name === 'Gold' ? { renewEveryNumber: 1, renewPeriod: 'months', renewOn: '-1' } : undefined
  const four = { type: 'sessionsBonus', name: 'Four', sessions: 4, generatedBy: GENERATEDBY.SUBPLAN, renew }
  const start = on ? [{ type: 'initiatePlan', startDate: 'dayMonth', dayStart: on }] : []
  return async () => {
    // The plan itself is rewritten before she buys it, because the variants share one Gold and one
    // Silver. Both fields are set each time: without the default of 0, a plain purchase of Silver
    // after 'tries Silver' would still have its trial of 7 days.
    await shop.backend.service.run(({ store }) => {
      const automations = [four, ...start] as never
      store.SubscriptionPlans.update(shop.planId(name), { automations, trialPeriod })
    })
    await shop.buy('eva', name, card)
  }
}

const changesTo = (name: 'Gold' | 'Silver') => () =>
  shop.ann.call('stripeChangeToOtherSub', eva()._id, plan().stripeSubscription, shop.planId(name))

/** The last day that Ann has set for the client and not removed again. */
let lastDay: Date | undefined

const getsLastDay = (ahead: number) => async () => {
  // Counted only once: a second may begin during the call, and the plan would seem to end before her last day.
  const archivedAt = inDays(ahead)
  await shop.ann.call('updateClientAccount', { _id: eva()._id, archivedAt })
  // Set only after the call has succeeded, so that a refused date leaves the earlier one in force
  // for the rules.
  lastDay = archivedAt
}

/**
 * Takes a function instead of an id, since the table of steps is built once and her subscription
 * changes from step to step. The id is read after the page has opened.
 */
const cancels = (subscription: () => string | undefined) => async () => {
  const page = await shop.backend.open('eva')
  await page.call('stripeCancelSubscription', { _subscriptionId: subscription()!, canceledBy: 'Client' })
}

/**
 * `part` is the share of the invoice’s total to give back, so 0.5 of 4000 is a credit note of
 * 2000. It concerns the first invoice in the list; without one, the step throws before it asks for
 * a credit note.
 */
const isPaidBack = (part: number) => async () => {
  const { data } = await shop.ann.call('stripeInvoicesListWithOptionalDateFilters', {})
  const { id: invoiceId, total } = data[0]!
  const { stripeAccount } = shop
  await shop.ann.call('createCreditNote', { invoiceId, stripeAccount, amount: total * part })
}

const books = (ahead: number) => async () => {
  // Numbering by the sessions on record gives a new id as classes are added: with four on record,
  // the next is `class 4`.
  const id = `class ${shop.backend.service.records.LiveSessions.all().length}`
  await addClass(id, ahead)
  await book('eva', id)
}

/**
 * A name that ends in 'passes' has a meaning for `happensByItself`: such a step must not end a
 * plan, a debt or a place by itself. Keep that ending for steps in which only time goes by.
 */
const steps: Record<string, () => Promise<unknown>> = {
  'buys Gold': buys('Gold'),
  'buys Silver': buys('Silver'),
  'buys Gold for the 15th': buys('Gold', { on: '15' }),
  'buys Silver for the 28th': buys('Silver', { on: '28' }),
  'tries Silver': buys('Silver', { trialPeriod: 7 }),
  'tries Gold with a bad card': buys('Gold', { trialPeriod: 7, card: 'pm_test_declined' }),
  'buys Gold with a bad card': buys('Gold', { card: 'pm_test_declined' }),
  'buys Gold with a card that soon fails': buys('Gold', { card: 'pm_test_pays_once' }),
  'buys Silver for the 20th with a bad card': buys('Silver', { on: '20', card: 'pm_test_declined' }),
  'buys a check-up': async () => shop.buy('eva', 'Check'),
  'pays what is open': () =>
    shop.backend.service.run((context) => {
      const ledger = ledgerOf(context, shop.stripeAccount)
      const owed = ledger.invoices.list().find(isOwed)
      // Paying in the ledger comes first, and its result is what `invoicePaid` hands on to the
      // backend. If nothing is owed, the step does nothing.
      if (owed) invoicePaid(context, payWithNewCard(ledger, owed))
    }),
  cancels: cancels(() => plan().stripeSubscription),
  'cancels her next plan': cancels(() => plan().nextPlan?.subscription),
  'keeps her plan': () => shop.ann.call('stripeReactivateSubscription', plan().stripeSubscription!),
  'is given Gold': changesTo('Gold'),
  'is given Silver': changesTo('Silver'),
  'is made a guest': () => shop.ann.call('stripeChangeToGuest', eva()._id, plan().stripeSubscription),
  'begins by hand': () =>
    shop.ann.call('stripeInitiateService', { clientId: eva()._id, initServiceFromPt: true }, true),
  'is paid back': isPaidBack(1),
  'is paid back half': isPaidBack(0.5),
  'gets a last day soon': getsLastDay(10),
  'gets a last day': getsLastDay(40),
  'is archived': () => shop.ann.call('archiveClient', { clientId: eva()._id }),
  'comes back': () => shop.ann.call('removeArchiveClient', { clientId: eva()._id }),
  'books a class': books(3),
  'books a class far ahead': books(20),
  'leaves a class': async () => cancel('eva', places()[0]!._id),
  'a day passes': () => days(1),
  'a week passes': () => days(7),
  'a month passes': () => days(31),
}

/** The steps by which nobody decides to end anything. */
const undecided: typeof steps = {
  'her class has another trainer': () => {
    // Without a coming place this throws before anything is called, so the step needs an earlier
    // booking. The trainer alternates: from ann to col, and from anybody else to ann.
    const { _id, owner } = places()[0]!
    return shop.ann.call('editMeeting', { _liveSessionId: _id, profId: owner === 'ann' ? 'col' : 'ann' })
  },
  'her class is moved': () => {
    const { _id, date } = places()[0]!
    const dateTime = new Date(date.getTime() + dayMs)
    return shop.ann.call('editMeetingDate', { _liveSessionId: _id, dateTime })
  },
  'Gold is edited': () => {
    const gold = { _id: shop.planId('Gold'), name: 'Gold', description: 'New', automations: [] }
    return shop.ann.call('updateSubscriptionPlan', gold)
  },
  'Gold is sold no more': () => shop.ann.call('updateRemovedPlanField', shop.planId('Gold')),
  'buys a check-up that archives': async () => {
    // The product is changed for good, not just for this purchase: 'Check' keeps the automation
    // when it is bought again later.
    await shop.backend.service.run(({ store }) =>
      store.Addons.update(store.Addons.findOne({ name: 'Check' })!._id, {
        automations: [{ type: 'archiveClient', days: '5' }] as never,
      }),
    )
    await shop.buy('eva', 'Check')
  },
  'follows a program that archives': async () => {
    const _id = `program ${shop.backend.service.records.Programs.all().length}`
    await shop.backend.service.run((context) => {
      const content = programOf(1, [], { type: 'archiveClient', title: 'End', days: '1' })
      context.store.Programs.insert({ _id, ...itemOfCoach(now()), team: 'ann', ...content })
      placeProgram(context, _id, [eva()._id], dayIn(zoneOf(context.store.Professionals.get('ann')), now()))
    })
  },
}

async function look() {
  // Must come before the rules run, as they read `lastDay`. Once her record has no such day any
  // more, keeping the old one would excuse endings that have nothing to do with it.
  if (!plan().archivedAt) lastDay = undefined
  const { service } = shop.backend
  const account = await service.run((context) => {
    const { subscriptions, invoices } = ledgerOf(context, shop.stripeAccount)
    return { subscriptions: subscriptions.list(), invoices: invoices.list() }
  })
  // Returns the very object that is in `subscriptions`, not a copy, because a rule compares with
  // `one === current` and `one === next`. Without an id that matches, the result is undefined.
  const subscriptionOf = (id?: string) => account.subscriptions.find((one) => one.id === id)
  const redemptions = vouchersOf(eva()).flatMap(({ redeemDates = [] }) => redeemDates)
  // Redemptions without a session drop out here, while repeated ids stay, so that a place paid
  // twice can be noticed.
  const paidPlaces = redemptions.flatMap(({ liveSessionId }) => liveSessionId ?? [])
  const placeIds = places().map(({ _id }) => _id)
  return {
    ...account,
    plan: plan(),
    places: placeIds,
    paidPlaces,
    unpaidPlaces: placeIds.filter((id) => !paidPlaces.includes(id)),
    current: subscriptionOf(plan().stripeSubscription),
    next: subscriptionOf(plan().nextPlan?.subscription),
    /** In the provider's seconds. */
    dueAt(job: string) {
      // The job is looked up when a rule calls this, not when the snapshot is taken. Asked of an
      // earlier snapshot, it would still give the present day. Without a job it gives undefined,
      // which matches a missing subscription in the rule.
      const at = service.hidden.Jobs.get(`${job} ${eva()._id}`)?.at
      return at && toSeconds(at)
    },
    figures: await shop.ann.call('getFinanceIndicators', { from: new Date('2042-03-01'), to: now() }),
  }
}

type Seen = Awaited<ReturnType<typeof look>>

/**
 * Adds first and divides once, turning the ledger’s hundredths into the unit of the figures: 1999
 * and 1 give 20.
 */
const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0) / 100

/** What has ended since `before`, although nobody has decided it and it was not to end by its own terms. */
function endedByItself(seen: Seen, before: Seen): string[] {
  // From her last day on, endings are expected, so nothing is reported any more.
  if (lastDay && lastDay <= now()) return []
  const { subscriptions, invoices, current, next } = seen
  // A plan whose latest invoice is in this list may end, since its payment is missing.
  const unpaid = invoices.filter(({ status }) => status !== 'paid').map(({ id }) => id)
  // Her next plan was there before and is gone now. That is taken as a change of plans, which
  // excuses the end of the old one and the loss of places.
  const isReplaced = before.next && !next
  const plans = before.subscriptions.filter((was) => {
    const is = subscriptions.find(({ id }) => id === was.id)!
    // A plan goes on only if it has not ended and its cancellation at the end of the period is as
    // before. Being newly set to end therefore counts as a loss already.
    const goesOn = !is.ended_at && is.cancel_at_period_end === was.cancel_at_period_end
    const endsWithLastDay = lastDay && toSeconds(lastDay) <= was.current_period_end
    return (
      !goesOn &&
      !endsWithLastDay &&
      !was.ended_at &&
      !was.cancel_at_period_end &&
      !isReplaced &&
      !unpaid.includes(is.latest_invoice!)
    )
  })
  // A renewal that was still owed must not be voided without a decision, so such an invoice counts
  // as something ended too.
  const debts = before.invoices.filter(
    (was) =>
      isOwed(was) &&
      was.billing_reason === 'subscription_cycle' &&
      invoices.find(({ id }) => id === was.id)!.status === 'void',
  )
  // Only a change to a status that isn’t paid up excuses lost places. A plan that was already in
  // that status before the step excuses nothing.
  const hasFailed = current?.status !== before.current?.status && !isPaidUp(current?.status)
  const places = before.places.filter((_id) => {
    const { date, participants } = shop.backend.service.records.LiveSessions.get(_id)!
    // The session is read afresh, so a class that has begun in the meantime isn’t mistaken for a
    // lost place.
    return date > now() && !participants.includes(eva()._id) && !hasFailed && !isReplaced
  })
  return [...plans, ...debts].map(({ id }) => id).concat(places)
}

const happensByItself = (step: string) => step in undecided || step.endsWith('passes')

const rules: Record<string, (seen: Seen, before: Seen, step: string) => boolean> = {
  'nothing ends that nobody has decided': (seen, before, step) =>
    !happensByItself(step) || endedByItself(seen, before).length === 0,

  'her record says what the provider says': ({ plan, current }) =>
    !current ||
    (current.status === plan.status &&
      current.metadata.offerId === plan.plan_id &&
      current.cancel_at_period_end === plan.cancel_at_period_end &&
      current.current_period_end === toSeconds(plan.current_period_end!) &&
      current.ended_at === (plan.ended_at && toSeconds(plan.ended_at))),

  'nothing is paid that her record doesn’t know': ({ subscriptions, current, next }) =>
    subscriptions.every((one) => one.ended_at || one === current || one === next),

  'what is due has its day, and what has ended has none': ({ current, next, dueAt }) =>
    dueAt('subscriptionFallsDue') === current?.next_change && dueAt('nextPlanFallsDue') === next?.starts_at,

  'what has ended brings nothing more': ({ plan }) =>
    !plan.ended_at ||
    (!plan.planActive &&
      !plan.planStartsAt &&
      !plan.voucherSeries?.some(({ voucher }) => voucher.generatedBy === GENERATEDBY.SUBPLAN)),

  'whoever is in the archive renews and holds nothing': ({ plan, current, next }) => {
    // A paid plan that is set to end with its period may run on while she is archived; only one
    // that would renew breaks the rule.
    const isRenewed = current && isPaidUp(current.status) && !current.cancel_at_period_end
    return !plan.archived || (!isRenewed && !next && places().length === 0)
  },

  'no payment is for days after she leaves or has another plan': ({ plan, next, subscriptions }, before) =>
    subscriptions.every((one) => {
      const was = before.subscriptions.find(({ id }) => id === one.id)
      // A new subscription, or one with no further period since the last look, has nothing to
      // compare. The next plan is left out because its periods lie after the very limit tested
      // below.
      if (!was || was.periods === one.periods || one === next) return true
      const leaves = (plan.archived || lastDay) && plan.archivedAt && toSeconds(plan.archivedAt)
      // The earlier of the two limits counts, and a missing one is no limit. If the next plan
      // starts at second 1000 and she leaves at 900, a newly begun period must end by 900.
      return one.current_period_end <= Math.min(next?.starts_at ?? Infinity, leaves ?? Infinity)
    }),

  'no place is paid twice': ({ paidPlaces }) => new Set(paidPlaces).size === paidPlaces.length,

  // Coming back from the archive, she has her places again, but a refunded voucher doesn’t pay for them any more, nor
  // one of a plan that ends before she has paid for it.
  'a place is unpaid only if she came back without a voucher for it': ({ unpaidPlaces }, before) => {
    const { Professionals, LiveSessions } = shop.backend.service.records
    const zone = zoneOf(Professionals.get('ann'))
    const canPay = (id: string) =>
      vouchersOn(eva(), LiveSessions.get(id)!.date, true).some((voucher) => isUsable(voucher, zone, now()))
    // A place that was unpaid before stays excused. A newly unpaid one passes only if she was
    // archived before the step and has no voucher that can be used on the day of that class.
    return unpaidPlaces.every(
      (id) => before.unpaidPlaces.includes(id) || (before.plan.archived && !canPay(id)),
    )
  },

  'the figures say what the invoices say': ({ invoices, figures }) => {
    const sold = invoices.filter(({ status }) => status === 'paid').map(({ total }) => total)
    const owed = invoices.filter(isOwed).map(({ total }) => total)
    const refunded = invoices.map((invoice) => invoice.post_payment_credit_notes_amount)
    // Refunds aren’t taken off the sales but counted beside them: a paid invoice of 4000 with 2000
    // given back means 40 sold and 20 refunded.
    return figures.totalSells === sum(sold) && figures.totalRefundsAndUnPaid === sum([...owed, ...refunded])
  },
}

/** Each of them once led to a fault. Try some hundred others after a change to how plans are sold. */
const seeds = [36, 74, 98, 102, 119, 120, 131, 150, 1030]

test.each(seeds)('whatever a client and her professional do, the rules hold (seed %i)', (seed) =>
  expectAlways(drawsFrom(seed), 20, steps, look, rules),
)

/** What somebody has, may lose, and has decided to end. */
const holdings = [
  ['buys Gold', 'buys Gold with a card that soon fails', 'buys Silver for the 28th', 'tries Silver'],
  ['books a class', 'books a class far ahead', 'cancels', 'gets a last day'],
  ['a day passes', 'a week passes', 'a month passes'],
].flat()
/**
 * The names in `holdings` must match keys of `steps` exactly; the `!` only quiets the compiler,
 * and a misspelt name would put undefined in place of a step.
 */
const eventsAround = { ...Object.fromEntries(holdings.map((name) => [name, steps[name]!])), ...undecided }

/**
 * By 8, 28 and 60, a program or product once took away a plan or a place. In 3049 a product moves the last day with which
 * a plan was to end.
 */
test.each([2, 3, 4, 5, 8, 28, 60, 3049])('nothing ends that nobody has decided (seed %i)', (seed) =>
  expectAlways(drawsFrom(seed), 30, eventsAround, look, rules),
)
