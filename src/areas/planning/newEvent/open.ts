import type { WorkoutDestination } from '@/areas/training'
import { openDialog } from '@/shell/kit'

/** Puts tasks on a day, "YYYY-MM-DD", of a client's calendar. True when it has closed with that done or under way. */
export const openNewEvent = async (clientId: string, day?: string): Promise<boolean> =>
  !!(await openDialog(() => import('./newEventModal.vue'), { clientId, day }))

/** The same under the editor, which goes on with a new workout that was left unsaved. */
export function resumeNewEvent(unsaved: WorkoutDestination['place']) {
  const { clientId, day } = unsaved.within as { clientId: string; day?: string }
  return openDialog(() => import('./newEventModal.vue'), { clientId, day, unsaved })
}
