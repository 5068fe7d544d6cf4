import { onBeforeRouteUpdate, useRoute } from 'vue-router'

/** What a mailed link proves stands behind its "#": a second link that is opened in the same tab loads no page by itself. */
export function secretOfLink(): string {
  onBeforeRouteUpdate(() => location.reload())
  return useRoute().hash.slice(1)
}
