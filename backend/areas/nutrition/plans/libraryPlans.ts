import { refuse } from '@/records'
import { copyName } from '@/records/library/copyName'
import { PLAN_LIMITS, type NutritionPlan } from '@/records/nutrition'
import { inLibrary, type StaffContext } from '@backend/access'
import type { ReadContext } from '@backend/engine'

/** The plan of that id, where the caller's library holds it. */
export function libraryPlan(context: ReadContext, _id: string): NutritionPlan | undefined {
  return context.store.NutritionPlans.findOne(inLibrary(context, 'NutritionPlans', { where: [{ _id }] }))
}

/** Refuses where the library has that copy already. */
export function nameOfCopy(context: StaffContext, plan: { name: string }): string {
  const name = copyName(plan.name, context.user.profile.language, PLAN_LIMITS.name)
  const namesakes = inLibrary(context, 'NutritionPlans', { where: [{ name }] })
  return context.store.NutritionPlans.count(namesakes) > 0 ? refuse('nutritionPlan-already-exists') : name
}
