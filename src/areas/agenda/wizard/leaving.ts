import { router } from '@/shell/pages/router'

/** Somebody who came by the page's address has nowhere to go back to. */
export function goBack(otherwise = 'agenda'): void {
  if (router.options.history.state.back) router.back()
  else void router.replace({ name: otherwise })
}

export function leaveSaved(): void {
  if (!router.currentRoute.value.query.newSessionFromDashboard) return goBack()
  void router.push({ name: 'dashboardProfessional', query: { backQuickaccess: 'true' } })
}
