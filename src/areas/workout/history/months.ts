import { ref } from 'vue'
import { clockText } from '@/records/figures/dates'
import { getAppliedLanguage } from '@/shell/language'
import { clockAt, momentOf } from '@/shell/words/dates'

/** More than any month has. */
export const MOST_DAYS = 50

/** Oldest first; a month is known by noon on its first day. */
export function lastTwelveMonths() {
  const first = clockAt().startOf('month').hour(12)
  return Array.from({ length: 12 }, (_, place) => {
    const month = first.subtract(11 - place, 'month')
    return { value: momentOf(month).getTime(), label: clockText(month, 'MMM YY', getAppliedLanguage()) }
  })
}

/** The chosen month, at first the current one. */
export const useMonth = () => ref(lastTwelveMonths().at(-1)!.value)
