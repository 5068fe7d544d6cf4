/*
 * Runs the evolution functions on small made-up clients and compares plain results. The helpers
 * build on each other: `weighed` turns weights into `checks`, `metric` fills in what a metric
 * needs, and `now` is the shared moment of recomputing. From there the cases go through current
 * values and gaps, chart readings, the last weight, deletion, achievements, and the limits and
 * spellings of typed input.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { momentIn } from '../figures/dates'
import { weightMetricId as weight } from '../figures/metrics'
import {
  canDeleteMetric,
  getAchievements,
  isWithin,
  lastRegisteredWeight,
  limitsOf,
  limitsOfMetric,
  readingsOf,
  recomputeClientMetrics,
  type Achievement,
  type BodyStats,
  type Check,
  type MetricEntry,
} from '.'

/**
 * Later than any date that `checks` gives, so a starting value dated `now` outranks every check.
 */
const now = new Date('2026-04-01')
const metric = (id: string, more?: Partial<MetricEntry>): MetricEntry => ({ id, name: id, unit: '', ...more })
/** Newest first, a month apart. */
const checks = (...all: BodyStats[]): Check[] =>
  all.map((stats, place) => ({ ...stats, id: `check${place}`, date: new Date(Date.UTC(2026, 2 - place)) }))
/**
 * The first weight falls on 1 March 2026, the second on 1 February, and so on. An empty one still
 * makes a check, but one without a weight.
 */
const weighed = (...kilograms: (number | string)[]) =>
  checks(...kilograms.map((kg) => ({ metrics: { [weight]: kg } })))

// Each row gives the metrics, the weights from newest to oldest, and then the current value, the
// gap and the starting value. With goal 70 and newest weight 80 the gap is -10. In the second row
// "fat" has no value anywhere, so all checks are read and the start becomes 82; with the weight
// alone, reading would stop at 80.
test.each([
  ['the newest value is the current one', [metric(weight, { goal: '70' })], [80, 82], [80, -10, 80]],
  [
    'older checks are read while a metric lacks a value',
    [metric(weight), metric('fat')],
    [80, 82],
    [80, undefined, 82],
  ],
  [
    'a start that is known stays',
    [metric(weight, { data: [{ t: new Date('2025-12-01'), y: 90 }] })],
    [80],
    [80, undefined, 90],
  ],
  [
    'a start that is newer than what was measured is the current value',
    [metric(weight, { current: 80, goal: 85, data: [{ t: now, y: 90 }] })],
    [80],
    [90, -5, 90],
  ],
  ['the number 0 and nothing are no values', [metric(weight)], [0, '', 81], [81, undefined, 81]],
  ['the text 0 is one', [metric(weight, { goal: '1,5' })], ['0', 81], ['0', 1.5, '0']],
  ['a goal in words has no gap', [metric(weight, { goal: 'abc' })], [80], [80, undefined, 80]],
  ['without a value nothing changes', [metric(weight, { current: 75 })], [''], [75, undefined, undefined]],
])('%s', (_, metrics, values, expected) => {
  // Only the first metric is compared; a second one merely changes how far back the checks are
  // read.
  const { current, gap, data } = recomputeClientMetrics(metrics, weighed(...values), now, 'UTC')[0]!
  expect([current, gap, data?.[0]?.y]).toEqual(expected)
})

test.each([
  ['a girth of the newest check alone', checks({ waist: 92.5 }, {}), 'waist', [92.5]],
  [
    'a girth with gaps, oldest first',
    checks({ waist: 90 }, { waist: '' }, { waist: 0 }, { waist: 94 }),
    'waist',
    [94, 90],
  ],
  ['a weight that was left out once', weighed(80, '', 82), weight, [85, 82, 80]],
  ['the weight that he came with, alone', weighed(''), weight, [85]],
  ['the weight that he came with, before all that was measured', weighed(80, 82), weight, [85, 82, 80]],
])('the chart shows %s', (_, made, id, values) => {
  // Midnight UTC, so it is taken as a day as it stands. It belongs to the weight, which is why the
  // waist charts lack the 85.
  const start = { t: new Date('2025-12-01'), y: 85 }
  const evolution = { checks: made, metrics: [metric(weight, { data: [start] })] }
  expect(readingsOf(evolution, id, 'UTC').map(({ value }) => value)).toEqual(values)
})

test.each(['Pacific/Honolulu', 'Europe/Madrid', 'Pacific/Auckland'])(
  'what is measured on the day of joining is newer than the value brought along, in %s',
  (zone) => {
    // Half past nine in the evening in Honolulu is already 3 March in UTC. The start must count
    // for the local day, 2 March, or it would come after the 82.
    const evening = momentIn(zone, dayjs.utc('2026-03-02T21:30'))
    const evolution = {
      checks: [2, 1].map((day) => ({
        id: `check${day}`,
        date: new Date(Date.UTC(2026, 2, day)),
        metrics: { [weight]: 80 + day },
      })),
      metrics: [metric(weight, { data: [{ t: evening, y: 85 }] })],
    }
    // The start and the second check tie on 2 March; the start is put first and the sort is
    // stable, so 82 stays last.
    expect(readingsOf(evolution, weight, zone).map(({ value }) => value)).toEqual([81, 85, 82])
    expect(lastRegisteredWeight(evolution, zone)).toBe(82)
  },
)

