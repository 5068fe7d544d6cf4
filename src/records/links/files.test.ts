/*
 * Checks `checkFile` at the exact size limit of several kinds of file and on types that a kind
 * does not take, and `mediaType` on the first bytes of a file.
 */
import { expect, test } from 'vitest'
import { checkFile, type FileCollection, type FileMeta } from './files'
import { mediaType } from './mediaTypes'

const mebibyte = 1024 * 1024

test.each<[FileCollection, FileMeta['type'], name: string, mime: string, largest: number]>([
  ['Images', 'liveSession', 'a.png', 'image/png', 10],
  ['Images', 'fromChat', 'a.jpg', 'image/jpeg', 10],
  ['Images', 'fromChat', 'a.MOV', 'video/quicktime', 20],
  ['Images', 'customAppVideo', 'a.mp4', 'video/mp4', 50],
  ['Images', 'customAppIcon', 'a.png', 'image/png', 10],
  ['Images', 'noteFileClient', 'a.zip', 'application/octet-stream', 50],
  ['Documents', undefined, 'a.html', 'application/octet-stream', 30],
  ['VoiceNotes', 'massiveVoiceChat', 'a.wav', 'audio/wav', 30],
])('%s %s %s %s: up to %i MB', (collection, type, name, mime, largest) => {
  // Returns a function because `expect` has to make the call itself to catch what it throws.
  const check = (size: number) => () => checkFile(collection, type, { name, size, mime })
  expect(check(largest * mebibyte)).not.toThrow()
  // One byte over is refused; the pattern fits both "file-too-large" and "document-too-large".
  expect(check(largest * mebibyte + 1)).toThrow(/too-large/)
})

test.each<[FileMeta['type'], mime: string, reason: string]>([
  ['liveSession', 'video/quicktime', 'not-a-picture'],
  ['fromChat', 'application/pdf', 'not-a-picture-or-video'],
])('%s is not for %s', (type, mime, reason) => {
  // With a size of 1 the size check passes, so the reason comes from the type.
  expect(() => checkFile('Images', type, { name: 'a.mov', size: 1, mime })).toThrow(reason)
})

test('the content tells what a file is', () => {
  const typeOf = (letters: string) => mediaType(Uint8Array.from(letters, (letter) => letter.charCodeAt(0)))
  expect(typeOf('\xff\xd8\xff\xe0')).toBe('image/jpeg')
  expect(typeOf('\0\0\0 ftypheic')).toBe('image/heic')
  // "isom" has no entry of its own and falls to the general "ftyp", which must therefore stay
  // below the longer ones.
  expect(typeOf('\0\0\0 ftypisom')).toBe('video/mp4')
  expect(typeOf('<svg xmlns="http')).toBe('application/octet-stream')
  expect(typeOf('')).toBe('application/octet-stream')
})
