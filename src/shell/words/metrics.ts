import { t } from '@/shell/language'

/** The name of a metric: translated for the application's own metrics, or else as the professional has written it. */
export function translateMetric(id: string, fallback?: string): string {
  for (const name of [id, id.toUpperCase()]) {
    const key = `clients.clientside.evolution.EVOLUTIONAMES.${name}`
    if (t(key) !== key) return t(key)
  }
  return fallback || id
}

/** The error message for a new metric whose name is that of another one; false if the name is free. */
export function metricNameTaken(
  metrics: readonly { id: string; name?: string }[],
  typed: string,
): string | false {
  const taken = metrics.map(({ id, name }) => translateMetric(id, name).toLowerCase())
  return taken.includes(typed.trim().toLowerCase()) && t('clients.clientside.evolution.METRIC_EXISTS')
}
