/*
 * Lets staff with payment rights create and list coupons on the payment account of the team's
 * leader, and lets the leader delete them. Creating and deleting ask sellingAccountOf for the
 * account, while listing uses paymentAccountOf and gives an empty list if there is none.
 */
import { preferencesOf, refuse } from '@/records'
import { fromSeconds } from '@/records/sales/provider'
import { staffWithPayments, teamLeader } from '@backend/access'
import { is, method } from '@backend/engine'
import { paymentAccountOf, sellingAccountOf } from '@backend/outside/payments'

/** A whole number, which a form may send as the text of its field. */
const figure = (most: number) =>
  is.optional(
    is.transformed(is.either([is.number(), is.text(20)]), (sent) => {
      const number = Number(sent)
      return Number.isInteger(number) && number >= 1 && number <= most ? number : refuse('invalid-argument')
    }),
  )

/** Coupons are stored by the payment provider alone. */
export const coupons = {
  addCouponToStripe: method({
    who: staffWithPayments,
    args: [
      is.object({
        id: is.filled(40),
        percent_off: figure(100),
        amount_off: figure(1e10),
        currency: is.optional(is.text(10)),
        duration: is.oneOf(['once', 'forever', 'repeating']),
        duration_in_months: figure(1200),
        redeem_by: figure(1e12),
        max_redemptions: figure(1e6),
      }),
    ],
    run(context, coupon) {
      const { id, percent_off, amount_off, currency, duration, duration_in_months, redeem_by } = coupon
      // The negations turn both values into booleans: 15 and undefined give false !== true, so the
      // coupon passes, while both or neither come out equal and fail. A 0 can't arrive, as figure
      // starts at 1.
      const hasOneReduction = !percent_off !== !amount_off
      // Without amount_off this compares with undefined, so a percentage coupon must come without
      // a currency.
      const isInOwnCurrency = currency === (amount_off && preferencesOf(context.leader).payments.currency)
      const namesMonths = duration_in_months !== undefined
      const isOver = !!redeem_by && fromSeconds(redeem_by) <= context.now
      if (!hasOneReduction || !isInOwnCurrency || namesMonths !== (duration === 'repeating') || isOver)
        refuse('invalid-argument')
      // Capitals make 'verano20' and 'VERANO20' one code.
      sellingAccountOf(context, context.leader).coupons.create({ ...coupon, id: id.toUpperCase() })
    },
  }),

  stripeCouponList: method({
    who: staffWithPayments,
    args: [],
    run: (context) => paymentAccountOf(context, context.leader)?.coupons.list() ?? [],
  }),

  stripeCouponDelete: method({
    who: teamLeader,
    args: [is.id],
    run(context, code) {
      sellingAccountOf(context, context.professional).coupons.remove(code)
    },
  }),
}
