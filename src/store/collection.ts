import {
  addTo,
  createIndex,
  IdIndex,
  leadingField,
  removeFrom,
  type Index,
  type IndexDeclaration,
  type Lookup,
  type Slot,
} from './indexes'
import { LiveQuery, ordering, queryKey, type Change, type Sort } from './liveQuery'
import { matcher, valuesWanted, type Selector } from './selector'
import type { Store } from './store'
import { same, withValue } from './values'

export interface Doc {
  _id: string
}

export interface FindOptions {
  sort?: Sort
  skip?: number
  limit?: number
}

export interface Layout {
  /**
   * A pair such as `['clientId', 'date']` also finds ranges of its second field, and sorts by it if there is a
   * `limit`.
   */
  indexes?: readonly IndexDeclaration[]
  /**
   * Large fields, which the backend leaves on disk until they are read. Their dotted paths can't lead through lists.
   */
  bulky?: readonly string[]
}

/** For code that only reads: a collection, or a replica, which redraws the screen when a result changes. */
export interface Reader<T extends Doc> {
  get(id: string | undefined): T | undefined
  find(selector?: Selector, options?: FindOptions): T[]
  findOne(selector?: Selector, options?: FindOptions): T | undefined
  count(selector?: Selector): number
}

/**
 * Records by id, with indexes on the declared fields. A record never changes in place: a write replaces it by a new
 * object, so that results can be shared. Copy a result before you sort or edit it.
 */
export class Collection<T extends Doc = Doc> implements Reader<T> {
  readonly bulky: readonly string[]
  /**
   * Set by the database. It receives each written record and returns the version to keep in memory, with getters in
   * place of bulky fields.
   */
  toStoredForm: (doc: T | undefined, before: T | undefined) => T | undefined = (doc) => doc
  private readonly places = new Map<string, Slot<T>>()
  /** Records that were removed in this transaction. One that is inserted again gets its old position. */
  private readonly removedPlaces = new Map<string, Slot<T>>()
  private readonly indexes: Index<T>[]
  private readonly queries = new Map<string, LiveQuery<T>>()
  private readonly queriesWithoutIndex = new Set<LiveQuery<T>>()
  private arrived = 0

  constructor(
    readonly name: string,
    private readonly store: Store,
    { indexes = [], bulky = [] }: Layout = {},
  ) {
    this.indexes = [new IdIndex(this, '_id'), ...indexes.map((declared) => createIndex(this, declared))]
    this.bulky = bulky
  }

  get(id: string | undefined): T | undefined {
    return id === undefined ? undefined : this.places.get(id)?.doc
  }

  get size(): number {
    return this.places.size
  }

  all(): T[] {
    return Array.from(this.places.values(), ({ doc }) => doc!)
  }

  find(selector: Selector = {}, { sort, skip = 0, limit }: FindOptions = {}): T[] {
    const most = limit === undefined ? undefined : skip + limit
    const test = matcher(selector)
    if (limit === 0) return []
    return this.lookup(selector).take(test, sort, most).sort(ordering(this, sort)).slice(skip, most)
  }

  findOne(selector: Selector = {}, options: FindOptions = {}): T | undefined {
    return this.find(selector, { ...options, limit: 1 })[0]
  }

  count(selector: Selector = {}): number {
    return this.matching(selector).length
  }

  /** The matching records in any order. The list is a new one, which the caller may change. */
  matching(selector: Selector): T[] {
    return this.lookup(selector).take(matcher(selector))
  }

  insert(doc: Omit<T, '_id'> & { _id?: string }): string {
    const id = doc._id ?? this.store.newId()
    if (this.places.has(id)) throw new Error(`${this.name} already holds ${id}`)
    this.store.write(this, id, { ...doc, _id: id } as T)
    return id
  }

  /** Sets the given paths and leaves the rest as it is; `undefined` removes a field. */
  update(id: string, fields: Record<string, unknown>): void {
    const doc = this.get(id)
    if (!doc) throw new Error(`${this.name} holds no ${id}`)
    let next = doc
    for (const path in fields) next = withValue(next, path, fields[path])
    if (!same(doc, next)) this.store.write(this, id, next)
  }

  remove(id: string): void {
    if (this.places.has(id)) this.store.write(this, id, undefined)
  }

