// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'

declare module './session' {
  interface SessionKeys {
    theme: string
    draft: string
    routeWhenLogin: string
  }
}

/** The application as it starts in this browser, with what an earlier visit has left. */
async function visit() {
  // `values`, `lasting` and `owner` live as long as the module, so only a fresh import reads the
  // storage again as a new page would.
  vi.resetModules()
  const { Session } = await import('./session')
  Session.keep('theme')
  return Session
}

beforeEach(() => localStorage.clear())

test('the next visit finds what was to be kept, and nothing else', async () => {
  const before = await visit()
  before.belongTo('ann')
  before.set('theme', 'dark')
  before.set('draft', 'half a note')
  vi.resetModules()
  const { Session: after } = await import('./session')
  // The page that declares the theme is not opened this time.
  after.set('userLang', 'de')
  // `theme` was found in the storage, so it is lasting even without `keep`, and writing `userLang`
  // leaves it there. `draft` was never lasting.
  expect([after.get('theme'), after.get('draft')]).toEqual(['dark', undefined])
  expect((await visit()).get('theme')).toBe('dark')
})

test('after a log-out the same person finds his own, and another one nothing', async () => {
  const session = await visit()
  session.belongTo('ann')
  session.set('theme', 'dark')
  session.set('draft', 'half a note')
  session.leave()
  expect(session.get('draft')).toBeUndefined()
  session.belongTo('ann')
  expect(session.get('theme')).toBe('dark')

  session.leave()
  session.set('userLang', 'de')
  session.set('routeWhenLogin', '/agenda')
  // The owner is still ann after `leave`, so this removes her theme but spares the two keys that
  // are not personal. Of these only `userLang` is stored, as `routeWhenLogin` is not lasting.
  session.belongTo('rob')
  expect([session.get('theme'), session.get('userLang'), session.get('routeWhenLogin')]).toEqual([
    undefined,
    'de',
    '/agenda',
  ])
  expect((await visit()).get('theme')).toBeUndefined()
})

test('two windows of one person keep what is typed in each', async () => {
  const first = await visit()
  first.belongTo('ann')
  const second = await visit()
  second.belongTo('ann')
  for (const session of [first, second]) session.keep('draft')
  first.set('draft', 'half a note')
  // The second window has never seen the draft. `write` reads the storage afresh and changes
  // `theme` alone, so the draft of the first window stays.
  second.set('theme', 'dark')
  expect((await visit()).get('draft')).toBe('half a note')
})
