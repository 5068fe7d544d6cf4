import {
  activeClients,
  clientTables,
  maySeeClientInfo,
  mayUseClient,
  refuse,
  teamOf,
  type Client,
  type ClientTable,
} from '@/records'
import { matcher, type Selector } from '@/store'
import { is, type ReadContext, type Taken } from '@backend/engine'
import { matching, searchText } from './lists'
import { callersClientsSelector } from './people'
import type { Staff, StaffContext } from './who'

export const clientTable = is.optional(is.oneOf(clientTables), 'allActiveClients')

/** As many as somebody can tick or untick by hand. */
export const tickedClients = is.list(is.id, 10_000)

const words = is.optional(is.list(is.text(100)), [])

/** What narrows a list of clients: the same for those who are shown, counted or changed together. */
export const clientFilters = is.optional(
  is.object({
    _searchClients: searchText,
    _filterTags: words,
    /** Whether a client must carry all of the tags or one of them. */
    _andOrTags: is.optional(is.oneOf(['and', 'or'])),
    _filter: is.optional(
      is.object({
        status: words,
        professional: is.optional(is.id),
        // Not needed: tags always come by name, and the table says who is assigned.
        tagsNames: is.ignored<boolean>(),
        asignated: is.ignored<boolean>(),
      }),
      {},
    ),
    _excludedClients: is.optional(tickedClients, []),
  }),
  {},
)

/**
 * With `_allClients` a command is about everybody in the table who passes the filters, otherwise about the ticked
 * clients.
 */
export const choiceOfClients = is.object({
  _allClients: is.optional(is.boolean),
  _table: clientTable,
  _findFilters: is.optional(clientFilters),
})

type Asking = ReadContext & Staff

export const seesContactData = (caller: ReadContext) =>
  maySeeClientInfo(caller, caller.store.Professionals.get(teamOf(caller)))

const firstAssigned = 'subscriptionData.collaboratorId.0'

const tables: Record<ClientTable, Selector> = {
  allActiveClients: activeClients,
  asigned: { ...activeClients, [firstAssigned]: { $exists: true } },
  pending: { ...activeClients, [firstAssigned]: { $exists: false } },
  archived: { status: { $ne: 'lead' }, 'subscriptionData.archived': true },
  leads: { status: 'lead' },
}

/**
 * Selects the clients of a table who pass its filters. The list, its counts and the commands for many clients all use
 * this, so that the same people are shown, counted and changed.
 */
export function clientTableSelector(
  caller: Asking,
  table: ClientTable,
  filters?: Taken<typeof clientFilters>,
): Selector {
  return {
    $and: [callersClientsSelector(caller), tables[table], ...(filters ? narrowed(caller, filters) : [])],
  }
}

function narrowed(caller: Asking, filters: Taken<typeof clientFilters>): Selector[] {
  const { _searchClients, _filterTags, _andOrTags, _excludedClients } = filters
  const { status, professional } = filters._filter
  // Only callers who may see addresses can search them: others could find one out letter by letter.
  const address = seesContactData(caller) ? ['personalData.email'] : []
  const parts = matching(_searchClients, ['personalData.name', 'personalData.surname', ...address])
  if (_filterTags.length > 0) parts.push({ tags: { [_andOrTags === 'and' ? '$all' : '$in']: _filterTags } })
  if (status.length > 0) parts.push({ 'subscriptionData.status': { $in: status } })
  if (professional) parts.push({ 'subscriptionData.collaboratorId': professional })
  if (_excludedClients.length > 0) parts.push({ _id: { $nin: _excludedClients } })
  return parts
}

/**
 * The clients whom a command for many is about: all whom the list would show, or those who were ticked. Ticked
 * clients whom somebody has deleted, taken over or moved to another table meanwhile, as by archiving them, are left
 * out. Their search and filters don't count, since people tick clients of several searches.
 */
export function clientsOfCommand(
  context: StaffContext,
  ids: string[],
  choice: Taken<typeof choiceOfClients>,
): Client[] {
  const { _allClients, _table, _findFilters } = choice
  if (_allClients) return context.store.Clients.find(clientTableSelector(context, _table, _findFilters))
  const ticked = clientsByIds(context, ids)
  // Only the client list sends its filters. On a client's profile there is no table.
  return _findFilters ? ticked.filter(matcher(tables[_table])) : ticked
}

export function clientsByIds(context: StaffContext, ids: string[]): Client[] {
  const { store, team } = context
  const ticked = [...new Set(ids)].flatMap((id) => store.Clients.get(id) ?? [])
  if (ticked.some(({ subscriptionData }) => subscriptionData.professionalId !== team)) refuse('not-allowed')
  return ticked.filter((client) => mayUseClient(context, client))
}
