import { hasRole, mayUseClient, refuse, type Client } from '@/records'
import type { Selector } from '@/store'
import { matching, searchText, staff, teamMember, type Staff } from '@backend/access'
import { is, publication, type ReadContext } from '@backend/engine'
import { selectClients, tickedClients } from './selection'

type Asking = ReadContext & Staff

const names = ['personalData.name', 'personalData.surname']

export const chosenTags = is.optional(is.list(is.id, 100), [])

/** The active clients of a member of the team: all for its leader, and for a collaborator those assigned to him. */
function clientsOfMember(caller: Asking, memberId: string): Selector {
  if (memberId !== caller.professional._id && !hasRole(caller.user, 'professional')) refuse('not-allowed')
  const all = selectClients(caller, 'allActiveClients')
  return memberId === caller.team ? all : { $and: [all, { 'subscriptionData.collaboratorId': memberId }] }
}

/** Clients carry their tags by name. */
function carrying({ store, team }: Asking, tagIds: string[]): Selector {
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

export const picking = {
  /** A page of those who are not listed in the picker. */
  allClientsGeneric: publication({
    who: staff,
    args: [
      is.object({
        _limit: is.optional(is.whole(), 12),
        _search: searchText,
        _selectedIds: is.optional(tickedClients, []),
        _tags: chosenTags,
        _inverseSearch: is.ignored<boolean>(),
        _professional: is.idOf(teamMember),
      }),
    ],
    run(caller, { _limit, _search, _selectedIds, _tags, _professional }) {
      const rest = [
        clientsOfMember(caller, _professional),
        { _id: { $nin: _selectedIds } },
        ...(_tags.length > 0 ? [carrying(caller, _tags)] : []),
      ]
      return [
        {
          from: 'Clients',
          where: { $and: [...rest, ...matching(_search, names)] },
          fields: [...names, 'personalData.images', 'imgId', 'tags'],
          sort: { 'personalData.name': 1, 'personalData.surname': 1 },
          limit: Math.min(_limit, 1000),
          count: 'clientsAllCount',
        },
      ]
    },
  }),
}
