import { fromProvider, fullName, toProvider, type Client, type Professional } from '@/records'
import { taskKinds } from '@/records/planning'
import type { ReportSettings } from '@/records/sales/payments'
import { refundable, toSeconds, type Invoice } from '@/records/sales/provider'
import { assignedTo } from '@backend/access'
import type { ReadContext } from '@backend/engine'
import type { PaymentAccount, Period } from '@backend/outside/payments'
import type { ReportRow } from './words'

interface Asked {
  account: PaymentAccount
  period: Required<Period>
  settings: ReportSettings
}

/**
 * A row for each plan that a collaborator's client has paid in the period: what the payments earn him, and the work that
 * they ask for beside the work on the client's calendar. A payment that was given back whole counts for nothing.
 */
export function collaboratorReport(context: ReadContext, member: Professional, asked: Asked): ReportRow[] {
  const clients = context.store.Clients.find(
    assignedTo(member.subscriptionData.teamProfessional!, member._id),
    {
      sort: { 'personalData.name': 1 },
    },
  )
  return clients.flatMap((client) =>
    paidPlans(client, asked).map((row) => ({
      collaborator: fullName(member),
      client: fullName(client),
      ...row,
      ...workFor(context, client, asked.period),
    })),
  )
}

function paidPlans({ subscriptionData }: Client, { account, period, settings }: Asked): ReportRow[] {
  const customer = subscriptionData.stripeCustomer
  const ever = (customer ? account.invoices.list({ customer }) : []).filter(
    ({ subscription, subtotal }) => subscription && subtotal > 0,
  )
  const isFirst = (invoice: Invoice) =>
    invoice === ever.findLast((one) => one.subscription === invoice.subscription)
  const paid = ever.filter(
    (invoice) =>
      refundable(invoice) > 0 &&
      invoice.paid_at! >= toSeconds(period.from) &&
      invoice.paid_at! <= toSeconds(period.to),
  )
  return [...new Set(paid.map(({ metadata }) => metadata.offerId))].map((planId) => {
    const payments = paid.filter(({ metadata }) => metadata.offerId === planId)
    const { description, currency } = payments[0]!
    const { colabFirstPrice, colabPrice = '', numTask = '', numNutriPlan = '' } = settings[planId] ?? {}
    const priceOf = (invoice: Invoice) => Number((isFirst(invoice) && colabFirstPrice) || colabPrice)
    const pay = payments.reduce((sum, invoice) => sum + toProvider(priceOf(invoice), currency), 0)
    return {
      plan: description,
      payments: payments.length,
      currency: currency.toUpperCase(),
      pay: fromProvider(pay, currency),
      tasksAgreed: payments.length * Number(numTask),
      dietsAgreed: payments.length * Number(numNutriPlan),
    }
  })
}

function workFor({ store }: ReadContext, { _id }: Client, { from, to }: Required<Period>): ReportRow {
  const where = { clientId: _id, date: { $gte: from, $lte: to }, removed: { $ne: true } }
  const days = store.CalEventsNutrition.find({ ...where, type: 'nutritionPlan' })
  return {
    tasksPlanned: store.CalEvents.find(where).filter(({ type }) => taskKinds[type].asked).length,
    dietsPlanned: new Set(days.map(({ nutritionPlanId }) => nutritionPlanId)).size,
  }
}
