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

/** So many readings may lie around before somebody tidies up. */
const tidyFrom = 300

/**
 * The browser's side of a collection: reading it inside a component, computed or watcher makes that follow the result.
 * Only the connection writes it.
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

  /** Only the screens know what they show: all are made to read again, and what nobody reads goes. */
  private async tidy(): Promise<void> {
    for (const reading of [...this.readings.values()]) reading.notify()
    await nextTick()
    for (const reading of [...this.readings.values()]) if (!reading.isRead) reading.dispose()
    this.most = Math.max(tidyFrom, 2 * this.readings.size)
  }
}

/** One live query with the screens that follow it. */
class CachedQuery<T extends Doc> {
  private readonly watched: Watched<T>
  private readonly changed = shallowRef(0)
  private readonly slices = new Map<string, T[]>()
  /** Since the screens were told of the last change. */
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
    // Nobody has looked since the last time: whoever still cares will ask anew.
    if (!this.isRead) return this.dispose()
    this.isRead = false
    triggerRef(this.changed)
  }

  all(): T[] {
    this.isRead = true
    void this.changed.value
    return this.watched.query.matches
  }

  /** Hands out the same list as long as its records are the same, so that a change elsewhere redraws nothing. */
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
