// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { giveBack, typeTo, unsentTo } from './unsent'

test('messages that were refused return in their order, before what was typed since', () => {
  typeTo('eva', 'And')
  for (const text of ['One', 'Two', 'Three']) giveBack('eva', text)
  expect(unsentTo('eva')).toBe('One\nTwo\nThree\nAnd')
  // This replaces the returned texts, so "Four" no longer follows "Three" but starts anew, before
  // what is in the box now.
  typeTo('eva', 'Oneself')
  giveBack('eva', 'Four')
  expect(unsentTo('eva')).toBe('Four\nOneself')
})
