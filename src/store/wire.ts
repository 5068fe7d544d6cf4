import { isRecord, type Plain } from './values'

/** What travels between an application and its backend. Positional arguments, plain values and dates only. */

export interface Hello {
  /** Counts the greetings of one page: an answer to an older one is ignored. */
  number: number
  token?: string
  language: string
  subscriptions: Asked[]
  /** Calls that were under way when the connection broke; the backend runs each only once. */
  calls: Called[]
}

export interface Asked {
  id: number
  name: string
  args: unknown[]
}

export interface Called {
  id: string
  name: string
  args: unknown[]
}

/** One step from one whole state to the next: nobody sees an answer without the records that it changed. */
export interface Update {
  /** First answer to a greeting: what follows replaces all that was known before. */
  welcome?: { number: number; userId?: string; connectionId: string }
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
  error?: { reason: string; details?: Plain }
}

export class NotSendable extends Error {
  constructor(readonly reason: string) {
    super(reason)
    this.name = 'NotSendable'
  }
}

/**
 * Refuses what cannot arrive as it was meant: a date that is none would come out as 1970, and keys that mean something
 * to a query or to the language itself have no place in what people send. Only amounts may have ends.
 */
export function checkSendable(value: unknown): void {
  if (value instanceof Date) {
    if (Number.isNaN(value.getTime())) throw new NotSendable('invalid-date')
  } else if (Array.isArray(value)) {
    value.forEach(checkSendable)
  } else if (isRecord(value)) {
    for (const key in value) {
      const isEnd = (key === '$gte' || key === '$lte') && typeof value[key] === 'number'
      if ((key.startsWith('$') && !isEnd) || key === '__proto__') throw new NotSendable('invalid-argument')
      checkSendable(value[key])
    }
  } else if (typeof value === 'function' || typeof value === 'symbol' || typeof value === 'bigint') {
    throw new NotSendable('invalid-argument')
  }
}
