import type { Dayjs } from 'dayjs'

interface TimeTicks {
  clocks: Dayjs[]
  /** The parts of the date that each label shows. */
  parts: Intl.DateTimeFormatOptions
}

const day = { day: 'numeric', month: 'short' } as const
const month = { month: 'short' } as const
const monthOfYear = { month: 'short', year: 'numeric' } as const

/** At most `most` labels for a time axis: the first days of months if it spans two months or more, otherwise days. */
export function timeTicks(first: Dayjs, last: Dayjs, most: number): TimeTicks {
  const unit = last.diff(first, 'month') >= 2 ? 'month' : 'day'
  const start = first.startOf(unit).isSame(first) ? first : first.startOf(unit).add(1, unit)
  if (start.isAfter(last)) return { clocks: [first], parts: day }

  const units = last.diff(start, unit) + 1
  const step = Math.ceil(units / most)
  return {
    clocks: Array.from({ length: Math.ceil(units / step) }, (_, index) => start.add(index * step, unit)),
    parts: unit === 'day' ? day : first.isSame(last, 'year') ? month : monthOfYear,
  }
}
