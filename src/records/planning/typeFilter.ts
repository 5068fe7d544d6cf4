import { isTaskDone } from './compliance'
import type { AnyTaskType } from './kinds'
import { daysIn } from './taskDates'
import type { AnyTask } from './tasks'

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

/** What is open today or later is neither done nor missed. */
export function countTasks(events: AnyTask[], zone: string, now: Date) {
  const today = daysIn(zone, now).$gte
  const tasks = events.filter(({ type }) => !uncounted.includes(type))
  const missed = tasks.filter((task) => !isTaskDone(task) && task.date < today)
  return { completedTasks: tasks.filter(isTaskDone).length, uncompletedTasks: missed.length }
}
