import type { RouteLocationRaw, Router } from 'vue-router'
import { noteNavigation } from '@/shell/acts/acts'

/**
 * A router that only navigates while the user is still on the current page. Use it for code that waits for an answer
 * and then opens another page: users who have left meanwhile stay where they are. Pages and their dialogs get such a
 * router from `useRouter()`; other functions call `fromHere` before they wait.
 */
export function fromHere(router: Router): Router {
  const { path } = router.currentRoute.value
  const isHere = () => router.currentRoute.value.path === path
  const lead = (way: 'push' | 'replace') => async (to: RouteLocationRaw) => {
    if (!isHere()) return undefined
    const failure = await router[way](to)
    noteNavigation()
    return failure
  }
  return {
    ...router,
    push: lead('push'),
    replace: lead('replace'),
    go: (steps) => isHere() && router.go(steps),
    back: () => isHere() && router.back(),
  }
}
