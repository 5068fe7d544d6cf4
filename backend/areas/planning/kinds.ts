import { refuse } from '@/records'
import {
  TASK_LIMITS as most,
  type CalendarEvent,
  type NewTask,
  type PlannedContent,
  type TaskContent,
  type TaskOf,
  type TaskType,
} from '@/records/planning'
import { replanned } from '@/records/workout'
import { itemsOf, withoutResults } from '@/records/training'
import type { Doc } from '@/store'
import { libraryItem, ownClient, ownPublication } from '@backend/access'
import { ownPicture } from '@backend/areas/files/stored'
import { cardioPicture } from '@backend/areas/training/cardio'
import { workoutCopyShape, workoutShape } from '@backend/areas/training/workouts/shape'
import { is, type Shape, type Taken } from '@backend/engine'
import { spokenTo, voiceNote } from './access'

const text = is.text(most.text)
const amount = is.either([is.number(0), is.text(20)])

/** What an editor may send. Each kind of task takes only the fields that are its own. */
export const changes = is.partial({
  date: is.date,
  title: is.filled(most.title),
  workout: workoutShape,
  cardioLibraryId: libraryItem('Cardio'),
  cardioText: text,
  videoSessionId: libraryItem('VideoSessions'),
  // The library's own are copied.
  url: is.ignored(),
  description: is.ignored(),
  notes: text,
  msgText: is.nullable(text),
  content: voiceNote,
  formId: is.idOf(libraryItem('Forms')),
  resultCardio: is.partial({ target: is.partial({ dateCompleted: is.date }) }),
})

export type Changes = Taken<typeof changes>
export type Fields = Record<string, unknown>

interface Kind<Type extends TaskType> {
  /** What is sent to place such a task; null where only the backend places one. */
  placed: Shape | null
  /**
   * For each field, whether a copy of the task takes it: true for what was planned, false for what the client has
   * entered. Null where such tasks can't be copied.
   */
  copied: Record<keyof TaskContent<Type>, boolean> | null
  /** What a change writes beside the date and the title. */
  edited: ((task: TaskOf<Type>, sent: Changes) => Fields) | null
}

type Content<Type extends TaskType> = Omit<
  NewTask<Type>,
  'type' | 'clientId' | 'professionalId' | 'title' | 'date'
>

/** The fields that a kind has besides what all have, and the content of a task that is made of them. */
function placing<const Type extends TaskType, Sent extends Record<string, Shape>>(
  type: Type,
  fields: Sent,
  contentOf: (sent: { [Field in keyof Sent]: Taken<Sent[Field]> }, clientId: string) => Content<Type>,
) {
  const sent = is.object({
    type: is.exactly(type),
    clientId: ownClient,
    professionalId: is.ignored(),
    title: is.filled(most.title),
    date: is.date,
    completed: is.ignored<boolean>(),
    ...fields,
  })
  return is.transformed(sent, (task) => ({
    ...task,
    content: { type, ...contentOf(task as never, task.clientId!._id) },
  }))
}

/**
 * The library item that was chosen in place of the task's current one. It is refused once the task is completed,
 * since the result belongs to the item that it was handed in for.
 */
function other<Item extends Doc>(task: CalendarEvent, currentId?: string, chosen?: Item): Item | undefined {
  if (!chosen || chosen._id === currentId) return undefined
  return task.completed ? refuse('task-done') : chosen
}

/**
 * What the backend does with each kind of task. What it carries out by itself when the time comes is in
 * `fallingDue.ts`.
 */
