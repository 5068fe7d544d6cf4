import { warningOnAssigning } from '@/areas/assigning'
import { confirmed } from '@/shell/kit'
import { t } from '@/shell/language'

/**
 * Asked before a program is added to the calendars of a group's members, if there is something to know about it first.
 * False if the user doesn't want to go on.
 */
export async function acceptsProgramWarning(programId: string, firstDay: string): Promise<boolean> {
  const attention = await warningOnAssigning(programId, firstDay, true)
  if (!attention) return true
  return confirmed({
    title: t('dashboard.swal.SURE'),
    attention,
    cancel: t('dashboard.swal.NOBACK'),
    confirm: t('modals.newitemcommunity.PUBLICPROGRAM'),
  })
}
