/*
 * Checks when external foods join a list, how the list is paged across both sources, and which
 * ranges can be applied. The paging test plays a whole scroll through the list, since a gap or
 * repeat shows only where parts meet.
 */
import { expect, test } from 'vitest'
import type { Professional } from '../../people'
import { externalPart, getShowFatSecretInfoFlag, isUsableRange } from '..'

test.each([
  ['specific', 'EN', undefined, true],
  ['specific', 'fr', 'GB', true],
  ['specific', 'fr', 'FR', false],
  ['specific', undefined, undefined, false],
  ['generic', 'es', 'ES', false],
  ['', 'es', 'ES', false],
] as const)('"%s" foods in %s from %s come with external ones: %s', (type, language, country, merged) => {
  const professional = { preferences: { settings: { language } }, personalData: { ipinfo: { country } } }
  expect(getShowFatSecretInfoFlag(type, professional as Professional)).toBe(merged)
})

test.each([0, 5, 20, 30, 35])(
  'after %d foods of the library no external one is missed or repeated',
  (own) => {
    const external = Array.from({ length: 70 }, (_, place) => place)
    // A first part of 25 followed by parts of 20 puts later starts off the multiples of 20. With 5
    // own foods, skip 20 and limit 20 need places 15 to 35: page 0 of size 35.
    for (const firstLimit of [20, 25]) {
      const listed: number[] = []
      for (let skip = 0, limit = firstLimit; skip < own + external.length; skip += limit, limit = 20) {
        const { page, size, from, to } = externalPart({ skip, limit }, own)
        expect(size).toBeLessThanOrEqual(50)
        listed.push(...external.slice(page * size, (page + 1) * size).slice(from, to))
      }
      expect(listed).toEqual(external)
    }
  },
)

test.each([
  [10, 20, true],
  [20, 10, false],
  [0, 20, false],
  [15, 15, false],
  [10, undefined, false],
])('a range from %s to %s can be applied: %s', (low, top, usable) =>
  expect(isUsableRange(low, top)).toBe(usable),
)
