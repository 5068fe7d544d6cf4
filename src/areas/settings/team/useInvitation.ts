import { ref } from 'vue'
import { showInvitationLink } from '@/areas/clients'
import { completeVerticalStep } from '@/shell/account/onboarding'
import { openDialog, showDoneAndWait } from '@/shell/kit'
import { t } from '@/shell/language'

const nobody = () => ({ email: '', name: '', surname: '' })

export type Invitee = ReturnType<typeof nobody>

/**
 * Opens the dialog that invites a collaborator. If it is closed by accident, the typed text is still there when it is
 * opened again.
 */
export function useInvitation(): () => Promise<void> {
  const typed = ref(nobody())
  const onDone = () => (typed.value = nobody())

  return async () => {
    const link = await openDialog(() => import('./newCollaboratorModal.vue'), { typed: typed.value, onDone })
    if (!link) return
    completeVerticalStep('addCol')
    const title = t('modals.newcollaborator.NEWCOLLABORATOR')
    await showDoneAndWait(title, t('modals.newcollaborator.INVITATIONSEND'), 2500)
    await showInvitationLink(link, t('modals.newcollaborator.TEXT'))
  }
}
