/*
 * Lets staff set a client's goals and add, hide or remove metrics. Changes to an existing metric
 * go through `changeMetric`, which writes the client's whole list back with one entry replaced.
 * New values and goals are first checked against the limits of their metric.
 */
import { refuse, type Client } from '@/records'
import {
  canDeleteMetric,
  gapOf,
  isWithin,
  limitsOfMetric,
  type MetricEntry,
  type MetricValue,
} from '@/records/evolution'
import { ownClient, staff } from '@backend/access'
import { is, method, type Context } from '@backend/engine'

/**
 * A general bound for when the metric is not known yet; `checkValues` applies the narrower limits.
 */
export const metricValue = is.either([is.number(-1e9, 1e9), is.text(30)])

const mostMetrics = 150

/** What the team measures of one client, and the client's goals. */
export const metrics = {
  updateGoal: method({
    who: staff,
    args: [ownClient, is.text(1000)],
    run({ store, refuseIfChangedSince: expectHeard }, client, text) {
      // Comes before the write, so a refusal leaves the old goal in place.
      expectHeard(client)
      store.Clients.update(client._id, { 'evolution.goalText': text.trim() })
    },
  }),

  /** The goal is in the unit in which the metric is stored. */
  updateMetricGoal: method({
    who: staff,
    args: [ownClient, metricValue, is.object({ id: is.id })],
    run(context, client, goal, { id }) {
      context.refuseIfChangedSince(client)
      changeMetric(context, client, id, (metric) => {
        checkValues(metric, goal)
        // The gap is stored, so it has to be worked out again with each new goal.
        return { goal, gap: gapOf({ goal, current: metric.current }) }
      })
    },
  }),

  newMetricForClient: method({
    who: staff,
    args: [
      ownClient,
      is.object({
        name: is.filled(100),
        goal: is.filled(30),
        unit: is.filled(30),
        current: is.filled(30),
        instructions: is.optional(is.text(350)),
      }),
    ],
    run({ store, now, newId }, { _id, evolution }, given) {
      const others = evolution?.metrics ?? []
      // Removed metrics count too, since they stay in the list.
      if (others.length >= mostMetrics) refuse('too-many-entries')
      const id = newId()
      checkValues({ id, unit: given.unit }, given.goal, given.current)
      const data = [{ t: now, y: given.current }]
      const metric: MetricEntry = {
        id,
        ...given,
        gap: gapOf(given),
        data,
        personal: true,
        updatedAt: now,
      }
      store.Clients.update(_id, { 'evolution.metrics': [...others, metric] })
    },
  }),

  /** The values stay in the client's checks, where nothing shows them any more. */
  removeMetricForClient: method({
    who: staff,
    args: [ownClient, is.id],
    run(context, client, id) {
      const { customMetrics } = context.store.Professionals.get(context.team)!
      // Only sets a mark; the entry and its data remain.
      changeMetric(context, client, id, (metric) =>
        canDeleteMetric(metric, customMetrics) ? { removed: true } : refuse('not-allowed'),
      )
    },
  }),

  /** Hides a metric that is shown, and shows one that is hidden. */
  updateCustomMetricVisibilityForClient: method({
    who: staff,
    args: [ownClient, is.id],
    // A metric without `show` counts as shown, so the first call hides it.
    run: (context, client, id) => changeMetric(context, client, id, ({ show = true }) => ({ show: !show })),
  }),
}

function checkValues(metric: Pick<MetricEntry, 'id' | 'unit'>, ...values: MetricValue[]): void {
  if (!values.every((value) => isWithin(limitsOfMetric(metric), value))) refuse('invalid-argument')
}

/**
 * `change` runs before the update, so a refusal inside it leaves the record as it was. Removed
 * metrics are treated as not found.
 */
function changeMetric(
  { store, now }: Context,
  { _id, evolution }: Client,
  id: string,
  change: (metric: MetricEntry) => Partial<MetricEntry>,
): void {
  const all = evolution?.metrics ?? []
  const metric = all.find((one) => one.id === id && !one.removed) ?? refuse('not-found')
  const changed = { ...metric, ...change(metric), updatedAt: now }
  store.Clients.update(_id, { 'evolution.metrics': all.map((one) => (one === metric ? changed : one)) })
}
