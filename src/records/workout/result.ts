import type { TimeSpent } from '../planning/results'
import type { TaskOf } from '../planning/tasks'
import type { WorkoutItem } from '../training/workouts'
import { isBrokenOff } from './replanning'
import { setsDone } from './sets'

export const RESULT_LIMITS = {
  comment: 2000,
  photos: 6,
  effort: 10,
  stars: 5,
  kilometres: 1000,
  calories: 20_000,
}

/** Easy, hard, or at the limit. */
export const effortBand = (effort: number) => (effort < 6 ? 1 : effort < 9 ? 2 : 3)

/**
 * The percentage of the sets that were done; of whole exercises where nothing is counted in them. Blocks count where a workout
 * has nothing else, and what is no longer planned where it was done.
 */
export function workoutCompliance(items: readonly WorkoutItem[]): number {
  const counted = items.filter((item) => !isBrokenOff(item))
  const exercises = counted.filter(({ type }) => type === 'simple' || type === 'superset')
  const asked = exercises.length > 0 ? exercises : counted.filter(({ type }) => type === 'block')
  const parts = asked.map(setsDone)
  const [done, planned] = [sumOf(parts, 'done'), sumOf(parts, 'planned')]
  return planned === 0 ? 100 : Math.round((100 * done) / planned)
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
