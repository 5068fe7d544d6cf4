/*
 * Keeps the draft behind a form of a client's clinical data and saves it in up to two calls.
 * `formOf` turns the stored record into a draft in the user's units, `body` turns that draft back
 * into cm and kg, and `save` compares the result with `stored` to decide what has to be sent.
 * `chooseAllergies` hands on the same draft that `save` reads later.
 */
import { computed } from 'vue'
import { editAllergies } from '@/areas/clients'
import type { Client } from '@/records'
import { allergenOf } from '@/records/clients/allergies'
import { weightMetricId } from '@/records/figures/metrics'
import { activityOf, genderOf, getCalendarAge } from '@/records/nutrition'
import { useDraft } from '@/shell/kit'
import { Clients, lastKnown, qvCall } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { converMetricSystem, measureToStore } from '@/shell/words/units'
import { same } from '@/store'
import { bodyOf } from './body'
import { events } from './tracking'

function formOf(client: Client) {
  const { gender, injuries = '', activityFactor, allergies = [] } = client.personalData
  const { height, weight } = bodyOf(client, getCalendarAge)
  // An activity factor that `activityOf` doesn't find falls back to the entry for undefined, so
  // that entry must exist.
  return {
    gender: genderOf(gender),
    height: converMetricSystem(height, 'cm', 'ft') as number | undefined,
    weight: converMetricSystem(weight, 'kg', 'lb') as number | undefined,
    activityFactor: (activityOf(activityFactor) ?? activityOf(undefined)!).value,
    injuries,
    allergies,
  }
}

export function useClinicalForm(opened: Client) {
  const client = lastKnown(() => Clients.get(opened._id), opened)
  const form = useDraft(() => formOf(client.value)).value
  const stored = computed(() => bodyOf(client.value, getCalendarAge))
  // In cm and kg, whichever unit is typed. A field left alone gives the stored number, not a
  // rounded conversion of it, and `save` relies on this to recognise a new weight.
  const body = computed(() => ({
    gender: form.gender,
    age: stored.value.age,
    height: measureToStore(form.height ?? '', stored.value.height, 'cm', 'ft'),
    weight: measureToStore(form.weight ?? '', stored.value.weight, 'kg', 'lb'),
  }))
  // The negated `> 0` also disables saving for NaN, which `<= 0` would let through.
  const isSaveDisabled = computed(() => !(body.value.height > 0 && body.value.weight > 0))

  async function chooseAllergies(): Promise<void> {
    analyticsTrack(events.PRO_CLIENTS_HISTORICAL_ADD_ALLERGIES_MODAL_VIEW, {
      allergies: form.allergies.filter(allergenOf),
      source: 'clinical data_edition',
    })
    await editAllergies(form)
  }

  async function save(): Promise<void> {
    const { height, weight } = body.value
    // Compared before the first call, since the client may record a newer weight before it is answered.
    const isNewWeight = weight !== stored.value.weight
    const { gender, injuries, activityFactor } = form
    // A client without a list counts as having an empty one, so a list left empty is sent as
    // undefined, not as [].
    const isSameList = same(form.allergies, client.value.personalData.allergies ?? [])
    const allergies = isSameList ? undefined : form.allergies
    const record = { gender, height, injuries, allergies }
    analyticsTrack(events.PRO_CLIENTS_HISTORICAL_CLINICAL_DATA_SAVE, {
      ...record,
      weight: form.weight,
      activity_factor: activityFactor,
    })
    // Awaited before the weight: if this call fails, no weight is recorded.
    await qvCall('updateClinicalData', { clientId: opened._id, ...record, activityFactor })
    // Without a date the backend takes today, as for other measurements: with a time of day, this weight would hide a
    // later one of the same day.
    if (isNewWeight)
      await qvCall('newBodyStats', opened._id, false, { metrics: { [weightMetricId]: weight } })
  }

  return {
    form,
    body,
    lastWeight: computed(() => stored.value.weight),
    isSaveDisabled,
    chooseAllergies,
    save,
  }
}
