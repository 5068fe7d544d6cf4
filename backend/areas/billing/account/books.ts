import { hasRole, mayUseClient, preferencesOf, type Professional } from '@/records'
import { clockIn, momentIn } from '@/records/figures/dates'
import { zoneOf } from '@/records/planning'
import { Modes } from '@/records/sales/payments'
import type { Balance, Invoice } from '@/records/sales/provider'
import { seesContactData, staffWithPayments, teamLeader } from '@backend/access'
import { is, method, type Context } from '@backend/engine'
import { paymentAccountOf, type Period } from '@backend/outside/payments'

const dates = { startDate: is.optional(is.date), endDate: is.optional(is.date) }

type Seller = Context & { leader: Professional }

/** Without a start date it is the range that the pages show at first: from the month three months back. */
function periodOf({ leader, now }: Seller, asked: { startDate?: Date; endDate?: Date }): Period {
  const zone = zoneOf(leader)
  const usualStart = momentIn(zone, clockIn(zone, now).subtract(3, 'month').startOf('month'))
  return { from: asked.startDate ?? usualStart, to: asked.endDate }
}

function endOfDay(zone: string, itsStart: Date): Date {
  return momentIn(zone, clockIn(zone, itsStart).add(1, 'day').subtract(1, 'millisecond'))
}

const accountOf = (context: Seller) => paymentAccountOf(context, context.leader)
const ownAccount = (context: Context & { professional: Professional }) =>
  paymentAccountOf(context, context.professional)

/**
 * Collaborators see and refund the invoices of their own clients only. The leader of the team also sees and refunds
 * those of deleted clients.
 */
export function mayUseInvoice(context: Context, { metadata }: Invoice): boolean {
  return (
    hasRole(context.user, 'professional') ||
    mayUseClient(context, context.store.Clients.get(metadata.clientId))
  )
}

/** Collaborators see e-mail addresses only with the right to see contact data. */
function usableInvoices(context: Seller, invoices: Invoice[]): Invoice[] {
  return invoices
    .filter((invoice) => mayUseInvoice(context, invoice))
    .map((invoice) => (seesContactData(context) ? invoice : { ...invoice, customer_email: '' }))
}

/** What the payment provider has recorded for the caller's own account. Without an account the lists are empty. */
export const books = {
  stripeChargesListLimitByDate: method({
    who: teamLeader,
    args: [
      is.object({ pastLimitDate: is.either([is.date, is.exactly(Modes.ALL)]), futureLimitDate: is.date }),
    ],
    run(context, { pastLimitDate: from, futureLimitDate: to }) {
      return ownAccount(context)?.charges.list({ from: from === Modes.ALL ? undefined : from, to }) ?? []
    },
  }),

  stripeInvoicesListWithOptionalDateFilters: method({
    who: staffWithPayments,
    args: [is.object(dates)],
    run(context, asked) {
      const all = accountOf(context)?.invoices.list(periodOf(context, asked)) ?? []
      return { data: usableInvoices(context, all), has_more: false }
    },
  }),

  /** All invoices of one client, at once. */
  stripeInvoicesList: method({
    who: staffWithPayments,
    args: [
      is.object({
        stripe_user_id: is.ignored(),
        has_more: is.ignored<boolean>(),
        loadNewer: is.ignored<boolean>(),
        item: is.ignored<false>(),
        stripeCustomer: is.filled(100),
      }),
    ],
    run(context, { stripeCustomer: customer }) {
      const his = accountOf(context)?.invoices.list({ customer }) ?? []
      return { data: usableInvoices(context, his), has_more: false }
    },
  }),

  stripeBalanceTransactionListWithOptionalDateFilters: method({
    who: staffWithPayments,
    args: [is.object({ ...dates, stripeUserId: is.ignored() })],
    run: (context, asked) => ({ data: accountOf(context)?.movements.list(periodOf(context, asked)) ?? [] }),
  }),

  stripeBalanceTransactionsList: method({
    who: teamLeader,
    args: [],
    run: (context) => ({ data: ownAccount(context)?.movements.list() ?? [] }),
  }),

  /** Both dates are the beginnings of days, and the last day counts whole. */
  stripeBalanceTransactionsListFilter: method({
    who: teamLeader,
    args: [is.object({ ...dates, type: is.optional(is.oneOf(['payout', 'charge'])) })],
    run(context, { startDate: from, endDate, type }) {
      const to = endDate && endOfDay(zoneOf(context.professional), endDate)
      const movements = ownAccount(context)?.movements.list({ from, to }) ?? []
      return movements.filter((movement) => !type || movement.type === type)
    },
  }),

  stripePayoutsListByDateFilter: method({
    who: staffWithPayments,
    args: [is.object(dates)],
    run: (context, asked) => ({ data: accountOf(context)?.payouts.list(periodOf(context, asked)) ?? [] }),
  }),

  /** The last of them arrives first. */
  stripePayoutsListInTransit: method({
    who: teamLeader,
    args: [],
    run: (context) => ({
      data: (ownAccount(context)?.payouts.list() ?? []).filter(({ status }) => status === 'in_transit'),
    }),
  }),

  /** Each list begins with the currency in which the professional sells, even if its sum is zero. */
  stripeRetrieveBalance: method({
    who: teamLeader,
    args: [],
    run(context): Balance {
      const { currency } = preferencesOf(context.professional).payments
      const ownFirst = (sums: Balance['available'] = []) => [
        sums.find((sum) => sum.currency === currency) ?? { amount: 0, currency },
        ...sums.filter((sum) => sum.currency !== currency),
      ]
      const balance = ownAccount(context)?.balance()
      return { available: ownFirst(balance?.available), pending: ownFirst(balance?.pending) }
    },
  }),
}
