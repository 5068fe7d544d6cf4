import { refuse } from '@/records'

const firstPauseMs = 30_000
const longestPauseMs = 5 * 60_000
const forgottenAfterMs = 60 * 60_000

interface Tries {
  count: number
  last: number
  /** No further try before this moment. */
  until: number
}

/**
 * Slows guessing down: after some tries in a row each further one has to wait, longer and longer. Tries are counted
 * before their result is known, or many at once would all come through.
 */
export class Attempts {
  private readonly tries = new Map<string, Tries>()

  constructor(private readonly free: number) {}

  /** Counts one more for the key, or refuses it while the pause lasts. */
  take(key: string, now: Date): void {
    this.checkPause(key, now)
    const last = now.getTime()
    const count = (this.recent(key, last)?.count ?? 0) + 1
    const pause = count < this.free ? 0 : Math.min(firstPauseMs * 2 ** (count - this.free), longestPauseMs)
    this.tries.delete(key)
    this.tries.set(key, { count, last, until: last + pause })
    // The oldest stand first.
    for (const old of this.tries.keys())
      if (!this.recent(old, last)) this.tries.delete(old)
      else break
  }

  checkPause(key: string, now: Date): void {
    const wait = (this.recent(key, now.getTime())?.until ?? 0) - now.getTime()
    if (wait > 0) refuse('too-many-attempts', { seconds: Math.ceil(wait / 1000) })
  }

  /** The last try was none after all. */
  giveBack(key: string): void {
    const tries = this.tries.get(key)
    if (tries) this.tries.set(key, { ...tries, count: tries.count - 1, until: 0 })
  }

  forget(key: string): void {
    this.tries.delete(key)
  }

  private recent(key: string, now: number): Tries | undefined {
    const tries = this.tries.get(key)
    return tries && now - tries.last < forgottenAfterMs ? tries : undefined
  }
}
