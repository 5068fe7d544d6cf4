import type { NutritionPlan, PlanContent, Recipe } from '@/records/nutrition'
import { openDialog } from '@/shell/kit'

const viewer = () => import('./viewNutritionPlan.vue')

/** A plan to be read and printed, with what the library lets its reader do: edit, copy, delete. */
export const viewLibraryPlan = (plan: NutritionPlan) => openDialog(viewer, { plan, item: plan })

/** The viewer on one of the plan's recipes, without a way to the plan. */
export const viewPlanRecipe = (plan: PlanContent, onlyRecipe: Recipe) =>
  openDialog(viewer, { plan, onlyRecipe })

/** Foods, amounts and recipes, without energy and macronutrients. */
export const viewBasicPlan = (plan?: PlanContent) =>
  openDialog(() => import('./basicViewNutritionPlan.vue'), { plan })
