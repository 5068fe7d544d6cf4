import type { SessionTypeChoice, Venue } from '../agenda'
import type { PerLanguage } from '../library'
import type { PlanContent } from '../nutrition'
import type { WorkoutContent } from '../training/workouts'

interface Stamped {
  removed: boolean
  createdAt: Date
  updatedAt: Date
}

/** A copy of one of the library's recorded sessions. */
export interface ProgramVideo extends Stamped {
  type: 'videoSession'
  videoSessionId: string
  professionalId: string
  title: string
  description: string
  url: string
  completed: boolean
  thumbnailUrl?: string
  duration?: number | string
  notes?: string
}

export interface ProgramSession extends Stamped {
  owner: string
  title: string
  details: string
  /** The time of day, "HH:MM". */
  date: string
  /** In minutes. */
  duration: number
  sessionType: Venue
  /** Only for online sessions: a call, or a recorded session whose address is in `joinURL`. */
  source?: 'live' | 'session'
  joinURL: string
  categorySession?: SessionTypeChoice
}

/** What each kind of task has besides its title. */
interface Contents {
  workout: { workout: WorkoutContent & { _id?: string } }
  /** An activity of the library, or one with a name and a picture of its own. `cardioText` is the objective. */
  cardio: { cardioText: string; cardioLibraryId?: string; name?: string | PerLanguage; image?: string }
  videoSession: { video: ProgramVideo }
  liveSession: { session: ProgramSession }
  bodyStats: unknown
  bodyPhoto: unknown
  /** `time` is the hour, from "0" to "23". */
  programMsg: { msgText: string; time: string }
  programForm: { formId: string; time: string }
  /** If the task has a plan of its own, that plan counts and not the library's. */
  nutrition: { nutritionPlanId?: string; nutritionPlan?: PlanContent & { _id: string } }
}

export type PlannedType = keyof Contents

/** What a card says of a task. */
export type TaskDraft<Type extends PlannedType = PlannedType> = {
  [T in Type]: { type: T; title: string } & Contents[T]
}[Type]

/** A task that somebody has put on a day. */
export type PlannedTask<Type extends PlannedType = PlannedType> = TaskDraft<Type> & {
  id: string
  updatedAt: Date
}

export interface NextProgramTask {
  id: 'nextidProgram'
  type: 'nextProgramStart'
  title: string
  /** The name of the next program. */
  cardioText: string | null
  days: number
  updatedAt: Date
}

export interface ArchiveTask {
  type: 'archiveClient'
  title: string
  /** How long after the last day; a whole number. */
  days: string
}

/**
 * The last card of a program: it starts the next program or archives the client. Its day follows from `days`; it
 * can't be moved by hand. A program has at most one.
 */
export type EndTask = NextProgramTask | ArchiveTask

export type ProgramTask = PlannedTask | EndTask

export const isEndTask = (task: ProgramTask): task is EndTask =>
  task.type === 'nextProgramStart' || task.type === 'archiveClient'

export const planIdOf = (task: TaskDraft<'nutrition'>) => task.nutritionPlanId ?? task.nutritionPlan?._id
