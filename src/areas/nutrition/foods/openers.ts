import {
  isExternalFood,
  type FoodEntry,
  type FoodFacts,
  type FoodType,
  type OptionTotals,
} from '@/records/nutrition'
import { openDialog } from '@/shell/kit'
import { qvCall } from '@/shell/live'

/** `present` are the rows of the meal or recipe so far. It stays open, and hands over 100 g of each chosen food. */
export function openFoodSelector(opened: {
  present: readonly FoodEntry[]
  /** Else on the type that was chosen last. */
  startsOn?: FoodType
  onAdd(entry: FoodEntry): void
}) {
  return openDialog(() => import('./picker/foodSelector.vue'), opened)
}

/** A food of the library or of the external database, an entry of the review queue, or nothing for a new one. */
export async function openFood(listed?: FoodFacts) {
  // What the list knows of it will do when the service has gone down since.
  const food =
    listed && isExternalFood(listed)
      ? await qvCall('getFatSecretFoodById', { id: listed._id }).catch(() => listed)
      : listed
  return openDialog(() => import('./editor/newFoodModal.vue'), { food })
}

/** The values of 100 g of a food, or the totals of a meal's option. */
export function openFoodInfo(about: { food: FoodFacts } | { summary: OptionTotals }) {
  return openDialog(() => import('./info/foodInfoModal.vue'), { about })
}

/** What a generic food can be swapped for. */
export function openFoodOptions(food: FoodFacts) {
  return openDialog(() => import('./info/viewFoodOptions.vue'), { food })
}