export const kinds = {
  workout: {
    placed: placing(
      'workout',
      {
        workout: workoutCopyShape,
        calEventCommunityOrigin: is.optional(ownPublication),
        // The publication's own are copied.
        calEventCommunityGroup: is.ignored(),
        communityOriginName: is.ignored(),
      },
      ({ workout }) => ({ workout }),
    ),
    copied: { workout: true, resultCardio: false, payload: false },
    edited: (task, { workout }) => ({ ...(workout && { workout: replanned(task.workout, workout) }) }),
  },

  cardio: {
    placed: placing(
      'cardio',
      {
        cardioLibraryId: is.optional(libraryItem('Cardio')),
        image: cardioPicture,
        cardioText: is.optional(text, ''),
        removed: is.ignored<boolean>(),
        createdAt: is.optional(is.date),
        updatedAt: is.optional(is.date),
      },
      ({ cardioLibraryId: activity, cardioText, image, createdAt, updatedAt }) => ({
        cardioText,
        image: activity?.image ?? image,
        ...(activity && { cardioLibraryId: activity._id }),
        ...(createdAt && { createdAt }),
        ...(updatedAt && { updatedAt }),
      }),
    ),
    copied: {
      cardioLibraryId: true,
      cardioText: true,
      image: true,
      activity: true,
      cardioImage: true,
      resultCardio: false,
    },
    edited(task, { cardioText, cardioLibraryId }) {
      const activity = other(task, task.cardioLibraryId, cardioLibraryId)
      return {
        ...(activity && { cardioLibraryId: activity._id, image: activity.image, activity: undefined }),
        ...(cardioText !== undefined && { cardioText }),
      }
    },
  },

  videoSession: {
    placed: placing(
      'videoSession',
      {
        videoSessionId: libraryItem('VideoSessions'),
        // The library's own are copied.
        url: is.ignored(),
        description: is.ignored(),
        duration: is.ignored<number | string>(),
        notes: is.optional(text),
      },
      ({ videoSessionId: { _id: videoSessionId, url, description }, notes }) => ({
        videoSessionId,
        url,
        description,
        ...(notes && { notes }),
      }),
    ),
    copied: {
      videoSessionId: true,
      url: true,
      description: true,
      duration: true,
      notes: true,
      resultCardio: false,
    },
    edited(task, { notes, videoSessionId, resultCardio }) {
      const video = other(task, task.videoSessionId, videoSessionId)
      const dateCompleted = task.completed && resultCardio?.target?.dateCompleted
      return {
        ...(video && { videoSessionId: video._id, url: video.url, description: video.description }),
        ...(notes !== undefined && { notes }),
        ...(dateCompleted && { 'resultCardio.target.dateCompleted': dateCompleted }),
      }
    },
  },

  bodyStats: { placed: placing('bodyStats', {}, () => ({})), copied: { result: false }, edited: null },
  bodyPhoto: { placed: placing('bodyPhoto', {}, () => ({})), copied: { photo: false }, edited: null },

  /** A voice note and a text take each other's place. */
  programMsg: {
    placed: placing(
      'programMsg',
      { msgText: is.optional(text, ''), content: is.optional(voiceNote) },
      ({ msgText, content }, clientId) =>
        content ? { msgText: null, content: spokenTo(clientId, content) } : { msgText },
    ),
    copied: { msgText: true, content: true },
    edited(task, { content, msgText }) {
      if (!content && typeof msgText !== 'string') return {}
      if (task.completed) refuse('task-done')
      return content
        ? { msgText: null, content: spokenTo(task.clientId, content) }
        : { msgText, content: undefined }
    },
  },

  programForm: {
    placed: placing(
      'programForm',
      { formId: is.idOf(libraryItem('Forms')), insertToday: is.optional(is.exactly(true)) },
      ({ formId, insertToday }) => ({ formId, ...(insertToday && { insertToday }) }),
    ),
    copied: { formId: true, insertToday: false },
    edited(task, { formId }) {
      if (!formId || formId === task.formId) return {}
      return task.completed ? refuse('task-done') : { formId }
    },
  },

  registerActivity: {
    placed: placing(
      'registerActivity',
      {
        payload: is.partial({
          details: text,
          multimedia: is.list(is.idOf(ownPicture('resultWorkoutPhoto')), 20),
          effort: amount,
          distance: amount,
          steps: amount,
          calories: amount,
          timeHour: amount,
          timeMinute: amount,
          timeSecond: amount,
        }),
      },
      ({ payload }) => ({ payload, completed: true }),
    ),
    copied: null,
    edited: null,
  },

  /** Placed, copied and moved with its session. */
  liveSession: { placed: null, copied: null, edited: null },
  nextProgramStart: { placed: null, copied: null, edited: null },
  archiveClient: { placed: null, copied: { days: true }, edited: null },
} satisfies { [Type in TaskType]: Kind<Type> }

export const newTask = is.variant(
  'type',
  Object.values(kinds).flatMap((kind) => (kind.placed ? [kind.placed] : [])),
)

export const kindOf = ({ type }: CalendarEvent) => kinds[type] as Kind<TaskType>

/** What was planned of a task, without what the client has entered; `undefined` for kinds that can't be copied. */
export function planOf(task: CalendarEvent): PlannedContent | undefined {
  const { copied } = kindOf(task)
  if (!copied) return undefined
  const taken: Record<string, boolean> = { type: true, title: true, ...copied }
  const plan = Object.fromEntries(Object.entries(task).filter(([field]) => taken[field])) as PlannedContent
  if (plan.type !== 'workout') return plan
  const { resultGeneral: _result, images: _images, ...workout } = plan.workout
  return { ...plan, workout: { ...workout, exercises: withoutResults(itemsOf(workout)) } }
}
