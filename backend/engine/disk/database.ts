import type Sqlite from 'libsql'
import {
  fromJson,
  toJson,
  valueAt,
  type Collection,
  type Commit,
  type Doc,
  type Plain,
  type Store,
} from '@/store'
import { BulkyFields, without, type Bulk } from './bulky'
import { mostInMemory } from '../usage'
import { lockFolder, openRecords } from './opening'

const statements = {
  rowsAfter: 'SELECT place, collection, json, apart FROM records WHERE place > ? ORDER BY place LIMIT 100',
  saveRow: `INSERT INTO records (collection, id, json, apart) VALUES (?, ?, ?, ?)
    ON CONFLICT (collection, id) DO UPDATE SET json = excluded.json, apart = excluded.apart`,
  removeRow: 'DELETE FROM records WHERE collection = ? AND id = ?',
  readBulk: 'SELECT json FROM bulky WHERE collection = ? AND id = ?',
  saveBulk: 'INSERT OR REPLACE INTO bulky (collection, id, json) VALUES (?, ?, ?)',
  removeBulk: 'DELETE FROM bulky WHERE collection = ? AND id = ?',
}

/** When records of an older folder have to be written in a new form, this much is saved at once. */
const mostMoved = { rows: 100, letters: 10_000_000 }

/** This many characters of bulky fields stay in memory after they were read. */
const lettersAtHand = 20_000_000

type Row = [place: number, collection: string, json: string, apart: string | null]

const lists = new Map<string, string[]>()

/** All records that have the same fields apart share one list. */
function pathsIn(apart: string): string[] {
  if (!lists.has(apart)) lists.set(apart, apart.split(','))
  return lists.get(apart)!
}

/**
 * Keeps the store's records on disk, one row each, as JSON that any tool can read. The store answers all questions from
 * memory; this is only asked at the start, and for the bulky fields.
 */
export class Database {
  private readonly lock: Sqlite.Database
  private readonly sqlite: Sqlite.Database
  private readonly sql: Record<keyof typeof statements, Sqlite.Statement>
  private readonly shelves = new Map<Collection, BulkyFields>()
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
    let letters = 0
    const moved: Commit[] = []
    const nextRows = () => this.sql.rowsAfter.raw().all(last) as Row[]
    for (let rows = nextRows(); rows.length > 0; rows = nextRows()) {
      for (const row of rows) {
        const change = this.loadRow(store, row)
        if (!change) continue
        moved.push(change)
        letters += row[2].length
        if (moved.length < mostMoved.rows && letters < mostMoved.letters) continue
        this.save(moved.splice(0))
        letters = 0
      }
      last = rows.at(-1)![0]
    }
    if (moved.length > 0) this.save(moved)
    for (const collection of store.collections.values()) {
      const shelf = this.shelfOf(collection)
      collection.toStoredForm = (doc, before) => shelf.toStoredForm(doc, before)
    }
    return last > 0
  }

  /** Returns a change if the record has to be written in another form. */
  private loadRow(store: Store, [, name, json, apart]: Row): Commit | undefined {
    // A collection that the application no longer knows stays on disk, untouched.
    const collection = store.collections.get(name)
    if (!collection) return undefined
    const stored = fromJson(json) as Doc
    const id = stored._id
    let doc = stored
    if (apart) this.shelfOf(collection).addGetters(stored, { id, paths: pathsIn(apart), values: undefined })
    // Since the row was written, a field or only a part of it may have been declared bulky, or be larger than is kept in
    // memory now.
    const isThere = (path: string) => valueAt(stored, path) !== undefined
    if (apart || json.length > mostInMemory || collection.bulky.some(isThere)) {
      try {
        doc = this.shelfOf(collection).toStoredForm(stored, stored)!
      } catch {
        // The disk has lost what lay apart. The record stays as it is, and fails only where that is read.
      }
    }
    collection.put(id, doc)
    return doc === stored ? undefined : { collection, changes: [{ id, before: stored, after: doc }] }
  }

  private shelfOf(collection: Collection): BulkyFields {
    let shelf = this.shelves.get(collection)
    if (!shelf) {
      shelf = new BulkyFields(collection.bulky, (bulk) => this.valuesOf(collection.name, bulk))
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

  /** Saves all of these changes, or none. */
  save(commits: Commit[]): void {
    this.sqlite.exec('BEGIN')
    try {
      for (const { collection, changes } of commits) {
        for (const change of changes) this.saveRecord(collection, change)
      }
      this.sqlite.exec('COMMIT')
    } catch (error) {
      // A full disk has ended the transaction already.
      if (this.sqlite.inTransaction) this.sqlite.exec('ROLLBACK')
      throw error
    }
    for (const { collection, changes } of commits) {
      const shelf = this.shelves.get(collection)
      if (shelf) for (const { id, after } of changes) shelf.forgetSavedValues(after, collection.get(id))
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
