import {
  isExternalFood,
  type FoodEntry,
  type FoodFacts,
  type FoodType,
  type OptionTotals,
} from '@/records/nutrition'
import { openDialog } from '@/shell/kit'
import { qvCall } from '@/shell/live'

/**
 * Opens the dialog to choose foods for a meal or recipe. `present` are the rows that it has already. The dialog stays
 * open, and calls `onAdd` with 100 g of each chosen food.
 */
export function openFoodSelector(opened: {
  present: readonly FoodEntry[]
  /** The type of food to list first. By default, the one that was chosen last. */
  startsOn?: FoodType
  onAdd(entry: FoodEntry): void
}) {
  return openDialog(() => import('./picker/foodSelector.vue'), opened)
}

/**
 * Opens a food of the library or of the external database, an entry of the review queue or, without an argument, a
 * new food.
 */
export async function openFood(listed?: FoodFacts) {
  // If the external service can't be reached, the values from the list are shown.
  const food =
    listed && isExternalFood(listed)
      ? await qvCall('getFatSecretFoodById', { id: listed._id }).catch(() => listed)
      : listed
  return openDialog(() => import('./editor/newFoodModal.vue'), { food })
}

/** Shows the values of 100 g of a food, or the totals of a meal's option. */
export function openFoodInfo(about: { food: FoodFacts } | { summary: OptionTotals }) {
  return openDialog(() => import('./info/foodInfoModal.vue'), { about })
}

/** Shows the foods by which a generic one can be replaced. */
export function openFoodOptions(food: FoodFacts) {
  return openDialog(() => import('./info/viewFoodOptions.vue'), { food })
}
