import type { LibraryItem } from '../../library/kinds'
import { calculateMacros, withEntries, type FoodEntry, type Totals } from '../foods/entries'
import { convertMacroToNumber, energyOf, type Figure } from '../macros'
import type { Recipe } from '../foods/recipe'

export const MEAL_TYPES = {
  BREAKFAST: 'breakfast',
  LUNCH: 'lunch',
  DINNER: 'dinner',
  SNACK: 'snack',
  OTHER: 'other',
} as const

export type MealType = (typeof MEAL_TYPES)[keyof typeof MEAL_TYPES]

/** Grams, kilocalories, and each macronutrient's share of the energy. */
export interface Objectives {
  fat: Figure
  carbs: Figure
  protein: Figure
  fiber?: Figure
  energy: Figure
  proteinPercent?: Figure
  carbPercent?: Figure
  fatPercent?: Figure
}

export interface MealOption {
  foodInTheMeal: FoodEntry[]
  /** The ids of its recipes. Their foods are among the option's foods. */
  recipes: string[]
  recipesRations?: { recipeId: string; rations?: number }[]
}

export interface Meal {
  mealId: number
  type?: MealType
  /** Shown where the type is "other". */
  mealName?: string
  mealDescription?: string
  /** Alternatives, of which the selected one counts. */
  option: MealOption[]
  selectedOption: number
  /** Only while the plan's `valuesType` is "each". */
  valuesTarget?: Objectives
}

/** A day of eating, wherever it is kept: in the library, with a client, in a program or in the editor. */
export interface PlanContent {
  name: string
  description: string
  valuesTarget: Objectives
  /** Numbers in a fresh plan, texts with two decimals once it has been worked out. */
  valuesPlan: Totals<Figure>
  meals: Meal[]
  /** Objectives for the whole day, which is usual, or for each meal. */
  valuesType?: 'all' | 'each'
}

export interface NutritionPlan extends Omit<LibraryItem, 'name'>, PlanContent {}

export interface OptionTotals {
  totalProtein: number
  totalCarbs: number
  totalFat: number
  totalFiber: number
  totalKcal: number
}

export function selectedOptionOf(meal: Meal): MealOption {
  return meal.option[meal.selectedOption] ?? meal.option[0]!
}

/** `nameOfType` gives the text of a type in the reader's language. */
export function nameOfMeal({ type, mealName }: Meal, nameOfType: (type: MealType) => string): string {
  return type && type !== MEAL_TYPES.OTHER ? nameOfType(type) : (mealName ?? '')
}

export function optionTotals({ foodInTheMeal }: Pick<MealOption, 'foodInTheMeal'>): OptionTotals {
  const totals = calculateMacros(foodInTheMeal)
  return {
    totalProtein: totals.currentProtein,
    totalCarbs: totals.currentCarbs,
    totalFat: totals.currentFat,
    totalFiber: totals.currentFiber,
    totalKcal: totals.currentEnergy,
  }
}

/** The plan with the totals of its selected options, and the energy of its objectives. */
export function recalculateValuesPlan<P extends Pick<PlanContent, 'meals' | 'valuesTarget'>>(
  plan: P,
): P & Pick<PlanContent, 'valuesPlan'> {
  const totals = calculateMacros(plan.meals.flatMap((meal) => selectedOptionOf(meal).foodInTheMeal))
  const texts = Object.entries(totals).map(([name, total]: [string, number]) => [name, total.toFixed(2)])
  return recalculateValuesTarget({ ...plan, valuesPlan: Object.fromEntries(texts) as Totals<string> })
}

export function recalculateValuesTarget<P extends Pick<PlanContent, 'valuesTarget'>>(plan: P): P {
  return { ...plan, valuesTarget: { ...plan.valuesTarget, energy: Math.round(energyOf(plan.valuesTarget)) } }
}

/** How far a total has come towards its objective; whatever goes beyond one of 0 is too much. */
export function gaugeOf(total: Figure, objective: Figure): { percent: number; over: boolean } {
  const [eaten, wanted] = [convertMacroToNumber(total), convertMacroToNumber(objective)]
  return { percent: wanted > 0 ? (100 * eaten) / wanted : eaten > 0 ? 100 : 0, over: eaten > wanted }
}

/** Takes a recipe as `forRations` has scaled it. */
export function withRecipe(
  option: MealOption,
  { _id: recipeId, preparation }: Pick<Recipe, '_id' | 'preparation'>,
  newId: () => string,
): MealOption {
  const foods = preparation.foodList.map((entry) => ({ ...entry, recipeId }))
  return {
    foodInTheMeal: withEntries(option.foodInTheMeal, foods, newId),
    recipes: [...option.recipes, recipeId],
    recipesRations: [
      ...(option.recipesRations ?? []),
      { recipeId, ...(preparation.rations > 0 && { rations: preparation.rations }) },
    ],
  }
}

export function withoutRecipe(option: MealOption, id: string): MealOption {
  const stays = ({ recipeId }: { recipeId?: string }) => recipeId !== id
  return {
    foodInTheMeal: option.foodInTheMeal.filter(stays),
    recipes: option.recipes.filter((recipeId) => recipeId !== id),
    ...(option.recipesRations && { recipesRations: option.recipesRations.filter(stays) }),
  }
}
