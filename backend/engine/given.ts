import { refuse, type AppliedFilter, type ListPage } from '@/records'
import { isValidDate } from '@/records/figures/dates'
import { isRecord, type Selector } from '@/store'

/** A text as a caller should have sent it; anybody can send anything. */
export function text(given: unknown, longest = 1000): string {
  return typeof given === 'string' && given.length <= longest ? given : refuse('invalid-argument')
}

export function texts(given: unknown): string[] {
  return Array.isArray(given) ? given.map((item) => text(item)) : refuse('invalid-argument')
}

export function oneOf<T extends string>(known: readonly T[], given: unknown): T {
  return known.find((value) => value === given) ?? refuse('invalid-argument')
}

/**
 * The part of a list that was asked for. A list can be sorted by the columns of `orders` alone, each of which stands for
 * one or more fields; the first is the usual order.
 */
export function pageOf(given: ListPage, orders: Record<string, string[]>): Required<ListPage> {
  const count = (value: unknown, most: number) =>
    Number.isInteger(value) && Number(value) >= 0 ? Math.min(Number(value), most) : refuse('invalid-argument')
  const [column, direction] = Object.entries(given.sort ?? {})[0] ?? []
  const fields =
    (column !== undefined && Object.hasOwn(orders, column) && orders[column]) || Object.values(orders)[0]!
  return {
    limit: count(given.limit, 100),
    skip: count(given.skip, Infinity),
    sort: Object.fromEntries(fields.map((field) => [field, direction === -1 ? -1 : 1])),
  }
}

/** A calendar day, "YYYY-MM-DD". */
export function day(given: unknown): string {
  const date = text(given)
  return /^\d{4}-\d\d-\d\d$/.test(date) && isValidDate({ date }) ? date : refuse('invalid-argument')
}

/** What the filters of a table ask for; only the fields named can be filtered by. */
export function filtersOf(given: AppliedFilter[] | undefined, fields: readonly string[]): Selector {
  if (!Array.isArray(given ?? [])) refuse('invalid-argument')
  return Object.fromEntries((given ?? []).map(({ field, values }) => [oneOf(fields, field), wanted(values)]))
}

function wanted(values: AppliedFilter['values']): unknown {
  if (typeof values === 'string') return values
  if (Array.isArray(values)) return { $in: texts(values) }
  if (!isRecord(values)) refuse('invalid-argument')
  if ('startDate' in values) {
    const { startDate, endDate } = values
    return { $gte: startDate && day(startDate), $lte: endDate ? day(endDate) : '9999' }
  }
  return { $gte: Number(values.$gte ?? -Infinity), $lte: Number(values.$lte ?? Infinity) }
}
