import type { AgendaKind } from '@/records/agenda'
import { openDialog, type Action } from '@/shell/kit'
import { until } from '@/shell/waiting/until'
import type { Review } from './shown'

/** Shows one stored item, and follows it until it is closed. */
export async function openAgendaItem(kind: AgendaKind, id: string): Promise<void> {
  await openDialog(() => import('./viewEventModalPt.vue'), { kind, id })
}

/** Shows an item as it will be saved. True once it is saved, false if the user goes back to the form. */
export const reviewAgendaItem = (review: Review) =>
  hasSaved(
    review.save,
    openDialog(() => import('./reviewDialog.vue'), review),
  )

/** Whether `save` has succeeded. If the user closes the review while the save is on its way, this waits for the answer. */
export async function hasSaved(save: Action, review: Promise<unknown>): Promise<boolean> {
  const { done } = save
  await review
  await until(() => !save.busy)
  return save.done > done
}
