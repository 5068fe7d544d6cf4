import { createHash, randomBytes, scrypt, timingSafeEqual } from 'node:crypto'
import { refuse, shortestPassword } from '@/records'
import { is, type Secret } from '@backend/engine'
import { passwordCost } from './passwordCost'

const keyLength = 32
const nobodys = `${'0'.repeat(32)}:${'0'.repeat(2 * keyLength)}`

/** While people use the application, call it within `inTurn`. */
export async function hashPassword(password: Secret): Promise<string> {
  const salt = randomBytes(16).toString('hex')
  return `${salt}:${(await derive(password, salt)).toString('hex')}`
}

/**
 * Takes as long for an account that doesn't exist, so that the time doesn't tell which addresses are registered. While
 * people use the application, call it within `inTurn`.
 */
export async function isPassword(password: Secret, hash = nobodys): Promise<boolean> {
  const [salt = '', key = ''] = hash.split(':')
  return timingSafeEqual(await derive(password, salt), Buffer.from(key, 'hex')) && hash !== nobodys
}

/** Hashing a password keeps a core busy, and one of the four threads that also read and write files. */
const mostAtOnce = 3
let underWay = 0
/** Those who wait for their turn, by network address and account. */
const waiting = new Map<string, (() => void)[]>()
/** So many turns may wait for one account at one address. */
const mostWaiting = 200
/** How many turns each address, and each account there, has had since the last moment in which nobody waited. */
const had = new Map<string, number>()

/**
 * Hashing a password takes long, so only some are hashed at once. The network address that has had the fewest turns
 * comes first, and there the account that has: somebody who guesses keeps no others out, neither from many networks nor
 * in the office whose network he shares. Visitors whose account isn't certain count as one account. `work` must not wait
 * for another turn: if every turn did, none would end.
 */
export async function inTurn<T>(address: string, work: () => Promise<T>, account = ''): Promise<T> {
  const who = `${address} ${account}`
  const ofThese = waiting.get(who) ?? []
  if (ofThese.length >= mostWaiting) refuse('too-many-attempts', { seconds: 5 })
  await new Promise<void>((begin) => {
    ofThese.push(begin)
    waiting.set(who, ofThese)
    beginNext()
  })
  try {
    return await work()
  } finally {
    underWay--
    if (waiting.size === 0) had.clear()
    beginNext()
  }
}

function beginNext(): void {
  if (underWay >= mostAtOnce || waiting.size === 0) return
  const countOf = (who: string) => had.get(who) ?? 0
  const addressOf = (who: string) => who.split(' ')[0]!
  const next = [...waiting.keys()].reduce((one, other) => {
    const more = countOf(addressOf(one)) - countOf(addressOf(other)) || countOf(one) - countOf(other)
    return more > 0 ? other : one
  })
  const ofNext = waiting.get(next)!
  const begin = ofNext.shift()!
  if (ofNext.length === 0) waiting.delete(next)
  for (const who of [addressOf(next), next]) had.set(who, countOf(who) + 1)
  underWay++
  begin()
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
