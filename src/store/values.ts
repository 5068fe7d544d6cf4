/** Reading, comparing and changing the plain values that records are made of. */

export type Plain = Record<string, unknown>

export function isRecord(value: unknown): value is Plain {
  if (typeof value !== 'object' || value === null) return false
  const prototype = Object.getPrototypeOf(value)
  return prototype === Object.prototype || prototype === null
}

/** True if the contents are equal. Dates are compared by their time, and a missing field equals an undefined one. */
export function same(a: unknown, b: unknown): boolean {
  if (a === b) return true
  if (typeof a !== 'object' || typeof b !== 'object' || a === null || b === null)
    return Number.isNaN(a) && Number.isNaN(b)
  if (a instanceof Date) return b instanceof Date && a.getTime() === b.getTime()
  if (Array.isArray(a)) {
    return Array.isArray(b) && a.length === b.length && a.every((item, i) => same(item, b[i]))
  }
  if (Array.isArray(b) || b instanceof Date) return false
  const left = a as Plain
  const right = b as Plain
  for (const key in left) if (!same(left[key], right[key])) return false
  for (const key in right) if (right[key] !== undefined && left[key] === undefined) return false
  return true
}

/** A deep copy of records and lists. Dates are shared, because they are never changed. */
export function copyOf<T>(value: T): T {
  if (Array.isArray(value)) return value.map(copyOf) as T
  if (!isRecord(value)) return value
  return Object.fromEntries(Object.entries(value).map(([field, part]) => [field, copyOf(part)])) as T
}

/** Returns a function that reads the value at a dotted path. An item of a list is reached only by its index. */
export function reader(path: string): (record: unknown) => unknown {
  const keys = path.split('.')
  if (keys.length === 1) return (record) => (record as Plain | undefined)?.[path]
  return (record) => {
    let value = record
    for (const key of keys) {
      if (value === undefined || value === null) return undefined
      value = (value as Plain)[key]
    }
    return value
  }
}

export function valueAt(record: unknown, path: string): unknown {
  return reader(path)(record)
}

/** Every value at a path. If the path leads through a list, these are the values of all its items. */
export function valuesAt(record: unknown, keys: readonly string[], from = 0): unknown[] {
  let value = record
  for (let i = from; i < keys.length; i++) {
    if (Array.isArray(value)) return value.flatMap((item) => valuesAt(item, keys, i))
    if (value === undefined || value === null) return [undefined]
    value = (value as Plain)[keys[i]!]
  }
  return Array.isArray(value) ? value : [value]
}

/**
 * A copy of the record with a new value at one path; `undefined` removes the field. The original keeps its old
 * values, and the copy shares everything else with it.
 */
export function withValue<T>(record: T, path: string, value: unknown): T {
  return withValueIn(record, path.split('.'), 0, value) as T
}

function withValueIn(holder: unknown, keys: string[], at: number, value: unknown): unknown {
  const key = keys[at]!
  if (key === '__proto__') throw new Error('A field cannot be named __proto__')
  const copy: Plain = Array.isArray(holder)
    ? (holder.slice() as unknown as Plain)
    : isRecord(holder)
      ? { ...holder }
      : {}
  const next = at === keys.length - 1 ? value : withValueIn(copy[key], keys, at + 1, value)
  if (next === undefined && !Array.isArray(copy)) delete copy[key]
  else copy[key] = next
  return copy
}

const words = new Intl.Collator('en', { numeric: true })

/** Orders any two values: missing ones come first, then numbers, texts, dates, booleans and all others. */
export function compare(a: unknown, b: unknown): number {
  if (a === b) return 0
  if (typeof a === 'string' && typeof b === 'string') return words.compare(a, b)
  if (a instanceof Date && b instanceof Date) return a.getTime() - b.getTime() || 0
  const rank = kind(a) - kind(b)
  if (rank !== 0) return rank
  const left = Number(a)
  const right = Number(b)
  return left < right ? -1 : left > right ? 1 : 0
}

function kind(value: unknown): number {
  if (value === undefined || value === null) return 0
  if (typeof value === 'number') return 1
  if (typeof value === 'string') return 2
  if (value instanceof Date) return 3
  if (typeof value === 'boolean') return 4
  return 5
}

/** Finds by binary search how many items at the start of a sorted list fulfil `isBefore`. */
export function countLeading<T>(sorted: readonly T[], isBefore: (item: T) => boolean): number {
  let low = 0
  let high = sorted.length
  while (low < high) {
    const middle = (low + high) >> 1
    if (isBefore(sorted[middle]!)) low = middle + 1
    else high = middle
  }
  return low
}

/** The first items in the given order. If only a few are wanted, the others are not sorted. */
export function firstOf<T>(items: T[], number: number, order: (a: T, b: T) => number): T[] {
  if (number * 2 > items.length) return items.toSorted(order).slice(0, number)
  const first: T[] = []
  for (const item of items) {
    const last = first[number - 1]
    if (last && order(last, item) <= 0) continue
    const place = countLeading(first, (other) => order(other, item) < 0)
    first.splice(place, 0, item)
    if (first.length > number) first.pop()
  }
  return first
}
