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

/**
 * The values of a metric or girth, oldest first. One may be the client's starting value, which no check holds. It has a
 * moment, while checks have a day, and comes before what was measured on its day in the given time zone.
 */
export function readingsOf({ checks = [], metrics = [] }: Evolution, id: string, zone: string): Reading[] {
  const measured = checks.flatMap((check) => {
    const value = valueIn(check, id)
    return value ? [{ date: check.date, value }] : []
  })
  const start = metrics.find((metric) => metric.id === id)?.data?.[0]
  const brought =
    start?.y && !start.checkId
      ? [{ date: new Date(clockIn(zone, start.t).startOf('day').valueOf()), value: start.y }]
      : []
  return [...brought, ...measured.reverse()].sort((a, b) => a.date.getTime() - b.date.getTime())
}

/** In kilograms. */
export function lastRegisteredWeight({ checks = [], metrics = [] }: Evolution): MetricValue | undefined {
  const measured = checks.map((check) => valueIn(check, weightMetricId)).find(Boolean)
  return measured ?? (metrics.find(({ id }) => id === weightMetricId)?.current || undefined)
}

export function gapOf({ goal, current }: Pick<MetricEntry, 'goal' | 'current'>): number | undefined {
  const gap = goal && current ? numberOf(goal) - numberOf(current) : Number.NaN
  return Number.isNaN(gap) ? undefined : Number(gap.toFixed(2))
}

/**
 * Each metric with the value of the newest check that has one. One without a start gets it from the checks that had to
 * be read until every metric had a value.
 */
export function recomputeClientMetrics(metrics: MetricEntry[], checks: Check[], now: Date): MetricEntry[] {
  const newest = metrics.map(({ id }) => checks.findIndex((check) => valueIn(check, id)))
  const read = newest.includes(-1) ? checks : checks.slice(0, Math.max(...newest) + 1)
  return metrics.map((metric) => {
    const holding = read.filter((check) => valueIn(check, metric.id))
    const oldest = holding.at(-1)
    if (!oldest) return metric
    const current = valueIn(holding[0]!, metric.id)
    const start = { t: now, y: valueIn(oldest, metric.id)!, checkId: oldest.id }
    const data = metric.data?.[0]?.y ? metric.data : [start]
    return { ...metric, current, gap: gapOf({ goal: metric.goal, current }), data, updatedAt: now }
  })
}

/**
 * The metric as if the check had never been made. `recomputeClientMetrics` then takes its value from the remaining
 * checks.
 */
export function withoutCheck(metric: MetricEntry, check: Check): MetricEntry {
  if (!valueIn(check, metric.id)) return metric
  const data = metric.data?.filter(({ checkId }) => checkId !== check.id)
  const current = data?.[0]?.y
  return { ...metric, data, current, gap: gapOf({ goal: metric.goal, current }) }
}

/** Whether the professional once had this metric for all clients, and has deleted it since. */
export function isOldMetric(metric: ClientMetric, teamMetrics: readonly ClientMetric[] = []): boolean {
  return metric.personal === false && !teamMetrics.some(({ id, removed }) => id === metric.id && !removed)
}

/** The weight and what the team measures of everybody can only be hidden. */
export function canDeleteMetric(metric: ClientMetric, teamMetrics?: readonly ClientMetric[]): boolean {
  return metric.id !== weightMetricId && (metric.personal === true || isOldMetric(metric, teamMetrics))
}
