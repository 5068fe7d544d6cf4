import type { Dayjs } from 'dayjs'
import { shallowRef, watch, type ShallowRef } from 'vue'
import { clockIn, clockText, dayText, momentIn, writtenDays, type When } from '@/records/figures/dates'
import { deviceTimeZone, isTimeZone } from '@/records/figures/timeZones'
import { now } from '@/shell/clock'
import { getAppliedLanguage } from '@/shell/language'
import { dateWithinSentence } from './localTexts'

/** A date as a record may hold it. In most functions here, `undefined` means now. */
type Given = When | null | undefined

const timeZone = shallowRef(deviceTimeZone())

export const getTimeZone = () => timeZone.value

/** Sets the time zone in which all dates are shown. Open pages are updated. */
export function updateTimeZoneGlobally(name: string): void {
  if (!isTimeZone(name)) throw new Error(`The timeZone: ${name} is not valid`)
  timeZone.value = name
}

const home = shallowRef(deviceTimeZone())

/**
 * The time zone of the professional's studio. Repeated sessions keep their time of day in this zone, and payments are
 * calculated by its days, even if the user is in another zone.
 */
export const studioZone = () => home.value

export function useStudioZone(name: string): void {
  if (isTimeZone(name)) home.value = name
}

/** Today as "YYYY-MM-DD". Reactive: it changes at midnight. */
export const today = () => clockAt().format('YYYY-MM-DD')

/**
 * The time at which the component was opened, for lists that must not change while they are read. Updated at
 * midnight.
 */
export function useOpened(): ShallowRef<Date> {
  const opened = shallowRef(now())
  watch(today, () => (opened.value = now()))
  return opened
}

/** Converts a point in time to the application's time zone, for calculations. `momentOf` converts the result back. */
export const clockAt = (when: Given = now()) => clockIn(timeZone.value, when)
export const momentOf = (clock: Dayjs) => momentIn(timeZone.value, clock)

const write = (clock: Dayjs, pattern: string) => clockText(clock, pattern, getAppliedLanguage())
const day =
  (pattern: string) =>
  (when: Given = now()) =>
    write(clockIn('UTC', when), pattern)
const date = (pattern: string) => (when?: Given) => write(clockAt(when), pattern)
const orEmpty = (format: (when: When) => string) => (when?: Given) => (when ? format(when) : '')

/*
 * `day…` functions write a day that is stored as midnight UTC, such as a birthday, and is the same in every zone.
 * `date…` functions write a point in time, in the application's time zone.
 */

export const dayDashed = orEmpty(day('DD-MM-YYYY'))
export const daySlashed = day('DD/MM/YYYY')
export const dayShort = orEmpty(day('DD/MM/YY'))
/** The format of a date field's value. */
export const dayKey = day('YYYY-MM-DD')
export const monthYear = day('MMMM YYYY')

export const dateDashed = orEmpty(date('DD-MM-YYYY'))
export const dateSlashed = date('DD/MM/YYYY')
export const dateShort = orEmpty(date('DD/MM/YY'))
export const dateAndHour = date('DD-MM-YYYY HH:mm')
export const formatHour = date('HH:mm')
export const formatDay = date('D')
export const formatWeekday = date('dddd')

/** "05 Jan 26", "05 ene 26" */
export function dateBrief(when?: Given): string {
  const clock = clockAt(when)
  if (!clock.isValid()) return write(clock, '')
  return `${write(clock, 'DD')} ${dateWithinSentence(write(clock, 'MMMM').slice(0, 3))} ${write(clock, 'YY')}`
}

/** The usual way to show a day: "Monday 4 January", "Lunes 4 de enero", "Montag, 4. Januar". */
export const dateHeading = (when?: Given, year?: 'year') => asHeading(clockAt(when), year)
/** Like `dateHeading`, for a day that is stored as midnight UTC. */
export const dayHeading = (when: When) => asHeading(clockIn('UTC', when))

const asHeading = (clock: Dayjs, year?: 'year') =>
  dayText(getAppliedLanguage(), clock, year).replace(/^./, (first) => first.toUpperCase())

const parted = (parts: Intl.DateTimeFormatOptions) => (when?: Given) =>
  writtenDays(getAppliedLanguage(), parts, clockAt(when))

/** For use within a sentence: "4 January", "4 de enero", "4. Januar". */
export const dateMonth = parted({ day: 'numeric', month: 'long' })
/** A short form: "4 Jan", "4 ene", "4. Jan." */
export const dateMonthShort = parted({ day: 'numeric', month: 'short' })
/** For use within a sentence: "4 January 2027", "4 de enero de 2027", "4. Januar 2027". */
export const dateLong = orEmpty(parted({ dateStyle: 'long' }))
/** Like `dateLong`, for a day that is stored as midnight UTC. */
export const dayLong = orEmpty((when) => {
  const clock = clockIn('UTC', when)
  return clock.isValid() ? writtenDays(getAppliedLanguage(), { dateStyle: 'long' }, clock) : ''
})
/** For use within a sentence: "January", "enero", "Januar". */
export const monthWritten = parted({ month: 'long' })
/** "4 January at 18:30", "4 de enero a las 18:30", "4. Januar um 18:30" */
export const writtenMoment = parted({ day: 'numeric', month: 'long', hour: '2-digit', minute: '2-digit' })

/** Tomorrow as "YYYY-MM-DD", for forms that accept no earlier day. */
export function getTodayMinDate(): string {
  return clockAt().add(1, 'day').format('YYYY-MM-DD')
}

/** The same time of day, `days` days earlier. */
export function getLastDays(days: number, from = now()): Date {
  return momentOf(clockAt(from).subtract(days, 'day'))
}
