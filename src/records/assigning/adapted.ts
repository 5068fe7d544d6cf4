import { merged, same } from '@/store'
import type { PlannedContent } from '../planning'
import { formatWorkoutExercisesIds, itemId, itemsOf, type WorkoutItem } from '../training'

/**
 * Brings a change of a program together with what a coach has changed for one client. Workouts are merged exercise by
 * exercise; where both have changed the same, the client's version stays.
 */
export function adapted(before: PlannedContent, his: PlannedContent, now: PlannedContent): PlannedContent {
  if (before.type !== 'workout' || his.type !== 'workout' || now.type !== 'workout')
    return same(before, his) ? now : his

  const known = itemsOf(before.workout)
  const partsOf = ({ title, workout }: typeof before) => ({
    ...workout,
    title,
    exercises: partsKnownFrom(known, itemsOf(workout)),
  })
  const { title, exercises, ...workout } = merged(partsOf(before), partsOf(his), partsOf(now), whole).value
  const items = formatWorkoutExercisesIds(exercises.map(({ item }) => item))
  return { type: 'workout', title, workout: { ...workout, exercises: items } }
}

/** Exercises are merged as a whole: half of one and half of another would be nobody's plan. */
const whole = { fieldGroups: [['item']], automaticFields: [], personalFields: [], fixedLengthLists: [] }

/**
 * An exercise that has replaced another one gets the id of that one, so that the merge sees a change and not a new
 * exercise.
 */
function partsKnownFrom(before: WorkoutItem[], items: WorkoutItem[]): { id: string; item: WorkoutItem }[] {
  const ids = items.map(itemId)
  let next = 0
  return items.map((item) => {
    const place = before.findIndex((one) => itemId(one) === itemId(item))
    const former = place < 0 ? before[next] : undefined
    const isInItsPlace = former && !ids.includes(itemId(former))
    if (place >= 0) next = place + 1
    else if (isInItsPlace) next++
    return { id: itemId(isInItsPlace ? former : item), item }
  })
}
