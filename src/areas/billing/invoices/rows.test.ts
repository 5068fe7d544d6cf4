/*
 * Checks that an invoice's day follows its time zone, and falls back to UTC.
 */
import { expect, test } from 'vitest'
import { toSeconds, type Invoice } from '@/records/sales/provider'
import { dayOf } from './rows'

test.each([
  ['a sale has the day of its time zone', 'Europe/Madrid', '2042-06-01'],
  ['a sale without one has the day in UTC', undefined, '2042-05-31'],
  ['a sale whose time zone the browser doesn’t know has it too', 'Europe/Newtown', '2042-05-31'],
])('an invoice for %s', (_, time_zone, day) => {
  // In Madrid's summer time this is midnight on 1 June.
  const created = toSeconds(new Date('2042-05-31T22:00Z'))
  expect(dayOf({ created, time_zone } as Invoice)).toBe(day)
})
