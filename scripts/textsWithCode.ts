import { createHash } from 'node:crypto'
import { posix } from 'node:path'
import { runnerImport, type Plugin, type Rolldown } from 'vite'
import type * as AllTexts from './allTexts.ts'
import type { Scripts } from './pageScripts.ts'

/** The names of the files with texts, which are known once the code has been written. */
export interface TextFiles {
  first: string
  loose: string
  ofChunk: Map<string, string>
}

/**
 * Gives every dynamically imported part of the application the texts that its code names, wherever they are defined:
 * in one small file for each language. `import('./page')` becomes `withTexts(import('./page'), 'file')`, which
 * `shell/language.ts` resolves when both have arrived. The keys are read from the `plain` build, because a joined
 * script also contains code that its page doesn't use, and whose texts it doesn't need.
 */
export function textsWithCode(plain: () => Scripts): Plugin & { api: TextFiles } {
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
      const isPart = (id: string) => !!this.getModuleInfo(id)?.dynamicImporters.length
      const { first, loose, keysOf } = (plan ??= shareOut(plain(), all.keys, all.backendSources()))
      return code
        .replace('__FIRST_TEXTS__', () => (api.first = fileOf(this, first)))
        .replace('__LOOSE_TEXTS__', () => (api.loose = fileOf(this, loose)))
        .replace(/\bimport\("(\.[^"]+)"\)/g, (call, path: string) => {
          const chunk = posix.join(posix.dirname(fileName), path)
          const keys = keysOf(sourcesOf(chunks[chunk]!).filter(isPart))
          if (keys.length === 0) return call
          api.ofChunk.set(chunk, fileOf(this, keys))
          return `withTexts(${call}, "${api.ofChunk.get(chunk)}")`
        })
    },
  }
}

function shareOut(plain: Scripts, keys: string[], backendSources: string[]) {
  const namedIn = keyFinder(keys)
  const named = new Map(
    plain.all.map((script) => {
      const own = Object.entries(script.modules).filter(([id]) => !id.includes('/node_modules/'))
      return [script, own.flatMap(([, { code }]) => namedIn(code ?? ''))]
    }),
  )
  /** The keys that are named in these scripts or in anything that they import. */
  const reachedFrom = (scripts: Rolldown.OutputChunk[]) =>
    new Set([...plain.withImports(scripts)].flatMap((script) => named.get(script)!))

  const first = reachedFrom([...plain.atStart])
  const inCode = new Set([...named.values()].flat())
  const fromBackend = new Set(backendSources.flatMap(namedIn))
  return {
    first: [...first],
    /** Keys that may reach any page as data, from the backend or because no code names them. */
    loose: keys.filter((key) => key.startsWith(reasons) || fromBackend.has(key) || !inCode.has(key)),
    /** The keys that dynamically imported parts need besides the first ones. */
    keysOf(parts: string[]) {
      const scripts = plain.all.filter((script) => sourcesOf(script).some((id) => parts.includes(id)))
      return [...reachedFrom(scripts)].filter((key) => !first.has(key))
    },
  }
}

/**
 * The source files in a script. The ids of a component's parts are turned back into the component's file. An area's
 * index may have no code of its own left, so the module after which the script is named counts as well.
 */
function sourcesOf({ facadeModuleId, moduleIds }: Rolldown.RenderedChunk): string[] {
  return [...new Set([facadeModuleId ?? '', ...moduleIds].map((id) => id.replace(/\?.*/, '')))]
}

/**
 * The branch with the reasons of all refusals. There are too many to load with each piece of code that can show one.
 */
const reasons = 'errors.'

/**
 * Finds the keys that code names. It may name only the beginning: 'notes.SAVE' (with its plural), or
 * `notes.types.${type}`.
 */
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
