import type { Router } from 'vue-router'
import { router } from '@/shell/pages/router'

/** Somebody who came by the page's address has nowhere to go back to. */
export function goBack(otherwise = 'agenda', way: Router = router): void {
  if (way.options.history.state.back) way.back()
  else void way.replace({ name: otherwise })
}

/** By the page's own router: he may have gone on meanwhile. */
export function leaveSaved(way: Router): void {
  if (!way.currentRoute.value.query.newSessionFromDashboard) return goBack(undefined, way)
  void way.push({ name: 'dashboardProfessional', query: { backQuickaccess: 'true' } })
}
