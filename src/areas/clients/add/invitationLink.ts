import { openDialog } from '@/shell/kit'
import { t } from '@/shell/language'

/** The link that was just mailed, to be passed on by hand too. */
export async function showInvitationLink(link: string, text = t('modals.newclient.TEXT')): Promise<void> {
  await openDialog(() => import('./invitationSentModal.vue'), { link, text })
}
