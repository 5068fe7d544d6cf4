import { refuse, type Client } from '@/records'
import { isOwed, type Invoice } from '@/records/sales/provider'
import {
  callersClientsSelector,
  leaderOfCaller,
  staffWithPayments,
  theClient,
  type StaffContext,
} from '@backend/access'
import { accountFor, invoicesOf } from '../subscriptions/customers'
import { is, method, withClients } from '@backend/engine'
import { paymentAccountOf } from '@backend/outside/payments'
import { subscriberOf } from '../subscriptions/subscriptions'

/** What the provider knows of one client's payments, for those who look after him and may sell. */
const forTeam = {
  /** The newest first. */
  returnHostedInvoiceUrl: method({
    who: staffWithPayments,
    args: [is.id],
    run: (context, customer) =>
      payable(accountFor(context, customerNamed(context, customer)).invoices.list({ customer })),
  }),

  /** Why the payment has failed; empty if it hasn't. */
  returnStatusPaymentItent: method({
    who: staffWithPayments,
    args: [is.id],
    run(context, paymentId) {
      const charge =
        paymentAccountOf(context, leaderOfCaller(context)!)?.charges.get(paymentId) ?? refuse('not-found')
      customerNamed(context, charge.customer)
      return charge.failure_message ?? ''
    },
  }),

  returnCurrentCoupon: method({
    who: staffWithPayments,
    args: [is.id],
    run: (context, id) =>
      accountFor(context, subscriberOf(context, id)).subscriptions.get(id)?.discount?.coupon,
  }),
}

const forHimself = {
  /** Only the invoices that the client still has to pay, also those that the provider no longer collects. */
  returnHostedInvoiceUrl: method({
    who: theClient,
    args: [is.id],
    run(context, customer) {
      const mine = { userId: context.user._id, 'subscriptionData.stripeCustomer': customer }
      const client = context.store.Clients.findOne(mine) ?? refuse('not-found')
      return payable(invoicesOf(context, client).filter(isOwed))
    },
  }),
}

export const payments = withClients(forTeam, forHimself)

const payable = (invoices: Invoice[]) => ({
  data: invoices.map(({ hosted_invoice_url, payment_intent }) => ({ hosted_invoice_url, payment_intent })),
})

function customerNamed(context: StaffContext, customer: string): Client {
  const among = callersClientsSelector(context)
  return (
    context.store.Clients.findOne({ ...among, 'subscriptionData.stripeCustomer': customer }) ??
    refuse('not-found')
  )
}
