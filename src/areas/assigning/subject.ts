import { kindWord, type AssignedItem, type AssignedType } from '@/records/assigning'
import { getAppliedLanguage } from '@/shell/language'
import { selectByLang, withinSentence } from '@/shell/words/localTexts'
import { capitalizeString } from '@/records'
import { verticalText } from '@/shell/words/verticals'

/** What a dialog is about, and what it calls it. */
export interface Subject {
  type: AssignedType
  item: AssignedItem
  /** The item's name. */
  title: string
  /** The kind within a sentence. */
  word: string
}

export function subjectOf(type: AssignedType, item: AssignedItem): Subject {
  const word =
    type === 'workout' ? verticalText('clients.groups.WORKOUT') : kindWord(type, getAppliedLanguage())
  const title = typeof item.name === 'string' ? item.name : (selectByLang(item.name) ?? '')
  return { type, item, title, word: withinSentence(capitalizeString(word)) }
}
