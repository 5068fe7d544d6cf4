import { isStaff, refuse } from '@/records'
import { isRecord, type Doc, type Written } from '@/store'
import { dayMs } from './clock'
import type { ReadContext } from './context'

/** A field with more characters than this lies on disk until it is read, whatever collection it is in. */
export const mostInMemory = 20_000

/** A character in memory counts as much as this many on disk. */
const memoryWeight = 3

/** What a record takes in memory beside its characters. */
const recordWeight = 1000

/**
 * How many characters an account may store on disk in a day. A plan for every day of twelve weeks takes as much for a
 * thousand clients. Anybody can open accounts for free, so those that nobody has confirmed share one limit for each
 * network address.
 */
const mostADay = { staff: 500_000_000, client: 50_000_000, unconfirmed: 100_000_000 }

/** After this long, half of the time that an account has taken is forgotten. */
const recentMs = 100

/**
 * How much each account uses of what all share: the characters that it has stored within a day, and the milliseconds
 * that its work has taken lately. It is kept in memory only, since it is there to stop a flood.
 */
export class Usage {
  private stored = new Map<string, number>()
  private storedUntil = 0
  private taken = new Map<string, number>()
  private takenUntil = 0

  /** Refuses what is more than the caller may store in a day. */
  store(caller: Storing, characters: number): void {
    const { user } = caller
    if (!user || characters <= 0) return
    if (characters > this.roomOf(caller)) refuse('stored-too-much')
    const key = keyOf(caller)
    this.stored.set(key, (this.stored.get(key) ?? 0) + characters)
  }

  /** How many characters the caller may still store today. */
  private roomOf(caller: Storing): number {
    const { user } = caller
    if (!user) return Infinity
    if (Date.now() > this.storedUntil) {
      this.stored.clear()
      this.storedUntil = Date.now() + dayMs
    }
    const most = mostADay[user.unconfirmed ? 'unconfirmed' : isStaff(user) ? 'staff' : 'client']
    return most - (this.stored.get(keyOf(caller)) ?? 0)
  }

  /**
   * Returns a function to be called with each record that a call adds. It refuses as soon as they are too much, so that
   * a call which can't be stored ends early.
   */
  checkWhileAdding(caller: Storing): (doc: Doc) => void {
    let room = this.roomOf(caller)
    return (doc) => {
      room -= recordWeight + charactersOf(doc)
      if (room < 0) refuse('stored-too-much')
    }
  }

  /** Does some work for an account, and counts the time that it takes. */
  timed<T>(account: string, work: () => T): T {
    const begun = performance.now()
    try {
      return work()
    } finally {
      this.taken.set(account, this.recent(account) + performance.now() - begun)
    }
  }

  /** How many milliseconds an account has taken lately: the account that has taken the least comes first. */
  recent(account: string): number {
    const now = performance.now()
    if (now > this.takenUntil) {
      for (const [known, ms] of this.taken) {
        if (ms > 1) this.taken.set(known, ms / 2)
        else this.taken.delete(known)
      }
      this.takenUntil = now + recentMs
    }
    return this.taken.get(account) ?? 0
  }
}

type Storing = Pick<ReadContext, 'user' | 'address'>

/** Accounts that nobody has confirmed share what is counted for their network address. */
const keyOf = ({ user, address }: Storing) => (user!.unconfirmed ? address : user!._id)

/** How much the changes add to the records. A record that has become smaller gives nothing back. */
export function addedBy(changes: Written[]): number {
  return changes.reduce((sum, { collection, place: { doc }, before }) => {
    if (!doc) return sum
    return sum + Math.max(0, (before ? 0 : recordWeight) + added(before, doc, collection.bulky))
  }, 0)
}

/** Counts only the fields that have changed. Equal ones are neither measured nor loaded from disk. */
function added(before: unknown, after: unknown, bulky: readonly string[]): number {
  if (before === after) return 0
  if (!isRecord(after)) return weightOf(after) - weightOf(before)
  const was = isRecord(before) ? before : {}
  let sum = 0
  for (const field of new Set([...Object.keys(was), ...Object.keys(after)])) {
    const [old, now] = [was[field], after[field]]
    if (old === now) continue
    if (bulky.includes(field)) sum += charactersOf(now) - charactersOf(old)
    else sum += added(old, now, below(bulky, field))
  }
  return sum
}

/** The dotted paths that lead through this field, each without its beginning. */
const below = (paths: readonly string[], field: string) =>
  paths.filter((path) => path.startsWith(`${field}.`)).map((path) => path.slice(field.length + 1))

function weightOf(value: unknown): number {
  const characters = charactersOf(value)
  return characters > mostInMemory ? characters : characters * memoryWeight
}

/** About as many characters as the value has in JSON. */
export function charactersOf(value: unknown): number {
  if (typeof value === 'string') return value.length + 3
  if (typeof value !== 'object' || value === null) return value === undefined ? 0 : 6
  if (value instanceof Date) return 24
  let characters = 2
  if (Array.isArray(value)) for (const item of value) characters += charactersOf(item)
  else
    for (const field in value)
      characters += field.length + 3 + charactersOf((value as Record<string, unknown>)[field])
  return characters
}
