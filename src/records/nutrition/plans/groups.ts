import type { Readers } from '../../collections'
import type { LibraryItem } from '../../library/kinds'
import type { NutritionPlan } from './plan'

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

/** An entry as lists show it, joined with its plan. */
export interface ShownGroupPlan extends Pick<NutritionPlan, '_id' | 'name' | 'valuesPlan'> {
  clientName: string
}

export interface ShownGroup extends Omit<NutritionPlanGroup, 'planes'> {
  planes: ShownGroupPlan[]
}

/** What an automation's entry names: a plan, a group, or after a hyphen the words that make up a group's id. */
export function designatedBy(
  { NutritionPlans, GroupsPlanNutri }: Pick<Readers, 'NutritionPlans' | 'GroupsPlanNutri'>,
  entry: string,
  ownerId: string,
): NutritionPlan | NutritionPlanGroup | undefined {
  const words = /-(.*)/s.exec(entry)?.[1]?.trim()
  const byWords = words ? GroupsPlanNutri.get(`${words.replaceAll(' ', '_')}_${ownerId}`) : undefined
  return NutritionPlans.get(entry) ?? GroupsPlanNutri.get(entry) ?? byWords
}
