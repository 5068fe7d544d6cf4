import { Session } from '@/realtime'
import { mayAccessPayments } from '@/records'
import { may } from './preferences'

/**
 * Whether cards are accepted: the professional has an account at the payment provider, and hasn't disabled payments.
 */
export function checkIfPaymentsAreEnabledHelper(): boolean {
  return Boolean(Session.get('paymentsData')?.stripe_user_id) && !paymentsDisabled()
}

export function paymentsDisabled(): boolean {
  return Boolean(Session.get('paymentsData')?.disabled)
}

/**
 * Whether cards are accepted and the signed-in person may sell. Collaborators may, if the team's leader lets them.
 */
export function checkIfPaymentsAreEnablePTAndCol(): boolean {
  return checkIfPaymentsAreEnabledHelper() && may(mayAccessPayments)
}
