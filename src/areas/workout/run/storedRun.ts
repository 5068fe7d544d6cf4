import { StorageSerializers, useLocalStorage } from '@vueuse/core'
import { effectScope } from 'vue'
import type { CalendarEvent, TaskOf, TimeSpent } from '@/records/planning'
import { itemsOf, withoutComments, type WorkoutItem } from '@/records/training'
import { wasRefused } from '@/shell/acts/refusedResults'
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
  /**
   * When something was last entered (in milliseconds), and the day of the training. The workout may be finished much
   * later.
   */
  lastEntry?: { at: number; day: string }
  /**
   * The newest result that this run has taken up. It has the value before for what was changed here and elsewhere, until
   * somebody has decided whose version counts.
   */
  corrects?: Entered
  /** True if there was no result yet when this run began, so it is more than a correction. */
  beganBeforeResult?: boolean
  /** True if the result has been sent and nothing was changed since. */
  sent?: boolean
  /** The time that was sent with the result. */
  sentTime?: TimeSpent
  items: WorkoutItem[]
  /** Only what was changed, or all of it once the run corrects a result. */
  summary: Partial<Summary>
}

/**
 * Each run has its own key in the browser's storage. It is not kept in `Session`, because that is written as a whole,
 * so another window would overwrite the run, and is emptied when somebody else signs in on a shared device.
 */
const keyOf = (taskId: string) => `autosaveWorkout-${connection.userId.value}-${taskId}`

/**
 * Written at once with every change; null removes it. Changes are still written after the workout's screen was left,
 * because the answer to its result may come later.
 */
export const useStoredRun = (taskId: string) =>
  effectScope(true).run(() =>
    useLocalStorage<Run | null>(keyOf(taskId), null, {
      serializer: StorageSerializers.object,
      shallow: true,
      deep: false,
      flush: 'sync',
    }),
  )!

/** Stores a new run for a task whose screen is not open yet. If there is a run already, it is kept. */
export function beginRun({ _id, workout }: TaskOf<'workout'>): void {
  if (leftRun(_id)) return
  const run: Run = {
    startDate: now().getTime(),
    items: withoutComments(itemsOf(workout)),
    summary: {},
  }
  localStorage.setItem(keyOf(_id), JSON.stringify(run))
}

export function leftRun(taskId: string): Run | undefined {
  try {
    return JSON.parse(localStorage.getItem(keyOf(taskId)) ?? 'null') ?? undefined
  } catch {
    // If the browser forbids access to its storage, no run can have been kept.
    return undefined
  }
}

export function runStartedAt(taskId: string): Date | undefined {
  const run = leftRun(taskId)
  return run && new Date(run.startDate)
}

/** False for a run that began before the result that it corrects by now, and for a correction that was refused. */
export function isBeingCorrected(taskId: string): boolean {
  const run = leftRun(taskId)
  return !!run?.corrects && !run.beganBeforeResult && !wasRefused(taskId)
}

export const forgetRun = (taskId: string) => localStorage.removeItem(keyOf(taskId))

/**
 * Drops a run whose result has arrived after the page was closed: the coach may have corrected the result since, and
 * the run would undo that. If the result was refused, the run stays.
 */
export function forgetArrivedRun({ _id, completed }: Pick<CalendarEvent, '_id' | 'completed'>): void {
  if (completed && leftRun(_id)?.sent && !connection.calls.isUnanswered(_id) && !wasRefused(_id))
    forgetRun(_id)
}
