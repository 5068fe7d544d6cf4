/*
 * Checks the ranking and the averages of group results, on workouts built by `done` and one cardio
 * result.
 */
import { expect, test } from 'vitest'
import { averageOf, ranked } from './results'

const done = (name: string, compliance: number, minutes = '', rpe?: string) => ({
  name,
  workout: { images: [], resultGeneral: { compliance, rpe, time: { hours: '', minutes, seconds: '' } } },
})

test('who has done more ranks higher, then who was faster; equals keep their order', () => {
  // Both untimed results count as the longest possible time, so they tie behind the timed ones of
  // equal compliance.
  const results = [
    done('untimed', 100),
    done('little', 60, '5'),
    done('slow', 100, '50'),
    done('fast', 100, '9'),
    done('also untimed', 100),
  ]
  expect(ranked(results).map(({ name }) => name)).toEqual([
    'fast',
    'slow',
    'untimed',
    'also untimed',
    'little',
  ])
})

// In the second case compliance averages 100, 0 and 50, but time only 40 and 50, since an empty
// time comes to 0 and is dropped. Without results the sum is divided by 1, not 0.
test.each([
  [[], { compliance: 0, time: 0, rpe: 0 }],
  [[done('', 100, '40', '7'), done('', 0), done('', 50, '50', '8')], { compliance: 50, time: 45, rpe: 7.5 }],
  [
    [{ resultCardio: { target: { time: { hours: '1', minutes: '35', seconds: '' } }, rpe: 6 } }],
    { compliance: 0, time: 95, rpe: 6 },
  ],
])('what was left empty is left out of an average: %#', (results, average) => {
  expect(averageOf(results)).toEqual(average)
})
