import { ref } from 'vue'
import { clockText } from '@/records/figures/dates'
import { getAppliedLanguage } from '@/shell/language'
import { clockAt, momentOf } from '@/shell/words/dates'

/** A limit that no month reaches, so that all of its days are loaded. */
export const MOST_DAYS = 50

/** The last twelve months, the oldest first. A month's value is noon on its first day. */
export function lastTwelveMonths() {
  const first = clockAt().startOf('month').hour(12)
  return Array.from({ length: 12 }, (_, place) => {
    const month = first.subtract(11 - place, 'month')
    return { value: momentOf(month).getTime(), label: clockText(month, 'MMM YY', getAppliedLanguage()) }
  })
}

/** The chosen month, at first the current one. */
export const useMonth = () => ref(lastTwelveMonths().at(-1)!.value)
