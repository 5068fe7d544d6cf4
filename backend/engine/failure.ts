import { Refusal } from '@/records'
import type { Failure } from '@/store'

/**
 * Something that keeps the backend from starting and that the operator can put right. Only the message is shown,
 * without a stack.
 */
export class CannotStart extends Error {}

/** Another process has locked the data folder. */
export class FolderInUse extends CannotStart {}

export const codeOf = (error: unknown) => String((error as { code?: unknown })?.code)

export const isDiskFull = (error: unknown) => ['SQLITE_FULL', 'ENOSPC', 'EDQUOT'].includes(codeOf(error))

/** What the caller is told of a failure. The log has the rest, but never the arguments: they may hold a password. */
export function failureOf(asked: string, error: unknown): Failure {
  if (error instanceof Refusal) return { reason: error.reason, details: error.details }
  if (isDiskFull(error)) {
    console.error(`${asked} failed: the disk is full.`)
    return { reason: 'disk-full' }
  }
  console.error(`${asked} failed:`, error)
  return { reason: 'server-error' }
}

/** Logs a failure of the backend's own work. A refusal comes from the disk then, and is in the log already. */
export function tellFailure(error: unknown): void {
  if (!(error instanceof Refusal)) console.error(error)
}
