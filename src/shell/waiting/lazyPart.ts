// oxlint-disable-next-line no-restricted-imports
import { defineAsyncComponent, type AsyncComponentLoader, type Component } from 'vue'
import Spinner from '@/shell/kit/marks/spinner.vue'
import { patiently } from './patiently'

/** A spinner appears only after this time. Most parts load faster, and it would only flash. */
const patienceMs = 1000

/**
 * A component whose code is loaded when it is first shown. After a lost connection, loading is tried again.
 *
 *     const MetricChart = lazyPart(() => import('./metricChart.vue'))
 */
/* @__NO_SIDE_EFFECTS__ */
export function lazyPart<Part extends Component>(load: AsyncComponentLoader<Part>): Part {
  return defineAsyncComponent({
    loader: () => patiently(load),
    loadingComponent: Spinner,
    delay: patienceMs,
  })
}
