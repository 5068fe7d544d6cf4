import { computed, reactive, ref, shallowRef, toRef, type MaybeRef, type Ref } from 'vue'
import type { AppliedFilter, TableRequest } from '@/records'
import { getPagesArr } from '@/records/figures/pages'
import type { Sort } from '@/store'

/**
 * The state of a long list: the current page, the order, the search and the filters. The component that shows the
 * list creates it, and asks the backend for the rows described by `asked`. The table changes it.
 */
export interface Pager {
  readonly limit: number
  /** The number of rows before the current page. */
  skip: number
  total: number
  /** The number of the current page, beginning with 1. */
  page: number
  readonly pages: number[]
  /** The numbers of the first and last row shown; 0 where there is none. */
  readonly first: number
  readonly last: number
  sort: Sort
  search: string
  filters: AppliedFilter[]
  /** The arguments for the backend. */
  readonly asked: Required<TableRequest>
  turnToEnd(): void
}

interface PagerOptions {
  limit?: MaybeRef<number>
  sort?: Sort
  /** A ref for the search, if several lists share it. */
  search?: Ref<string>
  /** The button "last page" shows a full page of the last rows, even if some of them belong to the page before. */
  fullEnd?: boolean
}

export function usePager({
  limit: size = 20,
  sort = {},
  search = ref(''),
  fullEnd,
}: PagerOptions = {}): Pager {
  const limit = toRef(size)
  const skip = ref(0)
  const rows = ref(0)
  const pages = computed(() => getPagesArr(rows.value, limit.value))
  const page = computed({
    get: () => Math.ceil(skip.value / limit.value) + 1,
    set: (page) => (skip.value = Math.max(0, page - 1) * limit.value),
  })
  const total = computed({
    get: () => rows.value,
    set(total) {
      rows.value = total
      // If the last page has lost its last row, the new last page is shown.
      if (skip.value >= total) page.value = pages.value.length
    },
  })
  /** Returns to the first page after a change, because the new result may have fewer pages. */
  const narrowing = <Value>(kept: Ref<Value>) =>
    computed({
      get: () => kept.value,
      set(value) {
        kept.value = value
        page.value = 1
      },
    })
  const pager: Pager = reactive({
    limit,
    skip,
    total,
    page,
    pages,
    first: computed(() => Math.min(skip.value + 1, rows.value)),
    last: computed(() => Math.min(skip.value + limit.value, rows.value)),
    sort: shallowRef(sort),
    search: narrowing(search),
    filters: narrowing(shallowRef<AppliedFilter[]>([])),
    asked: computed(() => {
      const { limit, skip, sort, search, filters } = pager
      return { limit, skip, sort, search, filters }
    }),
    turnToEnd() {
      if (fullEnd) skip.value = Math.max(0, rows.value - limit.value)
      else page.value = pages.value.length
    },
  })
  return pager
}

/** At most five page numbers, with the current one in the middle if possible. */
export function pagesAround(pages: number[], page: number): number[] {
  const start = Math.max(0, Math.min(page - 3, pages.length - 5))
  return pages.slice(start, start + 5)
}
