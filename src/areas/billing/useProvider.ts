import { computed } from 'vue'
import { toastFailuresOf, useQuestion, defaultingTo, type QuestionState } from '@/shell/kit'
import type { Pager } from '@/shell/kit/table'
import { clockAt, momentOf, today } from '@/shell/words/dates'

/**
 * A question to the payment provider. It is asked again each day, since lists are left open. If it fails, a message
 * says so and the last answer stays on screen.
 */
export function useProvider<About, Answer>(
  about: () => About | undefined,
  ask: (about: About) => Promise<Answer>,
): QuestionState<Answer> {
  const asked = useQuestion(
    () => {
      const subject = about()
      return subject && { subject, day: today() }
    },
    ({ subject }) => ask(subject),
  )
  toastFailuresOf(asked)
  return { ...asked, answer: computed((before) => asked.answer.value ?? before) }
}

export interface DateRange {
  startDate?: Date
  endDate?: Date
}

/** The range until the user chooses another. It ends with today, to include payments made while the list is open. */
export function usualRange(): DateRange {
  return {
    startDate: momentOf(clockAt().subtract(3, 'month').startOf('month')),
    endDate: momentOf(clockAt().endOf('day')),
  }
}

/**
 * The dates of a list, and its table's `dateRangesInline`. With a pager, choosing new dates leads to the first page.
 */
export function useDateRange(usual: () => DateRange, pager?: Pager) {
  const range = defaultingTo(usual)
  function onSearch(startDate: Date, endDate: Date) {
    range.value = { startDate, endDate }
    if (pager) pager.page = 1
  }
  return { range, dateRangesInline: { onSearch } }
}
