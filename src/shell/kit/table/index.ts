/**
 * The table of the professional's long lists, with its search, filter drawer and pager.
 *
 *     const pager = usePager({ limit: 10, sort: { updatedAt: -1 } })
 *     const notes = useSubscription(() => ['notesByClientPaginated', { clientId, ...pager.asked }])
 *     const configuration = computed<TableConfiguration<ClientNote>>(() => ({ fields: [{ label, field }], … }))
 *
 *     <DataTable :pager :configuration :list="notes" :rows="notes.answer.value" />
 *
 * The rows may also be records: `{ items: list.page('Clients'), total: list.count('clientsAllCount') }`. For a list
 * that is completely loaded, use `pageOf(tags, pager, 'name')`.
 */
export { default as DataTable } from './dataTable.vue'
export { default as Pagination } from './paging/pagination.vue'
export { default as PaginationBar } from './paging/paginationBar.vue'
export { default as DateRangeFilter } from './filters/dateRangeFilter.vue'
export { default as RowCommands } from './rowCommands.vue'
export { default as SearchField } from './searchField.vue'
export { usePager, type Pager } from './paging/pager'
export { default as FilterMark } from './filters/filterMark.vue'
export { default as SelectAllBox } from './selection/selectAllBox.vue'
export { default as SelectionCommands } from './selection/selectionCommands.vue'
export { pageOf } from './paging/pageOf'
export { countSelected, nothingSelected, type Selection } from './selection/selection'
export { tableTooltip } from './tableTooltip'
export type { FilterEntry } from './filters/filters'
export type { Column, Command, TableConfiguration } from './configuration'
