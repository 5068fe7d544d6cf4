import { refuse } from '@/records'
import type { Commit, Doc } from '@/store'

/**
 * Knows when each record was last changed, to catch whoever writes back what he has not heard of. A record that nobody
 * has touched since the backend started is taken as known.
 */
export class RecordVersions {
  /** Rises with every commit, across restarts too. */
  latest = Date.now()
  private readonly changes = new WeakMap<Doc, { at: number; by?: string }>()
  private writer: string | undefined

  /** What the work changes is no news to that connection. */
  ofConnection(id: string, work: () => void): void {
    this.writer = id
    try {
      work()
    } finally {
      this.writer = undefined
    }
  }

  note(commits: Commit[]): void {
    this.latest = Math.max(this.latest + 1, Date.now())
    for (const { changes } of commits)
      for (const { after } of changes)
        if (after) this.changes.set(after, { at: this.latest, by: this.writer })
  }

  /** Refuses when somebody else has changed the record after `heard`. */
  refuseIfChangedSince(record: Doc, heard: number, connectionId: string): void {
    const last = this.changes.get(record)
    if (last && last.at > heard && last.by !== connectionId) refuse('changed-meanwhile')
  }
}
