/*
 * Turns a table selection into what commands need. With `all` set, the ticked `ids` are
 * exceptions: they move into the query's `_excludedClients` and the returned `ids` stay empty.
 * Otherwise nothing is excluded.
 */
import type { ClientFilters, ClientTable, ManyClients } from '@/records/contract/clients'
import { countSelected, type Selection } from '@/shell/kit/table'

/** The ticked clients, as the commands for many clients want them. */
export interface ChosenClients {
  count: number
  ids: string[]
  query: ManyClients
}

export function chosenClients(
  selection: Selection,
  total: number,
  _table: ClientTable,
  filters: ClientFilters,
): ChosenClients {
  const { all, ids } = selection
  return {
    count: countSelected(selection, total),
    ids: all ? [] : ids,
    query: { _allClients: all, _table, _findFilters: { ...filters, _excludedClients: all ? ids : [] } },
  }
}
