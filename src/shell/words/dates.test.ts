// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { computed } from 'vue'
import { applyLanguage } from '@/shell/language'
import * as dates from './dates'
import { getDurationString, timeSinceDateInString } from './elapsed'

/**
 * In New York this is still 19:00 on 9 March, so the UTC day and the local day differ.
 */
const midnight = new Date('2024-03-10T00:00:00Z')

beforeEach(async () => {
  // Only `Date` is faked. Real timers keep running, so loading a language cannot get stuck on one.
  // The time is 11:00 in New York.
  vi.useFakeTimers({ now: new Date('2024-03-10T15:00:00Z'), toFake: ['Date'] })
  await applyLanguage('en')
  dates.updateTimeZoneGlobally('America/New_York')
})
afterEach(() => vi.useRealTimers())

test('a day is the same everywhere, a moment goes by the zone', () => {
  const { dayDashed, dateDashed, dateAndHour, dayLong } = dates
  expect(dayDashed(midnight)).toBe('10-03-2024')
  expect(dateDashed(midnight)).toBe('09-03-2024')
  expect(dateAndHour(midnight)).toBe('09-03-2024 19:00')
  expect(dayLong('2024-03-10')).toBe('10 March 2024')

  // Madrid is one hour ahead of UTC in winter, so the moment moves to 01:00 while the stored day
  // stays the same.
  dates.updateTimeZoneGlobally('Europe/Madrid')
  expect(dayDashed(midnight)).toBe('10-03-2024')
  expect(dateAndHour(midnight)).toBe('10-03-2024 01:00')
})

test('a missing date is empty, invalid or now, as each pattern has it', () => {
  const { dayDashed, dayKey, dayLong } = dates
  // `dayKey` is not wrapped in `orEmpty`, so null reaches the formatter. Only `undefined` triggers
  // the default of now.
  expect([dayDashed(null), dayLong('soon'), dayKey(null)]).toEqual(['', '', 'Invalid date'])
  expect(dayKey()).toBe('2024-03-10')
})

test('names follow the language', async () => {
  const monday = new Date('2026-01-05T14:30:00Z')
  // A computed value shows that the text depends on the language reactively: it is not called
  // again by hand after the switch.
  const shown = computed(() => dates.dateBrief(monday))
  expect(shown.value).toBe('05 Jan 26')
  await applyLanguage('es')
  expect(shown.value).toBe('05 ene 26')
})

test.each([
  ['en', 'Monday 5 January 2026', '5 Jan', '5 January', '5 January 2026', '5 January at 09:30'],
  ['es', 'Lunes 5 de enero de 2026', '5 ene', '5 de enero', '5 de enero de 2026', '5 de enero a las 09:30'],
  ['de', 'Montag, 5. Januar 2026', '5. Jan.', '5. Januar', '5. Januar 2026', '5. Januar um 09:30'],
])('days in words, as people write them: %s', async (language, day, short, dayMonth, date, moment) => {
  // 14:30 UTC is 09:30 in New York, the time expected in the last column.
  const monday = new Date('2026-01-05T14:30:00Z')
  await applyLanguage(language)
  expect(dates.dateHeading(monday, 'year')).toBe(day)
  expect(dates.dateMonthShort(monday)).toBe(short)
  expect(dates.dateMonth(monday)).toBe(dayMonth)
  expect(dates.dateLong(monday)).toBe(date)
  expect(dates.writtenMoment(monday)).toBe(moment)
})

test('a zone that does not exist changes nothing', () => {
  expect(() => dates.updateTimeZoneGlobally('Mars/Olympus')).toThrow(
    'The timeZone: Mars/Olympus is not valid',
  )
  // The name is checked before it is assigned, so the zone from `beforeEach` remains.
  expect(dates.getTimeZone()).toBe('America/New_York')
})

test('only what is kept as a day is read as one', () => {
  expect(dates.dayHeading(midnight)).toBe('Sunday 10 March')
  expect(dates.dateHeading(midnight)).toBe('Saturday 9 March')
})

// Going back a day keeps the clock time, not 24 hours: 11:00 on 10 March is 15:00 UTC, but 11:00
// on 9 March is 16:00 UTC.
test('days before and after today', () => {
  // The clocks went forward in the night before.
  expect(dates.getLastDays(1)).toEqual(new Date('2024-03-09T16:00:00Z'))
  expect(dates.getTodayMinDate()).toBe('2024-03-11')
})

describe('how long', () => {
  // 90 seconds hold one whole minute, and 49 hours two whole days. A date in the future gives
  // negative counts, so no unit fits.
  test.each([
    ['2024-03-10T14:58:30Z', '1 minute ago'],
    ['2024-03-08T14:00:00Z', '2 days ago'],
    ['2024-03-11T14:00:00Z', 'No activity yet'],
  ])('since %s', (date, expected) => {
    expect(timeSinceDateInString(new Date(date))).toBe(expected)
  })

  // Fractions of a minute are cut off, not rounded: 45.7 becomes 45.
  test.each([
    [90, '1h 30min'],
    ['125', '2h 5min'],
    [45.7, '0h 45min'],
    ['abc', ''],
    [undefined, ''],
  ])('%s minutes are', (minutes, expected) => {
    expect(getDurationString(minutes)).toBe(expected)
  })
})
