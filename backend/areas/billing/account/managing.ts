import { activeClients, refuse, type Professional } from '@/records'
import { workloadOf } from '@/records/clients/workload'
import { refundable } from '@/records/sales/provider'
import { teamLeader } from '@backend/access'
import { reopenRewards } from '@backend/areas/campaigns/referrals/rewards'
import { is, method, query, type Context } from '@backend/engine'
import { sellingAccountOf, type PaymentAccount } from '@backend/outside/payments'
import { announcePayments } from '../subscriptions/customers'
import { mailRefund, restRefunded } from '../subscriptions/unpaid'

const noLimit = -1

function namedAccount(context: Context & { professional: Professional }, id: string): PaymentAccount {
  const account = sellingAccountOf(context, context.professional)
  return account.id === id ? account : refuse('not-allowed')
}

/** What only the holder of a payment account does with it. */
export const managing = {
  createCreditNote: method({
    who: teamLeader,
    args: [is.object({ invoiceId: is.id, stripeAccount: is.id, amount: is.whole(1) })],
    run(context, { invoiceId, stripeAccount, amount }) {
      const account = namedAccount(context, stripeAccount)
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
    run: (context, id) => ({ url: namedAccount(context, id).loginLink() }),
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
    run({ store, team }, typed) {
      if (typed !== noLimit && !/^\d{1,6}$/.test(typed.trim())) refuse('invalid-client-limit')
      store.Professionals.update(team, { 'paymentsData.maxActiveClients': Number(typed) })
    },
  }),
}
