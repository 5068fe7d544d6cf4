import { refuse } from '@/records'
import { canEditCalEvent, dayMeant, whyTooLate, type CalendarEvent } from '@/records/planning'
import { WORKOUT_LIMITS } from '@/records/training'
import { ownClient, pastDay, staff } from '@backend/access'
import { workoutShape } from '@backend/areas/training/workouts/shape'
import { is, method, query, type Context, type ReadContext } from '@backend/engine'
import { ownTask } from './access'
import { zoneOfClient } from './compliance'
import { changes, kindOf, planOf, type Changes, type Fields } from './kinds'
import { changeTask } from './writing'

const editableTask = is.transformed(ownTask, (task, context) =>
  canEditCalEvent(context, task, context.store.Professionals) ? task : refuse('not-your-task'),
)

function newDate({ store, now }: Context, task: CalendarEvent, date: Date | undefined): Fields {
  if (!date || date.getTime() === task.date.getTime()) return {}
  if (task.completed) refuse('task-done')
  // The task of a session moves only with the session.
  if (task.type === 'liveSession') refuse('not-allowed')
  const zone = zoneOfClient(store, task.clientId)
  const why = whyTooLate(task.type, date, now)
  // A new hour on the same day doesn't count as a move: the coach who replaces an overdue questionnaire may be in
  // another time zone.
  const isMoved = task.type !== 'programForm' || dayMeant(zone, date) !== dayMeant(zone, task.date)
  if (isMoved && why) refuse(why)
  return { date }
}

const sameWorkout = {
  _clientId: is.idOf(ownClient),
  _workoutName: is.text(WORKOUT_LIMITS.name),
  _date: is.date,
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
  }).filter(
    (task) =>
      // Later workouts that are completed are left out: there is nothing left to plan in them.
      (!task.completed || task.date.getTime() === _date.getTime()) &&
      canEditCalEvent(context, task, Professionals),
  )
}

/**
 * For a task of a program, `asked` keeps what the program had planned. By it, a later change of the program
 * recognises what the coach has changed for this client alone.
 */
function changePlan(context: Context, task: CalendarEvent, sent: Changes): void {
  changeTask(context, task, {
    ...newDate(context, task, sent.date),
    ...kindOf(task).edited?.(task, sent),
    ...(sent.title && { title: sent.title }),
    ...(task.programVersion && !task.completed && { asked: task.asked ?? planOf(task) }),
  })
}

export const editing = {
  /** Changes only the fields that were sent: the client may have handed in a result while the coach was editing. */
  updateEventToClient: method({
    who: staff,
    args: [changes, editableTask],
    run(context, sent, task) {
      context.refuseIfChangedSince(task)
      changePlan(context, task, sent)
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
      context.refuseIfChangedSince(edited)
      const later = workoutsFrom(context, sought).filter(({ _id }) => _id !== edited._id)
      for (const task of [edited, ...later]) changePlan(context, task, { title: workout.name, workout })
    },
  }),

  updateCalEventCompletedDate: method({
    who: staff,
    args: [editableTask, is.transformed(is.date, pastDay), is.boolean],
    run(context, task, date, isCardio) {
      if (!task.completed || task.type !== (isCardio ? 'cardio' : 'workout')) refuse('invalid-argument')
      const result = isCardio ? 'resultCardio.target' : 'workout.resultGeneral'
      changeTask(context, task, { [`${result}.dateCompleted`]: date })
    },
  }),
}
