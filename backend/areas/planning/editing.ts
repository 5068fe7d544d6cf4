import { refuse } from '@/records'
import {
  canEditCalEvent,
  dayIn,
  isTooLate,
  losesResults,
  replanned,
  TASK_LIMITS as most,
  type CalendarEvent,
  type TaskOf,
} from '@/records/planning'
import { WORKOUT_LIMITS, type WorkoutContent } from '@/records/training'
import type { Doc } from '@/store'
import { libraryItem, ownClient, pastDay, staff } from '@backend/access'
import { workoutShape } from '@backend/areas/training/workouts/shape'
import { is, method, query, type Context, type ReadContext, type Taken } from '@backend/engine'
import { ownTask, spokenTo, voiceNote } from './access'
import { zoneOfClient } from './compliance'
import { changeTask } from './writing'

const editableTask = is.made(ownTask, (task, context) =>
  canEditCalEvent(context, task, context.store.Professionals) ? task : refuse('not-your-task'),
)

const text = is.text(most.text)

const changes = is.some({
  date: is.moment,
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
  resultCardio: is.some({ target: is.some({ dateCompleted: is.moment }) }),
})

type Changes = Taken<typeof changes>
type Fields = Record<string, unknown>

function newDate({ store, now }: Context, task: CalendarEvent, date: Date | undefined): Fields {
  if (!date || date.getTime() === task.date.getTime()) return {}
  if (task.completed) refuse('task-done')
  // It moves with its session.
  if (task.type === 'liveSession') refuse('not-allowed')
  const zone = zoneOfClient(store, task.clientId)
  // Another hour is no move: whoever swaps an overdue questionnaire may sit in another time zone.
  const isMoved = dayIn(zone, date) !== dayIn(zone, task.date)
  if (isMoved && isTooLate(zone, task.type, date, now)) refuse('form-in-the-past')
  return { date }
}

/** What was chosen in place of a task's library item. A result belongs to what it was handed in for. */
function other<Item extends Doc>(task: CalendarEvent, currentId?: string, chosen?: Item): Item | undefined {
  if (!chosen || chosen._id === currentId) return undefined
  return task.completed ? refuse('task-done') : chosen
}

function newContent(task: CalendarEvent, sent: Changes): Fields {
  switch (task.type) {
    case 'workout':
      return { ...(sent.workout && { workout: replanned(task.workout, sent.workout) }) }
    case 'cardio': {
      const { cardioText } = sent
      const activity = other(task, task.cardioLibraryId, sent.cardioLibraryId)
      return {
        ...(activity && { cardioLibraryId: activity._id, image: activity.image, activity: undefined }),
        ...(cardioText !== undefined && { cardioText }),
      }
    }
    case 'videoSession': {
      const { notes } = sent
      const video = other(task, task.videoSessionId, sent.videoSessionId)
      const dateCompleted = task.completed && sent.resultCardio?.target?.dateCompleted
      return {
        ...(video && { videoSessionId: video._id, url: video.url, description: video.description }),
        ...(notes !== undefined && { notes }),
        ...(dateCompleted && { 'resultCardio.target.dateCompleted': dateCompleted }),
      }
    }
    case 'programMsg':
      return newMessage(task, sent)
    case 'programForm':
      if (!sent.formId || sent.formId === task.formId) return {}
      return task.completed ? refuse('task-done') : { formId: sent.formId }
    default:
      return {}
  }
}

/** A voice note and a text take each other's place. */
function newMessage(task: TaskOf<'programMsg'>, { content, msgText }: Changes): Fields {
  if (!content && typeof msgText !== 'string') return {}
  if (task.completed) refuse('task-done')
  return content
    ? { msgText: null, content: spokenTo(task.clientId, content) }
    : { msgText, content: undefined }
}

const sameWorkout = {
  _clientId: is.idOf(ownClient),
  _workoutName: is.text(WORKOUT_LIMITS.name),
  _date: is.moment,
}

function workoutsFrom(
  context: ReadContext,
  { _clientId, _workoutName, _date }: { _clientId: string; _workoutName: string; _date: Date },
): CalendarEvent[] {
  const { CalEvents, Professionals } = context.store
  return CalEvents.find({
    clientId: _clientId,
    date: { $gte: _date },
    removed: false,
    'workout.name': _workoutName,
  }).filter((task) => canEditCalEvent(context, task, Professionals))
}

function replan(context: Context, task: CalendarEvent, workout: WorkoutContent): void {
  changeTask(context, task, { ...newContent(task, { workout }), title: workout.name })
}

export const editing = {
  /** Takes only what arrives: the client may have handed in his result while somebody was editing. */
  updateEventToClient: method({
    who: staff,
    args: [changes, editableTask],
    run(context, sent, task) {
      context.expectHeard(task)
      changeTask(context, task, {
        ...newDate(context, task, sent.date),
        ...newContent(task, sent),
        ...(sent.title && { title: sent.title }),
      })
    },
  }),

  /** The ids of the tasks that `updateFutureEventToClient` would change. */
  getFutureEventsToClient: query({
    who: staff,
    args: [is.object(sameWorkout)],
    run: (context, sought) => workoutsFrom(context, sought).map(({ _id }) => _id),
  }),

  updateFutureEventToClient: method({
    who: staff,
    args: [
      is.object({
        ...sameWorkout,
        _calEventUpdated: is.object({ _id: editableTask, workout: workoutShape }),
      }),
    ],
    run(context, { _calEventUpdated: { _id: edited, workout }, ...sought }) {
      if (edited.type !== 'workout' || edited.clientId !== sought._clientId) refuse('invalid-argument')
      context.expectHeard(edited)
      // Whoever edits one day doesn't see what was done on the others, so he must not wipe it out.
      const later = workoutsFrom(context, sought).filter(
        (task) => task._id !== edited._id && task.type === 'workout' && !losesResults(task.workout, workout),
      )
      for (const task of [edited, ...later]) replan(context, task, workout)
    },
  }),

  updateCalEventCompletedDate: method({
    who: staff,
    args: [editableTask, is.made(is.moment, pastDay), is.flag],
    run(context, task, date, isCardio) {
      if (!task.completed || task.type !== (isCardio ? 'cardio' : 'workout')) refuse('invalid-argument')
      const result = isCardio ? 'resultCardio.target' : 'workout.resultGeneral'
      changeTask(context, task, { [`${result}.dateCompleted`]: date })
    },
  }),
}
