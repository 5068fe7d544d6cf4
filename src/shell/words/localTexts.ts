import { getAppliedLanguage } from '@/shell/language'
import type { Language } from '@/texts'

/** A name that is stored in several languages, or a plain text for everybody. */
export type LocalText = string | { readonly [L in Language | 'default']?: string | null }

/** The stored text in the language of whoever reads it. */
export function selectByLang(text: LocalText | null | undefined): string | undefined {
  if (typeof text !== 'object' || text === null) return text ?? undefined
  return text[getAppliedLanguage()] || text.default || undefined
}
