import type { Dayjs } from 'dayjs'
import { refuse } from '@/records'
import { clockIn, momentIn } from '@/records/figures/dates'
import {
  afterCoupon,
  fromSeconds,
  toSeconds,
  type Coupon,
  type ProviderSubscription as Subscription,
} from '@/records/sales/provider'
import type { NewSubscription, PaymentAccount } from '../provider'
import type { StoredInvoice } from './books'
import { countRedemption, returnRedemption, usableCoupon } from './coupons'
import { collect, writeInvoice } from './invoices'
import { daySeconds, type Ledger } from './ledger'

/** How long a declined first payment can still be made. */
const incompleteSeconds = 23 * 60 * 60

/** The days between the attempts to charge a renewal; when the last one fails too, the subscription ends. */
const retryDays = [3, 5, 7]

export function subscriptionsOf(ledger: Ledger): PaymentAccount['subscriptions'] {
  const { subscriptions, prices, now } = ledger

  function running(id: string): Subscription {
    const subscription = subscriptions.need(id)
    return subscription.ended_at ? refuse('subscription-ended') : subscription
  }

  const hasBegun = ({ starts_at = 0 }: Subscription) => starts_at <= now

  function catchUp(id: string, lastDay?: number): Subscription {
    let subscription = subscriptions.need(id)
    while (subscription.next_change && subscription.next_change <= now) {
      subscription = nextStep(ledger, subscription, lastDay)
    }
    return subscription
  }

  return {
    create: (subscription) => create(ledger, subscription),
    get: subscriptions.get,
    list: (of) => subscriptions.list({}, of),
    catchUp,

    nextTotal(id, lastDay) {
      const subscription = subscriptions.need(id)
      return afterCoupon(nextPeriod(ledger, subscription, lastDay).subtotal, subscription.discount?.coupon)
    },

    startOn(id, moment, lastDay) {
      const subscription = running(id)
      if (hasBegun(subscription)) return subscription
      subscriptions.change(id, startMovedTo(moment, subscription))
      return catchUp(id, lastDay)
    },

    paymentsOfStart(id, moment, lastDay) {
      const subscription = running(id)
      if (hasBegun(subscription)) return { charged: 0, next: subscription.current_period_end }
      const moved = { ...subscription, ...startMovedTo(moment, subscription) }
      // With a trial nothing is charged at the start.
      if (moved.current_period_end > toSeconds(moment)) return { charged: 0, next: moved.current_period_end }
      const { subtotal, end } = nextPeriod(ledger, moved, lastDay)
      return { charged: afterCoupon(subtotal, moved.discount?.coupon), next: end }
    },

    cancelAtPeriodEnd(id, cancels) {
      const { canceled_at = now } = running(id)
      return subscriptions.change(id, {
        cancel_at_period_end: cancels,
        canceled_at: cancels ? canceled_at : undefined,
      })
    },

    cancelNow: (id, unpaid = 'void') => end(ledger, running(id), 'canceled', unpaid),

    changePrice(id, { price, tax_rate, metadata }) {
      const { currency } = prices.need(running(id).price)
      if (prices.need(price).currency !== currency) refuse('other-currency')
      return subscriptions.change(id, { price, tax_rate, metadata, first_amount: undefined })
    },

    setCoupon(id, code) {
      const subscription = running(id)
      returnUnused(ledger, subscription)
      const coupon = usableCoupon(ledger, code, prices.need(subscription.price).currency)
      countRedemption(ledger, code)
      return subscriptions.change(id, { discount: coupon && discountBy(coupon) })
    },
  }
}

function create(
  ledger: Ledger,
  { coupon: code, trial_period_days = 0, ...given }: NewSubscription,
): Subscription {
  const { now } = ledger
  const coupon = usableCoupon(ledger, code, ledger.prices.need(given.price).currency)
  const firstPayment = daysLater(given.starts_at ?? now, trial_period_days, given)
  const isLater = firstPayment > now
  const subscription = ledger.subscriptions.add({
    ...given,
    status: isLater ? 'trialing' : 'incomplete',
    trial_end: trial_period_days ? firstPayment : undefined,
    current_period_start: now,
    ...firstPaidAt(firstPayment),
    periods: 0,
    discount: coupon && discountBy(coupon),
    cancel_at_period_end: false,
  })
  countRedemption(ledger, code)
  return isLater ? subscription : renew(ledger, subscription)
}

const firstPaidAt = (moment: number) => ({
  current_period_end: moment,
  billing_cycle_anchor: moment,
  next_change: moment,
})

function startMovedTo(moment: Date, subscription: Subscription) {
  const { starts_at, trial_end, billing_cycle_anchor } = subscription
  const start = toSeconds(moment)
  // Rounded, because one of the trial's days is an hour shorter or longer if the clocks change in it.
  const trialDays = Math.round((billing_cycle_anchor - starts_at!) / daySeconds)
  const firstPayment = daysLater(start, trialDays, subscription)
  return { starts_at: start, trial_end: trial_end && firstPayment, ...firstPaidAt(firstPayment) }
}

/** Returns a coupon that no payment has used yet, so that somebody else can use it. */
function returnUnused(ledger: Ledger, { discount, latest_invoice }: Subscription): void {
  if (discount && ledger.invoices.get(latest_invoice)?.coupon !== discount.coupon.id)
    returnRedemption(ledger, discount.coupon.id, discount.coupon.created)
}

function discountBy(coupon: Coupon): Subscription['discount'] {
  const payments = { once: 1, repeating: coupon.duration_in_months, forever: undefined }
  return { coupon, payments_left: payments[coupon.duration] }
}

