/*
 * Checks how moments become wall clocks and back, how days are named, which dates count as valid
 * and how time zones are listed. The moments are fixed, so neither today's date nor the machine's
 * own zone changes a result.
 */
import { describe, expect, test } from 'vitest'
import { clockIn, clockText, isValidDate, momentIn } from './dates'
import { generateListTimezones, isTimeZone } from './timeZones'

const at = (text: string) => new Date(text)

describe('a clock', () => {
  // A text ending in Z or an offset is a moment, and the zone's offset is added: 23:30Z plus 60
  // minutes shows 00:30 in Madrid.
  test.each([
    ['Europe/Madrid', at('2024-03-10T23:30:00Z'), '2024-03-11 00:30'],
    ['America/New_York', at('2024-03-10T00:00:00Z'), '2024-03-09 19:00'],
    ['Asia/Kolkata', at('2024-07-01T20:00:00Z'), '2024-07-02 01:30'],
    ['UTC', '2024-03-10T01:00:00+02:00', '2024-03-09 23:00'],
    // Without a zone, a text says what the clock shows.
    ['America/New_York', '2024-03-10', '2024-03-10 00:00'],
    ['America/New_York', '2024-03-10T08:15', '2024-03-10 08:15'],
    ['Europe/Madrid', null, 'Invalid date'],
    ['Europe/Madrid', 'soon', 'Invalid date'],
  ])('in %s at %s shows %s', (zone, when, expected) => {
    expect(clockIn(zone, when).format('YYYY-MM-DD HH:mm')).toBe(expected)
  })

  // For a skipped time, the later of two candidates must win. For 02:30 in Madrid the first guess
  // is 00:30Z and the corrected time 01:30Z; for midnight in Santiago they are 04:00Z and 03:00Z.
  test.each([
    ['noon stays noon when summer begins', 'Europe/Madrid', '2024-03-30 12:00', 1, '2024-03-31T10:00:00Z'],
    ['noon stays noon when summer ends', 'America/New_York', '2024-11-02 12:00', 1, '2024-11-03T17:00:00Z'],
    ['a skipped time gives the next one', 'Europe/Madrid', '2024-03-30 02:30', 1, '2024-03-31T01:30:00Z'],
    ['a day may begin at one o’clock', 'America/Santiago', '2024-09-07 00:00', 1, '2024-09-08T04:00:00Z'],
    ['days count back too', 'Australia/Sydney', '2024-10-07 09:00', -2, '2024-10-04T23:00:00Z'],
  ])('%s', (_, zone, from, days, expected) => {
    expect(momentIn(zone, clockIn(zone, from).add(days, 'day'))).toEqual(at(expected))
  })
})

test.each([
  ['en', 'Sunday 10th March 2024, Sun. Su Mar'],
  ['es', 'Domingo 10º Marzo 2024, Dom. Do Mar'],
  ['de', 'Sonntag 10. März 2024, Son. So Mär'],
] as const)('names of days and months in %s', (language, expected) => {
  expect(clockText(clockIn('UTC', '2024-03-10'), 'dddd Do MMMM YYYY, ddd dd MMM', language)).toBe(expected)
})

test('English ordinals', () => {
  // 11 to 13 take "th" in spite of their last digit; 4 and 30 fall back to it.
  const days = [1, 2, 3, 4, 11, 12, 13, 21, 22, 23, 30].map((day) =>
    clockText(clockIn('UTC', '2024-01-01').date(day), 'Do', 'en'),
  )
  expect(days.join(' ')).toBe('1st 2nd 3rd 4th 11th 12th 13th 21st 22nd 23rd 30th')
})

// A day that does not exist rolls over when parsed: 2025-02-29 becomes 1 March, which no longer
// matches the text.
test.each([
  ['2024-02-29', true],
  ['2025-02-29', false],
  ['2025-13-01', false],
  ['tomorrow', false],
  ['', false],
  [undefined, false],
  [new Date(NaN), false],
  [at('2024-02-29T10:00:00Z'), true],
])('%s is a valid date: %s', (date, expected) => {
  expect(isValidDate({ date })).toBe(expected)
})

describe('time zones', () => {
  test.each([
    ['Europe/Madrid', true],
    ['UTC', true],
    ['US/Pacific', true],
    ['Asia/Calcutta', true],
    ['Mars/Olympus', false],
    ['', false],
  ])('%s is one: %s', (name, expected) => {
    expect(isTimeZone(name)).toBe(expected)
  })

  test('are listed by place, with the offset of the moment', () => {
    // The moment lies in July because Madrid would have +01:00 in winter.
    const zones = generateListTimezones(at('2024-07-01T00:00:00Z'))
    const find = (tz: string) => zones.find((zone) => zone.tz === tz)
    expect(find('America/Argentina/Buenos_Aires')).toEqual({
      tz: 'America/Argentina/Buenos_Aires',
      name: 'Buenos Aires',
      timeZone: '-03:00',
      offset: -180,
    })
    expect(find('Europe/Madrid')).toMatchObject({ timeZone: '+02:00', offset: 120 })
    expect(find('Asia/Kolkata')).toMatchObject({ timeZone: '+05:30' })
    expect(zones.filter(({ tz }) => tz.includes('Etc'))).toEqual([])
    // Replacing former names by present ones can give a name twice, so duplicates must go.
    expect(new Set(zones.map(({ tz }) => tz)).size).toBe(zones.length)
  })
})
