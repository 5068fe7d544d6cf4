import type { Dayjs } from 'dayjs'
import { shallowRef } from 'vue'
import { clockIn, clockText, dayText, momentIn, writtenDays, type When } from '@/records/figures/dates'
import { deviceTimeZone, isTimeZone } from '@/records/figures/timeZones'
import { now } from '@/shell/clock'
import { getAppliedLanguage, t } from '@/shell/language'
import { withinSentence } from './localTexts'

/** What a record may hold where a date belongs. Nothing at all stands for now. */
type Given = When | null | undefined

const timeZone = shallowRef(deviceTimeZone())

export const getTimeZone = () => timeZone.value

/** From now on moments are shown by the clocks of this zone, also on the screens that are open. */
export function updateTimeZoneGlobally(name: string): void {
  if (!isTimeZone(name)) throw new Error(`The timeZone: ${name} is not valid`)
  timeZone.value = name
}

/** What clock and calendar show here at a moment; `momentOf` leads back from what was reckoned with it. */
export const clockAt = (when: Given = now()) => clockIn(timeZone.value, when)
export const momentOf = (clock: Dayjs) => momentIn(timeZone.value, clock)

const write = (clock: Dayjs, pattern: string) => clockText(clock, pattern, getAppliedLanguage())
/**
 * A day that is kept as midnight UTC, such as a birthday, is the same for everybody. A moment goes by the clocks of the
 * application's time zone.
 */
const day =
  (pattern: string) =>
  (when: Given = now()) =>
    write(clockIn('UTC', when), pattern)
const moment = (pattern: string) => (when?: Given) => write(clockAt(when), pattern)
const orEmpty = (format: (when: When) => string) => (when?: Given) => (when ? format(when) : '')

export const formatDate = orEmpty(day('DD-MM-YYYY'))
export const formatDateShortYear = orEmpty(day('DD/MM/YY'))
export const formatDate2 = day('YYYY-MM-DD')
export const formatDate4 = day('DD/MM')
export const formatDate5 = day('DD/MM/YYYY')
export const formatDateMetricPhotos = formatDate5
export const formatYear = day('YYYY')
export const formatTextMonth = day('DD MMMM')
export const formatTextOnlyMonth = day('MMMM')
export const formatDateMonthString = day('MMMM YYYY')
export const formatDateMonthStringShort = day('MMM YYYY')

export const formatDateTimeZone = orEmpty(moment('DD-MM-YYYY'))
export const formatDateShortYearTimeZone = orEmpty(moment('DD/MM/YY'))
export const formatTextMonthYearTimeZone = orEmpty(moment('DD MMMM YYYY'))
export const formatDate3 = moment('DD/MM/YYYY')
export const formatDateTime = moment('DD-MM-YYYY HH:mm')
export const formatHour = moment('HH:mm')
export const formatDay = moment('D')
export const formatWeekday = moment('dddd')
export const formatTextMonthTimeZone = moment('DD MMMM')
export const formatTextDayMonthShort = moment('D MMM')
export const formatTextMonthWithTime = moment('DD MMMM HH:mm')
export const formatTextMonth2 = moment('dddd D MMMM')
export const formatDateFullString = moment('dddd D MMMM YYYY')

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
/** "4 January at 18:30", "4 de enero a las 18:30", "4. Januar um 18:30" */
export const writtenMoment = parted({ day: 'numeric', month: 'long', hour: '2-digit', minute: '2-digit' })

/** A key that sorts as text. */
export const orderFormatDate = (when: Given) => (when ? day('YYYYMMDD')(when) : undefined)

export function formatTextMonthYear(when: Given): string {
  return when && clockIn('UTC', when).isValid() ? day('DD MMMM YYYY')(when) : ''
}

export const formatFullDateMonthShortLower = (when?: Given) =>
  compose(when, (shown) => withinSentence(shown('dddd, D MMM YYYY')))
export const formatTextMonthWithoutYear = (when?: Given) =>
  compose(when, (shown) => withinSentence(shown('DD MMMM')))
export const formatTextMonthTextDayWithoutTime = (when?: Given) =>
  compose(when, (shown) => `${shown('DD')} ${shortMonth(shown)} ${shown('YY')}`)
export const formatTextMonthTextDayWithLongText = (when?: Given) =>
  compose(
    when,
    (shown) => `${withinSentence(shown('dddd'))}, ${shown('DD')} ${shortMonth(shown)} ${shown('YY')}`,
  )
export const formatTextMonthTextDayWithTime = (when?: Given) =>
  compose(
    when,
    (shown) => `${withinSentence(shown('dddd'))}, ${shown('DD')} ${shortMonth(shown)}  - ${shown('HH:mm')}`,
  )

/** The payment provider counts in seconds. */
const fromSeconds = (format: (when: When) => string) => (seconds: number) => format(seconds * 1000)

export const dateHelper = fromSeconds(formatDate)
export const formatTextMonthFromTimestamp = fromSeconds(formatTextMonth)
export const formatDateTimeFromTimestamp = fromSeconds(formatDateTime)

/** The time for a message of today, with the day for an older one. */
export function messageTimestamp(when: Given): string | undefined {
  if (!when) return undefined
  const older = clockAt(when).isBefore(clockAt(), 'day')
  return moment(older ? 'MMMM Do, YYYY hh:mm a' : 'hh:mm a')(when)
}

/** A birthday is a day, every other task has its moment. */
export function formatTextMonthCheckBirthay(task: { title?: string; date: When }): string {
  const birthday = task.title?.includes(t('dashboard.nexttasks.BIRTHDAYOF'))
  return (birthday ? day : moment)('dddd D MMMM')(task.date)
}

/** Before today, by the clock of the device. */
export function isPastDate(when: Given): boolean {
  return !!when && clockIn(deviceTimeZone(), when).isBefore(clockIn(deviceTimeZone(), now()), 'day')
}

/** Tomorrow, the first day that some forms accept. */
export function getTodayMinDate(): string {
  return clockAt().add(1, 'day').format('YYYY-MM-DD')
}

/** This time of day, so many days ago. */
export function getLastDays(days: number): Date {
  return momentOf(clockAt().subtract(days, 'day'))
}

type Shown = (pattern: string) => string

function compose(when: Given, text: (shown: Shown) => string): string {
  const clock = clockAt(when)
  const shown = (pattern: string) => write(clock, pattern)
  return clock.isValid() ? text(shown) : shown('')
}

/** "ene", "mär" */
const shortMonth = (shown: Shown) => shown('MMMM').slice(0, 3).toLowerCase()
