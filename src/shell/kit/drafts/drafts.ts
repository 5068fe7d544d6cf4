import { Session } from '@/realtime'
import type { SessionKeys } from '@/realtime/session'
import { fromJson, same, toJson } from '@/store'

export interface KeptDraft<Value, Destination> {
  /** Where the work goes when it is saved: the record, the client, the day. */
  destination: Destination
  value: Value
  /** What it was made from, to tell what has been changed since. */
  base?: Value
}

export interface Drafts<Value, Destination> {
  /** The newest of those that a page can go on with, to offer it back. Follows every change. */
  latest(fits?: (destination: Destination) => boolean): KeptDraft<Value, Destination> | undefined
  keep(destination: Destination, value: Value, base?: Value): void
  discard(destination: Destination): void
}

/** The browser's storage is small, and nobody comes back to his eleventh. */
const most = 10

/**
 * The unsaved work of one kind of editor, one draft for each destination, under a session key that outlives a reload.
 * Like all of the session it is gone when somebody else signs in.
 *
 *     export const workoutDrafts = defineDrafts<Workout, { workoutId?: string; clientId?: string }>('autoSaveWorkout')
 */
export function defineDrafts<Value, Destination>(sessionKey: string): Drafts<Value, Destination> {
  type Kept = KeptDraft<Value, Destination>
  // Held as a text, in which dates stay dates and nothing changes along with the editor's copy.
  const key = sessionKey as keyof SessionKeys
  Session.keep(key)

  const all = () => fromJson(String(Session.get(key) ?? '[]')) as Kept[]
  const others = (destination: Destination) => all().filter((kept) => !same(kept.destination, destination))
  const store = (kept: Kept[]) => Session.set(key, kept.length ? toJson(kept.slice(0, most)) : undefined)

  return {
    latest: (fits = () => true) => all().find(({ destination }) => fits(destination)),
    keep: (destination, value, base) => store([{ destination, value, base }, ...others(destination)]),
    discard: (destination) => store(others(destination)),
  }
}
