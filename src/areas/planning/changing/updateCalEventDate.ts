import { escaped } from '@/records'
import type { AnyTask } from '@/records/planning'
import { showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { dateSlashed } from '@/shell/words/dates'
import { kindOf } from '../kinds'
import { moveTask } from './moveTask'

/**
 * The name of the task's kind. The day on which a client is archived has none, since nobody adds it by hand: its
 * title is used.
 */
export const typeNameOf = ({ type, title }: AnyTask) => kindOf(type).name?.() ?? title

const wordsFor = (task: AnyTask, date: Date) => ({
  taskName: escaped(task.title),
  newDate: dateSlashed(date),
})

/** Moves a task and shows that it is done. Throws if the backend refuses. */
export async function updateCalEventDate(task: AnyTask, date: Date, isNutrition = false): Promise<void> {
  if (task.type === 'liveSession') {
    await qvCall('editMeetingDate', { _liveSessionId: task.payload._id, dateTime: date })
    return showDone(t('modals.viewevent.CHANGEDATE'), t('modals.viewevent.EDITSESSION'))
  }
  await (isNutrition ? qvCall('updateEventNutriToClient', { ...task, date }, task._id) : moveTask(task, date))
  showDone(
    t('modals.moveAgendaEvent.MOVED_SUCCESS_TITLE', { task: typeNameOf(task) }),
    t('modals.moveAgendaEvent.MOVED_SUCCESS_DESCRIPTION', wordsFor(task, date)),
  )
}

/**
 * Copies a task and shows that it is done. When all plans of a day are copied, the message names the one that was
 * `dragged`.
 */
export async function duplicateCalEvent(
  task: AnyTask,
  date: Date,
  isNutrition: boolean,
  dragged: AnyTask,
): Promise<void> {
  await qvCall('duplicateCalEventByDate', task._id, date, isNutrition)
  showDone(
    t('modals.moveAgendaEvent.DUPLICATED_SUCCESS_TITLE', { task: typeNameOf(task) }),
    t('modals.moveAgendaEvent.DUPLICATED_SUCCESS_DESCRIPTION', wordsFor(dragged, date)),
  )
}
