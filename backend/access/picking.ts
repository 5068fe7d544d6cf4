import { hasRole, mayUseClient, refuse, type Client } from '@/records'
import type { Selector } from '@/store'
import { is, type ReadContext } from '@backend/engine'
import { clientTableSelector } from './selection'
import type { Staff } from './who'

type Asking = ReadContext & Staff

export const chosenTags = is.optional(is.list(is.id, 100), [])

/**
 * The active clients of a team member. For the leader, and in place of a member who has left, these are all clients
 * of the team; for a collaborator, those assigned to that collaborator.
 */
export function clientsOfMember(caller: Asking, memberId: string): Selector {
  if (memberId !== caller.professional._id && !hasRole(caller.user, 'professional')) refuse('not-allowed')
  const all = clientTableSelector(caller, 'allActiveClients')
  const isForAll = memberId === caller.team || !caller.store.Professionals.get(memberId)
  return isForAll ? all : { $and: [all, { 'subscriptionData.collaboratorId': memberId }] }
}

/** Selects the clients with one of these tags. Their records hold tags by name, not by id. */
export function clientsWithTags({ store, team }: Asking, tagIds: string[]): Selector {
  const tags = store.Tags.find({ _id: { $in: tagIds }, team, type: 'client' })
  return { tags: { $in: tags.map(({ name }) => name) } }
}

/**
 * What the client picker sends. With `inverseSearch` it means everybody except the listed clients, otherwise the
 * listed ones and all who have one of the tags.
 */
export interface Picked {
  listed: string[]
  inverseSearch?: boolean
  tags?: string[]
}

/** The ids of all clients whom the caller has picked among a member's clients. */
export function chosenClients(caller: Asking, memberId: string, picked: Picked): string[] {
  const { listed, inverseSearch, tags = [] } = picked
  const found = (narrowed: Selector) =>
    caller.store.Clients.find({ $and: [clientsOfMember(caller, memberId), narrowed] }).map(({ _id }) => _id)
  if (inverseSearch) return found({ _id: { $nin: listed } })
  const named = clientsNamed(caller, listed).map(({ _id }) => _id)
  return [...new Set([...named, ...(tags.length > 0 ? found(clientsWithTags(caller, tags)) : [])])]
}

/**
 * Clients who were deleted meanwhile are left out. If the caller doesn't look after one of the others, the call is
 * refused.
 */
function clientsNamed(caller: Asking, ids: string[]): Client[] {
  const clients = ids.flatMap((id) => caller.store.Clients.get(id) ?? [])
  return clients.every((client) => mayUseClient(caller, client)) ? clients : refuse('not-allowed')
}
