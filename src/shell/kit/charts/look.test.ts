// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { colourAt } from './look'

// The second brand is too light to be seen on white, so the first series takes the colour of
// `--brand-text` instead.
it.each([
  ['the brand', '#661425', '#EEE8E3', '#661425'],
  ['the colour of its texts, for a brand too bright to be seen on white', '#EEE8E3', '#661425', '#661425'],
])('the first series has the colour of %s', async (_, brand, text, drawn) => {
  const { style } = document.documentElement
  style.setProperty('--brand', brand)
  style.setProperty('--brand-text', text)
  // The observer of the style attribute runs only after the current code has finished, so the
  // colour is polled until it matches.
  await expect.poll(() => colourAt(0)).toBe(drawn)
})
