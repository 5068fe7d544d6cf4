/**
 * The table of the professional's long lists, with its search, filter drawer and pager.
 *
 *     const pager = usePager({ limit: 10 })
 *     const sort = ref<Sort>({ updatedAt: -1 })
 *     const search = ref('')
 *     const filters = ref<AppliedFilter[]>([])
 *     const asked = () => ({ limit: pager.limit, skip: pager.skip, sort: sort.value, search: search.value, … })
 *     const notes = useRows(pager, asked, (asked) => qvCall('notesByClientPaginated', asked))
 *
 *     <DataTable v-bind="notes" v-model:sort="sort" v-model:search="search" v-model:filters="filters"
 *                :pager :configuration @retry="notes.reload" />
 *
 * Rows that come by subscription need no `useRows`: pass `items`, and keep `pager.total` by a `watchEffect`.
 */
export { default as DataTable } from './dataTable.vue'
export { default as Pagination } from './pagination.vue'
export { default as PaginationBar } from './paginationBar.vue'
export { default as DateRangeFilter } from './dateRangeFilter.vue'
export { usePager, type Pager } from './pager'
export { useRows, type Rows } from './rows'
export { countSelected, isSelected, nothingSelected, toggled, type Selection } from './selection'
export { tableTooltip } from './tableTooltip'
export type { AppliedFilter } from '@/records'
export type { FilterEntry, FilterOption } from './filters'
export type {
  AddButton,
  BulkAction,
  Column,
  Command,
  Commands,
  TableConfiguration,
  TableRow,
} from './configuration'
