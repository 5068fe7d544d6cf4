/*
 * Checks which vouchers count as current, which can still pay, when a plan stops their renewal and
 * in what order they pay for a session. Most cases start from one default voucher with 8 unused
 * sessions and change only the fields that matter. The time and the zone are always passed in,
 * because days and moments of expiry differ between zones.
 */
import { expect, test } from 'vitest'
import { clockIn, momentIn } from '../figures/dates'
import type { Client } from '../people'
import {
  endsBeforeRenewal,
  expiryDay,
  expiryFrom,
  isActiveVoucher,
  isUsable,
  vouchersForBooking,
  type SessionVoucher,
} from '.'

const now = new Date('2027-04-09T10:00Z')
const at = (moment: string) => new Date(moment)

function voucher(fields: Partial<SessionVoucher>): SessionVoucher {
  // Rows with expirationDays count from here: 30 days end on 9 April at 12:00, two hours after
  // now, and 29 days ended on 8 April.
  const stamps = { createdAt: at('2027-03-10T12:00Z'), updatedAt: now }
  return {
    id: 'a',
    name: 'Pack',
    sessions: '8',
    consumedSessions: 0,
    visibleToClients: true,
    ...stamps,
    ...fields,
  }
}

// The first boolean is for isActiveVoucher, which compares calendar days, the second for isUsable,
// which compares moments. A voucher that ends tonight has therefore left the current ones but
// still pays. A chosen day is stored as midnight UTC and ends as that day begins, so with today's
// date both are false.
test.each<[string, Partial<SessionVoucher>, boolean, boolean]>([
  ['one session left', { consumedSessions: 7 }, true, true],
  ['used up, its sessions a text', { consumedSessions: 8, expirationDate: at('2028-01-01') }, false, false],
  ['sent to the history', { goToHistory: true }, false, false],
  ['ends tonight', { expirationDate: at('2027-04-09T23:59:59.999Z') }, false, true],
  ['the chosen day is today', { expirationDate: at('2027-04-09') }, false, false],
  ['the chosen day is tomorrow', { expirationDate: at('2027-04-10') }, true, true],
  ['its days end in two hours', { expirationDays: '30' }, false, true],
  ['its days ended yesterday', { expirationDays: 29 }, false, false],
])('%s', (_, fields, active, usable) => {
  expect(isActiveVoucher(voucher(fields), 'UTC', now)).toBe(active)
  expect(isUsable(voucher(fields), 'UTC', now)).toBe(usable)
})

test.each(['America/Mexico_City', 'UTC', 'Asia/Tokyo'])(
  'the expiry day is the one that was meant in %s',
  (zone) => {
    const renew = { renewEveryNumber: '1', renewPeriod: 'months', renewOn: '31' } as const
    // A month after 20 January lies in February, where day 31 is cut to 28. The voucher ends a
    // millisecond before the 28th begins in the zone, so its expiry day is the 27th.
    const expirationDate = expiryFrom({ renew }, zone, at('2027-01-20T10:00Z'))
    expect(expiryDay({ expirationDate }, zone)).toBe('2027-02-27')
    expect(expiryDay({ expirationDate: at('2027-05-15') }, zone)).toBe('2027-05-15')
    // An hour before the chosen day begins in the zone. Read as a plain instant, midnight UTC
    // would be 18:00 on the 14th in Mexico City, and the voucher would have run out by now.
    const lastEvening = momentIn(zone, clockIn(zone, '2027-05-14T23:00'))
    expect(isUsable(voucher({ expirationDate: at('2027-05-15') }), zone, lastEvening)).toBe(true)
  },
)

// The expiry is the last millisecond of 14 April, and a day later is the end of the 15th. A
// cancelled plan paid until 09:00 on the 15th falls short of that, one paid until the 16th
// doesn't.
test.each<[string, Partial<Client['subscriptionData']>, boolean]>([
  ['goes on', {}, false],
  ['is cancelled, and ends on the day of the renewal', { cancel_at_period_end: true }, true],
  [
    'is cancelled, and ends later',
    { cancel_at_period_end: true, current_period_end: at('2027-04-16T09:00Z') },
    false,
  ],
  ['ends with the client’s last day, before the renewal', { archivedAt: at('2027-04-12T12:00Z') }, true],
  [
    'ends with the client’s last day, between renewal and payment',
    { archivedAt: at('2027-04-17T12:00Z'), current_period_end: at('2027-04-20T09:00Z') },
    false,
  ],
  ['ends with the client’s last day, months later', { archivedAt: at('2027-07-01T12:00Z') }, false],
  [
    'goes on, though an automation archives the client',
    { archivedAt: at('2027-04-12T12:00Z'), archivedByAutomation: true },
    false,
  ],
])('a voucher is renewed on 15 April, and its plan %s', (_, plan, ends) => {
  const ofPlan = { seriesId: 'series', generatedBy: 'SUBPLAN' } as const
  // The newest voucher has to come first in the list, since the first one of a series is taken as
  // its latest.
  const current = voucher({ ...ofPlan, expirationDate: at('2027-04-14T23:59:59.999Z') })
  const former = voucher({ ...ofPlan, id: 'b', expirationDate: at('2027-03-14T23:59:59.999Z') })
  const subscriptionData = {
    current_period_end: at('2027-04-15T09:00Z'),
    sessionVouchers: [current, former],
    ...plan,
  }
  // The older voucher gets the same answer, because the expiry is looked up through the series and
  // not read from the voucher passed in.
  for (const held of [current, former])
    expect(endsBeforeRenewal({ subscriptionData } as Client, held, 'UTC')).toBe(ends)
  // Without the mark of a plan the answer is false in every row, even where the plan ends.
  expect(
    endsBeforeRenewal({ subscriptionData } as Client, { ...current, generatedBy: undefined }, 'UTC'),
  ).toBe(false)
})

// With a type, the matching vouchers are reversed and those without a list follow in their given
// order. Without a type, every usable voucher stays where it was.
test.each([
  ['yoga', ['oldYoga', 'newYoga', 'newAny', 'oldAny']],
  [undefined, ['newAny', 'newYoga', 'boxing', 'none', 'oldYoga', 'oldAny']],
])('a session of the type %s is paid with %j', (type, expected) => {
  // Called without types this gives an empty list, not a missing one, so "none" pays only for
  // sessions that have no type.
  const limited = (id: string, ...types: string[]) =>
    voucher({ id, categorySession: types.map((_id) => ({ _id, name: { default: _id } })) })
  const vouchers = [
    voucher({ id: 'newAny' }),
    limited('newYoga', 'yoga'),
    limited('boxing', 'boxing'),
    limited('none'),
    limited('oldYoga', 'boxing', 'yoga'),
    voucher({ id: 'empty', consumedSessions: 8 }),
    voucher({ id: 'oldAny' }),
  ]
  expect(vouchersForBooking(vouchers, type, 'UTC', now).map(({ id }) => id)).toEqual(expected)
})
