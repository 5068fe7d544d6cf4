import { useMediaQuery } from '@vueuse/core'
import { computed, watch } from 'vue'
import { Refusal } from '@/records'
import type { BusinessPeriod } from '@/records/business'
import { clockIn } from '@/records/figures/dates'
import { screenWidth } from '@/shell/device/screen'
import { toastFailure, useQuestion, type QuestionState } from '@/shell/kit'
import { getLastDays, studioZone, useOpened } from '@/shell/words/dates'

/** The last `days` days, up to today. */
export function usePeriod(days: () => string) {
  const to = useOpened()
  return computed((): BusinessPeriod => ({ from: getLastDays(Number(days()), to.value), to: to.value }))
}

/**
 * Only the last request counts. If new figures can't be loaded, the failure takes the place of the old ones, and a
 * toast tells of it.
 */
export function useFigures<About, Answer>(
  about: () => About,
  ask: (about: About) => Promise<Answer>,
): QuestionState<Answer> {
  const asked = useQuestion(about, ask)
  watch([asked.error, asked.ready], ([reason], [, wasShown]) => {
    if (reason && wasShown) toastFailure(new Refusal(reason))
  })
  return asked
}

/** On this page a tablet held upright still counts as narrow. */
export const useNarrow = () => useMediaQuery(`(width <= ${screenWidth.MOBILE}px)`)

/** Figures are counted by the studio's days, so these are named in its time zone, wherever the user is. */
const studioDay = (date: Date, pattern: string) => clockIn(studioZone(), date).format(pattern)

export const dayLabel = ({ date }: { date: Date }) => studioDay(date, 'DD/MM/YY')
/** Names a bar's day in the title of the list behind it. */
export const dayInTitle = (date: Date) => studioDay(date, 'DD/MM/YYYY')
