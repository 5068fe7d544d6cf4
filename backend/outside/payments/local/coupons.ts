import { refuse } from '@/records'
import { couponFits, type Coupon, type NewCoupon } from '@/records/sales/provider'
import type { Kept } from './books'
import type { Ledger } from './ledger'

export function createCoupon(ledger: Ledger, coupon: NewCoupon): Coupon {
  if (!/^[\w-]+$/.test(coupon.id)) refuse("Can't use special caracters")
  if (ledger.coupons.get(coupon.id)) refuse('Coupon already exists.')
  return withValidity(ledger, ledger.coupons.add({ ...coupon, times_redeemed: 0 }))
}

export function withValidity({ now }: Ledger, coupon: Kept['coupons']): Coupon {
  const { redeem_by = Infinity, max_redemptions = Infinity, times_redeemed } = coupon
  return { ...coupon, valid: now < redeem_by && times_redeemed < max_redemptions }
}

/**
 * The coupon with this code, or undefined without a code. Refuses a coupon that is no longer valid or doesn't fit the
 * currency.
 */
export function usableCoupon(ledger: Ledger, code: string | undefined, currency: string): Coupon | undefined {
  if (!code) return undefined
  const coupon = withValidity(ledger, ledger.coupons.get(code) ?? refuse('invalid-coupon'))
  return coupon.valid && couponFits(coupon, currency) ? coupon : refuse('invalid-coupon')
}

export function countRedemption({ coupons }: Ledger, code: string | undefined): void {
  const coupon = coupons.get(code)
  if (coupon) coupons.change(coupon.id, { times_redeemed: coupon.times_redeemed + 1 })
}

/**
 * Counts one use of a coupon less, after a sale was never paid. If the coupon was deleted and created again after the
 * sale, nothing changes.
 */
export function returnRedemption({ coupons }: Ledger, code: string | undefined, soldAt: number): void {
  const coupon = coupons.get(code)
  if (coupon && coupon.created <= soldAt)
    coupons.change(coupon.id, { times_redeemed: coupon.times_redeemed - 1 })
}
