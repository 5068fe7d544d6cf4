import { Collection, type Doc } from './collection'
import { randomId } from './ids'
import type { Change } from './liveQuery'
import { same } from './values'

export interface Commit {
  collection: Collection
  changes: Change<Doc>[]
}

interface Written {
  collection: Collection
  id: string
  before: Doc | undefined
}

/**
 * Collections that change together. All writing happens inside `atomic`: it is kept whole, or undone whole when the
 * work throws, and whoever watches hears of it once, at the end.
 */
export class Store {
  readonly collections = new Map<string, Collection>()
  newId: () => string = randomId
  /** How often something was written: whoever compares it before and after knows whether work has changed anything. */
  writes = 0
  private written: Written[] | undefined
  private readonly listeners = new Set<(commits: Commit[]) => void>()

  collection<T extends Doc>(name: string, indexes?: readonly string[]): Collection<T> {
    const made = new Collection<T>(name, this, indexes)
    this.collections.set(name, made as unknown as Collection)
    return made
  }

  onCommit(listener: (commits: Commit[]) => void): () => void {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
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
      revert(written, start)
      throw error
    } finally {
      if (outermost) {
        this.written = undefined
        this.publish(written)
      }
    }
  }

  /** Runs the work, and hands back how to take it off again; both belong into one `atomic`. */
  attempt(work: () => void): () => void {
    const written = this.written
    if (!written) throw new Error('An attempt needs a surrounding atomic')
    const start = written.length
    this.atomic(work)
    const steps = written.slice(start)
    return () => {
      for (const { collection, id, before } of steps.reverse()) this.write(collection, id, before)
    }
  }

  write<T extends Doc>(collection: Collection<T>, id: string, doc: T | undefined): void {
    if (!this.written) throw new Error(`${collection.name} can only be written inside atomic`)
    const before = collection.put(id, doc)
    this.writes++
    this.written.push({ collection: collection as unknown as Collection, id, before })
  }

  private publish(written: Written[]): void {
    const first = new Map<Collection, Map<string, Doc | undefined>>()
    for (const { collection, id, before } of written) {
      let ids = first.get(collection)
      if (!ids) first.set(collection, (ids = new Map()))
      if (!ids.has(id)) ids.set(id, before)
    }
    const commits: Commit[] = []
    for (const [collection, ids] of first) {
      const changes: Change<Doc>[] = []
      for (const [id, before] of ids) {
        const after = collection.get(id)
        if (before !== after && !same(before, after)) changes.push({ id, before, after })
      }
      if (changes.length > 0) commits.push({ collection, changes })
    }
    if (commits.length === 0) return
    for (const { collection, changes } of commits) collection.announce(changes)
    for (const listener of this.listeners) listener(commits)
  }
}

function revert(written: Written[], start: number): void {
  while (written.length > start) {
    const { collection, id, before } = written.pop()!
    collection.put(id, before)
  }
}
