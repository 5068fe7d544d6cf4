/*
 * Builds the rows of the billing report, one for each invoice and each credit note of a period.
 * Amounts are reckoned in the provider's units and converted only when they enter a row. The
 * refunds come from a lookup that refundsUntil fills once from the credit notes.
 */
import { fromProvider } from '@/records'
import { clockIn } from '@/records/figures/dates'
import { fromSeconds, type Invoice, type ProviderRecord } from '@/records/sales/provider'
import type { PaymentAccount, Period } from '@backend/outside/payments'
import type { ReportRow } from './words'

/** What an accountant asks for, the oldest first. */
export function billingReport(account: PaymentAccount, period: Required<Period>, zone: string) {
  // A credit note has its own date, but the number, client and description of the invoice it
  // belongs to.
  const about = ({ created }: ProviderRecord, invoice: Invoice) => ({
    invoice: invoice.number,
    date: clockIn(zone, fromSeconds(created)).format('YYYY-MM-DD'),
    client: invoice.customer_name,
    email: invoice.customer_email,
    description: invoice.description,
  })
  const refunded = refundsUntil(account, period.to)
  const invoices = account.invoices.list(period).map((invoice): ReportRow => ({
    ...about(invoice, invoice),
    status: invoice.status,
    ...amountsOf(invoice, invoice.total),
    refunded: fromProvider(refunded(invoice).all, invoice.currency),
  }))
  const creditNotes = account.creditNotes.list(period).map((note): ReportRow => {
    const invoice = account.invoices.get(note.invoice)!
    return { creditNote: note.number, ...about(note, invoice), ...amountsOf(invoice, note.amount) }
  })
  return { invoices: invoices.toReversed(), creditNotes: creditNotes.toReversed() }
}

/** What was refunded of each invoice until that date. Later refunds belong in later reports. */
export function refundsUntil(account: PaymentAccount, to: Date) {
  // `rewards` is a part of `all`, not an addition to it. An invoice without credit notes gets
  // zeros.
  const sums = new Map<string, { all: number; rewards: number }>()
  const of = ({ id }: Pick<Invoice, 'id'>) => sums.get(id) ?? { all: 0, rewards: 0 }
  for (const { invoice, amount, isReward } of account.creditNotes.list({ to })) {
    const { all, rewards } = of({ id: invoice })
    sums.set(invoice, { all: all + amount, rewards: rewards + (isReward ? amount : 0) })
  }
  return of
}

/** A part of an invoice holds the same part of its tax. */
function amountsOf({ currency, tax, total, tax_rate }: Invoice, part: number): ReportRow {
  // With a total of 12100 and a tax of 2100, a part of 6050 holds 1050 of tax and 5000 before tax.
  // Only the tax is rounded and the rest is subtracted, so both add up to the part. A total of 0
  // gives 0 instead of a division by zero.
  const taxOfPart = total && Math.round((tax * part) / total)
  return {
    currency: currency.toUpperCase(),
    beforeTax: fromProvider(part - taxOfPart, currency),
    taxRate: tax_rate?.percentage ?? 0,
    tax: fromProvider(taxOfPart, currency),
    total: fromProvider(part, currency),
  }
}
