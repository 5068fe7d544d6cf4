/**
 * Puts a 44-byte header in front of recorded samples, and separately turns seconds into text. The
 * samples go into the file unconverted, so the header must describe them exactly.
 */
const headerLength = 44

/** Makes a WAV file with one channel of 16-bit samples. */
export function wavFile(pieces: Int16Array<ArrayBuffer>[], sampleRate: number): Blob {
  const soundLength = pieces.reduce((sum, piece) => sum + piece.byteLength, 0)
  const header = new DataView(new ArrayBuffer(headerLength))
  const text = (at: number, letters: string) =>
    [...letters].forEach((letter, i) => header.setUint8(at + i, letter.charCodeAt(0)))
  text(0, 'RIFF')
  // This size leaves out the 8 bytes up to its own end.
  header.setUint32(4, headerLength - 8 + soundLength, true)
  text(8, 'WAVEfmt ')
  header.setUint32(16, 16, true)
  header.setUint16(20, 1, true)
  header.setUint16(22, 1, true)
  header.setUint32(24, sampleRate, true)
  // Bytes per second: one channel of two bytes per sample.
  header.setUint32(28, sampleRate * 2, true)
  header.setUint16(32, 2, true)
  header.setUint16(34, 16, true)
  text(36, 'data')
  header.setUint32(40, soundLength, true)
  return new Blob([header, ...pieces], { type: 'audio/wav' })
}

/** The duration as "mm:ss". Whole hours are left out. */
export function durationText(seconds: number): string {
  // Rounds down: 75.2 seconds give 1.25 and 15.2, so "01:15".
  const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0')
  return `${twoDigits((seconds % 3600) / 60)}:${twoDigits(seconds % 60)}`
}