function nextStep(ledger: Ledger, subscription: Subscription, lastDay = Infinity): Subscription {
  const { status, cancel_at_period_end, current_period_end } = subscription
  if (status === 'incomplete') return end(ledger, subscription, 'incomplete_expired', 'void')
  if (status === 'past_due') return charge(ledger, subscription)
  if (cancel_at_period_end || lastDay <= current_period_end)
    return end(ledger, subscription, 'canceled', 'void')
  return renew(ledger, subscription, lastDay)
}

function nextPeriod({ prices }: Ledger, subscription: Subscription, lastDay = Infinity) {
  const { periods, first_amount, current_period_end: start } = subscription
  const { unit_amount, interval_count } = prices.need(subscription.price)
  const wholePeriod = monthsLater(start, interval_count, subscription)
  const end = Math.min(wholePeriod, lastDay)
  const share = (end - start) / (wholePeriod - start)
  const price = periods === 0 ? (first_amount ?? unit_amount) : unit_amount
  return { start, end, share, subtotal: Math.round(price * share) }
}

/** Begins the next period, creates its invoice and charges it. */
function renew(ledger: Ledger, subscription: Subscription, lastDay?: number): Subscription {
  const { id, customer, tax_rate, metadata, periods, discount, time_zone } = subscription
  const { product, currency } = ledger.prices.need(subscription.price)
  const { start, end, share, subtotal } = nextPeriod(ledger, subscription, lastDay)
  const invoice = writeInvoice(ledger, {
    subscription: id,
    time_zone,
    billing_reason: periods === 0 ? 'subscription_create' : 'subscription_cycle',
    description: ledger.products.need(product).name,
    subtotal,
    share: share < 1 ? share : undefined,
    coupon: discount?.coupon,
    currency,
    customer,
    tax_rate,
    metadata,
  })
  const payments_left = discount?.payments_left && discount.payments_left - (share < 1 ? 0 : 1)
  const renewed = ledger.subscriptions.change(id, {
    periods: periods + 1,
    latest_invoice: invoice.id,
    current_period_start: start,
    current_period_end: end,
    // If the client stays after all, whole periods follow from the end of the shortened one.
    ...(share < 1 && { billing_cycle_anchor: end }),
    discount: discount && payments_left !== 0 ? { ...discount, payments_left } : undefined,
  })
  return charge(ledger, renewed)
}

/** Charges the subscription's open invoice to its card, and sets when to try again if that fails. */
function charge(ledger: Ledger, subscription: Subscription): Subscription {
  const { id, latest_invoice, payment_method, current_period_end } = subscription
  const { status, attempt_count } = collect(ledger, ledger.invoices.need(latest_invoice), payment_method)
  const change = (changes: Partial<Subscription>) => ledger.subscriptions.change(id, changes)
  if (status === 'paid') return change({ status: 'active', next_change: current_period_end })
  if (subscription.status === 'incomplete') return change({ next_change: ledger.now + incompleteSeconds })
  const pause = retryDays[attempt_count - 1]
  if (!pause) return end(ledger, subscription, 'canceled', 'uncollectible')
  return change({ status: 'past_due', next_change: ledger.now + pause * daySeconds })
}

/** The buyer pays an open invoice with a new card that works. The card is kept for renewals. */
export function payWithNewCard(ledger: Ledger, invoice: StoredInvoice): Subscription {
  const payment_method = 'pm_test_pays'
  const subscription = ledger.subscriptions.need(invoice.subscription)
  if (subscription.ended_at) {
    // Paying the debt doesn't start an ended subscription again.
    collect(ledger, invoice, payment_method)
    return subscription
  }
  return charge(ledger, ledger.subscriptions.change(subscription.id, { payment_method }))
}

/** Ends a subscription. If its first invoice was never paid, its coupon can be used again. */
function end(
  ledger: Ledger,
  subscription: Subscription,
  status: 'canceled' | 'incomplete_expired',
  unpaid: 'void' | 'uncollectible',
): Subscription {
  const { id, latest_invoice, canceled_at = ledger.now, periods } = subscription
  const { subscriptions, invoices, now } = ledger
  const invoice = invoices.get(latest_invoice)
  const lapses = invoice?.status === 'open' && unpaid === 'void'
  returnUnused(ledger, subscription)
  if (periods === 1 && lapses) returnRedemption(ledger, invoice.coupon, invoice.created)
  if (invoice?.status === 'open') invoices.change(invoice.id, { status: unpaid })
  return subscriptions.change(id, { status, canceled_at, ended_at: now, next_change: undefined })
}

type Calendar = Pick<Subscription, 'time_zone'>

const clockAt = (seconds: number, { time_zone = 'UTC' }: Calendar) => clockIn(time_zone, fromSeconds(seconds))
const secondsAt = (clock: Dayjs, { time_zone = 'UTC' }: Calendar) => toSeconds(momentIn(time_zone, clock))

/** No days later is the same moment: read from the clock, it could be an hour off when clocks show an hour twice. */
const daysLater = (start: number, days: number, calendar: Calendar) =>
  days === 0 ? start : secondsAt(clockAt(start, calendar).add(days, 'day'), calendar)

/**
 * The moment so many months after `start`: at the time and on the day of the month of `billing_cycle_anchor`, or on
 * the last day of a shorter month.
 */
function monthsLater(
  start: number,
  months: number,
  calendar: Pick<Subscription, 'billing_cycle_anchor'> & Calendar,
): number {
  const anchor = clockAt(calendar.billing_cycle_anchor, calendar)
  const month = clockAt(start, calendar).startOf('month').add(months, 'month')
  const day = month.date(Math.min(month.daysInMonth(), anchor.date()))
  return secondsAt(day.add(anchor.diff(anchor.startOf('day'))), calendar)
}
