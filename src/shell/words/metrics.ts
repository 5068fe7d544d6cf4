import { t } from '@/shell/language'

/** The name of a metric: translated for the application's own metrics, or else as the professional has written it. */
export function translateMetric(id: string, fallback?: string): string {
  for (const name of [id, id.toUpperCase()]) {
    const key = `clients.clientside.evolution.EVOLUTIONAMES.${name}`
    if (t(key) !== key) return t(key)
  }
  return fallback || id
}
