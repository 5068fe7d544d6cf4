import { execFileSync } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Row } from './measure'

/** Runs only when it is named, because it takes minutes and 5 GB of disk. */
export const onRequest = true

const amount = 1_000_000

export function sizeRows(): Row[] {
  const folder = mkdtempSync(join(tmpdir(), 'size-'))
  const run = (step: string) => {
    const args = ['--import', 'tsx', 'bench/size/process.ts', step, folder, String(amount)]
    const said = execFileSync(process.execPath, args, { encoding: 'utf8' })
    const figures = JSON.parse(said) as { tasks: number; milliseconds: number; megabytes: number }
    if (figures.tasks !== amount) throw new Error(`There are ${figures.tasks} tasks`)
    return {
      seconds: (figures.milliseconds / 1000).toFixed(1),
      gigabytes: (figures.megabytes / 1024).toFixed(2),
    }
  }
  try {
    const filled = run('fill')
    const started = run('start')
    return [
      { name: '1,000,000 tasks of 4 KB are written', result: `at most ${filled.gigabytes} GB` },
      { name: 'A start with them', result: `${started.seconds} s, at most ${started.gigabytes} GB` },
    ]
  } finally {
    rmSync(folder, { recursive: true })
  }
}
