import { fromJson, toJson, type CallMessage } from '@/store'

/**
 * Something that a person has started, such as saving a form. `title` describes it in words that the person has seen.
 */
export interface UserAction {
  title: string
  /**
   * Only for a written message and for a workout's result: the id of where it goes, such as a conversation or a task.
   * Two equal messages are both sent, and they wait for a connection instead of failing.
   */
  to?: string
  /** Only for a form that follows its records: the `Connection.seenVersion` up to which it has their changes. */
  heard?: number
}

/** A call that is not answered yet. */
export interface UnansweredCall extends CallMessage {
  /** Undefined if no person has started the call: the page asks for something, or does something by itself. */
  act?: UserAction
  userId?: string
  /**
   * When the call was first sent or, as long as it is unsent, when it was made: a timestamp in milliseconds. No two
   * calls of a page have the same.
   */
  sentAt: number
  /** The call still waits for its first connection, so it can't have been carried out. */
  isUnsent?: boolean
}

/** In characters. The browser's storage has room for a few million, and workouts need some of it. */
const longestStored = 200_000

const prefix = 'outbox'
const keyOf = ({ userId, id }: Pick<UnansweredCall, 'userId' | 'id'>) => `${prefix} ${userId} ${id}`

/**
 * Keeps unanswered calls in the browser's storage, where they outlive the page. Each has a key of its own, since
 * other windows keep their calls there as well. The window that holds the lock named like the key sends the call.
 * When that window is closed, the browser gives the lock to another one.
 */
export class StoredCalls {
  /** By key: the function that releases a lock which this window holds or waits for. */
  private readonly locks = new Map<string, () => void>()

  /** Stores the call, or what has changed in it since. */
  keep(call: UnansweredCall): void {
    const { id, name, args, act, userId, sentAt, isUnsent } = call
    const json = toJson({ id, name, args, act, userId, sentAt, isUnsent })
    if (json.length > longestStored) return
    try {
      localStorage.setItem(keyOf(call), json)
    } catch {
      // The storage is full or forbidden, so the call is lost if the page is closed.
      return
    }
    if (!this.locks.has(keyOf(call))) this.lock(keyOf(call))
  }

  forget(call: UnansweredCall): void {
    const key = keyOf(call)
    if (!this.locks.has(key)) return
    localStorage.removeItem(key)
    this.unlock(key)
  }

  /**
   * Passes each stored call of the account to `adopt`, as soon as no other window is responsible for it. They come in
   * the order in which they were made, since a later call may correct an earlier one.
   */
  takeOver(userId: string, adopt: (call: UnansweredCall) => void): void {
    const calls = storedCallsOf(userId).filter((call) => !this.locks.has(keyOf(call)))
    for (const call of calls.sort(asMade)) {
      const key = keyOf(call)
      this.lock(key, () => {
        const unanswered = storedCall(key)
        if (!unanswered) return this.unlock(key)
        // Without locks, another window may have sent the call since.
        const isUnsent = unanswered.isUnsent && !!globalThis.navigator?.locks
        adopt({ ...unanswered, isUnsent })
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
    // In a browser without locks, two windows may send the same call. The backend carries it out only once.
    if (globalThis.navigator?.locks) void navigator.locks.request(key, held)
    else void held()
  }

  private unlock(key: string): void {
    this.locks.get(key)?.()
    this.locks.delete(key)
  }
}

/** Calls are sent in the order in which they were made, so the unsent ones are the newest. */
const asMade = (one: UnansweredCall, other: UnansweredCall) =>
  Number(!!one.isUnsent) - Number(!!other.isUnsent) || one.sentAt - other.sentAt

/** Also those for which another window is responsible. */
export const storedCallsOf = (userId: string) =>
  storedKeys()
    .filter((key) => key.startsWith(`${prefix} ${userId} `))
    .flatMap((key) => storedCall(key) ?? [])

function storedCall(key: string): UnansweredCall | undefined {
  const json = localStorage.getItem(key)
  return json === null ? undefined : (fromJson(json) as UnansweredCall)
}

function storedKeys(): string[] {
  try {
    return Object.keys(localStorage)
  } catch {
    return []
  }
}
