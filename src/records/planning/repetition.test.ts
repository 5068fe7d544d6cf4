/*
 * Checks that a series keeps its hour when the clocks change, and that faulty choices are refused
 * with their problems in a fixed order. `forWeeks` and `until` build the choices, which go through
 * `repetitionProblems` and `datesOfSeries`; the dates are then compared as wall-clock text or as
 * moments.
 */
import { describe, expect, test } from 'vitest'
import { clockIn, momentIn } from '../figures/dates'
import { datesOfSeries, repetitionProblems, type RecurrenceChoice } from './repetition'

const [sunday, monday, wednesday] = [0, 1, 3]
const on = (...days: number[]) => Array.from({ length: 7 }, (_, day) => days.includes(day))

/**
 * `weeks` counts the dates of each weekday, not the weeks that pass: three Mondays with `each` at
 * 2 reach 28 days ahead.
 */
const forWeeks = (
  weeks: number | string | null,
  days: number[],
  each: number | string = 1,
): RecurrenceChoice => ({
  selectorRecurrency: 'weeksNumber',
  weekDaysArray: on(...days),
  eachWeeksSelect: each,
  forWeeksSelect: weeks,
  untilDate: null,
})

/**
 * The spread has to come first, since it brings its own `selectorRecurrency` and a null
 * `untilDate`.
 */
const until = (untilDate: string, days: number[], each = 1): RecurrenceChoice => ({
  ...forWeeks(null, days, each),
  selectorRecurrency: 'concreteDay',
  untilDate,
})

// In 2022 the clocks changed on 27 March in Madrid, and on 3 April in the other two.
describe.each(['Europe/Madrid', 'America/Mexico_City', 'Pacific/Auckland'])('in %s', (zone) => {
  const at = (time: string) => momentIn(zone, clockIn(zone, time))
  const shown = (dates: Date[]) => dates.map((date) => clockIn(zone, date).format('MM-DD HH:mm'))

  describe.each(['00:30', '12:00', '22:30'])('from Monday, 21 March at %s', (hour) => {
    const start = at(`2022-03-21T${hour}`)

    // Days are counted from the start's weekday: the Sunday after a Monday is (0 - 1 + 7) % 7 = 6
    // days on, 27 March. Without `addDay` the limit is the midnight that begins the until day, so
    // 4 April gets no date even at 00:30.
    test.each<[string, RecurrenceChoice, boolean, string]>([
      ['two weekdays', forWeeks(3, [monday, wednesday]), false, '03-21 03-23 03-28 03-30 04-04 04-06'],
      ['the start stays though its weekday is not chosen', forWeeks(2, [sunday]), false, '03-21 03-27 04-03'],
      ['every second week', forWeeks('3', [monday], '2'), false, '03-21 04-04 04-18'],
      ['until a day, without the start', until('2022-04-06', [wednesday]), true, '03-23 03-30 04-06'],
      ['until a day that does not count', until('2022-04-04', [monday]), false, '03-21 03-28'],
      ['nothing after the until day', until('2022-04-03', [monday]), true, '03-21 03-28'],
      ['every second week until a day', until('2022-04-20', [wednesday], 2), true, '03-23 04-06 04-20'],
    ])('%s', (_, choice, addDay, days) => {
      expect(repetitionProblems(choice, { zone, start, addDay })).toEqual([])
      const dates = datesOfSeries(choice, { zone, start, addDay })
      expect(shown(dates)).toEqual(days.split(' ').map((day) => `${day} ${hour}`))
    })
  })

  // From 21 March without `addDay`, an until day may lie between 22 March 2022 and 18 March 2024,
  // 728 days on. The 23rd is within that range, but the series stops at its midnight, before that
  // Wednesday's noon.
  test.each<[RecurrenceChoice, string[]]>([
    [forWeeks(2, [monday], 0), ['frequency']],
    [forWeeks(2, [monday], 1.5), ['frequency']],
    [forWeeks(null, [], 'x'), ['frequency', 'weeks', 'weekDays']],
    [forWeeks(1000, [monday]), ['weeks']],
    [until('', [monday]), ['until']],
    [until('2022-03-20', [monday]), ['until']],
    [until('2022-03-21', [monday]), ['until']],
    [until('2022-04-31', [monday]), ['until']],
    [until('2032-01-01', [monday]), ['until']],
    [until('2022-03-23', [wednesday]), ['noDates']],
  ])('refuses %j', (choice, problems) => {
    expect(repetitionProblems(choice, { zone, start: at('2022-03-21T12:00'), addDay: false })).toEqual(
      problems,
    )
  })
})

// In 2031 the clocks change on 9 March in America, on the 30th in Europe, and on 6 April in New Zealand.
test.each([
  ['America/New_York', '2031-03-04T12:00', '18:00'],
  ['America/Los_Angeles', '2031-03-04T22:00', '07:00'],
  ['Asia/Kolkata', '2031-03-05T00:30', '20:00'],
  ['Pacific/Auckland', '2031-03-06T06:00', '18:00'],
])('a weekly series that is planned in %s from %s on always begins at %s in Madrid', (zone, first, hour) => {
  const home = 'Europe/Madrid'
  const clock = clockIn(zone, first)
  const start = momentIn(zone, clock)
  const atHome = clockIn(home, start)
  const expected = Array.from({ length: 7 }, (_, week) => momentIn(home, atHome.add(week, 'week')))
  expect(atHome.format('HH:mm')).toBe(hour)
  // The weekday has to be the planner's: 22:00 on Tuesday in Los Angeles is already Wednesday in
  // Madrid. Both choices end with the same seventh date.
  for (const choice of [forWeeks(7, [clock.day()]), until('2031-04-17', [clock.day()])])
    expect(datesOfSeries(choice, { zone, home, start, addDay: true })).toEqual(expected)
})
