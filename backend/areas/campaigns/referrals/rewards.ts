import { fromProvider, priceText, refuse, sumsByCurrency, teamOf, toProvider, type Money } from '@/records'
import type { ReferredClient } from '@/records/campaigns'
import { fromSeconds, refundable, toSeconds, type Invoice } from '@/records/sales/provider'
import { teamLeader } from '@backend/access'
import { is, method, type Context } from '@backend/engine'
import { paymentAccountOf, type PaymentAccount } from '@backend/outside/payments'
import { mailReward } from './notices'

const ownReferral = is.record('ReferredClients', (caller, { team }) => team === teamOf(caller))

export const rewards = {
  /** Marks rewards as paid by the professional himself. Marking one again changes nothing. */
  'referalCampaigns.rewards.pay': method({
    who: teamLeader,
    args: [is.list(ownReferral, 1000)],
    run({ store }, referrals) {
      for (const { _id, reward } of referrals) {
        if (reward?.type !== 'manual') return refuse('not-allowed')
        store.ReferredClients.update(_id, { reward: { ...reward, used: reward.amount, paid: true } })
      }
      return { status: true }
    },
  }),
}

/**
 * Pays automatic rewards by refunding a part of a payment that the ambassador has made after earning them: the oldest
 * reward first, as far as the payment reaches. Calling it again for the same payment refunds nothing twice. One mail
 * tells the ambassador the sum.
 */
export function settleRewards(context: Context, embassadorId: string, invoiceId: string | undefined): void {
  const { ReferredClients, Professionals } = context.store
  const open = { embassadorId, 'reward.type': 'automatic', 'reward.paid': false }
  const back: Money[] = []
  for (const referral of ReferredClients.find(open, { sort: { activatedAt: 1 } })) {
    const { _id, team, activatedAt, reward } = referral
    const { amount, used, currency } = reward!
    const account = paymentAccountOf(context, Professionals.get(team)!)!
    const invoice = invoiceId && account.invoices.get(invoiceId)
    if (!invoice || invoice.currency !== currency || (invoice.paid_at ?? 0) < toSeconds(activatedAt!))
      continue
    if (reward!.isByPayment && !hasPaid(context, account, referral)) continue
    const owed = toProvider(amount - used, currency)
    const given = Math.min(owed, refundable(invoice))
    if (given > 0) {
      account.creditNotes.create(invoice.id, given, true)
      back.push({ amount: given, currency })
    }
    const paid = given === owed
    const usedNow = paid ? amount : fromProvider(toProvider(used, currency) + given, currency)
    ReferredClients.update(_id, { 'reward.used': usedNow, 'reward.paid': paid })
  }
  for (const { amount, currency } of sumsByCurrency(back))
    mailReward(context, embassadorId, priceText(fromProvider(amount, currency), currency))
}

/**
 * Whether the client whom the ambassador has brought still has a payment that was not refunded whole. If that client got
 * the money back as a reward for friends of his own, he has paid all the same.
 */
function hasPaid({ store }: Context, account: PaymentAccount, referral: ReferredClient): boolean {
  const { team: owner, referedClientId: clientId, createdAt: from } = referral
  if (store.Receipts.findOne({ owner, clientId, state: 'payed', total: { $gt: 0 } })) return true
  const isRefunded = (id: string) =>
    account.creditNotes.list({ from }).some(({ invoice, isReward }) => invoice === id && !isReward)
  return account.invoices
    .figures({ from })
    .some(
      ({ id, metadata, status, total, post_payment_credit_notes_amount: refunded }) =>
        metadata.clientId === clientId &&
        status === 'paid' &&
        total > 0 &&
        (refunded < total || !isRefunded(id)),
    )
}

/**
 * After a full refund of a payment: the rewards that were paid from it are open again, so the ambassador gets them
 * from his next payment.
 */
export function reopenRewards({ store }: Context, account: PaymentAccount, invoice: Invoice): void {
  const { id, created, currency, metadata } = invoice
  let left = account.creditNotes
    .list({ from: fromSeconds(created) })
    .reduce((sum, note) => sum + (note.invoice === id && note.isReward ? note.amount : 0), 0)
  const given = { embassadorId: metadata.clientId, 'reward.type': 'automatic', 'reward.currency': currency }
  for (const { _id, reward } of store.ReferredClients.find(given, { sort: { activatedAt: -1 } })) {
    const used = toProvider(reward!.used, currency)
    const reopened = Math.min(left, used)
    if (reopened === 0) continue
    left -= reopened
    const open = { 'reward.used': fromProvider(used - reopened, currency), 'reward.paid': false }
    store.ReferredClients.update(_id, open)
  }
}
