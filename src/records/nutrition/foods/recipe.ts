import type { LibraryItem } from '../../library/kinds'
import { calculateMacros, withQuantity, type FoodEntry, type Totals } from './entries'
import { convertMacroToNumber, twoDecimals } from '../macros'

/** Foods and totals are those of all rations together. */
export interface Preparation {
  rations: number
  /** Hours and minutes, "00:45". */
  duration: string
  foodList: FoodEntry[]
  macros: Totals
}

export interface Recipe extends LibraryItem {
  name: string
  description: string
  /** A video, or up to three photos, or neither. */
  url: string | false
  images: string[] | false
  thumbnailUrl?: string
  tags: string[]
  preparation: Preparation
  /** Of a recipe of the platform's catalogue, which is listed for those who speak it. */
  language?: string
}

/** What its editor sends. */
export type RecipeFields = Pick<Recipe, 'name' | 'description' | 'url' | 'images' | 'tags' | 'preparation'>

export function preparationOf(foodList: FoodEntry[], rations: number, duration: string): Preparation {
  return { rations, duration, foodList, macros: calculateMacros(foodList) }
}

/** The stated totals for so many rations. A recipe that does not say how many it makes counts as one. */
export function macrosFor({ macros, rations: made }: Preparation, rations: number): Totals {
  const of = (total: number) =>
    twoDecimals((convertMacroToNumber(total) * Math.max(0, rations)) / (made || 1))
  return {
    currentEnergy: of(macros.currentEnergy),
    currentFat: of(macros.currentFat),
    currentCarbs: of(macros.currentCarbs),
    currentProtein: of(macros.currentProtein),
    currentFiber: of(macros.currentFiber),
  }
}

/** The recipe as it is made for so many rations. One that does not say how many it makes stays as it is. */
export function forRations<R extends Pick<Recipe, 'preparation'>>(recipe: R, rations: number): R {
  const { preparation } = recipe
  if (!(preparation.rations > 0)) return recipe
  const factor = rations / preparation.rations
  const foodList = preparation.foodList.map((entry) =>
    withQuantity(entry, entry.valuesQuantity.quantity * factor),
  )
  return { ...recipe, preparation: { ...preparation, rations, foodList, macros: calculateMacros(foodList) } }
}
