import { readdirSync } from 'node:fs'
import type { Row } from './measure'

/**
 * Every file here that exports a function named `…Rows` is part of the benchmark. One that also exports `onRequest`
 * runs only when it is named: `npm run bench -- size`.
 */
type Bench = Record<string, () => Row[] | Promise<Row[]>>

const folder = new URL('.', import.meta.url)
const known = readdirSync(folder)
  .filter(
    (file) => file.endsWith('.ts') && !['run.ts', 'measure.ts', 'sending.ts', 'slowLine.ts'].includes(file),
  )
  .map((file) => file.slice(0, -'.ts'.length))
const named = process.argv.slice(2)

if (!named.every((name) => known.includes(name))) {
  console.error(`There are: ${known.join(', ')}`)
  process.exit(1)
}

for (const file of named.length > 0 ? named : known) {
  const bench = (await import(new URL(`${file}.ts`, folder).href)) as Bench
  if ('onRequest' in bench && named.length === 0) continue
  for (const [exported, rows] of Object.entries(bench)) {
    if (!exported.endsWith('Rows')) continue
    for (const { name, result } of await rows()) console.log(`${name.padEnd(52)} ${result}`)
  }
}
process.exit(0)
