import { digest } from './digest'

const alphabet = '23456789ABCDEFGHJKLMNPQRSTWXYZabcdefghijkmnopqrstuvwxyz'

/** Long enough that two random ids are never the same. */
const length = 17

/**
 * Random bytes for many ids. They are fetched together, because each request to the system costs far more than an id.
 */
const chance = new Uint8Array(4096)
let unused = 0

function randomByte(): number {
  if (unused === 0) unused = crypto.getRandomValues(chance).length
  return chance[--unused]!
}

/** Consists of letters and digits, without those that people confuse. */
export function randomId(): string {
  let id = ''
  while (id.length < length) {
    // 220 is a multiple of the alphabet's 55 characters. With higher bytes its first characters would be more
    // frequent.
    const byte = randomByte()
    if (byte < 220) id += alphabet[byte % 55]
  }
  return id
}

/**
 * The browser chooses the id of a call, and the ids of new records follow from it. The account is hashed in, so that
 * nobody can choose a call id that leads to the ids of another account's records.
 */
export function seedOf(userId: string | undefined, callId: string): string {
  return digest(`${userId ?? ''} ${callId}`).slice(0, 32)
}

/**
 * Creates the ids of the records that one call inserts. They follow from the seed, so that a record which the page
 * has simulated keeps its id when the real one arrives. Anybody who knows the seed knows the ids: they must never
 * serve as a secret.
 */
export function seededIds(seed: string): () => string {
  let state = [0x9e3779b9, 0x243f6a88, 0xb7e15162, 1]
  const next = () => {
    // The random number generator sfc32: small, fast, and far from repeating itself within one call.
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
