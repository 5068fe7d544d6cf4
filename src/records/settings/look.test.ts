/*
 * Checks how a pair of colours is matched to a preset theme, and how choosing a feature moves it
 * between the bar and the hidden list. The footer cases are short strings, which one helper turns
 * into footers both for the input and for the expected result.
 */
import { expect, test } from 'vitest'
import { toggleFooterItem, toggleHiddenOption, type AppFooter } from './footer'
import { coloursOf, isWhite, themeOf } from './look'

test.each([
  ['#EEE8E3', '#661425', '3'],
  ['#e35c49', '#eee8e3', '1'],
  ['#E35C49', '#000000', 'custom'],
  ['#1f6f5c', undefined, 'custom'],
])('%s with %s is the theme %s', (colorBackground, colorText, theme) => {
  expect(themeOf(coloursOf({ colorBackground, colorText })!)).toBe(theme)
})

test('white is white in every spelling', () => {
  expect(['#ffffff', '#FFFFFF', '#fFf', '#fffffe'].map(isWhite)).toEqual([true, true, true, false])
})

/** "videos store / files": two in the bar, one hidden. */
function footer(text: string): AppFooter {
  // A side without words makes `match` return null, so "/" becomes two empty lists.
  const [chosen, hidden] = text.split('/').map((keys) => keys.match(/\w+/g) ?? [])
  return { footerConfiguration: chosen, removeFeaturesConfiguration: hidden } as AppFooter
}

// In the last case the bar already holds three: community is cut off again, yet it still leaves
// the hidden list.
test.each([
  ['files /', 'bookings', 'files bookings /'],
  ['videos store files /', 'store', 'videos files /'],
  ['files /', 'files', '/'],
  ['/ videos summary', 'videos', 'videos / summary'],
  ['videos store files / community', 'community', 'videos store files /'],
] as const)('with "%s", choosing %s for the bar gives "%s"', (before, key, after) => {
  expect(toggleFooterItem(footer(before), key)).toEqual(footer(after))
})

// A feature in the bar can't be hidden, so the last case comes back unchanged.
test.each([
  ['/ store', 'summary', '/ store summary'],
  ['/ store summary', 'store', '/ summary'],
  ['videos /', 'videos', 'videos /'],
] as const)('with "%s", ticking %s as hidden gives "%s"', (before, key, after) => {
  expect(toggleHiddenOption(footer(before), key)).toEqual(footer(after))
})
