import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { expect, onTestFinished, test } from 'vitest'
import { circlesIn } from './areaCircles.ts'

function circlesOf(files: Record<string, string>): string[] {
  const folder = mkdtempSync(join(tmpdir(), 'areas-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  for (const [name, text] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, name)), { recursive: true })
    writeFileSync(join(folder, name), text)
  }
  return circlesIn(folder, '@/areas/').map((line) => line.replace(folder, '').trim())
}

const used = {
  'high/page.vue': "import {\n  pick,\n} from '@/areas/low'\n",
  'high/list.ts': "export * from '@/areas/low'",
}

test.each([
  ['an import', "import { page } from '@/areas/high'"],
  ['what loads on use', "export const open = () => import('@/areas/high')"],
  ['a path', "import { page } from '../high/page.vue'"],
])('%s that leads back to a higher area is named', (_name, text) => {
  const found = circlesOf({ ...used, 'low/index.ts': text })
  expect(found).toEqual([expect.stringContaining('Let low do without high'), '/low/index.ts'])
})

test('types and tests may look up', () => {
  const text = "import type { Page } from '@/areas/high'\nimport { ref } from 'vue'"
  expect(circlesOf({ ...used, 'low/index.ts': text, 'low/low.test.ts': "import '@/areas/high'" })).toEqual([])
})
