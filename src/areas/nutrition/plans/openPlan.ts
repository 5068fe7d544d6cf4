import { freshPlan, randomMealId, type NutritionPlan, type PlanContent } from '@/records/nutrition'
import { openDialog } from '@/shell/kit'
import { libraryDestination, type PlanDestination } from './destination'

/**
 * Opens the editor on a plan, or on a new one. What was left unsaved for the same destination is there again. True when
 * something was stored.
 */
export async function openPlanEditor(destination: PlanDestination, plan?: PlanContent): Promise<boolean> {
  const opened = plan ?? freshPlan(randomMealId())
  const editor = () => import('./editor/newNutritionModal.vue')
  return !!(await openDialog(editor, { destination, opened, isEdit: !!plan }))
}

/** A plan of the library or of the review queue; without one, a new one is made. */
export const openLibraryPlan = (plan?: NutritionPlan) => openPlanEditor(libraryDestination(plan), plan)
