import { mkdtempSync, rmSync, truncateSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { onTestFinished } from 'vitest'

/** Makes a file on disk for a file field. Sending megabytes to the browser instead would take many seconds. */
export function fileOfSize(name: string, bytes: number, beginning: Buffer | string = ''): string {
  const folder = mkdtempSync(join(tmpdir(), 'chosen-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  const file = join(folder, name)
  writeFileSync(file, beginning)
  truncateSync(file, bytes)
  return file
}
