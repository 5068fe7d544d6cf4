import type { workloadOf } from '../clients/workload'
import type { Professional } from '../people'

type Workload = ReturnType<typeof workloadOf>

/** A member of a team with the figures of his work, which are worked out whenever they are asked for. */
export interface Collaborator extends Pick<Professional, '_id' | 'userId' | 'personalData'> {
  /** This and his last activity only the team's leader learns. */
  createdAt?: Date
  subscriptionData: {
    teamProfessional: string
    status: string
    /** When he last opened the application. */
    lastActivity?: Date
    compliance: Workload['compliance']
  }
  calculatedClients: Workload['calculatedClients']
}

export function activeClientsOf({ calculatedClients }: Pick<Workload, 'calculatedClients'>): number {
  return calculatedClients.activeClientsPay + calculatedClients.activeClientsGuest
}
