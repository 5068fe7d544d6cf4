/**
 * The table of the professional's long lists, with its search, filter drawer and pager.
 *
 *     const pager = usePager({ limit: 10, sort: { updatedAt: -1 } })
 *     const notes = useSubscription(() => ['notesByClientPaginated', { clientId, ...pager.asked }])
 *     const configuration = computed<TableConfiguration<ClientNote>>(() => ({ fields: [{ label, field }], … }))
 *
 *     <DataTable :pager :configuration :list="notes" :rows="notes.answer.value" />
 *
 * Rows may also be records: `{ items: list.page('Clients'), total: list.count('clientsAllCount') }`; or the part of a
 * list that is here whole: `pageOf(tags, pager, 'name')`.
 */
export { default as DataTable } from './dataTable.vue'
export { default as Pagination } from './pagination.vue'
export { default as PaginationBar } from './paginationBar.vue'
export { default as DateRangeFilter } from './dateRangeFilter.vue'
export { default as RowCommands } from './rowCommands.vue'
export { default as SearchField } from './searchField.vue'
export { usePager, type Pager } from './pager'
export { default as FilterMark } from './filterMark.vue'
export { default as SelectAllBox } from './selectAllBox.vue'
export { default as SelectionCommands } from './selectionCommands.vue'
export { pageOf } from './pageOf'
export { countSelected, nothingSelected, type Selection } from './selection'
export { tableTooltip } from './tableTooltip'
export type { FilterEntry } from './filters'
export type { Column, Command, TableConfiguration } from './configuration'
