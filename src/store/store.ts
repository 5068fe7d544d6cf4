import { Collection, type Doc, type Layout } from './collection'
import { randomId, seededIds } from './ids'
import type { Slot } from './indexes'
import type { Change } from './liveQuery'
import { same } from './values'

export interface Commit {
  collection: Collection
  changes: Change<Doc>[]
}

export interface Written {
  collection: Collection
  id: string
  place: Slot<Doc>
  before: Doc | undefined
}

/**
 * Collections that change together. All writing happens inside `atomic`: if the work throws, everything that it has
 * written is undone. Watchers and listeners are informed once, when the outermost `atomic` ends.
 */
export class Store {
  readonly collections = new Map<string, Collection>()
  newId: () => string = randomId
  /** Called before a new record is written. If it throws, so does the work that adds the record. */
  checkNew: ((doc: Doc) => void) | undefined
  private written: Written[] | undefined
  private readonly listeners: ((commits: Commit[]) => void)[] = []

  collection<T extends Doc>(name: string, layout?: Layout): Collection<T> {
    const made = new Collection<T>(name, this, layout)
    this.collections.set(name, made as unknown as Collection)
    return made
  }

  onCommit(listener: (commits: Commit[]) => void): void {
    this.listeners.push(listener)
  }

  atomic<T>(work: () => T): T {
    const outermost = this.written === undefined
    const written = (this.written ??= [])
    const start = written.length
    try {
      const result = work()
      if (result instanceof Promise)
        throw new Error('Work on the store cannot wait: it would be seen half done')
      return result
    } catch (error) {
      this.takeBack(written.slice(start))
      throw error
    } finally {
      if (outermost) {
        this.written = undefined
        this.publish(written)
      }
    }
  }

  /**
   * Like `atomic`, but also returns the records that the work has written, and a function that undoes the work later.
   * Call `undo` inside an `atomic`, and undo the latest work first.
   */
  attempt<T>(work: () => T): { result: T; changes: Written[]; undo: () => void } {
    return this.atomic(() => {
      const { length } = this.written!
      const result = this.atomic(work)
      const steps = this.written!.slice(length)
      return { result, changes: firstOfEach(steps), undo: () => this.takeBack(steps) }
    })
  }

  /**
   * Records that `work` inserts get ids that follow from the seed, so that a simulated record keeps its id when the
   * real one arrives.
   */
  withIdsOf<T>(seed: string, work: () => T): T {
    const { newId } = this
    this.newId = seededIds(seed)
    try {
      return work()
    } finally {
      this.newId = newId
    }
  }

  private takeBack(steps: Written[]): void {
    for (const { collection, id, before } of steps.reverse()) this.put(collection, id, before)
  }

  write<T extends Doc>(collection: Collection<T>, id: string, doc: T | undefined): void {
    if (doc && !collection.get(id)) this.checkNew?.(doc)
    this.put(collection, id, doc)
  }

  private put<T extends Doc>(collection: Collection<T>, id: string, doc: T | undefined): void {
    if (!this.written) throw new Error(`${collection.name} can only be written inside atomic`)
    const before = collection.get(id)
    const place = collection.put(id, doc)
    this.written.push({ collection: collection as unknown as Collection, id, place, before })
  }

  private publish(written: Written[]): void {
    const changed = new Map<Collection, Change<Doc>[]>()
    for (const { collection, id, place, before } of firstOfEach(written)) {
      let changes = changed.get(collection)
      if (!changes) changed.set(collection, (changes = []))
      const after = place.doc
      if (before !== after && !same(before, after)) changes.push({ id, before, after })
    }
    const commits = Array.from(changed, ([collection, changes]) => ({ collection, changes })).filter(
      ({ changes }) => changes.length > 0,
    )
    for (const { collection, changes } of commits) collection.announce(changes)
    for (const collection of changed.keys()) collection.forget()
    if (commits.length > 0) for (const listener of this.listeners) listener(commits)
  }
}

/** The first write of each record. Only its `before` is the record as it was before all of the writes. */
function firstOfEach(written: Written[]): Written[] {
  const first = written.filter(({ place }) => {
    const isFirst = !place.isNoted
    place.isNoted = true
    return isFirst
  })
  for (const { place } of first) place.isNoted = false
  return first
}
