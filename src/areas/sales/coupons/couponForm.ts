import { toProvider } from '@/records'
import { daysOn } from '@/records/planning'
import type { NewCoupon } from '@/records/sales/provider'

export interface CouponForm {
  code: string
  type?: 'percentage' | 'fixedAmount'
  percent: string
  amount: string
  duration: NewCoupon['duration']
  payments: string
  /** "YYYY-MM-DD" */
  lastDay: string
  uses: string
}

export function blankCoupon(): CouponForm {
  return { code: '', percent: '', amount: '', duration: 'once', payments: '', lastDay: '', uses: '' }
}

/**
 * The earliest last day for a coupon: tomorrow. If tomorrow has already begun in UTC, by which coupons expire, the
 * day after.
 */
export function firstLastDay(tomorrow: string, now: Date): string {
  const nextInUtc = daysOn(now, 1).toISOString().slice(0, 10)
  return tomorrow > nextInUtc ? tomorrow : nextInUtc
}

/**
 * The coupon as the payment provider expects it. Fields that are hidden for the chosen type and duration are ignored.
 */
export function couponOf(form: CouponForm, currency: string) {
  const { code, type, percent, amount, duration, payments, lastDay, uses } = form
  const amount_off = currency === 'clp' ? amount : toProvider(Number(amount), currency)
  return {
    id: code.trim().toUpperCase(),
    ...(type === 'percentage' ? { percent_off: percent } : { amount_off, currency }),
    duration,
    ...(duration === 'repeating' && { duration_in_months: payments }),
    ...(lastDay && { redeem_by: Date.parse(lastDay) / 1000 }),
    ...(uses && { max_redemptions: uses }),
  }
}
