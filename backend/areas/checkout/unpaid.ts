import { businessName, type Client } from '@/records'
import { fromSeconds, type ProviderSubscription } from '@/records/sales/provider'
import { GENERATEDBY, vouchersOf, type SessionVoucher } from '@/records/vouchers'
import { notifyClient, senderOf } from '@backend/access'
import { cancelBookings } from '@backend/areas/agenda/bookings/booking'
import { removeVoucher } from '@backend/areas/vouchers/keeping'
import { hourMs, job, type Context } from '@backend/engine'
import { accountFor, openInvoices } from './customers'
import { paymentMail } from './mails'

/** Leads him to the page on which he can pay, unless he has paid since. */
export const mailOpenInvoice = job({
  run(context, clientId: string): void {
    const client = context.store.Clients.get(clientId)
    const invoice = client && openInvoices(context, client)[0]
    if (!invoice) return
    const language = context.store.Users.get(client.userId)?.profile.language ?? context.language
    const leader = context.store.Professionals.get(client.subscriptionData.professionalId)!
    const letter = paymentMail(language, 'open', {
      name: client.personalData.name,
      professional: businessName(leader),
      plan: invoice.description,
      link: invoice.hosted_invoice_url,
    })
    notifyClient(context, client, { ...letter, sender: senderOf(context, leader) })
  },
})

/** Whoever is still at the checkout tries another card before he needs a mail. */
export function askToPay(context: Context, clientId: string, status: ProviderSubscription['status']): void {
  if (status !== 'incomplete' && status !== 'past_due') return
  const wait = status === 'incomplete' ? hourMs : 0
  context.schedule(mailOpenInvoice, clientId, new Date(context.now.getTime() + wait), clientId)
}

/** What a plan has given that has ended without a single payment, as a trial may. */
function unpaidVouchers(
  context: Context,
  client: Client,
  { created, ended_at, periods, latest_invoice: id }: ProviderSubscription,
): SessionVoucher[] {
  // A second period is only billed when the first is paid.
  const isPaid = periods > 1 || (id && accountFor(context, client).invoices.get(id)?.status === 'paid')
  if (!ended_at || isPaid) return []
  const isFromPlan = ({ generatedBy, createdAt }: SessionVoucher) =>
    generatedBy === GENERATEDBY.SUBPLAN && createdAt >= fromSeconds(created)
  return vouchersOf(client).filter(isFromPlan)
}

export function takeBackVouchers(context: Context, client: Client, ended: ProviderSubscription): void {
  for (const { id } of unpaidVouchers(context, client, ended)) removeVoucher(context, client._id, id)
}

/** In sessions to come, as far as such a voucher has paid for them. */
export function takeBackPlaces(context: Context, client: Client, ended: ProviderSubscription): void {
  const redemptions = unpaidVouchers(context, client, ended).flatMap(({ redeemDates = [] }) => redeemDates)
  const _id = { $in: redemptions.flatMap(({ liveSessionId = [] }) => liveSessionId) }
  const coming = context.store.LiveSessions.find({ _id, date: { $gt: context.now } })
  cancelBookings(context, coming, [client._id])
}
