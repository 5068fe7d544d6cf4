import { getRegex, type ListPage } from '@/records'
import type { Selector } from '@/store'
import { is, type Taken } from '@backend/engine'

const longestPage = 100

/** The fields by which a screen asks for a part of a list. */
export const pageFields = {
  limit: is.whole(),
  skip: is.whole(),
  sort: is.optional(is.dictionary(is.oneOf([1, -1]), 5)),
}

/** The columns by which a list can be sorted, with the fields that each stands for. The first is the usual order. */
export type Orders = Record<string, string[]>

/** A list in which something is chosen is one page that grows on request, so it has a larger `longest`. */
export function pageOf(
  { limit, skip, sort = {} }: ListPage,
  orders: Orders,
  longest = longestPage,
): Required<ListPage> {
  const [column = '', direction = 1] = Object.entries(sort)[0] ?? []
  const fields = Object.hasOwn(orders, column) ? orders[column]! : Object.values(orders)[0]!
  return {
    limit: Math.min(limit, longest),
    skip,
    sort: Object.fromEntries(fields.map((field) => [field, direction])),
  }
}

/** An argument that asks for a page; the body gets what `find` and a publication take. */
export const listPage = (orders: Orders) =>
  is.transformed(is.object(pageFields), (page) => pageOf(page, orders))

const dayOrOpen = is.either([is.exactly(''), is.day])

const filterValues = is.either([
  is.text(),
  is.list(is.text()),
  is.object({ startDate: dayOrOpen, endDate: dayOrOpen }),
  is.partial({ $gte: is.number(), $lte: is.number() }),
])

/** The filters of a table, which can name only these fields. */
export const filterEntries = (fields: readonly string[]) =>
  is.list(is.object({ field: is.oneOf(fields), values: filterValues }), fields.length)

/** Like `filterEntries`, but the method gets a selector. */
export function tableFilters(fields: readonly string[]) {
  return is.optional(
    is.transformed(filterEntries(fields), (all): Selector =>
      Object.fromEntries(all.map((one) => [one.field, conditionFor(one.values)])),
    ),
    [],
  )
}

export function conditionFor(values: Taken<typeof filterValues>): unknown {
  if (typeof values === 'string') return values
  if (Array.isArray(values)) return { $in: values }
  if ('startDate' in values) return { $gte: values.startDate, $lte: values.endDate || '9999' }
  return { $gte: values.$gte ?? -Infinity, $lte: values.$lte ?? Infinity }
}

export const searchText = is.optional(is.text(200), '')

/** Each word must stand in one of the fields, so that "jose nav" finds José Navarro. */
export function matching(search: string, fields: string[]): Selector[] {
  const words = search
    .split(/\s+/)
    .filter(Boolean)
    .map((word) => getRegex(word))
  return words.map((word) => ({ $or: fields.map((field) => ({ [field]: word })) }))
}
