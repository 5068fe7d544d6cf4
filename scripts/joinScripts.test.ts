import { expect, test } from 'vitest'
import { joinScripts, type Page, type Script } from './joinScripts.ts'

const pages: Page[] = Array.from({ length: 12 }, () => ({ share: 1 }))
const many = pages.slice(0, 10)
const few = pages.slice(10)
const visitors: Page = { share: 5 }

function script(name: string, on: Page[], size: number): Script {
  return { name, modules: [name], size, requests: 1, imports: new Set(), pages: new Set(on) }
}

const joined = (...scripts: Script[]) =>
  joinScripts(scripts).map(({ modules }) => modules.toSorted().join(' '))

test.each<[string, Script[], string[]]>([
  ['what loads together becomes one', [script('a', many, 9000), script('b', many, 9000)], ['a b']],
  ['a large script stays with its own pages', [script('a', many, 9000), script('b', few, 9000)], []],
  [
    'a tiny one may come in vain',
    [script('a', many, 90), script('b', [...many.slice(1), ...few], 90)],
    ['a b'],
  ],
  [
    'a page that counts more is spared',
    [script('a', [...many, visitors], 9000), script('b', many.slice(6), 9000)],
    [],
  ],
])('%s', (_name, scripts, expected) => {
  expect(joined(...scripts)).toEqual(expected)
})
