import { Refusal } from '@/records'
import type { Failure } from '@/store'

/** What keeps the backend from starting and whoever runs it can put right: he reads this sentence, and no stack. */
export class CannotStart extends Error {}

/** What those who asked hear of a failure; the log has the rest, but never what they have sent: it may hold a password. */
export function failureOf(asked: string, error: unknown): Failure {
  if (error instanceof Refusal) return { reason: error.reason, details: error.details }
  console.error(`${asked} failed:`, error)
  return { reason: 'server-error' }
}

/** For work of the backend's own. A refusal comes from the disk then, and stands in the log already. */
export function tellFailure(error: unknown): void {
  if (!(error instanceof Refusal)) console.error(error)
}
