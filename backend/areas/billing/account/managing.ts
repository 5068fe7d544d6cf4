/*
 * Changes what belongs to a team's payment account: it refunds invoices, opens the provider's
 * login and keeps the limit of clients. Refunds and logins first pass through `namedAccount`,
 * which ties the id sent by the page to the caller's team. A refund then also updates rewards and
 * sessions, mails the client and tells the team's open pages.
 */
import { activeClients, refuse, type Professional } from '@/records'
import { workloadOf } from '@/records/clients/workload'
import { refundable } from '@/records/sales/provider'
import { staffWithPayments, teamLeader } from '@backend/access'
import { reopenRewards } from '@backend/areas/campaigns/referrals/rewards'
import { is, method, query, type Context } from '@backend/engine'
import { sellingAccountOf, type PaymentAccount } from '@backend/outside/payments'
import { announcePayments } from '../subscriptions/customers'
import { mailRefund, restRefunded } from '../subscriptions/unpaid'
import { mayUseInvoice } from './books'

const noLimit = -1

/**
 * Returns the holder's own account, and refuses if the page named a different one.
 */
function namedAccount(context: Context, holder: Professional, id: string): PaymentAccount {
  const account = sellingAccountOf(context, holder)
  return account.id === id ? account : refuse('not-allowed')
}

/** Refunds are open to everybody who may access payments, and all else only to the holder of the payment account. */
export const managing = {
  createCreditNote: method({
    who: staffWithPayments,
    args: [is.object({ invoiceId: is.id, stripeAccount: is.id, amount: is.whole(1) })],
    // The invoice is read again after the credit note, because only then does `refundable` count
    // this refund. If 1 is left of 2000 and 1 is refunded, the rest is 0, and rewards and sessions
    // are dealt with. After a partial refund `endsSessions` is false.
    run(context, { invoiceId, stripeAccount, amount }) {
      const account = namedAccount(context, context.leader, stripeAccount)
      const before = account.invoices.get(invoiceId) ?? refuse('not-found')
      if (!mayUseInvoice(context, before)) refuse('not-allowed')
      const note = account.creditNotes.create(invoiceId, amount)
      const invoice = account.invoices.get(invoiceId)!
      const isWhole = refundable(invoice) === 0
      if (isWhole) reopenRewards(context, account, invoice)
      const endsSessions = isWhole && restRefunded(context, account, invoice)
      mailRefund(context, invoice, amount, endsSessions)
      announcePayments(context, context.team)
      return note
    },
  }),

  stripeCreateLoginLink: method({
    who: teamLeader,
    args: [is.id],
    secret: true,
    run: (context, id) => ({ url: namedAccount(context, context.professional, id).loginLink() }),
  }),

  countAllClients: query({
    who: teamLeader,
    args: [],
    run: ({ store, team }) =>
      workloadOf(store.Clients.find({ 'subscriptionData.professionalId': team, ...activeClients }))
        .calculatedClients,
  }),

  /** Takes the text of the form's field. Clients beyond a lowered limit stay. */
  modifyMaxActiveClients: method({
    who: teamLeader,
    args: [is.either([is.text(100), is.exactly(noLimit)])],
    // Text must be one to six digits once trimmed, so '' and '2.5' are refused and ' 20' is stored
    // as 20.
    run({ store, team }, typed) {
      if (typed !== noLimit && !/^\d{1,6}$/.test(typed.trim())) refuse('invalid-client-limit')
      store.Professionals.update(team, { 'paymentsData.maxActiveClients': Number(typed) })
    },
  }),
}
