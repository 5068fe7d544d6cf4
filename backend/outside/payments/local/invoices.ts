import { refuse } from '@/records'
import { afterCoupon, type Coupon, type CreditNote, type Invoice } from '@/records/sales/provider'
import type { TestCard } from '@/records/sales/testCards'
import { randomId } from '@/store'
import type { PaymentAccount, Sale } from '../provider'
import type { StoredInvoice } from './books'
import { countRedemption, usableCoupon } from './coupons'
import { daySeconds, type Ledger } from './ledger'

/** How long the money of a charge waits before it can be paid out. */
const pendingSeconds = 7 * daySeconds

/** The fee for currencies that the settings don't name. */
const otherFee = { percent: 2.9, fixed: 0 }

const movementTexts = {
  subscription_create: 'Subscription creation',
  subscription_cycle: 'Subscription update',
  manual: 'Payment for Invoice',
}

type Draft = Pick<Sale, 'customer' | 'tax_rate' | 'metadata'> &
  Pick<
    Invoice,
    'billing_reason' | 'description' | 'currency' | 'subtotal' | 'share' | 'subscription' | 'time_zone'
  > & { coupon?: Coupon }

export function writeInvoice(ledger: Ledger, { coupon, tax_rate: rateId, ...draft }: Draft): StoredInvoice {
  const { _id, invoices, taxRates } = ledger.account()
  const { name, email } = ledger.customers.need(draft.customer)
  const tax_rate = taxRates.find(({ id }) => id === rateId)
  const total = afterCoupon(draft.subtotal, coupon)
  ledger.changeAccount({ invoices: invoices + 1 })
  return ledger.invoices.add({
    ...draft,
    number: `${_id.slice(-6).toUpperCase()}-${String(invoices + 1).padStart(4, '0')}`,
    key: randomId(),
    status: 'open',
    customer_name: name,
    customer_email: email,
    coupon: coupon?.id,
    total,
    tax: total - Math.round((total * 100) / (100 + (tax_rate?.percentage ?? 0))),
    tax_rate,
    attempt_count: 0,
    post_payment_credit_notes_amount: 0,
  })
}

/**
 * Charges an open invoice to a card. If it works, charge, movement and paid invoice are stored; otherwise only the
 * failed charge.
 */
export function collect(ledger: Ledger, invoice: StoredInvoice, card: string): StoredInvoice {
  const { id, total: amount, currency, customer, billing_reason } = invoice
  const paid = { status: 'paid', paid_at: ledger.now } as const
  if (amount === 0) return ledger.invoices.change(id, paid)

  const pays = isAccepted(card as TestCard, invoice)
  const charge = ledger.charges.add({
    amount,
    amount_refunded: 0,
    currency,
    customer,
    invoice: id,
    status: pays ? 'succeeded' : 'failed',
    ...(!pays && { failure_code: 'card_declined', failure_message: 'Your card was declined.' }),
  })
  if (pays) {
    const { percent, fixed } = ledger.fees[currency] ?? otherFee
    const fee = Math.min(amount, Math.round((amount * percent) / 100) + fixed)
    ledger.movements.add({
      type: 'charge',
      amount,
      fee,
      net: amount - fee,
      currency,
      description: movementTexts[billing_reason],
      available_on: ledger.now + pendingSeconds,
      source: charge.id,
    })
  }
  const attempt = { payment_intent: charge.id, attempt_count: invoice.attempt_count + 1 }
  return ledger.invoices.change(id, { ...attempt, ...(pays && paid) })
}

function isAccepted(card: TestCard, { billing_reason }: StoredInvoice): boolean {
  return card === 'pm_test_pays' || (card === 'pm_test_pays_once' && billing_reason !== 'subscription_cycle')
}

export function sell(
  ledger: Ledger,
  { amount, payment_method, coupon: code, ...sale }: Parameters<PaymentAccount['invoices']['sell']>[0],
): StoredInvoice {
  const coupon = usableCoupon(ledger, code, sale.currency)
  const draft = writeInvoice(ledger, { ...sale, coupon, subtotal: amount, billing_reason: 'manual' })
  if (!payment_method && draft.total > 0) refuse('card-not-saved')
  const invoice = collect(ledger, draft, payment_method)
  if (invoice.status !== 'paid') return ledger.invoices.change(invoice.id, { status: 'void' })
  countRedemption(ledger, code)
  return invoice
}

export function refund(ledger: Ledger, invoiceId: string, amount: number, isReward?: boolean): CreditNote {
  const invoice = ledger.invoices.need(invoiceId)
  const { currency, status, total } = invoice
  const refunded = invoice.post_payment_credit_notes_amount + amount
  if (status !== 'paid' || !Number.isInteger(amount) || amount <= 0 || refunded > total)
    refuse('not-refundable')
  const earlier = ledger.creditNotes.list({}, { invoice: invoiceId }).length
  const number = `${invoice.number}-CN-${String(earlier + 1).padStart(2, '0')}`
  const note = ledger.creditNotes.add({ number, invoice: invoiceId, amount, currency, isReward })
  ledger.invoices.change(invoiceId, { post_payment_credit_notes_amount: refunded })
  ledger.charges.change(invoice.payment_intent!, { amount_refunded: refunded })
  ledger.movements.add({
    type: 'refund',
    amount: -amount,
    fee: 0,
    net: -amount,
    currency,
    // The text is only the invoice's number. The application shows by the type that it is a refund, in the reader's
    // language.
    description: invoice.number,
    // If the payment itself is not available yet, the refund becomes available together with it, so that the balance
    // doesn't fall below 0 meanwhile.
    available_on: Math.max(ledger.now, invoice.paid_at! + pendingSeconds),
    source: note.id,
  })
  return note
}

/** Adds the addresses of an invoice's page and file. Everybody who knows them can open them. */
export function withAddresses({ pagesUrl }: Ledger, { key, ...invoice }: StoredInvoice): Invoice {
  const address = `${pagesUrl}/invoices/${key}`
  return { ...invoice, hosted_invoice_url: address, invoice_pdf: `${address}.pdf` }
}
