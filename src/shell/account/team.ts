import { teamOf, type Professional } from '@/records'
import { caller, Professionals } from '@/shell/live'

/** The collaborators of the signed-in person's team, sorted by name. */
export function collaborators(): Professional[] {
  return Professionals.find(
    { 'subscriptionData.teamProfessional': teamOf(caller()) ?? '' },
    { sort: { 'personalData.name': 1, 'personalData.surname': 1 } },
  )
}

/** Everybody in the team who can look after clients. The leader comes first. */
export function teamMembers(): Professional[] {
  const leader = Professionals.get(teamOf(caller()) ?? '')
  return leader ? [leader, ...collaborators()] : []
}
