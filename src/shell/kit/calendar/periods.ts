/*
 * Works out, from a view and one day in it, which days are shown, what the title says and which
 * day a step forward or back leads to. Days come in and go out as "YYYY-MM-DD" strings, and the
 * calculation between is done on clocks from `clockAt`. The table `views` steers this: its `unit`
 * sets the size of a step and tells months from weeks and days.
 */
import type { Dayjs } from 'dayjs'
import { clockText, writtenDays } from '@/records/figures/dates'
import { getAppliedLanguage, t } from '@/shell/language'
import { clockAt, momentOf } from '@/shell/words/dates'

export const views = {
  month: { unit: 'month', grid: 'dayGridMonth', text: 'profileprof.edit.MONTH' },
  agendaWeek: { unit: 'week', grid: 'timeGridWeek', text: 'library.createprogram.WEEK' },
  agenda: { unit: 'day', grid: 'timeGridDay', text: 'library.createprogram.DAY' },
  listMonth: { unit: 'month', grid: 'listMonth', text: 'library.createprogram.LIST' },
} as const

export type CalendarView = keyof typeof views

export interface CalendarRange {
  firstDay: string
  lastDay: string
  /** The start of the first day, and the end of the last one (exclusive). */
  start: Date
  end: Date
}

export const isCalendarView = (name: unknown): name is CalendarView => Object.hasOwn(views, String(name))
export const viewName = (view: CalendarView) => t(views[view].text)
export const dayOf = (clock: Dayjs) => clock.format('YYYY-MM-DD')
export const written = (clock: Dayjs, pattern: string) => clockText(clock, pattern, getAppliedLanguage())

/**
 * `day()` is 0 on a Sunday, so (0 + 6) % 7 goes back six days; a Monday gives 0 and stays.
 */
const mondayOf = (clock: Dayjs) => clock.subtract((clock.day() + 6) % 7, 'day')

/** The days that a view shows when it contains `day`. */
export function rangeOf(view: CalendarView, day: string): CalendarRange {
  const clock = clockAt(day)
  const month = [clock.startOf('month'), clock.endOf('month').startOf('day')] as const
  const [from, to] = views[view].unit === 'month' ? month : [clock, clock]
  const wholeWeeks = view === 'month' || view === 'agendaWeek'
  // February 2024 runs from a Thursday to a Thursday: the first goes back to 29 January, the last
  // to Monday 26 February and then 6 days on to 3 March.
  const [first, last] = wholeWeeks ? [mondayOf(from), mondayOf(to).add(6, 'day')] : [from, to]
  return {
    firstDay: dayOf(first),
    lastDay: dayOf(last),
    start: momentOf(first),
    end: momentOf(last.add(1, 'day')),
  }
}

export function stepped(view: CalendarView, day: string, steps: number): string {
  // Day.js keeps to the length of the month, so one month after 31 January is the last day of
  // February.
  return dayOf(clockAt(day).add(steps, views[view].unit))
}

export function titleOf(view: CalendarView, day: string): string {
  if (views[view].unit === 'month') return written(clockAt(day), 'MMMM YYYY')
  const language = getAppliedLanguage()
  if (view === 'agenda')
    return writtenDays(language, { day: 'numeric', month: 'long', year: 'numeric' }, clockAt(day))
  const first = mondayOf(clockAt(day))
  return writtenDays(
    language,
    { day: 'numeric', month: 'short', year: 'numeric' },
    first,
    first.add(6, 'day'),
  )
}
