import { Refusal } from '@/records'
import { fromJson, matcher, receivedArgs, toJson, type Collection, type Commit, type Doc } from '@/store'
import { projectionOf, type Context, type Published } from '@backend/engine'
import type { Entry } from '@backend/engine/entries'
import type { Service } from '@backend/engine/service'
import type { Holdings } from './holdings'
import type { Place } from './onPurpose'
import type { Stranger } from './stranger'

export type Way = 'called' | 'followed'

export interface Outcome {
  isAnswered: boolean
  /** The answer, the published records, or the details of a refusal. */
  shown: unknown[]
  /** The records behind a published number. */
  counted: Doc[]
  /** Publications that would send any record of a client in a collection that is empty in the demo. */
  awaited: { place: Place; clientId: string }[]
  written: { place: Place; before?: Doc; after?: Doc }[]
  /** An error that was thrown and is no refusal. */
  fault?: unknown
}

/** Called for each look-up of an entry, with the id or selector that it looks for. */
export type Spy = (place: Place, wanted: unknown) => void

/**
 * Runs entries (methods, queries and publications) as the service does, but without a connection or a disk, and
 * undoes their changes.
 */
export class Asking {
  private commits: Commit[] = []
  private visitors = 0
  private readonly places: Map<Collection, Place>

  constructor(
    private readonly service: Service,
    private readonly holdings: Holdings,
  ) {
    this.places = new Map(Array.from(holdings.collections, ([place, collection]) => [collection, place]))
    service.store.onCommit((commits) => (this.commits = commits))
  }

  contextOf({ userId }: Stranger, spy?: Spy): Context {
    // Each call comes from another network address. Otherwise the limit on tries would refuse it before the entry
    // runs.
    const context = { ...this.service.contextOf(userId), address: `visitor ${this.visitors++}` }
    return spy ? { ...context, store: spied(context.store, spy) } : context
  }

  async ask(entry: Entry, way: Way, stranger: Stranger, args: unknown[], spy?: Spy): Promise<Outcome> {
    const outcome: Outcome = { isAnswered: false, shown: [], counted: [], awaited: [], written: [] }
    const context = this.contextOf(stranger, spy)
    try {
      const values = receivedArgs(fromJson(toJson(args)) as unknown[])
      if (way === 'followed') for (const one of entry.follow!(context, values)) publish(one, context, outcome)
      else {
        const { prepare, run } = entry.call!
        const prepared = prepare && (await prepare(context, values))
        this.undone(() => outcome.shown.push(run(context, values, prepared)), outcome)
      }
      outcome.isAnswered = true
    } catch (error) {
      if (error instanceof Refusal) outcome.shown.push(error.details)
      else outcome.fault = error
    }
    return outcome
  }

  /** While `work` runs, these records replace those with the same ids. */
  async with<T>(records: { place: Place; doc: Doc }[], work: () => Promise<T>): Promise<T> {
    const { store } = this.service
    const { undo } = store.attempt(() => {
      for (const { place, doc } of records) store.write(this.holdings.collections.get(place)!, doc._id, doc)
    })
    return work().finally(() => store.atomic(undo))
  }

  private undone(work: () => void, outcome: Outcome): void {
    const { store } = this.service
    this.commits = []
    const { undo } = store.attempt(work)
    outcome.written = this.commits.flatMap(({ collection, changes }) =>
      changes.map(({ before, after }) => ({ place: this.places.get(collection)!, before, after })),
    )
    store.atomic(undo)
  }
}

function publish(published: Published, { store }: Context, { shown, counted, awaited }: Outcome): void {
  if ('answer' in published) return void shown.push(published.answer)
  const { from, where, sort, skip = 0, limit = Infinity, fields, count } = published
  const found: Doc[] = store[from].find(where, { sort })
  shown.push(found.slice(skip, skip + limit).map(projectionOf([fields])))
  if (count !== undefined) counted.push(...found)
  const { clientId } = where
  if (typeof clientId !== 'string' || store[from].count() > 0) return
  if (matcher(where)({ clientId })) awaited.push({ place: from, clientId })
}

const lookups = new Set<unknown>(['get', 'find', 'findOne', 'count', 'update', 'remove'])

function spied<Store extends object>(store: Store, spy: Spy): Store {
  const watched = (place: Place, collection: Record<string, (...args: unknown[]) => unknown>) =>
    new Proxy(collection, {
      get(_, name: string) {
        if (typeof collection[name] !== 'function') return collection[name]
        return (...args: unknown[]) => {
          if (lookups.has(name))
            spy(place, name === 'find' || typeof args[0] === 'object' ? args[0] : { _id: args[0] })
          return collection[name]!(...args)
        }
      },
    })
  return new Proxy(store, { get: (_, place: Place) => watched(place, store[place as keyof Store] as never) })
}
