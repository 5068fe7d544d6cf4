import {
  dayIn,
  isNutritionDay,
  movedDate,
  type AnyTask,
  type AnyTaskType,
  type NutritionCalendarEvent,
} from '@/records/planning'
import { now } from '@/shell/clock'
import { openDialog, toast } from '@/shell/kit'
import { t } from '@/shell/language'
import { analyticsTrack } from '@/shell/tracking'
import { getTimeZone } from '@/shell/words/dates'
import { TRACKING_EVENTS } from './tracking'

const neverMoved: AnyTaskType[] = ['registerActivity', 'nextProgramStart']

export const refuseDrop = () => toast(t('modals.moveAgendaEvent.NOT_MOVABLE'))

/** The open plans of a day, whoever has placed them. */
function collectDayNutritionEvents(dragged: AnyTask, shown: AnyTask[]): NutritionCalendarEvent[] {
  const dayOf = ({ date }: AnyTask) => dayIn(getTimeZone(), date)
  return shown
    .filter(isNutritionDay)
    .filter((day) => day.type === dragged.type && !day.completed && dayOf(day) === dayOf(dragged))
}

/** Asks what a drop on a day means. It is over as soon as the records say where the task belongs. */
export async function dropTask(calEvent: AnyTask, day: Date, shown: AnyTask[]): Promise<void> {
  const zone = getTimeZone()
  if (neverMoved.includes(calEvent.type)) return refuseDrop()
  if (calEvent.type === 'unplannedNutrition') return
  if (calEvent.completed) return toast(t('modals.moveAgendaEvent.DONE_NOT_MOVABLE'))
  const isOver = dayIn(zone, day) < dayIn(zone, now())
  if (isOver && calEvent.type === 'programForm') return toast(t('errors.form-in-the-past'), 'danger')
  if (isOver && calEvent.type === 'programMsg') return toast(t('errors.message-in-the-past'), 'danger')

  analyticsTrack(TRACKING_EVENTS.clients.agenda.PRO_CLIENTS_PLANIFICATION_DRAG_TASK_CONFIRMATION)
  await new Promise<void>((over) => {
    void openDialog(() => import('./moveClientAgendaEvent.vue'), {
      calEvent,
      dateDestiny: movedDate(zone, calEvent, day),
      nutritionEvents: collectDayNutritionEvents(calEvent, shown),
      onRefused: over,
    }).then(() => over())
  })
}
