import {
  convertMacroToNumber,
  energyOf,
  MEAL_TYPES,
  nameOfMeal,
  twoDecimals,
  type Figure,
  type Macro,
  type Meal,
  type MealType,
  type Totals,
} from '@/records/nutrition'
import { t } from '@/shell/language'

const macroKeys = {
  protein: 'library.nutrition.food.PROTEINS',
  carbs: 'clients.clientside.nutrition.CARBSSHORT',
  fat: 'library.nutrition.food.FATS',
  fiber: 'library.nutrition.food.FIBER',
}

export const macroName = (macro: Macro) => t(macroKeys[macro])

export const mealTypeName = (type: MealType) => t(`clients.clientside.nutrition.CATEGORIES.${type}`)

/** The name of a recorded meal, where either a type or the meal's own name is stored. */
export function nameOfEaten(mealName: string): string {
  const type = Object.values(MEAL_TYPES).find((known) => known === mealName)
  return type ? mealTypeName(type) : mealName
}

export const getMealName = (meal: Meal) => nameOfMeal(meal, mealTypeName)

/** Without the trailing zeros of a stored total. */
export const kcal = (energy: Figure | undefined) => twoDecimals(convertMacroToNumber(energy))

/**
 * Explains how energy is calculated from macronutrients. Each food has its own stored energy, which this formula only
 * approximates. If the result differs by more than a tenth, as with alcohol, the total is left out.
 */
export function energyFormula(totals: Totals<Figure>): string {
  const terms = [
    `(g ${t('library.nutrition.food.FATS')})*9`,
    `(g ${t('library.nutrition.food.PROTS')})*4`,
    `(g ${t('library.nutrition.food.CARBS')})*4`,
    `(g ${t('library.nutrition.food.FIBER')})*2`,
  ]
  const rule = terms.join(' + ')
  const grams = { fat: totals.currentFat, protein: totals.currentProtein, carbs: totals.currentCarbs }
  const reckoned = energyOf(grams) + 2 * convertMacroToNumber(totals.currentFiber)
  const stated = kcal(totals.currentEnergy)
  return Math.abs(stated - reckoned) <= stated / 10 ? `${rule} ≈ ${stated} kcal` : rule
}
