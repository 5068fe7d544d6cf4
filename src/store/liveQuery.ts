import type { Collection, Doc } from './collection'
import { keyOf, matcher, valuesWanted, type Selector, type Test } from './selector'
import { compare, countLeading, firstOf, reader } from './values'

/**
 * Fields to sort by, the most important first: 1 upwards, -1 downwards. In `name.es|name.default` the second stands in
 * where a record lacks the first.
 */
export type Sort = Record<string, 1 | -1>

/** What happened to one record, as a query sees it: it entered, left, or is still among the matches. */
export interface Change<T> {
  id: string
  before: T | undefined
  after: T | undefined
}

/**
 * The records that match a selector, kept sorted while the collection changes. Only changes that can concern it reach
 * it, and each costs one search in the sorted list instead of a new query.
 */
export class LiveQuery<T extends Doc> {
  readonly watchers = new Set<(changes: Change<T>[]) => void>()
  /** The index under which this query waits for changes; without one it hears of all. */
  readonly field: string | undefined
  readonly values: unknown[]
  private readonly test: Test
  private readonly order: (a: T, b: T) => number
  private counted: number | undefined
  private found: T[]
  /** Whoever types a search leaves each list before more than a page of it is needed. */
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

  /** All of them, or the first `most`. */
  get matches(): T[] {
    if (!this.isSorted) this.found.sort(this.order)
    this.isSorted = true
    return this.found
  }

  /** The first of them, for which the others need not be sorted. */
  first(number: number): T[] {
    if (this.isSorted) return this.found.slice(0, number)
    if (this.page.length < number) this.page = firstOf(this.found, number, this.order)
    return this.page.slice(0, number)
  }

  /** How many match, whether they are held or not. */
  get count(): number {
    if (this.most === undefined) return this.found.length
    return (this.counted ??= this.collection.count(this.selector))
  }

  private compute(): T[] {
    this.isSorted = this.most !== undefined
    this.page = []
    if (this.isSorted) return this.collection.find(this.selector, { sort: this.sort, limit: this.most })
    return this.collection.matching(this.selector)
  }

  apply(changes: Change<T>[]): void {
    const mine: Change<T>[] = []
    for (const { id, before, after } of changes) {
      const was = before !== undefined && this.test(before) ? before : undefined
      const is = after !== undefined && this.test(after) ? after : undefined
      if (was !== undefined || is !== undefined) mine.push({ id, before: was, after: is })
      if (this.counted !== undefined) this.counted += (is ? 1 : 0) - (was ? 1 : 0)
    }
    if (mine.length === 0) return
    // Readers may still hold the old list, so that a change makes a new one.
    if (this.most !== undefined || (mine.length > 32 && mine.length * 16 > this.found.length)) {
      this.found = this.compute()
    } else {
      this.found = this.matches.slice()
      for (const change of mine) this.move(change)
    }
    for (const watcher of [...this.watchers]) watcher(mine)
  }

  private move({ before, after }: Change<T>): void {
    const from = before === undefined ? -1 : this.position(before)
    if (from >= 0 && after !== undefined && this.order(before!, after) === 0) {
      this.found[from] = after
      return
    }
    if (from >= 0) this.found.splice(from, 1)
    if (after !== undefined) this.found.splice(this.position(after), 0, after)
  }

  /** Where the record stands, or would stand. */
  private position(doc: T): number {
    return countLeading(this.found, (other) => this.order(other, doc) < 0)
  }
}

/** The same for equal questions. The order of the fields to sort by matters, that of a selector does not. */
export function queryKey(selector: Selector, sort: Sort | undefined): string {
  return keyOf(selector) + JSON.stringify(sort)
}

function sortReader(paths: string): (record: unknown) => unknown {
  return paths
    .split('|')
    .map((path) => reader(path))
    .reduce((first, next) => (record) => first(record) ?? next(record))
}

/** Records that are equal in every sort field stay in the order in which they came. */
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
