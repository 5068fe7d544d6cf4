import { SUBSCRIPTIONS } from '@/records'
import type { AnyTask } from '@/records/planning'
import { allOf } from '@/shell/kit'
import { replicas, useSubscription } from '@/shell/live'
import { ownUserId } from '../own'

type Dates = { $gte?: Date; $lt?: Date }

/** Brings the client's tasks before (-1) or from (1) an instant: all of them, or those of the nearest `days`. */
export function useOwnDays(direction: -1 | 1, instant: () => Date, days?: () => number) {
  const { ALL_SESSION_TYPE, ALL_CAL_EVENTS, ALL_CAL_EVENTS_NUTRITION } = SUBSCRIPTIONS.CLIENT
  const userId = ownUserId()
  return allOf([
    useSubscription(() => [ALL_SESSION_TYPE]),
    useSubscription(() => [ALL_CAL_EVENTS, userId, direction, instant(), days?.()]),
    useSubscription(() => [ALL_CAL_EVENTS_NUTRITION, userId, direction, instant(), days?.()]),
    ...(direction === 1 ? [useSubscription(() => ['remindersOfClient', instant(), days?.()])] : []),
  ])
}

/** What he is to do, then what he is to eat; each in the order in which it was planned. */
export function tasksOn(date: Dates): AnyTask[] {
  const order = { sort: { createdAt: 1 } } as const
  return [...replicas.CalEvents.find({ date }, order), ...replicas.CalEventsNutrition.find({ date }, order)]
}

export const remindersOn = (date: Dates) => replicas.Reminders.find({ date })
