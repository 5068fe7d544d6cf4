// oxlint-disable-next-line no-restricted-imports
import { defineAsyncComponent, type AsyncComponentLoader, type Component } from 'vue'
import Spinner from '@/shell/kit/marks/spinner.vue'
import { patiently } from './patiently'

/** Most parts are there sooner, and a spinner would only flash. */
const patienceMs = 1000

/**
 * A component whose code comes when it is first shown, and also after the line was away.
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
