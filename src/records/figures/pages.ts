import type { Sort } from '@/store'

/** The part that a screen wants of a list too long to be sent whole. */
export interface ListPage {
  limit: number
  skip: number
  sort?: Sort
}

/** What a table asks for: the page, and what its search and filters leave. */
export interface TableRequest extends ListPage {
  search?: string
  filters?: AppliedFilter[]
}

export interface TablePage<Row> {
  items: Row[]
  /** How many rows there are on all pages. */
  total: number
}

export interface AppliedFilter {
  field: string
  /** Several values, or the only one where one can be chosen; days as "YYYY-MM-DD", an open end as ""; amounts. */
  values: string | string[] | DayRange | AmountRange
}

export interface DayRange {
  startDate: string
  endDate: string
}

export interface Period {
  from?: Date
  until?: Date
}

export interface AmountRange {
  $gte?: number
  $lte?: number
}

/** The page numbers of a list: 41 rows, 20 a page, make 1, 2, 3. */
export function getPagesArr(total: number, limit: number): number[] {
  if (!(total > 0 && limit > 0)) return []
  return Array.from({ length: Math.ceil(total / limit) }, (_, i) => i + 1)
}
