import { getAppliedLanguage } from '@/shell/language'
import type { Language } from '@/texts'
import { grammarOf } from '@/texts/grammar'

/** A name that is stored in several languages, or a plain text for everybody. */
export type LocalText = string | { readonly [L in Language | 'default']?: string | null }

/** A name or a day inside a line. */
export const withinSentence = (text: string) => grammarOf(getAppliedLanguage()).withinSentence(text)

/** The stored text in the language of whoever reads it. */
export function selectByLang(text: LocalText | null | undefined): string | undefined {
  if (typeof text !== 'object' || text === null) return text ?? undefined
  return text[getAppliedLanguage()] || text.default || undefined
}
