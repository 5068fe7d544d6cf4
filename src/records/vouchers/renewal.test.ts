/*
 * Checks the renewal rules against exact instants; the current time is passed in, so the results
 * don't depend on when the tests run.
 */
import { expect, test } from 'vitest'
import { getNextVoucherRenewDate, wholePeriodEnd, type VoucherRenewal } from '.'

/**
 * The numbers come partly as text, since a rule may hold either and the code converts them with
 * Number.
 */
const monthly = (renewOn: string): VoucherRenewal => ({ renewEveryNumber: 1, renewPeriod: 'months', renewOn })
const weekly = (renewOn: number): VoucherRenewal => ({ renewEveryNumber: '1', renewPeriod: 'weeks', renewOn })

// On 1 March a month later is 1 April, which is moved back so that day 31 falls in March. From 2
// March it stays in April, where 31 is cut to 30.
test.each([
  [
    'the end of this month, bought on its first day',
    monthly('31'),
    'UTC',
    '2024-03-01T10:00Z',
    '2024-03-31T00:00Z',
  ],
  ['the last day of a shorter month', monthly('31'), 'UTC', '2024-03-02T10:00Z', '2024-04-30T00:00Z'],
  ['midnight of the time zone', monthly('5'), 'Europe/Madrid', '2024-03-02T10:00Z', '2024-04-04T22:00Z'],
  [
    'the first by the calendar of the zone',
    monthly('30'),
    'Asia/Tokyo',
    '2024-02-29T20:00Z',
    '2024-03-29T15:00Z',
  ],
  // 2024-03-10 is a Sunday: a week later begins the week in which Tuesday is the 19th.
  ['a weekday, from Sunday', weekly(2), 'UTC', '2024-03-10T10:00Z', '2024-03-19T00:00Z'],
  ['a Sunday', weekly(0), 'America/New_York', '2024-03-06T10:00Z', '2024-03-10T05:00Z'],
])('a voucher renews at %s', (_, renew, zone, now, expected) => {
  expect(getNextVoucherRenewDate(renew, zone, new Date(now)).nextDate).toEqual(new Date(expected))
})

test('renewing ends after the time that was agreed, or two years', () => {
  const now = new Date('2024-03-01T10:00Z')
  const until = (renew: VoucherRenewal) => getNextVoucherRenewDate(renew, 'UTC', now).until
  expect(until(monthly('1'))).toEqual(new Date('2026-03-01T10:00Z'))
  expect(until({ ...monthly('1'), renewForNumber: '3', renewForPeriod: 'months' })).toEqual(
    new Date('2024-06-01T10:00Z'),
  )
})

// 12 March plus a month is 12 April, and the day before it is the 11th. From day 30 on, the date
// first moves to the end of April, which gives the 29th.
test.each([
  ['5', '2024-04-11'],
  ['30', '2024-04-29'],
])('a whole month from 12 March, renewing on day %s, ends with %s', (renewOn, lastDay) => {
  const renew = { renewEveryNumber: 1, renewPeriod: 'months', renewOn } as const
  expect(wholePeriodEnd(renew, 'UTC', new Date('2024-03-12T12:00Z'))).toEqual(
    new Date(`${lastDay}T23:59:59.999Z`),
  )
})
