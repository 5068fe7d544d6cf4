import type { ArgumentOf, ClientTable } from '@/records'
import { quelvoSwal } from '@/shell/kit'
import { countSelected, type Selection } from '@/shell/kit/table'
import type { ClientFilters } from './clientFilters'

type ManyClients = Pick<ArgumentOf<'addMultiTagsClient'>, '_allClients' | '_table' | '_findFilters'>
import { t } from '@/shell/language'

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

/** Says what a command has done, and how many clients somebody else had taken off the list by then. */
export function tellChanged(chosen: ChosenClients, changed: number, title: string, text: string): void {
  const leftOut = chosen.count - changed
  void quelvoSwal(
    leftOut > 0
      ? {
          text: `${text}<br>${t('clients.table.LEFTOUT', { count: leftOut })}`,
          icon: 'warning',
          buttons: { confirm: { text: t('dashboard.swal.OK'), closeModal: true } },
        }
      : { title, text, icon: 'success', buttons: false, timer: 2500 },
  )
}
