import type { IconName } from '@/shell/kit'
import type { Sort } from '@/store'
import type { Column } from './configuration'

/** The new sort order after a press on a column's head. A further press reverses the direction. */
export function pressedSort(sort: Sort, field: string, first: 1 | -1 = 1): Sort {
  const direction = sort[field]
  return { [field]: direction ? (-direction as 1 | -1) : first }
}

export type SortableColumn = Pick<Column<unknown>, 'label' | 'field' | 'newestFirst'>

/** The direction to show for a column; `undefined` if the rows are sorted by another one. */
export function directionOf({ field, newestFirst }: SortableColumn, sort: Sort) {
  if (!sort[field]) return undefined
  return (sort[field] === 1) === !newestFirst ? 'ascending' : 'descending'
}

export function directionIcon(column: SortableColumn, sort: Sort): IconName {
  const direction = directionOf(column, sort)
  return direction ? (direction === 'ascending' ? 'arrowUp' : 'arrowDown') : 'sort'
}
