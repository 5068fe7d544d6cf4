// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { mayOpen } from './guards'
import { router } from './router'
import { sections, type Group, type Page } from './routes'
import type { Role } from '@/records'

const pages: Page[] = Object.values(sections).flat()
/**
 * The sources are read as text through ?raw, so no component runs. Test files are left out of the
 * link search.
 */
const sources = import.meta.glob<string>(['/src/**/*.{ts,vue}', '!/src/**/*.test.ts'], {
  eager: true,
  import: 'default',
  query: '?raw',
})

test('every page has a name of its own, and opens by its address', () => {
  expect(new Set(pages.map(({ name }) => name)).size).toBe(pages.length)
  for (const { name, path } of pages) {
    // For example, /clientes/:clientId/informacion becomes /clientes/x1/informacion. The name it
    // resolves to shows whether another page's path catches the address first.
    const address = path.replaceAll(/:\w+/g, 'x1')
    expect([address, router.resolve(address).name]).toEqual([address, name])
  }
})

test('every link leads to a page that there is', () => {
  // Finds only names written out in the call or attribute, such as push({ name: 'team' }). A name
  // held in a variable is not checked.
  const links = /(?:push|replace|resolve|to|back)(?:\(|: |=")\s*\{\s*name: '([^']+)'/g
  const broken = Object.entries(sources).flatMap(([path, source]) =>
    [...source.matchAll(links)]
      .filter(([, name]) => !router.hasRoute(name!))
      .map(([, name]) => `${name} in ${path}`),
  )
  expect(broken).toEqual([])
})

test.each<[Role | undefined, Group[]]>([
  [undefined, ['exposed']],
  ['client', ['exposed', 'signedIn', 'client']],
  ['collaborator', ['exposed', 'signedIn', 'staff']],
  ['professional', ['exposed', 'signedIn', 'staff', 'professional']],
])('%s may open the pages for %j', (role, expected) => {
  // Without a role this stays undefined, which stands for a visitor who isn't signed in.
  const user = role && { _id: 'u', emails: [], roles: [role], profile: {}, createdAt: new Date() }
  const groups: Group[] = ['exposed', 'signedIn', 'staff', 'professional', 'client']
  // The filter keeps the order of groups, so the expected lists have to follow it.
  expect(groups.filter((group) => mayOpen(group, user))).toEqual(expected)
})
