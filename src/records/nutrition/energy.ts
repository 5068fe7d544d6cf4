import { lastRegisteredWeight, numberOf, type Evolution } from '../evolution'
import type { Preferences, TmbFormulaName } from '../settings/preferences'

/** TMB is the basal metabolic rate, FA the activity factor, and GET the day's expenditure; all energy is in kcal. */

export const FA_BASE_TEXT = [
  'SEDENTARY',
  'LIGHTLY_ACTIVE',
  'MODERATELY_ACTIVE',
  'ACTIVE',
  'SUPER_ACTIVE',
] as const

/** Days of training in a week. */
export const FA_DAYS_BASE = ['0-2', '3', '4', '5', '6'] as const

export type ActivityLevel = (typeof FA_BASE_TEXT)[number]

const factors: Record<ActivityLevel, number[]> = {
  SEDENTARY: [1.2, 1.3, 1.4, 1.5, 1.6],
  LIGHTLY_ACTIVE: [1.38, 1.5, 1.6, 1.7, 1.8],
  MODERATELY_ACTIVE: [1.55, 1.7, 1.8, 1.9, 2],
  ACTIVE: [1.73, 1.9, 2, 2.1, 2.2],
  SUPER_ACTIVE: [1.9],
}

/** The factors by level and days: "ACTIVE_4". */
export const FA_VALUES_VALUE: Record<string, number> = Object.fromEntries(
  FA_BASE_TEXT.flatMap((level) =>
    factors[level].map((factor, place) => [`${level}_${FA_DAYS_BASE[place]}`, factor]),
  ),
)

/** The codes that records hold. The bare name of a level means its fewest days. */
export const FA_VALUES: Record<string, string> = Object.fromEntries(
  Object.keys(FA_VALUES_VALUE)
    .map((key) => key.replace('_0-2', ''))
    .map((code) => [code, code]),
)

export interface Activity {
  /** A key of `FA_VALUES_VALUE`. */
  value: string
  label: ActivityLevel
  days: string
  faValue: number
}

export const nutriGetFAOptions = (): Activity[] =>
  FA_BASE_TEXT.flatMap((label) =>
    FA_DAYS_BASE.flatMap((days) => {
      const value = `${label}_${days}`
      const faValue = FA_VALUES_VALUE[value]
      return faValue ? { value, label, days, faValue } : []
    }),
  )

/** Reads a code and a key of the factors alike. A client without either counts as sedentary. */
export function activityOf(code: string | undefined): Activity | undefined {
  const named = code || FA_VALUES.SEDENTARY
  return nutriGetFAOptions().find(({ value }) => value === named || value === `${named}_0-2`)
}

/** In kilograms; a stored one may be a text with a comma. */
export const getCliLastWeight = (evolution: Evolution, zone: string) =>
  numberOf(lastRegisteredWeight(evolution, zone)) || undefined

/** In kilograms, centimetres and years. */
export interface Body {
  gender: string
  weight: number
  height: number
  age: number
}

/** Older records say "woman" and "man". */
export function genderOf(stored: string | undefined): 'female' | 'male' | '' {
  if (stored === 'female' || stored === 'woman') return 'female'
  return stored === 'male' || stored === 'man' ? 'male' : ''
}

const isFemale = ({ gender }: Pick<Body, 'gender'>) => genderOf(gender) === 'female'

export const getMifflin = (body: Body) =>
  10 * body.weight + 6.25 * body.height - 5 * body.age + (isFemale(body) ? -161 : 5)

export const getHarris = (body: Body) =>
  isFemale(body)
    ? 665.0955 + 9.5634 * body.weight + 1.8496 * body.height - 4.6756 * body.age
    : 66.473 + 13.7516 * body.weight + 5.0033 * body.height - 6.7759 * body.age

export const getOwen = (body: Pick<Body, 'gender' | 'weight'>) =>
  isFemale(body) ? 795 + 7.18 * body.weight : 879 + 10.2 * body.weight

