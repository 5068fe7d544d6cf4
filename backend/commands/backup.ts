import { existsSync } from 'node:fs'
import { chmod, cp, mkdir, readdir, rename, rm } from 'node:fs/promises'
import { join, relative, resolve } from 'node:path'
import { copyRecords, recordsIn } from '@backend/engine/disk/opening'

/** Files that are not copied: those of the running backend, and the database, which is copied in its own way. */
const leftOut = /^(records\.db|lock\.db|running\.json)/

/** Copies a data folder. A running backend can go on working meanwhile. */
export async function backUp(dataDir: string, to: string | undefined): Promise<string> {
  if (!to) throw new Error('npm run backup -- FOLDER   copies all records and files into a new folder')
  const target = resolve(to)
  if (!existsSync(recordsIn(dataDir))) throw new Error(`There are no data in ${dataDir} yet.`)
  if (!relative(dataDir, target).startsWith('..'))
    throw new Error('A backup has to lie outside the data folder.')
  await mkdir(target, { recursive: true, mode: 0o700 })
  if ((await readdir(target)).length > 0) throw new Error(`${target} is not empty. Name a new folder.`)
  // If the folder existed before, other users may be able to read it.
  await chmod(target, 0o700)

  try {
    await copyFolder(dataDir, target)
  } catch (error) {
    await rm(target, { recursive: true, force: true })
    throw error
  }
  return `Everything in ${dataDir} is copied to ${target}`
}

/**
 * Copies the records first, so that all files to which they refer exist already. The copy gets its final name last,
 * so an unfinished backup can't be mistaken for a whole one.
 */
async function copyFolder(from: string, to: string): Promise<void> {
  const unfinished = join(to, 'unfinished.db')
  copyRecords(from, unfinished)
  for (const name of await readdir(from)) {
    if (leftOut.test(name)) continue
    await cp(join(from, name), join(to, name), { recursive: true, preserveTimestamps: true })
  }
  await rename(unfinished, recordsIn(to))
}
