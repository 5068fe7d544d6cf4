import type Sqlite from 'libsql'
import { fromJson, toJson, type Collection, type Commit, type Doc, type Plain, type Store } from '@/store'
import { Shelf, without, type Bulk } from './bulky'
import { mostInMemory } from '../usage'
import { lockFolder, openRecords } from './opening'

const statements = {
  rowsAfter: 'SELECT place, collection, json, apart FROM records WHERE place > ? ORDER BY place',
  saveRow: `INSERT INTO records (collection, id, json, apart) VALUES (?, ?, ?, ?)
    ON CONFLICT (collection, id) DO UPDATE SET json = excluded.json, apart = excluded.apart`,
  removeRow: 'DELETE FROM records WHERE collection = ? AND id = ?',
  readBulk: 'SELECT json FROM bulky WHERE collection = ? AND id = ?',
  saveBulk: 'INSERT OR REPLACE INTO bulky (collection, id, json) VALUES (?, ?, ?)',
  removeBulk: 'DELETE FROM bulky WHERE collection = ? AND id = ?',
}

/** So much is read at once when it starts: older folders may hold large records. */
const lettersAtOnce = 10_000_000
const rowsAtOnce = 1000

/** So many letters stay at hand after they were read. */
const lettersAtHand = 20_000_000

type Row = [place: number, collection: string, json: string, apart: string | null]

/**
 * Keeps the store's records on disk, one row each, as JSON that any tool can read. The store answers all questions from
 * memory; this is only asked at the start, and for the bulky fields.
 */
export class Database {
  private readonly lock: Sqlite.Database
  private readonly sqlite: Sqlite.Database
  private readonly sql: Record<keyof typeof statements, Sqlite.Statement>
  private readonly shelves = new Map<Collection, Shelf>()
  private readonly atHand = new Map<Bulk, Plain>()
  private handLetters = 0

  constructor(folder: string) {
    this.lock = lockFolder(folder)
    try {
      this.sqlite = openRecords(folder)
    } catch (error) {
      this.lock.close()
      throw error
    }
    const prepared = Object.entries(statements).map(([name, text]) => [name, this.sqlite.prepare(text)])
    this.sql = Object.fromEntries(prepared) as typeof this.sql
  }

  /** Fills a store that nobody watches yet, a few rows at a time; true when there was anything. */
  load(store: Store): boolean {
    let last = 0
    for (let rows; (rows = this.rowsAfter(last)).length > 0; last = rows.at(-1)![0])
      this.loadRows(store, rows)
    for (const collection of store.collections.values()) {
      const shelf = this.shelfOf(collection)
      collection.admit = (doc, before) => shelf.admit(doc, before)
    }
    return last > 0
  }

  private rowsAfter(last: number): Row[] {
    const rows: Row[] = []
    let letters = 0
    for (const row of this.sql.rowsAfter.raw().iterate(last) as Iterable<Row>) {
      rows.push(row)
      letters += row[2].length
      if (letters > lettersAtOnce || rows.length === rowsAtOnce) break
    }
    return rows
  }

  private loadRows(store: Store, rows: Row[]): void {
    const pathsOf = new Map<string, string[]>()
    const moved: Commit[] = []
    for (const [, name, json, apart] of rows) {
      // A collection that the application no longer knows stays on disk, untouched.
      const collection = store.collections.get(name)
      if (!collection) continue
      const stored = fromJson(json) as Doc
      const id = stored._id
      let doc = stored
      if (apart) {
        if (!pathsOf.has(apart)) pathsOf.set(apart, apart.split(','))
        this.shelfOf(collection).attach(stored, { id, paths: pathsOf.get(apart)!, values: undefined })
      }
      // A field may have been declared bulky since the row was written, or be larger than is kept in memory now.
      if (collection.bulky.length > 0 || json.length > mostInMemory)
        doc = this.shelfOf(collection).admit(stored, stored)!
      if (doc !== stored) moved.push({ collection, changes: [{ id, before: stored, after: doc }] })
      collection.put(id, doc)
    }
    if (moved.length > 0) this.save(moved)
  }

  private shelfOf(collection: Collection): Shelf {
    let shelf = this.shelves.get(collection)
    if (!shelf) {
      shelf = new Shelf(collection.bulky, (bulk) => this.valuesOf(collection.name, bulk))
      this.shelves.set(collection, shelf)
    }
    return shelf
  }

  private valuesOf(name: string, bulk: Bulk): Plain {
    const known = this.atHand.get(bulk)
    if (known) return known
    try {
      const { json } = this.sql.readBulk.get(name, bulk.id) as { json: string }
      const values = fromJson(json) as Plain
      if ((this.handLetters += json.length) > lettersAtHand) {
        this.atHand.clear()
        this.handLetters = json.length
      }
      this.atHand.set(bulk, values)
      return values
    } catch (cause) {
      throw new Error(`A part of the record ${bulk.id} in "${name}" can't be read`, { cause })
    }
  }

  /** Everything that has changed since the last time: all of it, or nothing. */
  save(commits: Commit[]): void {
    this.sqlite.exec('BEGIN')
    try {
      for (const { collection, changes } of commits) {
        for (const change of changes) this.saveRecord(collection, change)
      }
      this.sqlite.exec('COMMIT')
    } catch (error) {
      // A full disk has ended it already.
      if (this.sqlite.inTransaction) this.sqlite.exec('ROLLBACK')
      throw error
    }
    for (const { collection, changes } of commits) {
      const shelf = this.shelves.get(collection)
      if (shelf) for (const { id } of changes) shelf.release(collection.get(id))
    }
  }

  private saveRecord(collection: Collection, { id, before, after: doc }: Commit['changes'][number]): void {
    const { name } = collection
    const shelf = this.shelves.get(collection)
    const bulk = doc && shelf?.bulkOf(doc)
    if (!doc) this.sql.removeRow.run(name, id)
    else if (!bulk) this.sql.saveRow.run(name, id, toJson(doc), null)
    else this.sql.saveRow.run(name, id, toJson(without(doc, bulk.paths)), bulk.paths.join())
    if (bulk?.values) this.sql.saveBulk.run(name, id, toJson(bulk.values))
    else if (before && shelf && !bulk) this.sql.removeBulk.run(name, id)
  }

  close(): void {
    try {
      // People copy `records.db` alone from a folder at rest.
      this.sqlite.exec('PRAGMA wal_checkpoint(TRUNCATE)')
    } catch {
      // On a full disk the changes stay beside it, and the next start reads them there.
    }
    this.sqlite.close()
    this.lock.close()
  }
}
