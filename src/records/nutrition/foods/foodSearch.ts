import type { Professional } from '../../people'
import type { FoodType } from './food'
import type { Nutrient } from '../macros'

/** Part of the id of every food from the external database. */
export const EXTERNAL_MARK = 'fatsecret'

export const isExternalFood = ({ _id }: { _id: string }) => _id.includes(EXTERNAL_MARK)

/** Grams or kilocalories in 100 g, the bounds included. */
export interface MacroRange {
  macro: Nutrient
  low: number
  top: number
}

export function isUsableRange(low = 0, top = 0): boolean {
  return low > 0 && top > low
}

/** Whether the external database's foods follow the library's in a list of this type: it serves only some markets. */
export function getShowFatSecretInfoFlag(
  type: FoodType | '',
  professional: Professional | undefined,
): boolean {
  const language = professional?.preferences.settings?.language?.toLowerCase() ?? ''
  const country = professional?.personalData.ipinfo?.country?.toLowerCase() ?? ''
  return (
    type === 'specific' && (['de', 'es', 'en'].includes(language) || ['de', 'es', 'gb'].includes(country))
  )
}

/**
 * Finds the external foods for a part of a list that begins with `inLibrary` foods of the library: the one page to
 * ask for, and where to cut its answer. The page is as small as possible, but never empty, since its answer tells how
 * many foods there are in all.
 */
export function externalPart({ skip, limit }: { skip: number; limit: number }, inLibrary: number) {
  const start = Math.max(0, skip - inLibrary)
  const end = Math.max(0, skip + limit - inLibrary)
  let size = Math.max(1, end - start)
  // Pages of this size may have a border within the part; those of a slightly larger one have it elsewhere.
  while (end > (Math.floor(start / size) + 1) * size) size++
  const page = Math.floor(start / size)
  return { page, size, from: start - page * size, to: end - page * size }
}
