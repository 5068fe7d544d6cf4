import type { Collection, Doc } from './collection'
import { keyOf, matcher, valuesWanted, type Selector, type Test } from './selector'
import { compare, countLeading, firstOf, reader } from './values'

/**
 * Fields to sort by, the most important first: 1 is ascending, -1 descending. In `name.es|name.default` the second
 * path is used where a record has no value at the first.
 */
export type Sort = Record<string, 1 | -1>

/**
 * A change of one record. The watchers of a query get `before: undefined` for a record that has begun to match, and
 * `after: undefined` for one that no longer does.
 */
export interface Change<T> {
  id: string
  before: T | undefined
  after: T | undefined
}

/**
 * The records that match a selector, kept up to date while the collection changes. The query receives only changes
 * that can concern it. A few of them cost one search each in the sorted list, instead of a new query.
 */
export class LiveQuery<T extends Doc> {
  /** Each with what it has asked to be called when the query has fallen behind, if anything. */
  readonly watchers = new Map<(changes: Change<T>[]) => void, ((query: LiveQuery<T>) => void) | undefined>()
  /** Changes that have not been looked at yet. */
  private waiting: Change<T>[][] = []
  /** The field of the index that passes changes on to this query. Without one the query receives every change. */
  readonly field: string | undefined
  readonly values: unknown[]
  private readonly test: Test
  private readonly order: (a: T, b: T) => number
  private counted: number | undefined
  private found: T[]
  /**
   * The list is sorted only when all of it is read. While somebody types a search, each list is replaced before more
   * than its first page is needed.
   */
  private isSorted = false
  private page: T[] = []

  constructor(
    private readonly collection: Collection<T>,
    readonly selector: Selector,
    private readonly sort: Sort | undefined,
    private readonly most: number | undefined,
  ) {
    this.test = matcher(selector)
    this.order = ordering(collection, sort)
    this.field = collection.indexFor(selector)
    this.values = this.field === undefined ? [] : valuesWanted(selector, this.field)!
    this.found = this.compute()
  }

  /** All matching records in their order, or only the first `most`. */
  get matches(): T[] {
    this.catchUp()
    if (!this.isSorted) {
      this.found.sort(this.order)
      this.isSorted = true
      // From now on the list itself is read. The page would keep records in memory that have been replaced since.
      this.page = []
    }
    return this.found
  }

  /** The first matching records. The others need not be sorted for that. */
  first(number: number): T[] {
    this.catchUp()
    if (this.isSorted) return this.found.slice(0, number)
    if (this.page.length < number) this.page = firstOf(this.found, number, this.order)
    return this.page.slice(0, number)
  }

  /** How many records match, also if the query holds only the first `most`. */
  get count(): number {
    this.catchUp()
    if (this.most === undefined) return this.found.length
    return (this.counted ??= this.collection.count(this.selector))
  }

  private compute(): T[] {
    this.isSorted = this.most !== undefined
    this.page = []
    if (this.isSorted) return this.collection.find(this.selector, { sort: this.sort, limit: this.most })
    return this.collection.matching(this.selector)
  }

  /**
   * Receives changes that may concern the query. They are looked at now, or later if all watchers have asked for that.
   */
  hear(lists: Change<T>[][]): void {
    const isBehind = this.waiting.length > 0
    this.waiting.push(...lists)
    if (isBehind) return
    const watchers = [...this.watchers.values()]
    if (watchers.includes(undefined)) this.catchUp()
    else for (const fallenBehind of watchers) fallenBehind!(this)
  }

  catchUp(): void {
    if (this.waiting.length === 0) return
    const changes = new Map<string, Change<T>>()
    for (const change of this.waiting.splice(0).flat()) {
      const known = changes.get(change.id)
      changes.set(change.id, known ? { ...known, after: change.after } : change)
    }
    this.apply([...changes.values()])
  }

  private apply(changes: Change<T>[]): void {
    const mine: Change<T>[] = []
    for (const { id, before, after } of changes) {
      const was = before !== undefined && this.test(before) ? before : undefined
      const is = after !== undefined && this.test(after) ? after : undefined
      if (was !== undefined || is !== undefined) mine.push({ id, before: was, after: is })
      if (this.counted !== undefined) this.counted += (is ? 1 : 0) - (was ? 1 : 0)
    }
    if (mine.length === 0) return
    // Readers may still use the old list, so it is replaced and never changed. Many changes at once are cheaper with
    // a new query. A query that holds only the first `most` always needs one, to find the records that move up.
    if (this.most !== undefined || (mine.length > 32 && mine.length * 16 > this.found.length)) {
      this.found = this.compute()
    } else {
      this.found = this.matches.slice()
      for (const { before } of mine) if (before) this.takeOut(before)
      for (const { after } of mine) if (after) this.found.splice(this.position(after), 0, after)
    }
    for (const watcher of [...this.watchers.keys()]) watcher(mine)
  }

  private takeOut(doc: T): void {
    let place = this.position(doc)
    // A record that was removed some time ago has lost its position among equal ones.
    if (this.found[place]?._id !== doc._id) place = this.found.findIndex(({ _id }) => _id === doc._id)
    if (place >= 0) this.found.splice(place, 1)
  }

  /** The index at which the record belongs. */
  private position(doc: T): number {
    return countLeading(this.found, (other) => this.order(other, doc) < 0)
  }
}

/** The same text for equal queries. The order of the fields matters in `sort`, but not in the selector. */
export function queryKey(selector: Selector, sort: Sort | undefined): string {
  return keyOf(selector) + JSON.stringify(sort)
}

function sortReader(paths: string): (record: unknown) => unknown {
  return paths
    .split('|')
    .map((path) => reader(path))
    .reduce((first, next) => (record) => first(record) ?? next(record))
}

/** Records that are equal in every sort field stay in the order in which they were inserted. */
export function ordering<T extends Doc>(
  collection: Collection<T>,
  sort: Sort | undefined,
): (a: T, b: T) => number {
  const keys = Object.entries(sort ?? {}).map(([path, direction]) => ({ read: sortReader(path), direction }))
  return (a, b) => {
    for (const { read, direction } of keys) {
      const order = compare(read(a), read(b))
      if (order !== 0) return order * direction
    }
    return collection.arrival(a._id) - collection.arrival(b._id)
  }
}
