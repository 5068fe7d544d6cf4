/*
 * Deletes one calendar task after a confirmation; declining or a failed call gives false, and
 * neither reaches the recalculation or the success message.
 */
import type { CalendarEvent } from '@/records/planning'
import { callWhileLoading, confirmedDeletion, showDone, toastFailure } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'

/** Asks, deletes and says how it went. True when the task is gone. */
export async function deleteTask(task: CalendarEvent): Promise<boolean> {
  const isSure = await confirmedDeletion({ text: t('modals.newevent.NOTRETURN') })
  if (!isSure) return false
  try {
    await callWhileLoading('removeEventToClient', task)
  } catch (error) {
    toastFailure(error)
    return false
  }
  // Not awaited: the task is already gone, so a failed recalculation is only logged and the result
  // stays true.
  qvCall('recalculateComplianceClient', task.clientId).catch(console.error)
  showDone(t('clients.tags.DELETEFINAL'), t('modals.newevent.DELETEOK'))
  return true
}
