import { readdirSync, readFileSync } from 'node:fs'
import { languages, leaves, mergeTexts, type Language, type TextTree } from '../src/texts'

const files = Object.entries(
  import.meta.glob<TextTree>('/src/**/texts/??.ts', { eager: true, import: 'default' }),
)

function textsIn(language: Language): Map<string, string> {
  const trees = files.filter(([path]) => path.endsWith(`/${language}.ts`)).map(([, tree]) => tree)
  return new Map(leaves(mergeTexts(...trees)))
}

const texts = new Map(languages.map((language) => [language, textsIn(language)]))

const inEnglish = texts.get('en')!
export const keys = [...inEnglish.keys()]

export function textsOfKeys(wanted: string[]): [Language, Record<string, string | undefined>][] {
  return [...texts].map(([language, all]) => [
    language,
    // What isn't translated yet stays in English.
    Object.fromEntries(wanted.toSorted().map((key) => [key, all.get(key) ?? inEnglish.get(key)])),
  ])
}

export function backendSources(): string[] {
  return readdirSync('backend/areas', { recursive: true, encoding: 'utf8' })
    .filter((name) => /(?<!\.test)\.ts$/.test(name))
    .map((name) => readFileSync(`backend/areas/${name}`, 'utf8'))
}
