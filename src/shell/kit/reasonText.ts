import { t } from '@/shell/language'

/** What to tell people when something failed. */
export function reasonText(error: unknown): string {
  const reason = error instanceof Error && 'reason' in error ? String(error.reason) : ''
  const text = t(`errors.${reason}`)
  return text === `errors.${reason}` ? t('errors.unexpected') : text
}
