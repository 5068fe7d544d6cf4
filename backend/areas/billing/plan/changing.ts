import { hasRole, refuse, withoutPlan, type Client } from '@/records'
import { endsWithPeriod } from '@/records/clients/planEnd'
import { toSeconds } from '@/records/sales/provider'
import { ownClient, signedIn, teamLeader } from '@backend/access'
import { accountFor, chargeUntil, writePlan } from '../subscriptions/customers'
import { bringBack } from '@backend/areas/planning/returning'
import { sellablePlan } from '@backend/areas/sales/offers/offer'
import { endPlanVouchers, restPlanVouchers } from '@backend/areas/vouchers/giving'
import { is, method, type Context } from '@backend/engine'
import {
  dropNextPlan,
  endSubscription,
  followSubscription,
  planFields,
  subscriberOf,
} from '../subscriptions/subscriptions'
import { firstVouchersSince } from '../subscriptions/unpaid'

/**
 * Fields that only a client with a plan has. His id at the payment provider stays, because his invoices belong to it.
 */
const fieldsOfPlan = [
  ['plan_id', 'plan_description', 'plan_price', 'plan_extra', 'plan_currency', 'plan_frecuency'],
  ['stripeSubscription', 'coupon', 'start_date', 'current_period_end', 'planActive', 'planActiveDate'],
  ['cancel_at_period_end', 'canceled_at', 'canceledBy', 'ended_at'],
].flat()

export const changing = {
  /** Takes back a cancellation while the plan still runs. */
  stripeReactivateSubscription: method({
    who: signedIn,
    args: [is.id],
    run(context, id) {
      if (hasRole(context.user, 'collaborator')) refuse('not-allowed')
      const client = subscriberOf(context, id)
      if (client.subscriptionData.archived) {
        // The professional has ended the plan by archiving the client, so only the professional can take that back.
        if (hasRole(context.user, 'client')) refuse('not-allowed')
        bringBack(context, client._id)
      }
      followSubscription(context, accountFor(context, client).subscriptions.cancelAtPeriodEnd(id, false))
    },
  }),

  /**
   * The client pays the new price from the next renewal on, which also brings the new plan's voucher. What else comes
   * with the plan is asked for afterwards.
   */
  stripeChangeToOtherSub: method({
    who: teamLeader,
    args: [ownClient, is.optional(is.id), sellablePlan],
    run(context, client, id, plan) {
      checkIsHis(client, id)
      // The client would still owe the price of the old plan, and have nothing of the new one before paying it.
      const { status: before } = client.subscriptionData
      if (before === 'incomplete' || before === 'past_due') refuse('payment-open')
      // The client would lose what he has paid for, and never pay for the new plan.
      if (endsWithPeriod(client.subscriptionData)) refuse('plan-ends')
      const changed = accountFor(context, client).subscriptions.changePrice(id ?? refuse('no-subscription'), {
        price: plan.stripePlan ?? refuse('not-found'),
        tax_rate: plan.taxStripeId,
        metadata: { clientId: client._id, offerId: plan._id, offerType: 'plan' },
      })
      // A plan that was bought for later would soon replace the one that the client is given now.
      dropNextPlan(context, client)
      followSubscription(context, changed, { ...planFields(plan), plan_extra: undefined })
      const { status, current_period_end, plan_id, replacedPlan = plan_id } = client.subscriptionData
      if (status === 'trialing') {
        // The client has paid nothing for the former plan, and won't.
        endPlanVouchers(context, client._id)
        const since = firstVouchersSince(context, client, changed)
        restPlanVouchers(context, client._id, since, current_period_end!)
      } else {
        const isChangedBack = replacedPlan === plan._id
        writePlan(context, client._id, { replacedPlan: isChangedBack ? undefined : replacedPlan })
      }
    },
  }),

  /** Ends the client's plan at once, without a refund. */
  stripeChangeToGuest: method({
    who: teamLeader,
    args: [ownClient, is.optional(is.id)],
    run(context, client, id) {
      checkIsHis(client, id)
      endSubscription(context, client._id)
      const forgotten = Object.fromEntries(fieldsOfPlan.map((field) => [field, undefined]))
      writePlan(context, client._id, { ...forgotten, plan_name: withoutPlan.guest, status: 'activeGuest' })
    },
  }),

  stripeUpdateCouponSubscription: method({
    who: teamLeader,
    args: [is.id, is.filled(100)],
    run(context, id, code) {
      const client = subscriberOf(context, id)
      // No payment is left, so the client would be told of a discount that he never gets.
      if (chargeUntil(context, client) <= toSeconds(client.subscriptionData.current_period_end!))
        refuse('no-payment-to-come')
      setCoupon(context, id, code)
    },
  }),

  stripeRemoveCouponSubscription: method({
    who: teamLeader,
    args: [is.id],
    run: (context, id) => setCoupon(context, id, undefined),
  }),
}

/** The client may have bought another plan since the caller's screen was drawn. */
function checkIsHis({ subscriptionData }: Client, subscriptionId: string | undefined): void {
  if (subscriptionId !== subscriptionData.stripeSubscription) refuse('not-found')
}

function setCoupon(context: Context, subscriptionId: string, code: string | undefined): void {
  const { subscriptions } = accountFor(context, subscriberOf(context, subscriptionId))
  followSubscription(context, subscriptions.setCoupon(subscriptionId, code))
}
