import { openDayResult } from '@/areas/nutrition'
import type { NutritionCalendarEvent } from '@/records/planning'
import { openDialog } from '@/shell/kit'

/**
 * Opens a day of a nutrition plan. A recorded day shows what was eaten. An open one lists all plans of its date, or
 * shows this one alone if it was `picked` from that list. True if something was done with it.
 */
export async function openNutritionDay(day: NutritionCalendarEvent, picked = false): Promise<boolean> {
  if (!day.completed) return !!(await openDialog(() => import('./nutritionDayViewer.vue'), { day, picked }))
  await openDayResult(day._id)
  return false
}
