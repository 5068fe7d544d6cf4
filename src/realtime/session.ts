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
/** What is found stored stays so, also while nobody has opened the page that declares it. */
const lasting = new Set(['userLang', ...Object.keys(stored.values)])
/** The language of this device, and the page that a visitor has asked for. */
const notPersonal = new Set(['userLang', 'routeWhenLogin'])
/** Whose values the lasting ones are; they must not greet the next person who signs in here. */
let { owner } = stored
Object.assign(values, stored.values)

export const Session = {
  /** Reading inside a component or computed makes it follow the value. */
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

  /** Declares keys whose values survive a restart of the browser. */
  keep(...keys: Key[]): void {
    for (const key of keys) lasting.add(key)
  },

  /** Called with each login: what another account left behind goes, except what belongs to nobody. */
  belongTo(userId: string): void {
    if (owner === userId) return
    if (owner !== undefined) for (const key in values) if (!notPersonal.has(key)) delete values[key]
    owner = userId
    write(Object.keys(values))
  },

  /** Called with each log-out: only what the same person shall find again stays. */
  leave(): void {
    for (const key in values) if (!lasting.has(key)) delete values[key]
  },
}

/** Other windows of this browser keep theirs in the same place. */
function write(changed: string[]): void {
  const there = read()
  const kept = there.owner === owner ? there.values : {}
  for (const key of changed) if (lasting.has(key)) kept[key] = values[key]
  try {
    localStorage.setItem(storageKey, JSON.stringify({ owner, values: kept }))
  } catch {
    // A full or forbidden storage costs the next visit its memory, and nothing else.
  }
}

function read(): { owner?: string; values: Record<string, unknown> } {
  try {
    return { values: {}, ...JSON.parse(localStorage.getItem(storageKey) ?? '{}') }
  } catch {
    return { values: {} }
  }
}
