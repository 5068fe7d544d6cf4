import { createHash } from 'node:crypto'
import { posix } from 'node:path'
import { runnerImport, type Plugin, type Rolldown } from 'vite'
import type * as AllTexts from './allTexts.ts'

type Chunks = Record<string, Rolldown.RenderedChunk>

/** The names of the files of texts, known once the code is written. */
export interface TextFiles {
  first: string
  loose: string
  ofChunk: Map<string, string>
}

/**
 * Gives every piece of the application that loads by itself the texts that its code names, wherever they are written:
 * one small file for each language. `import('./page')` becomes `withTexts(import('./page'), 'file')`, which
 * `shell/language.ts` answers when both are there.
 */
export function textsWithCode(): Plugin & { api: TextFiles } {
  const api: TextFiles = { first: '', loose: '', ofChunk: new Map() }
  let all: typeof AllTexts
  let plan: ReturnType<typeof shareOut> | undefined
  const written = new Set<string>()

  function fileOf(context: Rolldown.PluginContext, keys: string[]): string {
    const files = all.textsOfKeys(keys)
    const name = createHash('sha256').update(JSON.stringify(files)).digest('hex').slice(0, 8)
    if (written.has(name)) return name
    written.add(name)
    for (const [language, texts] of files) {
      const fileName = `assets/texts/${name}.${language}.json`
      context.emitFile({ type: 'asset', fileName, source: JSON.stringify(texts) })
    }
    return name
  }

  return {
    name: 'texts-with-code',
    apply: 'build',
    api,
    async buildStart() {
      all = (await runnerImport<typeof AllTexts>('/scripts/allTexts.ts')).module
    },
    renderChunk(code, { fileName }, _options, { chunks }) {
      const { first, loose, keysOf } = (plan ??= shareOut(chunks, all.keys, all.backendSources()))
      return code
        .replace('__FIRST_TEXTS__', () => (api.first = fileOf(this, first)))
        .replace('__LOOSE_TEXTS__', () => (api.loose = fileOf(this, loose)))
        .replace(/\bimport\("(\.[^"]+)"\)/g, (call, path: string) => {
          const chunk = posix.join(posix.dirname(fileName), path)
          const keys = keysOf(chunk)
          if (keys.length === 0) return call
          api.ofChunk.set(chunk, fileOf(this, keys))
          return `withTexts(${call}, "${api.ofChunk.get(chunk)}")`
        })
    },
  }
}

function shareOut(chunks: Chunks, keys: string[], backendSources: string[]) {
  const namedIn = keyFinder(keys)
  const named = new Map(
    Object.entries(chunks).map(([name, { modules }]) => {
      const own = Object.entries(modules).filter(([id]) => !id.includes('/node_modules/'))
      return [name, own.flatMap(([, { code }]) => namedIn(code ?? ''))]
    }),
  )

  /** Those of a chunk and of all that has to load with it. */
  function reachedFrom(name: string): Set<string> {
    const reached = new Set([name])
    for (const one of reached) for (const next of chunks[one]?.imports ?? []) reached.add(next)
    return new Set([...reached].flatMap((one) => named.get(one) ?? []))
  }

  const first = reachedFrom(Object.keys(chunks).find((name) => chunks[name]!.isEntry)!)
  const inCode = new Set([...named.values()].flat())
  const fromBackend = new Set(backendSources.flatMap(namedIn))
  return {
    first: [...first],
    /** Keys that arrive as data, so that any page may need them. */
    loose: keys.filter((key) => key.startsWith(reasons) || fromBackend.has(key) || !inCode.has(key)),
    keysOf: (name: string) => [...reachedFrom(name)].filter((key) => !first.has(key)),
  }
}

/** The reasons of all refusals: too many to come with each piece of code that can show one. */
const reasons = 'errors.'

/** Code names a key by a string that is its beginning: 'notes.SAVE' (with its plural), or `notes.types.${type}`. */
export function keyFinder(keys: string[]): (code: string) => string[] {
  const byBranch = new Map<string, string[]>()
  for (const key of keys) {
    const branch = key.slice(0, key.indexOf('.'))
    if (!byBranch.get(branch)?.push(key)) byBranch.set(branch, [key])
  }
  return (code) =>
    [...code.matchAll(/["'`](([\w-]+)\.[^"'`$\s\\]*)/g)].flatMap(([, start, branch]) =>
      start === reasons ? [] : (byBranch.get(branch!) ?? []).filter((key) => key.startsWith(start!)),
    )
}
