import { onScopeDispose } from 'vue'
import type { Invoice } from '@/records/sales/provider'
import type { QuestionState } from '@/shell/kit'
import { E_APP_EVENTS, qvLayout } from '@/shell/qvLayout'
import { useProvider } from '../useProvider'

export type Invoices = QuestionState<{ data: Invoice[] }>

/** Loads invoices, and loads them again after a refund, even if it was made in another window. */
export function useInvoices<About>(
  about: () => About | undefined,
  ask: (about: About) => Promise<{ data: Invoice[] }>,
): Invoices {
  const invoices = useProvider(about, ask)
  refreshOnRefund(invoices)
  return invoices
}

export function refreshOnRefund({ refresh }: QuestionState): void {
  qvLayout.addEventListener(E_APP_EVENTS.STRIPE_INVOICE_REFRESH, refresh)
  onScopeDispose(() => qvLayout.removeEventListener(E_APP_EVENTS.STRIPE_INVOICE_REFRESH, refresh))
}
