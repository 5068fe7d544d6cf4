/*
 * Opens the dialogs for groups and carries out the two actions that need a server call around
 * them: showing results and deleting. The dialog components are imported inside functions, so they
 * don't load along with this module. Dialogs for an existing group get its id, not the record.
 */
import type { CommunityGroup, PublicationOf } from '@/records/groups'
import type { Program } from '@/records/programs'
import { callWhileLoading, confirmedDeletion, openDialog, showDone, toastFailure } from '@/shell/kit'
import { t } from '@/shell/language'

export const openGroupWizard = () => openDialog(() => import('./editing/createCommunityGroupModal.vue'))

export const openGroupInfo = (groupId: string) =>
  openDialog(() => import('./editing/infoCommunityGroupModal.vue'), { groupId })

export const openLinkedPrograms = (groupId: string) =>
  openDialog(() => import('./programs/infoProgramAssignedToGroup.vue'), { groupId })

export const assignToGroups = (program: Pick<Program, '_id' | 'name'>) =>
  openDialog(() => import('./programs/viewAsignmentModalGroups.vue'), { program })

export async function openGroupResults(publication: PublicationOf<'workout' | 'cardio'>): Promise<void> {
  const asked = { calEventsCommunityId: publication._id, type: publication.type }
  // A failure goes to toastFailure, and without results no dialog opens.
  const results = await callWhileLoading('getResultsCommunityGroupEvent', asked).catch(toastFailure)
  if (results)
    await openDialog(() => import('./results/viewResultsGroupWorkout.vue'), { publication, ...results })
}

/** For `useAction`. Asks first; true when the group is gone. */
export async function deleteGroup({ _id }: Pick<CommunityGroup, '_id'>): Promise<boolean> {
  const question = {
    text: t('dashboard.swal.DELETEGROUPTEXT'),
    cancel: t('dashboard.swal.CANCEL'),
    confirm: t('dashboard.swal.YESELIMINATE'),
  }
  // Declining ends here with false, before anything is removed.
  if (!(await confirmedDeletion(question))) return false
  // If the removal fails, the error passes to the caller, and neither the success message nor true
  // is reached.
  await callWhileLoading('removeCommunityGroup', _id)
  showDone(t('dashboard.swal.CORRECT'), t('dashboard.swal.DELETEGROUPSUCCESS'))
  return true
}
