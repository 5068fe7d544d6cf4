import type { Router } from 'vue-router'

/**
 * The router for whoever asks something before he leads on: an answer moves only those who still stand where it was asked
 * for. Pages and their dialogs get it from `useRouter()`; a function of its own takes it before it waits.
 */
export function fromHere(router: Router): Router {
  const { path } = router.currentRoute.value
  const isHere = () => router.currentRoute.value.path === path
  return {
    ...router,
    push: async (to) => (isHere() ? router.push(to) : undefined),
    replace: async (to) => (isHere() ? router.replace(to) : undefined),
    go: (steps) => isHere() && router.go(steps),
    back: () => isHere() && router.back(),
  }
}
