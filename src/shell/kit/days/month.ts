import { clockIn } from '@/records/figures/dates'

const written = 'YYYY-MM-DD'

/** Six weeks from Monday to Sunday, beginning with the week of the first of the month. Days are "YYYY-MM-DD". */
export function weeksOfMonth(day: string): string[][] {
  const first = clockIn('UTC', day).startOf('month')
  const monday = first.subtract((first.day() + 6) % 7, 'day')
  return Array.from({ length: 6 }, (_, week) =>
    Array.from({ length: 7 }, (_, place) => monday.add(week * 7 + place, 'day').format(written)),
  )
}

/** Moves a day. If the new month is too short for it, the result is the last day of that month. */
export function moved(day: string, by: number, unit: 'day' | 'month' | 'year'): string {
  return clockIn('UTC', day).add(by, unit).format(written)
}

/** The day to which a key moves the focus in a calendar; `undefined` for other keys. */
export function dayByKey(day: string, { key, shiftKey }: Pick<KeyboardEvent, 'key' | 'shiftKey'>) {
  const place = (clockIn('UTC', day).day() + 6) % 7
  switch (key) {
    case 'ArrowLeft':
      return moved(day, -1, 'day')
    case 'ArrowRight':
      return moved(day, 1, 'day')
    case 'ArrowUp':
      return moved(day, -7, 'day')
    case 'ArrowDown':
      return moved(day, 7, 'day')
    case 'Home':
      return moved(day, -place, 'day')
    case 'End':
      return moved(day, 6 - place, 'day')
    case 'PageUp':
      return moved(day, -1, shiftKey ? 'year' : 'month')
    case 'PageDown':
      return moved(day, 1, shiftKey ? 'year' : 'month')
  }
}
