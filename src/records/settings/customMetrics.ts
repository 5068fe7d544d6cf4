/*
 * Keeps a professional's own list of metrics and the copies of it that clients carry in
 * `evolution.metrics`, where their values are stored. Adding and hiding write the professional's
 * list first and then go through the clients, while deleting touches only the list. All changes
 * need a `professional` in the context, and clients without an `evolution` are passed over.
 */
import { refuse } from '@/store'
import { weightMetricId } from '../figures/metrics'
import type { MethodContext } from '../method'
import type { Client, CustomMetric } from '../people'

export const longestMetricInstructions = 350

/** Deleted ones count too: they stay in the record. */
const mostMetrics = 300

/** The metrics with which every professional starts. */
export function firstCustomMetrics(now: Date): CustomMetric[] {
  return [{ id: weightMetricId, name: 'Peso', unit: 'kg', date: now, personal: false }]
}

export function newCustomMetricForProfessional(
  { store, professional }: MethodContext,
  metric: CustomMetric,
): CustomMetric[] {
  const known = professional!.customMetrics ?? []
  // The list still holds removed metrics, so the id of a deleted one cannot be used again. Client
  // copies are matched by id, and a reused id would be taken for the old metric.
  if (known.length >= mostMetrics || known.some(({ id }) => id === metric.id)) refuse('invalid-argument')
  const customMetrics = [...known, metric]
  store.Professionals.update(professional!._id, { customMetrics })
  return customMetrics
}

export function newCustomMetricForProfessionalAndUpdateClients(
  context: MethodContext,
  metric: CustomMetric,
): void {
  spreadCustomMetricsToClients(context, newCustomMetricForProfessional(context, metric))
}

/** Gives each client a copy of every metric that the client lacks. */
function spreadCustomMetricsToClients(context: MethodContext, customMetrics: CustomMetric[]): void {
  const { store, now } = context
  for (const client of measuredClients(context)) {
    const his = metricsOf(client)
    // Only ids that the client lacks are added, so existing copies keep their measurements. A new
    // copy drops the metric's `date` and starts with `current` at 0.
    const copies = customMetrics
      .filter(({ id }) => !his.some((one) => one.id === id))
      .map(({ date: _date, ...lacking }) => ({ ...lacking, current: 0, updatedAt: now }))
    store.Clients.update(client._id, { 'evolution.metrics': [...his, ...copies] })
  }
}

/** Hides a metric from all clients, or shows it again. */
export function updateCustomMetricForProfessional(context: MethodContext, metricId: string): void {
  // A metric without `show` counts as visible, so the first call stores false and the next one
  // true. Clients get the value just stored rather than a toggle of their own, which brings copies
  // that differ back into line.
  const { show } = changeMetric(context, metricId, ({ show = true }) => ({ show: !show }))
  setClientMetricVisibility(context, metricId, show)
}

function setClientMetricVisibility(context: MethodContext, metricId: string, show?: boolean): void {
  for (const client of measuredClients(context)) {
    const his = metricsOf(client)
    if (!his.some(({ id }) => id === metricId)) continue
    context.store.Clients.update(client._id, {
      'evolution.metrics': his.map((copy) => (copy.id === metricId ? { ...copy, show } : copy)),
    })
  }
}

/** The clients keep their copies, with all that was measured. */
export function deleteCustomMetricForProfessional(context: MethodContext, metricId: string): void {
  // The weight metric can be hidden but not deleted.
  if (metricId === weightMetricId) refuse('not-allowed')
  changeMetric(context, metricId, () => ({ removed: true }))
}

function changeMetric(
  { store, professional, now }: MethodContext,
  metricId: string,
  change: (metric: CustomMetric) => Partial<CustomMetric>,
): CustomMetric {
  const known = professional!.customMetrics ?? []
  // A removed metric counts as gone, so it can be neither toggled nor deleted again. `refuse`
  // throws, hence `metric` is always defined below.
  const metric = known.find(({ id, removed }) => id === metricId && !removed) ?? refuse('metric-gone')
  const changed = { ...metric, ...change(metric), updatedAt: now }
  store.Professionals.update(professional!._id, {
    customMetrics: known.map((one) => (one === metric ? changed : one)),
  })
  // The changed metric is returned because `professional` in the context may still hold the old
  // list.
  return changed
}

function measuredClients({ store, professional }: MethodContext): Client[] {
  return store.Clients.find({ 'subscriptionData.professionalId': professional!._id }).filter(
    ({ evolution }) => evolution,
  )
}

function metricsOf({ evolution }: Client) {
  return evolution?.metrics ?? []
}
