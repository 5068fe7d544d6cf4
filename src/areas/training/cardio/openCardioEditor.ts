import type { PerLanguage } from '@/records/library'
import type { CardioActivity } from '@/records/training/cardio'
import { openDialog } from '@/shell/kit'

export interface PlannedCardio {
  name: PerLanguage
  image: string
  /** The objective. */
  cardioText: string
  /** There when it was saved to the library too. */
  cardioLibraryId?: string
}

/** A calendar or a program's day, which takes the activity; the library then gets it only on request. */
export interface CardioDestination {
  /** Asked before anything is stored; throws to say what is wrong. */
  check?(): void
  take(cardio: PlannedCardio): unknown
}

/** Brings "cancelled" when people have gone back by the button, to where they came from. */
export function openCardioEditor(
  opened: { activity?: CardioActivity; destination?: CardioDestination } = {},
) {
  return openDialog(() => import('./newCardioModal.vue'), opened)
}
