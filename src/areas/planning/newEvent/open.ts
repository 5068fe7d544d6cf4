import type { WorkoutDestination } from '@/areas/training'
import { openDialog } from '@/shell/kit'

/**
 * Opens the dialog that adds tasks to a day ("YYYY-MM-DD") of a client's calendar. True if it was closed by adding
 * one, or by going on to an editor.
 */
export const openNewEvent = async (clientId: string, day?: string): Promise<boolean> =>
  !!(await openDialog(() => import('./newEventModal.vue'), { clientId, day }))

/** Opens the same dialog with the workout editor on top, to continue a new workout that was left unsaved. */
export function resumeNewEvent(unsaved: WorkoutDestination['place']) {
  const { clientId, day } = unsaved.within as { clientId: string; day?: string }
  return openDialog(() => import('./newEventModal.vue'), { clientId, day, unsaved })
}
