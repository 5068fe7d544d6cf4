import { existsSync, mkdirSync } from 'node:fs'
import { mkdir, open, readdir, rename, rm, stat, utimes } from 'node:fs/promises'
import { join } from 'node:path'
import { FileStore } from '@tus/file-store'
import { headLength, mediaType, type FileVersion, type StoredFile } from '@/records'
import { dayMs } from '@backend/engine'

/**
 * There is one `FileStore` for each folder: its constructor creates the folder in the background, and an error there
 * could not be caught.
 */
const stores = new Map<string, FileStore>()

const keptAsideMs = 30 * dayMs

/** An upload whose bytes have all arrived. */
export interface Arrived {
  size: number
  mime: string
}

/**
 * The folder that holds the contents of files. Each upload is one file, named by its id alone, since people can give
 * their files any name. The smaller versions of a picture lie beside it.
 */
export class FileFolder {
  /** Writes uploads piece by piece. A note beside each says how large it will be and who uploads it. */
  readonly uploads: FileStore
  private readonly path: string
  private readonly aside: string
  /** Missing files that the log has reported already. */
  private readonly missing = new Set<string>()

  constructor(dataDir: string) {
    this.path = join(dataDir, 'files')
    this.aside = join(dataDir, 'files-put-aside')
    mkdirSync(this.path, { recursive: true })
    this.uploads = stores.get(this.path) ?? new FileStore({ directory: this.path })
    stores.set(this.path, this.uploads)
  }

  pathOf(id: string, version: FileVersion = 'original'): string {
    return join(this.path, version === 'original' ? id : `${id}.${version}`)
  }

  /** The account that has begun an upload; undefined if there is no such upload. */
  async uploaderOf(id: string): Promise<string | undefined> {
    if (!/^\w+$/.test(id)) return undefined
    const upload = await this.uploads.getUpload(id).catch(() => undefined)
    return upload?.metadata?.userId ?? undefined
  }

  async arrived(id: string): Promise<Arrived | undefined> {
    const { size, offset } = await this.uploads.getUpload(id)
    if (size === undefined || offset !== size) return undefined
    const file = await open(this.pathOf(id))
    try {
      const { buffer, bytesRead } = await file.read(Buffer.alloc(headLength), 0, headLength, 0)
      return { size, mime: mediaType(buffer.subarray(0, bytesRead)) }
    } finally {
      await file.close()
    }
  }

  /**
   * Resolves when a file and its versions are safely on disk, as their record will be. Flushing them together costs
   * little more than one, since the file system writes them in one go.
   */
  async flush(id: string): Promise<void> {
    const names = [id, `${id}.json`, `${id}.bigSize`, `${id}.thumbnail`]
    const paths = names.map((name) => join(this.path, name))
    await Promise.all(paths.filter(existsSync).map(flushed))
    // The names of the files are a part of the folder, so it is flushed too.
    await flushed(this.path)
  }

  /** The path of a version of a file, if the file is complete. Files that are no pictures have only the original. */
  async find({ _id, size }: StoredFile, version: FileVersion): Promise<string | undefined> {
    const isSmall = version !== 'original' && existsSync(this.pathOf(_id, version))
    const path = this.pathOf(_id, isSmall ? version : 'original')
    const there = await stat(path).catch(() => undefined)
    if (there && there.size === (isSmall ? await pictureLength(path) : size)) return path
    if (!this.missing.has(path))
      console.error(`${path} is missing, or has lost a part. A backup may have it.`)
    this.missing.add(path)
    return undefined
  }

  /**
   * Moves files without a record to another folder: uploads that were given up, and files whose record was removed.
   * If a backup brings the record back, its file is moved back too. After some weeks the files are deleted, but not
   * while the machine's clock may be wrong.
   */
  async tidy(isStored: (id: string) => boolean, isClockDoubted = false): Promise<void> {
    const isNamed = (name: string) => isStored(name.split('.')[0]!)
    await mkdir(this.aside, { recursive: true })
    for (const name of await readdir(this.path)) {
      const path = join(this.path, name)
      if (isNamed(name) || (await ageOf(path)) < dayMs) continue
      // The file's age counts from here on, so it tells how long the file has been put aside.
      await utimes(path, diskTime() / 1000, diskTime() / 1000)
      await rename(path, join(this.aside, name))
    }
    for (const name of await readdir(this.aside)) {
      const path = join(this.aside, name)
      if (isNamed(name)) await rename(path, join(this.path, name))
      else if (!isClockDoubted && (await ageOf(path)) > keptAsideMs) await rm(path)
    }
  }
}

async function flushed(path: string): Promise<void> {
  const file = await open(path)
  try {
    await file.sync()
  } finally {
    await file.close()
  }
}

/** The length that a picture's header names. The smaller versions are WebP files, and no record holds their sizes. */
async function pictureLength(path: string): Promise<number | undefined> {
  const file = await open(path)
  try {
    const { buffer, bytesRead } = await file.read(Buffer.alloc(8), 0, 8, 0)
    return bytesRead === 8 ? buffer.readUInt32LE(4) + 8 : undefined
  } finally {
    await file.close()
  }
}

// oxlint-disable-next-line quelvo/one-clock -- the disk goes by the machine's time
const diskTime = () => Date.now()

async function ageOf(path: string): Promise<number> {
  return diskTime() - (await stat(path)).mtimeMs
}
