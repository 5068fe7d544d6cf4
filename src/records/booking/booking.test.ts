/*
 * Covers the rules of booking: which starts an offer has free, faults in a day's slots and the
 * next slot proposed, the state of a session, audiences by tag, and the names shown for attendees.
 * Days and times are written as short texts, which the helpers below turn into dates and slots.
 */
import { describe, expect, test } from 'vitest'
import { nextSlot, slotFault, type AvailabilitySlot } from '../agenda'
import { DEFAULT_BOOKING_PREFERENCES, type BookingPreferences } from '../settings/preferences'
import { attendeeName, freeSlots, isInAudience, stateOfSession } from '.'

/**
 * The "Z" fixes the text to UTC, so the results don't depend on the machine's zone.
 */
const at = (utc: string) => new Date(`${utc}Z`)
/**
 * Cuts "09:00-10:45" by position. An empty text matches nothing and gives no slots.
 */
const slots = (text: string): AvailabilitySlot[] =>
  (text.match(/\S+/g) ?? []).map((one) => ({ start: one.slice(0, 5), end: one.slice(6) }))
const length = (number?: number) => (number ? { number, type: 'preset' as const } : undefined)

// Madrid is an hour ahead of UTC in winter, so an offer from 09:00 is expected from 08:00.
describe('free slots, in UTC, of an offer in Madrid', () => {
  interface Case {
    day?: string
    /** The hour of that day at which the offer ends; without it, two days later. */
    until?: number
    /**
     * On Madrid's clock, whereas `taken` and `now` are in UTC.
     */
    hours?: string
    minutes?: number
    /**
     * With 15 minutes on either side, a half-hour at 09:00 keeps 08:45 to 09:45 busy. That meets
     * 08:40-08:50, and so does the one at 08:00; only 10:00 is left.
     */
    before?: number
    after?: number
    taken?: string
    /**
     * 22:00 on the 7th is 23:00 in Madrid, still the 7th, so a week ahead ends with the 14th and
     * the 15th stays closed.
     */
    now?: string
    preferences?: Partial<BookingPreferences>
  }

  // prettier-ignore
  test.each<[string, Case, string]>([
    ['begin at round times', { minutes: 50 }, '08:00 09:00 10:00'],
    ['end within the hours, though their buffer may not', { hours: '09:00-10:45', minutes: 45, after: 10 }, '08:00 09:00'],
    ['touch what is taken', { taken: '09:00-10:00' }, '08:00 10:00'],
    ['keep their buffers from it', { minutes: 30, before: 15, after: 15, taken: '08:40-08:50' }, '10:00'],
    ['have not begun', { now: '2030-01-15T09:00' }, '10:00'],
    ['keep to the deadline', { now: '2030-01-15T07:00', preferences: { limitTimeToSchedule: true, minutesLimitSchedule: 120 } }, '10:00'],
    ['open a week ahead', { now: '2030-01-08T06:00', preferences: { bookSince: 'week' } }, '08:00 09:00 10:00'],
    ['and no earlier', { now: '2030-01-07T22:00', preferences: { bookSince: 'week' } }, ''],
    ['last until the evening of the last day', { until: 12, hours: '20:00-23:00' }, '19:00 20:00 21:00'],
    ['leave out the hour that the clocks skip', { day: '2030-03-31', hours: '01:00-05:00' }, '00:00 01:00 02:00'],
    ['offer the hour that they repeat once', { day: '2030-10-27', hours: '01:00-04:00' }, '23:00 01:00 02:00'],
  ])('%s', (_, { day = '2030-01-15', until = 48, hours = '09:00-12:00', taken = '', now = '2030-01-01T00:00', ...more }, expected) => {
    // Counts from Monday as 0, while `getUTCDay` has Sunday as 0: a Tuesday gives (2 + 6) % 7 = 1.
    const weekday = (at(`${day}T12:00`).getUTCDay() + 6) % 7
    const around = (hours: number) => new Date(at(`${day}T00:00`).getTime() + hours * 3_600_000)
    // The offer spans less than a week and only this weekday is selected, so the starts of a
    // single day come out.
    const offer = {
      date: { type: 'datesInterval' as const, dates: { startDate: around(-48), endDate: around(until) } },
      duration: length(more.minutes ?? 60)!,
      durationBefore: length(more.before),
      durationAfter: length(more.after),
      slots: [0, 1, 2, 3, 4, 5, 6].map((position) => ({ position, name: '', selected: position === weekday, slots: slots(hours) })),
    }
    const free = freeSlots(offer, {
      zone: 'Europe/Madrid',
      now: at(now),
      preferences: { ...DEFAULT_BOOKING_PREFERENCES, ...more.preferences },
      taken: slots(taken).map(({ start, end }) => ({ start: at(`${day}T${start}`), end: at(`${day}T${end}`) })),
    })
    // Drops the date: the 23:00 in the October row lies on the evening before in UTC.
    expect(free.map((date) => date.toISOString().slice(11, 16)).join(' ')).toBe(expected)
  })
})

// Touching slots are sound, but one shared minute marks both.
test.each([
  ['09:00-10:00 10:00-11:00', [undefined, undefined]],
  ['09:00-10:01 10:00-11:00', ['overlaps', 'overlaps']],
  ['09:00-09:00 12:00-11:00', ['empty', 'backwards']],
])('the faults of %s', (day, faults) => {
  expect(slots(day).map((_, place, all) => slotFault(all, place))).toEqual(faults)
})

// Hours wrap at midnight: after 22:30 would come 23:30-00:30, which runs backwards, so there is
// none. After 23:30 would come 00:30-01:30, which overlaps the slot from 01:00.
test.each([
  ['', '08:00-09:00'],
  ['08:00-08:30', '09:30-10:30'],
  ['23:00-23:15', '00:15-01:15'],
  ['21:00-22:30', ''],
  ['01:00-05:00 23:00-23:30', ''],
])('after "%s" comes "%s"', (day, next) => expect(nextSlot(slots(day))).toEqual(slots(next)[0]))

// Both ends count as the session itself; it is past only a millisecond after eleven.
test.each([
  ['09:54:59', 'FUTURE'],
  ['09:55:00', 'ABOUTSTART'],
  ['10:00:00', 'CURRENTLY'],
  ['11:00:00', 'CURRENTLY'],
  ['11:00:00.001', 'PAST'],
])('at %s a session from ten to eleven is %s', (time, state) => {
  expect(stateOfSession({ date: at('2030-01-15T10:00'), duration: 60 }, at(`2030-01-15T${time}`))).toBe(state)
})

test.each([
  [['goldId', 'early'], 'or', true],
  [['goldId', 'early'], 'and', false],
  [['gold'], 'and', true],
  [[], 'and', false],
] as const)('a client tagged gold, and the audience %j with "%s"', (tags, tagsLogic, belongs) => {
  // Only "goldId" is a known id; "gold" finds no name and is compared as it stands.
  const nameOf = (id: string) => (id === 'goldId' ? 'gold' : undefined)
  expect(isInAudience({ tags: [...tags], tagsLogic }, ['gold'], nameOf)).toBe(belongs)
})

test.each([
  [{ nickName: 'Annie', surname: 'Ruiz' }, 'Annie'],
  [{ surname: 'de Vries' }, 'Ana D.'],
  [{ surname: '' }, 'Ana'],
  [{ name: 'ANA', surname: 'RUIZ' }, 'Ana R.'],
])('%j is called %s', (names, called) => {
  // The row's names replace the defaults, so a row without a `name` is about Ana.
  expect(attendeeName({ personalData: { name: 'Ana', email: '', ...names } })).toBe(called)
})
