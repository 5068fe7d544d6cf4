import { useIntervalFn } from '@vueuse/core'
import { computed, ref } from 'vue'
import { bookingPreferencesOf, SUBSCRIPTIONS, type Professional } from '@/records'
import { ownProfessional } from '@/shell/account/account'
import { now } from '@/shell/clock'
import { useSubscription } from '@/shell/live'
import { dateDashed, formatHour } from '@/shell/words/dates'

export const bookingPreferences = () => bookingPreferencesOf(ownProfessional())

/** The time, moving on while a page stays open: sessions begin and deadlines pass. */
export function usePresent() {
  const ticks = ref(0)
  useIntervalFn(() => ticks.value++, 15_000)
  return computed(() => (void ticks.value, now()))
}

export const useOwnSessionTypes = () => useSubscription(() => [SUBSCRIPTIONS.CLIENT.ALL_SESSION_TYPE])

/** Finds the person who gives a session: the client's professional or a collaborator of that professional. */
export function useTrainers(): (id: string) => Professional | undefined {
  const profId = ownProfessional()?._id
  const team = useSubscription(() => ['allCollaborators', { profId }])
  return (id) => (id === profId ? ownProfessional() : team.answer.value?.find(({ _id }) => _id === id))
}

/** For the texts that name a deadline. */
export const dateAndTime = (moment: Date) => ({ date: dateDashed(moment), time: formatHour(moment) })
