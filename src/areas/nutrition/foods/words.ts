/*
 * Gives macronutrients and food types their labels. Both functions look the texts up at each call,
 * because constants would keep the language that was applied when the module loaded.
 */
import { FOOD_TYPES, type FoodType, type Macro } from '@/records/nutrition'
import { t } from '@/shell/language'

export const macroLabels = (): Record<Macro, string> => ({
  protein: t('library.nutrition.food.PROTS'),
  carbs: t('library.nutrition.food.CARBS'),
  fat: t('library.nutrition.food.FATS'),
  fiber: t('library.nutrition.food.FIBER'),
})

/** The types as lists are chosen by them. */
export function typeChoices(): { value: FoodType; label: string }[] {
  const labels = {
    specific: t('library.nutrition.food.ESPECIFIC'),
    generic: t('library.nutrition.food.GENERIC'),
    supplement: t('library.nutrition.food.SUPLEMENT'),
  }
  // The order of the choices is that of FOOD_TYPES, not of `labels`.
  return FOOD_TYPES.map((value) => ({ value, label: labels[value] }))
}
