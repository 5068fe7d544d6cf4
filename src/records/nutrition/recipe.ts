import type { LibraryItem } from '../library/kinds'
import { calculateMacros, withQuantity, type FoodEntry, type Totals } from './entries'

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
