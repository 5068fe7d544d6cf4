/*
 * Builds the store queries behind two figures about a team: how many active clients it has, and
 * the workload from those assigned to one member.
 */
import { activeClients } from '@/records'
import { workloadOf } from '@/records/clients/workload'
import type { ReadContext } from '@backend/engine'

/**
 * `collaboratorId` is a list: a client matches wherever the member stands in it.
 */
export const assignedTo = (team: string, memberId: string) => ({
  'subscriptionData.professionalId': team,
  'subscriptionData.collaboratorId': memberId,
})

/** Counts a team's active clients. Sample clients don't count, so they take nobody's place. */
export const numberOfClients = ({ store }: ReadContext, team: string) =>
  store.Clients.count({
    'subscriptionData.professionalId': team,
    ...activeClients,
    'personalData.demo': { $ne: true },
  })

export function workloadOfMember({ store }: ReadContext, team: string, memberId: string) {
  return workloadOf(store.Clients.find({ ...assignedTo(team, memberId), ...activeClients }))
}
