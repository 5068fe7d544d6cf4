import type { DayResult } from '../nutrition/plans/dayResult'
import type { Doc } from '@/store'
import type { LiveSession } from '../agenda/items'
import type { Check, PhotoSet } from '../evolution/evolution'
import type { ProgramSession } from '../programs/tasks'
import type { WorkoutContent } from '../training/workouts'
import type { CardioResult, FreeActivity, WorkoutResult } from './results'

interface Placed extends Doc {
  clientId: string
  /** Who placed it; the client's professional for what a client adds himself. */
  professionalId: string
  /** Written when the task is placed, in the language of the person who placed it, and not translated later. */
  title: string
  date: Date
  completed: boolean
  removed: boolean
  /** The tasks of one day are shown in this order. */
  createdAt: Date
  updatedAt: Date
  /** The library's program that placed it. */
  programOrigin?: string
  /** Which of the client's `programs` that was, and which of its tasks this is. */
  idClientProgram?: string
  programTaskId?: string
  /**
   * The day for which the program planned the task, and the version of what it planned: they tell whether the program
   * itself has changed since.
   */
  programDay?: string
  programVersion?: string
}

interface Common extends Placed {
  /** What the program had planned, if a coach has changed the task for this client. */
  asked?: PlannedContent
  completedByProfessional?: true
  /** The group from whose publication the client started it: its name, the publication and the group. */
  communityOriginName?: string
  calEventCommunityOrigin?: string
  calEventCommunityGroup?: string
  /** The members of that group may show it their results. */
  clientPublications?: boolean
  shareWithGroup?: boolean | null
}

/** A frozen copy: the library's workout of that `_id` may have changed since. */
export interface TaskWorkout extends WorkoutContent {
  _id?: string
  /** The photos and videos of the result: ids of `Images`. */
  images?: string[]
  resultGeneral?: WorkoutResult
}

export interface VoiceNoteContent {
  type: 'audio'
  /** A file of `VoiceNotes`. */
  id: string
  /** "mm:ss" */
  duration: string
}

/**
 * The client's copy of a session that the client is booked on, under the session's `_id`. Its log holds only this
 * client's entry.
 */
export type SessionCopy = Omit<LiveSession, 'clientsQueue'>

/** What each kind of task has besides. */
interface Contents {
  /** The other two are for a result that was handed in like that of a cardio or a free activity. */
  workout: { workout: TaskWorkout; resultCardio?: CardioResult; payload?: FreeActivity }
  cardio: {
    cardioLibraryId?: string
    /** The objective. */
    cardioText?: string
    /** Its picture is the first of these: a stock picture's path or a file's id, a stock activity, a path or id again. */
    image?: string
    activity?: string
    cardioImage?: string
    resultCardio?: CardioResult
  }
  videoSession: {
    videoSessionId: string
    url: string
    description: string
    duration?: number | string
    notes?: string
    resultCardio?: CardioResult
  }
  /**
   * `heldFor` is what the program had planned, if a program has booked the session: somebody may have changed the
   * session since.
   */
  liveSession: {
    payload: SessionCopy
    resultCardio?: CardioResult
    heldFor?: { session: ProgramSession; date: Date }
  }
  bodyStats: { result?: Check }
  bodyPhoto: { photo?: PhotoSet }
  registerActivity: { payload: FreeActivity }
  /** A text, or a voice note and no text. It is completed once it has been sent. */
  programMsg: { msgText: string | null; content?: VoiceNoteContent }
  programForm: { formId: string; insertToday?: true | null }
  /** `cardioText` is the name of the next program. Tasks from before it was kept here lead to that of their program. */
  nextProgramStart: { cardioText?: string; nextProgramId?: string }
  /** The client is archived that many days after its date. */
  archiveClient: { days: number | string }
}

export type TaskType = keyof Contents

export type TaskContent<Type extends TaskType> = Contents[Type]

/** What is planned in a task, without the client and the date. */
export type PlannedContent = { [T in TaskType]: { type: T; title: string } & Contents[T] }[TaskType]

