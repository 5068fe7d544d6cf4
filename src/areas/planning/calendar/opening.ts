import { onMounted, type Ref } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { openDayResult } from '@/areas/nutrition'
import type { ClientProgram } from '@/records'
import { isValidDate } from '@/records/figures/dates'
import { daysIn, isNutritionDay, type AnyTask } from '@/records/planning'
import { isMobile } from '@/shell/device/screen'
import { openDialog } from '@/shell/kit'
import { getTimeZone } from '@/shell/words/dates'
import { openNewEvent } from '../newEvent/open'
import { openNutritionDay } from '../nutrition/open'
import { offerPlanResume } from '../nutrition/unsavedPlan'
import { openEventViewer } from '../viewer/open'
import { view } from './choices'
import { offerWorkoutResume } from './unsavedWorkout'
import { plannedOn } from './usePlanned'

/**
 * In the month view of a phone there is no room for titles, and single tasks are too small to press, so a press opens
 * the day's list.
 */
export const opensDays = () => isMobile() && view.value === 'month'

/** Opens a task. True if something was done with it. */
export function openTask(task: AnyTask, { fromDayList = false } = {}): Promise<boolean> {
  if (!isNutritionDay(task)) return openEventViewer(task._id)
  return openNutritionDay(task, fromDayList)
}

export function openProgramBlock(clientId: string, assignment: ClientProgram): void {
  void openDialog(() => import('../programs/viewEventProgramModal.vue'), { clientId, assignment })
}

export function showDayList(clientId: string, day: string): void {
  const { tasks, reminders } = plannedOn(clientId, daysIn(getTimeZone(), day))
  if (tasks.length + reminders.length === 0) void openNewEvent(clientId, day)
  else void openDialog(() => import('./clientDayEvents.vue'), { clientId, day })
}

export function openDay(clientId: string, day: string): void {
  if (opensDays()) showDayList(clientId, day)
  else void openNewEvent(clientId, day)
}

/**
 * Opens what the address asks for when the page is opened: a `task` or a recorded `nutritionDay`. Without either, it
 * offers to continue an unsaved workout or nutrition plan.
 *
 *     { name: 'clientPlanification', params, query: { task: id, day: 'YYYY-MM-DD', returnTo: 'dashboardProfessional' } }
 */
export function useArrival(clientId: string, shownDay: Ref<string>): void {
  const router = useRouter()
  const { path, query } = useRoute()
  const { task, nutritionDay, day, returnTo } = query
  if (typeof day === 'string' && /^\d{4}-\d\d-\d\d$/.test(day) && isValidDate({ date: day }))
    shownDay.value = day

  const isStillHere = () => router.currentRoute.value.path === path
  onMounted(async () => {
    if (task || nutritionDay || day) await router.replace({ path })
    if (typeof task === 'string') await openEventViewer(task)
    else if (typeof nutritionDay === 'string') await openDayResult(nutritionDay)
    else {
      await offerWorkoutResume(clientId)
      if (isStillHere()) await offerPlanResume(clientId)
      return
    }
    // The viewer also closes when one of its buttons leads to another page.
    if (isStillHere() && typeof returnTo === 'string' && router.hasRoute(returnTo))
      await router.push({ name: returnTo })
  })
}
