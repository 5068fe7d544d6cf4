import type { RouteLocationRaw, Router } from 'vue-router'
import { noteNavigation } from '@/shell/acts/acts'

/**
 * The router for whoever asks something before he leads on: an answer moves only those who still stand where it was asked
 * for. Pages and their dialogs get it from `useRouter()`; a function of its own takes it before it waits.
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
