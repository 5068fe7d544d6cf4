import type { workloadOf } from '../clients/workload'
import type { Professional } from '../people'

type Workload = ReturnType<typeof workloadOf>

/** A member of a team with figures about their work, which are worked out each time they are asked for. */
export interface Collaborator extends Pick<Professional, '_id' | 'userId' | 'personalData'> {
  /** Only the team's leader gets this and `lastActivity`. */
  createdAt?: Date
  subscriptionData: {
    teamProfessional: string
    status: string
    /** When the collaborator last opened the application. */
    lastActivity?: Date
    compliance: Workload['compliance']
  }
  calculatedClients: Workload['calculatedClients']
}

export function activeClientsOf({ calculatedClients }: Pick<Workload, 'calculatedClients'>): number {
  return calculatedClients.activeClientsPay + calculatedClients.activeClientsGuest
}
