import type { ArgumentOf, Client, ClientTable, TablePage } from '@/records'
import { quelvoSwal } from '@/shell/kit'
import { countSelected, type Selection } from '@/shell/kit/table'
import { t } from '@/shell/language'
import { isProfessional } from '@/shell/live'
import type { FindFilters } from '../filter/listFilters'

/** The ticked clients, as the commands for many clients want them. */
export interface ChosenClients {
  count: number
  ids: string[]
  query: Pick<ArgumentOf<'addMultiTagsClient'>, '_allClients' | '_findFilters' | '_table'>
}

export function chosenClients(
  selection: Selection,
  { items, total }: TablePage<Client>,
  table: ClientTable,
  filters: FindFilters,
): ChosenClients {
  // Clients ticked one by one count as "all" only if every row is on this page and ticked. Equal numbers alone don't
  // prove that: the ticked clients may be others than those listed.
  const { ids: ticked } = selection
  const isEveryRow =
    !selection.all &&
    ticked.length === total &&
    items.filter(({ _id }) => ticked.includes(_id)).length === total
  const { all, ids } = isEveryRow ? { all: true, ids: [] } : selection
  return {
    count: countSelected(selection, total),
    ids: all ? [] : ids,
    query: {
      _allClients: all,
      _findFilters: { _excludedClients: all ? ids : [], ...filters },
      // A collaborator has only one table.
      ...(isProfessional() && { _table: table }),
    },
  }
}

/** Says what a command has done, and how many clients somebody else had taken off the list by then. */
export function tellChanged(
  chosen: ChosenClients,
  changed: number,
  done: { title: string; text: string; timer: number },
): void {
  const leftOut = chosen.count - changed
  void quelvoSwal(
    leftOut > 0
      ? {
          text: `${done.text}<br>${t('clients.table.LEFTOUT', { count: leftOut })}`,
          icon: 'warning',
          buttons: { confirm: { text: t('dashboard.swal.OK'), closeModal: true } },
        }
      : { ...done, icon: 'success', buttons: false },
  )
}
