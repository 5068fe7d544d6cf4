import type { LibraryItem } from '../library/kinds'

export const MOST_PLANS_IN_GROUP = 200

export interface GroupPlanEntry {
  /** Of a plan in the library. */
  id: string
  /** What clients will see it under. */
  name: string
}

/** Plans that are handed to a client in one step. */
export interface NutritionPlanGroup extends LibraryItem {
  name: string
  description: string
  planes: GroupPlanEntry[]
}
