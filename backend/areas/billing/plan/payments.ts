import { refuse, type Client } from '@/records'
import { clientsOf, leaderAround, type StaffContext } from '@backend/access'
import { accountFor, subscriberOf } from '@backend/areas/checkout/subscriptions'
import { seller } from '@backend/areas/sales/offers/offer'
import { is, method } from '@backend/engine'
import { paymentAccountOf } from '@backend/outside/payments'

/** What the provider knows of one client's payments, for those who look after him and may sell. */
export const payments = {
  /** The newest first. */
  returnHostedInvoiceUrl: method({
    who: seller,
    args: [is.id],
    run(context, customer) {
      const invoices = accountFor(context, customerNamed(context, customer)).invoices.list({ customer })
      return {
        data: invoices.map(({ hosted_invoice_url, payment_intent }) => ({
          hosted_invoice_url,
          payment_intent,
        })),
      }
    },
  }),

  /** Why the payment has failed; empty if it hasn't. */
  returnStatusPaymentItent: method({
    who: seller,
    args: [is.id],
    run(context, paymentId) {
      const charge =
        paymentAccountOf(context, leaderAround(context)!)?.charges.get(paymentId) ?? refuse('not-found')
      customerNamed(context, charge.customer)
      return charge.failure_message ?? ''
    },
  }),

  returnCurrentCoupon: method({
    who: seller,
    args: [is.id],
    run: (context, id) =>
      accountFor(context, subscriberOf(context, id)).subscriptions.get(id)?.discount?.coupon,
  }),
}

function customerNamed(context: StaffContext, customer: string): Client {
  const among = clientsOf(context)
  return (
    context.store.Clients.findOne({ ...among, 'subscriptionData.stripeCustomer': customer }) ??
    refuse('not-found')
  )
}
