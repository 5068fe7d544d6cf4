import {
  callerOf,
  passiveFieldsOf,
  refuse,
  wireName,
  type CollectionName,
  type Collections,
  type Readers,
} from '@/records'
import {
  fromJson,
  keyOf,
  receivedArgs,
  same,
  toJson,
  valueAt,
  type Answer,
  type SubscribeMessage,
  type Change,
  type Collection,
  type Doc,
  type FindOptions,
  type LiveQuery,
  type Plain,
  type Reader,
  type RecordChange,
  type Selector,
  type Sort,
  type SubscriptionState,
  type Update,
  type Watched,
} from '@/store'
import type { Settings } from '@backend/settings'
import type { Clock } from '../clock'
import type { Origin, Published, PublishedRecords, ReadContext } from '../context'
import { failureOf } from '../failure'
import { projectionOf, sharedFields, type Fields } from '../projection'
import { bounds, keepWithin } from './bounds'

/** What a subscription takes in memory beside its arguments, in bytes. */
const subscriptionWeight = 10_000

export type Publish = (context: ReadContext, args: unknown[]) => Published[]

/**
 * All that one connection sees: the records of its subscriptions, each once, with every field that any of them may
 * show. `take` hands out what has changed since the last time.
 */
export class View {
  private readonly subscriptions = new Map<number, LiveSubscription>()
  private readonly seen = new Map<Collection, Map<string, Seen>>()
  private readonly changed = new Set<Seen>()
  private answers: Answer[] = []
  private welcome: Update['welcome']
  private toldAheadMs = 0
  private characters = 0
  /** Queries that have still to look at changes. */
  private readonly behind = new Set<LiveQuery<Doc>>()
  /** The page has asked for something since the last `take`. */
  isAwaited = false

  constructor(
    readonly store: Collections,
    readonly clock: Clock,
    readonly settings: Settings,
    readonly userId: string | undefined,
    readonly origin: Origin,
    /** Called when there may be something to take. */
    readonly scheduleUpdate: () => void,
  ) {}

  /** About how much memory the subscriptions take, in bytes. */
  get weight(): number {
    return this.subscriptions.size * subscriptionWeight + this.characters
  }

  greet(welcome: NonNullable<Update['welcome']>): void {
    this.welcome = welcome
    this.isAwaited = true
    this.scheduleUpdate()
  }

  answer(answer: Answer): void {
    this.answers.push(answer)
    this.isAwaited = true
    this.scheduleUpdate()
  }

  subscribe({ id, name, args }: SubscribeMessage, publish: Publish): void {
    if (this.subscriptions.has(id)) return
    let subscription = new LiveSubscription(id, name, toJson(args), publish, this)
    keepWithin('subscriptionCharacters', subscription.characters)
    // The connection goes on: the page may have been signed in until now, and has yet to learn that it no longer is.
    if (!this.userId && subscription.characters > bounds.subscriptionCharactersSignedOut)
      subscription = new LiveSubscription(id, '', '[]', () => refuse('too-large'), this)
    this.subscriptions.set(id, subscription)
    this.characters += subscription.characters
    this.isAwaited = true
    this.scheduleUpdate()
  }

  unsubscribe(id: number): void {
    const subscription = this.subscriptions.get(id)
    if (!subscription) return
    subscription.stop()
    this.characters -= subscription.characters
    this.subscriptions.delete(id)
    this.scheduleUpdate()
  }

  /** Runs every publication again: any of them may have read the time, or the language. */
  runAllAgain(): void {
    for (const subscription of this.subscriptions.values()) subscription.outdated = true
    this.scheduleUpdate()
  }

  close(): void {
    for (const subscription of this.subscriptions.values()) subscription.leave()
    this.subscriptions.clear()
    this.characters = 0
  }

  /** The query may have changed. It looks at that when it is the page's turn. */
  readonly fallsBehind = (query: LiveQuery<Doc>): void => {
    this.behind.add(query)
    this.scheduleUpdate()
  }

