import { onBeforeRouteUpdate, useRoute } from 'vue-router'

/**
 * The secret of a mailed link, which stands behind the "#" of the address. A second link that is opened in the same
 * tab changes only that part and loads no page, so the page is reloaded here.
 */
export function secretOfLink(): string {
  onBeforeRouteUpdate(() => location.reload())
  return useRoute().hash.slice(1)
}