test('the last weight is the newest by its date: measured, or given at the start', () => {
  const last = (metrics: MetricEntry[], made: Check[] = []) =>
    lastRegisteredWeight({ metrics, checks: made }, 'America/Mexico_City')
  const begunOn = (day: string) => [metric(weight, { current: 81, data: [{ t: new Date(day), y: 85 }] })]
  // The newest check has no weight, so 81 of 1 February competes with the start, which is a day
  // later and wins. On the same day, as in the next line, the check wins.
  expect(last(begunOn('2026-02-02'), weighed('', 81, 83))).toBe(85)
  expect(last(begunOn('2026-02-01'), weighed('', 81, 83))).toBe(81)
  // With neither checks nor a starting point, the metric's `current` is the last resort.
  expect(last([metric(weight, { current: 85 })])).toBe(85)
  expect(last([metric('fat', { current: 20 })])).toBeUndefined()
})

// The weight is refused before the team's list is looked at, though it is missing there. A team
// metric marked `removed` counts as gone, which frees the client's copy.
test.each([
  [metric(weight, { personal: false }), [], false],
  [metric('own', { personal: true }), [], true],
  [metric('fat', { personal: false }), [{ id: 'fat' }], false],
  [metric('fat', { personal: false }), [{ id: 'fat', removed: true }], true],
])('deleting %o beside the team’s %o: %s', (his, teams, expected) => {
  expect(canDeleteMetric(his, teams)).toBe(expected)
})

// Whoever has reached nothing sees nothing, not even the lowest goal; whoever has 200, the
// highest, has no next one.
test.each([
  [[], []],
  [
    [50, 10],
    [10, 50, 100],
  ],
  [[200], [200]],
])('who has reached %j sees %j', (reached, shown) => {
  // Out of order on purpose, so that the result depends on the sorting by goal.
  const all = [100, 10, 200, 50].map((goal) => ({ _id: String(goal), type: 'workout', goal }) as Achievement)
  const his = reached.map((goal) => ({ achievementId: String(goal) }))
  expect(getAchievements(all, his, 'workout').map(({ goal }) => goal)).toEqual(shown)
})

// Empty values and words such as "less" pass, since they are no numbers. A unit without a limit of
// its own, "a day", allows up to 999,999, so 1e6 is just too much.
test.each([
  [limitsOf('weight', 'kg'), [10, 80.5, 500], [6.5, 6500, -5]],
  [limitsOf('weight', 'lb'), [22, 225], [14, 1200]],
  [limitsOf('height', 'ft'), [5.6], [175]],
  [limitsOf('girth', 'in'), [40], [150]],
  [limitsOfMetric({ id: weight, unit: 'kg' }), ['80,5'], ['9999']],
  [limitsOfMetric({ id: 'fat', unit: '%' }), [0, '22,5', '', 'less'], ['-5', '9999']],
  [limitsOfMetric({ id: 'steps', unit: 'a day' }), ['12000'], [1e6]],
])('within %j lie %j, and not %j', (limits, inside, outside) => {
  // Filtering both lists together shows at once that all inside values pass and no outside value
  // does.
  expect([...inside, ...outside].filter((value) => isWithin(limits, value))).toEqual(inside)
})

test('a height in metres is one in centimetres', () => {
  // A number below 3 is taken as metres: 1.7 becomes 170, while 45 stays as it is.
  const { read } = limitsOf('height', 'cm')
  expect([1.7, 0.95, 170, 45].map((typed) => read!(typed, String(typed)))).toEqual([170, 95, 170, 45])
})

// "5.10" means ten inches, but "5.5" is five and a half feet, thus 66 inches. Twelve inches are
// refused, as they would be another foot.
test.each([
  [`5'10`, '5 ft 10 in'],
  [`5’ 10”`, '5 ft 10 in'],
  ['5 ft 10 in', '5 ft 10 in'],
  ['5.10', '5 ft 10 in'],
  ['5,11', '5 ft 11 in'],
  [`6'`, '6 ft 0 in'],
  ['5.5', '5 ft 6 in'],
  [`5'12`, undefined],
])('a height of %s is %s', (text, said) => {
  // Undefined for a text like 5'10, which is no number, so that only the text can give the height.
  const typed = Number(text.replace(',', '.')) || undefined
  const { read, say } = limitsOf('height', 'ft')
  const feet = read!(typed, text)
  expect(feet && say!(feet)).toBe(said)
  const inches = limitsOf('height', 'in')
  // In inches "5.5" is a plain number, five and a half inches, so it cannot give the same words.
  if (said && text !== '5.5') expect(inches.say!(inches.read!(typed, text)!)).toBe(said)
})
