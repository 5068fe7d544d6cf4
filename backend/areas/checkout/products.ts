/*
 * Charges a client for a product and, once the invoice is paid, carries out what the purchase
 * brings. The status of the invoice decides: with any other than 'paid' the caller just gets it
 * back, and no purchase is noted here. After payment an archived client is made active first, then
 * his record and the payment are written, and the automations come last.
 */
import { toProvider, type Client } from '@/records'
import type { Addon } from '@/records/sales'
import type { Invoice } from '@/records/sales/provider'
import {
  accountFor,
  announcePayments,
  ensureCustomer,
  noteJoined,
  writePlan,
} from '@backend/areas/billing/subscriptions/customers'
import { followPayment } from '@backend/areas/billing/subscriptions/paid'
import { makeClient } from '@backend/areas/campaigns/referrals/following'
import { keepWhatIsBought } from '@backend/areas/clients/purchases'
import { zoneOfClient } from '@backend/areas/planning/compliance'
import { bringBack } from '@backend/areas/planning/returning'
import { runAutomations } from '@backend/areas/sales/automations/run'
import type { Context } from '@backend/engine'
import { trackForTeam, TRACKING_SERVER } from '@backend/outside/tracking'

/** Sells a product at its stored price. Its automations run only when it is paid. */
export function sellProduct(
  context: Context,
  client: Client,
  product: Addon,
  payment: { payment_method: string; coupon?: string },
): Invoice['status'] {
  const { Clients } = context.store
  const account = accountFor(context, client)
  // The metadata ties the invoice to its product; the demo's partial refund finds the invoice by
  // `offerId`.
  const { id, status } = account.invoices.sell({
    ...payment,
    customer: ensureCustomer(context, account, client),
    description: product.name,
    amount: toProvider(Number(product.price), product.currency),
    currency: product.currency,
    tax_rate: product.taxStripeId,
    time_zone: zoneOfClient(context.store, client._id),
    metadata: { clientId: client._id, offerId: product._id, offerType: 'addon' },
  })
  if (status === 'paid') {
    // This has to happen before the automations run, since they may set the client's last day.
    if (client.subscriptionData.archived) bringBack(context, client._id)
    makeClient(context, client._id)
    // What he has bought is no longer on offer: with a and b offered, buying a leaves b. Without a
    // list this stays undefined.
    const offeredAddons = client.subscriptionData.offeredAddons?.filter((id) => id !== product._id)
    writePlan(context, client._id, { unreadPurchases: true, offeredAddons })
    noteJoined(context, client._id, product._id)
    followPayment(context, client, id)
    announcePayments(context, product.team)
    trackForTeam(context, product.team, TRACKING_SERVER.subscription.PRO_CLI_BUY_ADDON, {
      client_id: client._id,
      product_name: product.name,
    })
    keepWhatIsBought(context, client._id, product)
    // He is read anew, because `client` was passed in before the steps above changed his record.
    runAutomations(context, Clients.get(client._id)!, product)
  }
  return status
}
