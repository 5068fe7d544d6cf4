import { LiveQuery, ordering, queryKey, type Change, type Sort } from './liveQuery'
import { matcher, valuesWanted, type Selector } from './selector'
import type { Store } from './store'
import { same, valuesAt, withValue } from './values'

export interface Doc {
  _id: string
}

export interface FindOptions {
  sort?: Sort
  skip?: number
  limit?: number
}

/** What code needs that only reads: a collection, or a replica whose reads redraw the screen. */
export interface Reader<T extends Doc> {
  get(id: string | undefined): T | undefined
  find(selector?: Selector, options?: FindOptions): T[]
  findOne(selector?: Selector, options?: FindOptions): T | undefined
  count(selector?: Selector): number
}

/**
 * Records by id, with hash indexes on the declared fields. A record never changes in place: a write puts a new one in
 * its stead, so that results can be shared. Copy a result before sorting or editing it.
 */
export class Collection<T extends Doc = Doc> implements Reader<T> {
  private readonly docs = new Map<string, T>()
  private readonly arrivals = new Map<string, number>()
  private readonly indexes: Index<T>[]
  private readonly queries = new Map<string, LiveQuery<T>>()
  private readonly everywhere = new Set<LiveQuery<T>>()
  private arrived = 0

  constructor(
    readonly name: string,
    private readonly store: Store,
    indexes: readonly string[] = [],
  ) {
    this.indexes = ['_id', ...indexes].map((field) => new Index(field))
  }

  get(id: string | undefined): T | undefined {
    return id === undefined ? undefined : this.docs.get(id)
  }

  get size(): number {
    return this.docs.size
  }

  all(): T[] {
    return [...this.docs.values()]
  }

  find(selector: Selector = {}, { sort, skip = 0, limit }: FindOptions = {}): T[] {
    const found = this.candidates(selector).filter(matcher(selector)).sort(ordering(this, sort))
    return found.slice(skip, limit && skip + limit)
  }

  findOne(selector: Selector = {}, options: FindOptions = {}): T | undefined {
    return this.find(selector, { ...options, limit: 1 })[0]
  }

  count(selector: Selector = {}): number {
    return this.candidates(selector).filter(matcher(selector)).length
  }

  insert(doc: Omit<T, '_id'> & { _id?: string }): string {
    const id = doc._id ?? this.store.newId()
    if (this.docs.has(id)) throw new Error(`${this.name} already holds ${id}`)
    this.store.write(this, id, { ...doc, _id: id } as T)
    return id
  }

  /** Sets the given paths and leaves the rest as it is; `undefined` removes a field. */
  update(id: string, fields: Record<string, unknown>): void {
    const doc = this.docs.get(id)
    if (!doc) throw new Error(`${this.name} holds no ${id}`)
    let next = doc
    for (const path in fields) next = withValue(next, path, fields[path])
    if (!same(doc, next)) this.store.write(this, id, next)
  }

  remove(id: string): void {
    if (this.docs.has(id)) this.store.write(this, id, undefined)
  }

  /** Equal selectors and orders share one query, which lives as long as somebody watches it. */
  watch(selector: Selector, sort: Sort | undefined, watcher: (changes: Change<T>[]) => void): Watched<T> {
    const key = queryKey(selector, sort)
    let query = this.queries.get(key)
    if (!query) {
      query = new LiveQuery(this, selector, sort)
      this.queries.set(key, query)
      this.register(query, true)
    }
    const watched = query
    watched.watchers.add(watcher)
    return {
      query: watched,
      stop: () => {
        if (!watched.watchers.delete(watcher) || watched.watchers.size > 0) return
        this.queries.delete(key)
        this.register(watched, false)
      },
    }
  }

  private register(query: LiveQuery<T>, on: boolean): void {
    const index = this.indexes.find(({ field }) => field === query.field)
    if (!index) {
      if (on) this.everywhere.add(query)
      else this.everywhere.delete(query)
      return
    }
    for (const value of query.values) {
      if (on) addTo(index.queries, value, query)
      else removeFrom(index.queries, value, query)
    }
  }

