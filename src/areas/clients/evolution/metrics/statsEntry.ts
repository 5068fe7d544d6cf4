/*
 * Prepares the form for a new check and saves what was entered. saveStats converts girths and
 * weight from the user's units to cm and kg, tracks how much was filled in, then sends everything
 * in one call and confirms it once that succeeds.
 */
import { weightMetricId, type Client } from '@/records'
import { ANTHROPOMETRIC_MEASURES, forEachGirth, newBodyStats, type MetricValue } from '@/records/evolution'
import { defaultingToStart, showDone } from '@/shell/kit'
import { t } from '@/shell/language'
import { qvCall, showAtOnce } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { daySlashed, today } from '@/shell/words/dates'
import { converMetricSystem } from '@/shell/words/units'
import { TRACKING_EVENTS } from '../tracking'
import { metricMeasures } from './measures'

showAtOnce({ newBodyStats })

/** The form's values, in the units of the signed-in user. */
export interface StatsForm {
  day: string
  metrics: Record<string, number | undefined>
  girths: Record<string, number | undefined>
}

/**
 * A function, so that each form gets its own empty records and shares no values with another.
 */
export const emptyStats = () => ({
  day: defaultingToStart(today),
  metrics: {} as StatsForm['metrics'],
  girths: {} as StatsForm['girths'],
})

/** `calEventId` is the task of the calendar that this check completes. */
export async function saveStats(client: Client, form: StatsForm, calEventId?: string): Promise<void> {
  // A girth left empty enters the conversion as 0.
  const { chest, ...others } = forEachGirth((id) => converMetricSystem(form.girths[id] ?? 0, 'in', 'cm'))
  const girths = { chest, ...others }
  // Metrics are sent as text, so 27.5 becomes "27.5" and an empty field "". The weight comes last
  // to replace its unconverted entry from the list, and a weight of 0 counts as empty.
  const metrics: Record<string, MetricValue> = {
    ...Object.fromEntries(metricMeasures(client).map(({ id }) => [id, String(form.metrics[id] ?? '')])),
    [weightMetricId]: converMetricSystem(form.metrics[weightMetricId] ?? 0, 'lb', 'kg') || '',
  }
  const date = new Date(form.day)
  const all = client.evolution?.metrics ?? []
  const filled = all.filter(({ id }) => metrics[id] !== '')
  // Tracked before the call, so an attempt that fails is counted too.
  analyticsTrack(TRACKING_EVENTS.evolution.PRO_PROGRESS_BODY_EVOLUTION_REGISTER_MEASURES_SAVE, {
    measure_date: daySlashed(date),
    total_measure: ANTHROPOMETRIC_MEASURES.length + all.length,
    measure_completed: Object.values(girths).filter(Boolean).length + filled.length,
  })
  await qvCall('newBodyStats', client._id, calEventId, { ...girths, metrics }, date)
  showDone(t('rovorizovide.PERFECT'), t('modals.newstats.NEWREGISTER'))
}
