/*
 * Checks that `keyFinder` treats quoted text as the beginning of keys, which brings plurals along,
 * and that a bare `errors.` or a name outside quotes finds nothing.
 */
import { expect, test } from 'vitest'
import { keyFinder } from './textsWithCode.ts'

const namedIn = keyFinder([
  'notes.COUNT',
  'notes.COUNT_plural',
  'notes.types.CALL',
  'errors.taken',
  'errors.locked',
])

test.each([
  ['t("notes.COUNT", { count })', ['notes.COUNT', 'notes.COUNT_plural']],
  ['t(`notes.types.${type}`)', ['notes.types.CALL']],
  ["const branch = 'notes.types'", ['notes.types.CALL']],
  ['t("errors.taken")', ['errors.taken']],
  ['t(`errors.${reason}`)', []],
  ['subscribe("notes"); notes.COUNT', []],
])('%s names %j', (code, keys) => {
  expect(namedIn(code)).toEqual(keys)
})
