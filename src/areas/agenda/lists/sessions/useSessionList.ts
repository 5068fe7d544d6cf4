import { computed, ref, shallowRef, watch } from 'vue'
import { sessionListOptions, type SessionFigures } from '@/records/agenda'
import { dayIn } from '@/records/planning'
import { toastFailuresOf, defaultingTo } from '@/shell/kit'
import { useSubscription } from '@/shell/live'
import { clockAt, getTimeZone, momentOf, today } from '@/shell/words/dates'
import { listedDays } from '../days'
import type { SessionListChoices } from './choices'

const usualLimit = 50

/** The sessions of a period, today and a fortnight unless other days are chosen, and the figures of them all. */
export function useSessionList() {
  // Begins with the whole of today, since attendance is often marked in the evening.
  const startDate = defaultingTo<Date | string>(today)
  const endDate = defaultingTo<Date | string>(() => momentOf(clockAt().startOf('day').add(15, 'day')))
  const choices = shallowRef<SessionListChoices>()
  const limit = ref<number>()
  watch(
    () => String([startDate.value, endDate.value]),
    () => (limit.value = undefined),
    { flush: 'sync' },
  )

  const request = computed(() => ({
    startDate: startDate.value,
    endDate: endDate.value,
    options: choices.value && sessionListOptions(choices.value.calendars, choices.value),
  }))
  const list = useSubscription(() => ['allLiveSessionsByDate', { ...request.value, limit: limit.value }])
  const metrics = useSubscription(() => ['allLiveSessionsByDateMethod', request.value])
  toastFailuresOf(metrics)
  const figures = computed<SessionFigures | undefined>((before) => metrics.answer.value ?? before)

  const dayOf = (when: Date | string) => dayIn(getTimeZone(), when)
  const period = computed(() => ({ first: dayOf(startDate.value), last: dayOf(endDate.value) }))
  const sessions = computed(() => list.page('LiveSessions'))
  const hasMore = computed(() => list.count('sessionsAllCount') > sessions.value.length)
  const days = computed(() => {
    // Days after the last loaded session are left out, since they would look free.
    const lastLoaded = hasMore.value && sessions.value.at(-1)
    const last = lastLoaded ? dayOf(lastLoaded.date) : period.value.last
    return listedDays(getTimeZone(), { ...period.value, last }, sessions.value, ({ date }) => date)
  })
  const seeMore = () => (limit.value = (limit.value ?? usualLimit) + 20)

  return { startDate, endDate, period, choices, list, sessions, days, hasMore, seeMore, figures }
}
