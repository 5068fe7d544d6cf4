import { hasRole, mayUseClient, refuse, type Client } from '@/records'
import type { Selector } from '@/store'
import { is, type ReadContext } from '@backend/engine'
import { clientTableSelector } from './selection'
import type { Staff } from './who'

type Asking = ReadContext & Staff

export const chosenTags = is.optional(is.list(is.id, 100), [])

/** The active clients of a member of the team: all for its leader or in place of who has left, and for a collaborator those assigned to him. */
export function clientsOfMember(caller: Asking, memberId: string): Selector {
  if (memberId !== caller.professional._id && !hasRole(caller.user, 'professional')) refuse('not-allowed')
  const all = clientTableSelector(caller, 'allActiveClients')
  const isForAll = memberId === caller.team || !caller.store.Professionals.get(memberId)
  return isForAll ? all : { $and: [all, { 'subscriptionData.collaboratorId': memberId }] }
}

/** Clients carry their tags by name. */
export function carrying({ store, team }: Asking, tagIds: string[]): Selector {
  const tags = store.Tags.find({ _id: { $in: tagIds }, team, type: 'client' })
  return { tags: { $in: tags.map(({ name }) => name) } }
}

/** What the picker sends. With `inverseSearch` the listed are left out, otherwise they join those who carry a tag. */
export interface Picked {
  listed: string[]
  inverseSearch?: boolean
  tags?: string[]
}

/** The ids of everybody whom a choice among a member's clients means. */
export function clientsMeant(caller: Asking, memberId: string, picked: Picked): string[] {
  const { listed, inverseSearch, tags = [] } = picked
  const found = (narrowed: Selector) =>
    caller.store.Clients.find({ $and: [clientsOfMember(caller, memberId), narrowed] }).map(({ _id }) => _id)
  if (inverseSearch) return found({ _id: { $nin: listed } })
  const named = clientsNamed(caller, listed).map(({ _id }) => _id)
  return [...new Set([...named, ...(tags.length > 0 ? found(carrying(caller, tags)) : [])])]
}

/** Whoever was deleted meanwhile is left out; somebody whom the caller doesn't look after is refused. */
function clientsNamed(caller: Asking, ids: string[]): Client[] {
  const clients = ids.flatMap((id) => caller.store.Clients.get(id) ?? [])
  return clients.every((client) => mayUseClient(caller, client)) ? clients : refuse('not-allowed')
}
