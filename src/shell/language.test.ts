// @vitest-environment happy-dom
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { watchEffect } from 'vue'

/** Loads the application anew. What it has stored on the device remains. */
async function visit(browser: string, address = '/') {
  // The module keeps the applied language and the loaded texts in its own variables. Without the
  // reset, the import would return the same instance, and a second visit would prove nothing about
  // what was stored.
  vi.resetModules()
  vi.spyOn(navigator, 'languages', 'get').mockReturnValue([browser])
  history.replaceState(null, '', address)
  return import('./language')
}

beforeEach(() => localStorage.clear())

describe('the language of a visit', () => {
  test('is the browser’s when the application speaks it, else English', async () => {
    for (const [browser, expected] of [
      ['de-AT', 'de'],
      ['is-IS', 'en'],
    ] as const) {
      // `beforeEach` runs once per test, not per round. The "de" stored in the first round would
      // otherwise win over the browser's "is-IS".
      localStorage.clear()
      const { applyLanguage, getAppliedLanguage } = await visit(browser)
      await applyLanguage()
      expect(getAppliedLanguage()).toBe(expected)
    }
  })

  test('can be asked for in the address, and lasts', async () => {
    const first = await visit('is-IS', '/login?lang=de')
    await first.applyLanguage()
    expect(first.getAppliedLanguage()).toBe('de')
    // Without `lang` in the address, "is-IS" alone would lead to English, so "de" can only come
    // from storage.
    const next = await visit('is-IS')
    await next.applyLanguage()
    expect(next.getAppliedLanguage()).toBe('de')
  })

  test('is first of all the preferred one, without its country', async () => {
    const { applyLanguage, getAppliedLanguage } = await visit('en', '/?lang=de')
    await applyLanguage('es-ES')
    expect(getAppliedLanguage()).toBe('es')
  })
})

test('the last choice wins, whichever texts arrive first', async () => {
  const { applyLanguage, getAppliedLanguage, textsReady } = await visit('en')
  const german = applyLanguage('de')
  const spanish = applyLanguage('es')
  // The German texts are loaded by now, yet the first call finds a newer turn and leaves the
  // language to the second.
  await textsReady('de')
  await Promise.all([german, spanish])
  expect(getAppliedLanguage()).toBe('es')
})

test('what is written for somebody else is in his language', async () => {
  const { applyLanguage, writtenIn, t, textsReady } = await visit('en')
  await applyLanguage()
  await textsReady('de')
  const save = () => t('clients.clientside.SAVE')
  expect([writtenIn('de', save), save()]).toEqual(['Speichern', 'Save'])
})

test('no key is ever seen while the language changes', async () => {
  const { applyLanguage, t, textsReady } = await visit('en')
  await applyLanguage()
  // Adds the texts that come as data to the wanted ones, so that each later switch waits for them
  // too.
  await textsReady()
  const seen: string[] = []
  // With `sync` the effect runs at every single change, so a state between two steps can't slip by
  // unseen.
  const stop = watchEffect(() => seen.push(t('modals.clientnotes.CONFIRMTEXT')), { flush: 'sync' })
  await applyLanguage('es')
  await applyLanguage('de')
  stop()
  expect(new Set(seen).size).toBe(3)
  expect(seen).not.toContain('modals.clientnotes.CONFIRMTEXT')
})
