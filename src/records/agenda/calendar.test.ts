/*
 * Checks filters, deletion by span, dates across time zones and the figures of a period against
 * one small agenda. The filter and deletion tests run the same `items` through selectors or
 * `deletableIn` and compare the ids that are left, so a change to an item can alter the expected
 * result of many rows. The last three tests build their own records from the same helpers.
 */
import { expect, test } from 'vitest'
import { matcher } from '@/store'
import type { Caller } from '../people/rights'
import { dayOfItem, deletableIn, itemReadIn } from './editing'
import { agendaSelectors, noAgendaChoices, type AgendaChoices } from './filter'
import type { AgendaKind, Booking, KindAndItem, LiveSession } from './items'
import { calendarFigures } from './sessionList'

/**
 * Hours past 23 run on into later days: `at(48)` is midnight UTC on 7 May.
 */
const at = (hour: number) => new Date(Date.UTC(2031, 4, 5, hour))

/**
 * By default an item is the leader's, at 10:00 UTC for an hour; `fields` override that. The cast
 * lets the other required fields be left out.
 */
const of = (kind: AgendaKind, _id: string, fields: object = {}) =>
  ({
    kind,
    item: { _id, owner: 'coach', team: 'coach', date: at(10), duration: 60, ...fields },
  }) as KindAndItem

/**
 * `payload` is what makes `isBirthday` true, while the filter goes by `type`, so both are needed.
 */
const birthday = {
  type: 'birthday',
  payload: {},
  allDay: true,
  date: at(0),
  professionals: ['coach', 'lukas'],
}

/**
 * The order counts, since the expected strings list ids in it. `live` has its tag by id and `old`
 * by name, so that both forms are tested.
 */
const items = [
  of('liveSession', 'yoga', {
    sessionType: 'face2face',
    public: true,
    limit: '',
    tags: 'public',
    repeatSession: 'a',
  }),
  of('liveSession', 'live', {
    sessionType: 'online',
    source: 'live',
    public: true,
    tags: ['t1'],
    useVoucher: true,
  }),
  of('liveSession', 'old', { sessionType: 'online', source: 'session', public: true, tags: ['gold'] }),
  of('liveSession', 'closed', {
    owner: 'lukas',
    public: false,
    categorySession: { _id: 'hiit' },
    date: at(11),
  }),
  of('calEventProf', 'staff', { owner: 'lukas', sessionType: 'online', repeatEvent: 'b' }),
  of('reminder', 'bills', { allDay: true, date: at(11) }),
  of('reminder', 'cake', birthday),
  of('privateEvent', 'doctor', { owner: 'lukas' }),
  of('privateEvent', 'lunch', { date: at(12) }),
]

const names = (found: KindAndItem[]) => found.map(({ item }) => item._id).join(' ')
const sessions: Partial<AgendaChoices> = { kinds: ['liveSession'] }
const gold = [{ _id: 't1', name: 'gold' }]

// The third column is whose calendars are shown, by default both. `staff` belongs to lukas yet
// passes for the coach alone, as meetings aren't filtered by owner. A voucher choice is ignored
// when only "no" is ticked for `bookable`, which leaves `closed` in.
test.each<[Partial<AgendaChoices>, string, string[]?]>([
  [{}, 'yoga live old closed staff bills cake doctor lunch'],
  [{ series: ['no'] }, 'live old closed bills cake doctor lunch'],
  [{ kinds: ['calEventProf'], venues: ['online'] }, 'staff', ['coach']],
  [{ kinds: ['reminder'] }, 'bills'],
  [{ kinds: ['birthday'], series: ['yes'] }, 'cake', ['lukas']],
  [{ kinds: ['reminder', 'birthday', 'privateEvent'] }, 'bills cake lunch', ['coach']],
  [{ ...sessions, venues: ['online'], sources: ['live'] }, 'live'],
  [{ ...sessions, venues: ['online', 'face2face'], sources: ['live'] }, 'yoga live old closed'],
  [{ ...sessions, types: [{ _id: 'hiit', name: { default: '' } }] }, 'closed'],
  [{ ...sessions, bookable: ['yes'] }, 'yoga live old'],
  [{ ...sessions, bookable: ['no'], voucher: ['yes'] }, 'closed'],
  [{ ...sessions, bookable: ['tags'], tags: gold }, 'live old'],
  [{ ...sessions, bookable: ['yes', 'tags'], tags: gold, voucher: ['no'] }, 'yoga old'],
])('the filter %j lets through %s', (choices, expected, owners = ['coach', 'lukas']) => {
  // A kind without a selector is hidden, so that is tested before `matcher` is called.
  const selectors = agendaSelectors({ ...noAgendaChoices(), ...choices }, owners)
  expect(names(items.filter(({ kind, item }) => selectors[kind] && matcher(selectors[kind])(item)))).toBe(
    expected,
  )
})

