import { runnerImport, type AliasOptions, type Plugin, type Rolldown } from 'vite'
import type * as AllPages from './allPages.ts'

/** Reads the table of pages, with the paths of the components that each page consists of. */
export async function readPages(alias: AliasOptions): Promise<typeof AllPages> {
  const plugins = [componentsAsPaths]
  return (await runnerImport<typeof AllPages>('/scripts/allPages.ts', { resolve: { alias }, plugins })).module
}

const componentsAsPaths: Plugin = {
  name: 'components-as-paths',
  load: (id) => (id.endsWith('.vue') ? `export default ${JSON.stringify(id)}` : undefined),
}

/** The scripts that a build has written, and which of them load together. */
export class Scripts {
  readonly all: Rolldown.OutputChunk[]
  /** The scripts with which every page starts. */
  readonly atStart: Set<Rolldown.OutputChunk>
  private readonly byName: Map<string, Rolldown.OutputChunk>

  constructor(files: (Rolldown.OutputChunk | Rolldown.OutputAsset)[]) {
    this.all = files.filter((file) => file.type === 'chunk')
    this.byName = new Map(this.all.map((script) => [script.fileName, script]))
    this.atStart = this.withImports(this.all.filter(({ isEntry }) => isEntry))
  }

  named(names: string[]): Rolldown.OutputChunk[] {
    return names.map((name) => this.byName.get(name)!)
  }

  holding(modules: string[]): Rolldown.OutputChunk[] {
    return this.all.filter(({ moduleIds }) => moduleIds.some((id) => modules.includes(id)))
  }

  withImports(scripts: Rolldown.OutputChunk[]): Set<Rolldown.OutputChunk> {
    const reached = new Set(scripts)
    for (const { imports } of reached) for (const next of this.named(imports)) reached.add(next)
    return reached
  }
}
