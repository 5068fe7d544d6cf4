/*
 * Checks three rules of selling: on which day a purchase begins, when an expired voucher takes a
 * product off sale, and to which host a sign-up link leads. Each table row is one case, and the
 * moments are picked close to midnight where the time zone matters.
 */
import { expect, test } from 'vitest'
import { clockIn } from '../figures/dates'
import type { Professional } from '../people'
import { isExpiredProduct, signUpLinkOf, startDayOf, type Offer, type StartChoice } from '.'

// A Monday purchase waits a full week: on 25 January (8 - 1) % 7 is 0, so 7 days are added. With
// `dayMonth`, a day already past moves to the next month and is cut to its length: the 30th,
// bought on 31 January, becomes 28 February.
test.each<[string, StartChoice, number | undefined, string]>([
  ['2027-01-20', 'buyDaySP', undefined, '2027-01-20'],
  ['2027-01-31', 'nextDayP', undefined, '2027-02-01'],
  ['2027-01-24', 'nextMondaySP', undefined, '2027-01-25'],
  ['2027-01-25', 'nextMondayP', undefined, '2027-02-01'],
  ['2027-01-20', 'dayMonth', 20, '2027-01-20'],
  ['2027-01-20', 'dayMonth', 5, '2027-02-05'],
  ['2027-01-31', 'dayMonth', 30, '2027-02-28'],
])('bought on %s, %s %s begins on %s', (bought, choice, dayOfMonth, expected) => {
  const today = clockIn('Europe/Madrid', new Date(`${bought}T22:30Z`))
  expect(startDayOf(today, choice, dayOfMonth).format('YYYY-MM-DD')).toBe(expected)
})

test.each([
  [{ expirationDate: '2027-04-09' }, true],
  [{ expirationDate: '2027-04-10' }, false],
  [{ expirationDays: 30 }, false],
  [{ renew: { renewOn: 1 }, expirationDate: '2027-04-09' }, false],
])(
  'a product that was made in January with the voucher %j has expired on 9 April: %s',
  (validity, expected) => {
    // `createdAt` is there for vouchers that count days or renew; those two rows stay on sale,
    // even the one that also has a past `expirationDate`.
    const voucher = { type: 'sessionsBonus', createdAt: new Date('2027-01-01'), ...validity }
    const product = { automations: [voucher] } as unknown as Offer
    const leader = { preferences: { settings: { timeZone: 'America/Mexico_City' } } } as Professional
    // In Mexico City it is still 23:00 on 9 April, though the 10th has begun in UTC. A voucher
    // dated the 10th therefore still holds, while one dated the 9th counts as expired during that
    // day.
    const evening = new Date('2027-04-10T05:00Z')
    expect(isExpiredProduct(product, leader, evening)).toBe(expected)
    // With `frecuency` the same offer counts as a plan, which stays on sale whatever its voucher
    // says.
    expect(isExpiredProduct({ ...product, frecuency: '1' } as Offer, leader, evening)).toBe(false)
  },
)

// Ann's own subdomain is used only with an Android store link, and her own domain only together
// with `app_saas`. Without a main domain the plain web address serves everybody.
test.each([
  [{}, {}, undefined, 'http://localhost:3000'],
  [{}, {}, 'quelvo.example', 'https://app.quelvo.example'],
  [{ android: 'store' }, {}, 'quelvo.example', 'https://ann.quelvo.example'],
  [{}, { customDomain: 'ann.fit' }, 'quelvo.example', 'https://app.quelvo.example'],
  [{ android: 'store' }, { customDomain: 'ann.fit', app_saas: true }, 'quelvo.example', 'https://ann.fit'],
])(
  'with the stores %j and the terms %j under %s, links lead to %s',
  (linkToStores, terms, mainDomain, host) => {
    const leader = {
      personalData: { subdomain: 'ann', linkToStores },
      preferences: { terms },
    } as Professional
    const site = { webAddress: 'http://localhost:3000', subdomain: 'app', mainDomain }
    expect(signUpLinkOf(leader, { addon: 'a1', lang: 'es' }, site)).toBe(
      `${host}/checkout-form/ann?addon=a1&lang=es`,
    )
  },
)
