import type { Dayjs } from 'dayjs'
import { shallowRef, watch, type ShallowRef } from 'vue'
import { clockIn, clockText, dayText, momentIn, writtenDays, type When } from '@/records/figures/dates'
import { deviceTimeZone, isTimeZone } from '@/records/figures/timeZones'
import { now } from '@/shell/clock'
import { getAppliedLanguage } from '@/shell/language'

/** What a record may hold where a date belongs. Nothing at all stands for now. */
type Given = When | null | undefined

const timeZone = shallowRef(deviceTimeZone())

export const getTimeZone = () => timeZone.value

/** From now on moments are shown by the clocks of this zone, also on the screens that are open. */
export function updateTimeZoneGlobally(name: string): void {
  if (!isTimeZone(name)) throw new Error(`The timeZone: ${name} is not valid`)
  timeZone.value = name
}

const home = shallowRef(deviceTimeZone())

/**
 * The studio's home zone. Series keep their hour by its clocks, and money is reckoned in its days, also on the screen of
 * somebody who travels.
 */
export const studioZone = () => home.value

export function useStudioZone(name: string): void {
  if (isTimeZone(name)) home.value = name
}

/** "YYYY-MM-DD"; a page that is left open over midnight follows. */
export const today = () => clockAt().format('YYYY-MM-DD')

/** The present for a list that must not move under its reader: it stands still until the next day. */
export function useOpened(): ShallowRef<Date> {
  const opened = shallowRef(now())
  watch(today, () => (opened.value = now()))
  return opened
}

/** What clock and calendar show here at a moment; `momentOf` leads back from what was reckoned with it. */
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
 * `day…` writes a day that is kept as midnight UTC, such as a birthday, and is the same for everybody. `date…` writes a
 * moment, by the clocks of the application's time zone.
 */

export const dayDashed = orEmpty(day('DD-MM-YYYY'))
export const daySlashed = day('DD/MM/YYYY')
export const dayShort = orEmpty(day('DD/MM/YY'))
/** As a date field holds it. */
export const dayKey = day('YYYY-MM-DD')
export const dayMonth = day('DD MMMM')
export const dayYear = day('YYYY')
export const dayWeekday = day('dddd D MMMM')
export const monthName = day('MMMM')
export const monthYear = day('MMMM YYYY')

export function dayLong(when: Given): string {
  return when && clockIn('UTC', when).isValid() ? day('DD MMMM YYYY')(when) : ''
}

export const dateDashed = orEmpty(date('DD-MM-YYYY'))
export const dateSlashed = date('DD/MM/YYYY')
export const dateShort = orEmpty(date('DD/MM/YY'))
export const dateMonth = date('DD MMMM')
export const dateLong = orEmpty(date('DD MMMM YYYY'))
export const dateAndHour = date('DD-MM-YYYY HH:mm')
export const dateWeekday = date('dddd D MMMM')
export const dateFull = date('dddd D MMMM YYYY')
export const formatHour = date('HH:mm')
export const formatDay = date('D')
export const formatWeekday = date('dddd')

/** "05 ene 26" */
export function dateBrief(when?: Given): string {
  const clock = clockAt(when)
  if (!clock.isValid()) return write(clock, '')
  return `${write(clock, 'DD')} ${write(clock, 'MMMM').slice(0, 3).toLowerCase()} ${write(clock, 'YY')}`
}

/** The usual way to show a day: "Monday 4 January", "Lunes 4 de enero", "Montag, 4. Januar". */
export function writtenDay(when?: Given, year?: 'year'): string {
  return dayText(getAppliedLanguage(), clockAt(when), year).replace(/^./, (first) => first.toUpperCase())
}

const parted = (parts: Intl.DateTimeFormatOptions) => (when?: Given) =>
  writtenDays(getAppliedLanguage(), parts, clockAt(when))

/** Where there is little room: "4 Jan", "4 ene", "4. Jan." */
export const writtenDayShort = parted({ day: 'numeric', month: 'short' })
/** Within a sentence: "4 January 2027", "4 de enero de 2027", "4. Januar 2027". */
export const writtenDate = parted({ dateStyle: 'long' })
/** The same of a day that is kept as midnight UTC. */
export const dayWritten = (when: When) =>
  writtenDays(getAppliedLanguage(), { dateStyle: 'long' }, clockIn('UTC', when))
/** Within a sentence: "January", "enero", "Januar". */
export const monthWritten = parted({ month: 'long' })
/** "4 January at 18:30", "4 de enero a las 18:30", "4. Januar um 18:30" */
export const writtenMoment = parted({ day: 'numeric', month: 'long', hour: '2-digit', minute: '2-digit' })

/** Tomorrow, the first day that some forms accept. */
export function getTodayMinDate(): string {
  return clockAt().add(1, 'day').format('YYYY-MM-DD')
}

/** This time of day, so many days ago. */
export function getLastDays(days: number, from = now()): Date {
  return momentOf(clockAt(from).subtract(days, 'day'))
}
