import { fromProvider, fullName, preferencesOf } from '@/records'
import type { BalanceGroup } from '@/records/business'
import type { Receipt } from '@/records/receipts'
import { fromSeconds, isOwed, type SaleMetadata } from '@/records/sales/provider'
import type { Staff, StaffContext } from '@backend/access'
import { paymentAccountOf, type InvoiceFigures } from '@backend/outside/payments'
import { sumOf } from '../arithmetic'
import { isWithin, type Asking, type Span } from '../period'

/** One thing that has happened on the payment account. Every figure of the sales is a sum of these. */
export interface Entry extends SaleMetadata {
  date: Date
  /** Never negative, and hundredths in every currency. */
  hundredths: number
  productName: string
  coupon?: string
}

/** Amounts in different currencies make no sum, so all figures are of the one that he sells in. */
const currencyOf = ({ professional }: Staff) => preferencesOf(professional).payments.currency

const hundredthsOf = (units: number) => Math.round(units * 100)

export const totalOf = (entries: Entry[]) => sumOf(entries, ({ hundredths }) => hundredths)

const entryOf = (invoice: InvoiceFigures, amount = invoice.total, created = invoice.created): Entry => ({
  clientId: invoice.metadata.clientId,
  offerId: invoice.metadata.offerId,
  offerType: invoice.metadata.offerType,
  date: fromSeconds(created),
  hundredths: hundredthsOf(fromProvider(amount, invoice.currency)),
  productName: invoice.description,
  coupon: invoice.coupon,
})

/** What the account holds for a span of days, the newest first. Without an account there is nothing in it. */
export function booksOf(context: StaffContext, span: Span) {
  const account = paymentAccountOf(context, context.professional)
  const own = currencyOf(context)
  const period = { from: span.$gte, to: new Date(span.$lt.getTime() - 1) }
  // A trial begins with an invoice of nothing, which is no sale.
  const invoices = (account?.invoices.figures(period) ?? []).filter(
    (one) => one.currency === own && one.subtotal > 0,
  )
  const paid = invoices.filter(({ status }) => status === 'paid')
  const isRenewal = ({ billing_reason }: InvoiceFigures) => billing_reason === 'subscription_cycle'
  const entries = (some: InvoiceFigures[]) => some.map((invoice) => entryOf(invoice))

  const refunds = () =>
    (account?.creditNotes.list(period) ?? [])
      .filter(({ currency }) => currency === own)
      .map(({ invoice, amount, created }) => entryOf(account!.invoices.get(invoice)!, amount, created))

  /** On the day a plan ends, with the price that no longer comes in. One that never got going is no loss. */
  const cancellations = () =>
    (account?.subscriptions.list() ?? []).flatMap(
      ({ ended_at, periods, latest_invoice, metadata }): Entry[] => {
        if (!ended_at || !isWithin(span, fromSeconds(ended_at))) return []
        const plan = context.store.SubscriptionPlans.get(metadata.offerId)
        const hasRun = periods > 1 || account!.invoices.get(latest_invoice ?? '')?.status === 'paid'
        if (!hasRun || plan?.currency !== own) return []
        return [
          {
            ...metadata,
            date: fromSeconds(ended_at),
            hundredths: hundredthsOf(plan.price),
            productName: plan.name,
          },
        ]
      },
    )

  const groups: Record<BalanceGroup, () => Entry[]> = {
    Nuevos: () => entries(paid.filter((invoice) => !isRenewal(invoice))),
    Renovaciones: () => entries(paid.filter(isRenewal)),
    Reembolsos: refunds,
    Cancelaciones: cancellations,
  }
  return {
    ...groups,
    sales: () => entries(paid),
    unpaid: () => entries(invoices.filter(isOwed)),
  }
}

/** A sale outlives its buyer, who then leaves only his name. */
export function buyerOf({ store }: Asking, { clientId }: Entry) {
  const client = store.Clients.get(clientId)
  return {
    clientId: client?._id,
    clientName: fullName(client ?? store.RemovedClients.get(clientId)),
    clientImg: client?.imgId,
  }
}

/** Paid or not, the newest first. */
export function receiptsOf(context: Asking, date: Span): Receipt[] {
  return context.store.Receipts.find(
    { owner: context.team, date, currency: currencyOf(context) },
    { sort: { date: -1 } },
  )
}
