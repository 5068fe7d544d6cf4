import { openDialog } from '@/shell/kit'

/** Puts tasks on a day, "YYYY-MM-DD", of a client's calendar. True when it has closed with that done or under way. */
export const openNewEvent = async (clientId: string, day: string): Promise<boolean> =>
  !!(await openDialog(() => import('./newEventModal.vue'), { clientId, day }))
