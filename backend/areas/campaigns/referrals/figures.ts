import { fromProvider, preferencesOf, sumsBeside, type Money, type Professional } from '@/records'
import {
  campaignPeriods,
  type CampaignIndicators,
  type CampaignPeriod,
  type ReferredClient,
} from '@/records/campaigns'
import { clockIn, momentIn } from '@/records/figures/dates'
import { zoneOf } from '@/records/planning'
import { fromSeconds } from '@/records/sales/provider'
import { sumOfMoney } from '@/records/receipts'
import { teamLeader, type StaffContext } from '@backend/access'
import { is, method } from '@backend/engine'
import { paymentAccountOf } from '@backend/outside/payments'

type Within = (moment: Date | undefined) => boolean

export const figures = {
  /**
   * Each event counts in the period in which it happened: a lead who comes in March and is activated in April counts
   * in both months.
   */
  'referalCampaigns.campaign.indicators': method({
    who: teamLeader,
    args: [is.optional(is.oneOf(campaignPeriods), 'all')],
    run(context, period): CampaignIndicators {
      const isWithin = within(context, period)
      const referrals = context.store.ReferredClients.find({ team: context.team })
      const activated = referrals.filter(({ activatedAt }) => isWithin(activatedAt))
      const income = incomeFrom(context, referrals, isWithin)
      return {
        totalLeads: referrals.filter(({ createdAt }) => isWithin(createdAt)).length,
        totalLeadsDeleted: referrals.filter(({ deletedAt }) => isWithin(deletedAt)).length,
        totalClientsActivated: activated.length,
        totalClientsIncome: income.own,
        ...(income.former.length > 0 && { formerIncome: income.former }),
        totalQuelvoComission: sumOfMoney(activated.map(({ comission = 0 }) => comission)),
      }
    },
  }),
}

/** Tells whether a moment is in the period. Months begin in the professional's time zone. */
function within({ professional, now }: StaffContext, period: CampaignPeriod): Within {
  if (period === 'all' || period === 'general') return (moment) => moment !== undefined
  const zone = zoneOf(professional)
  const month = clockIn(zone, now)
    .startOf('month')
    .subtract(period === 'lastMonth' ? 1 : 0, 'month')
  const [from, until] = [momentIn(zone, month), momentIn(zone, month.add(1, 'month'))]
  return (moment) => moment !== undefined && moment >= from && moment < until
}

/** What the activated clients have paid through the payment provider, without refunds. */
function incomeFrom(context: StaffContext, referrals: ReferredClient[], isWithin: Within): Sums {
  const { professional, settings } = context
  const clients = new Set(
    referrals.filter(({ activatedAt }) => activatedAt).map((one) => one.referedClientId),
  )
  if (!settings.hasPaymentService || clients.size === 0) return sumsFor(professional, [])
  const paid = (paymentAccountOf(context, professional)?.invoices.figures({}) ?? []).filter(
    (invoice) =>
      clients.has(invoice.metadata.clientId) &&
      invoice.paid_at !== undefined &&
      isWithin(fromSeconds(invoice.paid_at)),
  )
  return sumsFor(
    professional,
    paid.map(({ total, post_payment_credit_notes_amount: refunded, currency }) => ({
      amount: fromProvider(total - refunded, currency),
      currency,
    })),
  )
}

interface Sums {
  own: number
  former: Money[]
}

/** The sum in the professional's currency, and separately the sums in currencies that he used before. */
export function sumsFor(professional: Professional, amounts: Money[]): Sums {
  const { currency } = preferencesOf(professional).payments
  const [own, ...former] = sumsBeside(currency, amounts).map((sum) => ({
    ...sum,
    amount: fromProvider(sum.amount, sum.currency),
  }))
  return { own: own!.amount, former: former.filter(({ amount }) => amount > 0) }
}
