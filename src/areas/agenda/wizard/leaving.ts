import type { Router } from 'vue-router'
import { router } from '@/shell/pages/router'

/** Goes back to the page before. If the user came straight to this address there is none, and `otherwise` opens. */
export function goBack(otherwise = 'agenda', way: Router = router): void {
  if (way.options.history.state.back) way.back()
  else void way.replace({ name: otherwise })
}

/** `way` belongs to the page that has saved, since the user may have gone on to another page meanwhile. */
export function leaveSaved(way: Router): void {
  if (!way.currentRoute.value.query.newSessionFromDashboard) return goBack(undefined, way)
  void way.replace({ name: 'dashboardProfessional', query: { backQuickaccess: 'true' } })
}
