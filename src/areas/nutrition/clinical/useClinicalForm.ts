import { computed, reactive } from 'vue'
import { editAllergies } from '@/areas/clients'
import type { Client } from '@/records'
import { allergenOf } from '@/records/clients/allergies'
import { weightMetricId } from '@/records/figures/metrics'
import { activityOf, genderOf, getCalendarAge } from '@/records/nutrition'
import { now } from '@/shell/clock'
import { qvCall } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { converMetricSystem, measureToStore } from '@/shell/words/units'
import { bodyOf } from './body'
import { events } from './tracking'

/** Filled once, when the dialog opens: what arrives later overwrites nothing that was typed. */
export function useClinicalForm(client: Client) {
  const { gender, injuries = '', activityFactor, allergies: storedAllergies = [] } = client.personalData
  const stored = bodyOf(client, getCalendarAge)
  const form = reactive({
    gender: genderOf(gender),
    height: converMetricSystem(stored.height, 'cm', 'ft') as number | undefined,
    weight: converMetricSystem(stored.weight, 'kg', 'lb') as number | undefined,
    activityFactor: (activityOf(activityFactor) ?? activityOf(undefined)!).value,
    injuries,
    /** Nothing until the checklist has been saved. */
    allergies: undefined as string[] | undefined,
  })
  const allergies = computed(() => form.allergies ?? storedAllergies)
  const body = computed(() => ({
    gender: form.gender,
    age: stored.age,
    height: measureToStore(form.height ?? '', stored.height, 'cm', 'ft'),
    weight: measureToStore(form.weight ?? '', stored.weight, 'kg', 'lb'),
  }))
  const isSaveDisabled = computed(() => !(body.value.height > 0 && body.value.weight > 0))

  async function chooseAllergies(): Promise<void> {
    analyticsTrack(events.PRO_CLIENTS_HISTORICAL_ADD_ALLERGIES_MODAL_VIEW, {
      allergies: allergies.value.filter(allergenOf),
      source: 'clinical data_edition',
    })
    form.allergies = (await editAllergies(allergies.value)) ?? form.allergies
  }

  async function save(): Promise<void> {
    const { height, weight } = body.value
    const { gender, injuries, allergies, activityFactor } = form
    const record = { gender, height, injuries, allergies }
    analyticsTrack(events.PRO_CLIENTS_HISTORICAL_CLINICAL_DATA_SAVE, {
      ...record,
      weight: form.weight,
      activity_factor: activityFactor,
    })
    await qvCall('updateClinicalData', { clientId: client._id, ...record, activityFactor })
    if (weight !== stored.weight)
      await qvCall('newBodyStats', client._id, false, { metrics: { [weightMetricId]: weight } }, now())
  }

  return { form, body, allergies, lastWeight: stored.weight, isSaveDisabled, chooseAllergies, save }
}
