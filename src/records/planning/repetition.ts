import type { Dayjs } from 'dayjs'
import { clockIn, isValidDate, momentIn } from '../figures/dates'
import { dayIn } from './taskDates'

/** By the number of the weekday, from Sunday; one that is missing is not chosen. */
export type WeekDays = readonly (boolean | null | undefined)[]

/** A number of weeks, also as a control holds it. */
type Weeks = number | string

/** How something is repeated. */
export interface RecurrenceChoice {
  weekDaysArray: WeekDays
  eachWeeksSelect: Weeks | null
  selectorRecurrency: 'weeksNumber' | 'concreteDay'
  /** How many dates each weekday gets. */
  forWeeksSelect: Weeks | null
  /** "YYYY-MM-DD" */
  untilDate: string | null
}

/** No series runs longer. */
export const longestSeriesWeeks = 104

/** Where a series begins, and whether its until day still gets a date. All its dates keep the start's time of day. */
export interface SeriesStart {
  /** By whose calendar the days are chosen. */
  zone: string
  /** By whose clocks the time of day is kept, if by others. */
  home?: string
  start: Date
  addDay: boolean
  /** The last day has to be later than the first, although a repetition could end on the day on which it starts. */
  endsLater?: boolean
}

export type RepetitionProblem = 'frequency' | 'until' | 'weeks' | 'weekDays' | 'noDates'

/** All that is wrong with a choice. Without any, `datesOfSeries` has at least one date. */
export function repetitionProblems(choice: RecurrenceChoice, series: SeriesStart): RepetitionProblem[] {
  const isWeeks = (typed: Weeks | null) =>
    Number.isInteger(Number(typed)) && Number(typed) >= 1 && Number(typed) <= longestSeriesWeeks
  const byDate = choice.selectorRecurrency === 'concreteDay'
  const problems: RepetitionProblem[] = []
  if (!isWeeks(choice.eachWeeksSelect)) problems.push('frequency')
  if (byDate && !isUntilDay(choice.untilDate, series)) problems.push('until')
  if (!byDate && !isWeeks(choice.forWeeksSelect)) problems.push('weeks')
  if (!choice.weekDaysArray.some(Boolean)) problems.push('weekDays')
  return problems.length === 0 && datesOfSeries(choice, series).length === 0 ? ['noDates'] : problems
}

/** The first and the last day that a series may be told to end on. */
export function untilDays({ zone, start, addDay, endsLater }: SeriesStart): { min: string; max: string } {
  const after = (days: number) => clockIn(zone, start).add(days, 'day').format('YYYY-MM-DD')
  return { min: after(addDay && !endsLater ? 0 : 1), max: after(7 * longestSeriesWeeks) }
}

function isUntilDay(day: string | null, series: SeriesStart): boolean {
  const { min, max } = untilDays(series)
  return !!day && isValidDate({ date: day }) && day >= min && day <= max
}

/** The dates of a choice without problems, in order. */
export function datesOfSeries(choice: RecurrenceChoice, { zone, home, start, addDay }: SeriesStart): Date[] {
  const { weekDaysArray, eachWeeksSelect, forWeeksSelect, untilDate } = choice
  if (choice.selectorRecurrency === 'weeksNumber') {
    return getArrayDatesRepetition(eachWeeksSelect!, forWeeksSelect!, weekDaysArray, start, zone, home)
  }
  return getArrayDatesRepetitionToDateSkipWeeks(
    {
      weekDaysArray,
      fromDateObject: start,
      eachWeeksSelect: eachWeeksSelect!,
      toDateObject: untilDate!,
      addDay,
    },
    zone,
    home,
  )
}

/**
 * The dates of a repetition, equally many for each weekday. The start is among them even if its weekday is not
 * chosen.
 */
export function getArrayDatesRepetition(
  eachWeeks: Weeks,
  forWeeks: Weeks,
  weekDays: WeekDays,
  startDate: Date,
  zone: string,
  home = zone,
): Date[] {
  const goesOn = (_: Dayjs, turn: number) => turn < Number(forWeeks)
  return inOrder([startDate, ...weekly(zone, home, startDate, weekDays, eachWeeks, goesOn)])
}

/** The chosen weekdays up to a day or a moment; `addDay` gives them one day more, so that the day itself counts. */
export function getArrayDatesRepetitionToDateSkipWeeks(
  rule: {
    weekDaysArray: WeekDays
    fromDateObject: Date
    eachWeeksSelect: Weeks
    toDateObject: Date | string
    addDay?: boolean
  },
  zone: string,
  home = zone,
): Date[] {
  const { weekDaysArray, fromDateObject, eachWeeksSelect, toDateObject, addDay = true } = rule
  const isDay = typeof toDateObject === 'string'
  const limit = clockIn(zone, isDay ? dayIn(zone, toDateObject) : toDateObject).add(addDay ? 1 : 0, 'day')
  const goesOn = (clock: Dayjs) => clock.isBefore(limit) || (!isDay && clock.isSame(limit))
  return inOrder(weekly(zone, home, fromDateObject, weekDaysArray, eachWeeksSelect, goesOn))
}

/** Reckoned on the wall's clock, so that the hour stays when the clocks change. */
function weekly(
  zone: string,
  home: string,
  start: Date,
  weekDays: WeekDays,
  eachWeeks: Weeks,
  goesOn: (clock: Dayjs, turn: number) => boolean,
): Date[] {
  const from = clockIn(zone, start)
  const fromAtHome = clockIn(home, start)
  const dates: Date[] = []
  for (let weekday = 0; weekday < 7; weekday++) {
    if (!weekDays[weekday]) continue
    for (let turn = 0; turn <= longestSeriesWeeks; turn++) {
      const days = ((weekday - from.day() + 7) % 7) + 7 * Number(eachWeeks) * turn
      const clock = from.add(days, 'day')
      if (!goesOn(clock, turn)) break
      dates.push(days === 0 ? start : momentIn(home, fromAtHome.add(days, 'day')))
    }
  }
  return dates
}

function inOrder(dates: Date[]): Date[] {
  return [...new Set(dates.map(Number))].sort((a, b) => a - b).map((time) => new Date(time))
}
