/*
 * Checks the timer logic and the presets without waiting, by feeding step a clock that is just a
 * number. The helper started begins a plan, sends it commands and turns every answer into a short
 * string such as 'work 00:00:03 x2 ping', so whole runs can be compared as lists. Countdowns and
 * intervals begin with ten seconds of preparation, which the second counts in the tests include: a
 * countdown of 5 seconds ends at second 15.
 */
import { expect, test } from 'vitest'
import { twoDigits, withCountdown, withInterval, type CountdownPreset, type IntervalPreset } from './presets'
import { isRunning, readingOf, step, type Command, type Duration, type Plan, type Timer } from './timer'

/**
 * The smallest unit comes first: length(0, 60) is sixty minutes, and length(60, 1) is one minute
 * and sixty seconds.
 */
const length = (seconds: number, minutes = 0, hours = 0): Duration => ({ hours, minutes, seconds })
const countdown = (of: Duration): Plan => ({ mode: 'timer', length: of })
/**
 * The const assertion keeps the mode as the literal 'interval', which withInterval demands of its
 * plan. By default a round has 3 seconds of rest, and there are 2 rounds.
 */
const intervals = (work: Duration, rest = length(3), rounds = 2) =>
  ({ mode: 'interval', work, rest, rounds }) as const

/** A timer under a clock of its own. Each second is written as what is shown, with the badge and the sound. */
function started(plan: Plan) {
  // In milliseconds. It moves only by what a command is told to wait.
  let now = 0
  let timer: Timer | undefined
  const recent: Plan[] = []

  // Lets the given time pass, then sends the command, and returns what is shown and heard
  // afterwards. With no waiting time the command comes at the same instant as the previous one.
  function tell(command: Command, afterMs = 0): string {
    const done = step(timer, command, (now += afterMs))
    timer = done.timer
    if (done.recent) recent.push(done.recent)
    if (!timer) return 'idle'
    const { phase, text, roundsLeft } = readingOf(timer)
    // The phase is written out only with rounds or at the end. Preparation and countdown are told
    // apart by their form: '4' against '00:00:04'.
    const shown = roundsLeft ? `${phase} ${text} x${roundsLeft}` : phase === 'finished' ? phase : text
    return [shown, done.sound].filter(Boolean).join(' ')
  }
  // One tick for each full second, so entry n of the list, counted from zero, is the state n + 1
  // seconds later.
  const seconds = (count: number) => Array.from({ length: count }, () => tell({ do: 'tick' }, 1000))
  // What the start itself shows, '10', is thrown away; the first entry from seconds is therefore
  // '9'.
  tell({ do: 'start', plan })
  // runs has to be a function, because timer is replaced by each command and a plain value would
  // stay as it was at the start.
  return { tell, seconds, recent, runs: () => isRunning(timer) }
}

/**
 * Keeps the seconds with a ping and cuts off the five characters of ' ping'.
 */
const pinged = (seconds: string[]) =>
  seconds.filter((one) => one.endsWith('ping')).map((one) => one.slice(0, -5))

// Slicing off five entries makes the list begin at second 6, where 4 seconds of preparation
// remain. An unpaused countdown pings once, at 3.
test('a countdown prepares for ten seconds, rings at its end and is kept', () => {
  const { seconds, recent, runs } = started(countdown(length(5)))
  expect(seconds(15).slice(5)).toEqual([
    ...['4', '3 ping', '2', '1'],
    ...['00:00:05', '00:00:04', '00:00:03', '00:00:02', '00:00:01', 'finished bell'],
  ])
  // One more second shows 'finished' without a bell: a finished timer has no countedAt, so nothing
  // is counted or rung again. As recent is the same array throughout, this also proves that the
  // plan wasn't added twice.
  expect([recent, runs(), seconds(1)]).toEqual([[countdown(length(5))], false, ['finished']])
})

