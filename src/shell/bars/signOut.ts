import { wouldLoseElsewhere } from '@/shell/account/otherWindows'
import { confirmed, mayLeave } from '@/shell/kit'
import { t } from '@/shell/language'
import { connection } from '@/shell/live'

/** Asks first where something typed would be lost, here or in another window. */
export async function signOut(): Promise<void> {
  if (!(await mayLeave())) return
  if ((await wouldLoseElsewhere()) && !(await confirmedElsewhere())) return
  connection.logout()
}

const confirmedElsewhere = () =>
  confirmed({
    title: t('dashboard.swal.EXITCONFIRM'),
    text: t('bars.UNSAVED_ELSEWHERE'),
    cancel: t('kit.form.KEEP_EDITING'),
    confirm: t('clients.clientside.moreinfo.LOGOUT'),
    danger: true,
  })
