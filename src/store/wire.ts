import { refuse } from './refusal'
import { isRecord, type Plain } from './values'

/**
 * The messages between a page and the backend. They contain only plain values and dates, and arguments go by
 * position.
 */

export interface HelloMessage {
  /** Counts the hellos of one page, which ignores the answer to any but its newest. */
  number: number
  token?: string
  language: string
  /** True if the browser can unpack compressed updates. */
  unpacks?: boolean
  subscriptions: SubscribeMessage[]
  /**
   * Calls to carry out right after the hello. Our own pages leave this empty and send their calls after the welcome.
   */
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
  /**
   * Only for a call that may have been sent before, or that a closed page has left: how many milliseconds ago it was
   * first sent.
   */
  age?: number
  /**
   * Only from a form that follows its records: the `Update.latest` up to which it has their changes. By this the
   * backend refuses a save that would overwrite a later change of somebody else.
   */
  heard?: number
}

/**
 * All that has changed for a page since the last update. An answer comes together with the records that its call has
 * changed, so that a page never shows one without the other.
 */
export interface Update {
  /**
   * The answer to a hello. This update contains all records of the page, and they replace those that it had before.
   */
  welcome?: { number: number; userId?: string; connectionId: string }
  /**
   * How far the backend's clock has been set ahead. It is sent after a welcome and when it changes, but not if the
   * clock was never moved.
   */
  clockAheadMs?: number
  /** The number of the newest change in this update. Later changes have higher numbers. */
  latest: number
  records: RecordChange[]
  subscriptions: SubscriptionState[]
  answers: Answer[]
}

/**
 * `set` contains the new values of fields, or is null for a record that the page no longer gets. `unset` names the
 * fields that were removed.
 */
export type RecordChange = [collection: string, id: string, set: Plain | null, unset?: string[]]

export interface SubscriptionState {
  id: number
  ready: boolean
  error?: string
  /** For a list that is shown in pages: the ids of the records on the current page, in their order, by collection. */
  pages?: Record<string, string[]>
  counts?: Record<string, number>
  /** A result that the backend has worked out from records which it doesn't send. */
  answer?: unknown
}

export interface Answer {
  id: string
  result?: unknown
  error?: Failure
  /** Only for a call with an `age`: true if the call has changed records, false if it has only read them. */
  changed?: boolean
}

export interface Failure {
  reason: string
  details?: Plain
}

/** In bytes. The connection is closed on a larger message, and sending that message again would close it again. */
export const largestMessage = 8 * 1024 * 1024

/** In characters, each of which may take several bytes in the message. */
export const longestCall = largestMessage / 4

/**
 * Refuses values that JSON can't carry, the key `__proto__`, and keys that begin with `$`, since a query would take
 * them for operators. The exceptions are for filters: `$gte` and `$lte` with a number, `$in` and `$all` with texts,
 * `$or` with a list, and `$exists: true`. A call gets even these only if the shape of its arguments names them.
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

/**
 * The arguments as the receiver uses them. JSON turns an argument that was left out into null: here it becomes
 * undefined again.
 */
export function receivedArgs(args: unknown[]): unknown[] {
  checkSendable(args)
  return args.map((arg) => arg ?? undefined)
}

/** JSON has no dates, so they are sent, and stored on disk, as `{"$date": milliseconds}`. */
export function toJson(value: unknown): string {
  return JSON.stringify(withoutDates(value))
}

export function fromJson(json: string): unknown {
  const value = JSON.parse(json) as unknown
  return json.includes('"$date"') ? withDates(value) : value
}

/** Copies only the records and lists that contain a date. Everything else is shared with the original. */
function withoutDates(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value
  if (value instanceof Date) return { $date: value.getTime() }
  if (Array.isArray(value)) return listWithoutDates(value)
  let copy: Plain | undefined
  for (const key in value) {
    const before = (value as Plain)[key]
    const after = withoutDates(before)
    if (after === before) continue
    copy ??= { ...value }
    copy[key] = after
  }
  return copy ?? value
}

/** Goes by index, because `for … in` would create a text for each one. */
function listWithoutDates(list: unknown[]): unknown[] {
  let copy: unknown[] | undefined
  for (let i = 0; i < list.length; i++) {
    const after = withoutDates(list[i])
    if (after === list[i]) continue
    copy ??= list.slice()
    copy[i] = after
  }
  return copy ?? list
}

/** Changes the given value itself. That is safe, because it has just been parsed and nobody else uses it. */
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
