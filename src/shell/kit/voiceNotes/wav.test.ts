/*
 * Checks the bytes of a finished sound file against the WAV layout, and that durations are rounded
 * down.
 */
import { expect, test } from 'vitest'
import { durationText, wavFile } from './wav'

test.each([
  [0.9, '00:00'],
  [75.2, '01:15'],
  [3725, '02:05'],
])('%d seconds read %s', (seconds, text) => {
  expect(durationText(seconds)).toBe(text)
})

test('the pieces of a take follow each other in one file', async () => {
  const file = wavFile([Int16Array.of(1, -2), Int16Array.of(3)], 48_000)
  const view = new DataView(await file.arrayBuffer())
  const letters = (at: number) => String.fromCharCode(...new Uint8Array(view.buffer, at, 4))
  expect([letters(0), letters(8), letters(36)]).toEqual(['RIFF', 'WAVE', 'data'])
  // Three samples of two bytes make 6 bytes of sound, so the file has 44 + 6 = 50 bytes, and
  // offset 4 holds 50 - 8 = 42.
  expect([view.getUint32(4, true), view.getUint32(40, true), file.size]).toEqual([42, 6, 50])
  expect([view.getUint16(22, true), view.getUint32(24, true)]).toEqual([1, 48_000])
  expect([44, 46, 48].map((at) => view.getInt16(at, true))).toEqual([1, -2, 3])
})
