import { now } from '@/shell/clock'
import { t } from '@/shell/language'

const units = [
  ['clients.table.ACTIVITYDAYS', 86_400],
  ['clients.table.ACTIVITYHOURS', 3600],
  ['clients.table.ACTIVITYMINUTES', 60],
  ['clients.table.ACTIVITYSECONDS', 1],
] as const

/** How long ago something happened, in the largest fitting unit: "2 days ago". */
export function timeSinceDateInString(date: Date | null | undefined): string {
  const seconds = date ? Math.floor((now().getTime() - date.getTime()) / 1000) : 0
  for (const [key, length] of units) {
    const number = Math.floor(seconds / length)
    if (number > 0) return t(key, { number, count: number })
  }
  return t('clients.table.NOACTIVITY')
}

/** Minutes as hours and minutes: "1h 30min". */
export function getDurationString(minutes: number | string | null | undefined): string {
  const whole = Math.trunc(Number.parseFloat(String(minutes)))
  return Number.isNaN(whole) ? '' : `${Math.floor(whole / 60)}h ${whole % 60}min`
}
