import type { ClientPlan } from '@/records/nutrition'
import { openDialog } from '@/shell/kit'

/** Puts one of the client's own plans on a day, or on a series of days. */
export const schedulePlan = (clientId: string, plan: ClientPlan) =>
  openDialog(() => import('./scheduleNutritionPlan.vue'), { clientId, plan })

/** What a client has recorded of a day. */
export const openDayResult = (dayId: string) =>
  openDialog(() => import('./clientNutriPlanification.vue'), { dayId })
