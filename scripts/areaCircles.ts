import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

interface Use {
  from: string
  to: string
  file: string
}

/** Matches static and dynamic imports, but none of mere types. */
const imports = /(?:^(?:import|export) (?!type )[^']*|\bimport\()'([^']+)'/gm

function usesIn(folder: string, alias: string): Use[] {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' })
  return files
    .filter((name) => /\/.*(?<!\.test)\.(ts|vue)$/.test(name))
    .flatMap((name) => {
      const file = join(folder, name)
      const named = [...readFileSync(file, 'utf8').matchAll(imports)].map((found) => found[1]!)
      const inside = named.flatMap((one) =>
        one.startsWith(alias) ? one.slice(alias.length) : one.startsWith('.') ? join(name, '..', one) : [],
      )
      return [...new Set(inside.map(areaOf))].map((to) => ({ from: areaOf(name), to, file }))
    })
    .filter(({ from, to }) => from !== to && to !== '..')
}

const areaOf = (path: string) => path.split('/')[0]!

function shortestCircle(uses: Use[]): string[] | undefined {
  const ways = [...new Set(uses.map(({ from }) => from))].map((area) => [area])
  const seen = new Set<string>()
  for (const way of ways) {
    for (const { to } of uses.filter(({ from }) => from === way.at(-1))) {
      if (to === way[0]) return way
      if (!seen.has(`${way[0]} ${to}`)) ways.push([...way, to])
      seen.add(`${way[0]} ${to}`)
    }
  }
  return undefined
}

/**
 * Finds areas that import each other in a circle, so that none could be read or changed alone. For each circle, it
 * names the files of the weakest link: the import that the fewest files need.
 */
export function circlesIn(folder: string, alias: string): string[] {
  let uses = usesIn(folder, alias)
  const found: string[] = []
  for (let circle = shortestCircle(uses); circle; circle = shortestCircle(uses)) {
    const round = [...circle, circle[0]!]
    const links = circle.map((area, at) =>
      uses.filter(({ from, to }) => from === area && to === round[at + 1]),
    )
    const weakest = links.toSorted((a, b) => a.length - b.length)[0]!
    const { from, to } = weakest[0]!
    found.push(
      `${round.join(' → ')} is a circle. Let ${from} do without ${to}: what both need belongs below them.`,
      ...weakest.map(({ file }) => `  ${file}`),
    )
    uses = uses.filter((use) => !weakest.includes(use))
  }
  return found
}

if (process.argv[1] === import.meta.filename) {
  const found = [...circlesIn('src/areas', '@/areas/'), ...circlesIn('backend/areas', '@backend/areas/')]
  if (found.length > 0) {
    console.error(found.join('\n'))
    process.exit(1)
  }
}
