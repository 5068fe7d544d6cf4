/*
 * Compares the digest with Node's own SHA-256 for texts of various lengths.
 */
import { createHash } from 'node:crypto'
import { expect, test } from 'vitest'
import { digest } from './digest'

test.each([0, 1, 53, 54, 62, 200])('it is SHA-256, also around the end of a block (%i)', (length) => {
  // `ñ` takes two bytes, so 53 gives 55 bytes, the most that fit in one block with the padding.
  const text = `ñ${'x'.repeat(length)}`
  expect(digest(text)).toBe(createHash('sha256').update(text).digest('hex'))
})
