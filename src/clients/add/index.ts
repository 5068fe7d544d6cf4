import { confirmed, openDialog } from '@/shell/kit'
import { t } from '@/shell/language'
import { router } from '@/shell/pages/router'

/** Settles when all is said about the new client, whose page is open then if that was wished. */
export async function openNewClient(): Promise<void> {
  const added = await openDialog(() => import('./newClientModal.vue'))
  if (!added) return
  const { name, surname, clientId, link } = added
  if (link) return void (await openDialog(() => import('./invitationSentModal.vue'), { link }))
  const goTo = await confirmed({
    title: `${t('modals.newclient.ADDED')} ${name} ${surname}!`,
    text: t('modals.newclient.ADDCLIENTEXT'),
    icon: 'success',
    cancel: t('clients.table.CLOSE'),
    confirm: `${t('clients.table.GOTO')} ${name}`,
  })
  if (goTo) await router.push({ name: 'clientInformation', params: { clientId } })
}
