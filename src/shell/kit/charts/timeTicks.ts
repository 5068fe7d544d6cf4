import type { Dayjs } from 'dayjs'

/** At most `most` labels for a time axis: beginnings of months where it spans a few, else of days. */
export function timeTicks(first: Dayjs, last: Dayjs, most: number): { clocks: Dayjs[]; pattern: string } {
  const unit = last.diff(first, 'month') >= 2 ? 'month' : 'day'
  const start = first.startOf(unit).isSame(first) ? first : first.startOf(unit).add(1, unit)
  if (start.isAfter(last)) return { clocks: [first], pattern: 'D MMM' }

  const units = last.diff(start, unit) + 1
  const step = Math.ceil(units / most)
  return {
    clocks: Array.from({ length: Math.ceil(units / step) }, (_, index) => start.add(index * step, unit)),
    pattern: unit === 'day' ? 'D MMM' : first.isSame(last, 'year') ? 'MMM' : 'MMM YYYY',
  }
}
