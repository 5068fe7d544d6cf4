import { merged, same } from '@/store'
import type { PlannedContent } from '../planning'
import { formatWorkoutExercisesIds, itemId, itemsOf, type WorkoutItem } from '../training'

/**
 * What a program asks for now, with what a coach has made of it for one client. Of a workout that goes for each exercise;
 * what both have changed stays as it was made for the client.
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

/** Half of one exercise and half of another would be nobody's plan. */
const whole = { fieldGroups: [['item']], automaticFields: [], personalFields: [], fixedLengthLists: [] }

/** What stands where another exercise stood has taken its place, and is known by that one's id. */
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
