/*
 * Checks which stored colours reach the page's styles: a background that is not a hex colour
 * yields no style at all, and an unusable text colour is replaced.
 */
import { expect, test } from 'vitest'
import { brandStyle } from './brandStyle'

test.each([
  [undefined],
  ['green'],
  ['#12'],
  ['#0a4d8c; background: url(//x.test)'],
  ['url(javascript:alert(1))'],
])('%s is no colour, and leaves the page as it is', (colorBackground) => {
  expect(brandStyle({ colorBackground, colorText: '#ffffff' })).toBeUndefined()
})

// 'white' is replaced because it is no hex colour, and `#0A4D8C` because it equals its background
// despite the different case. A text colour that is kept also keeps its spelling, as `#EEE8E3`
// does.
test.each([
  ['#0a4d8c', '#ffffff', '#ffffff'],
  ['#0a4d8c', 'white', '#ffffff'],
  ['#ffe14d', undefined, '#000000'],
  ['#fe4', undefined, '#000000'],
  ['#ffe14d', '#ffffff', '#000000'],
  ['#0a4d8c', '#0A4D8C', '#ffffff'],
  ['#661425', '#EEE8E3', '#EEE8E3'],
  ['#E35C49', '#EEE8E3', '#EEE8E3'],
])('on %s with the text colour %s texts are %s', (colorBackground, colorText, expected) => {
  expect(brandStyle({ colorBackground, colorText })?.colorText).toBe(expected)
})

test('the head may fade from white into the colour', () => {
  const colours = { colorBackground: '#0a4d8c', colorText: '#ffffff' }
  expect(brandStyle(colours)?.headerStyle).toBe('#0a4d8c')
  expect(brandStyle({ ...colours, headerDegraded: true })?.headerStyle).toBe(
    'linear-gradient(to bottom, rgba(255,255,255,1) 0%, #0a4d8c 100%)',
  )
})
