import { mkdtempSync, rmSync, truncateSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { onTestFinished } from 'vitest'

/** A file to choose, on disk: handing megabytes to a browser through its driver takes many seconds. */
export function fileOfSize(name: string, bytes: number, beginning: Buffer | string = ''): string {
  const folder = mkdtempSync(join(tmpdir(), 'chosen-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  const file = join(folder, name)
  writeFileSync(file, beginning)
  truncateSync(file, bytes)
  return file
}
