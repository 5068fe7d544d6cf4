import type { Meeting } from '@/records/agenda'
import { openDialog } from '@/shell/kit'

export interface QuickOpening {
  /** "YYYY-MM-DD"; today without one. */
  day?: string
  /** "HH:mm" */
  hour?: string
  /** The person whose calendar is on show, who is proposed as a meeting's owner. */
  owner?: string
  /** Opens the short form on this meeting, whole as it is stored. */
  meeting?: Meeting
}

/** The first step to something new on the agenda. True when a meeting was saved or deleted in it. */
export async function openQuickDialog(opening: QuickOpening = {}): Promise<boolean> {
  return (await openDialog(() => import('./newEventModalPt.vue'), opening)) ?? false
}
