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

/** Records hold grams. Some people read and type ounces, and only here does that matter. */

export const massUnit = () => getUnitSelected('g', 'oz')

export const massUnitName = () =>
  massUnit() === 'g' ? t('library.nutrition.food.GRAMS') : t('profileprof.edit.metrics.OUNCES')

export const gramsText = (grams: Figure | undefined) => measureText(grams, 'g', 'oz')

export const fiberText = ({ fiber, onlySpain }: FoodFacts) => (onlySpain && !fiber ? '-' : gramsText(fiber))

/** A count of home measures is the same for everybody. */
export function shownQuantity(entry: FoodEntry): number {
  const { quantity } = entry.valuesQuantity
  return isWeighed(entry) ? converMetricSystem(quantity, 'g', 'oz') : quantity
}

/** For an amount that somebody has typed. One that was stored goes to `withQuantity`. */
export function calculateNewFoodQuantity(entry: FoodEntry, typed: Figure): FoodEntry {
  return withQuantity(entry, isWeighed(entry) ? converMetricSystem(typed, 'oz', 'g') : typed)
}

/** The number that stays is the one in sight: 2 oz become 2 slices, not the 56.7 that are stored for them. */
export function countedIn(entry: FoodEntry, measure: Measure): FoodEntry {
  const measured = withMeasure(entry, measure)
  const shown = shownQuantity(entry)
  return shownQuantity(measured) === shown ? measured : calculateNewFoodQuantity(measured, shown)
}
