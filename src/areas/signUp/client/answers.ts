import { convertExactly } from '@/records'
import type { Prefilled } from '@/records/signUp'
import type { PhoneNumber } from '@/shell/kit/phone'

/** The answers as they are in the form: weight and height in the units that it asks for. */
export interface Answers {
  name: string
  surname: string
  email: string
  terms: boolean
  password: string
  gender?: '' | 'male' | 'female'
  /** The chosen objective with its description, as the professional has written them. */
  goal?: string
  birthdate: string
  phone?: PhoneNumber
  weight?: number
  height?: number
  parQ: ('si' | 'no' | undefined)[]
}

export const unitsOf = (isImperial: boolean) =>
  isImperial ? ({ weight: 'lb', height: 'ft' } as const) : ({ weight: 'kg', height: 'cm' } as const)

export type Units = ReturnType<typeof unitsOf>

const stored = unitsOf(false)

/** What the professional has already entered about the client, in the form's units. */
export function answersOf(
  known: Prefilled,
  units: Units,
): Pick<Answers, 'gender' | 'birthdate' | 'weight' | 'height'> {
  const shown = (measure: keyof Units) =>
    known[measure] && Number(convertExactly(known[measure], stored[measure], units[measure]).toFixed(2))
  return {
    gender: known.gender === 'male' || known.gender === 'female' ? known.gender : '',
    birthdate: known.birthdate?.toISOString().slice(0, 10) ?? '',
    weight: shown('weight'),
    height: shown('height'),
  }
}

/** The answers as they are sent, with measures in kilograms and centimetres. */
export function recordOf(answers: Answers, units: Units, known: Prefilled = {}) {
  const { name, surname, email, password, gender, goal, birthdate, phone, parQ } = answers
  const [parq1, parq2, parq3, parq4, parq5, parq6, parq7] = parQ

  function metric(measure: keyof Units): number | string | undefined {
    const typed = answers[measure]
    if (typed === undefined) return undefined
    if (units[measure] === stored[measure]) return String(typed)
    // An unchanged value is sent as it was stored: converted twice, 175 cm would become 174.96.
    if (typed === answersOf(known, units)[measure]) return known[measure]
    return convertExactly(typed, units[measure], stored[measure])
  }

  return {
    name: name.trim(),
    surname: surname.trim(),
    email: email.trim().toLowerCase(),
    ...(password && { password }),
    gender,
    target: goal,
    birthdate,
    weight: metric('weight'),
    height: metric('height'),
    parq1,
    parq2,
    parq3,
    parq4,
    parq5,
    parq6,
    parq7,
    ...(phone?.phone && { phone: phone.phone, prefix: phone.dialCode }),
  }
}

export type SignUpRecord = ReturnType<typeof recordOf> & {
  originURL: string
  idSession: string
  lang: string
}
