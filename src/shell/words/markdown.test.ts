// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { parseMarkdown } from './markdown'

// HTML in the text comes out escaped, and a `javascript:` address is left as text, not made a
// link.
test.each([
  ['**Rest** well', '<strong>Rest</strong> well'],
  ['<img src=x onerror=alert(1)>', '&lt;img src=x onerror=alert(1)&gt;'],
  ['[tap](javascript:alert(1))', '[tap](javascript:alert(1))'],
])('%s', (text, expected) => {
  expect(parseMarkdown(text)).toContain(expected)
})
