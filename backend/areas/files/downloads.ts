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
 * Answers alike when there is no such file and when the caller may not see it. Whoever follows a link to it is left to
 * the application's page that says so: then it answers false.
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

/** Nothing behind an address ever changes, but the next person at this device may not see it, and a right can be taken away. */
function cachingOf(collection: FileCollection, { meta }: StoredFile): string {
  if (collection === 'Documents') return 'no-store'
  const { type, clientId, conversation, groupId, from } = meta
  if (!clientId && !conversation && !groupId && !from) return 'private, max-age=31536000, immutable'
  // Lists are full of faces.
  return type === 'profilePhoto' ? 'private, max-age=86400' : 'private, no-cache'
}

/** A photo tells where it was taken: only its owner and those who work in the team get it as it was uploaded. */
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
  // Some players take nothing else for an answer, even when they ask for all of it.
  const isPart = request.headers.range?.startsWith('bytes=')
  const isDownload = mime === unknownType || request.url!.endsWith('?download=true')
  response.writeHead(isPart ? 206 : 200, {
    'content-type': mime,
    'content-length': end - start + 1,
    'accept-ranges': 'bytes',
    ...(isPart && { 'content-range': `bytes ${start}-${end}/${size}` }),
    // Only what a browser shows by itself opens here: a page or a drawing with a script would run as ours.
    'content-disposition': `${isDownload ? 'attachment' : 'inline'}; filename*=UTF-8''${encoded(name)}`,
    'x-content-type-options': 'nosniff',
    vary: 'cookie',
  })
  if (request.method === 'HEAD' || size === 0) {
    response.end()
    return
  }
  // Whoever stops watching closes the line: that is no failure.
  await pipeline(createReadStream(path, { start, end }), response).catch(() => response.destroy())
}

/** First and last byte that were asked for; the whole file when the header is none, nothing beyond its end. */
function rangeOf(header: string | undefined, size: number): { start: number; end: number } | undefined {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? []
  if (!first && !last) return { start: 0, end: size - 1 }
  const start = first ? Number(first) : Math.max(size - Number(last), 0)
  const end = first && last ? Math.min(Number(last), size - 1) : size - 1
  return start <= end ? { start, end } : undefined
}

/** As a header needs it; half a letter, which would throw, becomes a whole one on the way through the buffer. */
function encoded(name: string): string {
  const letters = encodeURIComponent(Buffer.from(name).toString())
  return letters.replace(/['()*]/g, (letter) => `%${letter.charCodeAt(0).toString(16)}`)
}
