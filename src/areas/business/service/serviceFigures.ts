/*
 * Loads the figures of the service tab and turns its indicators into four cards. The indicators,
 * the compliance and the valuations by activity type are fetched together and returned as one
 * object, whose type the cards reuse. Percentages and counts go through one helper that decides
 * between a figure with its unit and an empty card with a hint.
 */
import { Rocket } from '@lucide/vue'
import type { BusinessPeriod } from '@/records/business'
import { API_BUSINESS_DASHBOARD as API } from '@/shell/api/businessDashboard'
import { t } from '@/shell/language'
import { verticalText } from '@/shell/words/verticals'
import type { Metric } from '../common/metric'

export async function loadServiceFigures(period: BusinessPeriod) {
  // The results are taken by position, so the names on the left must stay in the order of the
  // calls.
  const [indicators, compliance, valuations] = await Promise.all([
    API.getServiceIndicators(period),
    API.getServiceComplianceActivityGroupByType(period),
    API.getServiceFeedbackActivityGroupByType(period),
  ])
  return { indicators, compliance, valuations }
}

export type ServiceFigures = Awaited<ReturnType<typeof loadServiceFigures>>

/**
 * Functions rather than texts, so a name is looked up when it is needed and follows the language
 * in use then, not the one at load time.
 */
const activityNames = {
  liveSession: () => t('profileprof.edit.SESSIONSMAYUS'),
  workout: () => verticalText('clients.groups.WORKOUT'),
  cardio: () => t('clients.clientside.CARDIO'),
  videoSession: () => t('clients.clientside.moreinfo.VIDEOSESSIONS_plural'),
  nutritionPlan: () => t('profileprof.complete.NUTRITIONIST'),
}

/**
 * The parameter's type comes from the table's keys, so a new activity type needs an entry there
 * before it can be named here.
 */
export const activityName = (type: keyof typeof activityNames) => activityNames[type]()

/**
 * 80 with the unit ' %' becomes the text "80 %" and has no tooltip. 0 stays a bare number without
 * its unit, is marked empty and gets the tooltip that explains it.
 */
const figure = (value: number, unit: string, tooltip: string) =>
  value ? { value: `${value}${unit}` } : { value, emptyState: true, tooltipText: t(tooltip) }

/**
 * An average compliance below 1 is treated as none: 0.6 becomes 0 and shows the empty card with
 * its tooltip, while 1 is shown as "1 %".
 */
export function serviceMetrics({ indicators }: ServiceFigures): Metric[] {
  const { totalActivitiesAssigned, averageCompliance, totalSessionsAttendance, totalFreeSpotsSessions } =
    indicators
  return [
    {
      icon: 'calendar',
      description: t('businessDashboard.service.indicators.ASSIGNED_ACTIVITIES'),
      ...figure(totalActivitiesAssigned, '', 'businessDashboard.service.tooltips.NO_ACTIVITIES'),
    },
    {
      icon: Rocket,
      description: t('businessDashboard.service.indicators.AVERAGE_COMPLIANCE'),
      ...figure(
        averageCompliance < 1 ? 0 : averageCompliance,
        ' %',
        'businessDashboard.service.tooltips.COMPLIANCE',
      ),
    },
    {
      icon: 'success',
      description: t('businessDashboard.service.indicators.SESSIONS_ASSISTANCE'),
      ...figure(totalSessionsAttendance, ' %', 'businessDashboard.service.tooltips.SESSIONS'),
    },
    {
      icon: 'close',
      description: t('businessDashboard.service.indicators.FREE_SPOTS'),
      ...figure(totalFreeSpotsSessions, ' %', 'businessDashboard.service.tooltips.RESERVATIONS'),
    },
  ]
}
