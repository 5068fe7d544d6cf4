import { useEventListener } from '@vueuse/core'
import { computed } from 'vue'
import { mayAccessPayments, type Client } from '@/records'
import { may } from '@/shell/account/preferences'
import { toastFailuresOf, useQuestion } from '@/shell/kit'
import { isClient, qvCall } from '@/shell/live'

/**
 * Where a client's latest invoice can be seen and paid, and why its payment has failed. Clients themselves are only
 * led to an invoice that they still have to pay.
 */
export function useLatestInvoice(client: () => Client) {
  const invoices = useQuestion(
    () => {
      // A renewal and a late payment each change what is the latest.
      const { stripeCustomer, status, current_period_end } = client().subscriptionData
      const mayOwe = ['incomplete', 'past_due', 'canceled'].includes(status!)
      const isAsked = isClient() ? mayOwe : may(mayAccessPayments)
      return stripeCustomer && isAsked ? { stripeCustomer, status, current_period_end } : undefined
    },
    ({ stripeCustomer }) => qvCall('returnHostedInvoiceUrl', stripeCustomer),
  )
  // Clients pay in another window. Once their plan has ended, the payment changes nothing in their record.
  if (isClient()) useEventListener('focus', invoices.refresh)
  const latest = computed(() => invoices.answer.value?.data[0])
  const failure = useQuestion(
    () => (isClient() ? undefined : latest.value?.payment_intent),
    (paymentId) => qvCall('returnStatusPaymentItent', paymentId),
  )
  toastFailuresOf(invoices)
  toastFailuresOf(failure)
  return { address: computed(() => latest.value?.hosted_invoice_url), errorPayment: failure.answer }
}
