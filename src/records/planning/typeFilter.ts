import { isTaskDone } from './compliance'
import { kindsOfTheTeam, taskGroups, taskKinds, type AnyTaskType, type TaskGroup } from './kinds'
import type { AnyTask } from './tasks'

export type TaskTypeFilter = Record<TaskGroup, boolean>

interface Filtered {
  type: AnyTaskType
  completed: boolean
  programOrigin?: string
}

/** Choosing nothing is no filter. */
export function filterOf(chosen: TaskGroup[]): TaskTypeFilter | undefined {
  if (chosen.length === 0) return undefined
  return Object.fromEntries(taskGroups.map((group) => [group, chosen.includes(group)])) as TaskTypeFilter
}

export const groupsOf = (filter: TaskTypeFilter | undefined) => taskGroups.filter((group) => filter?.[group])

/** What a client has eaten without a plan for the day stands on none, and a program that has begun needs no mark. */
export const standsOnCalendar = ({ type, completed }: Pick<Filtered, 'type' | 'completed'>) =>
  type !== 'uncalendarNutrition' && !(type === 'nextProgramStart' && completed)

/** Without a filter every group is shown. */
export function passesTypeFilter(task: Filtered, filter?: TaskTypeFilter): boolean {
  const holds = (group: TaskGroup) =>
    group === 'programscheck' ? Boolean(task.programOrigin) : taskKinds[task.type].group === group
  return standsOnCalendar(task) && taskGroups.some((group) => (filter?.[group] ?? true) && holds(group))
}

/** Whatever its day, a task is done or open. */
export function countTasks(events: AnyTask[]) {
  const tasks = events.filter(({ type }) => !kindsOfTheTeam.includes(type))
  const completedTasks = tasks.filter(isTaskDone).length
  return { completedTasks, uncompletedTasks: tasks.length - completedTasks }
}
