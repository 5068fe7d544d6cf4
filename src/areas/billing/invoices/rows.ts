import { h } from 'vue'
import type { Invoice } from '@/records/sales/provider'
import { t } from '@/shell/language'
import { stripeInvoiceStatus } from '@/shell/words/codes'
import { amountText } from '../amounts'
import StatusBadge from '../statusBadge.vue'
import type { Invoices } from './useInvoices'

export type InvoiceRow = Invoice & { _id: string }

export function rowsOf({ answer }: Invoices): InvoiceRow[] {
  return (answer.value?.data ?? []).map((invoice) => ({ ...invoice, _id: invoice.id }))
}

/** "100€", or "100€ -- 25€ refunded". */
export function totalInvoice({
  total,
  currency,
  post_payment_credit_notes_amount: refunded,
}: Invoice): string {
  const whole = amountText(total, currency)
  return refunded ? `${whole} -- ${amountText(refunded, currency)} ${t('payments.general.REFUNDED')}` : whole
}

export const statusOf = ({ status }: Invoice) => h(StatusBadge, stripeInvoiceStatus(status))
