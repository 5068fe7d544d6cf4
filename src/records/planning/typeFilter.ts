import type { AnyTaskType } from './kinds'

/** The groups by which a calendar is filtered. Programs have no types of their own: they place tasks of any. */
const typesOf = {
  workcheck: ['registerActivity', 'videoSession', 'liveSession', 'cardio', 'workout'],
  nutritioncheck: ['unplannedNutrition', 'nutritionPlan'],
  evolutioncheck: ['bodyStats', 'bodyPhoto'],
  comunicationcheck: ['programMsg', 'programForm'],
  programscheck: [],
} satisfies Record<string, AnyTaskType[]>

export type TaskGroup = keyof typeof typesOf
export type TaskTypeFilter = Record<TaskGroup, boolean>

export const taskGroups = Object.keys(typesOf) as TaskGroup[]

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

/** Without a filter every group is shown. */
export function passesTypeFilter(
  { type, completed, programOrigin }: Filtered,
  filter?: TaskTypeFilter,
): boolean {
  if (type === 'uncalendarNutrition' || (type === 'nextProgramStart' && completed)) return false
  const holds = (group: TaskGroup) =>
    group === 'programscheck' ? Boolean(programOrigin) : (typesOf[group] as AnyTaskType[]).includes(type)
  return taskGroups.some((group) => (filter?.[group] ?? true) && holds(group))
}

/** On the calendar, but nothing that a client could do or leave undone. */
const uncounted: AnyTaskType[] = ['programMsg', 'nextProgramStart', 'archiveClient']

export function countTasks(events: Filtered[]): { completedTasks: number; uncompletedTasks: number } {
  const tasks = events.filter(({ type }) => !uncounted.includes(type))
  const completedTasks = tasks.filter(({ completed }) => completed).length
  return { completedTasks, uncompletedTasks: tasks.length - completedTasks }
}
