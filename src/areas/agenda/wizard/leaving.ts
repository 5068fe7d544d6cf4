import { confirmed } from '@/shell/kit'
import { t } from '@/shell/language'
import { router } from '@/shell/pages/router'

const longestTitle = 45

export const shortened = (title: string) =>
  title.length > longestTitle ? `${title.slice(0, longestTitle - 1)}...` : title

/** Somebody who came by the page's address has nowhere to go back to. */
export function goBack(otherwise = 'agenda'): void {
  if (router.options.history.state.back) router.back()
  else void router.replace({ name: otherwise })
}

export const confirmsLeaving = (title: string) =>
  confirmed({
    title: t('modals.viewevent.NOTSAVE', { name: shortened(title) }),
    text: t('modals.viewevent.QUIT'),
    confirm: t('dashboard.swal.EXITNOSAVE'),
  })

export function leaveSaved(): void {
  if (!router.currentRoute.value.query.newSessionFromDashboard) return goBack()
  void router.push({ name: 'dashboardProfessional', query: { backQuickaccess: 'true' } })
}
