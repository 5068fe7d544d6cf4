/*
 * Checks the energy figures against numbers worked out beforehand, so that a changed coefficient
 * or rounding step shows. The bodies and settings below are shared; tests vary them by spreading
 * into new objects, so their order does not matter. Ages are checked with a fixed `now`,
 * independent of the clock.
 */
import { expect, test } from 'vitest'
import {
  activityOf,
  energyNeeds,
  getAge,
  getCalendarAge,
  getTMB,
  nutriGetFAOptions,
  quickEstimate,
} from './energy'

const man = { gender: 'male', age: 30, height: 175, weight: 70 }
const woman = { gender: 'female', age: 30, height: 165, weight: 60 }
const usual = { formulaTBM: 'MIFFLIN', includeGET: true } as const
const sedentary = activityOf(undefined)

test.each([
  ['a man', man, true, [1649, 2177, 1850, 2503]],
  ['the same without the thermic effect', man, false, [1649, 1979, 1682, 2276]],
  ['a woman of his measures', { ...man, gender: 'woman' }, true, [1483, 1958, 1664, 2251]],
  ['a smaller woman, whose gain needs the exact expenditure', woman, true, [1320, 1742, 1481, 2004]],
  ['any other gender', { ...man, gender: 'x' }, true, [1649, 2177, 1850, 2503]],
])('the needs of %s', (_, body, includeGET, [TMB, GET, loss, gain]) => {
  // The smaller woman: 1320 * 1.2 * 1.1 = 1742.4, and 1.15 times that is 2003.76, so 2004. From
  // the rounded 1742 it would be 2003.
  expect(energyNeeds(body, sedentary, { ...usual, includeGET })).toEqual({ TMB, GET, loss, gain })
})

test.each([{ gender: '' }, { height: 0 }, { weight: Number.NaN }, { weight: undefined }, { age: undefined }])(
  'there are no figures with %o',
  (lack) => {
    expect(energyNeeds({ ...man, ...lack }, sedentary, usual)).toEqual({})
    expect(quickEstimate({ ...man, ...lack }, 2)).toEqual({})
  },
)

test("Owen's formula needs neither height nor age", () => {
  const owen = { ...usual, formulaTBM: 'OWEN' } as const
  expect(energyNeeds({ gender: 'male', weight: 70 }, undefined, owen)).toEqual({ TMB: 1593 })
  expect(energyNeeds({ gender: 'male' }, undefined, owen)).toEqual({})
})

test.each([
  ['MIFFLIN', 1320.25, 1730],
  ['HARRIS', 1403.8155, 1796.159],
  ['OWEN', 1225.8, 1695],
  ['MEDIAN', 1316.62, 1740.39],
] as const)('the basal rate by %s', (formula, hers, his) => {
  expect(getTMB({ ...woman, formula })).toBeCloseTo(hers)
  expect(getTMB({ gender: 'man', age: 40, height: 180, weight: 80, formula })).toBeCloseTo(his)
})

test('a code names a level and its days; the bare level means the fewest', () => {
  const codes = [
    'SEDENTARY',
    'SEDENTARY_0-2',
    'ACTIVE',
    'MODERATELY_ACTIVE_6',
    'SUPER_ACTIVE',
    'SUPER_ACTIVE_4',
  ]
  // `SUPER_ACTIVE` has a factor for its fewest days only, hence `undefined` for 4 days and 21
  // options instead of 25.
  expect(codes.map((code) => activityOf(code)?.faValue)).toEqual([1.2, 1.2, 1.73, 2, 1.9, undefined])
  expect(nutriGetFAOptions()).toHaveLength(21)
  expect(energyNeeds(man, activityOf('SUPER_ACTIVE_4'), usual)).toEqual({ TMB: 1649 })
})

test('the quick estimate rounds up for women, and to the nearest for men', () => {
  expect(quickEstimate(man, 2)).toEqual({ imb: 1650, tdee: 2269 })
  // 1484 * 1.275 = 1892.1, which rounds up to 1893; the nearest would be 1892.
  expect(quickEstimate({ ...man, gender: 'female' }, 2)).toEqual({ imb: 1484, tdee: 1893 })
})

test('the two ages differ on the morning of a birthday', () => {
  const ages = (now: string) =>
    [getAge, getCalendarAge].map((age) => age(new Date('2000-06-15'), new Date(now)))
  // These 26 years have 9496 days, but 26 * 365.25 is 9496.5, so `getAge` turns 26 only at noon.
  expect(ages('2026-06-15T00:00Z')).toEqual([25, 26])
  expect(ages('2026-06-15T12:00Z')).toEqual([26, 26])
})
