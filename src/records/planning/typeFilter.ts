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

/**
 * Calendars leave out what a client has eaten by a plan that wasn't on the calendar, and the start of a next program
 * once it has begun.
 */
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
