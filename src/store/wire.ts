import { refuse } from './refusal'
import { isRecord, type Plain } from './values'

/** What travels between an application and its backend. Positional arguments, plain values and dates only. */

export interface HelloMessage {
  /** Counts the greetings of one page: an answer to an older one is ignored. */
  number: number
  token?: string
  language: string
  /** Whether updates may come compressed. */
  unpacks?: boolean
  subscriptions: SubscribeMessage[]
  /** Calls that were under way when the connection broke; the backend runs each only once. */
  calls: CallMessage[]
}

export interface SubscribeMessage {
  id: number
  name: string
  args: unknown[]
}

export interface CallMessage {
  id: string
  name: string
  args: unknown[]
  /** When it is asked again: how many milliseconds ago it was made. */
  age?: number
  /** From a form that follows its records: the `latest` up to which it has. */
  heard?: number
}

/** One step from one whole state to the next: nobody sees an answer without the records that it changed. */
export interface Update {
  /** First answer to a greeting: what follows replaces all that was known before. */
  welcome?: { number: number; userId?: string; connectionId: string }
  /** How far the backend's clock has been moved; told after a welcome and when it changes, unless it never was. */
  clockAheadMs?: number
  /** Stands for the newest change in it; later changes have higher ones. */
  latest: number
  records: RecordChange[]
  subscriptions: SubscriptionState[]
  answers: Answer[]
}

/** Fields to set, or null for a record that is no longer seen; then the fields that are gone. */
export type RecordChange = [collection: string, id: string, set: Plain | null, unset?: string[]]

export interface SubscriptionState {
  id: number
  ready: boolean
  error?: string
  /** The ids of a page in their order, by collection. */
  pages?: Record<string, string[]>
  counts?: Record<string, number>
  /** What the backend has worked out of records that it keeps to itself. */
  answer?: unknown
}

export interface Answer {
  id: string
  result?: unknown
  error?: Failure
  /** Told when it was asked again: whether there was anything to do, or only to ask. */
  changed?: boolean
}

export interface Failure {
  reason: string
  details?: Plain
}

/** More in one message would break the connection at every try. */
export const largestMessage = 8 * 1024 * 1024

/** In letters, each of which may take some bytes on its way. */
export const longestCall = largestMessage / 4

/**
 * Refuses what cannot arrive as it was meant, and keys that mean something to a query or to the language itself: they
 * have no place in what people send. Only amounts may have ends, a list of tags say whether any or all count, and a
 * filter name alternatives or ask that a field is there. A shape takes none of these unless it names them.
 */
export function checkSendable(value: unknown): void {
  if (value instanceof Date) {
    if (Number.isNaN(value.getTime())) refuse('invalid-date')
  } else if (Array.isArray(value)) {
    value.forEach(checkSendable)
  } else if (isRecord(value)) {
    for (const key in value) {
      if ((key.startsWith('$') && !isCondition(key, value[key])) || key === '__proto__')
        refuse('invalid-argument')
      checkSendable(value[key])
    }
  } else if (!isPlain(value)) {
    refuse('invalid-argument')
  }
}

function isCondition(key: string, value: unknown): boolean {
  if (key === '$gte' || key === '$lte') return typeof value === 'number'
  if (key === '$exists') return value === true
  if (key === '$or') return Array.isArray(value)
  return (
    (key === '$in' || key === '$all') && Array.isArray(value) && value.every((tag) => typeof tag === 'string')
  )
}

function isPlain(value: unknown): boolean {
  if (typeof value === 'number') return Number.isFinite(value)
  return value === undefined || value === null || typeof value === 'string' || typeof value === 'boolean'
}

/** What the other side gets: an argument that was left out has come as null. */
export function receivedArgs(args: unknown[]): unknown[] {
  checkSendable(args)
  return args.map((arg) => arg ?? undefined)
}

/** JSON knows no dates: they travel, and lie on disk, as `{"$date": milliseconds}`. */
export function toJson(value: unknown): string {
  return JSON.stringify(withoutDates(value))
}

export function fromJson(json: string): unknown {
  const value = JSON.parse(json) as unknown
  return json.includes('"$date"') ? withDates(value) : value
}

/** Copies only what leads to a date. */
function withoutDates(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value
  if (value instanceof Date) return { $date: value.getTime() }
  if (Array.isArray(value)) return listWithoutDates(value)
  let copy: Plain | undefined
  for (const key in value) {
    const before = (value as Plain)[key]
    const after = withoutDates(before)
    if (after !== before) (copy ??= { ...value })[key] = after
  }
  return copy ?? value
}

/** By position: `for … in` would make a text of each. */
function listWithoutDates(list: unknown[]): unknown[] {
  let copy: unknown[] | undefined
  for (let i = 0; i < list.length; i++) {
    const after = withoutDates(list[i])
    if (after !== list[i]) (copy ??= list.slice())[i] = after
  }
  return copy ?? list
}

/** Puts the dates in place, in a value that nobody else holds yet. */
function withDates(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value
  if (Array.isArray(value)) {
    for (let i = 0; i < value.length; i++) value[i] = withDates(value[i])
    return value
  }
  if ('$date' in value) return new Date((value.$date ?? NaN) as number)
  for (const key in value) (value as Plain)[key] = withDates((value as Plain)[key])
  return value
}
