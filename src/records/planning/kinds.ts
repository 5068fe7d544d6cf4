import type { ActivityType } from '../dashboard/recentTasks'
import type { CalendarEvent, NutritionType, TaskOf, TaskType } from './tasks'

export type AnyTaskType = TaskType | NutritionType

/** The groups by which a calendar is filtered. The last holds whatever a program has placed, of any kind. */
export const taskGroups = [
  'workcheck',
  'nutritioncheck',
  'evolutioncheck',
  'comunicationcheck',
  'programscheck',
] as const

export type TaskGroup = (typeof taskGroups)[number]

export interface TaskKind {
  /**
   * "noon": the task is for a whole day, and its date is that day's noon. "own": it has an hour of its own, which is
   * kept when it is moved.
   */
  time: 'noon' | 'own'
  /** The client is asked to do it, so it counts for compliance. */
  asked: boolean
  /**
   * The activity that the team is told of once the client has done it. `null` is for the team's own arrangements,
   * which no client sees or misses.
   */
  doneAs: ActivityType | null
  group: TaskGroup
  /** For a task that is sent at its time: why it can't be moved to a time that is over. */
  late?: 'form-in-the-past' | 'message-in-the-past'
  colour: string
}

const eating = { time: 'noon', asked: false, group: 'nutritioncheck', colour: '#51B8B2' } as const

/**
 * What browser and backend know of each kind of task. `src/areas/planning/kinds.ts` adds how each is shown and made,
 * and `backend/areas/planning/kinds.ts` what the backend does with it.
 */
export const taskKinds: Record<AnyTaskType, TaskKind> = {
  workout: { time: 'noon', asked: true, doneAs: 'workout', group: 'workcheck', colour: 'orange' },
  cardio: { time: 'noon', asked: true, doneAs: 'cardio', group: 'workcheck', colour: '#FF3366' },
  videoSession: { time: 'noon', asked: true, doneAs: 'videoSession', group: 'workcheck', colour: '#DE997C' },
  liveSession: { time: 'own', asked: true, doneAs: 'liveSession', group: 'workcheck', colour: '#3D6FD9' },
  bodyStats: { time: 'noon', asked: true, doneAs: 'bodyStats', group: 'evolutioncheck', colour: '#61CDFF' },
  bodyPhoto: { time: 'noon', asked: true, doneAs: 'bodyPhoto', group: 'evolutioncheck', colour: '#61CDFF' },
  registerActivity: {
    time: 'noon',
    asked: false,
    doneAs: 'registerActivity',
    group: 'workcheck',
    colour: '#4A4A4A',
  },
  programMsg: {
    time: 'own',
    asked: false,
    doneAs: null,
    group: 'comunicationcheck',
    late: 'message-in-the-past',
    colour: '#A845D6',
  },
  programForm: {
    time: 'noon',
    asked: true,
    doneAs: 'completedForm',
    group: 'comunicationcheck',
    late: 'form-in-the-past',
    colour: '#145c46',
  },
  nextProgramStart: { time: 'noon', asked: false, doneAs: null, group: 'programscheck', colour: 'black' },
  archiveClient: { time: 'noon', asked: false, doneAs: null, group: 'programscheck', colour: '#FFAEAE' },
  nutritionPlan: { ...eating, doneAs: 'nutritionPlan' },
  unplannedNutrition: { ...eating, doneAs: 'unplannedNutrition' },
  uncalendarNutrition: { ...eating, doneAs: 'uncalendarNutrition' },
}

const kindsWith = (fits: (kind: TaskKind) => boolean) =>
  (Object.keys(taskKinds) as AnyTaskType[]).filter((type) => fits(taskKinds[type]))

export const askedKinds = kindsWith(({ asked }) => asked)

/**
 * The kinds that clients don't see on their calendar. A message reaches the client in the chat, when its time has
 * come.
 */
export const kindsOfTheTeam = kindsWith(({ doneAs }) => doneAs === null)

/**
 * Whether the client reports on it in the common form for results. The other kinds have a form of their own, or
 * nothing to report.
 */
const hasResultForm = {
  workout: false,
  cardio: true,
  videoSession: true,
  liveSession: true,
  bodyStats: false,
  bodyPhoto: false,
  registerActivity: false,
  programMsg: false,
  programForm: false,
  nextProgramStart: false,
  archiveClient: false,
} as const satisfies Record<TaskType, boolean>

export type TaskWithResult = TaskOf<
  { [Type in TaskType]: (typeof hasResultForm)[Type] extends true ? Type : never }[TaskType]
>

export const takesResult = (task: CalendarEvent): task is TaskWithResult => hasResultForm[task.type]
