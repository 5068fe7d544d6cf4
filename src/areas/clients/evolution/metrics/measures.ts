import { checkProfessionalMetrics, weightMetricId, type Client } from '@/records'
import {
  ANTHROPOMETRIC_MEASURES,
  isOldMetric,
  readingsOf,
  type MetricEntry,
  type MetricValue,
} from '@/records/evolution'
import { ownProfessional } from '@/shell/account/account'
import { teamPreferences } from '@/shell/account/preferences'
import { t } from '@/shell/language'
import { getTimeZone } from '@/shell/words/dates'
import { translateMetric } from '@/shell/words/metrics'
import { converMetricSystem, getUnitSelected } from '@/shell/words/units'

/** A metric or a girth, as the signed-in person reads it. */
export interface Measure {
  id: string
  name: string
  unit: string
  /** How it is measured. */
  hint?: string
  /** A stored value in that unit. */
  shown(value: MetricValue): MetricValue
  /** Not set for a girth. */
  metric?: MetricEntry
}

/** The values of a metric or girth, oldest first. */
export const readingsFor = ({ evolution = {} }: Client, id: string) =>
  readingsOf(evolution, id, getTimeZone())

export const teamMetrics = () => ownProfessional()?.customMetrics

function measureOf(metric: MetricEntry): Measure {
  const { id, name, unit, instructions } = metric
  const measure = { id, name: translateMetric(id, name), hint: instructions, metric }
  return id === weightMetricId
    ? { ...measure, unit: getUnitSelected('kg', 'lb'), shown: (kg) => converMetricSystem(kg, 'kg', 'lb') }
    : { ...measure, unit, shown: withPoint }
}

/** Some values are stored as they were typed: "27,5" stands beside others that have a point. */
const withPoint = (value: MetricValue) => (typeof value === 'string' ? value.replace(',', '.') : value)

/** The metrics that tables and forms list. */
export function metricMeasures({ evolution }: Client): Measure[] {
  const listed = evolution?.metrics?.filter((metric) =>
    checkProfessionalMetrics(metric, 'list', teamMetrics()),
  )
  return listed?.map(measureOf) ?? []
}

/** Empty if the team doesn't take girths. */
export function girthMeasures(): Measure[] {
  if (teamPreferences().signUpQuestions.askMetricsDefault !== true) return []
  return ANTHROPOMETRIC_MEASURES.map(({ id, translationName, translationDescription }) => ({
    id,
    name: t(translationName),
    unit: getUnitSelected('cm', 'in'),
    hint: t(translationDescription),
    shown: (cm) => converMetricSystem(cm, 'cm', 'in'),
  }))
}

/** All that tables and forms list: the metrics, then the girths. */
export const measuresOf = (client: Client) => [...metricMeasures(client), ...girthMeasures()]

/** The metrics that the team sees: also those hidden from the client, and given-up ones that have readings. */
export function menuMetrics(client: Client): Measure[] {
  const isKept = (metric: MetricEntry) =>
    !metric.removed && isOldMetric(metric, teamMetrics()) && readingsFor(client, metric.id).length > 0
  // A hidden weight must stay within reach, to be shown again.
  const hasTab = (metric: MetricEntry) =>
    checkProfessionalMetrics(metric.id === weightMetricId ? { id: metric.id } : metric, 'tab', teamMetrics())
  return (client.evolution?.metrics ?? []).filter((metric) => hasTab(metric) || isKept(metric)).map(measureOf)
}

export const labelOf = ({ name, unit }: Measure) => `${name} (${unit})`

export function valueText({ shown, unit }: Measure, value: MetricValue | undefined): string {
  return value ? `${shown(value)} ${unit}` : t('modals.editclientprofile.NOSPECIFIED')
}
