import { SUBSCRIPTIONS } from '@/records'
import { daysOn, oncePerPlan, plannedIn, type AnyTask } from '@/records/planning'
import { ownUserId } from '@/shell/account/ownClient'
import { allOf } from '@/shell/kit'
import { replicas, useSubscription } from '@/shell/live'
import { getTimeZone } from '@/shell/words/dates'

type Dates = { $gte?: Date; $lt?: Date }

/** Brings the client's tasks before (-1) or from (1) an instant: all of them, or those of the nearest `days`. */
export function useOwnDays(direction: -1 | 1, instant: () => Date, days?: () => number) {
  const { ALL_SESSION_TYPE, ALL_CAL_EVENTS, ALL_CAL_EVENTS_NUTRITION } = SUBSCRIPTIONS.CLIENT
  const userId = ownUserId()
  // One day more, since tasks may have been planned in another time zone.
  const from = () => daysOn(instant(), -direction)
  const most = () => days && days() + 1
  return allOf([
    useSubscription(() => [ALL_SESSION_TYPE]),
    useSubscription(() => [ALL_CAL_EVENTS, userId, direction, from(), most()]),
    useSubscription(() => [ALL_CAL_EVENTS_NUTRITION, userId, direction, from(), most()]),
    ...(direction === 1 ? [useSubscription(() => ['remindersOfClient', from(), most()])] : []),
  ])
}

/** The client's activities, then the meals; each in the order in which they were planned. */
export function tasksOn(dates: Dates): AnyTask[] {
  const order = { sort: { createdAt: 1 } } as const
  return plannedIn<AnyTask>(getTimeZone(), dates, (date) => [
    ...replicas.CalEvents.find({ date }, order),
    ...oncePerPlan(getTimeZone(), replicas.CalEventsNutrition.find({ date }, order)),
  ])
}

export const remindersOn = (dates: Dates) =>
  plannedIn(getTimeZone(), dates, (date) => replicas.Reminders.find({ date }))
