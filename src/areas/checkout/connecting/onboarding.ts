/*
 * Builds the address of the payment provider's sign-up pages and sends the user there. Settings
 * that are missing are replaced by local values, so the same path also works against the pages
 * under /local-payments.
 */
import { isCordova, openUrlMobileDesktop } from '@/shell/device/phone'
import { currentUser, qvCall } from '@/shell/live'
import { router } from '@/shell/pages/router'
import { STRIPECLIENTID, STRIPECONNECTURL } from '@/shell/settings'

/** Opens the payment provider's pages, from which the professional comes back with an account. */
export async function openPaymentsOnboarding(): Promise<void> {
  // URLSearchParams encodes the values, so the return address and the email can go in as they are.
  // The provider hands state back on return, which is why it is fetched from the server before
  // leaving.
  const query = new URLSearchParams({
    state: await qvCall('createStripeConnectState'),
    redirect_uri: location.origin + router.resolve({ name: 'stripeConnect' }).path,
    client_id: STRIPECLIENTID ?? 'ca_local',
    'stripe_user[email]': currentUser()?.emails[0]?.address ?? '',
  })
  const provider = STRIPECONNECTURL ?? `${location.origin}/local-payments`
  const address = `${provider}/express/oauth/authorize?${query}`
  // In a browser the application's own page is left; in the Cordova app the address goes to the
  // device helper instead.
  if (isCordova()) openUrlMobileDesktop(address)
  else location.assign(address)
}
