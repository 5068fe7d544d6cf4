/** The languages that the application speaks; the first is the one for everybody else. */
export const languages = ['en', 'es', 'de'] as const

export type Language = (typeof languages)[number]

/** What is listed for each language, in their order. */
export type InEach<Value = string> = InOrder<typeof languages, Value>
type InOrder<Codes, Value> = { readonly [Place in keyof Codes]: Value }

/** Texts by key: names in small lead to the text, whose own name is in capitals (`clients.notes.DELETE`). */
export interface TextTree {
  readonly [name: string]: string | TextTree
}

/** What another language has to say, so that none lacks a text: `satisfies Texts<typeof en>`. */
export type Texts<T> = { readonly [Name in keyof T]: T[Name] extends string ? string : Texts<T[Name]> }

/** The language of a code such as "es-MX"; nothing for those that the application doesn't speak. */
export function languageOf(code: string | null | undefined): Language | undefined {
  const start = code?.split(/[-_/]/)[0]?.toLowerCase()
  return languages.find((language) => language === start)
}

/** By language what is listed in their order. One that isn't translated yet gets the first. */
export function byLanguage<Value>(listed: readonly Value[]) {
  const entries = languages.map((language, place) => [language, listed[place] ?? listed[0]])
  return Object.fromEntries(entries) as Record<Language, Value>
}

/** What a table says in a language, or in English to whoever speaks one that it lacks. */
export function wordsIn<Words>(code: string | null | undefined, table: Record<Language, Words>): Words {
  return table[languageOf(code) ?? 'en'] ?? table.en
}

/**
 * The text of a key, with `__name__` replaced by the parameter of that name; a single value stands for `__%s__`. With any
 * `count` but one the key's `_plural` form is used if there is one. A key without a text is shown as it is.
 */
export function translate(texts: TextTree, key: string, parameters?: unknown): string {
  const values = isRecord(parameters) ? parameters : { '%s': parameters }
  const isMany = values.count !== undefined && Number(values.count) !== 1
  const plural = isMany ? find(texts, `${key}_plural`) : undefined
  const text = plural ?? find(texts, key) ?? key
  return text.replace(/__(%s|[a-zA-Z]\w*?)__/g, (placeholder, name: string) =>
    String(values[name] ?? placeholder),
  )
}

/** Several files may add to the same branch, such as the reasons of errors. */
export function mergeTexts(...trees: TextTree[]): TextTree {
  const merged: Record<string, string | TextTree> = {}
  for (const tree of trees) {
    for (const [name, value] of Object.entries(tree)) {
      const before = merged[name]
      merged[name] =
        typeof before === 'object' && typeof value === 'object' ? mergeTexts(before, value) : value
    }
  }
  return merged
}

/** Every text of a tree with its whole key. */
export function leaves(tree: TextTree, before = ''): [key: string, text: string][] {
  return Object.entries(tree).flatMap(([name, value]) =>
    typeof value === 'string' ? [[before + name, value]] : leaves(value, `${before}${name}.`),
  )
}

/** In a tree, or among texts that stand under their whole keys. */
function find(texts: TextTree, key: string): string | undefined {
  if (typeof texts[key] === 'string') return texts[key]
  let found: string | TextTree | undefined = texts
  for (const name of key.split('.')) {
    if (typeof found !== 'object' || !Object.hasOwn(found, name)) return undefined
    found = found[name]
  }
  return typeof found === 'string' ? found : undefined
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !(value instanceof Date)
}
