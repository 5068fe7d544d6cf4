import type { Collection, Doc } from './collection'
import { ordering, type LiveQuery, type Sort } from './liveQuery'
import { endsWanted, valuesWanted, type Selector, type Test } from './selector'
import { compare, countLeading, reader, same, valuesAt } from './values'

/**
 * A field to look records up by; or a pair of such a field and a second one, by which the records with the same value
 * are kept in order. The second field must have a single value.
 */
export type IndexDeclaration = string | readonly [key: string, order: string]

/** What an index can do for one selector. */
export interface Lookup<T> {
  /** How many records would have to be tested. */
  size: number
  /** The records that pass, in any order: all of them, or at least the first `most` by `sort`. */
  take(test: Test, sort?: Sort, most?: number): T[]
}

export function createIndex<T extends Doc>(collection: Collection<T>, declared: IndexDeclaration): Index<T> {
  return typeof declared === 'string'
    ? new HashIndex(collection, declared)
    : new OrderedIndex(collection, ...declared)
}

/**
 * Holds the current version of a record. The slot and its `arrival`, the position among all records, stay the same
 * when the record changes.
 */
export interface Slot<T> {
  doc: T | undefined
  readonly arrival: number
  /** Only for the store, which marks the records whose first write it has found. */
  isNoted: boolean
}

export abstract class Index<T extends Doc> {
  /** The live queries that ask for certain values of the field, by each of these values. */
  readonly queries = new Map<unknown, Set<LiveQuery<T>>>()
  private readonly keys: string[]

  constructor(
    protected readonly collection: Collection<T>,
    readonly field: string,
    readonly orderedBy?: string,
  ) {
    this.keys = field.split('.')
  }

  valuesOf(doc: T): unknown[] {
    const values = valuesAt(doc, this.keys)
    return values.length > 1 ? [...new Set(values)] : values
  }

  abstract replace(place: Slot<T>, before: T | undefined, after: T | undefined): void

  /** Undefined if the selector doesn't name the wanted values of the field. */
  abstract lookup(selector: Selector): Lookup<T> | undefined
}

/** The collection finds records by id without an index. This one only keeps the live queries that ask for ids. */
export class IdIndex<T extends Doc> extends Index<T> {
  replace(): void {}

  lookup(selector: Selector): Lookup<T> | undefined {
    const ids = valuesWanted(selector, this.field) as string[] | undefined
    if (!ids) return undefined
    const docs = ids.map((id) => this.collection.get(id)).filter((doc) => doc !== undefined)
    return { size: docs.length, take: (test) => docs.filter(test) }
  }
}

class HashIndex<T extends Doc> extends Index<T> {
  private readonly places = new Map<unknown, Set<Slot<T>>>()

  replace(place: Slot<T>, before: T | undefined, after: T | undefined): void {
    const [old, now] = [before ? this.valuesOf(before) : [], after ? this.valuesOf(after) : []]
    if (same(old, now)) return
    for (const value of old) removeFrom(this.places, value, place)
    for (const value of now) addTo(this.places, value, place)
  }

  lookup(selector: Selector): Lookup<T> | undefined {
    const sets = valuesWanted(selector, this.field)?.flatMap((value) => this.places.get(value) ?? [])
    if (!sets) return undefined
    return {
      size: sets.reduce((sum, places) => sum + places.size, 0),
      take: (test) => united(sets.map((places) => Array.from(places, ({ doc }) => doc!).filter(test))),
    }
  }
}

/**
 * The records that have one value of the field. They are sorted when they are first needed, so that the start is
 * fast.
 */
interface Row<T> {
  docs: T[]
  isSorted: boolean
}

/** A part of a sorted row, from `start` up to, but not including, `end`. */
interface Stretch<T> {
  docs: T[]
  start: number
  end: number
}

class OrderedIndex<T extends Doc> extends Index<T> {
  declare readonly orderedBy: string
  private readonly rows = new Map<unknown, Row<T>>()
  private readonly read: (doc: T) => unknown
  private readonly order: (a: T, b: T) => number

