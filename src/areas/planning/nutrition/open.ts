import { openDayResult } from '@/areas/nutrition'
import type { NutritionCalendarEvent } from '@/records/planning'
import { openDialog } from '@/shell/kit'

/**
 * A recorded day shows what was eaten. An open one lists the plans of its date, unless it is `picked` from among them
 * already. True when something was done with it.
 */
export async function openNutritionDay(day: NutritionCalendarEvent, picked = false): Promise<boolean> {
  if (!day.completed) return !!(await openDialog(() => import('./nutritionDayViewer.vue'), { day, picked }))
  await openDayResult(day._id)
  return false
}
