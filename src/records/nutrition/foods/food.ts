import type { LibraryItem, PerLanguage } from '../../library/kinds'
import type { EnergyMacro, Nutrients } from '../macros'

export const FOOD_TYPES = ['specific', 'generic', 'supplement'] as const
export type FoodType = (typeof FOOD_TYPES)[number]

/**
 * For a generic food, an equivalence: another food, and how many grams of it equal 100 g of this one. For other
 * foods, a home measure and the grams in one.
 */
export interface FoodOption {
  optionName: string
  optionValue: number
}

/** What is known of a food, in the library or in the external database. Its nutrients are those of 100 g. */
export interface FoodFacts extends Nutrients<number> {
  _id: string
  name: string | PerLanguage
  type: FoodType
  options?: PerLanguage<FoodOption[]>
  /** A page about it. */
  urlAlimento?: string
  /** From a table that does not always state the fibre: none means unknown, not 0. */
  onlySpain?: boolean
}

/** What names a food and its home measures in each language. */
export type NamedFood = Pick<FoodFacts, '_id' | 'name' | 'type' | 'options'>

/** Nothing has more in 100 g: a greater figure is a slip of the finger. */
export const mostPer100 = { grams: 100, kcal: 1000 }

/** Together they weigh no more than the food. Labels round each figure, and ounces do so more. */
export const fitInto = (whole: number, { protein, carbs, fat }: Record<EnergyMacro, number>) =>
  protein + carbs + fat <= 1.05 * whole

export interface Food extends LibraryItem, FoodFacts {
  /** What else it is searched by. */
  otherNames?: PerLanguage
}

export function optionsIn(food: Pick<FoodFacts, 'options'>, language: string): FoodOption[] {
  return food.options?.[language as 'default'] ?? food.options?.default ?? []
}

/** The home measures that a food can be counted in. Equivalences are none. */
export function measuresOf(food: Pick<FoodFacts, 'type' | 'options'>, language: string): FoodOption[] {
  return food.type !== 'generic' && food.options?.default.length ? optionsIn(food, language) : []
}

export function foodName({ name }: Pick<FoodFacts, 'name'>, language: string): string {
  return typeof name === 'string' ? name : name[language as 'default'] || name.default
}
