import {
  convertMacroToNumber,
  nameOfMeal,
  twoDecimals,
  type Figure,
  type Macro,
  type Meal,
  type MealType,
} from '@/records/nutrition'
import { t } from '@/shell/language'
import type { Language } from '@/texts'

const macroKeys = {
  protein: 'library.nutrition.food.PROTEINS',
  carbs: 'clients.clientside.nutrition.CARBSSHORT',
  fat: 'library.nutrition.food.FATS',
  fiber: 'library.nutrition.food.FIBER',
}

export const macroName = (macro: Macro) => t(macroKeys[macro])

export const mealTypeName = (type: MealType, language?: Language) =>
  t(`clients.clientside.nutrition.CATEGORIES.${type}`, {}, language)

export const getMealName = (meal: Meal, language?: Language) =>
  nameOfMeal(meal, (type) => mealTypeName(type, language))

/** Without the zeros that a stored total ends in. */
export const kcal = (energy: Figure | undefined) => twoDecimals(convertMacroToNumber(energy))

/** How the energy comes about, in words. */
export function energyFormula(energy: Figure, { unit = 'g', withFiber = true } = {}): string {
  const terms = [
    `(${unit} ${t('library.nutrition.food.FATS')})*9`,
    `(${unit} ${t('library.nutrition.food.PROTS')})*4`,
    `(${unit} ${t('library.nutrition.food.CARBS')})*4`,
    ...(withFiber ? [`(${unit} ${t('library.nutrition.food.FIBER')})*2`] : []),
  ]
  return `${terms.join(' + ')} = ${kcal(energy)} kcal`
}
