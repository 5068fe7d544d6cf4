import { sessionTypeColor, useSessionTypes } from '@/areas/agenda'
import { kindOf } from '@/areas/planning'
import { isEndTask, planIdOf, tasksOf, type ProgramBody, type ProgramTask } from '@/records/programs'
import { replicas, useSubscription } from '@/shell/live'
import { plannedKinds } from './kinds'

const kindOfTask = (task: ProgramTask) => kindOf(isEndTask(task) ? task.type : plannedKinds[task.type].like)

export const iconOfTask = (task: ProgramTask) => kindOfTask(task).icon

export const colourOfTask = (task: ProgramTask) =>
  task.type === 'liveSession' ? sessionTypeColor(task.session.categorySession) : kindOfTask(task).colour

/**
 * A task's title. A nutrition plan is shown under its current name in the library, unless it was changed for this
 * task.
 */
export function titleOfTask(task: ProgramTask): string {
  if (task.type !== 'nutrition' || (task.nutritionPlanId && task.nutritionPlan)) return task.title
  return replicas.NutritionPlans.get(planIdOf(task))?.name ?? task.title
}

/** Loads the session types and nutrition plans that a program's tasks need for their colours and names. */
export function useTaskLooks(body: () => ProgramBody): void {
  useSessionTypes()
  useSubscription(() => {
    const ids = tasksOf(body()).flatMap((task) => (task.type === 'nutrition' && planIdOf(task)) || [])
    return ['nutritionPlansOfProgram', { _planIds: [...new Set(ids)] }]
  })
}
