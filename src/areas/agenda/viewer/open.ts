import type { AgendaKind } from '@/records/agenda'
import { openDialog } from '@/shell/kit'
import type { Review } from './shown'

/** Shows one stored item, and follows it until it is closed. */
export async function openAgendaItem(kind: AgendaKind, id: string): Promise<void> {
  await openDialog(() => import('./viewEventModalPt.vue'), { kind, id })
}

/** Shows an item as it will be saved. True once it is saved, false if the user goes back to the form. */
export async function reviewAgendaItem(review: Review): Promise<boolean> {
  return !!(await openDialog(() => import('./reviewDialog.vue'), review))
}
