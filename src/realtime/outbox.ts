import { fromJson, toJson, type CallMessage } from '@/store'

/** What somebody has set off, in words that he has seen. */
export interface UserAction {
  title: string
  /**
   * For something written, and for a workout's result: the id of where it goes. Two equal ones are meant as two, and it
   * waits for a connection.
   */
  to?: string
  /** For a form that follows its records: up to which news it has (`Connection.heard`). */
  heard?: number
}

/** A call that is not answered yet. */
export interface UnansweredCall extends CallMessage {
  /** Without one nobody has set it off: it is a question, or the page's own business. */
  act?: UserAction
  userId?: string
  /** In milliseconds. */
  sentAt: number
}

/** In letters. The storage has room for a few millions, and workouts need some of it. */
const longestStored = 200_000

const prefix = 'outbox'
const keyOf = ({ userId, id }: Pick<UnansweredCall, 'userId' | 'id'>) => `${prefix} ${userId} ${id}`

/**
 * Unanswered calls in the browser's storage, where they outlive the page. Each lies under a key of its own, since other
 * windows keep theirs there as well. Whoever holds the lock of that name asks the call; the browser hands it on when
 * that window has gone.
 */
export class StoredCalls {
  /** What ends a lock that we hold or wait for, by key. */
  private readonly locks = new Map<string, () => void>()

  keep(call: UnansweredCall): void {
    const { id, name, args, act, userId, sentAt } = call
    const json = toJson({ id, name, args, act, userId, sentAt })
    if (json.length > longestStored) return
    try {
      localStorage.setItem(keyOf(call), json)
    } catch {
      // A full or forbidden storage: then the call lives as long as its page.
      return
    }
    this.lock(keyOf(call))
  }

  forget(call: UnansweredCall): void {
    const key = keyOf(call)
    if (!this.locks.has(key)) return
    localStorage.removeItem(key)
    this.unlock(key)
  }

  /** Hands over an account's calls that no window asks any more, each as soon as that is so. */
  takeOver(userId: string, adopt: (call: UnansweredCall) => void): void {
    for (const key of storedKeys()) {
      if (!key.startsWith(`${prefix} ${userId} `) || this.locks.has(key)) continue
      this.lock(key, () => {
        const json = localStorage.getItem(key)
        if (json) adopt(fromJson(json) as UnansweredCall)
        else this.unlock(key)
      })
    }
  }

  private lock(key: string, begin?: () => void): void {
    let unlock!: () => void
    const over = new Promise<void>((resolve) => (unlock = resolve))
    this.locks.set(key, unlock)
    const held = () => {
      if (this.locks.get(key) === unlock) begin?.()
      return over
    }
    // Without locks two windows may ask the same call, which the backend carries out only once.
    if (globalThis.navigator?.locks) void navigator.locks.request(key, held)
    else void held()
  }

  private unlock(key: string): void {
    this.locks.get(key)?.()
    this.locks.delete(key)
  }
}

function storedKeys(): string[] {
  try {
    return Object.keys(localStorage)
  } catch {
    return []
  }
}
