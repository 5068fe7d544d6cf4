import type { IconName } from '@/shell/kit'
import type { Sort } from '@/store'
import type { Column } from './configuration'

/** What pressing a column's head asks for: the next press turns the direction round. */
export function pressedSort(sort: Sort, field: string, first: 1 | -1 = 1): Sort {
  const direction = sort[field]
  return { [field]: direction ? (-direction as 1 | -1) : first }
}

export type SortableColumn = Pick<Column<unknown>, 'label' | 'field' | 'newestFirst'>

/** How the rows stand now, as people read it; nothing while they are sorted by something else. */
export function directionOf({ field, newestFirst }: SortableColumn, sort: Sort) {
  if (!sort[field]) return undefined
  return (sort[field] === 1) === !newestFirst ? 'ascending' : 'descending'
}

export function directionIcon(column: SortableColumn, sort: Sort): IconName {
  const direction = directionOf(column, sort)
  return direction ? (direction === 'ascending' ? 'arrowUp' : 'arrowDown') : 'sort'
}