const member = (_id: string, role: string) =>
  ({
    user: { roles: [role] },
    professional: { _id, subscriptionData: { teamProfessional: 'coach' } },
  }) as Caller
const [coach, lukas] = [member('coach', 'professional'), member('lukas', 'collaborator')]
/**
 * The end is exclusive: `lunch`, at 12:00, stays.
 */
const hours = { start: at(10), end: at(12), allDay: false }
const days = { start: at(0), end: at(48), allDay: true }

// With only his own calendar shown, the leader also deletes `staff`, a meeting owned by lukas.
// `doctor` is left to lukas even when both calendars are marked, because private events are only
// their owner's to change.
test.each([
  ['the leader, of his own calendar', coach, hours, ['coach'], 'yoga live old staff'],
  ['the leader, of both', coach, days, ['coach', 'lukas'], 'yoga live old closed staff bills lunch'],
  ['a collaborator', lukas, days, ['coach', 'lukas'], 'closed staff doctor'],
])('what %s deletes with a span', (_, caller, span, calendars, expected) => {
  expect(names(deletableIn(span, items, calendars, caller))).toBe(expected)
})

test('a birthday is the same day in every zone, and nothing else is', () => {
  // Midnight UTC is still the evening of 4 May in Mexico City.
  const inMexico = (fields: object) => dayOfItem('America/Mexico_City', of('reminder', '', fields).item)
  expect([inMexico(birthday), inMexico({ date: at(0) })]).toEqual(['2031-05-05', '2031-05-04'])
})

test('a reminder for a whole day stands at its noon for whoever reads it, and a birthday stays at midnight', () => {
  const inAuckland = (fields: object) => itemReadIn('Pacific/Auckland', of('reminder', '', fields).item).date
  // Noon in Auckland on 5 May is midnight UTC, so both dates come out as `at(0)`, but only the
  // reminder's has shifted.
  expect([{ date: at(12), allDay: true }, birthday].map(inAuckland)).toEqual([at(0), at(0)])
})

test('a period counts who came and who pays with a voucher, but nobody who has cancelled', () => {
  const booking = (fields: Partial<Booking>) => ({ bookedBy: 'client', canceled: false, ...fields })
  const sessions = [
    {
      date: at(9),
      participants: ['a', 'b', 'c'],
      participantsLog: [
        booking({ assistance: true }),
        booking({ bookedBy: 'professional', assistance: true }),
        booking({}),
        booking({ canceled: true, assistance: true }),
      ],
      clientsQueue: ['d'],
      useVoucher: true,
    },
    { date: at(9), participants: [], participantsLog: [booking({})], clientsQueue: [] },
    { date: at(11), participants: ['a'], participantsLog: [booking({})], clientsQueue: [] },
  ] as object[] as LiveSession[]
  // Booked goes by `participants`, 3 + 0 + 1 = 4, so the second session's log entry adds nothing.
  // The cancelled entry marked as attended is left out of the 2.
  expect(calendarFigures(sessions, 2, at(12))).toEqual({
    total: 5,
    queue: 1,
    attendance: '50%',
    attended: '(2/4)',
    booked: 4,
    canceled: 1,
    redeemed: 2,
  })
  // Nobody has missed what is still to come.
  expect(calendarFigures(sessions, 2, at(10))).toMatchObject({ total: 5, attended: '(2/3)', booked: 4 })
  // Without bookings the share is 0%, not the NaN of 0 / 0.
  expect(calendarFigures([], 0, at(12))).toMatchObject({ total: 0, attendance: '0%', attended: '(0/0)' })
})
