import type { DayRange } from '@/records'
import { clockAt } from '@/shell/words/dates'

const day = 'YYYY-MM-DD'

export function daysOf(start: Date, end: Date): DayRange {
  return { startDate: clockAt(start).format(day), endDate: clockAt(end).format(day) }
}

export function lastThreeMonths(): DayRange {
  return { startDate: clockAt().subtract(3, 'month').format(day), endDate: clockAt().format(day) }
}
