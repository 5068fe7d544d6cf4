import { Session } from '@/realtime'
import { mayAccessPayments } from '@/records'
import { may } from './preferences'

/** Whether cards are accepted here: the professional has an account at the payment provider, and it is in use. */
export function checkIfPaymentsAreEnabledHelper(): boolean {
  return Boolean(Session.get('paymentsData')?.stripe_user_id) && !paymentsDisabled()
}

export function paymentsDisabled(): boolean {
  return Boolean(Session.get('paymentsData')?.disabled)
}

/** The same for those who sell; collaborators do unless their professional has taken it from them. */
export function checkIfPaymentsAreEnablePTAndCol(): boolean {
  return checkIfPaymentsAreEnabledHelper() && may(mayAccessPayments)
}
