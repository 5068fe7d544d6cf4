import { isStaff, refuse } from '@/records'
import { isRecord, type Written } from '@/store'
import { dayMs } from './clock'
import type { ReadContext } from './context'

/** A field with more letters than this lies on disk until somebody reads it, whatever collection it is in. */
export const mostInMemory = 20_000

/** A letter in memory counts as so many on disk. */
const memoryWeight = 3

/** What a record takes in memory beside its letters. */
const recordWeight = 1000

/**
 * What an account may store in a day, in letters on disk. A plan for every day of twelve weeks takes as much for a thousand
 * clients. Accounts cost nothing: those that nobody has confirmed share what one network may store by them.
 */
const mostADay = { staff: 500_000_000, client: 50_000_000, unconfirmed: 100_000_000 }

/** Time used is forgotten after so long. */
const recentMs = 1000

/**
 * What each account uses of what all share: the bytes that it has stored within a day, and the milliseconds that it has
 * taken lately. In memory alone: this ends a flood, and is no account of anything.
 */
export class Usage {
  private stored = new Map<string, number>()
  private storedUntil = 0
  private taken = new Map<string, number>()
  private takenUntil = 0

  /** Refuses what is more than the caller may store in a day. */
  store({ user, address }: Pick<ReadContext, 'user' | 'address'>, letters: number): void {
    if (!user || letters <= 0) return
    if (Date.now() > this.storedUntil) {
      this.stored.clear()
      this.storedUntil = Date.now() + dayMs
    }
    const key = user.unconfirmed ? address : user._id
    const total = (this.stored.get(key) ?? 0) + letters
    if (total > mostADay[user.unconfirmed ? 'unconfirmed' : isStaff(user) ? 'staff' : 'client'])
      refuse('stored-too-much')
    this.stored.set(key, total)
  }

  /** Does some of an account's work, of which each counts for its next turn. */
  timed<T>(account: string, work: () => T): T {
    const begun = performance.now()
    try {
      return work()
    } finally {
      this.taken.set(account, this.recent(account) + performance.now() - begun)
    }
  }

  /** How many milliseconds an account has taken lately: whoever has taken least comes first. */
  recent(account: string): number {
    const now = performance.now()
    if (now > this.takenUntil) {
      this.taken.clear()
      this.takenUntil = now + recentMs
    }
    return this.taken.get(account) ?? 0
  }
}

/** What has been added to the records, however it came to be; what became smaller gives nothing back. */
export function addedBy(changes: Written[]): number {
  return changes.reduce((sum, { collection, place: { doc }, before }) => {
    if (!doc) return sum
    return sum + Math.max(0, (before ? 0 : recordWeight) + added(before, doc, collection.bulky))
  }, 0)
}

/** What both share costs no look at it, nor at the disk. */
function added(before: unknown, after: unknown, bulky: readonly string[]): number {
  if (before === after) return 0
  if (!isRecord(after)) return weightOf(after) - weightOf(before)
  const was = isRecord(before) ? before : {}
  let sum = 0
  for (const field of new Set([...Object.keys(was), ...Object.keys(after)])) {
    const [old, now] = [was[field], after[field]]
    if (old === now) continue
    if (bulky.includes(field)) sum += lettersOf(now) - lettersOf(old)
    else sum += added(old, now, below(bulky, field))
  }
  return sum
}

/** Those of the dotted paths that lead through the field, from there on. */
const below = (paths: readonly string[], field: string) =>
  paths.filter((path) => path.startsWith(`${field}.`)).map((path) => path.slice(field.length + 1))

function weightOf(value: unknown): number {
  const letters = lettersOf(value)
  return letters > mostInMemory ? letters : letters * memoryWeight
}

/** About as many as its JSON has. */
export function lettersOf(value: unknown): number {
  if (typeof value === 'string') return value.length + 3
  if (typeof value !== 'object' || value === null) return value === undefined ? 0 : 6
  if (value instanceof Date) return 24
  let letters = 2
  if (Array.isArray(value)) for (const item of value) letters += lettersOf(item)
  else
    for (const field in value)
      letters += field.length + 3 + lettersOf((value as Record<string, unknown>)[field])
  return letters
}
