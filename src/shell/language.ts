import { shallowReactive, shallowRef } from 'vue'
import { Session } from '@/realtime'
import { languageOf, languages, leaves, translate, type Language, type TextTree } from '@/texts'
import { connection } from './live'

const names: Record<Language, string> = { en: 'English', es: 'Español', de: 'Deutsch' }

const applied = shallowRef<Language>('en')
const loaded = shallowReactive<Partial<Record<Language, TextTree>>>({})
const loading = new Map<string, Promise<void>>()
/** The text files needed by the code loaded so far. The build fills in their names (`scripts/textsWithCode.ts`). */
const wanted = new Set(['__FIRST_TEXTS__'])
/** The language set by `writtenIn` while its callback runs. */
let written: Language | undefined
let turns = 0
let latest: Promise<void>

/**
 * The text of a key in the current language, or in another one whose texts are loaded (`await textsReady(language)`).
 * Reactive: screens that call it follow every change of the language.
 */
export function t(key: string, parameters?: unknown, language: Language = getAppliedLanguage()): string {
  return translate(loaded[language] ?? loaded[applied.value] ?? {}, key, parameters)
}

/** The language from the address (`?lang=`), or else that of the last visit, or else that of the browser. */
export function expectedLanguage(): Language {
  return languageOf(askedByAddress()) ?? languageOf(Session.get('userLang')) ?? browsers() ?? 'en'
}

/** Switches to the preferred language, or else to the expected one, as soon as its texts are loaded. */
export function applyLanguage(preferred?: string): Promise<void> {
  return (latest = apply(languageOf(preferred) ?? expectedLanguage(), ++turns))
}

async function apply(language: Language, turn: number): Promise<void> {
  await loadWanted(language)
  // Another language was chosen meanwhile: the caller then waits for that one.
  if (turn !== turns) return latest
  applied.value = language
  Session.set('userLang', language)
  document.documentElement.lang = language
  connection.setLanguage(language)
}

export function getAppliedLanguage(): Language {
  return written ?? applied.value
}

/** Runs `write` with `t` in another language. Its texts have to be loaded (`await textsReady(language)`). */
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

/** The name of a language in that language itself. */
export function getLocaleName(code: string): string | undefined {
  return names[code as Language]
}

/** Also loads the texts whose keys are not in the code but come as data, such as the reasons of refusals. */
export function textsReady(language: Language = applied.value): Promise<void> {
  wanted.add('__LOOSE_TEXTS__')
  return loadWanted(language)
}

/** The build wraps each `import()` in this function, so that no code runs before its texts are loaded. */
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
  // More code has been loaded meanwhile, which needs further texts.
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
      // The next page that needs these texts tries again.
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

/** In development and in unit tests there are no built text files: all texts are read from the sources at once. */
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
