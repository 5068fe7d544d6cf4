import { t } from '@/shell/language'

/** The name of a metric: translated for those that come with the application, else as its maker has written it. */
export function translateMetric(id: string, fallback?: string): string {
  for (const name of [id, id.toUpperCase()]) {
    const key = `clients.clientside.evolution.EVOLUTIONAMES.${name}`
    if (t(key) !== key) return t(key)
  }
  return fallback || id
}
