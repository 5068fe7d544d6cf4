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

/** Of a recorded meal, which keeps its type or its own name. */
export function nameOfEaten(mealName: string): string {
  const type = Object.values(MEAL_TYPES).find((known) => known === mealName)
  return type ? mealTypeName(type) : mealName
}

export const getMealName = (meal: Meal) => nameOfMeal(meal, mealTypeName)

/** Without the zeros that a stored total ends in. */
export const kcal = (energy: Figure | undefined) => twoDecimals(convertMacroToNumber(energy))

/**
 * How the energy comes about, in words. Each food states its own, to which its macronutrients only come close; where they do
 * not, as with alcohol, no total follows.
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
