import type { Course, FULL_PACK } from '@/records/academy'
import { callWhileLoading, useAction } from '@/shell/kit'

/** Leaves for the payment provider's page, which leads back here. */
export function usePurchase(wanted: () => Course | typeof FULL_PACK) {
  return useAction(async () => {
    const sessionId = await callWhileLoading('createCheckoutSessionAcademy', wanted())
    location.assign(`/local-payments/checkout/${sessionId}`)
  })
}
