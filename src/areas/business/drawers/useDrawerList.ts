/*
 * Joins a pager to the figures it asks for, 20 rows at a time by default; a list that comes whole
 * is cut here instead, so 45 rows at skip 40 give the last 5 and a total of 45.
 */
import { usePager } from '@/shell/kit/table'
import { useFigures } from '../common/figures'
import type { DrawerPage, DrawerRow } from './drawerRow'

interface Paging {
  limit: number
  skip: number
}

export function useDrawerList<Page extends DrawerPage>(ask: (paging: Paging) => Promise<Page>, limit = 20) {
  const pager = usePager({ limit })
  // skip is read inside the function, so each run sees where the pager stands now; read once
  // outside, it would stay at the first page.
  return { pager, list: useFigures(() => ({ limit, skip: pager.skip }), ask) }
}

/** Of a list that comes whole. */
export const pageOfAll = (rows: DrawerRow[], { limit, skip }: Paging): DrawerPage => ({
  rows: rows.slice(skip, skip + limit),
  total: rows.length,
})
