import type { NutritionType, TaskType } from './tasks'

export type AnyTaskType = TaskType | NutritionType

export interface TaskKind {
  /** It stands for a whole day, and is kept at that day's noon; or it has an hour of its own, which moves with it. */
  time: 'noon' | 'own'
  /** The client is asked to do it, so it counts for his compliance. */
  asked: boolean
  colour: string
  /** Its group among the tasks of a day. */
  order: string
}

/** What both sides know of each kind of task. `areas/planning/kinds.ts` adds to each row how it is shown and made. */
export const taskKinds = {
  workout: { time: 'noon', asked: true, colour: 'orange', order: 'b' },
  cardio: { time: 'noon', asked: true, colour: '#FF3366', order: 'a' },
  videoSession: { time: 'noon', asked: true, colour: '#DE997C', order: 'd' },
  liveSession: { time: 'own', asked: true, colour: '#3D6FD9', order: 'g' },
  bodyStats: { time: 'noon', asked: true, colour: '#61CDFF', order: 'f' },
  bodyPhoto: { time: 'noon', asked: true, colour: '#61CDFF', order: 'f' },
  registerActivity: { time: 'noon', asked: false, colour: '#4A4A4A', order: 'a' },
  programMsg: { time: 'own', asked: false, colour: '#A845D6', order: 'h' },
  programForm: { time: 'noon', asked: true, colour: '#145c46', order: 'd' },
  nextProgramStart: { time: 'noon', asked: false, colour: 'black', order: 'x' },
  archiveClient: { time: 'noon', asked: false, colour: '#FFAEAE', order: 'd' },
  nutritionPlan: { time: 'noon', asked: false, colour: '#51B8B2', order: 'd' },
  unplannedNutrition: { time: 'noon', asked: false, colour: '#51B8B2', order: 'd' },
  uncalendarNutrition: { time: 'noon', asked: false, colour: '#51B8B2', order: 'd' },
} as const satisfies Record<AnyTaskType, TaskKind>
