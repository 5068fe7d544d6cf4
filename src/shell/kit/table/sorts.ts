import type { IconName } from '@/shell/kit'
import type { Sort } from '@/store'

/** What pressing a column's head asks for: the next press turns the direction round. */
export function pressedSort(sort: Sort, field: string, first: 1 | -1 = 1): Sort {
  const direction = sort[field]
  return { [field]: direction ? (-direction as 1 | -1) : first }
}

export const directionIcon = (direction?: 1 | -1): IconName =>
  direction ? (direction === 1 ? 'arrowUp' : 'arrowDown') : 'sort'
