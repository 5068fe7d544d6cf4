import type { ClientSubscriptionData } from '@/records'
import { endOfPlan, isYetToBegin } from '@/records/clients/planEnd'
import { planStanding } from '@/records/clients/standing'

export interface ClientStatus {
  look: 'ok' | 'attention' | 'neutral' | 'error'
  /** A text's key, or the plan's state as the payment provider calls it. */
  text: string
  /** The day the plan ends or has ended. */
  date?: Date
}

/** The states of a plan by which clients can be found, with the keys of their names. */
export const statusNames = {
  active: 'team.ACTIVE',
  trialing: 'clients.table.TRIAL',
  activeGuest: 'clients.table.INVITE',
  past_due: 'clients.table.ERROR',
  incomplete: 'clients.table.PAYINCOMPLETE',
  incomplete_expired: 'clients.table.PAYEXPIRED',
  canceled: 'clients.table.CANCELED',
}

/** Where a client stands with his plan, as the list says it in a word or two. */
export function clientStatus(plan: ClientSubscriptionData, now: Date): ClientStatus | undefined {
  const { status, pendingInvitation } = plan
  if (!status) return undefined
  const date = endOfPlan(plan)
  switch (planStanding(plan, now)) {
    case 'guest':
      return {
        look: 'neutral',
        text: pendingInvitation ? 'clients.clientside.information.NOACCESS' : 'clients.table.INVITE',
      }
    case 'unpaid':
      return { look: 'error', text: statusNames[status as keyof typeof statusNames] }
    case 'running':
      return { look: 'ok', text: 'team.ACTIVE' }
    case 'notStarted':
      return { look: 'attention', text: 'clients.table.PENDING' }
    case 'ending':
      if (isYetToBegin(plan)) return { look: 'attention', text: 'clients.table.UNBEGUN' }
      return { look: 'attention', text: 'clients.table.FINISH', date }
    case 'ended':
      return { look: 'error', text: 'clients.table.WHEN', date }
    default:
      return { look: 'attention', text: status }
  }
}
