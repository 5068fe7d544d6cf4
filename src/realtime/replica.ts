import { nextTick, shallowRef, triggerRef } from 'vue'
import {
  queryKey,
  type Collection,
  type Doc,
  type FindOptions,
  type Reader,
  type Selector,
  type Sort,
  type Watched,
} from '@/store'

/** Clean up unused queries when there are this many. */
const tidyFrom = 300

/**
 * The page's view of a collection, which can only be read. A component, computed value or watcher that reads it runs
 * again when the result changes. Only the connection writes to the collection.
 */
export class Replica<T extends Doc> implements Reader<T> {
  private readonly readings = new Map<string, CachedQuery<T>>()
  private most = tidyFrom

  constructor(private readonly collection: Collection<T>) {}

  find(selector: Selector = {}, { sort, skip = 0, limit }: FindOptions = {}): T[] {
    return this.reading(selector, sort).slice(skip, limit)
  }

  findOne(selector: Selector = {}, options: FindOptions = {}): T | undefined {
    return this.find(selector, { ...options, limit: 1 })[0]
  }

  get(id: string | undefined): T | undefined {
    return id === undefined ? undefined : this.findOne({ _id: id })
  }

  count(selector: Selector = {}): number {
    return this.reading(selector, undefined).all().length
  }

  insert(): never {
    return this.refuse()
  }

  update(): never {
    return this.refuse()
  }

  remove(): never {
    return this.refuse()
  }

  private refuse(): never {
    throw new Error(`Access denied: ${this.collection.name} is changed by remote methods only`)
  }

  private reading(selector: Selector, sort: Sort | undefined): CachedQuery<T> {
    const key = queryKey(selector, sort)
    let reading = this.readings.get(key)
    if (!reading) {
      reading = new CachedQuery(this.collection, selector, sort, () => this.readings.delete(key))
      this.readings.set(key, reading)
      if (this.readings.size === this.most) setTimeout(() => void this.tidy())
    }
    return reading
  }

  /**
   * Removes the queries that nobody uses any more. Only the components know what they read, so all of them are made
   * to read again, and the queries that nobody has read by then go.
   */
  private async tidy(): Promise<void> {
    for (const reading of [...this.readings.values()]) reading.notify()
    await nextTick()
    for (const reading of [...this.readings.values()]) if (!reading.isRead) reading.dispose()
    this.most = Math.max(tidyFrom, 2 * this.readings.size)
  }
}

/** One live query, shared by all components that read it. */
class CachedQuery<T extends Doc> {
  private readonly watched: Watched<T>
  private readonly changed = shallowRef(0)
  private readonly slices = new Map<string, T[]>()
  /** True if somebody has read the result since the last notification. */
  isRead = true

  constructor(
    collection: Collection<T>,
    selector: Selector,
    sort: Sort | undefined,
    private readonly forget: () => void,
  ) {
    this.watched = collection.watch(selector, sort, () => this.notify())
  }

  notify(): void {
    // Nobody has read the result since the last change, so the query is not needed. A later reader gets a new one.
    if (!this.isRead) return this.dispose()
    this.isRead = false
    triggerRef(this.changed)
  }

  all(): T[] {
    this.isRead = true
    void this.changed.value
    return this.watched.query.matches
  }

  /**
   * Returns the same list object as long as it contains the same records, so that a change elsewhere redraws nothing.
   */
  slice(skip: number, limit: number | undefined): T[] {
    const all = this.all()
    if (skip === 0 && limit === undefined) return all
    const key = `${skip},${limit}`
    const now = all.slice(skip, limit === undefined ? undefined : skip + limit)
    const before = this.slices.get(key)
    if (before && before.length === now.length && before.every((doc, i) => doc === now[i])) return before
    this.slices.set(key, now)
    return now
  }

  dispose(): void {
    this.watched.stop()
    this.forget()
    triggerRef(this.changed)
  }
}