  constructor(collection: Collection<T>, field: string, orderedBy: string) {
    super(collection, field, orderedBy)
    this.read = reader(orderedBy)
    this.order = ordering(collection, { [orderedBy]: 1 })
  }

  replace(_place: Slot<T>, before: T | undefined, after: T | undefined): void {
    const [old, now] = [before ? this.valuesOf(before) : [], after ? this.valuesOf(after) : []]
    if (before && after && same(old, now) && compare(this.read(before), this.read(after)) === 0) {
      for (const row of now.flatMap((value) => this.rows.get(value) ?? []))
        row.docs[this.placeIn(row, before)] = after
      return
    }
    if (before) for (const value of old) this.remove(value, before)
    if (after) for (const value of now) this.add(value, after)
  }

  private remove(value: unknown, doc: T): void {
    const row = this.rows.get(value)
    if (!row) return
    row.docs.splice(this.placeIn(row, doc), 1)
    if (row.docs.length === 0) this.rows.delete(value)
  }

  private add(value: unknown, doc: T): void {
    // Only texts, numbers and booleans are ever looked up. Records without a value may be very many, so they are left
    // out.
    if (value === undefined || typeof value === 'object') return
    const row = this.rows.get(value)
    if (!row) this.rows.set(value, { docs: [doc], isSorted: false })
    else if (!row.isSorted) row.docs.push(doc)
    else row.docs.splice(this.placeIn(row, doc), 0, doc)
  }

  /** The index of the record in the row, or the one at which it would be inserted. */
  private placeIn(row: Row<T>, doc: T): number {
    return countLeading(this.sorted(row), (other) => this.order(other, doc) < 0)
  }

  private sorted(row: Row<T>): T[] {
    if (!row.isSorted) row.docs.sort(this.order)
    row.isSorted = true
    return row.docs
  }

  lookup(selector: Selector): Lookup<T> | undefined {
    const rows = valuesWanted(selector, this.field)?.flatMap((value) => this.rows.get(value) ?? [])
    if (!rows) return undefined
    const ends = endsWanted(selector, this.orderedBy)
    const stretches = rows.map((row) => this.between(row, ...ends))
    return {
      size: stretches.reduce((sum, { start, end }) => sum + end - start, 0),
      take: (test, sort, most = Infinity) => {
        const direction = leadingField(sort) === this.orderedBy ? sort![this.orderedBy] : undefined
        return united(
          stretches.map((stretch) => this.walk(stretch, test, direction ?? 1, direction ? most : Infinity)),
        )
      },
    }
  }

  private between(row: Row<T>, least: unknown, greatest: unknown): Stretch<T> {
    const docs = this.sorted(row)
    const start = least === undefined ? 0 : countLeading(docs, (doc) => compare(this.read(doc), least) < 0)
    const end =
      greatest === undefined
        ? docs.length
        : countLeading(docs, (doc) => compare(this.read(doc), greatest) <= 0)
    return { docs, start, end: Math.max(start, end) }
  }

  private walk({ docs, start, end }: Stretch<T>, test: Test, direction: 1 | -1, most: number): T[] {
    const found: T[] = []
    for (let i = direction > 0 ? start : end - 1; i >= start && i < end; i += direction) {
      const doc = docs[i]!
      // Records with the same value as the last one are taken as well: a second sort field may put them before it.
      if (found.length >= most && compare(this.read(doc), this.read(found.at(-1)!)) !== 0) break
      if (test(doc)) found.push(doc)
    }
    return found
  }
}

export function leadingField(sort: Sort | undefined): string | undefined {
  return sort && Object.keys(sort)[0]
}

/** Removes duplicates: a record whose list contains two of the wanted values is found twice. */
function united<T>(lists: T[][]): T[] {
  return lists.length === 1 ? lists[0]! : [...new Set(lists.flat())]
}

export function addTo<K, V>(sets: Map<K, Set<V>>, key: K, value: V): void {
  const set = sets.get(key)
  if (set) set.add(value)
  else sets.set(key, new Set([value]))
}

export function removeFrom<K, V>(sets: Map<K, Set<V>>, key: K, value: V): void {
  const set = sets.get(key)
  if (set?.delete(value) && set.size === 0) sets.delete(key)
}
