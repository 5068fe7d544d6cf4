import { h } from 'vue'
import { fromProvider, moneyText, type MoneyPlace } from '@/records'
import { isTimeZone } from '@/records/figures/timeZones'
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

/**
 * The day on which an invoice was written, in its own time zone. `otherwise` is for those that have none, such as the
 * first ones for products, or one that an old browser doesn't know.
 */
export const dayOf = ({ created, time_zone = '' }: Invoice, otherwise = 'UTC') =>
  dayIn(isTimeZone(time_zone) ? time_zone : otherwise, fromSeconds(created))

/** "100€", or "100€ -- 25€ refunded". */
export function totalInvoice(invoice: Invoice, place?: MoneyPlace): string {
  const { total, currency, post_payment_credit_notes_amount: refunded } = invoice
  const text = (amount: number) => moneyText(fromProvider(amount, currency), currency, place)
  return refunded ? `${text(total)} -- ${text(refunded)} ${t('payments.general.REFUNDED')}` : text(total)
}

export const statusOf = ({ status }: Invoice) => h(StatusBadge, stripeInvoiceStatus(status))
