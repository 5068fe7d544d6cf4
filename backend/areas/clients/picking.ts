import {
  clientsWithTags,
  chosenTags,
  clientsOfMember,
  matching,
  searchText,
  staff,
  tickedClients,
} from '@backend/access'
import { is, publication } from '@backend/engine'

const names = ['personalData.name', 'personalData.surname']

export const picking = {
  /** A page of clients that the picker doesn't list yet. */
  allClientsGeneric: publication({
    who: staff,
    args: [
      is.object({
        _limit: is.optional(is.whole(), 12),
        _search: searchText,
        _selectedIds: is.optional(tickedClients, []),
        _tags: chosenTags,
        _inverseSearch: is.ignored<boolean>(),
        // The trainer of a past session may have left the team. `clientsOfMember` checks what the caller may see.
        _professional: is.id,
      }),
    ],
    run(caller, { _limit, _search, _selectedIds, _tags, _professional }) {
      const rest = [
        clientsOfMember(caller, _professional),
        { _id: { $nin: _selectedIds } },
        ...(_tags.length > 0 ? [clientsWithTags(caller, _tags)] : []),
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
