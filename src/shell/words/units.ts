import { convertMeasure, readMeasure, usesImperialSystem } from '@/records/figures/units'
import { caller } from '@/shell/live'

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
  return usesImperialSystem(caller()) ? convertMeasure(measure, from, to) : measure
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
  return caller().professional?.preferences.metrics?.imperialSystem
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
  return usesImperialSystem(caller()) ? imperial : metric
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
  return usesImperialSystem(caller()) ? convertMeasure(number, imperial, metric) : readMeasure(number)
}
