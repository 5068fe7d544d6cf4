import { openDialog } from '@/shell/kit'
import { t } from '@/shell/language'
import { offerClientPage } from '../offerClientPage'
import { showInvitationLink } from './invitationLink'

/** Opens the dialog for a new client, and resolves once the user has closed the last message about it. */
export async function openNewClient(): Promise<void> {
  const added = await openDialog(() => import('./newClientModal.vue'))
  if (!added) return
  if ('link' in added) return showInvitationLink(added.link)
  const { clientId, name, surname } = added
  await offerClientPage(clientId, name, {
    title: t('modals.newclient.ADDED', { name: `${name} ${surname}` }),
    text: t('modals.newclient.ADDCLIENTEXT'),
  })
}