/** Despite its name, the mean. */
export const getMedian = (body: Body) => (getMifflin(body) + getHarris(body) + getOwen(body)) / 3

export const TMB_FORMULA = { MIFFLIN: getMifflin, HARRIS: getHarris, OWEN: getOwen, MEDIAN: getMedian }

export const getTMB = ({ formula, ...body }: Body & { formula: TmbFormulaName }) =>
  (TMB_FORMULA[formula] ?? getMifflin)(body)

/** With `TE`, the thermic effect, digesting takes another tenth. Not a number for an unknown `FA`. */
export function getGET({ TMB, FA, TE }: { TMB: number; FA: string; TE: boolean }): number {
  const moving = TMB * (activityOf(FA)?.faValue ?? Number.NaN)
  return TE ? moving + moving / 10 : moving
}

export const getWeightLossVal = ({ GET }: { GET: number }) => GET * 0.85

export const getWeightGainVal = ({ GET }: { GET: number }) => GET * 1.15

const isWhole = (body: Partial<Body>): body is Body =>
  Boolean(body.gender) && body.weight! > 0 && body.height! > 0 && body.age !== undefined

/** `undefined` while a figure is missing. One of the formulas needs only gender and weight. */
function basalRate(body: Partial<Body>, formula: TmbFormulaName): number | undefined {
  const { gender, weight = 0 } = body
  if (formula === 'OWEN') return gender && weight > 0 ? getOwen({ gender, weight }) : undefined
  return isWhole(body) ? getTMB({ ...body, formula }) : undefined
}

export interface EnergyNeeds {
  TMB?: number
  GET?: number
  /** What to eat in a day to lose weight, and to gain it. */
  loss?: number
  gain?: number
}

/**
 * Works out as much as the data allow. The expenditure starts from the rounded basal rate; the targets from the exact
 * expenditure.
 */
export function energyNeeds(
  body: Partial<Body>,
  activity: Activity | undefined,
  { formulaTBM, includeGET }: Pick<Preferences['nutrition'], 'formulaTBM' | 'includeGET'>,
): EnergyNeeds {
  const rate = basalRate(body, formulaTBM)
  if (rate === undefined) return {}
  const TMB = Math.round(rate)
  if (!activity) return { TMB }
  const GET = getGET({ TMB, FA: activity.value, TE: includeGET })
  return {
    TMB,
    GET: Math.round(GET),
    loss: Math.round(getWeightLossVal({ GET })),
    gain: Math.round(getWeightGainVal({ GET })),
  }
}

const levelFactors = { female: [1.1, 1.275, 1.35, 1.525], male: [1.2, 1.375, 1.55, 1.725] }

/** Another estimate, by other coefficients and one of four levels of activity, counted from 1. */
export function quickEstimate(body: Partial<Body>, level?: number): { imb?: number; tdee?: number } {
  const gender = genderOf(body.gender)
  if (!gender || !isWhole(body)) return {}
  const exact = 9.99 * body.weight + 6.25 * body.height - 4.92 * body.age + (gender === 'female' ? -161 : 5)
  const imb = Math.round(exact)
  if (level === undefined) return { imb }
  const factor = levelFactors[gender][level - 1] ?? 0
  // Without the noise of binary fractions, which would push a whole number up to the next.
  const tdee = gender === 'female' ? Math.ceil(Number((imb * factor).toFixed(6))) : Math.round(exact * factor)
  return { imb, tdee }
}

const livedFor = (birthdate: Date, now: Date) => now.getTime() - birthdate.getTime()

/** In years of 365.25 days. */
export const getAge = (birthdate: Date, now: Date) => Math.trunc(livedFor(birthdate, now) / 31_557_600_000)

/** In the calendar's years; for some hours around a birthday that is another figure. */
export const getCalendarAge = (birthdate: Date, now: Date) =>
  Math.abs(new Date(livedFor(birthdate, now)).getUTCFullYear() - 1970)
