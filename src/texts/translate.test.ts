/*
 * Checks the lookup of texts by tables of cases, with no application running. A dotted key leads
 * through nested branches to a text whose gaps are filled from the parameters, and a key that ends
 * anywhere else comes back as it was given.
 */
import { describe, expect, test } from 'vitest'
import { languageOf, mergeTexts, translate } from '.'

const texts = {
  clients: {
    TITLE: 'Clients',
    FOUND: '__count__ client',
    FOUND_plural: '__count__ clients',
    BORN: 'Born on __date__, __date__!',
    MAX: 'At most __%s__',
  },
}

describe('translate', () => {
  // Counts of 0 and 2 take the form with _plural, while clients.TITLE has no such form and keeps
  // its text. In a replacement string $& would stand for the match, so values have to go in
  // literally, and a __date__ inside a value isn't filled again.
  test.each([
    ['clients.TITLE', undefined, 'Clients'],
    ['clients.FOUND', { count: 1 }, '1 client'],
    ['clients.FOUND', { count: 2 }, '2 clients'],
    ['clients.FOUND', { count: 0 }, '0 clients'],
    ['clients.TITLE', { count: 2 }, 'Clients'],
    ['clients.BORN', { date: '1 May' }, 'Born on 1 May, 1 May!'],
    ['clients.BORN', { date: '$& __date__' }, 'Born on $& __date__, $& __date__!'],
    ['clients.MAX', 5, 'At most 5'],
    ['clients.MAX', 0, 'At most 0'],
    ['clients.MISSING', undefined, 'clients.MISSING'],
    ['clients', undefined, 'clients'],
    ['constructor.name', undefined, 'constructor.name'],
  ])('%s with %o', (key, parameters, expected) => {
    expect(translate(texts, key, parameters)).toBe(expected)
  })
})

test('files may add to the same branch', () => {
  const merged = mergeTexts(
    texts,
    { clients: { NEW: 'New' }, errors: { gone: 'Gone' } },
    { errors: { lost: 'Lost' } },
  )
  expect(
    ['clients.TITLE', 'clients.NEW', 'errors.gone', 'errors.lost'].map((key) => translate(merged, key)),
  ).toEqual(['Clients', 'New', 'Gone', 'Lost'])
})

test.each([
  ['es-ES', 'es'],
  ['DE', 'de'],
  ['is-IS', undefined],
  ['', undefined],
  [undefined, undefined],
])('the language of %s', (code, expected) => {
  expect(languageOf(code)).toBe(expected)
})
