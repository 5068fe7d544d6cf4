/*
 * Supplies weekday and month names in a chosen language, and puts stored repetitions into words.
 * The key lists are turned into functions that translate at each call, so no name is kept from an
 * earlier language. Position carries the meaning in all of these lists, so their order must not
 * change.
 */
import { getAppliedLanguage, t } from '@/shell/language'
import type { Language } from '@/texts'
import { grammarOf } from '@/texts/grammar'

/**
 * Sunday has index 0, the same numbering as `Date.getDay()`.
 */
const shortDays = [
  'dashboard.calendar.SUNDAY',
  'dashboard.calendar.MONDAY',
  'dashboard.calendar.TUESDAY',
  'dashboard.calendar.WEDNESDAY',
  'dashboard.calendar.THURSDAY',
  'dashboard.calendar.FRIDAY',
  'dashboard.calendar.SATURDAY',
]
const longDays = [
  'dashboard.calendar.SUNDAYLARGE',
  'dashboard.calendar.MONDAYLARGE',
  'dashboard.calendar.TUESDAYLARGE',
  'dashboard.calendar.WEDNESDAYLARGE',
  'dashboard.calendar.THURSDAYLARGE',
  'dashboard.calendar.FRIDAYSLARGE',
  'dashboard.calendar.SATURDAYLARGE',
]
/**
 * January has index 0, as in `Date.getMonth()`.
 */
const months = [
  'dashboard.calendar.JANUARY',
  'dashboard.calendar.FEBRUARY',
  'dashboard.calendar.MARCH',
  'dashboard.calendar.APRIL',
  'dashboard.calendar.MAY',
  'dashboard.calendar.JUNE',
  'dashboard.calendar.JULY',
  'dashboard.calendar.AGOUST',
  'dashboard.calendar.SEPTEMBER',
  'dashboard.calendar.OCTOBER',
  'dashboard.calendar.NOVEMBER',
  'dashboard.calendar.DECEMBER',
]
/**
 * Without a language, `t` receives `undefined` and uses the current one.
 */
const inLanguage = (keys: string[]) => (language?: Language) => keys.map((key) => t(key, undefined, language))

/** The names of the weekdays, beginning with Sunday. */
export const getDayWeekShort = inLanguage(shortDays)
export const getDayWeek = inLanguage(longDays)
export const getMonthNames = inLanguage(months)

/** The short name of a weekday: "Tue", "Mar", "Di". */
export const shortenedDay = (name: string) => name.slice(0, grammarOf(getAppliedLanguage()).weekdayLetters)

/** Writes a stored repetition in words: "L,X 31/12/2025" becomes "Monday, Wednesday until 31/12/2025". */
export function translateRepeatDays(repetition: string): string {
  const parts = repetition.split(' ')
  const names = t('clients.clientside.nutrition.SCHEDULEDDAYS').split(',')
  // The position of a letter picks the name: "X" is at 3, so the translated list must also begin
  // with Sunday. An unknown letter gives index -1 and an empty name.
  const days = parts[0]!.split(',').map((letter) => names['DLMXJVS'.indexOf(letter)] ?? '')
  return t('clients.clientside.planification.TO', { days: days.join(', '), end: parts.at(-1) })
}
