import { getRegex, type TablePage } from '@/records'
import { compare } from '@/store'
import type { Pager } from './pager'

/**
 * The current page of a list that is completely loaded, searched and sorted as the pager says. `searched` is the
 * field in which to search, or a function that returns the texts of a row.
 */
export function pageOf<Row extends object>(
  rows: Row[],
  { search, sort, skip, limit }: Pager,
  searched: keyof Row | ((row: Row) => string[]),
): TablePage<Row> {
  const pattern = getRegex(search)
  const orders = Object.entries(sort) as [keyof Row, 1 | -1][]
  const textsOf = typeof searched === 'function' ? searched : (row: Row) => [String(row[searched])]
  const found = rows
    .filter((row) => textsOf(row).some((text) => pattern.test(text)))
    .sort((a, b) =>
      orders.reduce((order, [field, direction]) => order || compare(a[field], b[field]) * direction, 0),
    )
  return { items: found.slice(skip, skip + limit), total: found.length }
}
