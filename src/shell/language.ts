import { shallowReactive, shallowRef } from 'vue'
import { Session } from '@/realtime'
import { languageOf, languages, leaves, translate, type Language, type TextTree } from '@/texts'
import { connection } from './live'

const names: Record<Language, string> = { en: 'English', es: 'Español', de: 'Deutsch' }

const applied = shallowRef<Language>('en')
const loaded = shallowReactive<Partial<Record<Language, TextTree>>>({})
const loading = new Map<string, Promise<void>>()
/** The files of texts that the code loaded so far needs; the build puts their names in (`scripts/textsWithCode.ts`). */
const wanted = new Set(['__FIRST_TEXTS__'])
/** What is being written for somebody else, all at once. */
let written: Language | undefined
let turns = 0
let latest: Promise<void>

/**
 * The text of a key in the language in use, or in another one whose texts are there (`await textsReady(language)`).
 * Screens that call it follow every change of the language.
 */
export function t(key: string, parameters?: unknown, language: Language = getAppliedLanguage()): string {
  return translate(loaded[language] ?? loaded[applied.value] ?? {}, key, parameters)
}

/** The first that is known of: the address's `lang`, the last visit's, the browser's. */
export function expectedLanguage(): Language {
  return languageOf(askedByAddress()) ?? languageOf(Session.get('userLang')) ?? browsers() ?? 'en'
}

/** Speaks the preferred language, or the expected one. Until its texts are there the old language stays. */
export function applyLanguage(preferred?: string): Promise<void> {
  return (latest = apply(languageOf(preferred) ?? expectedLanguage(), ++turns))
}

async function apply(language: Language, turn: number): Promise<void> {
  await loadWanted(language)
  // Whoever waits for a language can't do without the one that has taken its place.
  if (turn !== turns) return latest
  applied.value = language
  Session.set('userLang', language)
  document.documentElement.lang = language
  connection.setLanguage(language)
}

export function getAppliedLanguage(): Language {
  return written ?? applied.value
}

/** Whatever `write` says is in that language, whose texts have to be there (`await textsReady(language)`). */
export function writtenIn<Result>(language: Language, write: () => Result): Result {
  written = language
  try {
    return write()
  } finally {
    written = undefined
  }
}

export function getSupportedLanguages(): readonly Language[] {
  return languages
}

/** How a language calls itself. */
export function getLocaleName(code: string): string | undefined {
  return names[code as Language]
}

/** Settles when also those texts are there whose keys come as data, such as the reasons of refusals. */
export function textsReady(language: Language = applied.value): Promise<void> {
  wanted.add('__LOOSE_TEXTS__')
  return loadWanted(language)
}

/** The build wraps each `import()` in this, so that no code arrives before its texts. */
async function withTexts<Module>(code: Promise<Module>, file: string): Promise<Module> {
  wanted.add(file)
  const spoken = new Set([applied.value, ...(Object.keys(loaded) as Language[])])
  const [module] = await Promise.all([code, ...[...spoken].map((language) => load(language, file))])
  return module
}
Object.assign(globalThis, { withTexts })

async function loadWanted(language: Language): Promise<void> {
  const { size } = wanted
  await Promise.all([...wanted].map((file) => load(language, file)))
  // More code has come meanwhile.
  if (wanted.size > size) await loadWanted(language)
}

function load(language: Language, file: string): Promise<void> {
  const name = `${file}.${language}`
  const started = loading.get(name)
  if (started) return started
  const load = (import.meta.env.DEV ? readSources(language) : readBuilt(name)).then(
    (texts) => {
      loaded[language] = { ...loaded[language], ...texts }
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

async function readBuilt(name: string): Promise<TextTree> {
  const answer = await fetch(`/assets/texts/${name}.json`)
  if (!answer.ok) throw new Error(`Failed to fetch the texts ${name}`)
  return answer.json() as Promise<TextTree>
}

/** Without a build, while developing and in unit tests, all texts come at once. */
async function readSources(language: Language): Promise<TextTree> {
  const files = Object.entries(import.meta.glob<TextTree>('/src/**/texts/??.ts', { import: 'default' }))
  // What isn't translated yet stays in English.
  const own = ['en', language].flatMap((code) => files.filter(([path]) => path.endsWith(`/${code}.ts`)))
  const trees = await Promise.all(own.map(([, read]) => read()))
  return Object.fromEntries(trees.flatMap((tree) => leaves(tree)))
}

function askedByAddress(): string | null {
  return new URLSearchParams(location.search).get('lang')
}

function browsers(): Language | undefined {
  return languageOf(navigator.languages?.[0] ?? navigator.language)
}
