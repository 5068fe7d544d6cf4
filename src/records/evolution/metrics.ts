import { clockIn } from '../figures/dates'
import { weightMetricId, type ClientMetric } from '../figures/metrics'
import type { BodyStats, Check, Evolution, MetricEntry, MetricValue } from './evolution'
import { isAnthropometric } from './girths'

/** A value as a number, whether it was typed with a comma or a point; NaN for what is none. */
export function numberOf(value: MetricValue | undefined): number {
  return value === '' ? Number.NaN : Number(String(value).replace(',', '.'))
}

/** What a check holds for a metric or a girth; nothing where it was not measured. */
export function valueIn(stats: BodyStats, id: string): MetricValue | undefined {
  return (isAnthropometric(id) ? stats[id] : stats.metrics?.[id]) || undefined
}

export interface Reading {
  date: Date
  value: MetricValue
}

/** The value with which the client has begun, which no check holds. It counts like a check of its day. */
function startingValue({ metrics }: Evolution, id: string, zone: string): Reading | undefined {
  const start = metrics?.find((metric) => metric.id === id)?.data?.[0]
  if (!start?.y || start.checkId) return undefined
  // A value from signing up has a day, which is stored as midnight UTC. Others have the moment at which they were saved.
  const isDay = start.t.getTime() % 86_400_000 === 0
  return {
    date: isDay ? start.t : new Date(clockIn(zone, start.t).startOf('day').valueOf()),
    value: start.y,
  }
}

/** The values of a metric or girth, oldest first. What was measured on the day of the starting value is newer. */
export function readingsOf(evolution: Evolution, id: string, zone: string): Reading[] {
  const measured = (evolution.checks ?? []).flatMap((check) => {
    const value = valueIn(check, id)
    return value ? [{ date: check.date, value }] : []
  })
  const start = startingValue(evolution, id, zone)
  return [...(start ? [start] : []), ...measured.reverse()].sort(
    (a, b) => a.date.getTime() - b.date.getTime(),
  )
}

/** The last of `readingsOf`, without reading them all. */
export function latestReading(evolution: Evolution, id: string, zone: string): Reading | undefined {
  const start = startingValue(evolution, id, zone)
  const check = evolution.checks?.find((one) => valueIn(one, id))
  return check && !(start && start.date > check.date)
    ? { date: check.date, value: valueIn(check, id)! }
    : start
}

/** In kilograms. */
export function lastRegisteredWeight(evolution: Evolution, zone: string): MetricValue | undefined {
  const weight = evolution.metrics?.find(({ id }) => id === weightMetricId)
  return latestReading(evolution, weightMetricId, zone)?.value ?? (weight?.current || undefined)
}

export function gapOf({ goal, current }: Pick<MetricEntry, 'goal' | 'current'>): number | undefined {
  const gap = goal && current ? numberOf(goal) - numberOf(current) : Number.NaN
  return Number.isNaN(gap) ? undefined : Number(gap.toFixed(2))
}

/**
 * Each metric with its latest value. One without a start gets it from the checks that had to be read until every metric
 * had a value.
 */
export function recomputeClientMetrics(
  metrics: MetricEntry[],
  checks: Check[],
  now: Date,
  zone: string,
): MetricEntry[] {
  const newest = metrics.map(({ id }) => checks.findIndex((check) => valueIn(check, id)))
  const read = newest.includes(-1) ? checks : checks.slice(0, Math.max(...newest) + 1)
  return metrics.map((metric) => {
    const latest = latestReading({ checks, metrics: [metric] }, metric.id, zone)
    if (!latest) return metric
    const oldest = read.findLast((check) => valueIn(check, metric.id))
    const start = oldest && { t: now, y: valueIn(oldest, metric.id)!, checkId: oldest.id }
    const data = metric.data?.[0]?.y || !start ? metric.data : [start]
    const current = latest.value
    return { ...metric, current, gap: gapOf({ goal: metric.goal, current }), data, updatedAt: now }
  })
}

/** The metric without what it has from this check. `recomputeClientMetrics` then finds its latest value. */
export function withoutCheck(metric: MetricEntry, check: Check): MetricEntry {
  if (!valueIn(check, metric.id)) return metric
  const data = metric.data?.filter(({ checkId }) => checkId !== check.id)
  return { ...metric, data, current: undefined, gap: undefined }
}

/** Whether the professional once had this metric for all clients, and has deleted it since. */
export function isOldMetric(metric: ClientMetric, teamMetrics: readonly ClientMetric[] = []): boolean {
  return metric.personal === false && !teamMetrics.some(({ id, removed }) => id === metric.id && !removed)
}

/** The weight and what the team measures of everybody can only be hidden. */
export function canDeleteMetric(metric: ClientMetric, teamMetrics?: readonly ClientMetric[]): boolean {
  return metric.id !== weightMetricId && (metric.personal === true || isOldMetric(metric, teamMetrics))
}
