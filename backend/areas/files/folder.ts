import { mkdirSync } from 'node:fs'
import { open, readdir, rm, stat } from 'node:fs/promises'
import { join } from 'node:path'
import { FileStore } from '@tus/file-store'
import { headLength, mediaType, type FileVersion } from '@/records'
import { dayMs } from '@backend/engine'

/** One for each folder: every new one makes it again in the background, and throws where nobody can catch it. */
const stores = new Map<string, FileStore>()

/** An upload whose bytes have all arrived. */
export interface Arrived {
  size: number
  mime: string
}

/**
 * Where the bytes lie: one file an upload, named by its id alone, since anybody may choose the name that he uploads.
 * Smaller versions of a picture stand beside it.
 */
export class FileFolder {
  /** Writes uploads piece by piece, with a note beside each of how much is to come and from whom. */
  readonly uploads: FileStore
  private readonly path: string

  constructor(dataDir: string) {
    this.path = join(dataDir, 'files')
    mkdirSync(this.path, { recursive: true })
    this.uploads = stores.get(this.path) ?? new FileStore({ directory: this.path })
    stores.set(this.path, this.uploads)
  }

  pathOf(id: string, version: FileVersion = 'original'): string {
    return join(this.path, version === 'original' ? id : `${id}.${version}`)
  }

  /** The account that an upload comes from; nothing for an id without one. */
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

  /** Removes uploads that were given up, and what is left of files whose record is gone. */
  async tidy(isStored: (id: string) => boolean): Promise<void> {
    for (const name of await readdir(this.path)) {
      if (isStored(name.split('.')[0]!)) continue
      const path = join(this.path, name)
      // oxlint-disable-next-line quelvo/one-clock -- the disk goes by the machine's time
      if (Date.now() - (await stat(path)).mtimeMs > dayMs) await rm(path, { force: true })
    }
  }
}
