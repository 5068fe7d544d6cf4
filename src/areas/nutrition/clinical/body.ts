/*
 * Gathers the body measurements from a client's record and turns activity factors into readable
 * text. The two halves share no state: `bodyOf` reads the record, while the option list and the
 * single-line description both build their wording through `nutriGetFATranslation`. The factors
 * stay numbers until they are displayed.
 */
import type { Client } from '@/records'
import {
  getAge,
  getCliLastWeight,
  nutriGetFAOptions,
  type Activity,
  type ActivityLevel,
  type Body,
} from '@/records/nutrition'
import { now } from '@/shell/clock'
import { t } from '@/shell/language'
import { getTimeZone } from '@/shell/words/dates'

/** The client's measurements, as far as his record contains them. */
export function bodyOf(
  { personalData: { gender, birthdate }, evolution = {} }: Client,
  ageOf = getAge,
): Partial<Body> {
  // A client without a birth date gets an undefined age, and `ageOf` is not called. The default
  // for `evolution` applies when it is undefined, and height is then undefined too. Whoever
  // calculates with the result must check for gaps, which is why it is a `Partial<Body>`.
  return {
    gender,
    height: evolution.height,
    weight: getCliLastWeight(evolution, getTimeZone()),
    age: birthdate ? ageOf(birthdate, now()) : undefined,
  }
}

/**
 * For display only, since the result can't be read back as a number: 1.55 becomes "1,55", and 2
 * stays "2". Replacing the first point is enough, as a number's text has at most one.
 */
const withComma = (factor: number) => String(factor).replace('.', ',')

/**
 * Builds the text for one activity level in a long form for lists, which includes the factor, or
 * in a short form to which the caller adds the factor itself.
 */
function nutriGetFATranslation(
  level: ActivityLevel,
  dayText: string,
  factor: number,
  isShort = false,
): string {
  // The text keys have no underscore, so LIGHTLY_ACTIVE becomes LIGHTLYACTIVE, or
  // LIGHTLYACTIVENOVALUE for the short form. `replace` with a string removes only the first
  // underscore; a level name with two would not find its text.
  const key = level.replace('_', '') + (isShort ? 'NOVALUE' : '')
  // `val` is passed for both forms, but the NOVALUE texts have no `__val__` in them, so there it
  // changes nothing.
  return t(`clients.clientside.information.clinicaldata.activityFactors.${key}`, {
    dayText,
    val: withComma(factor),
  })
}

/**
 * A function and not a constant, so that the labels are looked up on each call instead of once
 * when the module loads. `value` is passed on untouched; only the label is made for reading.
 */
export const activityOptions = () =>
  nutriGetFAOptions().map(({ value, label, days, faValue }) => ({
    value,
    label: nutriGetFATranslation(label, days, faValue),
  }))

/**
 * Describes a client's activity on one line, with the factor as the last part of a multiplication.
 */
export function nutriGetActivityFactor(activity: Activity | undefined): string {
  // Has to come before the destructuring, which would throw on undefined.
  if (!activity) return t('modals.editclientprofile.NOSPECIFIED')
  const { label, days, faValue } = activity
  // The short text ends with "×", so the factor must follow it directly. In English, a lightly
  // active level with days "1-3" and factor 1.4 gives "Lightly active, 1-3 training days × 1,4".
  return `${nutriGetFATranslation(label, days, faValue, true)} ${withComma(faValue)}`
}
