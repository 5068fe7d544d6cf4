import { createHash, randomBytes, scrypt, timingSafeEqual } from 'node:crypto'
import { refuse, shortestPassword } from '@/records'
import { is, type Secret } from '@backend/engine'
import { passwordCost } from './passwordCost'

const keyLength = 32
const nobodys = `${'0'.repeat(32)}:${'0'.repeat(2 * keyLength)}`

export async function hashPassword(password: Secret): Promise<string> {
  const salt = randomBytes(16).toString('hex')
  return `${salt}:${(await derive(password, salt)).toString('hex')}`
}

/** Takes as long for an account that doesn't exist, so that the time doesn't tell which addresses are registered. */
export async function isPassword(password: Secret, hash = nobodys): Promise<boolean> {
  const [salt = '', key = ''] = hash.split(':')
  return timingSafeEqual(await derive(password, salt), Buffer.from(key, 'hex')) && hash !== nobodys
}

/** The last piece of work in each queue, until it is done. Each network address has a few queues. */
const queues = new Map<string, Promise<unknown>>()
const queuesOfOne = 3
/** The most queues at the same time: with more, everybody would wait for seconds. */
const mostQueues = 60
let arrived = 0

/**
 * Checking a visitor's password keeps a core busy. So the checks from one address wait for one another, and nobody
 * takes all cores from the others.
 */
export async function inTurn<T>(address: string, work: () => Promise<T>): Promise<T> {
  const queue = `${address} ${arrived++ % queuesOfOne}`
  if (queues.size >= mostQueues && !queues.has(queue)) refuse('too-many-attempts', { seconds: 5 })
  const result = (queues.get(queue) ?? Promise.resolve()).then(work, work)
  queues.set(queue, result)
  try {
    return await result
  } finally {
    if (queues.get(queue) === result) queues.delete(queue)
  }
}

function derive(password: string, salt: string): Promise<Buffer> {
  return new Promise((resolve, reject) => {
    scrypt(password, salt, keyLength, passwordCost, (error, key) => (error ? reject(error) : resolve(key)))
  })
}

/** A secret for a login or a mailed link. Only its hash is stored. */
export function newSecret(): { secret: string; hash: string } {
  const secret = randomBytes(32).toString('base64url')
  return { secret, hash: hashOfSecret(secret) }
}

/** A secret of 256 random bits cannot be guessed, so that its hash needs neither salt nor slowness. */
export function hashOfSecret(secret: string): string {
  return createHash('sha256').update(secret).digest('hex')
}

export function checkNewPassword(password: Secret): Secret {
  return password.length < shortestPassword ? refuse('password-too-short') : password
}

/** A password that somebody chooses. */
export const newPassword = is.transformed(is.secret(), checkNewPassword)
