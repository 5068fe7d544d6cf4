import { expect, test, vi } from 'vitest'
import type { NewCoupon } from '@/records/sales/provider'
import type { Offer } from '@/records/signUp'
import { cardProblems, tidied } from './card/typedCard'
import { couponPrice } from './prices'

vi.mock('@/shell/language', () => ({ t: (key: string) => `<${key.split('.').at(-1)}>` }))

test.each<[Partial<Offer>, Partial<NewCoupon>, string]>([
  [{}, { amount_off: 500 }, '25.00€|<FIRSTPAY>|<AFTER>30€ <EACHMONTHS>'],
  [{ firstMonthExtra: 20 }, { amount_off: 500 }, '15.00€|<FIRSTPAY>|<AFTER>30€ <EACHMONTHS>'],
  [
    { firstMonthExtra: 20 },
    { percent_off: 10, duration: 'forever' },
    '18.00€|<FIRSTPAY>|<AFTER>27.00€ <EACHMONTHS>',
  ],
  [{ price: 30_000, currency: 'clp' }, { amount_off: 5000, duration: 'forever' }, '25000CLP $|<EACHMONTHS>|'],
  [{ frecuency: '3' }, { amount_off: 9000, duration: 'forever' }, '0.00€|<EACH> 3 <MONTHS>|'],
  [
    { price: 45 },
    { percent_off: 20, duration: 'repeating', duration_in_months: 3 },
    '36.00€|<EACHMONTHS><DURING> 3 <COUTES>|<AFTER>45€ <EACHMONTHS>',
  ],
  [
    { firstMonthExtra: 20 },
    { percent_off: 10, duration: 'repeating', duration_in_months: 3 },
    '18.00€|<FIRSTPAY>|<AFTER>27.00€ <EACHMONTHS><DURING> 2 <COUTES>. <AFTER>30€ <EACHMONTHS>',
  ],
])('a plan %o with a coupon %o', (plan, coupon, lines) => {
  const usual = { _id: '', team: '', name: '', price: 30, currency: 'eur', frecuency: '1' }
  const shown = couponPrice({ ...usual, ...plan }, { id: 'CODE', duration: 'once', ...coupon })
  expect(Object.values(shown).join('|')).toBe(lines)
})

test.each([
  ['4242424242424242', '3/27', '123', []],
  ['4242-4242-4242-4242', '0227', '123', ['invalid_expiry']],
  ['4111111111111111', '1330', '12', ['not_a_test_card', 'invalid_expiry', 'incomplete_cvc']],
  ['4242', '12', '1234', ['incomplete_number', 'incomplete_expiry']],
])('the card %s, %s, %s in March 2027', (number, expiry, cvc, problems) => {
  const card = { number: tidied.number(number), expiry: tidied.expiry(expiry), cvc }
  expect(cardProblems(card, new Date(2027, 2, 31))).toEqual(problems)
})
