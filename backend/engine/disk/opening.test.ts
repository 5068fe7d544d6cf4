/*
 * Runs the start of a data folder against real folders on disk. Each test gets a fresh temporary
 * folder, fills it through `use`, changes or copies it, and opens it again. Opening goes through
 * `Database`, so the lock, the checks of the records and the loading into a store all take part.
 */
import { mkdirSync, mkdtempSync, renameSync, rmSync, statSync, truncateSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import Sqlite from 'libsql'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { Store, type Commit, type Doc } from '@/store'
import { backUp } from '@backend/commands/backup'
import { Database } from './database'

let folder: string
beforeEach(() => void (folder = mkdtempSync(join(tmpdir(), 'opening-'))))
afterEach(() => rmSync(folder, { recursive: true }))

function open(path = folder) {
  const database = new Database(path)
  const store = new Store()
  // Has to come before `load`, which passes over rows of collections that the store doesn't know.
  const notes = store.collection<Doc & { text: string }>('notes')
  database.load(store)
  store.onCommit((commits: Commit[]) => database.save(commits))
  const write = (name: string, count: number) =>
    store.atomic(() => {
      for (let i = 0; i < count; i++) notes.insert({ _id: `${name} ${i}`, text: 'x'.repeat(200) })
    })
  return { notes, write, close: () => database.close() }
}

/**
 * With 2000 records of 200 letters each, the file is far longer than the 9000 bytes that one case
 * overwrites.
 */
function use(count = 2000): void {
  const { write, close } = open()
  write('first', count)
  // Frees the lock, or the next `open` would find the folder in use.
  close()
  mkdirSync(join(folder, 'files'), { recursive: true })
  writeFileSync(join(folder, 'files', 'photo'), 'bytes')
}

const records = () => join(folder, 'records.db')

test.each<[string, () => void, string]>([
  ['without its records', () => rmSync(records()), 'records are missing'],
  ['with empty records', () => truncateSync(records()), 'records are missing'],
  [
    'with nothing but the latest changes',
    () => {
      // Without `files`, only the leftover `-wal` can give the loss away.
      rmSync(join(folder, 'files'), { recursive: true })
      renameSync(records(), `${records()}-wal`)
    },
    'records are missing',
  ],
  ['that is damaged', () => writeFileSync(records(), 'x'.repeat(9000), { flag: 'r+' }), 'are damaged'],
  ['cut short', () => truncateSync(records(), statSync(records()).size / 2), 'are damaged'],
  [
    'with a damaged lock',
    () => writeFileSync(join(folder, 'lock.db'), 'x'.repeat(9000)),
    'delete this one file',
  ],
  ['of a newer version', () => void new Sqlite(records()).exec('PRAGMA user_version = 99'), 'newer version'],
])('a folder %s is refused in words, again and again', (_what, spoil, words) => {
  use()
  spoil()
  // The second attempt shows that a refusal leaves behind neither a held lock nor an empty
  // database that passes for a new folder.
  for (let i = 0; i < 2; i++) expect(open).toThrow(words)
})

test('a first start that was interrupted goes on', () => {
  // Leaves no records but a photo, which is accepted because `user_version` is already 1.
  use(0)
  expect(open().notes.count()).toBe(0)
})

test('a backup made while records are written holds them and the files, and stands in for the folder', async () => {
  use()
  const to = `${folder}-copy`
  const { write, close } = open()
  const copied = backUp(folder, to)
  write('later', 500)
  await copied
  await expect(backUp(folder, to)).rejects.toThrow('not empty')
  await expect(backUp(folder, join(folder, 'inside'))).rejects.toThrow('outside')
  close()
  const restored = open(to)
  // The 500 later records may have missed the copy; the first 2000 may not.
  expect(restored.notes.count()).toBeGreaterThanOrEqual(2000)
  expect(statSync(join(to, 'files', 'photo')).size).toBe(5)
  restored.close()
  rmSync(to, { recursive: true })
})
