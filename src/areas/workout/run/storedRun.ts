import { StorageSerializers, useLocalStorage } from '@vueuse/core'
import type { TaskOf, TimeSpent } from '@/records/planning'
import { itemsOf, withoutComments, type WorkoutItem } from '@/records/training'
import { now } from '@/shell/clock'
import { connection } from '@/shell/live'

/** What the finishing form collects. */
export interface Summary {
  comments: string
  rpe?: string
  rate?: number
  time?: TimeSpent
  /** "YYYY-MM-DD" */
  day: string
  images: string[]
  share?: boolean
}

/** A result as its forms have it. */
export interface Entered {
  items: WorkoutItem[]
  summary: Summary
}

/** All that somebody has entered for one task, until the backend has its result. */
export interface Run {
  /** In milliseconds. */
  startDate: number
  /** In milliseconds; and the day on which the workout was opened for it. It may be finished much later. */
  lastEntry?: { at: number; day: string }
  /** The result that was stored before it began, which it corrects. */
  corrects?: Entered
  /** Its result has been sent, and nothing was changed since. */
  sent?: boolean
  items: WorkoutItem[]
  /** Only what was changed. */
  summary: Partial<Summary>
}

/**
 * A run has a place of its own in the browser's storage. The session is written whole, so another window would write
 * over it, and it is emptied when somebody else signs in on the gym's tablet.
 */
const keyOf = (taskId: string) => `autosaveWorkout-${connection.userId.value}-${taskId}`

/** Written at once with every change; null removes it. */
export const useStoredRun = (taskId: string) =>
  useLocalStorage<Run | null>(keyOf(taskId), null, {
    serializer: StorageSerializers.object,
    shallow: true,
    deep: false,
    flush: 'sync',
  })

/** For a task whose screen is not open yet. A run that is there already goes on. */
export function beginRun({ _id, workout }: TaskOf<'workout'>): void {
  if (leftRun(_id)) return
  const run: Run = {
    startDate: now().getTime(),
    items: withoutComments(itemsOf(workout)),
    summary: {},
  }
  localStorage.setItem(keyOf(_id), JSON.stringify(run))
}

function leftRun(taskId: string): Run | undefined {
  try {
    return JSON.parse(localStorage.getItem(keyOf(taskId)) ?? 'null') ?? undefined
  } catch {
    // A forbidden storage has kept nothing.
    return undefined
  }
}

export function runStartedAt(taskId: string): Date | undefined {
  const run = leftRun(taskId)
  return run && new Date(run.startDate)
}

export const isBeingCorrected = (taskId: string) => !!leftRun(taskId)?.corrects

export const forgetRun = (taskId: string) => localStorage.removeItem(keyOf(taskId))
