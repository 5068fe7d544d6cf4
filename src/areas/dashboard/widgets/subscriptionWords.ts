/*
 * Words for dates and for the time up to an end, in the applied language.
 */
import type { Dayjs } from 'dayjs'
import { clockText } from '@/records/figures/dates'
import { getAppliedLanguage, t } from '@/shell/language'
import { grammarOf } from '@/texts/grammar'

const hourMs = 3_600_000

export function dayInWords(clock: Dayjs, pattern: string): string {
  const language = getAppliedLanguage()
  return grammarOf(language).date(clockText(clock, pattern, language))
}

/** Whole days, and on the last day whole hours. Nothing once it is over. */
export function timeLeft(end: Date, now: Date): string | undefined {
  if (end <= now) return undefined
  const hours = Math.floor((end.getTime() - now.getTime()) / hourMs)
  // With 49.5 hours left, hours is 49 and days 2. With 23.9 hours, days is 0 and the text says 23
  // hours.
  const days = Math.floor(hours / 24)
  if (days === 0) return t('profileprof.edit.metrics.HOURS', { count: hours })
  return t('cookiespolicy.DAYS', { count: days })
}
