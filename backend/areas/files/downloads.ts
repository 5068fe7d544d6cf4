import { createReadStream } from 'node:fs'
import { stat } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { pipeline } from 'node:stream/promises'
import {
  maySeeFile,
  ownId,
  teamOf,
  unknownType,
  type Caller,
  type Collections,
  type FileCollection,
  type FileVersion,
  type StoredFile,
} from '@/records'
import type { FileFolder } from './folder'

const address = /^\/cdn\/storage\/(Images|Documents|VoiceNotes)\/(\w+)\/(original|bigSize|thumbnail)\/\2$/

/**
 * Sends a stored file. A file that doesn't exist and one that the caller may not see are answered in the same way.
 * Returns false if somebody has followed a link to such a file: then the application's own page says that it can't be
 * shown.
 */
export async function sendFile(
  folder: FileFolder,
  store: Collections,
  caller: Caller,
  request: IncomingMessage,
  response: ServerResponse,
): Promise<boolean> {
  const [, collection, id = '', version] = address.exec(request.url!.split('?')[0]!) ?? []
  const file = collection && store[collection as FileCollection].get(id)
  const maySee = file && maySeeFile(caller, collection as FileCollection, file, store)
  const shown = maySee && versionFor(caller, file, version as FileVersion)
  const path = shown && (await folder.find(file, shown))
  if (!path) {
    if (request.headers.accept?.includes('text/html')) return false
    response.writeHead(404).end()
    return true
  }
  response.setHeader('cache-control', cachingOf(collection as FileCollection, file))
  response.setHeader('etag', `"${id}"`)
  if (request.headers['if-none-match'] === `"${id}"`) {
    response.writeHead(304).end()
    return true
  }
  const mime = path === folder.pathOf(id) ? file.mime : 'image/webp'
  await sendFromDisk(path, mime, file.name, request, response)
  return true
}

/**
 * How long a browser may keep a file. Files never change, but another person may use the same device later, and the
 * right to see a file can be taken away.
 */
function cachingOf(collection: FileCollection, { meta }: StoredFile): string {
  if (collection === 'Documents') return 'no-store'
  const { type, clientId, conversation, groupId, from } = meta
  if (!clientId && !conversation && !groupId && !from) return 'private, max-age=31536000, immutable'
  // Profile photos are kept for a day, because lists show many of them.
  return type === 'profilePhoto' ? 'private, max-age=86400' : 'private, no-cache'
}

/**
 * The version that the caller gets. An original photo may hold the place where it was taken, so only its owner and
 * the team's staff get it.
 */
function versionFor(caller: Caller, { owner, team }: StoredFile, version: FileVersion): FileVersion {
  const mayHaveOriginal = owner === ownId(caller) || team === teamOf(caller)
  return version === 'original' && !mayHaveOriginal ? 'bigSize' : version
}

export async function sendFromDisk(
  path: string,
  mime: string,
  name: string,
  request: IncomingMessage,
  response: ServerResponse,
): Promise<void> {
  const { size } = await stat(path)
  const range = rangeOf(request.headers.range, size)
  if (!range) {
    response.writeHead(416, { 'content-range': `bytes */${size}` }).end()
    return
  }
  const { start, end } = range
  // Some players only accept status 206 for a range, even if they ask for the whole file.
  const isPart = request.headers.range?.startsWith('bytes=')
  const isDownload = mime === unknownType || request.url!.endsWith('?download=true')
  response.writeHead(isPart ? 206 : 200, {
    'content-type': mime,
    'content-length': end - start + 1,
    'accept-ranges': 'bytes',
    ...(isPart && { 'content-range': `bytes ${start}-${end}/${size}` }),
    // Files of unknown types are downloaded, never opened: a page or a drawing with a script would run with the
    // rights of this application.
    'content-disposition': `${isDownload ? 'attachment' : 'inline'}; filename*=UTF-8''${encoded(name)}`,
    'x-content-type-options': 'nosniff',
    vary: 'cookie',
  })
  if (request.method === 'HEAD' || size === 0) {
    response.end()
    return
  }
  // A player closes the connection when somebody stops watching. That is no error.
  await pipeline(createReadStream(path, { start, end }), response).catch(() => response.destroy())
}

/**
 * The first and last byte that were asked for: the whole file without a valid header, undefined if the range lies
 * beyond the file's end.
 */
function rangeOf(header: string | undefined, size: number): { start: number; end: number } | undefined {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? []
  if (!first && !last) return { start: 0, end: size - 1 }
  const start = first ? Number(first) : Math.max(size - Number(last), 0)
  const end = first && last ? Math.min(Number(last), size - 1) : size - 1
  return start <= end ? { start, end } : undefined
}

/**
 * Encodes a file name for the header. A text with half of a surrogate pair would make `encodeURIComponent` throw, so
 * it goes through a buffer, which replaces that half.
 */
function encoded(name: string): string {
  const letters = encodeURIComponent(Buffer.from(name).toString())
  return letters.replace(/['()*]/g, (letter) => `%${letter.charCodeAt(0).toString(16)}`)
}
