import { spawnSync } from 'node:child_process'
import { accessSync, constants, existsSync, mkdirSync, readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'
import Sqlite from 'libsql'
import { CannotStart, codeOf, FolderInUse, isDiskFull } from '../failure'

/** Raise this when an older version could no longer read what is stored. */
const format = 1

/** `apart` names the fields that lie in the table `bulky`, with commas between them. */
const tables = `
  CREATE TABLE IF NOT EXISTS records (place INTEGER PRIMARY KEY, collection TEXT, id TEXT, json TEXT, apart TEXT, UNIQUE (collection, id));
  CREATE TABLE IF NOT EXISTS bulky (collection TEXT, id TEXT, json TEXT, UNIQUE (collection, id))`

/** Asks the index alone: reading what is apart would take a second for each gigabyte. */
const withoutBulk = `SELECT count(*) FROM records LEFT JOIN bulky USING (collection, id)
  WHERE apart IS NOT NULL AND bulky.id IS NULL`

/** What the backend writes itself. The operator's own files, such as legal pages, may belong to anybody. */
const written = ['lock.db', 'records.db', 'records.db-wal', 'files', 'files-put-aside', 'running.json']

export const recordsIn = (folder: string) => join(folder, 'records.db')

/**
 * Creates the folder if need be, and locks it: two backends on one folder would not see what the other keeps in
 * memory.
 */
export function lockFolder(folder: string): Sqlite.Database {
  const file = join(folder, 'lock.db')
  try {
    mkdirSync(folder, { recursive: true, mode: 0o700 })
    // A file that can only be read would be opened all the same, and would lock nobody out.
    for (const name of ['.', ...written]) refuseForeign(join(folder, name))
    const lock = new Sqlite(file)
    // The lock goes when its process ends, also after a crash.
    lock.exec('BEGIN EXCLUSIVE')
    return lock
  } catch (error) {
    if (error instanceof CannotStart) throw error
    if (codeOf(error) === 'SQLITE_BUSY')
      throw new FolderInUse(`A backend is already running on the data in ${folder}.`)
    if (codeOf(error) === 'SQLITE_NOTADB')
      throw new CannotStart(`${file} is damaged. It holds no data: delete this one file, and start again.`)
    throw unusable(folder, error)
  }
}

function refuseForeign(path: string): void {
  if (!existsSync(path)) return
  try {
    accessSync(path, constants.W_OK)
  } catch (error) {
    const { uid } = statSync(path)
    if (codeOf(error) === 'EROFS' || uid === process.getuid?.())
      throw new CannotStart(
        `${path} can only be read. Its disk may be mounted read-only, as after a failure.`,
      )
    const owner = spawnSync('id', ['-nu', `${uid}`], { encoding: 'utf8' }).stdout?.trim() || `user ${uid}`
    throw new CannotStart(
      `${path} belongs to ${owner}. The data folder, with all that is in it, has to belong to whoever starts this.`,
    )
  }
}

/** Opens the records of a folder, or says in a sentence why they had better not be used. */
export function openRecords(folder: string): Sqlite.Database {
  const file = recordsIn(folder)
  // This is checked before a database is created: the next start would take the empty one for that of a new folder.
  if (isMissing(file) && (existsSync(`${file}-wal`) || holdsFiles(folder))) throw withoutRecords(folder)
  const sqlite = new Sqlite(file)
  try {
    checkRecords(sqlite, folder)
  } catch (error) {
    sqlite.close()
    throw error instanceof CannotStart ? error : unusable(folder, error)
  }
  return sqlite
}

/** A sound copy, while somebody else may be writing. */
export function copyRecords(folder: string, to: string): void {
  const sqlite = new Sqlite(recordsIn(folder))
  try {
    sqlite.prepare('VACUUM INTO ?').run(to)
  } finally {
    sqlite.close()
  }
  const copy = new Sqlite(to)
  try {
    checkSound(copy)
  } finally {
    copy.close()
  }
}

const ask = (sqlite: Sqlite.Database, sql: string) =>
  Object.values(sqlite.prepare(sql).get() as object)[0] as unknown

function checkSound(sqlite: Sqlite.Database): void {
  const verdict = ask(sqlite, 'PRAGMA quick_check(1)')
  if (verdict !== 'ok') throw new Damaged(String(verdict))
}

function checkRecords(sqlite: Sqlite.Database, folder: string): void {
  const madeBy = Number(ask(sqlite, 'PRAGMA user_version'))
  if (madeBy > format)
    throw new CannotStart(
      `The data in ${folder} were last used by a newer version. Start that one, or put the backup from before the upgrade in their place.`,
    )
  checkSound(sqlite)
  sqlite.exec('PRAGMA journal_mode = WAL')
  // Changes that callers were told of must outlive a power cut.
  sqlite.exec('PRAGMA synchronous = FULL')
  sqlite.exec(tables)
  if (!ask(sqlite, "SELECT count(*) FROM pragma_table_info('records') WHERE name = 'apart'"))
    sqlite.exec('ALTER TABLE records ADD COLUMN apart TEXT')
  if (ask(sqlite, 'SELECT count(*) FROM records WHERE NOT json_valid(json)'))
    throw new Damaged('Some are no JSON')
  // This is skipped if `user_version` is set: then a first start was interrupted, which may have made files already.
  if (madeBy === 0 && !ask(sqlite, 'SELECT count(*) FROM records') && holdsFiles(folder))
    throw withoutRecords(folder)
  if (madeBy < format) sqlite.exec(`PRAGMA user_version = ${format}`)
  const unreadable = Number(ask(sqlite, withoutBulk))
  if (unreadable > 0)
    console.error(
      `Records in ${folder} that have lost a part: ${unreadable}. If this is a backup, take another one.`,
    )
}

function holdsFiles(folder: string): boolean {
  const files = join(folder, 'files')
  return existsSync(files) && readdirSync(files).length > 0
}

const withoutRecords = (folder: string) =>
  new CannotStart(
    `${folder} holds files, but their records are missing. Move the folder away and put a whole backup in its place, or name an empty DATA_DIR to begin anew.`,
  )

function unusable(folder: string, error: unknown): CannotStart {
  if (isDiskFull(error)) return new CannotStart(`The disk that holds ${folder} is full.`)
  const why = (error as Error).message.replace(/\s+/g, ' ')
  return new CannotStart(
    error instanceof Damaged || ['SQLITE_CORRUPT', 'SQLITE_NOTADB'].includes(codeOf(error))
      ? `The records in ${folder} are damaged. Move the folder away and put a backup in its place. (${why})`
      : `The data folder ${folder} can't be used: ${why}. Its disk has to be mounted, and it has to belong to whoever starts this.`,
  )
}

class Damaged extends Error {}

const isMissing = (file: string) => !existsSync(file) || statSync(file).size === 0
