/*
 * Turns an error into words for the user: its `reason` selects a text under `errors.`, and its
 * `details` are passed along.
 */
import { t } from '@/shell/language'

/** The message for users about an error. */
export function reasonText(error: unknown): string {
  const reason = error instanceof Error && 'reason' in error ? String(error.reason) : ''
  const details = error instanceof Error && 'details' in error ? error.details : undefined
  if (reason === 'file-too-large') return tooLargeText((details as { limit: string }).limit)
  const text = t(`errors.${reason}`, details)
  // A key that comes back unchanged has no text, so the general message is used.
  return text === `errors.${reason}` ? t('errors.unexpected') : text
}

function tooLargeText(limit: string): string {
  if (limit === '10 MB') return t('profileprof.complete.FORMAT10')
  if (limit === '20 MB') return t('profileprof.complete.FORMAT20')
  // For example, "50 MB" is appended as "50MB".
  return t('profileprof.complete.FORMAT_GENERIC') + limit.replace(' ', '')
}
