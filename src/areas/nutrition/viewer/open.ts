import type { NutritionPlan, PlanContent, Recipe } from '@/records/nutrition'
import { openDialog } from '@/shell/kit'

const viewer = () => import('./viewNutritionPlan.vue')

/** Shows a library plan, with buttons to print it and, depending on the user's rights, to edit, copy or delete it. */
export const viewLibraryPlan = (plan: NutritionPlan) => openDialog(viewer, { plan, item: plan })

/** Shows a single recipe of the plan, without a link to the plan. */
export const viewPlanRecipe = (plan: PlanContent, onlyRecipe: Recipe) =>
  openDialog(viewer, { plan, onlyRecipe })

/** Shows only foods, amounts and recipes, without energy and macronutrients. */
export const viewBasicPlan = (plan?: PlanContent) =>
  openDialog(() => import('./basicViewNutritionPlan.vue'), { plan })
