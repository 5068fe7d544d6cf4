import { hasRole, type Professional } from '@/records'
import { currentUser } from '@/shell/live'

/** The properties of the signed-in professional or collaborator that both services get. */
export function businessOf({ personalData, subscriptionData, auxProperties }: Professional) {
  return {
    role: hasRole(currentUser(), 'collaborator') ? 'collaborator' : 'professional',
    vertical: personalData.mode ?? 'unknown',
    autopilot: auxProperties?.starterAutopilot ?? 'unknown',
    location_of_lead_by_user: subscriptionData.mode ?? 'unknown',
    clients_number: subscriptionData.numberOfClients ?? 0,
  }
}
