import dayjs, { type Dayjs } from 'dayjs'
import advancedFormat from 'dayjs/plugin/advancedFormat.js'
import utc from 'dayjs/plugin/utc.js'
import type { Language } from '@/texts'
import { grammarOf } from '@/texts/grammar'
import { offsetIn } from './timeZones'

/** A moment as records, forms and other services give it. A text without a zone means the clock on the wall. */
export type When = Date | string | number

const minute = 60_000

dayjs.extend(utc)
dayjs.extend(advancedFormat)

/**
 * What calendar and clock show in a time zone at a moment. The result is for reading, formatting and calculating: a
 * day later is the same time on the next day, also when the clocks change in between, and weeks begin on Sunday.
 * `momentIn` turns it back into a moment; its own `toDate` gives a wrong one.
 */
export function clockIn(zone: string, when: When | null): Dayjs {
  if (typeof when === 'string' && !/(Z|[+-]\d\d:?\d\d)$/i.test(when)) return dayjs.utc(when)
  const time = dayjs(when).valueOf()
  return dayjs.utc(Number.isNaN(time) ? null : time + offsetIn(zone, time) * minute)
}

/** The moment at which a zone's clocks show this; for a time that the change of clocks skips, the one just after it. */
export function momentIn(zone: string, clock: Dayjs): Date {
  const shown = clock.valueOf()
  const guess = shown - offsetIn(zone, shown) * minute
  const offset = offsetIn(zone, guess)
  const time = shown - offset * minute
  return new Date(offsetIn(zone, time) === offset ? time : Math.max(guess, time))
}

/** Writes a clock's day and time with the language's names, by the date library's patterns. */
export function clockText(clock: Dayjs, pattern: string, language: Language): string {
  return clock.locale(language).format(pattern)
}

/** A clock's day, or its days up to another's, as people write them in their language: "5 de enero", "29.–30. Jan.". */
export function writtenDays(
  language: string,
  parts: Intl.DateTimeFormatOptions,
  clock: { valueOf(): number },
  last = clock,
): string {
  const { region } = grammarOf(language)
  const key = `${region} ${JSON.stringify(parts)}`
  const format = formats.get(key) ?? new Intl.DateTimeFormat(region, { timeZone: 'UTC', ...parts })
  formats.set(key, format)
  return format.formatRange(clock.valueOf(), last.valueOf())
}

/** Making one takes much longer than writing a date with it. */
const formats = new Map<string, Intl.DateTimeFormat>()

/** A whole day in words: "Monday 4 January", "lunes 4 de enero", "Montag, 4. Januar"; with its year if wanted. */
export function dayText(language: string, clock: { valueOf(): number }, year?: 'year'): string {
  const parts = { weekday: 'long', day: 'numeric', month: 'long', year: year && 'numeric' } as const
  const text = writtenDays(language, parts, clock)
  return grammarOf(language).commaAfterWeekday ? text : text.replace(',', '')
}

/** True for a date and for a text that names an existing day: "2025-02-31" does not. */
export function isValidDate({ date }: { date: When | null | undefined }): boolean {
  if (!date) return false
  const read = clockIn('UTC', date)
  const day = typeof date === 'string' && /^\d{4}-\d\d-\d\d/.exec(date)?.[0]
  return read.isValid() && (!day || dayjs.utc(day).format('YYYY-MM-DD') === day)
}

const words = (text: string) => text.split(' ')

/** Weeks begin on Sunday in every language, so that a week means the same to a browser and to the backend. */
const calendars = {
  en: {
    months: words('January February March April May June July August September October November December'),
    monthsShort: words('Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'),
    weekdays: words('Sunday Monday Tuesday Wednesday Thursday Friday Saturday'),
    weekdaysShort: words('Sun. Mon. Tue. Wed. Thu. Fri. Sat.'),
    weekdaysMin: words('Su Mo Tu We Th Fr Sa'),
    ordinal: (day: number) => (day > 10 && day < 14 ? 'th' : (['th', 'st', 'nd', 'rd'][day % 10] ?? 'th')),
  },
  es: {
    months: words('Enero Febrero Marzo Abril Mayo Junio Julio Agosto Septiembre Octubre Noviembre Diciembre'),
    monthsShort: words('Ene Feb Mar Abr May Jun Jul Ago Sep Oct Nov Dic'),
    weekdays: words('Domingo Lunes Martes Miércoles Jueves Viernes Sábado'),
    weekdaysShort: words('Dom. Lun. Mar. Mier. Jue. Vier. Sab.'),
    weekdaysMin: words('Do Lu Ma Mi Ju Vi Sa'),
    ordinal: () => 'º',
  },
  de: {
    months: words('Januar Februar März April Mai Juni Juli August September Oktober November Dezember'),
    monthsShort: words('Jan Feb Mär Apr Mai Jun Jul Aug Sept Okt Nov Dez'),
    weekdays: words('Sonntag Montag Dienstag Mittwoch Donnerstag Freitag Samstag'),
    weekdaysShort: words('Son. Mon. Die. Mit. Don. Fre. Sam.'),
    weekdaysMin: words('So Mo Di Mi Do Fr Sa'),
    ordinal: () => '.',
  },
} satisfies Record<Language, object>

for (const [name, { ordinal, ...names }] of Object.entries(calendars)) {
  const locale = {
    ...names,
    name,
    // The result is read as a pattern once more; the brackets keep its letters as they are.
    ordinal: (day: number) => `[${day}${ordinal(day)}]`,
    invalidDate: 'Invalid date',
    formats: {},
    relativeTime: {},
  }
  dayjs.locale(locale, undefined, true)
}
