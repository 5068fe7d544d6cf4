import { getAppliedLanguage } from '@/shell/language'
import type { Language } from '@/texts'
import { grammarOf } from '@/texts/grammar'

/** A text that is stored in several languages, or a string that is the same for all. */
export type LocalText = string | { readonly [L in Language | 'default']?: string | null }

/** Adapts a name for use within a sentence. */
export const withinSentence = (text: string) => grammarOf(getAppliedLanguage()).withinSentence(text)
/** The same for a day or month: English and German write "January" everywhere, Spanish "enero". */
export const dateWithinSentence = (text: string) => grammarOf(getAppliedLanguage()).date(text)

/** The stored text in the current language. */
export function selectByLang(text: LocalText | null | undefined): string | undefined {
  if (typeof text !== 'object' || text === null) return text ?? undefined
  return text[getAppliedLanguage()] || text.default || undefined
}
