import { refuse } from '@/records'
import type { Commit, Doc } from '@/store'

/**
 * Knows when each record was last changed, to catch whoever writes back what he has not heard of. A record that nobody
 * has touched since the backend started is taken as known.
 */
export class News {
  /** Rises with every commit, across restarts too. */
  latest = Date.now()
  private readonly changes = new WeakMap<Doc, number>()

  note(commits: Commit[]): void {
    this.latest = Math.max(this.latest + 1, Date.now())
    for (const { changes } of commits)
      for (const { after } of changes) if (after) this.changes.set(after, this.latest)
  }

  /** Refuses when the record has changed after `heard`. */
  expectHeard(record: Doc, heard: number): void {
    if ((this.changes.get(record) ?? 0) > heard) refuse('changed-meanwhile')
  }
}
