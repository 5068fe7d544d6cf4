/*
 * Checks how names are written, compared and shortened to initials, and which email addresses are
 * accepted. Several cases send a name into capitals and back, which must not lose letters or the
 * small words of a surname.
 */
import { expect, test } from 'vitest'
import { fullName } from '../people/account'
import { validFormatEmail } from './emails'
import {
  capitalizeString,
  formatNameMobile,
  getSurnameEmptyImage,
  inCapitals,
  initials,
  isSameName,
} from './names'

test('names get their capitals', () => {
  expect(['  mARÍA ', 'a', '  '].map(capitalizeString)).toEqual(['María', 'A', ''])
  expect(formatNameMobile('MARIA JOSE', 'de la FUENTE')).toBe('Maria Jose De La Fuente')
  expect(formatNameMobile('ANNA-LENA [demo]', "O'NEIL D’ARC")).toBe("Anna-Lena [demo] O'Neil D’Arc")
})

test('a name outlives its capitals', () => {
  // Plain upper case would turn "ß" into "SS" and bring back "Grossmann"; the capital "ẞ" returns
  // as "ß".
  expect(capitalizeString(inCapitals('Großmann'))).toBe('Großmann')
  const invited = { name: inCapitals('Anna-Lena'), surname: inCapitals('Großmann 🙂') }
  expect(fullName({ personalData: invited })).toBe('Anna-Lena Großmann 🙂')
  expect(fullName({ personalData: { name: 'Ross', surname: 'McKay' } })).toBe('Ross McKay')
  // "van den" is written small because an article follows "van". In "Van Deusen" the "De" only
  // begins a longer word, so "Van" keeps its capital.
  for (const surname of ['de la Fuente i Vila', 'von der Heide', 'van den Berg', 'Van Deusen']) {
    const joined = { name: inCapitals('Ana'), surname: inCapitals(surname) }
    expect(fullName({ personalData: joined })).toBe(`Ana ${surname}`)
  }
})

// All words of the shorter name must occur in the longer one. A single word is enough only against
// another single word, and names without letters never match.
test.each([
  ['JOSÉ PÉREZ', 'Jose  Perez', true],
  ['Anna Groß 🚴', 'anna gross', true],
  ['Łukasz O’Neil', "Lukasz O'Neil", true],
  ['Ana Ruiz', 'Ana Ruiz Gómez', true],
  ['Ana', 'Ana Ruiz', false],
  ['Ana Ruiz', 'Eva Ruiz', false],
  ['🚴', '🙂', false],
])('%s and %s may be one person: %s', (one, other, same) => {
  // Both orders are tried, since the shorter name is picked by its number of words and not by its
  // position.
  expect([isSameName(one, other), isSameName(other, one)]).toEqual([same, same])
})

test('initials are letters, and none of the mark of sample clients', () => {
  expect(initials('[DEMO] anna', 'smith')).toBe('AS')
  expect(initials('ana')).toBe('A')
  expect(initials('[demo]')).toBe('')
  expect(initials('ana', '🌸 gómez')).toBe('AG')
  expect(initials('ana', '🌸')).toBe('A')
  expect(getSurnameEmptyImage('[Demo] Ana Gómez Ruiz')).toBe('Gómez')
  expect(getSurnameEmptyImage('Ana')).toBe(undefined)
})

// Capitals, a domain without a dot, doubled dots and a trailing space are all refused. The last
// row is long enough that a pattern with heavy backtracking would stall on it.
test.each([
  ['ana.gomez@mail.example.com', true],
  ["o'neil+gym@a-b.example", true],
  ['Ana@example.com', false],
  ['ana@example', false],
  ['ana..gomez@example.com', false],
  ['ana@-example.com', false],
  ['ana@example.com ', false],
  [`${'a'.repeat(50_000)}@${'a'.repeat(50_000)}`, false],
])('%.40s is an address: %s', (_email, valid) => {
  expect(validFormatEmail({ _email })).toBe(valid)
})
