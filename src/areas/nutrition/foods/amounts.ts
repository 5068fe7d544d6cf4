import {
  isWeighed,
  withMeasure,
  withQuantity,
  type Figure,
  type FoodEntry,
  type FoodFacts,
  type Measure,
} from '@/records/nutrition'
import { t } from '@/shell/language'
import { converMetricSystem, getUnitSelected, measureText } from '@/shell/words/units'

/** Records contain grams. These functions convert for people who read and type ounces. */

export const massUnit = () => getUnitSelected('g', 'oz')

export const massUnitName = () =>
  massUnit() === 'g' ? t('library.nutrition.food.GRAMS') : t('profileprof.edit.metrics.OUNCES')

export const gramsText = (grams: Figure | undefined) => measureText(grams, 'g', 'oz')

export const fiberText = ({ fiber, onlySpain }: FoodFacts) => (onlySpain && !fiber ? '-' : gramsText(fiber))

/** The amount as it is shown. Only weights are converted: "2 slices" is the same in all units. */
export function shownQuantity(entry: FoodEntry): number {
  const { quantity } = entry.valuesQuantity
  return isWeighed(entry) ? converMetricSystem(quantity, 'g', 'oz') : quantity
}

/** Sets an amount that was typed, in the user's unit. For a stored amount, call `withQuantity`. */
export function calculateNewFoodQuantity(entry: FoodEntry, typed: Figure): FoodEntry {
  return withQuantity(entry, isWeighed(entry) ? converMetricSystem(typed, 'oz', 'g') : typed)
}

/**
 * Changes the measure and keeps the number that is shown: 2 oz become 2 slices, not 56.7, which is the stored number
 * of grams.
 */
export function countedIn(entry: FoodEntry, measure: Measure): FoodEntry {
  const measured = withMeasure(entry, measure)
  const shown = shownQuantity(entry)
  return shownQuantity(measured) === shown ? measured : calculateNewFoodQuantity(measured, shown)
}
