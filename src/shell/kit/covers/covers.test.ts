/*
 * Checks the order in which covers are offered: the chosen one, then the uploaded ones, then the
 * defaults, with no cover twice.
 */
import { expect, test } from 'vitest'
import { coversToOffer } from './covers'

// A chosen cover keeps only its first place, so default 5 is missing between 4 and 6. A choice
// that is no longer among the uploaded ones is still offered.
test.each([
  ['nothing of one’s own', [], undefined, '1 2 3 4 5 6 7'],
  ['a default chosen', ['p1', 'p2'], '/img/livesession5.jpg', '5 p1 p2 1 2 3 4 6 7'],
  ['an own one chosen', ['p1', 'p2'], 'p2', 'p2 p1 1 2 3 4 5 6 7'],
  ['one that left the gallery', ['p1'], 'old', 'old p1 1 2 3 4 5 6 7'],
])('the strip with %s', (_case, own, choice, expected) => {
  // Shortens the path of a default cover to its digit; ids such as "p1" don't match and stay as
  // they are.
  const offered = coversToOffer(own, choice).map((cover) => cover.replace(/.*livesession(\d).*/, '$1'))
  expect(offered.join(' ')).toBe(expected)
})
