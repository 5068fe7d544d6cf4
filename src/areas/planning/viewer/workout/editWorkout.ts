import { openWorkoutEditor, workoutDrafts } from '@/areas/training'
import { openExerciseHistory } from '@/areas/workout'
import { escaped } from '@/records'
import { dayIn, type TaskOf } from '@/records/planning'
import { itemsOf, withoutResults, type WorkoutContent } from '@/records/training'
import { answerTo, showDone, updateOrAdd } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall, replicas } from '@/shell/live'
import { getTimeZone, dateHeading } from '@/shell/words/dates'
import { dateWithinSentence } from '@/shell/words/localTexts'
import { verticalText } from '@/shell/words/verticals'
import { taskSender } from '../../newEvent/sendTasks'

type Task = TaskOf<'workout'>

/**
 * Opens the workout editor on a task's own copy of the workout. If the same workout is planned again later, a
 * question asks whether to change those too, and the viewer is closed afterwards.
 */
export function editWorkout(task: Task, closeViewer: () => void): Promise<boolean> {
  const { _id, clientId, date } = task
  const sought = { _clientId: clientId, _workoutName: task.workout.name, _date: date }

  /**
   * The workout as it is stored now. Undefined if the viewer is closed, because the calendar itself loads only the
   * names of workouts.
   */
  function current(): WorkoutContent | undefined {
    const now = replicas.CalEvents.get(_id)
    return now?.type === 'workout' && now.workout.exercises ? planOf(now) : undefined
  }

  async function store(workout: WorkoutContent) {
    const { length: count } = await qvCall('getFutureEventsToClient', sought)
    const withLater = count > 1 && (await askAboutLater(task, count))
    if (withLater === undefined) return false
    if (withLater)
      await qvCall('updateFutureEventToClient', { ...sought, _calEventUpdated: { _id, workout } })
    else
      await updateOrAdd(
        () => qvCall('updateEventToClient', { title: workout.name, workout }, _id),
        () => taskSender(clientId)([{ type: 'workout', title: workout.name, workout }], [date]),
      )
    if (count > 1) closeViewer()
    const done = withLater
      ? verticalText('modals.viewworkout.UPDATEWORKOUTS')
      : verticalText('modals.viewworkout.UPDATEWORKOUT')
    // Shown for longer, because there are two sentences to read.
    if (replicas.CalEvents.get(_id)?.completed)
      showDone(t('rovorizovide.PERFECT'), `${done} ${t('recorded.STAYS')}`, 4000)
    else showDone(t('rovorizovide.PERFECT'), done)
  }

  // A draft keeps the day on which the task stood when it was begun, also if a colleague has moved the task since.
  const left = workoutDrafts.latest(({ to, id }) => to === 'calendar' && id === _id)
  const within = left?.destination.within ?? { clientId, day: dayIn(getTimeZone(), date) }
  return openWorkoutEditor(
    {
      place: { to: 'calendar', id: _id, within },
      showHistory: (exercise) => openExerciseHistory(exercise, clientId),
      current,
      store,
    },
    planOf(task),
  )
}

/**
 * The planned part of the workout. The client's results and comments are left out: they are not a change of the plan,
 * and are kept when it is edited.
 */
const planOf = ({ workout }: Task) => ({ ...workout, exercises: withoutResults(itemsOf(workout)) })

/** Undefined if the question is closed without a choice: then nothing is saved. */
function askAboutLater({ workout, date }: Task, count: number) {
  return answerTo({
    icon: 'info',
    title: verticalText('modals.viewworkout.EDITPERIOD'),
    text: [
      verticalText('modals.viewworkout.FOUND', { count: count - 1 }),
      t('modals.viewworkout.WITHNAME', { name: escaped(workout.name) }),
      t('modals.viewworkout.AFTER', { day: dateWithinSentence(dateHeading(date)) }),
    ].join(' '),
    buttons: {
      cancel: {
        text: verticalText('modals.viewworkout.JUSTHIS'),
        value: false,
        type: 'secondary',
        closeModal: true,
      },
      confirm: {
        text: verticalText('modals.viewworkout.THISANDPOST', { all: count }),
        value: true,
        type: 'primary',
        closeModal: true,
      },
    },
  }) as Promise<boolean | undefined>
}