  show(collection: Collection, id: string, source: Source): void {
    let ids = this.seen.get(collection)
    if (!ids) this.seen.set(collection, (ids = new Map()))
    let seen = ids.get(id)
    if (!seen) ids.set(id, (seen = { collection, id, sources: new Set(), sent: undefined }))
    seen.sources.add(source)
    this.changed.add(seen)
  }

  hide(collection: Collection, id: string, source: Source): void {
    const seen = this.seen.get(collection)?.get(id)
    if (seen?.sources.delete(source)) this.changed.add(seen)
  }

  /**
   * Brings queries up to date and runs outdated publications again until `end`, but at least one. Returns false if some
   * are left: the page is told nothing until all are done.
   */
  runOutdated(end: number): boolean {
    for (const query of this.behind) {
      this.behind.delete(query)
      query.catchUp()
      if (performance.now() > end) return false
    }
    for (const subscription of this.subscriptions.values()) {
      if (!subscription.outdated) continue
      subscription.refresh()
      if (performance.now() > end) return false
    }
    return true
  }

  take(): Omit<Update, 'latest'> | undefined {
    this.isAwaited = false
    const told = new Map<number, SubscriptionState>()
    const records: RecordChange[] = []
    do {
      for (const subscription of this.subscriptions.values()) {
        const state = subscription.take()
        if (state) told.set(state.id, state)
      }
      const changed = [...this.changed]
      this.changed.clear()
      for (const seen of changed) {
        try {
          const change = this.difference(seen)
          if (change) records.push(change)
        } catch {
          this.withdraw(seen)
        }
      }
      // A subscription that has failed takes its records back, which is a change too.
    } while (this.changed.size > 0)
    const states = [...told.values()]
    const { answers, welcome } = this
    this.answers = []
    this.welcome = undefined
    const { aheadMs } = this.clock
    const moved = aheadMs !== this.toldAheadMs
    this.toldAheadMs = aheadMs
    if (!welcome && !moved && records.length + states.length + answers.length === 0) return undefined
    return {
      ...(welcome && { welcome }),
      ...(moved && { clockAheadMs: aheadMs }),
      records,
      subscriptions: states,
      answers,
    }
  }

  private difference(seen: Seen): RecordChange | undefined {
    const { collection, id, sources, sent } = seen
    const record = sources.size > 0 ? collection.get(id) : undefined
    if (!record) {
      this.seen.get(collection)!.delete(id)
      return sent && [collection.name, id, null]
    }
    const now = shownBy(sources, record)
    if (sent === now) return undefined
    if (!sent) {
      loadBulkyFields(collection, now)
      return [collection.name, id, (seen.sent = now)]
    }
    const set: Plain = {}
    for (const field in now) if (!same(sent[field], now[field])) set[field] = now[field]
    loadBulkyFields(collection, set)
    seen.sent = now
    const unset = Object.keys(sent).filter((field) => !(field in now))
    if (unset.length > 0) return [collection.name, id, set, unset]
    return Object.keys(set).length > 0 ? [collection.name, id, set] : undefined
  }

  /** The disk has lost a part of this record. Only the subscriptions that show that part fail. */
  private withdraw({ collection, id, sources }: Seen): void {
    for (const source of [...sources]) {
      try {
        loadBulkyFields(collection, shownBy([source], collection.get(id)!))
      } catch (error) {
        source.fail(error)
      }
    }
  }
}

function shownBy(sources: Iterable<Source>, record: Doc): Doc & Plain {
  return projectionOf([...new Set(Array.from(sources, ({ fields }) => fields))])(record) as Doc & Plain
}

/**
 * Reads the bulky fields from disk now. If that fails, only the subscriptions that show them fail; while the message
 * is being written it would end the connection.
 */
