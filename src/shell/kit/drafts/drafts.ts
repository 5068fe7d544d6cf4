import { connection } from '@/shell/live'
import { fromJson, randomId, same, toJson } from '@/store'

export interface KeptDraft<Value, Destination> {
  /** Where the work goes when it is saved: the record, the client, the day. */
  destination: Destination
  value: Value
  /** What it was made from, to tell what has been changed since. */
  base?: Value
}

export interface Drafts<Value, Destination> {
  /** The newest of those that a page can go on with, to offer it back. */
  latest(fits?: (destination: Destination) => boolean): KeptDraft<Value, Destination> | undefined
  keep(destination: Destination, value: Value, base?: Value): void
  discard(destination: Destination): void
}

/** The browser's storage is small, and nobody comes back to the eleventh. */
const most = 10

/** Each window keeps its drafts under a name of its own: what is typed in one is neither offered nor lost in another. */
const thisWindow = randomId()
const prefix = 'drafts'
const keyOf = (userId: string | undefined, kind: string, window = thisWindow) =>
  [prefix, userId, kind, window].join(' ')

/**
 * The unsaved work of one kind of editor, by its destinations. It outlives the page and its window, and is
 * gone when somebody else signs in.
 *
 *     export const workoutDrafts = defineDrafts<Workout, { workoutId?: string; clientId?: string }>('workouts')
 */
export function defineDrafts<Value, Destination>(kind: string): Drafts<Value, Destination> {
  type Kept = KeptDraft<Value, Destination>
  const key = () => keyOf(connection.userId.value, kind)
  const all = () => read(key()) as Kept[]
  /** Two windows may have left work for the same destination: whatever is done to one of them, the other waits. */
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

/** A page that is being loaded anew may take a moment to go. */
const longestGoodbyeMs = 1000

/** Called at the start: what a window has left goes on here once it has closed. */
export function takeOverDrafts(): void {
  const locks = navigator.locks as LockManager | undefined
  void locks?.request(thisWindow, () => new Promise(() => {}))
  for (const key of storedKeys()) {
    const [userId, kind, window] = partsOf(key)
    const takeOver = () => {
      const ours = keyOf(userId, kind!)
      write(ours, [...read(ours), ...read(key)])
      write(key, [])
    }
    if (!locks) takeOver()
    else {
      const signal = AbortSignal.timeout(longestGoodbyeMs)
      locks.request(window!, { signal }, takeOver).catch(() => {})
    }
  }
}

/** Called with each login. */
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

/** As a text, in which dates stay dates and nothing changes along with the editor's copy. */
function read(key: string): unknown[] {
  try {
    return fromJson(localStorage.getItem(key) ?? '[]') as unknown[]
  } catch {
    return []
  }
}

function write(key: string, kept: unknown[]): void {
  try {
    if (kept.length > 0) localStorage.setItem(key, toJson(kept.slice(0, most)))
    else localStorage.removeItem(key)
  } catch {
    // With a full or forbidden storage a draft ends with its editor.
  }
}
