import { connection } from '@/shell/live'
import { fromJson, randomId, same, toJson } from '@/store'

export interface KeptDraft<Value, Destination> {
  /** Identifies what the draft belongs to, for example by the ids of the record and the client, or the day. */
  destination: Destination
  value: Value
  /** The saved state from which the work began. It shows which values the user has changed. */
  base?: Value
}

export interface Drafts<Value, Destination> {
  /** The newest draft whose destination fits. */
  latest(fits?: (destination: Destination) => boolean): KeptDraft<Value, Destination> | undefined
  /** False if the browser's storage is full or forbidden. What was stored before is then still there. */
  keep(destination: Destination, value: Value, base?: Value): boolean
  discard(destination: Destination): void
}

/** The number of drafts kept per kind, because the browser's storage is small. */
const most = 10

/** Each window stores its drafts under its own id, so that no window offers or overwrites the drafts of another. */
const thisWindow = randomId()
const prefix = 'drafts'
const keyOf = (userId: string | undefined, kind: string, window = thisWindow) =>
  [prefix, userId, kind, window].join(' ')

/**
 * The stored drafts of one kind of editor. They are still there after the window was closed, and are deleted when
 * another user signs in.
 *
 *     export const workoutDrafts = defineDrafts<Workout, { workoutId?: string; clientId?: string }>('workouts')
 */
export function defineDrafts<Value, Destination>(kind: string): Drafts<Value, Destination> {
  type Kept = KeptDraft<Value, Destination>
  const key = () => keyOf(connection.userId.value, kind)
  const all = () => read(key()) as Kept[]
  /** All drafts except the latest for this destination. Older ones for it, left by another window, are kept. */
  function others(destination: Destination): Kept[] {
    const kept = all()
    const latest = kept.findIndex((one) => same(one.destination, destination))
    return kept.filter((_, index) => index !== latest)
  }

  return {
    latest: (fits = () => true) => all().find(({ destination }) => fits(destination)),
    keep: (destination, value, base) => write(key(), [{ destination, value, base }, ...others(destination)]),
    discard: (destination) => write(key(), others(destination)),
  }
}

/** During a reload, the old page may hold its lock for a moment longer. */
const longestGoodbyeMs = 1000

/**
 * Called at the start. Takes over the drafts of windows that have been closed. Every window holds a lock with its own
 * id, so a lock that can be had means that its window is gone.
 */
export function takeOverDrafts(): void {
  const locks = navigator.locks as LockManager | undefined
  void locks?.request(thisWindow, () => new Promise(() => {}))
  for (const key of storedKeys()) {
    const [userId, kind, window] = partsOf(key)
    const takeOver = () => {
      const ours = keyOf(userId, kind!)
      const left = read(key)
      // Removed first, because a nearly full storage has no room for both.
      write(key, [])
      write(ours, [...read(ours), ...left])
    }
    if (!locks) takeOver()
    else {
      const signal = AbortSignal.timeout(longestGoodbyeMs)
      locks.request(window!, { signal }, takeOver).catch(() => {})
    }
  }
}

/** Called after each login. */
export function forgetDraftsOfOthers(userId: string): void {
  for (const key of storedKeys()) if (partsOf(key)[0] !== userId) write(key, [])
}

const partsOf = (key: string) => key.split(' ').slice(1)

function storedKeys(): string[] {
  try {
    return Object.keys(localStorage).filter((key) => key.startsWith(`${prefix} `))
  } catch {
    return []
  }
}

/** Reads stored drafts. The JSON format used here also restores dates. */
function read(key: string): unknown[] {
  try {
    return fromJson(localStorage.getItem(key) ?? '[]') as unknown[]
  } catch {
    return []
  }
}

function write(key: string, kept: unknown[]): boolean {
  try {
    if (kept.length > 0) localStorage.setItem(key, toJson(kept.slice(0, most)))
    else localStorage.removeItem(key)
    return true
  } catch {
    // Drafts are then lost when the editor closes.
    return false
  }
}
