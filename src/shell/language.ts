import { shallowReactive, shallowRef } from 'vue'
import { Session } from '@/realtime'
import { languageOf, languages, mergeTexts, translate, type Language, type TextTree } from '@/texts'
import { connection } from './live'

const names: Record<Language, string> = { en: 'English', es: 'Español', de: 'Deutsch' }

type Part = 'early' | 'late'

/** Two files of texts for each language, however many areas there are. */
const files: Record<Language, Record<Part, () => Promise<{ default: Record<string, TextTree> }>>> = {
  en: { early: () => import('./languages/en'), late: () => import('./languages/enMore') },
  es: { early: () => import('./languages/es'), late: () => import('./languages/esMore') },
  de: { early: () => import('./languages/de'), late: () => import('./languages/deMore') },
}

const applied = shallowRef<Language>('en')
const loaded = shallowReactive<Partial<Record<Language, TextTree>>>({})
const loading = new Map<string, Promise<void>>()
/** Set once a page has asked for the texts of the second file. */
let lateWanted = false
let latest = 0

/**
 * The text of a key in the language in use, or in another one whose texts are there (`await textsReady(language)`).
 * Screens that call it follow every change of the language.
 */
export function t(key: string, parameters?: unknown, language: Language = applied.value): string {
  return translate(loaded[language] ?? loaded[applied.value] ?? {}, key, parameters)
}

/**
 * Speaks the preferred language, or the first that is known of: the address's `lang`, the last visit's, the browser's.
 * Until its texts are there the old language stays.
 */
export async function applyLanguage(preferred?: string): Promise<void> {
  const language =
    languageOf(preferred) ??
    languageOf(askedByAddress()) ??
    languageOf(Session.get('userLang')) ??
    browsers() ??
    'en'
  const turn = ++latest
  await load(language, 'early')
  if (lateWanted) await load(language, 'late')
  if (turn !== latest) return
  applied.value = language
  Session.set('userLang', language)
  document.documentElement.lang = language
  connection.speak(language)
}

export function getAppliedLanguage(): Language {
  return applied.value
}

export function getSupportedLanguages(): readonly Language[] {
  return languages
}

/** How a language calls itself. */
export function getLocaleName(code: string): string | undefined {
  return names[code as Language]
}

/** A language for screens that need one before anybody has chosen. */
export function getPriorizedLanguage(fallback?: string): Language {
  return languageOf(askedByAddress()) ?? browsers() ?? languageOf(fallback) ?? 'en'
}

/** Settles when the texts of all pages are there; those before the log-in don't wait for it. */
export async function textsReady(language: Language = applied.value): Promise<void> {
  lateWanted = true
  await Promise.all([load(language, 'early'), load(language, 'late')])
}

function load(language: Language, part: Part): Promise<void> {
  const name = `${language} ${part}`
  const started = loading.get(name)
  if (started) return started
  const load = files[language][part]().then(
    (texts) => {
      loaded[language] = mergeTexts(loaded[language] ?? {}, ...Object.values(texts.default))
    },
    (error: unknown) => {
      // The next page that needs them tries again.
      loading.delete(name)
      throw error
    },
  )
  loading.set(name, load)
  return load
}

function askedByAddress(): string | null {
  return new URLSearchParams(location.search).get('lang')
}

function browsers(): Language | undefined {
  return languageOf(navigator.languages?.[0] ?? navigator.language)
}
