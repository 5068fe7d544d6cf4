import { computed } from 'vue'
import { convertMeasure, readMeasure, usesImperialSystem } from '@/records/figures/units'
import { wouldLose } from '@/shell/kit/dialogs/leaving'
import { caller } from '@/shell/live'

const imperial = computed<boolean>((before) => {
  const wanted = usesImperialSystem(caller())
  return before === undefined || before === wanted || !wouldLose() ? wanted : before
})

/**
 * Whether measures are shown and read in imperial units. What is being typed belongs to the units that it was begun in, so
 * a change made elsewhere waits until it is saved or left.
 */
export const showsImperial = () => written ?? imperial.value

let written: boolean | undefined

/** Whatever `write` measures is for somebody who uses imperial units, or doesn't, whoever is signed in. */
export function measuredFor<Result>(usesImperial: boolean, write: () => Result): Result {
  written = usesImperial
  try {
    return write()
  } finally {
    written = undefined
  }
}

/**
 * A measure with one decimal, converted only for people who use imperial units. It serves both ways: to show what is
 * stored, and to read what was typed.
 */
export function converMetricSystem(
  value: number | string | null | undefined,
  from: string,
  to: string,
): number {
  const measure = readMeasure(value)
  return showsImperial() ? convertMeasure(measure, from, to) : measure
}

export const metricsEquivalencesInternationalToImperial = new Map([
  ['kg', 'lb'],
  ['g', 'oz'],
  ['cm', 'in'],
  ['km', 'mi'],
])

export const metricsEquivalencesImperialToInternational = new Map(
  [...metricsEquivalencesInternationalToImperial].map(([metric, imperial]) => [imperial, metric]),
)

/** The unit that the signed-in professional's system has in place of one of the other system. */
export function counterpartOf(unit: string): string | undefined {
  return caller().professional && showsImperial()
    ? metricsEquivalencesInternationalToImperial.get(unit)
    : metricsEquivalencesImperialToInternational.get(unit)
}

/** A value of a metric that is stored in `unit`, to be shown or else to be stored. Other units pass untouched. */
export function convertMetricSystemByUnit(
  value: number | string,
  unit: string,
  toShow = true,
): number | string {
  const counterpart = counterpartOf(unit)
  if (!counterpart) return value
  return toShow ? converMetricSystem(value, unit, counterpart) : converMetricSystem(value, counterpart, unit)
}

/** A measure with its unit, to be shown: "72.5 kg". */
export function measureText(
  value: number | string | null | undefined,
  metric: string,
  imperial: string,
): string {
  return `${converMetricSystem(value, metric, imperial)} ${getUnitSelected(metric, imperial)}`
}

/** Which of the two units the signed-in person sees. */
export function getUnitSelected(metric: string, imperial: string): string {
  return showsImperial() ? imperial : metric
}

/**
 * What to store for a field that showed a stored measure. Showing it has rounded it, so a field that nobody has changed
 * keeps what was stored.
 */
export function measureToStore(
  typed: number | string,
  stored: number | undefined,
  metric: string,
  imperial: string,
): number {
  const number = typeof typed === 'number' ? typed : readMeasure(typed)
  if (stored !== undefined && number === converMetricSystem(stored, metric, imperial)) return stored
  // Feet and inches are no round number of feet.
  return showsImperial() ? convertMeasure(number, imperial, metric) : readMeasure(number)
}