  /** The first index that narrows the selector down. */
  indexFor(selector: Selector): string | undefined {
    return this.indexes.find(({ field }) => valuesWanted(selector, field) !== undefined)?.field
  }

  /** At least all records that match, found without looking at the others where an index allows it. */
  candidates(selector: Selector): T[] {
    let best: Set<string>[] | undefined
    let fewest = Infinity
    for (const index of this.indexes) {
      const values = valuesWanted(selector, index.field)
      if (!values) continue
      if (index.field === '_id')
        return values.map((id) => this.docs.get(id as string)).filter((doc) => doc !== undefined)
      const sets = values.map((value) => index.ids.get(value)).filter((ids) => ids !== undefined)
      const size = sets.reduce((sum, ids) => sum + ids.size, 0)
      if (size < fewest) [best, fewest] = [sets, size]
    }
    if (!best) return this.all()
    // One record may stand under two of the wanted values.
    const ids = best.length === 1 ? best[0]! : new Set(best.flatMap((set) => [...set]))
    return Array.from(ids, (id) => this.docs.get(id)!)
  }

  arrival(id: string): number {
    return this.arrivals.get(id) ?? Infinity
  }

  /** For the store alone: puts the record in place without telling anybody. */
  put(id: string, doc: T | undefined): T | undefined {
    const before = this.docs.get(id)
    if (doc === undefined) this.docs.delete(id)
    else {
      this.docs.set(id, doc)
      if (!this.arrivals.has(id)) this.arrivals.set(id, ++this.arrived)
    }
    for (const index of this.indexes) if (index.field !== '_id') index.replace(id, before, doc)
    return before
  }

  /** For the store alone: brings the live queries up to date, each with only the changes that can concern it. */
  announce(changes: Change<T>[]): void {
    const concerned = new Map<LiveQuery<T>, Change<T>[]>()
    const tell = (query: LiveQuery<T>, change: Change<T>) => {
      const known = concerned.get(query)
      if (!known) concerned.set(query, [change])
      else if (known.at(-1) !== change) known.push(change)
    }
    for (const change of changes) {
      for (const query of this.everywhere) tell(query, change)
      for (const index of this.indexes) {
        if (index.queries.size === 0) continue
        for (const doc of [change.before, change.after]) {
          if (doc === undefined) continue
          for (const value of index.valuesOf(doc))
            index.queries.get(value)?.forEach((query) => tell(query, change))
        }
      }
    }
    for (const [query, mine] of concerned) query.apply(mine)
  }

  /** For the store alone: what has left, and is out of every query, gives up its place in the order. */
  forget(ids: Iterable<string>): void {
    for (const id of ids) if (!this.docs.has(id)) this.arrivals.delete(id)
  }
}

export interface Watched<T extends Doc> {
  query: LiveQuery<T>
  stop(): void
}

class Index<T extends Doc> {
  readonly ids = new Map<unknown, Set<string>>()
  readonly queries = new Map<unknown, Set<LiveQuery<T>>>()
  private readonly keys: string[]

  constructor(readonly field: string) {
    this.keys = field.split('.')
  }

  valuesOf(doc: T): unknown[] {
    return valuesAt(doc, this.keys)
  }

  replace(id: string, before: T | undefined, after: T | undefined): void {
    if (before !== undefined) for (const value of this.valuesOf(before)) removeFrom(this.ids, value, id)
    if (after !== undefined) for (const value of this.valuesOf(after)) addTo(this.ids, value, id)
  }
}

function addTo<K, V>(sets: Map<K, Set<V>>, key: K, value: V): void {
  const set = sets.get(key)
  if (set) set.add(value)
  else sets.set(key, new Set([value]))
}

function removeFrom<K, V>(sets: Map<K, Set<V>>, key: K, value: V): void {
  const set = sets.get(key)
  if (set?.delete(value) && set.size === 0) sets.delete(key)
}
