import { hasRole, type Professional } from '@/records'
import { currentUser } from '@/shell/live'

/** What both services are told of the signed-in professional or collaborator. */
export function businessOf({ personalData, subscriptionData, auxProperties }: Professional) {
  return {
    role: hasRole(currentUser(), 'collaborator') ? 'collaborator' : 'professional',
    vertical: personalData.mode ?? 'unknown',
    autopilot: auxProperties?.starterAutopilot ?? 'unknown',
    location_of_lead_by_user: subscriptionData.mode ?? 'unknown',
    clients_number: subscriptionData.numberOfClients ?? 0,
  }
}
