/*
 * Checks that a signature made with one key fails under another, using a key file in a temporary
 * folder.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { isSignatureOf, signatureOf } from './secrets'

test('nobody can forge a signature when a full disk has left an empty key', () => {
  const dataDir = mkdtempSync(join(tmpdir(), 'secrets-'))
  writeFileSync(join(dataDir, 'secrets.key'), '')
  const settings = { dataDir, secretsKey: undefined }
  expect(isSignatureOf(['tag'], signatureOf(['tag'], { dataDir, secretsKey: '' }), settings)).toBe(false)
  // Signing and checking each read the key anew, so they agree only if it stays in its file.
  expect(isSignatureOf(['tag'], signatureOf(['tag'], settings), settings)).toBe(true)
  rmSync(dataDir, { recursive: true })
})
