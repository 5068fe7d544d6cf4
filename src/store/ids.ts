import { digest } from './digest'

const alphabet = '23456789ABCDEFGHJKLMNPQRSTWXYZabcdefghijkmnopqrstuvwxyz'

/** Long enough never to meet twice. */
const length = 17

/** Asking the system for chance costs far more than an id does, so it is fetched for many at once. */
const chance = new Uint8Array(4096)
let unused = 0

function randomByte(): number {
  if (unused === 0) unused = crypto.getRandomValues(chance).length
  return chance[--unused]!
}

/** Letters and digits only, without those that people mix up. */
export function randomId(): string {
  let id = ''
  while (id.length < length) {
    // Bytes beyond the last whole round of the alphabet would favour its first letters.
    const byte = randomByte()
    if (byte < 220) id += alphabet[byte % 55]
  }
  return id
}

/** A caller chooses his call's id. Hashed with his account, no choice leads to the ids that somebody else has made. */
export function seedOf(userId: string | undefined, callId: string): string {
  return digest(`${userId ?? ''} ${callId}`).slice(0, 32)
}

/**
 * The ids that one call makes, the same wherever it runs: a simulated record keeps its id when the real one arrives.
 * Whoever knows the seed knows the ids, so they must never serve as a secret.
 */
export function seededIds(seed: string): () => string {
  let state = [0x9e3779b9, 0x243f6a88, 0xb7e15162, 1]
  const next = () => {
    // sfc32: small, fast, and with a period far beyond what a call will ever ask of it.
    let [a, b, c, count] = state as [number, number, number, number]
    const sum = (a + b + count) | 0
    count = (count + 1) | 0
    a = b ^ (b >>> 9)
    b = (c + (c << 3)) | 0
    c = (((c << 21) | (c >>> 11)) + sum) | 0
    state = [a, b, c, count]
    return sum >>> 0
  }
  for (const letter of seed) {
    state[0]! ^= letter.charCodeAt(0) * 0x01000193
    next()
  }
  for (let i = 0; i < 12; i++) next()
  return () => Array.from({ length }, () => alphabet[next() % 55]).join('')
}
