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
  savedInReview(
    review.save,
    openDialog(() => import('./reviewDialog.vue'), review),
  )

/**
 * Waits until the review is closed, and then for a save that is still on its way. True if the save has succeeded. The
 * form must take no input meanwhile: what somebody entered there would be lost.
 */
export async function savedInReview(save: Action, review: Promise<unknown>): Promise<boolean> {
  const { done } = save
  await review
  await until(() => !save.busy)
  return save.done > done
}
