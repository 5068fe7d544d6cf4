/*
 * Checks what couponOf makes of a filled-in form, and which last day firstLastDay allows first.
 */
import { expect, test } from 'vitest'
import { blankCoupon, couponOf, firstLastDay, type CouponForm } from './couponForm'

// 19.99 eur becomes 1999 cents, while clp has no cents and 5000 stays as typed. Values left over
// from another choice, such as payments with 'forever', must not be sent. The last day 2025-01-01
// becomes its midnight in UTC, in seconds.
test.each<[Partial<CouponForm>, string, object]>([
  [{ type: 'fixedAmount', amount: '19.99', percent: '5' }, 'eur', { amount_off: 1999, currency: 'eur' }],
  [{ type: 'fixedAmount', amount: '5000' }, 'clp', { amount_off: '5000', currency: 'clp' }],
  [{ duration: 'forever', payments: '3' }, 'eur', { percent_off: '15', duration: 'forever' }],
  [
    { duration: 'repeating', payments: '3', lastDay: '2025-01-01', uses: '50' },
    'eur',
    {
      percent_off: '15',
      duration: 'repeating',
      duration_in_months: '3',
      redeem_by: 1735689600,
      max_redemptions: '50',
    },
  ],
])('%j in %s is sent as %j', (typed, currency, sent) => {
  const form: CouponForm = { ...blankCoupon(), code: 'verano20', type: 'percentage', percent: '15', ...typed }
  expect(couponOf(form, currency)).toEqual({ id: 'VERANO20', duration: 'once', ...sent })
})

// At 23:00Z the UTC midnight that begins 2 March is still ahead; at 01:00Z it has passed, so 3
// March comes first.
test.each([
  ['2025-03-02', '2025-03-01T23:00:00Z', '2025-03-02'],
  ['2025-03-02', '2025-03-02T01:00:00Z', '2025-03-03'],
])('the first day on which a coupon can end is a whole one: tomorrow %s at %s', (tomorrow, now, first) => {
  expect(firstLastDay(tomorrow, new Date(now))).toBe(first)
})
