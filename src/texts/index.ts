/** The languages of the application. People who speak none of them get the first. */
export const languages = ['en', 'es', 'de'] as const

export type Language = (typeof languages)[number]

/** One value for each language, in the order of `languages`. */
export type InEach<Value = string> = InOrder<typeof languages, Value>
type InOrder<Codes, Value> = { readonly [Place in keyof Codes]: Value }

/**
 * Texts by key. The names of branches are in small letters, and that of a text is in capitals:
 * `clients.notes.DELETE`.
 */
export interface TextTree {
  readonly [name: string]: string | TextTree
}

/** The type of another language's texts, which makes sure that none is missing: `satisfies Texts<typeof en>`. */
export type Texts<T> = { readonly [Name in keyof T]: T[Name] extends string ? string : Texts<T[Name]> }

/** The language of a code such as "es-MX", or undefined if the application doesn't speak it. */
export function languageOf(code: string | null | undefined): Language | undefined {
  const start = code?.split(/[-_/]/)[0]?.toLowerCase()
  return languages.find((language) => language === start)
}

/** Turns a list in the order of `languages` into a record by language. The first replaces a missing translation. */
export function byLanguage<Value>(listed: readonly Value[]) {
  const entries = languages.map((language, place) => [language, listed[place] ?? listed[0]])
  return Object.fromEntries(entries) as Record<Language, Value>
}

/** The table's entry for a language, or the English one if the table lacks that language. */
export function wordsIn<Words>(code: string | null | undefined, table: Record<Language, Words>): Words {
  return table[languageOf(code) ?? 'en'] ?? table.en
}

/**
 * The text of a key. `__name__` is replaced by the parameter `name`, and `__%s__` by a parameter that is a single
 * value. With any `count` but 1, the text of `KEY_plural` is used if there is one. A key without a text is returned
 * as it is.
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

/** Merges branches of the same name, since several files may add to one, such as the reasons of errors. */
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

/** Every text of a tree with its full key. */
export function leaves(tree: TextTree, before = ''): [key: string, text: string][] {
  return Object.entries(tree).flatMap(([name, value]) =>
    typeof value === 'string' ? [[before + name, value]] : leaves(value, `${before}${name}.`),
  )
}

/** Looks in a tree, or in an object that has full keys such as `clients.notes.DELETE`. */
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
