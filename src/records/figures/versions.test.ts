/*
 * Checks that versions compare by number, not by letter, and that zeros at the end do not count.
 */
import { expect, test } from 'vitest'
import { isOlderVersion } from './versions'

test.each([
  ['1.9.0', '1.10.0', true],
  ['2.0.0', '1.10.0', false],
  ['1.10.0', '1.10.0', false],
  ['2.0', '2.0.0', false],
  ['2.0', '2.0.1', true],
])('%s is older than %s: %s', (version, than, isOlder) => {
  expect(isOlderVersion(version, than)).toBe(isOlder)
})
