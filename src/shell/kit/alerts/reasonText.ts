import { t } from '@/shell/language'

/** What to tell people when something failed. */
export function reasonText(error: unknown): string {
  const reason = error instanceof Error && 'reason' in error ? String(error.reason) : ''
  const details = error instanceof Error && 'details' in error ? error.details : undefined
  const text = t(`errors.${reason}`, details)
  return text === `errors.${reason}` ? t('errors.unexpected') : text
}
