import { languages, wordsIn } from '@/texts'
import type { ItemOf, LibraryKind } from '../library'
import de from './texts/de'
import en from './texts/en'
import es from './texts/es'

interface AssignedKind {
  from: LibraryKind
  /** Whether it is handed out for a day. Only a kind that needs one is also taken back from a chosen day. */
  day: 'needed' | 'optional' | 'none'
  repeats?: true
  word(texts: typeof en): string
}

/** What can be handed to many clients and taken back, by the code under which it is taken back. */
export const assignedKinds = {
  workout: { from: 'Workouts', day: 'needed', word: (texts) => texts.clients.groups.WORKOUT },
  cardio: { from: 'Cardio', day: 'needed', word: (texts) => texts.modals.newtask.CARDIO },
  program: { from: 'Programs', day: 'needed', word: (texts) => texts.clients.groups.PROGRAM },
  nutritionPlan: {
    from: 'NutritionPlans',
    day: 'optional',
    repeats: true,
    word: (texts) => texts.library.nutrition.nutritionplans.TITLE,
  },
  document: { from: 'FilesForClients', day: 'none', word: (texts) => texts.clients.groups.DOCUMENT },
  programForm: { from: 'Forms', day: 'needed', word: (texts) => texts.clients.groups.FORM },
} as const satisfies Record<string, AssignedKind>

export type AssignedType = keyof typeof assignedKinds

export type AssignedItem<Type extends AssignedType = AssignedType> = ItemOf<
  (typeof assignedKinds)[Type]['from']
>

export const assignedTypes = Object.keys(assignedKinds) as AssignedType[]

export const assignedTypeOf = (kind: LibraryKind) =>
  assignedTypes.find((type) => assignedKinds[type].from === kind)

/** What a kind is called in a language, and so on the connection when it is handed out. */
export const kindWord = (type: AssignedType, language: string) =>
  assignedKinds[type].word(wordsIn(language, { en, es, de })).toLowerCase()

export const typeOfWord = (word: string) =>
  assignedTypes.find((type) => languages.some((language) => kindWord(type, language) === word))