// The minute between pause and resume doesn't count: 3 of 10 seconds had passed, so 7 are left.
// Being resumed also adds a ping at the change to the countdown itself, hence '00:00:05' as the
// last entry.
test('a preparation that was paused pings in each of its last seconds', () => {
  const { tell, seconds } = started(countdown(length(5)))
  tell({ do: 'pause' }, 3000)
  expect(tell({ do: 'resume' }, 60_000)).toBe('7')
  expect(pinged(seconds(12))).toEqual(['3', '2', '1', '00:00:05'])
})

// Each length is first shown as it was entered, even with 60 minutes or 60 seconds, and is
// borrowed from the larger unit only once the smaller one runs short: 00:60:00 is followed by
// 00:59:59.
test.each([
  [length(0, 0, 1), '01:00:00', '00:59:59', 3600],
  [length(0, 60), '00:60:00', '00:59:59', 3600],
  [length(60, 1), '00:01:60', '00:01:59', 120],
])('%o shows %s, then %s, and lasts %i seconds', (of, first, second, total) => {
  const { tell, seconds } = started(countdown(of))
  expect([tell({ do: 'skip' }), ...seconds(1)]).toEqual([first, second])
  // One second has passed and one is to remain, so the jump is the total less two: 118 seconds for
  // a length of 120.
  expect([tell({ do: 'tick' }, (total - 2) * 1000), ...seconds(1)]).toEqual(['00:00:01', 'finished bell'])
})

// 10 seconds of preparation and twice 5 + 3 make 26.
test('two rounds of five and three seconds take 26 seconds', () => {
  // The parameter first is the sound of a round's opening second. Only round one has it, because
  // there the preparation reaches zero; later phases are silent in their opening second and ping
  // in their last three, as far as they have them.
  const round = (badge: number, first: string) => [
    `work 00:00:05 x${badge}${first}`,
    `work 00:00:04 x${badge}`,
    ...[3, 2, 1].map((left) => `work 00:00:0${left} x${badge} ping`),
    `rest 00:00:03 x${badge}`,
    ...[2, 1].map((left) => `rest 00:00:0${left} x${badge} ping`),
  ]
  const seconds = started(intervals(length(5))).seconds(26)
  expect(seconds.slice(5)).toEqual([
    '4',
    '3 ping',
    '2 ping',
    '1 ping',
    ...round(2, ' ping'),
    ...round(1, ''),
    'finished bell',
  ])
})

// The rule looks at the seconds part of the time shown one second earlier, minus one. For 01:03
// that is 4 - 1 = 3, which pings. For 01:59 it is 0 - 1 = -1, which also pings, so the second
// after each full minute is heard too. The 119 seconds stop just before the rest begins.
test('a long phase pings around the turn of each minute', () => {
  const { tell, seconds } = started(intervals(length(0, 2)))
  tell({ do: 'skip' })
  expect(pinged(seconds(119)).map((one) => one.slice(8, 13))).toEqual([
    '01:59',
    '01:03',
    '01:02',
    '01:01',
    '01:00',
    '00:59',
    '00:03',
    '00:02',
    '00:01',
  ])
})

// In the first case 75 whole seconds less 10 of preparation leave 65. Rounds last 30 seconds, so
// two are over and the third is 5 seconds into its 20 of work: 15 left, and 3 rounds including
// this one. A bell that is overdue is still rung, unlike an old ping.
test('after a sleep the time is right, and no old ping is heard', () => {
  expect(started(intervals(length(20), length(10), 5)).tell({ do: 'tick' }, 75_400)).toBe('work 00:00:15 x3')
  expect(started(countdown(length(5))).tell({ do: 'tick' }, 60_000)).toBe('finished bell')

  const { tell } = started({ mode: 'chronometer' })
  // Late ticks add up to no loss.
  for (let tick = 0; tick < 9; tick++) tell({ do: 'tick' }, 1400)
  // Ten ticks of 1400 ms are 14 seconds, although each alone is worth only one, because the
  // remainder is carried along in countedAt. The jump of 100 hours shows that hours aren't limited
  // to two digits.
  expect([tell({ do: 'tick' }, 1400), tell({ do: 'tick' }, 360_000_000)]).toEqual(['00:00:14', '100:00:14'])
})

