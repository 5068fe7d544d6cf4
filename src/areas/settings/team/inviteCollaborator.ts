/*
 * Opens the dialog for a new collaborator and, only if it returns a link, completes the onboarding
 * step, confirms with a toast and shows the link. Closing it without one changes nothing.
 */
import { showInvitationLink } from '@/areas/clients'
import { completeVerticalStep } from '@/shell/account/onboarding'
import { openDialog, toast } from '@/shell/kit'
import { t } from '@/shell/language'

export async function inviteCollaborator(): Promise<void> {
  const link = await openDialog(() => import('./newCollaboratorModal.vue'))
  if (!link) return
  completeVerticalStep('addCol')
  toast(
    `${t('modals.newcollaborator.NEWCOLLABORATOR')} ${t('modals.newcollaborator.INVITATIONSEND')}`,
    'success',
  )
  await showInvitationLink(link, t('modals.newcollaborator.TEXT'))
}
