import { computed, reactive, ref } from 'vue'
import { getPagesArr } from '@/records/pages'

/**
 * Where somebody is in a long list. The page that loads the rows makes one, loads by `skip` and `limit`, and tells it
 * the `total`; table and pager move it.
 */
export interface Pager {
  readonly limit: number
  /** Rows before the page. */
  skip: number
  total: number
  /** Counted from 1. */
  page: number
  readonly pages: number[]
  /** The numbers of the first and last row shown. */
  readonly first: number
  readonly last: number
}

export function usePager({ limit = 20 } = {}): Pager {
  const skip = ref(0)
  const rows = ref(0)
  const pages = computed(() => getPagesArr(rows.value, limit))
  const page = computed({
    get: () => Math.floor(skip.value / limit) + 1,
    set: (page) => (skip.value = Math.max(0, page - 1) * limit),
  })
  const total = computed({
    get: () => rows.value,
    set(total) {
      rows.value = total
      // The last page may have lost its last row.
      if (skip.value >= total) page.value = pages.value.length
    },
  })
  return reactive({
    limit,
    skip,
    total,
    page,
    pages,
    first: computed(() => skip.value + 1),
    last: computed(() => Math.min(skip.value + limit, rows.value)),
  })
}

/** At most five pages, with the current one in the middle where there is room on both sides. */
export function pagesAround(pages: number[], page: number): number[] {
  const start = Math.max(0, Math.min(page - 3, pages.length - 5))
  return pages.slice(start, start + 5)
}
