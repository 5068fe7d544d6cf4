import {
  createCipheriv,
  createDecipheriv,
  createHash,
  createHmac,
  randomBytes,
  timingSafeEqual,
} from 'node:crypto'
import { existsSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Settings } from '@backend/settings'
import type { Secret } from './shapes'

type KeySettings = Pick<Settings, 'secretsKey' | 'dataDir'>

const cipher = 'aes-256-gcm'

/** Encrypts a secret that has to be used again, and so cannot be kept as a hash. */
export function seal(secret: Secret, settings: KeySettings): string {
  const nonce = randomBytes(12)
  const sealing = createCipheriv(cipher, keyOf(settings), nonce)
  const content = Buffer.concat([sealing.update(secret), sealing.final()])
  return [nonce, sealing.getAuthTag(), content].map((part) => part.toString('base64url')).join('.')
}

/** Returns nothing if the secret was encrypted with another key, or has been tampered with. */
export function unseal(sealed: string, settings: KeySettings): string | undefined {
  const [nonce, tag, content] = sealed.split('.').map((part) => Buffer.from(part, 'base64url'))
  try {
    const opening = createDecipheriv(cipher, keyOf(settings), nonce!, { authTagLength: 16 }).setAuthTag(tag!)
    return Buffer.concat([opening.update(content!), opening.final()]).toString()
  } catch {
    return undefined
  }
}

/** A signature by which the backend recognises what it has given out itself. */
export function signatureOf(parts: string[], settings: KeySettings): string {
  return createHmac('sha256', keyOf(settings)).update(JSON.stringify(parts)).digest('base64url')
}

export function isSignatureOf(parts: string[], given: string, settings: KeySettings): boolean {
  const [one, other] = [Buffer.from(given), Buffer.from(signatureOf(parts, settings))]
  return one.length === other.length && timingSafeEqual(one, other)
}

function keyOf({ secretsKey, dataDir }: KeySettings): Buffer {
  return createHash('sha256')
    .update(secretsKey ?? keyOfFolder(dataDir))
    .digest()
}

/** The key for when the settings name none: each data folder gets one of its own, outside the database. */
function keyOfFolder(dataDir: string): string {
  const file = join(dataDir, 'secrets.key')
  // A full disk leaves an empty file, and anybody could forge signatures with an empty key.
  const hasKey = existsSync(file) && statSync(file).size > 0
  // The key is on disk before anything is encrypted with it.
  if (!hasKey) writeFileSync(file, randomBytes(32).toString('hex'), { mode: 0o600, flush: true })
  return readFileSync(file, 'utf8')
}
