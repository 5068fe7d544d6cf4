import type { Client } from '@/records'
import { lastRegisteredWeight, numberOf } from '@/records/evolution'
import { FA_OPTIONS, getAge, type Activity, type Body } from '@/records/nutrition'
import { now } from '@/shell/clock'
import { t } from '@/shell/language'

/** As far as his record tells. */
export function bodyOf(
  { personalData: { gender, birthdate }, evolution = {} }: Client,
  ageOf = getAge,
): Partial<Body> {
  return {
    gender,
    height: evolution.height,
    weight: numberOf(lastRegisteredWeight(evolution)) || undefined,
    age: birthdate ? ageOf(birthdate, now()) : undefined,
  }
}

function activityWords({ label, days, faValue }: Activity, ending = ''): string {
  const key = label.replace('_', '') + ending
  const val = String(faValue).replace('.', ',')
  return t(`clients.clientside.information.clinicaldata.activityFactors.${key}`, { dayText: days, val })
}

export const activityOptions = () =>
  FA_OPTIONS.map((one) => ({ value: one.value, label: activityWords(one) }))

export function activityText(activity: Activity | undefined): string {
  if (!activity) return t('modals.editclientprofile.NOSPECIFIED')
  return `${activityWords(activity, 'NOVALUE')} ${String(activity.faValue).replace('.', ',')}`
}
