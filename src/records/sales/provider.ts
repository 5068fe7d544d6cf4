/**
 * The payment provider's records, under its own field names. Amounts are whole smallest units (see `fromProvider`), and
 * times are seconds since 1970.
 */

export interface ProviderRecord {
  id: string
  created: number
}

export const toSeconds = (moment: Date) => Math.floor(moment.getTime() / 1000)
export const fromSeconds = (seconds: number) => new Date(seconds * 1000)

export interface CardFee {
  percent: number
  fixed: number
}

/** What the provider keeps of a payment by card, unless the operator has agreed on something else. */
export const CARD_FEES = {
  eur: { percent: 1.65, fixed: 25 },
  gbp: { percent: 1.65, fixed: 20 },
  usd: { percent: 2.9, fixed: 30 },
} satisfies Record<string, CardFee>

/** Prices include it. */
export interface TaxRate {
  id: string
  display_name: string
  percentage: number
}

export interface NewCoupon {
  /** The code that buyers type. */
  id: string
  name?: string
  percent_off?: number
  amount_off?: number
  /** Only with `amount_off`. */
  currency?: string
  duration: 'once' | 'repeating' | 'forever'
  /** For how many payments a repeating one holds. */
  duration_in_months?: number
  redeem_by?: number
  max_redemptions?: number
}

export interface Coupon extends NewCoupon, ProviderRecord {
  times_redeemed: number
  /** Neither expired nor used up. */
  valid: boolean
}

/** What the application has noted on a sale, to know it again. */
export interface SaleMetadata {
  clientId: string
  /** The plan or the one-time product. */
  offerId: string
  offerType: 'plan' | 'addon'
}

/** Somebody of the team, with the name at that time. */
export interface Trainer {
  _id: string
  name: string
}

export interface ProviderSubscription extends ProviderRecord {
  customer: string
  /** What it costs at each renewal. */
  price: string
  tax_rate?: string
  payment_method: string
  status: 'trialing' | 'active' | 'past_due' | 'incomplete' | 'incomplete_expired' | 'canceled'
  current_period_start: number
  current_period_end: number
  /** The periods are counted from this moment, so that a plan that begins on a 31st comes back to the 31st. */
  billing_cycle_anchor: number
  /** The time zone by which its days and months are counted; UTC if there is none. */
  time_zone?: string
  /** How many periods have been billed. */
  periods: number
  /** What the first payment costs, where that is not the price. */
  first_amount?: number
  trial_end?: number
  /** When what is paid for begins, if that is later than the sale. */
  starts_at?: number
  /** Without `payments_left` it holds for ever. */
  discount?: { coupon: Coupon; payments_left?: number }
  cancel_at_period_end: boolean
  canceled_at?: number
  ended_at?: number
  latest_invoice?: string
  /** When it is next renewed, charged again or ended; nothing once it is over. */
  next_change?: number
  metadata: SaleMetadata
}

/** Nothing is owed for it; a trial owes nothing yet. */
export const isPaidUp = (status?: string) => status === 'active' || status === 'trialing'

export interface Invoice extends ProviderRecord {
  number: string
  status: 'open' | 'paid' | 'void' | 'uncollectible'
  /** A plan's first payment, a renewal, or a one-time product. */
  billing_reason: 'subscription_create' | 'subscription_cycle' | 'manual'
  /** The name of what was sold. */
  description: string
  customer: string
  customer_name: string
  customer_email: string
  subscription?: string
  /** The time zone in which the invoice is dated. Without one, its page and its PDF are dated in UTC. */
  time_zone?: string
  currency: string
  /** Before the coupon. */
  subtotal: number
  /** The part of a period that it is for, where the plan ends or is replaced before its end. */
  share?: number
  coupon?: string
  total: number
  /** The part of the total that is tax. */
  tax: number
  tax_rate?: TaxRate
  paid_at?: number
  attempt_count: number
  /** The latest attempt to charge it: the id of a `Charge`. An invoice of nothing has none. */
  payment_intent?: string
  post_payment_credit_notes_amount: number
  hosted_invoice_url: string
  invoice_pdf: string
  metadata: SaleMetadata
  /** Who looked after the client at the time of the payment. */
  trainers?: Trainer[]
}

export interface Charge extends ProviderRecord {
  status: 'succeeded' | 'pending' | 'failed'
  amount: number
  amount_refunded: number
  currency: string
  customer: string
  invoice: string
  failure_code?: string
  failure_message?: string
}

/** Money given back on a paid invoice. */
export interface CreditNote extends ProviderRecord {
  number: string
  invoice: string
  amount: number
  currency: string
  /** The seller's thanks, and no complaint about what was sold. */
  isReward?: boolean
}

/** One movement of an account's balance; what leaves it is negative. */
export interface Movement extends ProviderRecord {
  type: 'charge' | 'refund' | 'payout'
  amount: number
  fee: number
  net: number
  currency: string
  description: string
  /** From then on it can be paid out. */
  available_on: number
  /** The charge, credit note or payout. */
  source: string
}

export interface Payout extends ProviderRecord {
  status: 'in_transit' | 'paid'
  amount: number
  currency: string
  arrival_date: number
}

export type Balance = Record<'available' | 'pending', { amount: number; currency: string }[]>

/**
 * What is left to pay, never less than 0. The page that shows a price and the provider that charges it both use this
 * function.
 */
export function afterCoupon(amount: number, coupon?: Pick<NewCoupon, 'amount_off' | 'percent_off'>): number {
  const off = coupon?.amount_off ?? Math.round((amount * (coupon?.percent_off ?? 0)) / 100)
  return Math.max(0, amount - off)
}

/** A percentage fits every price; an amount only one in its own currency. */
export function couponFits({ currency }: Pick<NewCoupon, 'currency'>, priceCurrency: string): boolean {
  return !currency || currency === priceCurrency
}

/** Whether the invoice can still be paid, also after the provider has given up charging it. */
export const isOwed = ({ status }: Pick<Invoice, 'status'>) => status === 'open' || status === 'uncollectible'

/** The amount that can still be refunded. */
export function refundable({ status, total, post_payment_credit_notes_amount: refunded }: Invoice): number {
  return status === 'paid' ? total - refunded : 0
}
