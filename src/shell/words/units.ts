import { computed } from 'vue'
import { convertMeasure, readMeasure, usesImperialSystem } from '@/records/figures/units'
import { wouldLose } from '@/shell/kit/dialogs/leaving'
import { caller } from '@/shell/live'

const imperial = computed<boolean>((before) => {
  const wanted = usesImperialSystem(caller())
  return before === undefined || before === wanted || !wouldLose() ? wanted : before
})

/**
 * Whether measures are shown and read in imperial units. While there is unsaved work, a change of this setting
 * has no effect yet, because the numbers were typed in the previous units.
 */
export const showsImperial = () => written ?? imperial.value

let written: boolean | undefined

/** Runs `write` with the given units instead of those of the signed-in person. */
export function measuredFor<Result>(usesImperial: boolean, write: () => Result): Result {
  written = usesImperial
  try {
    return write()
  } finally {
    written = undefined
  }
}

/**
 * Converts a measure, if the user has imperial units, and then rounds it. Use it in both directions: to show a stored
 * measure, and to convert a typed one.
 */
export function converMetricSystem(
  value: number | string | null | undefined,
  from: string,
  to: string,
): number {
  return showsImperial() ? convertMeasure(value, from, to) : readMeasure(value)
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

/** The unit in the signed-in professional's system that corresponds to a unit of the other system. */
export function counterpartOf(unit: string): string | undefined {
  return caller().professional && showsImperial()
    ? metricsEquivalencesInternationalToImperial.get(unit)
    : metricsEquivalencesImperialToInternational.get(unit)
}

/**
 * Converts the value of a metric that is stored in `unit`: to be shown or, with `toShow` false, to be stored. If the
 * unit needs no conversion, the value stays the same.
 */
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

/** The one of the two units that the signed-in person uses. */
export function getUnitSelected(metric: string, imperial: string): string {
  return showsImperial() ? imperial : metric
}

/**
 * The value to store for a typed measure. The field shows stored measures rounded, so if the number in it hasn't
 * changed, the exact stored value is kept.
 */
export function measureToStore(
  typed: number | string,
  stored: number | undefined,
  metric: string,
  imperial: string,
): number {
  const number = typeof typed === 'number' ? typed : readMeasure(typed)
  if (stored !== undefined && number === converMetricSystem(stored, metric, imperial)) return stored
  return converMetricSystem(number, imperial, metric)
}
