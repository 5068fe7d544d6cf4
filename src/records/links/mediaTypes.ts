/** How the files begin that a browser can show or play: type, position, and the bytes there as Latin letters. */
const beginnings: [type: string, at: number, bytes: string][] = [
  ['image/jpeg', 0, '\xff\xd8\xff'],
  ['image/png', 0, '\x89PNG\r\n\x1a\n'],
  ['image/gif', 0, 'GIF8'],
  ['image/webp', 8, 'WEBP'],
  ['image/avif', 4, 'ftypavif'],
  ['image/avif', 4, 'ftypavis'],
  ['image/heic', 4, 'ftyphei'],
  ['image/heic', 4, 'ftypmif1'],
  ['video/quicktime', 4, 'ftypqt'],
  ['video/quicktime', 4, 'moov'],
  ['audio/mp4', 4, 'ftypM4A'],
  ['video/mp4', 4, 'ftyp'],
  ['video/webm', 0, '\x1aE\xdf\xa3'],
  ['video/x-msvideo', 8, 'AVI '],
  ['video/x-ms-wmv', 0, '0&\xb2u\x8ef\xcf\x11'],
  ['video/mpeg', 0, '\0\0\x01\xba'],
  ['video/mpeg', 0, '\0\0\x01\xb3'],
  ['audio/wav', 8, 'WAVE'],
  ['audio/ogg', 0, 'OggS'],
  ['audio/mpeg', 0, 'ID3'],
  ['audio/mpeg', 0, '\xff\xfb'],
  ['application/pdf', 0, '%PDF-'],
]

export const unknownType = 'application/octet-stream'

/** How many bytes at the start of a file are needed to tell its type. */
export const headLength = 16

/** What a file really is, whatever its name says. */
export function mediaType(head: Uint8Array): string {
  const letters = String.fromCharCode(...head.subarray(0, headLength))
  return beginnings.find(([, at, bytes]) => letters.startsWith(bytes, at))?.[0] ?? unknownType
}
