import type { Doc } from '@/store'
import { languageOf, type Language } from '@/texts'
import type { PerLanguage } from '../library/kinds'
import type { Professional } from '../people'
import { taskKinds } from '../planning/kinds'

export interface SessionType extends Doc {
  name: PerLanguage
  /** One of "type-custom_1" to "type-custom_9". */
  color: string
  owner: string
  team: string
  removed?: boolean
  createdAt: Date
  updatedAt?: Date
}

/** What an item keeps of its type. The colour that counts is the type's own, as it is now. */
export type SessionTypeChoice = Pick<SessionType, '_id' | 'name'> & { color?: string }

export const longestTypeName = 24

/** White text can be read on each. */
const palette = [
  '#6246D9',
  '#0B7AA6',
  '#1E8449',
  '#6B7A0B',
  '#B45309',
  '#D0342C',
  '#C92A7A',
  '#8E3FB8',
  '#556377',
]

/** The colours are counted from 1. */
export const colourNumbers = palette.map((_, place) => place + 1)

export const colourClass = (number: number) => `type-custom_${number}`

export const colourClasses = colourNumbers.map(colourClass)

/** As CSS takes it. Without a type, a session has the colour of its kind. */
export const colourOfType = (type: { color?: string } | undefined) =>
  palette[colourClasses.indexOf(type?.color ?? '')] ?? taskKinds.liveSession.colour

export const choiceOfType = ({ _id, name, color }: SessionTypeChoice): SessionTypeChoice => ({
  _id,
  name,
  color,
})

/** Compared exactly, and only in the language in which the professional writes. */
export const isTypeNameTaken = (types: SessionType[], language: Language, name: string) =>
  types.some((type) => !type.removed && type.name[language] === name)

/** A new type's name is stored under it. */
export const typeLanguageOf = (professional: Professional | undefined) =>
  languageOf(professional?.preferences.settings?.language) ?? 'en'