  /**
   * Calls `watcher` when matching records change. Equal selectors and sorts share one query, which lives as long as
   * it has a watcher. A caller that needs only the first records passes their number as `most`: if an ordered index
   * finds those quickly, the query holds no others.
   *
   * A watcher with very many queries passes `fallenBehind`. That is called at once, and the watcher then brings the
   * query up to date in its own time (`catchUp`), as every reader of the query does.
   */
  watch(
    selector: Selector,
    sort: Sort | undefined,
    watcher: (changes: Change<T>[]) => void,
    most?: number,
    fallenBehind?: (query: LiveQuery<T>) => void,
  ): Watched<T> {
    const held = most !== undefined && this.hasInOrder(selector, sort) ? most : undefined
    const key = `${queryKey(selector, sort)} ${held}`
    let query = this.queries.get(key)
    if (!query) {
      query = new LiveQuery(this, selector, sort, held)
      this.queries.set(key, query)
      this.register(query, true)
    }
    const watched = query
    watched.catchUp()
    watched.watchers.set(watcher, fallenBehind)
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
      if (on) this.queriesWithoutIndex.add(query)
      else this.queriesWithoutIndex.delete(query)
      return
    }
    for (const value of query.values) {
      if (on) addTo(index.queries, value, query)
      else removeFrom(index.queries, value, query)
    }
  }

  /** The field of the first index that narrows the selector down. */
  indexFor(selector: Selector): string | undefined {
    return this.indexes.find(({ field }) => valuesWanted(selector, field) !== undefined)?.field
  }

  private hasInOrder(selector: Selector, sort: Sort | undefined): boolean {
    return this.indexes.some(
      ({ field, orderedBy }) =>
        orderedBy && orderedBy === leadingField(sort) && valuesWanted(selector, field),
    )
  }

  /** Uses the index that leaves the fewest records to test. */
  private lookup(selector: Selector): Lookup<T> {
    let best: Lookup<T> | undefined
    for (const index of this.indexes) {
      const lookup = index.lookup(selector)
      if (lookup && (!best || lookup.size < best.size)) best = lookup
      if (best && best.size <= 1) break
    }
    return best ?? { size: this.size, take: (test) => this.all().filter(test) }
  }

  arrival(id: string): number {
    return this.placeOf(id)?.arrival ?? Infinity
  }

  private placeOf(id: string): Slot<T> | undefined {
    return this.places.get(id) ?? this.removedPlaces.get(id)
  }

  /** Only for the store and the database: puts the record in place without informing any query. */
  put(id: string, given: T | undefined): Slot<T> {
    const place = this.placeOf(id) ?? { doc: undefined, arrival: ++this.arrived, isNoted: false }
    const before = place.doc
    place.doc = this.toStoredForm(given, before)
    if (!place.doc) {
      this.places.delete(id)
      this.removedPlaces.set(id, place)
    } else if (!before) this.places.set(id, place)
    for (const index of this.indexes) index.replace(place, before, place.doc)
    return place
  }

  /** Only for the store: brings the live queries up to date. Each receives only the changes that can concern it. */
  announce(changes: Change<T>[]): void {
    const concerned = new Map<LiveQuery<T>, Change<T>[][]>()
    const tell = (queries: Set<LiveQuery<T>>, mine: Change<T>[]) => {
      for (const query of queries) {
        const known = concerned.get(query)
        if (known) known.push(mine)
        else concerned.set(query, [mine])
      }
    }
    tell(this.queriesWithoutIndex, changes)
    for (const index of this.indexes) {
      if (index.queries.size === 0) continue
      const byValue = new Map<unknown, Set<Change<T>>>()
      for (const change of changes) {
        for (const doc of [change.before, change.after]) {
          if (doc === undefined) continue
          for (const value of index.valuesOf(doc)) if (index.queries.has(value)) addTo(byValue, value, change)
        }
      }
      for (const [value, mine] of byValue) tell(index.queries.get(value)!, [...mine])
    }
    for (const [query, mine] of concerned) query.hear(mine)
  }

  /**
   * Only for the store, after `announce`: gives up the positions of removed records, by which the queries have found
   * them.
   */
  forget(): void {
    this.removedPlaces.clear()
  }
}

export interface Watched<T extends Doc> {
  query: LiveQuery<T>
  stop(): void
}
