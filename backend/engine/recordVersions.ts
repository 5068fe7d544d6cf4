import { refuse } from '@/records'
import type { Commit, Doc } from '@/store'

/**
 * Knows when each record was last changed, so that nobody overwrites a change that their page has not received. A
 * record that has not been changed since the backend started counts as received.
 */
export class RecordVersions {
  /** The number of the newest change. It rises with every commit, across restarts too. */
  latest = Date.now()
  private readonly changes = new WeakMap<Doc, { at: number; by?: string }>()
  private writer: string | undefined

  /** Notes that the changes made by `work` come from this connection, whose page therefore knows them. */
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
    const change = { at: this.latest, by: this.writer }
    for (const { changes } of commits)
      for (const { after } of changes) if (after) this.changes.set(after, change)
  }

  /**
   * Refuses if another connection has changed the record after `heard`, the newest change that the caller's page had
   * received.
   */
  refuseIfChangedSince(record: Doc, heard: number, connectionId: string): void {
    const last = this.changes.get(record)
    if (last && last.at > heard && last.by !== connectionId) refuse('changed-meanwhile')
  }
}