// The last two columns are what is shown after closing and after then leaving the screen. Closing
// removes only a finished timer and lets others run on. Leaving also discards a preparation, while
// a timer that is further along is paused.
test.each([
  ['the chronometer', { mode: 'chronometer' } as Plan, 4, '00:00:04', '00:00:04'],
  ['a preparation', countdown(length(5)), 4, '6', 'idle'],
  ['a countdown', countdown(length(5)), 12, '00:00:03', '00:00:03'],
  ['a phase', intervals(length(5)), 11, 'work 00:00:04 x2', 'work 00:00:04 x2'],
  ['what has finished', countdown(length(5)), 15, 'idle', 'idle'],
])('closing the dialog on %s, and leaving the screen', (_what, plan, after, closed, left) => {
  const { tell, seconds, runs } = started(plan)
  seconds(after)
  // The order in the list matters: close is sent before runs is asked.
  expect([tell({ do: 'close' }), runs()]).toEqual([closed, closed !== 'idle'])
  tell({ do: 'leave' })
  // Five more seconds must change nothing, which tells a paused timer from a running one.
  expect(seconds(5).at(-1)).toBe(left)
})

// The resume comes at second 11, one second into round one. That round ends at 11 - 1 + 8 = 18, so
// only the five pings of round two are heard. The run ends at 26, after the quiet time, and is
// therefore kept as a preset.
test('what the bar sets going is quiet to the end of its round, and leaves no preset', () => {
  const run = started(intervals(length(5)))
  run.tell({ do: 'pause' }, 11_000)
  run.tell({ do: 'resume', fromBar: true })
  expect(pinged(run.seconds(15)).map((one) => one.slice(-2))).toEqual(['x1', 'x1', 'x1', 'x1', 'x1'])
  expect(run.recent).toHaveLength(1)

  // For a countdown the quiet time reaches to its very end, second 15. The repeated run still
  // rings the bell but isn't reported again, so the single entry comes from the first run.
  const { tell, seconds, recent } = started(countdown(length(5)))
  seconds(15)
  tell({ do: 'repeat', fromBar: true })
  expect([seconds(15).at(-1), recent.length]).toEqual(['finished bell', 1])
})

// The second 30 is already known and changes nothing, not even the order. The fourth countdown
// pushes out the oldest, 10. The last interval plan has the same work and rest as an earlier one
// but 9 rounds, which makes it a preset of its own.
test('three presets are kept, each once: countdowns oldest first, intervals newest first', () => {
  const used = [10, 20, 30, 40, 30].map((seconds) => length(seconds))
  const countdowns = used.reduce<CountdownPreset[]>(withCountdown, [])
  expect(countdowns.map(({ numbers }) => numbers.seconds)).toEqual([20, 30, 40])
  const plans = [...used.map((work) => intervals(work)), intervals(length(40), length(3), 9)]
  const runs = plans.reduce<IntervalPreset[]>(withInterval, [])
  expect(runs.map(({ nameWork, nameRounds }) => `${nameWork} x${nameRounds}`)).toEqual([
    '00:00:40 x9',
    '00:00:40 x2',
    '00:00:30 x2',
  ])
})

// Cutting to two digits comes before the comparison with the maximum: '123' becomes '12' and is
// never compared as 123. A minus sign is dropped like any other character that isn't a digit.
test.each([
  ['75', 60, '60'],
  ['123', 60, '12'],
  ['150', 99, '15'],
  ['75', 99, '75'],
  ['-5', 60, '5'],
  ['', 60, ''],
])('"%s" in a field up to %i becomes "%s"', (typed, most, kept) => expect(twoDigits(typed, most)).toBe(kept))
