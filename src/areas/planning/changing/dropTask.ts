import { planOf } from '@/records/nutrition'
import {
  dayIn,
  isNutritionDay,
  movedDate,
  whyTooLate,
  type AnyTask,
  type NutritionCalendarEvent,
} from '@/records/planning'
import { now } from '@/shell/clock'
import { openDialog, toast } from '@/shell/kit'
import { t } from '@/shell/language'
import { Clients } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { getTimeZone } from '@/shell/words/dates'
import { kindOf } from '../kinds'
import { TRACKING_EVENTS } from './tracking'

export const refuseDrop = () => toast(t('modals.moveAgendaEvent.NOT_MOVABLE'))

/**
 * The nutrition plans of the dragged task's day that are not completed, whoever has added them: the calendar shows
 * them as one. Those that were taken from the client since stay on a past day, where they aren't shown and can't be
 * moved.
 */
function collectDayNutritionEvents(dragged: AnyTask, shown: AnyTask[]): NutritionCalendarEvent[] {
  const dayOf = ({ date }: AnyTask) => dayIn(getTimeZone(), date)
  const client = Clients.get(dragged.clientId)
  return shown
    .filter(isNutritionDay)
    .filter((day) => day.type === dragged.type && !day.completed && dayOf(day) === dayOf(dragged))
    .filter(({ nutritionPlanId }) => planOf(client, nutritionPlanId))
}

/**
 * Asks whether a task that was dropped on a day is to be moved or copied. The promise resolves once the calendar can
 * draw the task from its record again: when it was moved or copied, or when that was cancelled or refused.
 */
export async function dropTask(calEvent: AnyTask, day: Date, shown: AnyTask[]): Promise<void> {
  const zone = getTimeZone()
  if (kindOf(calEvent.type).isFixed) return refuseDrop()
  if (calEvent.type === 'unplannedNutrition') return
  if (calEvent.completed) return toast(t('modals.moveAgendaEvent.DONE_NOT_MOVABLE'))
  const dateDestiny = movedDate(zone, calEvent, day)
  const why = whyTooLate(calEvent.type, dateDestiny, now())
  if (why) return toast(t(`errors.${why}`), 'danger')
  const staysOnDay = dayIn(zone, dateDestiny) === dayIn(zone, calEvent.date)
  // A session can be dropped at another hour. It keeps its own, so people are told: they would come at the wrong one.
  const isAtOtherHour = calEvent.type === 'liveSession' && day.getTime() !== dateDestiny.getTime()
  if (staysOnDay || isAtOtherHour) toast(t('modals.moveAgendaEvent.TIME_NOT_MOVABLE'))
  if (staysOnDay) return

  analyticsTrack(TRACKING_EVENTS.clients.agenda.PRO_CLIENTS_PLANIFICATION_DRAG_TASK_CONFIRMATION)
  await new Promise<void>((over) => {
    void openDialog(() => import('./moveClientAgendaEvent.vue'), {
      calEvent,
      dateDestiny,
      nutritionEvents: collectDayNutritionEvents(calEvent, shown),
      onRefused: over,
    }).then(() => over())
  })
}
