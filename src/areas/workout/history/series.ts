/*
 * Prepares the history of an exercise or a cardio activity for the charts. `exerciseSeries` and
 * `cardioSeries` turn the records into slides, each holding the stored values together with the
 * functions that show them. `shownValues` converts the values for the chart, and `dayValue` words
 * a single day's value for the heading. Values stay in the stored unit until then, so conversion
 * happens in one place.
 */
import { hoursText, type CardioMonthHistory, type ExerciseHistoryDay } from '@/records/workout'
import { t } from '@/shell/language'
import { withinSentence } from '@/shell/words/localTexts'
import { converMetricSystem, getUnitSelected, measureText } from '@/shell/words/units'

/** One slide of the charts: a value for each day, as stored. */
export interface Series {
  title: string
  /**
   * One value for each entry, in the entries' order: `dayValue` finds a day by its index here.
   */
  values: number[]
  /** Into the reader's unit. */
  convert?: (stored: number) => number
  /** Of a converted value, with its unit and for the axis. */
  format: (value: number) => string
  axisFormat?: (value: number) => string
  /** What the heading of a day says, where it isn't `format`. */
  heading?: (value: number) => string
}

/**
 * Missing or empty repetitions are shown as 0.
 */
export const repsText = (reps: number | string) => `${reps || 0} ${t('modals.viewworkout.REPSMINUS')}`
export const weightText = (kilograms: string) => measureText(kilograms, 'kg', 'lb')

/**
 * `format` only adds the unit and doesn't convert. It must be given a converted value, or
 * kilograms would be labelled as pounds.
 */
const measured = (metric: string, imperial: string) => ({
  convert: (stored: number) => converMetricSystem(stored, metric, imperial),
  format: (value: number) => `${value} ${getUnitSelected(metric, imperial)}`,
})

export const exerciseSeries = (days: ExerciseHistoryDay[]): Series[] => [
  {
    title: t('generalwords.MAXIMUM_WEIGHT'),
    values: days.map(({ maxWeight }) => maxWeight),
    ...measured('kg', 'lb'),
  },
  { title: t('modals.workoutCalculator.REPS'), values: days.map(({ maxReps }) => maxReps), format: repsText },
]

/**
 * The order of the array is the order of the slides. Time is read separately, because its
 * `maxWeight` is an object with `seconds`, while the others hold a plain number.
 */
export function cardioSeries({ time, distance, steps, calories }: CardioMonthHistory): Series[] {
  // The records keep the figure under `maxWeight` for distance, steps and calories too.
  const valuesOf = (entries: { maxWeight: number }[]) => entries.map(({ maxWeight }) => maxWeight)
  return [
    {
      title: t('clients.cardioHistory.MAXTIMESHORT'),
      values: time.map(({ maxWeight }) => maxWeight.seconds),
      format: hoursText,
      axisFormat: hoursText,
    },
    {
      title: t('clients.cardioHistory.MAXDISTANCESHORT'),
      values: valuesOf(distance),
      ...measured('km', 'mi'),
    },
    {
      title: t('clients.clientside.STEPS'),
      values: valuesOf(steps),
      format: String,
      // The chart gets the bare number, the heading also the word: 5000 is followed by the
      // translated “steps”.
      heading: (value) => `${value} ${withinSentence(t('clients.clientside.STEPS'))}`,
    },
    {
      title: t('clients.cardioHistory.MAXCALORIESSHORT'),
      values: valuesOf(calories),
      format: (value) => `${value} cal`,
    },
  ]
}

/**
 * Without `convert` this is the stored array itself, not a copy, so callers mustn't change it.
 */
export const shownValues = ({ values, convert }: Series) => (convert ? values.map(convert) : values)

/**
 * Converts first and words the value afterwards. `day` is an index and must lie within the values;
 * the `!` doesn't check that.
 */
export const dayValue = (series: Series, day: number) =>
  (series.heading ?? series.format)(shownValues(series)[day]!)
