import { computed, type Ref } from 'vue'
import { passesTypeFilter, plannedIn, withDaysAround, type AnyTask } from '@/records/planning'
import { allOf } from '@/shell/kit'
import type { CalendarRange } from '@/shell/kit/calendar'
import { replicas, useSubscription } from '@/shell/live'
import { getTimeZone } from '@/shell/words/dates'
import { filter } from './choices'

const { CalEvents, CalEventsNutrition, Reminders } = replicas

/** A client's tasks and reminders within a range of dates, without the filter. */
export function plannedOn(clientId: string, dates: { $gte: Date; $lt: Date }) {
  const his = { clientId, removed: false }
  return {
    tasks: plannedIn<AnyTask>(getTimeZone(), dates, (date) => [
      ...CalEvents.find({ ...his, date }),
      ...CalEventsNutrition.find({ ...his, date }),
    ]),
    reminders: plannedIn(getTimeZone(), dates, (date) => Reminders.find({ participants: clientId, date })),
  }
}

/** Loads a client's calendar for the range and keeps it up to date. `tasks` are those that pass the filter. */
export function usePlanned(clientId: string, range: Ref<CalendarRange>) {
  const asked = computed(() => withDaysAround({ $gte: range.value.start, $lt: range.value.end }))
  const subscriptions = (['planningCalEvents', 'planningNutrition', 'planningReminders'] as const).map(
    (name) =>
      useSubscription(() => [name, clientId, asked.value.$gte, new Date(asked.value.$lt.getTime() - 1)]),
  )
  // Sessions are shown in the colours of their types.
  useSubscription(() => ['getAllSessionTypes'])
  const planned = computed(() => plannedOn(clientId, { $gte: range.value.start, $lt: range.value.end }))
  return {
    tasks: computed(() => planned.value.tasks.filter((task) => passesTypeFilter(task, filter.value))),
    reminders: computed(() => planned.value.reminders),
    arrival: allOf(subscriptions),
  }
}
