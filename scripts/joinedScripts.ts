import { build, type AliasOptions, type Plugin, type Rolldown, type UserConfig } from 'vite'
import type * as AllPages from './allPages.ts'
import { joinScripts, type Page, type Script } from './joinScripts.ts'
import { readPages, Scripts } from './pageScripts.ts'

/**
 * By default, the build splits what pages share into hundreds of small scripts, and on a phone's connection a page
 * waits longer for its requests than for their bytes. So the application is built twice: the first, plain build only
 * shows which page loads what, and the second joins the scripts that mostly load together.
 */
export function joinedScripts(): Plugin & { api: { plain: () => Scripts } } {
  let own: UserConfig
  let plain: Scripts
  let scriptOf: Map<string, string>

  return {
    name: 'joined-scripts',
    apply: 'build',
    api: { plain: () => plain },
    config(config) {
      own = config
      const groups = [{ name: (id: string) => scriptOf.get(id) ?? null, debugName: 'joined' }]
      const codeSplitting = { includeDependenciesRecursively: false, groups }
      return { build: { rolldownOptions: { output: { codeSplitting } } } }
    },
    async buildEnd() {
      const compiled = (id: string) => this.getModuleInfo(id)?.code
      plain = await buildPlainly(own, compiled)
      scriptOf = await plan(plain, own.resolve!.alias!)
    },
  }
}

async function buildPlainly(config: UserConfig, compiled: Compiled): Promise<Scripts> {
  const plain = await build({
    ...config,
    configFile: false,
    logLevel: 'error',
    plugins: [compiledComponents(compiled), withoutStyles],
    build: { ...config.build, write: false },
  })
  return new Scripts((plain as Rolldown.RolldownOutput).output)
}

type Compiled = (id: string) => string | null | undefined

/** Compiling components takes most of the time, so the plain build gets them as the other build has compiled them. */
const compiledComponents = (compiled: Compiled): Plugin => ({
  name: 'compiled-components',
  enforce: 'pre',
  // The ids of the parts of a component (`?vue&`) and of generated helpers, which are no files.
  resolveId: (id) => (/^\/.*\?vue&|^\0/.test(id) ? id : undefined),
  load: (id) => (/\.vue\b|^\0/.test(id) ? compiled(id) : undefined),
})

/**
 * The plain build leaves out styles, which take much of its time and weigh little. Those inside the start page stay,
 * because both builds share what is kept of them.
 */
const withoutStyles: Plugin = {
  name: 'without-styles',
  enforce: 'pre',
  transform: (_code, id) => (isStyle(id) && !id.includes('?html-proxy') ? '' : undefined),
}

const isStyle = (id: string) => /\.s?css$|[?&]type=style/.test(id)

/** Returns the name of the script in which each module is to be. */
async function plan(plain: Scripts, alias: AliasOptions): Promise<Map<string, string>> {
  const { pages } = await readPages(alias)
  const start = [...plain.atStart].flatMap(({ moduleIds }) => moduleIds)
  const scriptOf = new Map(start.map((id) => [id, 'index']))
  const names = new Set(scriptOf.values())
  for (const { name = 'shared', modules } of joinScripts(scriptsWithPages(plain, pages))) {
    // Two groups with the same name would become one script.
    const ownName = names.has(name) ? `${name}${names.size}` : name
    names.add(ownName)
    for (const id of modules) scriptOf.set(id, ownName)
  }
  return scriptOf
}

/** All scripts but those of the start, which are loaded before everything else and aren't joined with others. */
function scriptsWithPages(plain: Scripts, pages: typeof AllPages.pages): Script[] {
  const later = plain.all.filter((script) => !plain.atStart.has(script))
  const scripts = new Map(later.map((script) => [script, toJoin(script)]))
  for (const [script, { imports }] of scripts)
    for (const next of plain.named(script.imports)) if (scripts.has(next)) imports.add(scripts.get(next)!)

  function addPage(own: Rolldown.OutputChunk[], share: number) {
    const page: Page = { share }
    for (const script of plain.withImports(own)) scripts.get(script)?.pages.add(page)
  }
  for (const { components, parts, isPublic } of pages) {
    // Visitors of a public page have nothing in their cache yet, so it counts more.
    const share = isPublic ? 5 : 1
    addPage(plain.holding(components), share)
    if (parts.length > 0) addPage(plain.holding([...components, ...parts]), share)
  }
  // A part that loads on use, such as a dialog, counts for little. Without any weight, it might be joined with half
  // of another page.
  for (const part of later) if (part.isDynamicEntry) addPage([part], 0.02)
  return [...scripts.values()]
}

const toJoin = (script: Rolldown.OutputChunk): Script => ({
  name: script.isDynamicEntry ? script.name : undefined,
  modules: [...script.moduleIds],
  size: sizeOf(script),
  requests: script.moduleIds.some(isStyle) ? 2 : 1,
  imports: new Set(),
  pages: new Set(),
})

/** A compressed script takes about one byte for three characters. */
const sizeOf = ({ code }: Rolldown.OutputChunk) => code.length / 3
