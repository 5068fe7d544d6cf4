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

/** The same with its unit, to be shown: "72.5 kg". */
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
  const unchanged =
    stored !== undefined && readMeasure(typed) === converMetricSystem(stored, metric, imperial)
  return unchanged ? stored : converMetricSystem(typed, imperial, metric)
}
