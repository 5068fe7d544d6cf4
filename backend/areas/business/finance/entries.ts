import { fromProvider, fullName, preferencesOf } from '@/records'
import type { BalanceGroup } from '@/records/business'
import type { Receipt } from '@/records/receipts'
import { fromSeconds, isOwed, toSeconds, type SaleMetadata } from '@/records/sales/provider'
import type { Staff, StaffContext } from '@backend/access'
import { is, type Taken } from '@backend/engine'
import { paymentAccountOf, type InvoiceFigures } from '@backend/outside/payments'
import { sumOf } from '../arithmetic'
import { isWithin, periodFields, spanOf, type Asking, type Span } from '../period'

/**
 * Amounts in different currencies can't be added up, so all figures are in one: the currency in which the
 * professional sells, unless another is named.
 */
const inCurrency = { currency: is.optional(is.text(10)) }
export const financeFields = { ...periodFields, ...inCurrency }
export const financePeriod = is.object(financeFields)
export const financeDay = is.transformed(
  is.object({ date: is.date, ...inCurrency }),
  ({ date, currency }) => ({
    from: date,
    to: date,
    currency,
  }),
)

type Asked = Taken<typeof financePeriod>

/** One event on the payment account, such as a sale or a refund. All sales figures are sums of these. */
export interface Entry extends SaleMetadata {
  date: Date
  currency: string
  /** Never negative, and in hundredths for every currency. */
  hundredths: number
  productName: string
  coupon?: string
}

const ownCurrency = ({ professional }: Staff) => preferencesOf(professional).payments.currency

const hundredthsOf = (units: number) => Math.round(units * 100)

export const totalOf = (entries: Entry[]) => sumOf(entries, ({ hundredths }) => hundredths)

const entryOf = (invoice: InvoiceFigures, amount = invoice.total, created = invoice.created): Entry => ({
  clientId: invoice.metadata.clientId,
  offerId: invoice.metadata.offerId,
  offerType: invoice.metadata.offerType,
  date: fromSeconds(created),
  currency: invoice.currency,
  hundredths: hundredthsOf(fromProvider(amount, invoice.currency)),
  productName: invoice.description,
  coupon: invoice.coupon,
})

type Part = BalanceGroup | 'sales' | 'unpaid'

/** The entries of a span of days, the newest first. There are none without a payment account. */
function entriesIn(context: StaffContext, span: Span): Record<Part, () => Entry[]> {
  const account = paymentAccountOf(context, context.professional)
  const period = { from: span.$gte, to: new Date(span.$lt.getTime() - 1) }
  // A trial begins with an invoice over 0, which is no sale.
  const invoices = (account?.invoices.figures(period) ?? []).filter(({ subtotal }) => subtotal > 0)
  // An invoice that is paid late counts as a sale on the day of the payment, and as unpaid until then.
  const charges = (account?.charges.list(period) ?? []).filter(({ status }) => status === 'succeeded')
  const paid = [
    ...charges.map(({ invoice, created }) => ({ ...account!.invoices.get(invoice)!, created })),
    ...invoices.filter(({ status, total }) => status === 'paid' && total === 0),
  ].toSorted((one, other) => other.created - one.created)
  const wasOwed = (invoice: InvoiceFigures) =>
    isOwed(invoice) || (invoice.paid_at ?? 0) >= toSeconds(span.$lt)
  const isRenewal = ({ billing_reason }: InvoiceFigures) => billing_reason === 'subscription_cycle'
  const entries = (some: InvoiceFigures[]) => some.map((invoice) => entryOf(invoice))

  const refunds = () =>
    (account?.creditNotes.list(period) ?? []).map(({ invoice, amount, created }) =>
      entryOf(account!.invoices.get(invoice)!, amount, created),
    )

  /**
   * Plans that have ended, each on its last day with the price that no longer comes in. Plans that were never paid
   * are left out.
   */
  const cancellations = () =>
    (account?.subscriptions.list() ?? []).flatMap(
      ({ ended_at, periods, latest_invoice, metadata }): Entry[] => {
        if (!ended_at || !isWithin(span, fromSeconds(ended_at))) return []
        const plan = context.store.SubscriptionPlans.get(metadata.offerId)
        const invoice = account!.invoices.get(latest_invoice ?? '')
        const hasRun = periods > 1 || invoice?.status === 'paid'
        if (!hasRun || !plan) return []
        // The plan may have got a new price in another currency since then.
        const paid = invoice && invoice.currency !== plan.currency ? invoice : undefined
        return [
          {
            ...metadata,
            date: fromSeconds(ended_at),
            currency: paid?.currency ?? plan.currency,
            hundredths: hundredthsOf(paid ? fromProvider(paid.subtotal, paid.currency) : plan.price),
            productName: plan.name,
          },
        ]
      },
    )

  return {
    Nuevos: () => entries(paid.filter((invoice) => !isRenewal(invoice))),
    Renovaciones: () => entries(paid.filter(isRenewal)),
    Reembolsos: refunds,
    Cancelaciones: cancellations,
    sales: () => entries(paid),
    unpaid: () => entries(invoices.filter(wasOwed)),
  }
}

/** Reads the entries of a period once, for all figures of a call. */
export function booksOf(context: StaffContext, asked: Asked) {
  const span = spanOf(context, asked)
  const own = ownCurrency(context)
  const { currency = own } = asked
  const all = entriesIn(context, span)
  return {
    part: (name: Part) => all[name]().filter((entry) => entry.currency === currency),

    /**
     * The currencies with sales in this period. The professional's own comes first, and is the only one if there were
     * no sales.
     */
    currencies(): string[] {
      const entries = Object.values(all).flatMap((part) => part())
      const receipts = context.store.Receipts.find({ owner: context.team, date: span }, newestFirst)
      const moved = new Set([...entries, ...receipts].map((sale) => sale.currency))
      const others = [...moved].filter((one) => one !== own)
      return moved.has(own) || others.length === 0 ? [own, ...others] : others
    },
  }
}

/** The buyer of a sale. If he was deleted since, only his name is left. */
export function buyerOf({ store }: Asking, { clientId }: Entry) {
  const client = store.Clients.get(clientId)
  return {
    clientId: client?._id,
    clientName: fullName(client ?? store.RemovedClients.get(clientId)),
    clientImg: client?.imgId,
  }
}

const newestFirst = { sort: { date: -1 } } as const

/** Receipts, paid or not, the newest first. */
export function receiptsOf(context: Asking, asked: Asked): Receipt[] {
  const { currency = ownCurrency(context) } = asked
  return context.store.Receipts.find(
    { owner: context.team, date: spanOf(context, asked), currency },
    newestFirst,
  )
}
