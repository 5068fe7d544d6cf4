import { refuse } from '@/records'

const firstPauseMs = 30_000
const longestPauseMs = 5 * 60_000

interface Tries {
  count: number
  last: number
  /** No further try before this moment. */
  until: number
}

/**
 * Slows guessing down: after `triesWithoutPause` tries each further one has to wait, longer and longer, while one try
 * is forgotten every `forgetOneEveryMs`. A try counts before its result is known, or many at once would all come
 * through.
 */
export class Attempts {
  private readonly tries = new Map<string, Tries>()

  constructor(
    private readonly triesWithoutPause: number,
    private readonly forgetOneEveryMs: number,
  ) {}

  /** Counts one more try for the key, or refuses it while the pause lasts. */
  use(key: string, now: Date): void {
    this.checkPause(key, now)
    const last = now.getTime()
    const count = this.countOf(key, last) + 1
    const beyond = Math.ceil(count) - this.triesWithoutPause
    const pause = beyond < 0 ? 0 : Math.min(firstPauseMs * 2 ** beyond, longestPauseMs)
    this.tries.delete(key)
    // Without a pause, `until` is 0: tries that had to queue may arrive out of order, and none must seem too early.
    this.tries.set(key, { count, last, until: pause && last + pause })
    this.forgetOldest(last)
  }

  checkPause(key: string, now: Date): void {
    const wait = (this.tries.get(key)?.until ?? 0) - now.getTime()
    if (wait > 0) refuse('too-many-attempts', { seconds: Math.ceil(wait / 1000) })
  }

  /** Takes back the last try, which should not count after all. */
  giveBack(key: string): void {
    const tries = this.tries.get(key)
    if (tries) this.tries.set(key, { ...tries, count: tries.count - 1, until: 0 })
  }

  forget(key: string): void {
    this.tries.delete(key)
  }

  private countOf(key: string, now: number): number {
    const tries = this.tries.get(key)
    if (!tries) return 0
    // When the clock was set back, no tries are forgotten, and none are added.
    const passed = Math.max(0, now - tries.last)
    return Math.max(0, tries.count - passed / this.forgetOneEveryMs)
  }

  private forgetOldest(now: number): void {
    for (const key of this.tries.keys()) {
      if (this.countOf(key, now) > 0) return
      this.tries.delete(key)
    }
  }
}