export type TaskOf<Type extends TaskType> = { [T in Type]: Common & { type: T } & Contents[T] }[Type]

/** A task on a client's calendar. */
export type CalendarEvent = TaskOf<TaskType>

type Filled = 'completed' | 'removed' | 'createdAt' | 'updatedAt'

/** A task before it is stored. */
export type NewTask<Type extends TaskType = TaskType> = {
  [T in Type]: Omit<TaskOf<T>, '_id' | Filled> & Partial<Pick<Placed, Filled>>
}[Type]

export type NutritionType = 'nutritionPlan' | 'unplannedNutrition' | 'uncalendarNutrition'

/** A client's nutrition day: a plan to follow, or what was eaten. */
export interface NutritionCalendarEvent extends Placed {
  type: NutritionType
  /** Names the library's plan, and the client's copy of it. */
  nutritionPlanId?: string
  userVisibility?: boolean
  /** The days of one series share these two: an id, and its weekdays and end in words. */
  repeatNutrition?: string
  daysRepeat?: string
  result?: DayResult
}

export type NewNutritionDay = Omit<NutritionCalendarEvent, '_id' | Filled> & { removed?: true }

/** Everything on a client's calendar, from either collection. */
export type AnyTask = CalendarEvent | NutritionCalendarEvent

export const isNutritionDay = (task: AnyTask): task is NutritionCalendarEvent =>
  task.type === 'nutritionPlan' || task.type === 'unplannedNutrition' || task.type === 'uncalendarNutrition'

/** The field that names the item to which a task's result belongs. Results of a workout belong to its exercises. */
const itemFields: { [Type in TaskType]: keyof Contents[Type] | undefined } = {
  workout: undefined,
  cardio: 'cardioLibraryId',
  videoSession: 'videoSessionId',
  liveSession: undefined,
  bodyStats: undefined,
  bodyPhoto: undefined,
  registerActivity: undefined,
  programMsg: undefined,
  programForm: 'formId',
  nextProgramStart: undefined,
  archiveClient: undefined,
}

/** What a task's result belongs to: with another one it is another task. */
export function itemOf(task: PlannedContent | AnyTask): string | undefined {
  const field = (itemFields as Record<string, string | undefined>)[task.type]
  return field && (task as unknown as Record<string, string | undefined>)[field]
}

export const TASK_LIMITS = { title: 200, text: 5000 }

const placed = ['clientId', 'professionalId', 'type', 'title', 'date', 'completed', 'removed', 'createdAt']

type ContentField = { [Type in TaskType]: keyof Contents[Type] }[TaskType]

/** What a calendar shows of each: all, nothing, or parts. A workout's items stay on disk until somebody opens it. */
const shownContent: Record<ContentField, boolean | string[]> = {
  workout: ['_id', 'name', 'mode', 'resultGeneral'],
  resultCardio: true,
  heldFor: false,
  payload: ['_id', 'participants', 'participantsLog', 'categorySession', 'sessionType', 'duration'],
  cardioLibraryId: true,
  cardioText: true,
  image: true,
  activity: true,
  cardioImage: true,
  videoSessionId: true,
  url: true,
  description: false,
  duration: false,
  notes: true,
  result: false,
  photo: true,
  msgText: true,
  content: true,
  formId: true,
  insertToday: false,
  nextProgramId: false,
  days: false,
}

/** What a calendar needs of its records. */
export const planificationFields = {
  CalEvents: [
    ...placed,
    ...['programOrigin', 'communityOriginName'],
    ...Object.entries(shownContent).flatMap(([field, shown]) =>
      Array.isArray(shown) ? shown.map((part) => `${field}.${part}`) : shown ? field : [],
    ),
  ],
  CalEventsNutrition: [
    ...placed,
    ...['updatedAt', 'programOrigin', 'nutritionPlanId', 'userVisibility', 'repeatNutrition', 'daysRepeat'],
  ],
}
