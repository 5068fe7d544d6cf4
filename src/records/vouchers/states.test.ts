import { expect, test } from 'vitest'
import { clockIn, momentIn } from '../figures/dates'
import { expiryDay, expiryFrom, isActiveVoucher, isUsable, vouchersForBooking, type SessionVoucher } from '.'

const now = new Date('2027-04-09T10:00Z')
const at = (moment: string) => new Date(moment)

function voucher(fields: Partial<SessionVoucher>): SessionVoucher {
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
    const expirationDate = expiryFrom({ renew }, zone, at('2027-01-20T10:00Z'))
    expect(expiryDay({ expirationDate }, zone)).toBe('2027-02-27')
    expect(expiryDay({ expirationDate: at('2027-05-15') }, zone)).toBe('2027-05-15')
    const lastEvening = momentIn(zone, clockIn(zone, '2027-05-14T23:00'))
    expect(isUsable(voucher({ expirationDate: at('2027-05-15') }), zone, lastEvening)).toBe(true)
  },
)

test.each([
  ['yoga', ['oldYoga', 'newYoga', 'newAny', 'oldAny']],
  [undefined, ['newAny', 'newYoga', 'boxing', 'none', 'oldYoga', 'oldAny']],
])('a session of the type %s is paid with %j', (type, expected) => {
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
