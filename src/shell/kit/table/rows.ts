import { onScopeDispose, shallowReactive, watch } from 'vue'
import { CallError } from '@/realtime'
import type { Pager } from './pager'

export interface Rows<Row> {
  items: Row[]
  isFetching: boolean
  /** The reason why the last load failed; the rows of the load before stay. */
  error: string | undefined
  reload(): Promise<void>
}

/**
 * The rows of a list that a remote method hands out page by page. Loads at once, and again whenever something that
 * `asked` reads has changed. Only the answer to the latest question counts.
 */
export function useRows<Asked, Row>(
  pager: Pager,
  asked: () => Asked,
  load: (asked: Asked) => Promise<{ items: Row[]; total: number }>,
): Rows<Row> {
  let latest = 0
  const rows: Rows<Row> = shallowReactive({ items: [], isFetching: false, error: undefined, reload })

  async function reload() {
    const question = ++latest
    rows.isFetching = true
    try {
      const { items, total } = await load(asked())
      if (question !== latest) return
      Object.assign(rows, { items, error: undefined, isFetching: false })
      pager.total = total
    } catch (error) {
      if (question !== latest) return
      Object.assign(rows, { error: reasonOf(error), isFetching: false })
    }
  }

  watch(asked, reload, { immediate: true })
  onScopeDispose(() => latest++)
  return rows
}

function reasonOf(error: unknown): string {
  return error instanceof CallError ? error.reason : 'unexpected'
}
