import { languages } from '@/texts'
import { firstPreferences, type SignUpQuestions } from '../settings'

type Questions = Partial<SignUpQuestions> | undefined

/** What a visitor may know of a plan or a one-time product before paying. */
export interface Offer {
  _id: string
  team: string
  name: string
  price: number | string
  currency: string
  /** Months from one payment to the next. */
  frecuency?: string
  firstMonthExtra?: number | string
  /** In days. */
  trialPeriod?: number | string
}

/** What a professional has entered about a client whom they have added, in kilograms and centimetres. */
export interface Prefilled {
  gender?: string
  birthdate?: Date
  height?: number
  weight?: number
}

/** Whether anything is asked after the birth date. */
export function checkPreferencesSignUpQuestions(questions: Questions): boolean {
  return Boolean(questions?.includePARQ || questions?.askWeight || questions?.askHeight)
}

export function showPhone(questions: Questions): boolean {
  return Boolean(questions?.askClientPhone) && questions?.askClientPhone !== 'noPhone'
}

const objectiveTexts = ['objective1', 'desc1', 'objective2', 'desc2', 'objective3', 'desc3'] as const

/**
 * An objective in the visitor's language, if the professional has left the given text unchanged. A professional's own
 * text stays as it is.
 */
export function checkIFOriginal(text: string, language: string): string {
  const usual = (code: string) => firstPreferences(code).signUpQuestions!
  const field = objectiveTexts.find((field) => languages.some((code) => usual(code)[field] === text))
  return field ? usual(language)[field]! : text
}

/** The questions with their objectives in this language, as far as the professional has left them unchanged. */
export function inLanguage(questions: SignUpQuestions, language: string): SignUpQuestions {
  const texts = objectiveTexts.map((field) => [field, checkIFOriginal(questions[field], language)])
  return { ...questions, ...Object.fromEntries(texts) }
}
