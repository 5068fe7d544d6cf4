/*
 * Checks the patterns built from typed searches: what they treat as the same letter, what they
 * take literally and how an exact search differs.
 */
import { expect, test } from 'vitest'
import { formatDiacriticString, getRegex } from './textSearch'

// "ñ" keeps its tilde while vowels lose their accents, so "munoz" doesn't find "Muñoz". A hyphen
// may be missing between any two letters of the text, which lets "pullup" find "pull-up".
test.each([
  ['', 'anything', true],
  ['ana', 'Ána María', true],
  ['PÉREZ', 'perez', true],
  ['perez', 'Pérez', true],
  ['muñoz', 'Muñoz', true],
  ['munoz', 'Muñoz', false],
  ['mun\u0303oz', 'Muñoz', true],
  ['pão', 'Pão de centeio', true],
  ['crème', 'Creme', true],
  ['creme fraiche', 'Crème fraîche', true],
  ['škoda', 'Škoda', true],
  ['groß', 'GROẞ', true],
  ['weissbrot', 'Weißbrot', true],
  ['weiß', 'Weiss', true],
  ['o’brien', "O'Brien", true],
  ["o'brien", 'O’Brien', true],
  ['pullup', 'Band-assisted pull-up', true],
  ['hip-thrust', 'Hip thrust', true],
  ['push-up', 'Pushup', true],
  ['a.b', 'axb', false],
  ['(1)', 'Plan (1)', true],
  ['2^3', 'Plan 2^3', true],
  ['[a\\', 'x [A\\ y', true],
])('a search for %s in %s', (typed, text, found) => {
  expect(getRegex(typed).test(text)).toBe(found)
})

test('an exact search takes the whole text', () => {
  expect(getRegex('cafe', true).test('Café')).toBe(true)
  expect(getRegex('cafe', true).test('Cafés')).toBe(false)
  // In an exact search the hyphen is an ordinary character and has to be there.
  expect(getRegex('push-up', true).test('Pushup')).toBe(false)
})

test('any character makes a valid pattern that finds it', () => {
  for (let code = 32; code < 127; code++) {
    const character = String.fromCharCode(code)
    // A soft expectation lets the loop go on after a failure, and the message names the character.
    expect.soft(getRegex(character).test(character), character).toBe(true)
  }
})

test('accents go, letters stay', () => {
  // Here "ñ" does lose its tilde, unlike in a search pattern.
  expect(formatDiacriticString('Ñandú')).toBe('Nandu')
})
