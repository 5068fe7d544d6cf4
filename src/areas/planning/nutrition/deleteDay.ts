import type { NutritionCalendarEvent } from '@/records/planning'
import { callWhileLoading, confirmedDeletion, quelvoSwal, showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { analyticsTrack } from '@/shell/tracking'
import { TRACKING_EVENTS } from './tracking'

const events = TRACKING_EVENTS.clients.unassing
const about = { source: 'clients_calendar', number_of_plans: '1' }

const meansWholeSeries = () =>
  quelvoSwal({
    icon: 'warning',
    title: t('clients.clientside.planification.DELETEPLANEPEATNUTRI'),
    text: t('clients.clientside.planification.DELETEPLANREPEATNUTRITEXT'),
    buttons: {
      day: {
        text: t('clients.clientside.planification.DELETEPLANNUTRI'),
        value: false,
        type: 'secondary',
        closeModal: true,
      },
      series: { text: t('modals.viewevent.DELETESERIE'), value: true, type: 'primary', closeModal: true },
    },
  })

/**
 * Asks, deletes the day and shows that it is done. True if the day was deleted. If the question about the series is
 * closed without a choice, the promise never resolves.
 */
export async function deleteDay(day: NutritionCalendarEvent): Promise<boolean> {
  const { repeatNutrition, clientId } = day
  analyticsTrack(events.PRO_CORE_NUTRITION_UNASSIGN_PLAN_VIEW, about)
  if (!(await confirmedDeletion({ text: t('modals.newevent.NOTRETURN') }))) return false
  const isSeries = repeatNutrition && (await meansWholeSeries())
  // A series loses only the days from today on, and this one may be past.
  await callWhileLoading('removeEventNutritionToClient', { _calEventNutrition: day })
  if (isSeries) await callWhileLoading('removeRepeatEventNutritionToClient', repeatNutrition, clientId)
  showDone(t('clients.tags.DELETEFINAL'), t('modals.newevent.DELETEOK'))
  if (!repeatNutrition) analyticsTrack(events.PRO_CORE_NUTRITION_UNASSIGN_PLAN_COMPLETE, about)
  return true
}
