import { h } from 'vue'
import { fromProvider, moneyText, type MoneyPlace } from '@/records'
import { dayIn } from '@/records/planning'
import { fromSeconds, type Invoice } from '@/records/sales/provider'
import { t } from '@/shell/language'
import { stripeInvoiceStatus } from '@/shell/words/codes'
import StatusBadge from '../statusBadge.vue'
import type { Invoices } from './useInvoices'

export type InvoiceRow = Invoice & { _id: string }

export function rowsOf({ answer }: Invoices): InvoiceRow[] {
  return (answer.value?.data ?? []).map((invoice) => ({ ...invoice, _id: invoice.id }))
}

/** The invoice's day, as on its page and in its PDF. `zone` is for one without a time zone, such as a product's. */
export const dayOf = ({ created, time_zone }: Invoice, zone = 'UTC') =>
  dayIn(time_zone ?? zone, fromSeconds(created))

/** "100€", or "100€ -- 25€ refunded". */
export function totalInvoice(invoice: Invoice, place?: MoneyPlace): string {
  const { total, currency, post_payment_credit_notes_amount: refunded } = invoice
  const text = (amount: number) => moneyText(fromProvider(amount, currency), currency, place)
  return refunded ? `${text(total)} -- ${text(refunded)} ${t('payments.general.REFUNDED')}` : text(total)
}

export const statusOf = ({ status }: Invoice) => h(StatusBadge, stripeInvoiceStatus(status))
