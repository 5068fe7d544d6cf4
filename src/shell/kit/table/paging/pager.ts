import { computed, reactive, ref, shallowRef, toRef, type MaybeRef, type Ref } from 'vue'
import type { AppliedFilter, TableRequest } from '@/records'
import { getPagesArr } from '@/records/figures/pages'
import type { Sort } from '@/store'

/**
 * Where somebody is in a long list: on which page, in what order, and what narrows it. The page that shows the list
 * makes one and loads what is `asked`; table and pager move it.
 */
export interface Pager {
  readonly limit: number
  /** Rows before the page. */
  skip: number
  total: number
  /** Counted from 1. */
  page: number
  readonly pages: number[]
  /** The numbers of the first and last row shown; 0 where there is none. */
  readonly first: number
  readonly last: number
  sort: Sort
  search: string
  filters: AppliedFilter[]
  /** In the words in which the backend is asked. */
  readonly asked: Required<TableRequest>
  turnToEnd(): void
}

interface PagerOptions {
  limit?: MaybeRef<number>
  sort?: Sort
  /** Where the search is kept that several lists share. */
  search?: Ref<string>
  /** The way to the end shows a whole page of the last rows, also where some of them belong to the page before. */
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
      // The last page may have lost its last row.
      if (skip.value >= total) page.value = pages.value.length
    },
  })
  /** Fewer rows may not reach the page that was open. */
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

/** At most five pages, with the current one in the middle where there is room on both sides. */
export function pagesAround(pages: number[], page: number): number[] {
  const start = Math.max(0, Math.min(page - 3, pages.length - 5))
  return pages.slice(start, start + 5)
}
