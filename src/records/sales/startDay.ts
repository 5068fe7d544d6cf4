import type { Dayjs } from 'dayjs'
import type { StartChoice } from './automations'

/** The day on which a plan or a program begins that is bought `today`. */
export function startDayOf(today: Dayjs, choice: StartChoice, dayOfMonth = 1): Dayjs {
  const day = today.startOf('day')
  switch (choice) {
    case 'buyDayP':
    case 'buyDaySP':
      return day
    case 'nextDayP':
    case 'nextDaySP':
      return day.add(1, 'day')
    case 'nextMondayP':
    case 'nextMondaySP':
      return day.add((8 - day.day()) % 7 || 7, 'day')
    case 'dayMonth': {
      // In a month that is too short, its last day is used.
      const within = (month: Dayjs) => month.date(Math.min(dayOfMonth, month.daysInMonth()))
      return within(day).isBefore(day) ? within(day.startOf('month').add(1, 'month')) : within(day)
    }
  }
}
