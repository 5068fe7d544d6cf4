import { Session } from '@/realtime'
import { ownProfessional } from './account'
import { isCollaborator, isProfessional } from '@/shell/live'

/** Whether cards are accepted here: the professional has an account at the payment provider, and it is in use. */
export function checkIfPaymentsAreEnabledHelper(): boolean {
  return Boolean(Session.get('paymentsData')?.stripe_user_id) && !paymentsDisabled()
}

export function paymentsDisabled(): boolean {
  return Boolean(Session.get('paymentsData')?.disabled)
}

/** The same for those who sell; collaborators do unless their professional has taken it from them. */
export function checkIfPaymentsAreEnablePTAndCol(): boolean {
  if (!checkIfPaymentsAreEnabledHelper()) return false
  const leader = ownProfessional()
  return (
    isProfessional() ||
    (isCollaborator() && leader !== undefined && leader.preferences.colab?.accessPlanAndProducts !== false)
  )
}
