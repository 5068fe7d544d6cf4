import { t } from '@/shell/language'

const hourMs = 3_600_000

/** Whole days, and on the last day whole hours. Nothing once it is over. */
export function timeLeft(end: Date, now: Date): string | undefined {
  if (end <= now) return undefined
  const hours = Math.floor((end.getTime() - now.getTime()) / hourMs)
  const days = Math.floor(hours / 24)
  if (days === 0) return `${hours} ${t('profileprof.edit.metrics.HOURS')}`
  return `${days} ${t(days === 1 ? 'cookiespolicy.DAY' : 'cookiespolicy.DAYS')}`
}
