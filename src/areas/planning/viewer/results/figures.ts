/*
 * Turns the result of a completed task into the ordered list of labelled figures that is shown for
 * it. Each exported builder takes the result of one kind of task and puts its list together from
 * the same small helpers, which settle the label, the symbol and what a missing value becomes.
 * Some figures appear even without a value, as zero, while others are left out; which ones depends
 * on the kind of task. Labels and units are looked up while a list is built, so a change of
 * language or unit needs a new list.
 */
import type { Amount, CardioResult, FreeActivity, TaskOf, TaskWorkout, TimeSpent } from '@/records/planning'
import { effortBand } from '@/records/workout'
import { t } from '@/shell/language'
import { converMetricSystem, getUnitSelected } from '@/shell/words/units'

/** One value of a result, as it is shown. */
export type Figure = { label: string } & (
  { symbol: string; value: Amount } | { effort: number } | { rate: number | undefined }
)

/** "01:05:00" */
export function resultTime({ hours, minutes, seconds }: { [Unit in keyof TimeSpent]?: Amount } = {}): string {
  // Blank and missing parts become 0 before padding, so hours '', minutes '5' and seconds '30'
  // give 00:05:30, and no time at all gives 00:00:00. Nothing is carried over: 90 minutes stay 90.
  // Padding does not cut either, so 100 hours keep their three digits.
  return [hours, minutes, seconds].map((part) => String(part || 0).padStart(2, '0')).join(':')
}

/**
 * The suffix is the band of the effort, not the effort itself, so efforts within one band share a
 * class.
 */
export const effortColorBall = (effort: number) => `effort-color-${effortBand(effort)}`

/**
 * Caps after rounding: 134.6 becomes 135 and then 100 for a maximum of 100. There is no lower
 * limit, so negative values pass through.
 */
export const roundNumberAndMax = (value: number, maximum: number) => Math.min(Math.round(value), maximum)

/**
 * An amount may be text: '8' becomes 8, while a blank, missing or non-numeric one becomes 0. This
 * is also passed straight to map, so a second parameter here would receive the index.
 */
const effort = (rpe?: Amount): Figure => ({
  label: t('modals.viewresultgroupworkout.EFFORT'),
  effort: Number(rpe) || 0,
})
/**
 * Unlike the effort, a missing rating stays undefined instead of becoming 0.
 */
const rating = (rate?: number): Figure => ({ label: t('profileprof.complete.VALORATION'), rate })
/**
 * Expects a time that is already formatted. The default label is looked up at each call, not once
 * when the module loads.
 */
const duration = (value: string, label = t('modals.chathistory.DURATION')) => ({ symbol: '⏱', label, value })
/**
 * Results hold kilometres; value and label both follow the unit selected by the user. A decimal
 * comma is accepted: the tests expect '5,25' to show as 5.3 in kilometres.
 */
const distance = (kilometres?: Amount) => ({
  symbol: '📍',
  label: t('clients.clientside.DISTANCEKM', { unit: getUnitSelected('km', 'mi') }),
  value: converMetricSystem(kilometres, 'km', 'mi'),
})
/**
 * A blank text counts as missing here, so '' is shown as 0.
 */
const steps = (value?: Amount) => ({ symbol: '👟', label: t('clients.clientside.STEPS'), value: value || 0 })
const calories = (value?: Amount) => ({
  symbol: '🔥',
  label: t('clients.clientside.nutrition.CALORIES'),
  value: value || 0,
})

/**
 * Names just the parts that are read, so a caller can pass a task without its other fields.
 */
type DoneWorkout = Pick<TaskOf<'workout'>, 'resultCardio' | 'payload'> & {
  workout: Pick<TaskWorkout, 'resultGeneral'>
}

export function workoutFigures({ workout, resultCardio = {}, payload = {} }: DoneWorkout): Figure[] {
  const { compliance, time, rpe, rate } = workout.resultGeneral ?? {}
  // A second time, separate from the one in the workout's general result. Both are shown if both
  // are present.
  const furtherTime = resultCardio.target?.time
  // Missing compliance is shown as 0 %, and anything above 100 as 100 %.
  const share = `${roundNumberAndMax(compliance || 0, 100)} %`
  // The main effort and rating appear even when nothing was entered. The further efforts appear
  // only if set, because the filter drops blanks and zeros: an rpe of 7 and a payload effort of
  // '9' add two figures, in that order. The further time has its label in capitals, which sets it
  // apart from the first one.
  return [
    { symbol: '✅', label: t('clients.tableclients.COMPLIANCEORDER'), value: share },
    ...(time ? [duration(resultTime(time))] : []),
    effort(rpe),
    rating(rate),
    ...[resultCardio.rpe, payload.effort].filter(Boolean).map(effort),
    ...(furtherTime
      ? [duration(resultTime(furtherTime), t('modals.chathistory.DURATION').toUpperCase())]
      : []),
  ]
}

export function cardioFigures({ rpe, rate, target = {} }: CardioResult = {}): Figure[] {
  // No figure is left out here: an empty result still gives six, with a time of 00:00:00 and zeros
  // for the amounts.
  return [
    effort(rpe),
    rating(rate),
    duration(resultTime(target.time), t('clients.clientside.events.TIME')),
    distance(target.distance),
    steps(target.steps),
    calories(target.calories),
  ]
}

/** Of a video or a live session. */
export function sessionFigures({ rpe, rate, target = {} }: CardioResult, isNarrow: boolean): Figure[] {
  // Without a time there is no duration figure, whereas a cardio result would show 00:00:00.
  const time = target.time ? [duration(resultTime(target.time))] : []
  const feedback = [effort(rpe), rating(rate)]
  // Only the place of the duration depends on the width: after effort and rating if narrow, before
  // them if wide. Calories come last in both.
  return [...(isNarrow ? [...feedback, ...time] : [...time, ...feedback]), calories(target.calories)]
}

export function freeActivityFigures(done: FreeActivity): Figure[] {
  // The time is stored in three separate fields here, so it is gathered first: an hour of 1 alone
  // gives 01:00:00. Effort and duration are shown regardless, but distance, steps and calories are
  // left out when blank or zero. There is no rating.
  return [
    effort(done.effort),
    duration(resultTime({ hours: done.timeHour, minutes: done.timeMinute, seconds: done.timeSecond })),
    ...(done.distance ? [distance(done.distance)] : []),
    ...(done.steps ? [steps(done.steps)] : []),
    ...(done.calories ? [calories(done.calories)] : []),
  ]
}
