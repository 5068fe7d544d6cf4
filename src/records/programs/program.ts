import type { LibraryItem } from '../library'
import { isEndTask, planIdOf, type EndTask, type PlannedTask, type ProgramTask } from './tasks'

export interface ProgramDay {
  /** Counts the days of the whole program, from 1. */
  dayNumber: number
  dayTasks: ProgramTask[]
}

export interface ProgramWeek {
  id: string
  weekNumber: number
  /** Always seven. */
  weekDays: ProgramDay[]
}

export interface ProgramBody {
  weeks: ProgramWeek[]
}

export interface NextProgram {
  nextProgramId: string
  startDate: 'daysBeforeProg'
  /** From 1, the last day, to 7, the first day of the last week. */
  daysBefore: number
}

/** What the editor writes. */
export interface ProgramContent {
  name: string
  description: string
  weeksCounter: number
  program: ProgramBody
  nextProgram?: NextProgram
  /**
   * The ids of the plans, forms and activities that the tasks name, so that they are found without reading the weeks.
   * Older programs lack this field.
   */
  uses?: string[]
}

export interface Program extends Omit<LibraryItem, 'name'>, ProgramContent {
  /** Set if a plan, product or tag gives the program to clients by itself. */
  automation?: unknown
  /** Present while a change is being carried to the calendars of clients who follow the program. */
  runningProcess?: { inProgress: boolean; progressMessage: string }
}

export const PROGRAM_LIMITS = { name: 200, description: 5000, weeks: 104, tasks: 2000, archiveDays: 9999 }

/** What there is to know of a program when choosing one. The body stays on disk until somebody opens it. */
const PublicFields = [
  ...['owner', 'ownerName', 'team', 'createdAt', 'updatedAt'],
  ...['name', 'description', 'weeksCounter', 'nextProgram'],
]

/** The library also shows what is going on with it. */
const LibraryFields = [...PublicFields, 'public', 'removed', 'automation', 'runningProcess']

export const programFields = { PublicFields, LibraryFields }

export const isBusy = ({ runningProcess }: Pick<Program, 'runningProcess'>) => !!runningProcess?.inProgress

export const daysOf = ({ weeks }: ProgramBody): ProgramDay[] => weeks.flatMap((week) => week.weekDays)

export const weekIdsOf = ({ weeks }: ProgramBody): string[] => weeks.map(({ id }) => id)

export const tasksOf = (body: ProgramBody): ProgramTask[] => daysOf(body).flatMap((day) => day.dayTasks)

export const plannedOn = ({ dayTasks }: ProgramDay) =>
  dayTasks.filter((task): task is PlannedTask => !isEndTask(task))

/** Without the task that ends the program. */
export const countTasks = (body: ProgramBody) =>
  daysOf(body).reduce((count, day) => count + plannedOn(day).length, 0)

/** Whether a program can't have so many tasks. One that had more `before` may keep them, but not grow. */
export const areTooMany = (tasks: number, before = 0) => tasks > Math.max(PROGRAM_LIMITS.tasks, before)

export const endTaskOf = (body: ProgramBody): EndTask | undefined => tasksOf(body).findLast(isEndTask)

/** The plans, forms and activities of the library that its tasks name, each once. */
export function usedIn(body: ProgramBody): string[] {
  const ids = tasksOf(body).map((task) => {
    if (task.type === 'nutrition') return planIdOf(task)
    if (task.type === 'programForm') return task.formId
    return task.type === 'cardio' ? task.cardioLibraryId : undefined
  })
  return [...new Set(ids.filter((id) => id !== undefined))]
}

export const sessionTypesOf = (body: ProgramBody): string[] =>
  tasksOf(body).flatMap((task) =>
    task.type === 'liveSession' ? (task.session.categorySession?._id ?? []) : [],
  )
