import { confirmed, mayLeave, othersWouldLose } from '@/shell/kit'
import { t } from '@/shell/language'
import { connection } from '@/shell/live'

/** Logs out. If unsaved work would be lost, in this or another window, the user is asked first. */
export async function signOut(): Promise<void> {
  if ((await mayLeave()) && (!(await othersWouldLose()) || (await acceptsLossElsewhere())))
    connection.logout()
}

const acceptsLossElsewhere = () =>
  confirmed({
    title: t('bars.UNSAVED_ELSEWHERE'),
    text: t('bars.UNSAVED_ELSEWHERE_TEXT'),
    cancel: t('dashboard.swal.CANCEL'),
    confirm: t('clients.clientside.moreinfo.LOGOUT'),
    danger: true,
  })