function loadBulkyFields({ bulky }: Collection, fields: Plain): void {
  for (const path of [...bulky, ...Object.keys(fields)]) valueAt(fields, path)
}

interface Seen {
  collection: Collection
  id: string
  sources: Set<Source>
  /** The record as the connection has it. */
  sent: (Doc & Plain) | undefined
}

/**
 * A publication that a page has subscribed to. It runs again whenever a record changes that it has read to decide.
 */
class LiveSubscription {
  private sources = new Map<string, Source>()
  private reads: Watched<Doc>[] = []
  private answer: unknown
  private error: string | undefined
  private sent: SubscriptionState | undefined
  outdated = true

  constructor(
    private readonly id: number,
    private readonly name: string,
    /** As JSON: lists and records would take up to fifty times the memory. */
    private readonly args: string,
    private readonly publish: Publish,
    private readonly view: View,
  ) {}

  get characters(): number {
    return this.name.length + this.args.length
  }

  /** Like `stop`, when the page that had the records is gone. */
  leave(): void {
    for (const { stop } of this.reads) stop()
    for (const { watched } of this.sources.values()) watched.stop()
  }

  stop(): void {
    for (const read of this.reads) read.stop()
    this.reads = []
    this.stopSources()
  }

  private stopSources(): void {
    for (const source of this.sources.values()) source.stop()
    this.sources.clear()
  }

  refresh(): void {
    const { reads, sources } = this
    this.reads = []
    this.sources = new Map()
    this.answer = this.error = undefined
    this.outdated = false
    try {
      for (const entry of this.publish(this.context(), receivedArgs(fromJson(this.args) as unknown[]))) {
        if ('answer' in entry) this.answer = entry.answer
        else this.keep(keyOf(entry), entry, sources)
      }
    } catch (error) {
      this.fail(error)
    }
    // The old reads are stopped only now, so that a query that is read again finds its live query still running.
    for (const read of reads) read.stop()
    for (const source of sources.values()) source.stop()
  }

  /** What the publication has read goes on being watched: a changed right may open what is refused now. */
  fail(error: unknown): void {
    this.stopSources()
    this.answer = undefined
    this.error = failureOf(this.name, error).reason
  }

  private keep(key: string, entry: PublishedRecords, before: Map<string, Source>): void {
    this.sources.set(
      key,
      this.sources.get(key) ?? before.get(key) ?? new Source(entry, this.view, (error) => this.fail(error)),
    )
    before.delete(key)
  }

  private context(): ReadContext {
    const { store, clock, settings, userId, origin, scheduleUpdate: stir, fallsBehind } = this.view
    const { address, language } = origin
    const readers = watchedReaders(
      store,
      (watched) => this.reads.push(watched),
      () => {
        this.outdated = true
        stir()
      },
      fallsBehind,
    )
    return { ...callerOf(readers, userId), store: readers, now: clock.now(), settings, address, language }
  }

  take(): SubscriptionState | undefined {
    if (this.outdated) this.refresh()
    const state: SubscriptionState = { id: this.id, ready: this.error === undefined }
    if (this.error !== undefined) state.error = this.error
    if (this.answer !== undefined) state.answer = this.answer
    for (const source of this.sources.values()) source.addTo(state)
    if (this.sent && same(this.sent, state)) return undefined
    return (this.sent = state)
  }
}

/** One entry of a publication: a live query, of which a connection sees all matches or one page. */
class Source {
  private readonly collection: Collection
  readonly watched: Watched<Doc>
  private page: string[] = []
  private isPageOutdated = true
  readonly fields: Fields | undefined

  constructor(
    readonly entry: PublishedRecords,
    private readonly view: View,
    readonly fail: (error: unknown) => void,
  ) {
    this.collection = view.store[entry.from] as unknown as Collection
    this.fields = sharedFields(entry.fields)
    this.watched = this.collection.watch(
      entry.where,
      entry.sort,
      (changes) => this.follow(changes),
      endOf(entry),
      view.fallsBehind,
    )
    if (entry.limit === undefined) {
      for (const { _id } of this.watched.query.matches) view.show(this.collection, _id, this)
    }
  }

