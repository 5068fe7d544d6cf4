import type { Client } from '@/records'
import { referralActivated } from '@backend/areas/campaigns/referrals/following'
import { settleRewards } from '@backend/areas/campaigns/referrals/rewards'
import type { Context } from '@backend/engine'
import { accountFor } from './customers'
import { mailPayment } from './unpaid'

/** What follows when a client has paid. Call it once for each payment. */
export function followPayment(context: Context, client: Client, invoiceId: string): void {
  const { invoices } = accountFor(context, client)
  const invoice = invoices.get(invoiceId)!
  const { customer, subscription, total } = invoice
  // A coupon has left nothing to pay.
  if (total === 0) return
  const earlier = invoices.list({ customer }).filter((one) => one.id !== invoiceId && one.total > 0)
  const isRenewal = subscription && earlier.some((one) => one.subscription === subscription)
  if (!isRenewal) mailPayment(context, invoice)
  referralActivated(context, client._id, true)
  settleRewards(context, client._id, invoiceId)
}
