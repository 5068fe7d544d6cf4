import type { TimeSpent } from '../planning/results'
import type { TaskOf } from '../planning/tasks'
import type { WorkoutItem } from '../training/workouts'
import { isBrokenOff } from './replanning'
import { isDone, setsDone } from './sets'

export const RESULT_LIMITS = {
  comment: 2000,
  photos: 6,
  effort: 10,
  stars: 5,
  kilometres: 1000,
  steps: 1_000_000,
  calories: 20_000,
}

/** Easy, hard, or at the limit. */
export const effortBand = (effort: number) => (effort < 6 ? 1 : effort < 9 ? 2 : 3)

/**
 * The items by which a result is measured: the exercises or, if there are none, the blocks with a text. Headings and
 * empty supersets don't count, since there is nothing to do in them. What is no longer planned counts if it was done.
 */
function measuredItems(items: readonly WorkoutItem[]): WorkoutItem[] {
  const counted = items.filter((item) => !isBrokenOff(item))
  const exercises = counted.filter(
    (item) => item.type === 'simple' || (item.type === 'superset' && item.supersetExercises.length > 0),
  )
  return exercises.length > 0
    ? exercises
    : counted.filter((item) => item.type === 'block' && item.descriptionBlock)
}

/** The percentage of the sets that were done; of whole items where nothing is counted in them. */
export function workoutCompliance(items: readonly WorkoutItem[]): number {
  const parts = measuredItems(items).map(setsDone)
  const [done, planned] = [sumOf(parts, 'done'), sumOf(parts, 'planned')]
  return planned === 0 ? 100 : Math.round((100 * done) / planned)
}

/** A client who finishes a simple workout without ticking anything has done all of it. */
export function allDoneUnlessTicked(items: readonly WorkoutItem[]): WorkoutItem[] {
  const isTicked = measuredItems(items).some(isDone)
  return isTicked ? [...items] : items.map((item) => ({ ...item, status: 'completed' }))
}

const sumOf = <Field extends string>(parts: Record<Field, number>[], field: Field) =>
  parts.reduce((sum, part) => sum + part[field], 0)

export function timeSpent(ms: number): TimeSpent {
  const whole = (value: number) => String(Math.floor(value))
  const seconds = Math.max(ms, 0) / 1000
  return { hours: whole(seconds / 3600), minutes: whole((seconds / 60) % 60), seconds: whole(seconds % 60) }
}

/** Ninety minutes are 1:30. */
export function wholeTime(typed: TimeSpent): TimeSpent {
  const { hours, minutes, seconds } = typed
  if (Number(minutes) < 60 && Number(seconds) < 60) return typed
  return timeSpent(1000 * (3600 * Number(hours) + 60 * Number(minutes) + Number(seconds)))
}

type OfGroup = Pick<TaskOf<'workout'>, 'communityOriginName' | 'clientPublications'>

/** The name of the group that a result can be shown to. */
export const groupToShareWith = (task: OfGroup) =>
  task.clientPublications ? task.communityOriginName : undefined

/** What is kept as `shareWithGroup`: null for a task that comes from no group. */
export function sharingOf(task: OfGroup, wanted: boolean | null | undefined): boolean | null {
  return task.communityOriginName ? !!(task.clientPublications && wanted) : null
}