  private follow(changes: Change<Doc>[]): void {
    this.isPageOutdated = true
    for (const { id, after } of changes) {
      if (this.entry.limit !== undefined) {
        if (this.page.includes(id)) this.view.show(this.collection, id, this)
      } else if (after) this.view.show(this.collection, id, this)
      else this.view.hide(this.collection, id, this)
    }
    this.view.scheduleUpdate()
  }

  addTo(state: SubscriptionState): void {
    const { from, limit, skip = 0, count } = this.entry
    const { query } = this.watched
    if (count !== undefined) {
      state.counts ??= {}
      state.counts[count] = query.count
    }
    if (limit === undefined) return
    if (this.isPageOutdated) {
      const page = query.first(skip + limit).slice(skip)
      this.setPage(page.map(({ _id }) => _id))
    }
    state.pages ??= {}
    state.pages[wireName(from)] = this.page
  }

  private setPage(page: string[]): void {
    this.isPageOutdated = false
    const [before, now] = [new Set(this.page), new Set(page)]
    this.page = page
    for (const id of page) if (!before.has(id)) this.view.show(this.collection, id, this)
    for (const id of before) if (!now.has(id)) this.view.hide(this.collection, id, this)
  }

  stop(): void {
    const shown =
      this.entry.limit === undefined ? this.watched.query.matches.map(({ _id }) => _id) : this.page
    this.watched.stop()
    for (const id of shown) this.view.hide(this.collection, id, this)
  }
}

function endOf({ skip = 0, limit }: FindOptions): number | undefined {
  return limit === undefined ? undefined : skip + limit
}

/**
 * The records as a publication reads them. All that it has read is watched from then on, and `changed` is called when
 * it changes.
 */
function watchedReaders(
  store: Collections,
  keep: (watched: Watched<Doc>) => void,
  changed: () => void,
  fallsBehind: View['fallsBehind'],
): Readers {
  const read = (name: CollectionName) => (selector: Selector, sort?: Sort, most?: number) => {
    const follow = (changes: Change<Doc>[]) => changes.every((change) => isPassive(name, change)) || changed()
    const watched = (store[name] as unknown as Collection).watch(selector, sort, follow, most, fallsBehind)
    keep(watched)
    return watched.query.matches
  }
  // Made when first read: a publication looks into two or three of all the collections.
  return new Proxy({} as Readers, {
    get: (made, name: CollectionName) => ((made[name] as Reader<Doc>) ??= new WatchedReader(read(name))),
  })
}

function isPassive(name: CollectionName, { before, after }: Change<Doc>): boolean {
  const passive = passiveFieldsOf(name)
  if (!passive || !before || !after) return false
  return Object.keys({ ...before, ...after }).every(
    (field) => passive.includes(field) || same((before as Doc & Plain)[field], (after as Doc & Plain)[field]),
  )
}

class WatchedReader implements Reader<Doc> {
  constructor(private readonly matches: (selector: Selector, sort?: Sort, most?: number) => Doc[]) {}

  get(id: string | undefined): Doc | undefined {
    return id === undefined ? undefined : this.matches({ _id: id })[0]
  }

  /** Readers of a whole list all get the same array, so that they also share what is `cachedPerObject` for it. */
  find(selector: Selector = {}, options: FindOptions = {}): Doc[] {
    const matches = this.matches(selector, options.sort, endOf(options))
    return options.skip || options.limit !== undefined ? matches.slice(options.skip, endOf(options)) : matches
  }

  findOne(selector?: Selector, options?: FindOptions): Doc | undefined {
    return this.find(selector, { ...options, limit: 1 })[0]
  }

  count(selector: Selector = {}): number {
    return this.matches(selector).length
  }
}
