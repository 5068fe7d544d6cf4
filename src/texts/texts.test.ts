/*
 * Checks the texts against the source code, the pictures and the start page, and the languages
 * against each other. Everything is loaded once at the top: the trees are flattened into one list,
 * and the code is read as text to be searched. Checks of the code need only the English keys,
 * because the last block holds the other languages to the same ones. Except for the check of
 * titles, each test collects offenders and expects none, so a failure names them.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { describe, expect, test } from 'vitest'
import { languages, leaves, type TextTree } from '.'

/**
 * `??` admits only names of two letters, and the slices below count on it: `/src/texts/de.ts`
 * gives the language `de` and the folder `/src/texts/`.
 */
const files = import.meta.glob<TextTree>('/src/**/texts/??.ts', { eager: true, import: 'default' })
/**
 * `?raw` yields the source as a string instead of running it. Text folders and tests are left out,
 * so keys quoted there don't count as used.
 */
const sources = import.meta.glob<string>(
  ['/src/**/*.{ts,vue}', '/backend/**/*.ts', '!/src/**/texts/*', '!/**/*.test.ts'],
  {
    eager: true,
    import: 'default',
    query: '?raw',
  },
)

/** Every text with its key and the file that holds it. */
const texts = Object.entries(files).flatMap(([path, tree]) =>
  leaves(tree).map(([key, text]) => ({
    key,
    text,
    path,
    language: path.slice(-5, -3),
    folder: path.slice(0, -5),
  })),
)
const english = texts.filter(({ language }) => language === 'en')

test('every key that the code names has a text', () => {
  const known = new Set(english.map(({ key }) => key))
  // Only whole keys in single quotes are found: any dotted one inside `t(…)`, elsewhere one whose
  // last part is in capitals, such as `'payments.general.CHARGE'`.
  const missing = Object.entries(sources).flatMap(([path, source]) =>
    // Keys are found in calls of the translator and in tables, where their capitals tell them from other strings.
    [...source.matchAll(/\bt\(\s*'([^']+\.[^']+)'|'([a-z][\w-]*(?:\.[\w-]+)*\.[A-Z][A-Z\d_]+)'/g)]
      .map(([, called, listed]) => called ?? listed!)
      .filter((key) => !known.has(key))
      .map((key) => `${key} in ${path}`),
  )
  expect(missing).toEqual([])
})

/**
 * Reasons without a text: screens show the first two in their own way, and only a faulty program meets the others.
 */
const unspoken = ['wrong-login', 'unknown-email', 'unknown-language', 'unknown-method', 'unknown-publication']

test('every reason for refusing something has words', () => {
  const spoken = new Set([...unspoken.map((reason) => `errors.${reason}`), ...english.map(({ key }) => key)])
  // Matches literal reasons of at least two words: `refuse('invalid-date')` requires the text
  // `errors.invalid-date`.
  const reasons = Object.values(sources).flatMap((source) =>
    [...source.matchAll(/\brefuse\('([a-z]+(?:-[a-z]+)+)'/g)].map(([, reason]) => reason!),
  )
  expect([...new Set(reasons)].filter((reason) => !spoken.has(`errors.${reason}`))).toEqual([])
})

test('a key is written once, so that nobody corrects the wrong one', () => {
  const first = new Map<string, string>()
  // Keys are compared without their folder, because `mergeTexts` would let the later of two equal
  // keys win.
  const twice = english.flatMap(({ key, path }) => {
    const before = first.get(key)
    first.set(key, path)
    return before === undefined ? [] : [`${key} in ${before} and ${path}`]
  })
  expect(twice).toEqual([])
})

test('a picture with words has them in every language', () => {
  const pictures = new Set(readdirSync('public/img', { recursive: true, encoding: 'utf8' }))
  // Starts from the Spanish pictures: `plan_es.png` requires `plan_en.png` and `plan_de.png` in
  // the same folder.
  const missing = [...pictures]
    .filter((name) => /[-_]es\.\w+$/.test(name))
    .flatMap((name) => languages.map((language) => name.replace(/es(\.\w+)$/, `${language}$1`)))
    .filter((name) => !pictures.has(name))
  expect(missing).toEqual([])
})

test('the first page has a title in every language', () => {
  const titled = readFileSync('index.html', 'utf8').matchAll(/^ +(\w\w): '.+',$/gm)
  // Both sides are sorted, so the order in the page is free, but a language listed twice fails.
  // `toSorted` leaves the shared list alone, whose first entry is the fallback.
  expect([...titled].map(([, language]) => language).sort()).toEqual(languages.toSorted())
})

/**
 * In English, these texts say “this workout”. In Spanish they leave the noun out, since “este” or “esta” would depend
 * on it.
 */
const namingTheKind = new Set([
  'modals.asignworkout.SELECT',
  'modals.unassignworkout.SELECT',
  'modals.multipleAsign.INFOALERT',
  'modals.multipleAsign.INFOALERT_plural',
  'modals.multipleAsign.NEWPROGRAMTITLE',
  'modals.multipleUnAssign.EMPTYSTATE',
  'modals.multipleUnAssign.INFOALERT',
  'modals.multipleUnAssign.INFOALERT_plural',
  'modals.moveAgendaEvent.MOVED_SUCCESS_TITLE',
  'modals.moveAgendaEvent.DUPLICATED_SUCCESS_TITLE',
])

describe.each(languages.filter((language) => language !== 'en'))('%s', (language) => {
  // The folder is part of the key, so a translation must lie beside its English text.
  const spoken = new Map(
    texts.filter((text) => text.language === language).map(({ folder, key, text }) => [folder + key, text]),
  )
  // Each placeholder counts once and in sorted order, so a translation may move or repeat it. For
  // the keys in `namingTheKind`, those that name the kind are dropped from both texts.
  const placeholders = (key: string, text: string) =>
    [...new Set(text.match(/__(%s|\w+?)__/g))]
      .filter((place) => !namingTheKind.has(key) || !/name|event|task/.test(place))
      .sort()
      .join(' ')

  test('has every text, with the same placeholders', () => {
    const wrong = english.filter(({ folder, key, text }) => {
      const translated = spoken.get(folder + key)
      return translated === undefined || placeholders(key, translated) !== placeholders(key, text)
    })
    expect(wrong.map(({ key, path }) => `${key} in ${path}`)).toEqual([])
  })

  // The opposite direction: finds translations left behind when an English key is renamed, moved
  // or removed.
  test('has no text that English lacks', () => {
    const original = new Set(english.map(({ folder, key }) => folder + key))
    expect([...spoken.keys()].filter((key) => !original.has(key))).toEqual([])
  })
})
