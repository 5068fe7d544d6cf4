import type { CustomMetric } from '../people'

/** Every client has this one. */
export const weightMetricId = 'nfdskjnfds83'

/** A metric as a client has it; one that comes with the application says nothing of `personal`. */
export type ClientMetric = Pick<CustomMetric, 'id' | 'show' | 'removed'> & { personal?: boolean }

const isShown = (metric: { show?: boolean }) => metric.show ?? true

/**
 * Whether a metric is shown among the tabs, or else in the lists. The team's settings decide for the metrics that all
 * clients of the professional have, and for the tab of the weight.
 */
export function checkProfessionalMetrics(
  metric: ClientMetric,
  mode: 'tab' | 'list',
  teamMetrics: readonly ClientMetric[] = [],
): boolean {
  if (metric.removed) return false
  const isTab = mode === 'tab'
  if (metric.personal) return isTab || isShown(metric)
  const setting = teamMetrics.find(({ id, removed }) => id === metric.id && !removed)
  if (metric.personal === false) return setting !== undefined && isShown(isTab ? setting : metric)
  return isShown((isTab && metric.id === weightMetricId && setting) || metric)
}
