import type { PerLanguage } from '@/records/library'
import type { CardioActivity } from '@/records/training/cardio'
import { openDialog } from '@/shell/kit'

export interface PlannedCardio {
  name: PerLanguage
  image: string
  /** The objective. */
  cardioText: string
  /** Set if the activity was saved to the library too. */
  cardioLibraryId?: string
}

/**
 * Takes the activity for a calendar or a day of a program. It is then added to the library only if the user asks for
 * it.
 */
export interface CardioDestination {
  /** Called before anything is saved. Throws if the activity can't be added. */
  check?(): void
  take(cardio: PlannedCardio): unknown
}

/** Resolves to "cancelled" if the user has pressed the button that leads back. */
export function openCardioEditor(
  opened: { activity?: CardioActivity; destination?: CardioDestination } = {},
) {
  return openDialog(() => import('./newCardioModal.vue'), opened)
}
