import { shallowReactive } from 'vue'

/**
 * Values that screens share while the page lives, by name; an area adds its keys with their types:
 *
 *     declare module '@/realtime/session' { interface SessionKeys { selectedDay: Date } }
 */
export interface SessionKeys {
  userLang: string
}

type Key = keyof SessionKeys

const storageKey = 'session'
const values = shallowReactive<Record<string, unknown>>({})
const stored = read()
/**
 * The keys whose values are stored. Keys found in the storage are kept there, even if the module that declares them
 * with `keep` has not been loaded yet.
 */
const lasting = new Set(['userLang', ...Object.keys(stored.values)])
/**
 * Kept when another person signs in on this device: the device's language, and the page that a visitor wanted to
 * open.
 */
const notPersonal = new Set(['userLang', 'routeWhenLogin'])
/** The id of the account to which the stored values belong. The next person who signs in here must not get them. */
let { owner } = stored
Object.assign(values, stored.values)

export const Session = {
  /** A component or computed value that reads this is updated when the value changes. */
  get<K extends Key>(key: K): SessionKeys[K] | undefined {
    return values[key] as SessionKeys[K] | undefined
  },

  set<K extends Key>(key: K, value: SessionKeys[K] | undefined): void {
    if (value === undefined) delete values[key]
    else values[key] = value
    if (lasting.has(key)) write([key])
  },

  clear(...keys: Key[]): void {
    for (const key of keys) Session.set(key, undefined)
  },

  /** Makes the values of these keys survive a restart of the browser. */
  keep(...keys: Key[]): void {
    for (const key of keys) lasting.add(key)
  },

  /** Called at each login: removes the values that another account has left, except those that are not personal. */
  belongTo(userId: string): void {
    if (owner === userId) return
    if (owner !== undefined) for (const key in values) if (!notPersonal.has(key)) delete values[key]
    owner = userId
    write(Object.keys(values))
  },

  /** Called at each logout: keeps only the stored values, for the next login of the same person. */
  leave(): void {
    for (const key in values) if (!lasting.has(key)) delete values[key]
  },
}

/** Writes only the changed keys, because other windows of this browser keep their values in the same place. */
function write(changed: string[]): void {
  const there = read()
  const kept = there.owner === owner ? there.values : {}
  for (const key of changed) if (lasting.has(key)) kept[key] = values[key]
  try {
    localStorage.setItem(storageKey, JSON.stringify({ owner, values: kept }))
  } catch {
    // The storage is full or forbidden. Then the next visit starts without these values, and nothing else is lost.
  }
}

function read(): { owner?: string; values: Record<string, unknown> } {
  try {
    return { values: {}, ...JSON.parse(localStorage.getItem(storageKey) ?? '{}') }
  } catch {
    return { values: {} }
  }
}
