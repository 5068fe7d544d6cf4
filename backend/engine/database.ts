import { mkdirSync } from 'node:fs'
import { join } from 'node:path'
import Sqlite from 'libsql'
import { fromJson, toJson, type Commit, type Doc, type Store } from '@/store'

/**
 * Keeps the store's records on disk, one row each, as JSON that any tool can read. The store answers all questions from
 * memory; this is only asked at the start.
 */
export class Database {
  private readonly lock: Sqlite.Database
  private readonly sqlite: Sqlite.Database
  private readonly saveRow: Sqlite.Statement
  private readonly removeRow: Sqlite.Statement

  constructor(folder: string) {
    mkdirSync(folder, { recursive: true })
    this.lock = lockOf(folder)
    this.sqlite = new Sqlite(join(folder, 'records.db'))
    this.sqlite.exec('PRAGMA journal_mode = WAL')
    // What has been answered must outlive a power cut.
    this.sqlite.exec('PRAGMA synchronous = FULL')
    this.sqlite.exec(
      'CREATE TABLE IF NOT EXISTS records (place INTEGER PRIMARY KEY, collection TEXT, id TEXT, json TEXT, UNIQUE (collection, id))',
    )
    this.saveRow = this.sqlite.prepare(
      'INSERT INTO records (collection, id, json) VALUES (?, ?, ?) ON CONFLICT (collection, id) DO UPDATE SET json = excluded.json',
    )
    this.removeRow = this.sqlite.prepare('DELETE FROM records WHERE collection = ? AND id = ?')
  }

  /** Fills the store; true when there was anything. */
  load(store: Store): boolean {
    const rows = this.sqlite.prepare('SELECT collection, id, json FROM records ORDER BY place').all() as {
      collection: string
      id: string
      json: string
    }[]
    store.atomic(() => {
      for (const { collection, id, json } of rows) {
        // A collection that the application no longer knows stays on disk, untouched.
        const known = store.collections.get(collection)
        if (known) store.write(known, id, fromJson(json) as Doc)
      }
    })
    return rows.length > 0
  }

  /** All of it, or nothing. */
  save(commits: Commit[]): void {
    this.sqlite.exec('BEGIN')
    try {
      for (const { collection, changes } of commits) {
        for (const { id, after } of changes) {
          if (after) this.saveRow.run(collection.name, id, toJson(after))
          else this.removeRow.run(collection.name, id)
        }
      }
      this.sqlite.exec('COMMIT')
    } catch (error) {
      this.sqlite.exec('ROLLBACK')
      throw error
    }
  }

  close(): void {
    this.sqlite.close()
    this.lock.close()
  }
}

/** Two backends on one data folder would not see what the other keeps in memory. However one ends, its lock goes too. */
function lockOf(folder: string): Sqlite.Database {
  const lock = new Sqlite(join(folder, 'lock.db'))
  try {
    lock.exec('BEGIN EXCLUSIVE')
  } catch {
    throw new Error(`A backend is already running on the data in ${folder}.`)
  }
  return lock
}
