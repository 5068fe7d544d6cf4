/*
 * Turns lists of a client's tasks, grouped by day, into the history of one exercise or of cardio.
 * For an exercise, each day's uses are collected, sets without an entry are dropped, and the best
 * weight and repetitions are taken from the rest. For cardio, each day gets totals for the series
 * and the separate results of its tasks. Typed values pass through one conversion that reads a
 * comma as a decimal point and anything missing or unreadable as 0. Days stay in the order in
 * which they come.
 */
import type { Amount, TaskOf, TimeSpent } from '../planning'
import { itemsOf, usesOf, type SetResult } from '../training'
import { hasEntry } from './sets'

/** What a client has done on one day, "YYYY-MM-DD". */
export type DoneOn<Task> = [day: string, tasks: Task[]]

/** `date` is noon UTC of the day. */
interface HistoryDay {
  day: number
  date: Date
}

/**
 * One use of the exercise in one task, so a day can hold several with the same calEventId.
 */
export interface ExerciseDayResult {
  calEventId: string
  calEventTitle: string
  calEventsResult: { exerciseRest: string }
  exerciseNotes: string
  exerciseResult: { sets: SetResult[] }
}

export interface ExerciseHistoryDay extends HistoryDay {
  /**
   * The two maxima are independent: sets of 80 × 5 and 60 × 12 give 80 and 12.
   */
  maxWeight: number
  maxReps: number
  resultsOfDay: ExerciseDayResult[]
}

export interface CardioDayResult {
  time: string
  distance: number
  steps: number
  calories: number
  comments: string
}

/** The day's total, under the name that an exercise's value has. */
type CardioSeries<Value = number> = { day: number; maxWeight: Value }[]

export interface CardioMonthHistory {
  /**
   * The text is made from the summed seconds, so both always describe the same total.
   */
  time: CardioSeries<{ seconds: number; hour: string }>
  distance: CardioSeries
  calories: CardioSeries
  steps: CardioSeries
  general: (HistoryDay & { results: CardioDayResult[] })[]
}

/**
 * Noon keeps the same calendar date in zones from UTC-12 to UTC+11, where midnight UTC would slip
 * to the day before in the west.
 */
const dated = (day: string): HistoryDay => ({ day: Number(day.slice(-2)), date: new Date(`${day}T12:00Z`) })

/** A distance is stored as it was typed, also with a comma. */
const amount = (value?: Amount) => Number(String(value).replace(',', '.')) || 0

/**
 * Parts that are missing count as 0: 1 hour and 5 minutes give 3900.
 */
const secondsOf = (time?: TimeSpent) =>
  3600 * amount(time?.hours) + 60 * amount(time?.minutes) + amount(time?.seconds)

/** "01:05:00" */
export const hoursText = (seconds: number) =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60]
    .map((part) => String(Math.floor(part)).padStart(2, '0'))
    .join(':')

/** Only days on which a set of the exercise was entered, alone or in a superset. */
export function exerciseHistory(days: DoneOn<TaskOf<'workout'>>[], exerciseId: string): ExerciseHistoryDay[] {
  return days.flatMap(([day, tasks]) => {
    const resultsOfDay = tasks.flatMap((task) => resultsIn(task, exerciseId))
    const sets = resultsOfDay.flatMap(({ exerciseResult }) => exerciseResult.sets)
    // Starting from 0 means that a day whose sets have no weight gets 0 and not -Infinity.
    const most = (field: keyof SetResult) => sets.reduce((best, set) => Math.max(best, amount(set[field])), 0)
    // A day without entered sets becomes an empty list, which flatMap removes.
    return sets.length > 0
      ? { ...dated(day), maxWeight: most('weight'), maxReps: most('reps'), resultsOfDay }
      : []
  })
}

function resultsIn({ _id, title, workout }: TaskOf<'workout'>, exerciseId: string): ExerciseDayResult[] {
  // Only entries of their own have a type. Members of a superset don't, and keep rest and notes
  // under other names.
  return usesOf(itemsOf(workout), exerciseId)
    .map((use) => ({
      calEventId: _id,
      calEventTitle: title,
      calEventsResult: { exerciseRest: ('type' in use ? use.rest : use.supersetRest) ?? '' },
      exerciseNotes: ('type' in use ? use.notes : use.supersetNotes) ?? '',
      exerciseResult: { sets: use.result?.sets.filter(hasEntry) ?? [] },
    }))
    .filter(({ exerciseResult }) => exerciseResult.sets.length > 0)
}

export function cardioHistory(days: DoneOn<TaskOf<'cardio'>>[]): CardioMonthHistory {
  // Every day gives a point, with 0 if nothing was entered. Rounding to three decimals removes the
  // noise of adding fractions, as when 0.1 and 0.2 give 0.30000000000000004. A point has only the
  // day of the month, so days of different months can't be told apart here.
  const totals = (valueOf: (task: TaskOf<'cardio'>) => number): CardioSeries =>
    days.map(([day, tasks]) => ({
      day: dated(day).day,
      maxWeight: Number(tasks.reduce((sum, task) => sum + valueOf(task), 0).toFixed(3)),
    }))
  return {
    time: totals(({ resultCardio }) => secondsOf(resultCardio?.target?.time)).map(
      ({ day, maxWeight: seconds }) => ({
        day,
        maxWeight: { seconds, hour: hoursText(seconds) },
      }),
    ),
    distance: totals((task) => cardioResult(task).distance),
    calories: totals((task) => cardioResult(task).calories),
    steps: totals((task) => cardioResult(task).steps),
    general: days.map(([day, tasks]) => ({ ...dated(day), results: tasks.map(cardioResult) })),
  }
}

function cardioResult({ resultCardio }: TaskOf<'cardio'>): CardioDayResult {
  const { time, distance, steps, calories } = resultCardio?.target ?? {}
  // Hours are not wrapped at 24, so 25 hours read "25:00:00".
  return {
    time: hoursText(secondsOf(time)),
    distance: amount(distance),
    steps: amount(steps),
    calories: amount(calories),
    comments: resultCardio?.comments ?? '',
  }
}

/** The last value against the one before it. */
export function trendOf(values: readonly number[]): 'up' | 'down' | 'level' {
  // With a single value, last takes the value of before, and with none both are undefined; either
  // way the trend is level.
  const [before, last = before] = values.slice(-2)
  return last === before ? 'level' : last! > before! ? 'up' : 'down'
}
