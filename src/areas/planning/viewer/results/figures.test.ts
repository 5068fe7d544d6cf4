// @vitest-environment happy-dom
import { beforeAll, expect, test } from 'vitest'
import { applyLanguage } from '@/shell/language'
import { cardioFigures, freeActivityFigures, sessionFigures, workoutFigures, type Figure } from './figures'

// Building a figure looks up its label and unit, so a language is set before the cases run. The
// labels themselves are not compared.
beforeAll(() => applyLanguage('en'))

/**
 * The blank hours stand for a part that was not filled in; the cases expect this time to read
 * 00:05:30.
 */
const time = { hours: '', minutes: '5', seconds: '30' }
/**
 * Reduces a figure to one comparable value. The prefixes keep an effort of 0 apart from a rating
 * of 0, and a missing rating counts as 0 stars.
 */
const valueOf = (figure: Figure) =>
  'value' in figure
    ? figure.value
    : 'effort' in figure
      ? `effort ${figure.effort}`
      : `stars ${figure.rate ?? 0}`

// Each case holds a function rather than its figures, so that they are built inside the test,
// after the language has been set.
test.each<[string, () => Figure[], unknown[]]>([
  [
    'more than was asked',
    () => workoutFigures({ workout: { resultGeneral: { compliance: 134.6, rpe: '8', rate: 3, time } } }),
    ['100 %', '00:05:30', 'effort 8', 'stars 3'],
  ],
  ['a workout without values', () => workoutFigures({ workout: {} }), ['0 %', 'effort 0', 'stars 0']],
  [
    'a workout with the results of other kinds',
    () =>
      workoutFigures({ workout: {}, resultCardio: { rpe: 7, target: { time } }, payload: { effort: '9' } }),
    ['0 %', 'effort 0', 'stars 0', 'effort 7', 'effort 9', '00:05:30'],
  ],
  [
    'a run',
    () => cardioFigures({ target: { distance: '5,25', steps: '' } }),
    ['effort 0', 'stars 0', '00:00:00', 5.3, 0, 0],
  ],
  [
    'a video, wide',
    () => sessionFigures({ rpe: 4, target: { time } }, false),
    ['00:05:30', 'effort 4', 'stars 0', 0],
  ],
  [
    'a video, narrow',
    () => sessionFigures({ rpe: 4, target: { time } }, true),
    ['effort 4', 'stars 0', '00:05:30', 0],
  ],
  ['a video without its time', () => sessionFigures({}, false), ['effort 0', 'stars 0', 0]],
  ['a free activity', () => freeActivityFigures({ timeHour: 1, steps: 900 }), ['effort 0', '01:00:00', 900]],
])('%s', (_, figures, values) => {
  // The order is compared too, which is all that tells the wide video case from the narrow one.
  expect(figures().map(valueOf)).toEqual(values)
})
